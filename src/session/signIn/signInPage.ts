import type { SignInErrorKind } from './signInOutcomes';

/** The script lays the page out for a phone. It is the one step that every page gets. */
export const VIEWPORT_SCRIPT = `
(function () {
  var viewport = document.createElement('meta');
  viewport.name = 'viewport';
  viewport.content = 'width=device-width, initial-scale=1, maximum-scale=1, user-scalable=0';
  document.head.appendChild(viewport);
})();`;

const fillUsername = (username: string): string => `
  var username = document.getElementById('username');
  if (username) {
    username.value = ${JSON.stringify(username)};
    username.style.display = 'none';
    var label = document.querySelector('label');
    if (label) label.style.display = 'none';
    if (typeof checkOktaLogin === 'function') checkOktaLogin();
  }`;

const fillPassword = (password: string): string => `
  var password = document.getElementById('password');
  if (password) password.value = ${JSON.stringify(password)};`;

const FOCUS_PASSWORD = `
  var password = document.getElementById('password');
  if (password) password.focus();`;

// The page shows an error, so this password was rejected. Submitting it again would lock the account.
const SUBMIT = `
  var form = document.getElementById('loginForm');
  if (document.getElementsByClassName('text-error').length > 0) {
    post({ error: 'loginFailure' });
    if (password) {
      password.value = '';
      password.focus();
    }
  } else if (form) setTimeout(function () { form.submit(); }, 0);`;

const REPORT_CREDENTIALS = `
  var button = document.getElementById('btn-login');
  if (button) button.addEventListener('click', function () {
    post({
      username: document.getElementById('username').value,
      password: document.getElementById('password').value,
    });
  });`;

/** Adapts the service's sign-in page: fills in what is known, submits it when asked to, and reports what is typed. */
export const signInPageScript = (
  username = '',
  password = '',
  shouldSubmit = false,
): string => `${VIEWPORT_SCRIPT}
(function () {
  function post(message) { window.ReactNativeWebView.postMessage(JSON.stringify(message)); }
  ${username && fillUsername(username)}
  ${password ? fillPassword(password) : FOCUS_PASSWORD}
  ${shouldSubmit ? SUBMIT : ''}
  ${REPORT_CREDENTIALS}
})();`;

/** Scheme, host and port of a web address; empty for any other. */
export const originOf = (url: string): string => /^https?:\/\/[^/?#]+/i.exec(url)?.[0].toLowerCase() ?? '';

/** Only pages on the sign-in URL's origin may receive a password or post messages to the app. */
export const isTrustedPage = (url: string, address: string, signInHost: string): boolean => {
  const origin = originOf(url);
  return origin !== '' && [originOf(address), `https://${signInHost.toLowerCase()}`].includes(origin);
};

/** The script checks the origin again, because the page may have navigated since. */
export const onlyAt = (origin: string, script: string): string =>
  `if (location.origin === ${JSON.stringify(origin)}) { ${script} }`;

const REDIRECT = 'orva://auth';

/** The authorization code in the redirect that ends a sign-in, not decoded. */
export const codeOf = (url: string): string | null =>
  (url.startsWith(REDIRECT) && /[?&]code=([^&]+)/.exec(url)?.[1]) || null;

const TITLES: [text: string, kind: SignInErrorKind][] = [
  ['This account has been locked.', 'accountLocked'],
  ['Your password has expired.', 'passwordExpired'],
];

export const errorInTitle = (title: string): SignInErrorKind | null =>
  TITLES.find(([text]) => title.includes(text))?.[1] ?? null;

export interface PageMessage {
  credentials?: { username: string; password: string };
  error?: string;
}

/** Parses a posted message. Anything but a JSON object is ignored. */
export function readMessage(data: string): PageMessage {
  let message: unknown;
  try {
    message = JSON.parse(data);
  } catch {
    return {};
  }
  if (typeof message !== 'object' || message === null) return {};
  const { username, password, error } = message as Record<string, unknown>;
  return {
    ...(typeof username === 'string' && typeof password === 'string' && username && password
      ? { credentials: { username, password } }
      : {}),
    ...(error ? { error: String(error) } : {}),
  };
}

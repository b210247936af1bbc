/*
 * Builds the HTML of the sign-in as strings: the form, a notice that ends the sign-in, and the
 * page that sends the browser back to the app. All three pass their content to page, which adds
 * the shared head, style and logo.
 */
import { escapeHtml } from '../src/utils/escapeHtml.ts';

/**
 * The paths start at the root, so a page with these faces must come from a host that also serves
 * /brand. With swap, text shows in a fallback font until ErySans has loaded.
 */
export const BRAND_FONT_FACES = `
  @font-face { font-family: ErySans; font-display: swap; src: url(/brand/fonts/ErySans-Regular.ttf); }
  @font-face { font-family: ErySans; font-display: swap; font-weight: 700; src: url(/brand/fonts/ErySans-Bold.ttf); }`;

const STYLE = `${BRAND_FONT_FACES}
  body { margin: 0; padding: 32px 24px; font: 16px/1.5 ErySans, sans-serif; color: #1f2933; background: #fff; }
  main { max-width: 360px; margin: 0 auto; }
  img { display: block; margin-bottom: 24px; border-radius: 12px; }
  h1 { font-size: 24px; line-height: 1.25; margin: 0 0 24px; }
  label { display: block; margin: 16px 0 4px; }
  input { box-sizing: border-box; width: 100%; height: 48px; padding: 0 12px; font: inherit; border: 1px solid #7b8794; border-radius: 8px; }
  button { width: 100%; height: 48px; margin-top: 24px; font: inherit; font-weight: 700; color: #fff; background: #0040db; border: 0; border-radius: 24px; }
  .text-error { color: #b3261e; margin: 16px 0 0; }
`;

/**
 * Inserts title and content unescaped, because content carries markup. Callers therefore escape
 * the variable parts first; an ampersand in a title has to arrive already written as an entity.
 */
const page = (title: string, content: string): string => `<!doctype html>
<html lang="en">
<head><meta charset="utf-8"><title>${title}</title><style>${STYLE}</style></head>
<body><main><img src="/brand/images/icon.png" alt="Orva" width="48" height="48">${content}</main></body>
</html>`;

/**
 * The first view has just signIn. After a failed try username and error come too, so the form
 * keeps the typed address and shows the reason, while the hidden signIn field lets the next post
 * continue the same sign-in.
 */
type SignInForm = { signIn: string; username?: string; error?: string };

/** The app fills this page in: it looks for the ids, the class "text-error" and checkOktaLogin(). */
export const signInPage = ({ signIn, username = '', error }: SignInForm): string =>
  page(
    'Sign in',
    `<h1>Sign in</h1>
<form id="loginForm" method="post" action="/sign-in">
  <input type="hidden" name="signIn" value="${escapeHtml(signIn)}">
  <label for="username">Email address</label>
  <input id="username" name="username" type="email" autocomplete="username" required value="${escapeHtml(username)}">
  <label for="password">Password</label>
  <input id="password" name="password" type="password" autocomplete="current-password" required>
  ${error ? `<p class="text-error" role="alert">${escapeHtml(error)}</p>` : ''}
  <button id="btn-login" type="submit">Log in</button>
</form>
<script>
  // Hook for an external identity provider. This service has none.
  function checkOktaLogin() { return false; }
</script>`,
  );

/** A page that says why the sign-in ends here. The app reads the title. */
export const noticePage = (title: string, advice: string): string =>
  page(escapeHtml(title), `<h1>${escapeHtml(title)}</h1><p role="alert">${escapeHtml(advice)}</p>`);

/** Redirects to the app with the code. In a browser the app only watches for this once the page has loaded. */
export const redirectPage = (address: string): string =>
  page(
    'Signed in',
    `<h1>Signed in</h1><p><a id="continue" href="${escapeHtml(address)}">Continue in the app</a></p>
<script>addEventListener('load', () => setTimeout(() => location.replace(document.getElementById('continue').href)));</script>`,
  );

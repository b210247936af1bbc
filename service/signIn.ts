/*
 * Answers the four requests that lead the app from a challenge to its tokens. GET /authorize
 * stores the challenge and returns the address of the form, GET /sign-in shows that form, and POST
 * /sign-in checks the password and hands out a code. POST /access-token then swaps the code and
 * its verifier, or later a refresh token, for new tokens. The signIn id ties the first three steps
 * together, and Tokens holds what lasts between requests.
 */
import { HttpError, originOf, parseJson, sendHtml, sendJson, type Exchange, type Routes } from './http.ts';
import { noticePage, redirectPage, signInPage } from './signInPage.ts';
import type { ServiceState } from './state.ts';
import type { Tokens } from './tokens.ts';

const REDIRECT = 'orva://auth';
/**
 * A SHA-256 hash has 32 bytes, and 256 bits at 6 bits a character make 43 base64url characters
 * without padding.
 */
const CHALLENGE = /^[\w-]{43}$/;
const ENDED = noticePage('This sign-in has run out.', 'Go back to the app and sign in again.');
const LOCKED = noticePage('This account has been locked.', 'Ask the owner of your account to unlock it.');
const PASSWORD_EXPIRED = noticePage(
  'Your password has expired.',
  'Choose a new password on the web, then sign in again.',
);

/** Authorization code flow with PKCE: the sign-in page yields a code, which the app exchanges for tokens. */
export const signInRoutes = (state: ServiceState, tokens: Tokens): Routes => ({
  'GET /authorize': ({ request, response, url }) => {
    const challenge = url.searchParams.get('challenge') ?? '';
    if (!CHALLENGE.test(challenge)) throw new HttpError(400, 'The challenge must be an S256 code challenge');
    sendJson(response, 200, {
      data: { authorizationUrl: `${originOf(request)}/sign-in?signIn=${tokens.startSignIn(challenge)}` },
    });
  },

  'POST /access-token': ({ response, body }) => {
    const asked = parseJson(body) as { grantType?: unknown; code?: unknown; verifier?: unknown } | null;
    const code = String(asked?.code ?? '');
    let data = null;
    if (asked?.grantType === 'authorization_code')
      data = tokens.exchangeCode(code, String(asked.verifier ?? ''));
    // The refresh token arrives in the field code too.
    if (asked?.grantType === 'refresh_token') data = tokens.refresh(code);
    if (data) sendJson(response, 200, { data });
    else sendJson(response, 400, { errors: [{ message: 'The code is not valid' }] });
  },

  'GET /sign-in': ({ response, url }) => {
    const signIn = url.searchParams.get('signIn') ?? '';
    if (tokens.isSignInOpen(signIn)) sendHtml(response, 200, signInPage({ signIn }));
    else sendHtml(response, 410, ENDED);
  },

  'POST /sign-in': ({ response, body }: Exchange) => {
    const form = new URLSearchParams(body.toString('utf8'));
    const signIn = form.get('signIn') ?? '';
    const username = (form.get('username') ?? '').trim();
    const user = state.users.find(({ email }) => email === username.toLowerCase());
    // The order matters: a wrong password leaves the sign-in open for another try, the account's
    // state shows only after the right password, and finishSignIn comes last because it uses up
    // the sign-in.
    if (!tokens.isSignInOpen(signIn)) sendHtml(response, 410, ENDED);
    else if (!user || user.password !== form.get('password')) {
      sendHtml(
        response,
        200,
        signInPage({ signIn, username, error: 'The email address or the password is not right.' }),
      );
    } else if (user.state === 'locked') sendHtml(response, 200, LOCKED);
    else if (user.state === 'passwordExpired') sendHtml(response, 200, PASSWORD_EXPIRED);
    else sendHtml(response, 200, redirectPage(`${REDIRECT}?code=${tokens.finishSignIn(signIn, user.email)}`));
  },
});

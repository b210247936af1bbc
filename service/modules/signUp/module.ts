/*
 * Serves the sign-up page and the request that creates a user with an account, and lets an outside
 * action choose how that request is answered. The page hands out a talon, which the request must
 * bring back before anything is created. The new account's id and token then go out by push, in
 * the response or both. Talons live as long as one set of routes, the chosen mode as long as the
 * service state.
 */
import { randomUUID } from 'node:crypto';
import { setTimeout as sleep } from 'node:timers/promises';
import type { Schema } from '../../../src/generated/operations.generated.ts';
import type { Context } from '../../context.ts';
import { parseJson, send, sendHtml, sendJson, type Exchange } from '../../http.ts';
import type { ServiceModule } from '../../serviceModule.ts';
import type { ServiceState } from '../../state.ts';
import type { Tokens } from '../../tokens.ts';
import { createAccount, type SignUp } from './createAccount.ts';

declare module '../../state.ts' {
  interface AccountData {
    milestone?: string;
  }
}

/**
 * The texts are compared literally in provision, so a change here needs one there. "normally" has
 * no branch of its own and acts like no choice at all.
 */
const MODES = ['normally', 'slowly', 'by push only', 'with 409', 'with 500', 'not at all'];
const SLOW_MS = 10_000;

/** How each running service treats sign-ups, where that was changed. */
const modes = new WeakMap<ServiceState, string>();

async function provision(
  { body, response }: Exchange,
  state: ServiceState,
  tokens: Tokens,
  talons: Set<string>,
) {
  const mode = modes.get(state);
  // The request gets no answer at all. This and the 500 below come before the talon is used, so
  // the same talon still works in a later attempt.
  if (mode === 'not at all') return;
  if (mode === 'with 500') return send(response, 500, 'text/plain', 'The service failed');
  // Without ref: false a waiting sign-up would keep the process from exiting.
  if (mode === 'slowly') await sleep(SLOW_MS, null, { ref: false });

  const signUp = parseJson(body) as SignUp & { fcmToken?: string; talon: string };
  const { email, fcmToken, firstName, lastName, password, talon } = signUp;
  // Deleting is check and use in one: it gives false for a talon that is unknown or already spent.
  // The talon is also gone when a later check fails, so another attempt needs a new page.
  if (!talons.delete(talon)) return send(response, 403, 'text/plain', 'invalidTalon');
  if (mode === 'with 409' || !email || !firstName || !lastName || !password)
    return send(response, 409, 'text/plain', 'failedToCreateUser');
  // The address is trimmed and lower-cased just as createAccount stores it; otherwise a different
  // spelling would pass as a new user.
  if (state.users.some((user) => user.email === email.trim().toLowerCase()))
    return sendJson(response, 200, { data: { error: 'userAlreadyExists' } });

  const user = createAccount(state, signUp);
  const [appId] = user.accounts;
  const jwt = tokens.issue(user.email).authToken;
  if (fcmToken) {
    state.push.send(fcmToken, { data: { type: 'provisioningUserCreated', provisioning: '{}' } });
    state.push.send(fcmToken, {
      data: { type: 'provisioningAppCreated', provisioning: JSON.stringify({ appId, jwt }) },
    });
  }
  // In the push-only mode the request stays unanswered, and the second push above is what carries
  // the id and the token.
  if (mode !== 'by push only') sendJson(response, 200, { data: { appID: appId, jwt } });
}

export const signUpModule: ServiceModule = {
  operations: {
    setMilestone: ({ milestone }: { milestone: string }, { account }: Context): Schema['Success'] => {
      account().milestone = milestone;
      return { success: true };
    },
  },
  routes: (state, tokens) => {
    const talons = new Set<string>();
    return {
      'GET /signup': ({ response }) => {
        const talon = `talon ${randomUUID()}`;
        talons.add(talon);
        // Encoded twice, so the space in the talon ends up as %2520. Whoever reads the field must
        // decode it twice to get the text that the set holds.
        const encoded = encodeURIComponent(encodeURIComponent(talon));
        sendHtml(
          response,
          200,
          `<!doctype html><title>Sign up</title><input id="talon" type="hidden" value="${encoded}">`,
        );
      },
      'POST /provision': (exchange) => provision(exchange, state, tokens, talons),
    };
  },
  outside: {
    'Sign-ups are answered': {
      fields: { how: 'with 409' },
      run: ({ how }, { state }) => {
        if (!MODES.includes(how)) return `Choose one of: ${MODES.join(', ')}`;
        modes.set(state, how);
        return `Sign-ups are answered ${how}. The choices: ${MODES.join(', ')}`;
      },
    },
  },
};

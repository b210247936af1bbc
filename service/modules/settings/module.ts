/*
 * Covers deleting the open account, taking feedback and a subscription to pings. Pings travel
 * through the account's writes emitter: the outside action emits a text there, and each running
 * pings generator passes it on to its subscriber. Feedback is collected in a list on the account,
 * which the other outside action prints.
 */
import { on } from 'node:events';
import type { Schema } from '../../../src/generated/operations.generated.ts';
import { OperationError, type Context } from '../../context.ts';
import type { ServiceModule } from '../../serviceModule.ts';

type Feedback = Schema['SubmitFeedbackInput'];

declare module '../../state.ts' {
  interface AccountData {
    feedback: Feedback[];
  }
}

function deleteApp(
  { subscription }: { subscription?: Schema['AppSubscriptionInput'] | null },
  { account, state, user }: Context,
) {
  const appId = account().account.legacyId;
  // The request must repeat the id of the account it runs in; a missing subscription fails here
  // too, before the role is looked at.
  if (subscription?.appId !== appId) throw new OperationError(400, 'This is not the open account');
  if (user.role !== 'ADMIN') throw new OperationError(403, 'Only an administrator can delete the account');
  state.accounts.delete(appId);
  return { appId };
}

async function* pings({ account }: Context) {
  // Each event arrives as the array of emitted arguments, hence the destructuring. The loop has no
  // end of its own: it runs until the consumer closes the generator, which also removes the
  // listener.
  for await (const [text] of on(account().writes, 'ping')) yield { pingSubscriptionReceived: { text } };
}

export const settingsModule: ServiceModule = {
  operations: {
    deleteApp,
    pingSubscriptionReceived: (_: unknown, context: Context) => pings(context),
    submitFeedback: (
      { feedback }: { feedback?: Feedback | null },
      { account }: Context,
    ): Schema['Success'] => {
      if (feedback) account().feedback.push(feedback);
      return { success: Boolean(feedback) };
    },
  },
  seed: () => ({ feedback: [] }),
  outside: {
    'A ping is sent': {
      fields: { text: 'Hello' },
      // emit returns whether there was a listener, which decides between the two answers.
      run: ({ text }, { account }) =>
        account().writes.emit('ping', text) ? 'Sent.' : 'Nobody listens for pings.',
    },
    'The feedback is read': {
      run: (_values, { account }) =>
        account()
          .feedback.map(({ text }) => text)
          .join('\n') || 'There is none yet.',
    },
  },
};

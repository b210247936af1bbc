/*
 * Keeps an account's blocked phone numbers in a set that the operations list, add to and delete
 * from.
 */
import type { Context } from '../../context.ts';
import type { ServiceModule } from '../../serviceModule.ts';

declare module '../../state.ts' {
  interface AccountData {
    /** Digits only, with the country's code. */
    blockedNumbers: Set<string>;
  }
}

export const blockedNumbersModule: ServiceModule = {
  operations: {
    blockedNumbers: (_: unknown, { account }: Context) => [...account().blockedNumbers],
    createBlockedNumber: ({ phoneNumber }: { phoneNumber: string }, { account }: Context) => {
      // Blocking the same number again keeps a single entry.
      account().blockedNumbers.add(phoneNumber);
      return true;
    },
    deleteBlockedNumber: ({ phoneNumber }: { phoneNumber: string }, { account }: Context) => {
      account().blockedNumbers.delete(phoneNumber);
      // Reported for a number that was not blocked as well.
      return { success: true };
    },
  },
  seed: () => ({ blockedNumbers: new Set(['18005550199']) }),
};

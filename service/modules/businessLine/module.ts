/*
 * Joins the operations on lines, on number search and on trusted numbers into one module, and
 * seeds the line and the verification codes they share. Its outside actions show the waiting codes
 * and set the line's status.
 */
import type { Schema } from '../../../src/generated/operations.generated.ts';
import type { ServiceModule } from '../../serviceModule.ts';
import { lineOperations } from './lineOperations.ts';
import { numberOperations } from './numberOperations.ts';
import { makeLine } from './sampleLines.ts';
import { trustedNumberOperations } from './trustedNumberOperations.ts';

declare module '../../state.ts' {
  interface AccountData {
    line: Schema['PhoneNumberAccount'];
    /** The code that was last sent to a trusted number, by the number's id. */
    verificationCodes: Map<string, string>;
  }
}

export const businessLineModule: ServiceModule = {
  operations: { ...lineOperations, ...numberOperations, ...trustedNumberOperations },
  seed: ({ account }) => ({ line: makeLine(account.legacyId), verificationCodes: new Map() }),
  outside: {
    'Read the verification codes': {
      // Covers all accounts, not just the open one. A code is gone once it has been used, and an
      // empty list joins to an empty string, which brings up the fallback text.
      run: (_values, { state }) =>
        [...state.accounts.values()]
          .flatMap(({ verificationCodes }) => [...verificationCodes])
          .map(([number, code]) => `${code} for +${number}`)
          .join(', ') || 'No code is waiting',
    },
    'The business line changes its status': {
      fields: { status: 'suspended' },
      run: ({ status }, { account }) => void (account().line.status = status),
    },
  },
};

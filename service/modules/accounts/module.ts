/*
 * Joins the account and user operations into one service module and adds an outside event that
 * toggles a feature flag.
 */
import type { ServiceModule } from '../../serviceModule.ts';
import { accountOperations } from './accountOperations.ts';
import { userOperations } from './userOperations.ts';

export const accountsModule: ServiceModule = {
  operations: { ...accountOperations, ...userOperations },
  outside: {
    'A feature flag is switched': {
      fields: { flag: 'omob.8809.new.bottom.nav' },
      // Toggles the flag in the open account: with `a` and `b` on, switching `a` leaves `b`, and
      // switching it again gives `b`, `a`.
      run: ({ flag }, { account }) => {
        const { details } = account();
        const others = (details.featureFlags ?? []).filter((other) => other !== flag);
        const wasOn = details.featureFlags?.includes(flag);
        details.featureFlags = wasOn ? others : [...others, flag];
        return `${flag} is now ${wasOn ? 'off' : 'on'}. Reload the app to see it.`;
      },
    },
  },
};

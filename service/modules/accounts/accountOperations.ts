/*
 * Answers the GraphQL operations about accounts, partly from the state and partly with fixed
 * values.
 */
import type { Schema } from '../../../src/generated/operations.generated.ts';
import { casIdOf, type Context } from '../../context.ts';
import { PLACES_KEY } from '../places/placeSearch.ts';

export const accountOperations = {
  // An app id without a stored account adds nothing to the list, because `flatMap` drops the empty
  // array.
  accountList: (_: unknown, { state, user }: Context): Schema['AccountList'] => ({
    accounts: user.accounts.flatMap((appId) => state.accounts.get(appId)?.account ?? []),
  }),

  accountDetails: (_: unknown, { account, user }: Context): Schema['AccountDetails'] => {
    // Throws a 403 when no account is open.
    const { details, companyProfile } = account();
    return { ...details, casId: casIdOf(user), companyProfile };
  },

  googleApiInfo: (): Schema['GoogleApiInfo'] => ({ placesApiKey: PLACES_KEY }),

  appConfig: (): Schema['ConfigEntry'][] => [{ key: 'supportPhone', value: '+15035550100' }],

  // Reports the caller's choice back and stores nothing.
  acceptTermsAndConditions: ({ isAccepted }: { isAccepted: boolean }): Schema['Success'] => ({
    success: isAccepted,
  }),
};

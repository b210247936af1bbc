/*
 * Supplies two tables of session state changes, keyed by action type: one for the business
 * verification, one for the developer tools. Each entry returns only the part of the session that
 * changes. The verification entries spread the previous verification first, so that a
 * reconsideration keeps the earlier verdict in vettedUser.
 */
import { getVersion } from '../device/appInfo';
import type { Patch } from '../state/patchReducer';
import { SessionActions } from '../state/SessionActions';
import type { ReconsideredUser, VettedUser } from '../state/sessionTypes';
import type { SessionState } from './sessionState';

const awaitVerification: Patch<SessionState> = (_action, { verification }) => ({
  verification: { ...verification, status: 'pending' },
});

/** The state of the business verification. */
export const verificationCases: Record<string, Patch<SessionState>> = {
  [SessionActions.VERIFY_USER_PENDING]: awaitVerification,
  [SessionActions.RECONSIDER_USER_PENDING]: awaitVerification,
  // Only passed === true gives 'passed'; a missing vettedUser ends as 'rejected'. A previous error
  // is cleared.
  [SessionActions.VERIFY_USER_SUCCESS]: ({ vettedUser }: { vettedUser?: VettedUser }, { verification }) => ({
    verification: {
      ...verification,
      status: vettedUser?.passed === true ? 'passed' : 'rejected',
      vettedUser,
      error: undefined,
    },
  }),
  [SessionActions.VERIFY_USER_FAIL]: ({ error }: { error: string[] }, { verification }) => ({
    verification: { ...verification, status: 'error', error },
  }),
  // The status is taken over from the answer as it is, and is undefined when there is no answer.
  [SessionActions.RECONSIDER_USER_SUCCESS]: (
    { reconsideredUser }: { reconsideredUser?: ReconsideredUser },
    { verification },
  ) => ({
    verification: {
      ...verification,
      status: reconsideredUser?.status,
      hasReconsidered: true,
      error: undefined,
    },
  }),
  // A failed attempt sets hasReconsidered as well, just as a successful one does.
  [SessionActions.RECONSIDER_USER_FAIL]: ({ error }: { error: string[] }, { verification }) => ({
    verification: { ...verification, status: 'error', hasReconsidered: true, error },
  }),
};

/**
 * The anchors make the whole version count: '0.0.0', 'pr-12' and '2024.1234' match, while '1.2.3'
 * and '10.0.0' don't.
 */
const DEVELOPMENT_VERSIONS = [/^0\.0\.0$/, /^pr-.*$/, /^\d{4,}\.\d{4,}$/];
const ENVIRONMENTS: Record<string, string | undefined> = {
  stage: 'stge',
  prod: 'prod',
  intg: 'intg',
  local: 'local',
};

/** What the developer tools change; a released build never leaves its environment. */
export const developerCases: Record<string, Patch<SessionState>> = {
  // In a matching version an unknown name falls back to 'prod'; in other versions the action
  // changes nothing.
  UPDATE_URL: ({ apiEnv }: { apiEnv: string }) =>
    DEVELOPMENT_VERSIONS.some((version) => version.test(getVersion()))
      ? { apiEnv: ENVIRONMENTS[apiEnv] ?? 'prod' }
      : {},
  // The expiration lies in the past, so a check of the date alone already finds the token expired.
  EXPIRE_AUTH_TOKEN: () => ({ token: 'expired', tokenExpiration: '2020-01-01T00:00:00Z' }),
  BREAK_JWT: () => ({ token: 'x', tokenExpiration: new Date().toISOString() }),
  // A status other than 'active' turns into 'active', and without a phone account nothing changes.
  DEV_TOGGLE_PHONE_ACCOUNT_STATUS: (_action, { phoneAccount }) =>
    phoneAccount
      ? {
          phoneAccount: {
            ...phoneAccount,
            status: phoneAccount.status === 'active' ? 'suspended' : 'active',
          },
        }
      : {},
  DEV_UNDISMISS_ALL_BANNERS: () => ({ dismissedAddContactBanners: {}, dismissedBanners: {} }),
};

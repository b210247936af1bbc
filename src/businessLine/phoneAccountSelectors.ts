import { getIsAdmin, getPhoneAccount } from '../session/sessionSelectors';
import type { RootState } from '../state/access';
import { createHookFromSelector } from '../state/hooks';

export { getPhoneAccount };

export const PhoneAccountStatus = {
  ACTIVE: 'active',
  CLOSED: 'closed',
  INACTIVE: 'inactive',
  SUSPENDED: 'suspended',
  UNVERIFIED: 'unverified',
} as const;

export const getIsGroupMessagingEnabled = (state: RootState): boolean =>
  getPhoneAccount(state)?.conversationApiEnabled ?? false;

/** The first confirmed trusted number, in the service's order. */
export const getTrustedNumber = (state: RootState): string | undefined =>
  getPhoneAccount(state)?.trustedNumbers?.find(({ confirmed }) => confirmed)?.id;

export function isSuspendedOrUnverified(state: RootState): boolean {
  const status = getPhoneAccount(state)?.status;
  return status === PhoneAccountStatus.SUSPENDED || status === PhoneAccountStatus.UNVERIFIED;
}

export const usePhoneAccount = createHookFromSelector(getPhoneAccount);
export const useTrustedNumber = createHookFromSelector(getTrustedNumber);
export const useIsGroupMessagingEnabled = createHookFromSelector(getIsGroupMessagingEnabled);

/** An administrator may change the number, once for each account. */
export const useCanChangeNumber = createHookFromSelector(
  (state: RootState) => getIsAdmin(state) && !getPhoneAccount(state)?.hasBeenDeleted,
);

import {
  asTransactionalNumber,
  toWrittenNumber,
  type WrittenNumber,
} from '../formatting/transactionalNumber';
import { getIsAdmin, getPhoneAccount } from '../session/sessionSelectors';
import type { RootState } from '../state/access';
import { createHookFromSelector } from '../state/hooks';
import type { TrustedNumber } from '../state/sessionTypes';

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

/** The id of a trusted number has its calling code without a plus. */
export const toWrittenId = ({ id }: Pick<TrustedNumber, 'id'>): WrittenNumber =>
  toWrittenNumber(asTransactionalNumber(id));

/** The first confirmed trusted number, in the service's order. */
export function getTrustedNumber(state: RootState): WrittenNumber | undefined {
  const trusted = getPhoneAccount(state)?.trustedNumbers?.find(({ confirmed }) => confirmed);
  return trusted && toWrittenId(trusted);
}

export function isSuspendedOrUnverified(state: RootState): boolean {
  const status = getPhoneAccount(state)?.status;
  return status === PhoneAccountStatus.SUSPENDED || status === PhoneAccountStatus.UNVERIFIED;
}

export const usePhoneAccount = createHookFromSelector(getPhoneAccount);
export const useTrustedNumber = createHookFromSelector(getTrustedNumber);
export const useIsGroupMessagingEnabled = createHookFromSelector(getIsGroupMessagingEnabled);

/** An administrator may change the number once, and can always choose one while the account has none. */
export const useCanChangeNumber = createHookFromSelector((state: RootState) => {
  const { hasBeenDeleted, phoneNumber } = getPhoneAccount(state) ?? {};
  return getIsAdmin(state) && !(hasBeenDeleted && phoneNumber);
});

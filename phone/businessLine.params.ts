/*
 * Supplies fixed params for the screens that choose, confirm and verify phone numbers. A
 * standalone screen shares its function with its counterpart where both take the same params.
 */
import { Modals, RouteNames } from '../src/navigation/routes.ts';
import type { RouteParams } from './harness/routeWalk.ts';

/**
 * The `friendlyName` below is this same number written for display, so change both together.
 */
const phoneNumber = '+15035554496';

const numberList = async () => ({
  areaCode: '503',
  initialAvailableNumbers: [{ phoneNumber, friendlyName: '(503) 555-4496', isFromPool: true }],
});
const trustedNumberSetup = async () => ({ phoneNumber });
const codeVerification = async () => ({ phoneNumber, trustedNumber: '(503) 555-0199' });

export const routeParams: RouteParams = {
  [RouteNames.CHOOSE_NUMBER]: numberList,
  [RouteNames.STANDALONE_CHOOSE_NUMBER]: numberList,
  // Both values name one number: on a phone keypad G, Y and M are 4, 9 and 6, so 4GYM is 4496.
  [RouteNames.STANDALONE_CONFIRM_NUMBER]: async () => ({
    phoneNumber: '503-555-4496',
    vanityName: '503-555-4GYM',
  }),
  [Modals.TRUSTED_NUMBER_SETUP]: trustedNumberSetup,
  [RouteNames.STANDALONE_TRUSTED_NUMBER_SETUP]: trustedNumberSetup,
  [RouteNames.TRUSTED_NUMBER_CODE_VERIFICATION]: codeVerification,
  [RouteNames.STANDALONE_TRUSTED_NUMBER_CODE_VERIFICATION]: codeVerification,
  [RouteNames.MESSAGING_SETUP_CONFIRMATION]: async () => ({ phoneNumber }),
  [RouteNames.TRUSTED_NUMBER_MANAGEMENT]: async () => ({
    trustedNumberId: '15035550177',
    canDeleteTrustedNumbers: true,
  }),
};

import { isSameNumber } from '../../formatting/transactionalNumber';
import { getState } from '../../state/access';
import { getPhoneAccount, toWrittenId } from '../phoneAccountSelectors';
import { deleteTrustedNumber } from './trustedNumbersGql';
import { sendCode } from './verificationCodes';

/**
 * Makes the number the line's only trusted one and has a code sent to it. The others are deleted only once it is
 * added, because without a trusted number no call can be placed.
 */
export async function replaceTrustedNumbers(number: string): Promise<boolean> {
  const others = (getPhoneAccount(getState())?.trustedNumbers ?? []).filter(
    (trusted) => trusted.id && !isSameNumber(toWrittenId(trusted), number),
  );
  if (!(await sendCode(number))) return false;
  // An entry whose deletion fails stays listed in the settings, where it can be deleted.
  await Promise.allSettled(others.map(({ id }) => deleteTrustedNumber(id)));
  return true;
}

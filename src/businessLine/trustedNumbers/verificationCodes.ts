import { useState } from 'react';
import { SnackbarUtil } from '../../components/overlays/SnackbarUtil';
import { formatTransactionalPhoneNumber, isSameNumber } from '../../formatting/transactionalNumber';
import { translate } from '../../i18n/translate';
import { useTimeout } from '../../utils/timerHooks';
import { getPhoneAccount } from '../phoneAccountGql';
import { toWrittenId } from '../phoneAccountSelectors';
import { addTrustedNumber, verifyTrustedNumberCode } from './trustedNumbersGql';

export const CODE_LENGTH = 7;
const RESEND_LOCK_MS = 8000;

/** Requests a verification code by text. Resolves with whether it was sent. */
export async function sendCode(
  number: string,
  name?: string,
  addedByCasId?: string | null,
): Promise<boolean> {
  const added = await addTrustedNumber(formatTransactionalPhoneNumber(number), name, addedByCasId).catch(
    () => null,
  );
  return Boolean(added?.id);
}

/**
 * Whether the number is verified. A code is used up once the service accepts it, so after a lost response only the
 * line tells that it was accepted.
 */
export async function verifyNumber(number: string, code: string): Promise<boolean> {
  try {
    return await verifyTrustedNumberCode(number, code);
  } catch {
    const line = await getPhoneAccount().catch(() => null);
    return Boolean(
      line?.trustedNumbers?.some(
        (trusted) => trusted.confirmed && isSameNumber(toWrittenId(trusted), number),
      ),
    );
  }
}

/** Sends the code again, and reports a failure: the user would otherwise wait for a text that never comes. */
export async function sendCodeAgain(...args: Parameters<typeof sendCode>): Promise<void> {
  if (!(await sendCode(...args))) SnackbarUtil.showSnackbar(translate('errors.generic'));
}

/** Keeps "Resend code" locked for a while after a code was sent. It starts locked. */
export function useResendLock(): { isLocked: boolean; lock: () => void } {
  const [isLocked, setIsLocked] = useState(true);
  useTimeout(() => setIsLocked(false), isLocked ? RESEND_LOCK_MS : null);
  return { isLocked, lock: () => setIsLocked(true) };
}

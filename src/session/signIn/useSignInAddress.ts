import { useEffect, useRef, useState } from 'react';
import { getAuthURL } from '../../api/authApi';
import { getVerifier } from '../../api/environments';
import { getNetworkState } from '../../host/network';
import { dispatch } from '../../state/access';
import { SessionActions } from '../../state/SessionActions';
import { logError } from '../../utils/logError';
import type { SignInErrorKind } from './signInOutcomes';

interface SignInAddress {
  url: string;
  /** The PKCE verifier of this sign-in. */
  verifier: string;
}

async function fetchAddress(): Promise<SignInAddress | null> {
  try {
    const verifier = getVerifier();
    const url = await getAuthURL(verifier);
    return url ? { url, verifier } : null;
  } catch (error) {
    logError('Unable to prepare the sign-in page', error);
    return null;
  }
}

/** A failed request marks the device as offline; ask the device whether it really is. */
export async function findCause(): Promise<SignInErrorKind> {
  const { isConnected } = await getNetworkState().catch(() => ({ isConnected: null }));
  dispatch({ type: SessionActions.NETWORK_CONNECTION_CHANGED, isNetworkConnected: isConnected });
  return isConnected ? 'serviceFailure' : 'offline';
}

/**
 * The address of the sign-in page while the page is needed. It is fetched each time the page is shown, because an
 * address expires and works only once.
 */
export function useSignInAddress(
  apiEnv: string | null,
  isNeeded: boolean,
  onFailure: () => void,
): SignInAddress | null {
  const [address, setAddress] = useState<SignInAddress | null>(null);
  const reportFailure = useRef(onFailure);
  useEffect(() => {
    reportFailure.current = onFailure;
  });

  useEffect(() => {
    if (!isNeeded) return undefined;
    let isWanted = true;
    void fetchAddress().then((fetched) => {
      if (!isWanted) return;
      setAddress(fetched);
      if (!fetched) reportFailure.current();
    });
    return () => {
      isWanted = false;
      setAddress(null);
    };
  }, [apiEnv, isNeeded]);

  return address;
}

import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useRef } from 'react';
import { dispatch, getState } from '../../../state/access';
import { useAppSelector } from '../../../state/hooks';
import { PhoneAccountActions } from '../../PhoneAccountActions';
import { usePhoneAccount } from '../../phoneAccountSelectors';
import { clearLocallyStoredFiles } from './greetingFiles';
import { getFallbackId, getGreetingRows, getSelectedId, TEMPORARY_GREETING_ID } from './greetingList';
import { VoicemailGreetingActions } from './VoicemailGreetingActions';

const prefer = (voicemailGreetingId: string) =>
  dispatch(VoicemailGreetingActions.updateVoicemailGreeting({ voicemailGreetingId }));

/** Reloads the greetings and the line at each focus, and says which greeting is selected. */
export function useGreetingList() {
  const { data, errors, loaded, loading, updating, deleting, tempVoicemailGreeting } = useAppSelector(
    ({ voicemailGreetings }) => voicemailGreetings,
  );
  const line = usePhoneAccount();
  const preferredId = line?.details?.voicemailGreetingId ?? '';

  // What the store held at the focus. It may be out of date, so the line's greeting is never reset because of it.
  const stale = useRef<{ data: unknown; line: unknown } | null>(null);
  useFocusEffect(
    useCallback(() => {
      const { voicemailGreetings, session } = getState();
      // During an upload the line may prefer a greeting that is not listed yet.
      stale.current = voicemailGreetings.tempVoicemailGreeting
        ? null
        : { data: voicemailGreetings.data, line: session.phoneAccount };
      void clearLocallyStoredFiles();
      dispatch(VoicemailGreetingActions.listVoicemailGreetings());
      dispatch(PhoneAccountActions.load());
      return () => void (stale.current = null);
    }, []),
  );

  useEffect(() => {
    const isFresh = loaded && stale.current && stale.current.data !== data && stale.current.line !== line;
    if (!isFresh || updating || deleting) return;
    stale.current = null;
    const fallbackId = getFallbackId(data, preferredId);
    if (fallbackId !== null) prefer(fallbackId);
  }, [data, deleting, line, loaded, preferredId, updating]);

  return {
    rows: getGreetingRows(data, tempVoicemailGreeting),
    selectedId: tempVoicemailGreeting ? TEMPORARY_GREETING_ID : getSelectedId(data, preferredId),
    hasLoadFailed: !loaded && !loading && errors.length > 0,
    choose: prefer,
  };
}

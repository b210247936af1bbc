/*
 * Holds the state of the area-code step and hands it to a screen that draws it. An edit goes
 * through changeAreaCode, which starts a search once the code is complete; the response lands in
 * `result`, and selectAreaCode carries its numbers on to the next step. Edits and searches raise
 * one shared counter, and a response counts only while its own number is still the latest. Coming
 * back to the step repeats the search if numbers were on show.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Keyboard } from 'react-native';
import { Analytics } from '../../analytics/Analytics';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import { eventName } from '../../analytics/eventName';
import { routeParams } from '../../navigation/NavigationParameters.component';
import { NavigationShortcuts } from '../../navigation/NavigationShortcuts';
import type { NumberFlow } from '../../navigation/routeParams';
import { useSignOutByBackKey } from '../../session/accounts/signOutToLeave';
import { NO_RESULT, readAreaCodes, trackAreaCodeSearch } from './areaCodeSearch';
import { ChooseAreaCodeScreen } from './ChooseAreaCode.screen';
import { getAvailableAreaCodes, SEARCH_LIMIT, type AvailableAreaCode } from './numbersGql';
import { AREA_CODE_LENGTH, GENERIC_ERROR } from './setupConstants';

export function ChooseAreaCodeContainer(props: NumberFlow) {
  const { areTermsAccepted, isChangingNumber, isMobileSignup, termsVersion } = props;
  const navigation = useNavigation();
  const [areaCode, setAreaCode] = useState('');
  const [result, setResult] = useState(NO_RESULT);
  const [pending, setPending] = useState(false);
  /** Counts edits and searches, so that the response to an earlier one is dropped. */
  const latestSearch = useRef(0);
  // In a sign-up nothing lies below this step. The user may have opened the wrong account.
  useSignOutByBackKey(isMobileSignup === true);

  const search = async (code: string, isRepeat: boolean) => {
    const ownSearch = (latestSearch.current += 1);
    setPending(true);
    Keyboard.dismiss();
    // A rejected request becomes null here, so the check below also drops the failure of an
    // outdated search.
    const found = await getAvailableAreaCodes(code, SEARCH_LIMIT, true).then(readAreaCodes, () => null);
    if (ownSearch !== latestSearch.current) return;
    // After a failure the other fields stay as shown, but the numbers are emptied so that the user
    // can't continue with them.
    setResult((shown) => found ?? { ...shown, initialAvailableNumbers: [], error: GENERIC_ERROR });
    setPending(false);
    if (found && !isRepeat) trackAreaCodeSearch(code, found);
  };

  const changeAreaCode = (text: string) => {
    // Say the counter stands at 5: the completing edit makes it 6 and its search 7. Deleting a
    // digit makes it 8, so the response that holds 7 is dropped.
    latestSearch.current += 1;
    setAreaCode(text);
    setResult(NO_RESULT);
    setPending(false);
    if (text.length === AREA_CODE_LENGTH) void search(text, false);
  };

  // A number may have been claimed while the user was on the later steps.
  const repeatSearch = useEffectEvent(() => {
    // Passing true keeps the repeat out of the analytics, which would otherwise count one search
    // twice.
    if (result.initialAvailableNumbers.length > 0) void search(areaCode, true);
  });
  // addListener returns its own unsubscribe function, which the effect hands back as cleanup. The
  // Effect Event reads the latest code and result, so neither has to be a dependency.
  useEffect(() => navigation.addListener('focus', () => repeatSearch()), [navigation]);

  const selectAreaCode = (alternate?: AvailableAreaCode) => {
    // Without an alternate, both the code and the numbers come from the user's own search.
    const chosen = alternate?.areaCode ?? areaCode;
    NavigationShortcuts.showChooseNumber({
      areTermsAccepted,
      isChangingNumber,
      isMobileSignup,
      termsVersion,
      areaCode: chosen,
      initialAvailableNumbers: alternate?.availableNumbers ?? result.initialAvailableNumbers,
    });
    Analytics.trackEvent(eventName(AnalyticsEvents.CHOOSE_PHONE_NUMBER, AnalyticsEvents.AREA_CODE_SELECTED), {
      areaCode: chosen,
      isAlternate: Boolean(alternate),
      intendedAreaCode: areaCode,
    });
  };

  return (
    <ChooseAreaCodeScreen
      {...result}
      areaCode={areaCode}
      onChangeAreaCode={changeAreaCode}
      onSelectAreaCode={selectAreaCode}
      pending={pending}
    />
  );
}

export default routeParams(ChooseAreaCodeContainer);

/*
 * Keeps the user's choice on the number step and passes it on to the confirmation step.
 * useNumberSearch supplies an ordinary and a vanity list, and the mode decides which list, and
 * which of two separate selections, the screen gets. Choosing a number opens the confirmation at
 * once, with callbacks that register the number or clear the choice. An experiment picks between
 * two screens that take the same props.
 */
import { useState, type ComponentType } from 'react';
import { Analytics } from '../../analytics/Analytics';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import { eventName } from '../../analytics/eventName';
import { Experiment } from '../../analytics/experiments/Experiment.component';
import { formatAmericanVanityNumber, formatPhoneNumber } from '../../formatting/phoneNumbers';
import { routeParams } from '../../navigation/NavigationParameters.component';
import { NavigationShortcuts } from '../../navigation/NavigationShortcuts';
import type { ParamsOf } from '../../navigation/routeParams';
import type { RouteNames } from '../../navigation/routes';
import { ChoosePhoneNumberScreen, HighlightVanityScreen } from './ChoosePhoneNumber.screen';
import type { ChoosePhoneNumberProps } from './numberListParts.component';
import { registerPhoneNumber } from './registerPhoneNumber';
import { GENERIC_ERROR } from './setupConstants';
import { useNumberSearch } from './useNumberSearch';

/**
 * The cast through `unknown` switches off the check of the props, so the compiler won't report a
 * screen that needs a prop missing from `screenProps`.
 */
const variants = {
  control: ChoosePhoneNumberScreen,
  highlightVanity: HighlightVanityScreen,
} as unknown as Record<string, ComponentType<Record<string, unknown>>>;

export function ChoosePhoneNumberContainer(props: ParamsOf<typeof RouteNames.CHOOSE_NUMBER>) {
  const { areaCode = '', initialAvailableNumbers = [] } = props;
  const { numbers, vanityNumbers, setError, ...search } = useNumberSearch(areaCode, initialAvailableNumbers);
  const [isInVanityMode, setMode] = useState(false);
  // One selection for each mode, so that switching modes doesn't carry a number into the other
  // list.
  const [selectedNumber, setSelectedNumber] = useState<string | null>(null);
  const [selectedVanityNumber, setSelectedVanityNumber] = useState<string | null>(null);

  const selectAndSubmitNumber = (
    phoneNumber: string | null,
    isFromPool = false,
    vanityName?: string | null,
  ) => {
    (isInVanityMode ? setSelectedVanityNumber : setSelectedNumber)(phoneNumber);
    // Null only clears the selection of the current mode and opens nothing.
    if (!phoneNumber) return;
    NavigationShortcuts.showConfirmNumber({
      phoneNumber: formatPhoneNumber(phoneNumber, false, false) ?? '',
      vanityName: formatAmericanVanityNumber(vanityName),
      // Runs later, from the confirmation step, with the number and mode as they were at the time
      // of the choice. An error left from an earlier attempt is cleared first.
      confirmNumber: async () => {
        setError(null);
        try {
          await registerPhoneNumber({ phoneNumber, vanityName, isFromPool, isVanity: isInVanityMode }, props);
        } catch (error) {
          setError(GENERIC_ERROR);
          // The error set above shows on this step; throwing again lets the caller of
          // confirmNumber see the failure as well.
          throw error;
        }
      },
      // Clears both selections, whichever mode the number came from.
      findNewNumber: () => {
        setSelectedNumber(null);
        setSelectedVanityNumber(null);
      },
    });
    Analytics.trackClick(eventName(AnalyticsEvents.CHOOSE_PHONE_NUMBER, AnalyticsEvents.DONE), {
      isVanity: isInVanityMode,
    });
  };

  // `search` is spread first so that the wrapped requestAvailableVanityNumbers below replaces the
  // one it brings.
  const screenProps: ChoosePhoneNumberProps = {
    ...search,
    areaCode,
    availableNumbers: isInVanityMode ? vanityNumbers : numbers,
    isInVanityMode,
    selectedNumber: isInVanityMode ? selectedVanityNumber : selectedNumber,
    navigateBack: () => NavigationShortcuts.showChooseAreaCode(props),
    onSelectNumber: selectAndSubmitNumber,
    requestAvailableVanityNumbers: (term) => {
      // A new term replaces the results, so a number chosen from the old ones must not stay
      // selected.
      setSelectedVanityNumber(null);
      void search.requestAvailableVanityNumbers(term);
    },
    setMode,
  };
  return <Experiment {...screenProps} name="Choose Phone Number v2" variants={variants} />;
}

export default routeParams(ChoosePhoneNumberContainer);

/*
 * Keeps two lists for one area code: the numbers on offer, which further requests add to, and the
 * vanity results, which each search replaces. Both requests share pending and error, and both turn
 * a rejected request into null, shown as a snackbar. The caller supplies the first numbers, so
 * nothing is fetched on mount.
 */
import { useRef, useState } from 'react';
import { Analytics } from '../../analytics/Analytics';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import { eventName } from '../../analytics/eventName';
import { SnackbarUtil } from '../../components/overlays/SnackbarUtil';
import { translate } from '../../i18n/translate';
import { getAvailableNumbers, SEARCH_LIMIT, type AvailableNumber } from './numbersGql';
import { MAX_NUMBERS, UNAVAILABLE_AREA_CODE, type NumberChoiceError } from './setupConstants';

/** A first list that is shorter than this is all that the area code has. */
const FULL_FIRST_LIST = 6;

/**
 * Keeps the first entry for each phoneNumber: A, B followed by B, C gives A, B, C, with the listed
 * numbers in their old places.
 */
function append(listed: AvailableNumber[], more: AvailableNumber[]): AvailableNumber[] {
  return [...listed, ...more].filter(
    (number, index, all) => all.findIndex(({ phoneNumber }) => phoneNumber === number.phoneNumber) === index,
  );
}

/** The numbers on offer in an area code, and the results of the latest vanity search in it. */
export function useNumberSearch(areaCode: string, initialNumbers: AvailableNumber[]) {
  // Five initial numbers set noNewNumbers at once, six do not.
  const [list, setList] = useState({
    numbers: initialNumbers,
    noNewNumbers: initialNumbers.length < FULL_FIRST_LIST,
  });
  const [vanityNumbers, setVanityNumbers] = useState<AvailableNumber[]>([]);
  const [error, setError] = useState<NumberChoiceError | null>(null);
  const [pending, setPending] = useState(false);
  const searchedQuery = useRef<string>(null);
  const isMaxNumbers = list.numbers.length >= MAX_NUMBERS;

  const requestAvailableNumbers = async () => {
    // The limit is checked before a request, not on its result: 59 listed numbers and 30 new ones
    // give 89.
    if (isMaxNumbers) return;
    setPending(true);
    setError(null);
    const more = await getAvailableNumbers(areaCode, SEARCH_LIMIT, true).catch(() => null);
    setPending(false);
    // A failure says nothing about the area code, so the numbers stay.
    if (!more) return SnackbarUtil.showSnackbar(translate('errors.checkConnection'));
    if (more.length === 0) return setError(UNAVAILABLE_AREA_CODE);
    // The updater form adds to the list as it is when the answer arrives. An unchanged length
    // means that the answer held only known numbers.
    setList((current) => {
      const numbers = append(current.numbers, more);
      return { numbers, noNewNumbers: numbers.length === current.numbers.length };
    });
  };

  const requestAvailableVanityNumbers = async (term: string) => {
    searchedQuery.current = term;
    setVanityNumbers([]);
    setError(null);
    setPending(true);
    const found = await getAvailableNumbers(areaCode, SEARCH_LIMIT, false, term).catch(() => null);
    // An answer to an earlier term changes nothing here, so it cannot replace the results of the
    // latest term or end its pending state.
    if (searchedQuery.current === term) {
      if (!found) SnackbarUtil.showSnackbar(translate('errors.generic'));
      setVanityNumbers(found ?? []);
      setList((current) => ({ ...current, noNewNumbers: false }));
      setPending(false);
    }
    Analytics.trackEvent(
      eventName(AnalyticsEvents.CHOOSE_PHONE_NUMBER, AnalyticsEvents.VANITY_NUMBERS_SEARCHED),
    );
  };

  return {
    ...list,
    vanityNumbers,
    error,
    setError,
    pending,
    isMaxNumbers,
    requestAvailableNumbers,
    requestAvailableVanityNumbers,
  };
}

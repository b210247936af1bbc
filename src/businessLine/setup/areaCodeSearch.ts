/*
 * Turns the service's answer to an area code search into one result object and reports the outcome
 * to analytics. readAreaCodes sets the error that trackAreaCodeSearch later reads, so the two
 * agree on what counts as invalid, unavailable or available.
 */
import { Analytics } from '../../analytics/Analytics';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import { eventName } from '../../analytics/eventName';
import type { AvailableAreaCode, AvailableNumber } from './numbersGql';
import { INVALID_AREA_CODE, UNAVAILABLE_AREA_CODE, type NumberChoiceError } from './setupConstants';

export interface AreaCodeResult {
  alternateAreaCodes: AvailableAreaCode[];
  country: string | null;
  location: string | null;
  initialAvailableNumbers: AvailableNumber[];
  error: NumberChoiceError | null;
}

/**
 * The base that readAreaCodes copies and fills in, so a field that is not set keeps its empty
 * value.
 */
export const NO_RESULT: AreaCodeResult = {
  alternateAreaCodes: [],
  country: null,
  location: null,
  initialAvailableNumbers: [],
  error: null,
};

/** What the service sends as the location of an area code that it does not know. */
const UNKNOWN_LOCATION = 'NullNULL';

/** The first entry of a response is that of the searched code; the others are nearby codes. */
export function readAreaCodes([searched, ...alternateAreaCodes]: AvailableAreaCode[]): AreaCodeResult {
  // An empty response leaves searched undefined; the fallback object then leads to
  // INVALID_AREA_CODE.
  const { availableNumbers, country = null, location } = searched ?? {};
  const exists = Boolean(location) && location !== UNKNOWN_LOCATION;
  // Spreading false adds nothing, so an unknown code keeps the empty details and its nearby codes
  // are dropped.
  const result = { ...NO_RESULT, ...(exists && { alternateAreaCodes, country, location }) };
  // Available numbers decide success, even if the location is unknown.
  if (availableNumbers?.length) return { ...result, initialAvailableNumbers: availableNumbers };
  return { ...result, error: exists ? UNAVAILABLE_AREA_CODE : INVALID_AREA_CODE };
}

export function trackAreaCodeSearch(areaCode: string, { error }: AreaCodeResult): void {
  const failure =
    error === INVALID_AREA_CODE ? AnalyticsEvents.AREA_CODE_INVALID : AnalyticsEvents.AREA_CODE_UNAVAILABLE;
  // An error other than INVALID_AREA_CODE is tracked as unavailable.
  const outcome = error ? failure : AnalyticsEvents.AREA_CODE_AVAILABLE;
  Analytics.trackEvent(eventName(AnalyticsEvents.SEARCH_AREA_CODE, outcome), { areaCode });
}

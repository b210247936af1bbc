import { getCalendars, getLocales } from 'expo-localization';

/** The language code of the device's preferred language, such as "en". */
export const getLanguage = (): string => getLocales()[0].languageCode ?? 'en';

/** The country of the device's regional settings, such as "US"; empty when they name none. */
export const getLocaleCountry = (): string => getLocales()[0].regionCode ?? '';

/** The time zone by its name in the time-zone database, such as "America/New_York"; empty when unknown. */
export const getTimeZone = (): string => getCalendars()[0].timeZone ?? '';

import { getLocales } from 'expo-localization';

/** The language code of the device's preferred language, such as "en". */
export const getLanguage = (): string => getLocales()[0].languageCode ?? 'en';

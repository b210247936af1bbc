import { translate } from '../i18n/translate';
import { capitalize } from '../utils/capitalize';

/** The label of a number's type, which is stored in English and in any letter case. An unknown type gets `fallback`. */
export const getPhoneTypeName = (type?: string | null, fallback = capitalize(type)): string =>
  translate(`phoneTypes.${capitalize(type)}`, { defaultValue: fallback });

import { translate } from '../i18n/translate';
import { capitalize } from '../utils/capitalize';

/** The label of a number's type, which is stored in English and in any letter case. */
export function getPhoneTypeName(type?: string | null): string {
  const name = capitalize(type);
  return translate(`phoneTypes.${name}`, { defaultValue: name });
}

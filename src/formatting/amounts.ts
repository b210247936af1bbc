import { getTextLanguage } from '../i18n/translate';

/** Where people write 1,234.50. In any other country a comma can be the decimal mark too. */
const POINT_COUNTRIES =
  'AE AU BD CA CN EG GB GH GT HK HN IE IL IN JM JP KE KR LK MT MX MY NG NI NZ PA PE PH PK PR SG SV TH TT TW UG UK US ZW';

const writesPoint = (country = 'US'): boolean => POINT_COUNTRIES.split(' ').includes(country);

/** In Canada the language decides: the comma of a French "12,50" is a decimal mark. A point is one in any language. */
const isFrenchCanadian = (country?: string): boolean => country === 'CA' && getTextLanguage() === 'fr';

const LAST_POINT = /\.(?!.*\.)/;

/** With fewer than three digits behind it, a mark can't group thousands, nor can it behind a zero, as in "0,125". */
const DECIMAL_MARK = /[.,](?=\d{1,2}$)|(?<=^0+)[.,](?=\d+$)/;

/**
 * The number in a typed or formatted amount, as people of the account's country read it, with a point as the decimal
 * mark: "1234.50" for "$1,234.50".
 */
export function toDecimalText(text: string, country?: string): string {
  const compact = text.replace(/\s|(?<=\d)['’](?=\d)/g, '');
  const [, sign = '', digits = ''] = /(-?)[$£€]?((?:(?<!\p{L})[.,])?\d(?:[\d.,]*\d)?)/u.exec(compact) ?? [];
  const marked = isFrenchCanadian(country) ? digits.replace(/(?<!\..*),(?=\d{1,2}$)/, '.') : digits;
  const [whole, fraction] = marked
    .split(writesPoint(country) ? LAST_POINT : DECIMAL_MARK)
    .map((part) => part.replace(/\D/g, ''));
  return sign + whole + (fraction ? `.${fraction}` : '');
}

/** Reads a typed or formatted amount; NaN when there is no number in it. */
export const readAmount = (text: string, country?: string): number =>
  parseFloat(toDecimalText(text, country));

/**
 * A formatted amount as a field shows it. Where a comma can be the decimal mark, there is none: "€1,150.00" would read as
 * €1.15 on the way to €115.
 */
export const toEditableText = (formatted: string, country?: string): string =>
  writesPoint(country) && !isFrenchCanadian(country) ? formatted : formatted.replace(/,(?=\d{3})/g, '');

/** Half a cent rounds away from zero, also where the binary number lies just below it, as 1.005 does. */
export const roundToCents = (amount: number): number =>
  (Math.sign(amount) * Math.round(Number((Math.abs(amount) * 100).toPrecision(15)))) / 100;

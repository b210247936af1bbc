/** The number in a typed or formatted amount, with a point as the decimal mark: "1234.50" for "$1,234.50". */
export function toDecimalText(text: string): string {
  const compact = text.replace(/\s|(?<=\d)['’](?=\d)/g, '');
  const [, sign = '', digits = ''] = /(-?)[$£€]?([.,]?\d[\d.,]*)/.exec(compact) ?? [];
  // In much of the world a price is typed as "12,50", and a share as "0,125". Any other comma groups thousands.
  const hasDecimalComma = /,\d{1,2}$|^0,\d+$|^\d+,\d{4,}$/.test(digits);
  const hasGroupingPoints = /^\d{1,3}(\.\d{3}){2,}$/.test(digits);
  const mark = hasGroupingPoints ? -1 : digits.lastIndexOf(hasDecimalComma ? ',' : '.');
  const whole = mark < 0 ? digits : digits.slice(0, mark);
  const fraction = mark < 0 ? '' : digits.slice(mark);
  return sign + whole.replace(/\D/g, '') + fraction.replace(/\D/g, '').replace(/^(?=\d)/, '.');
}

/** Reads a typed or formatted amount; NaN when there is no number in it. */
export const readAmount = (text: string): number => parseFloat(toDecimalText(text));

/** Whether the text is a formatted amount, whose commas group thousands. */
export const isGrouped = (text: string): boolean => /,\d{3}\.\d\d$/.test(text);

/** Drops the commas that an edit has left over from `before`. One that the edit has brought stays. */
export const dropCommasOf = (before: string, edited: string): string =>
  edited === before
    ? edited
    : edited.replace(/,/g, (comma, index: number) =>
        before.startsWith(edited.slice(0, index + 1)) || before.endsWith(edited.slice(index)) ? '' : comma,
      );

/** Of "1.500", typed as a price: no price has three decimals, so the point groups thousands. */
export const dropGroupingPoint = (typed: string): string => typed.replace(/^([1-9]\d*)\.(?=\d{3}$)/, '$1');

/** Half a cent rounds away from zero, also where the binary number lies just below it, as 1.005 does. */
export const roundToCents = (amount: number): number =>
  (Math.sign(amount) * Math.round(Number((Math.abs(amount) * 100).toPrecision(15)))) / 100;

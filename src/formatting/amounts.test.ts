/*
 * Checks how amounts are read and rounded. A table fixes the meaning of single texts by country
 * and language, and random texts are then compared with two simpler readers written here. The
 * language is shared by the tests and set back before each one.
 */
import fc from 'fast-check';
import { readAmount, roundToCents, toDecimalText } from './amounts';

/**
 * Jest lets a mock factory use an outside variable only if its name starts with "mock". It is read
 * at each call, so a row can still change it.
 */
let mockLanguage = 'en';
jest.mock('../host/localization', () => ({ getLanguage: () => mockLanguage }));
beforeEach(() => void (mockLanguage = 'en'));

test.each<[string | undefined, string, number, string?]>([
  ['US', '12,50', 1250],
  ['GB', '1,234.5', 1234.5],
  ['IE', '€1,5', 15],
  ['AU', '1.500', 1.5],
  [undefined, '1,15', 115],
  ['US', '12.50.', 12.5],
  ['US', '12..50', 12.5],
  ['US', 'USD 12.50', 12.5],
  ['IN', 'Rs. 500.50', 500.5],
  ['US', '$-20.00', -20],
  ['US', '-$20', -20],
  ['US', '2 or 3', 2],
  ['US', '-', NaN],
  ['US', 'to be agreed', NaN],
  ['DE', '12,50', 12.5],
  ['DE', '12.50', 12.5],
  ['DE', '12,50,', 12.5],
  ['DE', '7,5 %', 7.5],
  ['DE', ',5', 0.5],
  ['DE', '0,125', 0.125],
  ['DE', '1.500', 1500],
  ['DE', '1.5000', 15000],
  ['DE', '1.234,50 €', 1234.5],
  ['DE', '1.250.000 €', 1250000],
  ['DE', '€1,234.50', 1234.5],
  ['FR', '1 234,50', 1234.5],
  ['CH', 'CHF 1’234.50', 1234.5],
  ['CA', '12,50', 1250],
  ['CA', '12,50', 12.5, 'fr'],
  ['CA', '1 250,75', 1250.75, 'fr'],
  ['CA', '$1,250.75', 1250.75, 'fr'],
  ['CA', '$1250.00,50', 1250.005, 'fr'],
  ['CA', '9.975', 9.975, 'fr'],
  ['CA', '1,250', 1250, 'fr'],
  ['US', '12,50', 1250, 'fr'],
])('in %s "%s" is read as %s', (country, text, amount, language = 'en') => {
  mockLanguage = language;
  // `toBe` compares with `Object.is`, so the NaN rows can pass.
  expect(readAmount(text, country)).toBe(amount);
});

const digits = (text: string) => text.replace(/[.,]/g, '');

/**
 * Drops the commas and all points but the last: "1.5,0.1" becomes 150.1.
 */
const readWithPoint = (text: string) => Number(text.replace(/,|\.(?=.*\.)/g, ''));

/**
 * With one or two digits behind the last mark, or only zeros before it, that mark is decimal:
 * "1.50" is 1.5 and "0.125" is 0.125, but "1.500" is 1500. Without a mark, `places` equals the
 * length and the text is a whole number.
 */
function readWithEitherMark(text: string): number {
  const places = text.length - 1 - Math.max(text.lastIndexOf('.'), text.lastIndexOf(','));
  const isFraction = places < text.length && (places < 3 || /^0+$/.test(text.slice(0, -places - 1)));
  return Number(digits(text)) / (isFraction ? 10 ** places : 1);
}

test.each([
  ['US', readWithPoint],
  ['DE', readWithEitherMark],
])('any text that can be typed in %s has one meaning', (country, read) => {
  // Up to ten characters that begin and end with a digit. The zero is needed to reach the rule
  // about leading zeros.
  const typed = fc.stringMatching(/^[015]([015.,]{0,8}[015])?$/);
  fc.assert(fc.property(typed, (text) => readAmount(text, country) === read(text)));
});

// The text is compared, as a JavaScript number can't hold this many digits.
test('no digit of a long number is lost', () => {
  expect(toDecimalText('$12,345,678,901,234,567,890.10')).toBe('12345678901234567890.10');
});

test('half a cent rounds away from zero', () => {
  // 1.005 * 100 is just below 100.5 in binary. The last result is -0, which `toEqual` tells apart
  // from 0.
  expect([1.005, -1.005, 0.999, -0.001].map(roundToCents)).toEqual([1.01, -1.01, 1, -0]);
});

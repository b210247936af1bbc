import { readAmount, roundToCents, toDecimalText } from './amounts';

test.each([
  ['12,50', 12.5],
  ['7,5 %', 7.5],
  [',5', 0.5],
  ['0,125', 0.125],
  ['1,234', 1234],
  ['1,234,567', 1234567],
  ['1,234.5', 1234.5],
  ['1.234,50 €', 1234.5],
  ['1.250.000 €', 1250000],
  ['1 234,50', 1234.5],
  ['CHF 1’234.50', 1234.5],
  ['1,2345', 1.2345],
  ['USD 12.50', 12.5],
  ['$-20.00', -20],
  ['-$20', -20],
  ['12,', 12],
  ['2 or 3', 2],
  ['-', NaN],
  ['to be agreed', NaN],
])('"%s" is read as %s', (text, amount) => {
  expect(readAmount(text)).toBe(amount);
});

test('no digit of a long number is lost', () => {
  expect(toDecimalText('$12,345,678,901,234,567,890.10')).toBe('12345678901234567890.10');
});

test('half a cent rounds away from zero', () => {
  expect([1.005, -1.005, 0.999, -0.001].map(roundToCents)).toEqual([1.01, -1.01, 1, -0]);
});

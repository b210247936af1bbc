/*
 * Checks which differences between two form states count as a change, with pairs that must compare
 * as the same input and pairs that must not.
 */
import { isSameInput } from './isSameInput';

const day = new Date('2024-03-09T09:00:00Z');

// In the first case 'Rye ' is trimmed to 'Rye' and the number 4 becomes '4', so both sides have
// equal content.
test.each([
  [
    'a field that reported its value when it was left',
    { name: 'Rye', price: 4 },
    { name: 'Rye ', price: '4' },
  ],
  ['a field without a value', { notes: '', phone: null }, {}],
  ['a row that was added and left empty', [{ number: '5' }, { number: '', type: '' }], [{ number: '5' }]],
  ['a date that was chosen again', { due: day }, { due: new Date(day) }],
])('%s is no change', (_name, one, other) => {
  expect(isSameInput(one, other)).toBe(true);
});

// Zero becomes the text '0', which is content, while list positions become keys, so order counts.
test.each([
  ['an emptied field', { name: '' }, { name: 'Rye' }],
  ['a decimal point', { price: '1.5' }, { price: '15' }],
  ['a zero', { quantity: 0 }, {}],
  ['a switch that was turned off', { isOn: false }, { isOn: true }],
  ['another date', { due: day }, { due: new Date(0) }],
  ['another order', ['1', '2'], ['2', '1']],
])('%s is a change', (_name, one, other) => {
  expect(isSameInput(one, other)).toBe(false);
});

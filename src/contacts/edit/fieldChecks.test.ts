/*
 * Checks which field values are accepted and which error text the others get, for the contact form
 * and for a scanned card.
 */
import { connectStore } from '../../state/access';
import { getFieldError, getSnapContactFormFieldError } from './fieldChecks';

const PHONE = 'Please enter a valid phone number';
const EMAIL = 'Please enter a valid email address';
const WEBSITE = 'Please enter a valid URL';

connectStore({ getState: () => ({ accountDetails: { details: { appCountryCode: 'DE' } } }) } as never);

// After stripping, a number needs 7 to 13 digits: "555 010" leaves six. Lowercase "ext" survives
// the stripping and fails, while "EXT" is removed. The 0049 number has 14 digits, so it passes
// only because normalizing shortens it.
test.each([
  ['phone', { number: '(415) 555-0101' }, false],
  ['phone', { number: '555 010' }, PHONE],
  ['phone', { number: '12345678901234' }, PHONE],
  ['phone', { number: '0049 171 5556667' }, false],
  ['phone', { number: '5550101 ext' }, PHONE],
  ['phone', { number: '5550101 EXT' }, false],
  ['phone', undefined, false],
  ['Phone', '12', PHONE],
  ['email', { email: 'ann@my-shop.example' }, false],
  ['email', { email: 'rené@shop.example' }, EMAIL],
  ['Email', 'ann@mail.my-shop.example', false],
  ['url', 'http://shop.example', false],
  ['Website', 'shop', WEBSITE],
  ['url', null, false],
])('a field of type %s with %j', (type, value, error) => {
  expect(getFieldError({ type, value })).toBe(error);
});

test('an empty address is an error only where the required rule is on', () => {
  const field = { type: 'email', value: { email: '' }, isRequired: true };
  expect([getFieldError(field), getFieldError(field, true)]).toEqual([
    false,
    expect.stringContaining('to book now'),
  ]);
});

// The target attribute `website` decides before the type does. "---" strips to nothing but is
// still an error, because emptiness is tested on the raw text.
test.each([
  [{ type: 'text', value: 'website', contactValue: 'shop' }, WEBSITE],
  [{ type: 'fax', contactValue: '---' }, PHONE],
  [{ type: 'email', contactValue: '' }, false],
])('the entry %j of a scanned card', (entry, error) => {
  expect(getSnapContactFormFieldError(entry)).toBe(error);
});

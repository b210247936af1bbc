/*
 * Checks the layout of typed numbers by the account's country, and the choice of a stored phone
 * type.
 */
import { connectStore } from '../../state/access';
import { getTypeChoices, layOutTypedNumber } from './phoneField';

/**
 * Only the country code matters here, so `as never` lets a store with a single method and a
 * partial state pass the type check.
 */
const openAccountIn = (appCountryCode: string) =>
  connectStore({ getState: () => ({ accountDetails: { details: { appCountryCode } } }) } as never);

test.each([
  ['US', '5035550142', '(503) 555-0142'],
  ['US', '503555', '503-555'],
  ['US', '+44 20 7946 0958 123', '+44 20 7946 0958 123'],
  ['GB', '02079460958', '020 7946 0958'],
  ['GB', '0800 FLOWERS', '0800 FLOWERS'],
  ['US', null, ''],
])('in %s "%s" becomes "%s"', (country, typed, expected) => {
  openAccountIn(country);
  expect(layOutTypedNumber(typed)).toBe(expected);
});

// "MOBILE" finds the offered "Mobile" through its display name. "PAGER" isn't offered, so it
// becomes an option of its own.
test.each([
  ['MOBILE', { value: 'Mobile', label: 'Mobile' }],
  ['PAGER', { value: 'PAGER', label: 'Pager' }],
  ['', undefined],
])('the stored type "%s" selects %j', (stored, selected) => {
  expect(getTypeChoices(['Work', 'Mobile'], stored).selected).toEqual(selected);
});

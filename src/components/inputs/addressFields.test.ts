/*
 * Checks how an address changes when a place is parsed, one field is edited or a place is picked.
 * Small hand-made place parts feed the parser, and a two-country list serves the lookups. Parsed
 * and picked places are mostly compared by the fields a row names, edits by the whole address.
 */
import { changeAddress, changeFromPlace, findCountry, parseDataFromPlace } from './addressFields';
import type { AddressComponent } from './placeSearch';

/**
 * The short name defaults to the long one, so only parts that must tell them apart give both.
 */
const part = (type: string, long: string, short = long): AddressComponent => ({
  types: [type],
  long_name: long,
  short_name: short,
});
const number = part('street_number', '12');
const route = part('route', 'Main Street', 'Main St');
const country = part('country', 'Canada', 'CA');

// Number and street are collected apart and joined after the loop, so both orders give "12 Main
// St", and a missing number leaves no leading blank. York and Leeds write the same field, so the
// later part wins.
test.each<[string, AddressComponent[], object]>([
  ['the number before the street', [number, route], { line1: '12 Main St' }],
  ['the number after the street', [route, number], { line1: '12 Main St' }],
  ['a street without a number', [route], { line1: 'Main St' }],
  [
    'the later of town and locality',
    [part('locality', 'York'), part('postal_town', 'Leeds')],
    { locality: 'Leeds' },
  ],
  [
    'long names for region and country, the short one beside it',
    [part('administrative_area_level_1', 'Ontario', 'ON'), country],
    { region: 'Ontario', country: 'Canada', countryISO: 'CA' },
  ],
  ['a part without types is passed over', [{ long_name: 'x', short_name: 'x' }], { line1: '', locality: '' }],
])('a place: %s', (_name, components, fields) => {
  expect(parseDataFromPlace(components)).toMatchObject(fields);
});

/**
 * Three-letter codes make shortening visible: "USA" is cut to "US" when short codes are wanted.
 */
const countries = [
  { label: 'Canada', value: 'CAN' },
  { label: 'United States', value: 'USA' },
];
const address = { line1: '12 Main St', region: 'Ontario', countryCode: 'CAN' };

// Choosing the same country again arrives as `undefined`, which empties the code and still clears
// the region. A region is stored by its label, "Quebec", not by its value "QC".
test.each([
  ['another country', 'countryCode', countries[1], false, { countryCode: 'USA', region: '' }],
  ['another country by its short code', 'countryCode', countries[1], true, { countryCode: 'US', region: '' }],
  ['the same country again', 'countryCode', undefined, false, { countryCode: '', region: '' }],
  ['a region by its name', 'region', { label: 'Quebec', value: 'QC' }, false, { region: 'Quebec' }],
  ['a typed text', 'line1', '14 Main St', false, { line1: '14 Main St' }],
] as const)('a change: %s', (_name, field, value, isISO2, changed) => {
  // Compared with the whole address, so a change that touches another field fails here.
  expect(changeAddress(address, field, value, isISO2)).toEqual({ ...address, ...changed });
});

// The long name "Canada" is looked up among the labels and gives null if absent. With short codes
// the list isn't consulted: the place's own "CA" is taken.
test.each([
  ['by the name in the list', { countries }, { countryCode: 'CAN', line1: 'Harbour' }],
  ['a country that the list names otherwise', { countries: [] }, { countryCode: null }],
  ['by the short name', { countries, isISO2: true }, { countryCode: 'CA' }],
])('a picked place gives its country %s', (_name, rules, expected) => {
  // The only part is a country, so no street is parsed and the main text "Harbour" becomes the
  // first line.
  const change = changeFromPlace({ address_components: [country], name: 'Harbour' }, 'Harbour', rules);
  expect(change).toMatchObject(expected);
  // The key has to be missing, not merely empty.
  expect(change).not.toHaveProperty('line2');
});

test('a place as one line changes nothing but that line, and a place without parts changes nothing', () => {
  const place = { address_components: [country], formatted_address: 'Harbour, Canada', name: 'Harbour' };
  const rules = { countries, shouldUseAddressString: true };
  // This mode returns before the parts are parsed, so the country in them has no effect.
  expect(changeFromPlace(place, 'Harbour', rules)).toEqual({ line1: 'Harbour, Canada', name: 'Harbour' });
  expect(changeFromPlace({ name: 'Harbour' }, 'Harbour', { countries })).toBeNull();
});

test('no code selects no country, though every code begins with nothing', () => {
  // Without the check for an empty code, the prefix comparison would return the first option,
  // Canada.
  expect(findCountry(countries, '', true)).toBeUndefined();
  expect(findCountry(countries, 'US', true)).toBe(countries[1]);
});

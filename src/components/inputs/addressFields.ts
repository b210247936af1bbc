import type { AddressComponent, Place } from './placeSearch';
import type { SelectOption } from './SelectOption';

export type AddressValue = {
  line1?: string | null;
  line2?: string | null;
  locality?: string | null;
  /** The name of the state or province, not its code. */
  region?: string | null;
  postalCode?: string | null;
  countryCode?: string | null;
};
export type AddressField = keyof AddressValue;
/** A picked place also has a name. */
export type AddressChange = AddressValue & { name?: string };

export type AddressOptions = readonly SelectOption[];

type PlaceFields = Record<'line1' | 'locality' | 'region' | 'postalCode' | 'country' | 'countryISO', string>;

/** The parts of an address out of a place of the maps service. Of several parts of one type the last counts. */
export function parseDataFromPlace(components: readonly AddressComponent[]): PlaceFields {
  const fields = { locality: '', region: '', postalCode: '', country: '', countryISO: '' };
  let number = '';
  let street = '';
  for (const { types = [], long_name: long, short_name: short } of components) {
    if (types.includes('street_number')) number = short;
    if (types.includes('route')) street = short;
    if (types.includes('administrative_area_level_1')) fields.region = long;
    if (types.includes('postal_town') || types.includes('locality')) fields.locality = short;
    if (types.includes('postal_code')) fields.postalCode = long;
    if (types.includes('country')) Object.assign(fields, { country: long, countryISO: short });
  }
  return { ...fields, line1: [number, street].filter(Boolean).join(' ') };
}

export function getAbbreviatedCountryFromLongName(name?: string | null, countries?: AddressOptions | null) {
  const wanted = name?.toLowerCase();
  const found = wanted ? countries?.find(({ label }) => label?.toLowerCase() === wanted) : undefined;
  return (found?.value as string | undefined) ?? null;
}

const ISO2_LENGTH = 2;

/** The option of the address's country. With short codes the first whose code begins with it. */
export function findCountry(countries: AddressOptions, code?: string | null, isISO2 = false) {
  if (!code) return undefined;
  return countries.find(({ value }) => (isISO2 ? String(value).startsWith(code) : value === code));
}

/** The address after one field changed. A new country clears the region. */
export function changeAddress(
  address: AddressValue,
  field: AddressField,
  value: string | SelectOption | undefined,
  isISO2 = false,
): AddressValue {
  if (typeof value === 'string') return { ...address, [field]: value };
  if (field !== 'countryCode') return { ...address, [field]: value?.label ?? '' };
  const code = String(value?.value ?? '');
  return { ...address, countryCode: isISO2 ? code.slice(0, ISO2_LENGTH) : code, region: '' };
}

type PlaceRules = { countries: AddressOptions; isISO2?: boolean; shouldUseAddressString?: boolean };

/** What a picked place changes; null for a place without an address. The second line stays the user's own. */
export function changeFromPlace(place: Place, mainText: string, rules: PlaceRules): AddressChange | null {
  const { address_components: components, formatted_address: line1, name } = place;
  if (!components) return null;
  if (rules.shouldUseAddressString) return { line1, name };
  const { country, countryISO, ...fields } = parseDataFromPlace(components);
  return {
    ...fields,
    name,
    line1: fields.line1 || mainText,
    countryCode: rules.isISO2 ? countryISO : getAbbreviatedCountryFromLongName(country, rules.countries),
  };
}

/*
 * Supplies the lists behind the country and province operations. Country names come from the
 * runtime's own English region names and are worked out once, when the module loads. Provinces are
 * looked up by country code in a table, whose entry for the US is derived from the app's list of
 * states.
 */
import { STATES } from '../../../src/formatting/usStates.ts';

// The account's own country comes first.
const COUNTRY_CODES = [
  'US',
  'CA',
  'GB',
  'AU',
  'AT',
  'BE',
  'BR',
  'CH',
  'CL',
  'CN',
  'CO',
  'CZ',
  'DE',
  'DK',
  'ES',
  'FI',
  'FR',
  'GR',
  'HK',
  'IE',
  'IL',
  'IN',
  'IT',
  'JM',
  'JP',
  'KE',
  'KR',
  'MX',
  'NG',
  'NL',
  'NO',
  'NZ',
  'PH',
  'PL',
  'PT',
  'SE',
  'SG',
  'TR',
  'UA',
  'VN',
  'ZA',
];

const countryNames = new Intl.DisplayNames('en', { type: 'region' });

export const countries = COUNTRY_CODES.map((countryCode) => ({
  countryCode,
  name: countryNames.of(countryCode) ?? countryCode,
}));

/**
 * The state values carry a country prefix that the province codes here do not have, so US-OR is
 * cut to OR.
 */
const NAMES: Record<string, Record<string, string>> = {
  US: Object.fromEntries(STATES.map(({ value, label }) => [value.slice('US-'.length), label])),
  CA: {
    AB: 'Alberta',
    BC: 'British Columbia',
    MB: 'Manitoba',
    NB: 'New Brunswick',
    NL: 'Newfoundland and Labrador',
    NS: 'Nova Scotia',
    NT: 'Northwest Territories',
    NU: 'Nunavut',
    ON: 'Ontario',
    PE: 'Prince Edward Island',
    QC: 'Quebec',
    SK: 'Saskatchewan',
    YT: 'Yukon',
  },
  GB: { ENG: 'England', NIR: 'Northern Ireland', SCT: 'Scotland', WLS: 'Wales' },
  AU: {
    ACT: 'Australian Capital Territory',
    NSW: 'New South Wales',
    NT: 'Northern Territory',
    QLD: 'Queensland',
    SA: 'South Australia',
    TAS: 'Tasmania',
    VIC: 'Victoria',
    WA: 'Western Australia',
  },
};

/**
 * A country without an entry, such as DE, gives an empty list and no error. The order is that of
 * the table.
 */
export const provincesOf = (countryCode: string) =>
  Object.entries(NAMES[countryCode] ?? {}).map(([provinceCode, name]) => ({ provinceCode, name }));

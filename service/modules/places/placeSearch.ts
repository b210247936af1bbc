/*
 * Answers place searches from a fixed list, in two steps. Autocomplete gives each match an id made
 * from its position in the list, and details turns that id back into the position, so reordering
 * the list changes what an id that was already handed out refers to. Both routes check the key
 * before anything else.
 */
import { HttpError, sendJson, type Routes } from '../../http.ts';

/** The key that signed-in people's apps search with. */
export const PLACES_KEY = 'sample-places-key';

/**
 * Without a short form the long one serves for both: Oregon is answered with OR as its short name,
 * but 97204 with 97204 again.
 */
type Part = [type: string, long: string, short?: string];
type SamplePlace = { name: string; area: string; parts: Part[] };

const country: Record<string, Part> = {
  US: ['country', 'United States', 'US'],
  CA: ['country', 'Canada', 'CA'],
  GB: ['country', 'United Kingdom', 'GB'],
};
const oregon: Part = ['administrative_area_level_1', 'Oregon', 'OR'];

const street = (number: string, long: string, short: string, rest: Part[]): Part[] => [
  ['street_number', number],
  ['route', long, short],
  ...rest,
];
const portland: Part[] = [['locality', 'Portland'], oregon, country.US];

const places: SamplePlace[] = [
  {
    name: '12 Larkspur Street',
    area: 'Portland, OR, USA',
    parts: street('12', 'Larkspur Street', 'Larkspur St', [...portland, ['postal_code', '97204']]),
  },
  {
    name: '120 Larkspur Court',
    area: 'Portland, OR, USA',
    parts: street('120', 'Larkspur Court', 'Larkspur Ct', [...portland, ['postal_code', '97209']]),
  },
  {
    name: 'Larkspur Bakery',
    area: 'Mill Road, Bend, OR, USA',
    parts: street('7', 'Mill Road', 'Mill Rd', [
      ['locality', 'Bend'],
      oregon,
      ['postal_code', '97701'],
      country.US,
    ]),
  },
  {
    name: 'Harbour Market',
    area: 'Halifax, NS, Canada',
    parts: [['locality', 'Halifax'], ['administrative_area_level_1', 'Nova Scotia', 'NS'], country.CA],
  },
  {
    name: '3 Quince Lane',
    area: 'Leeds, UK',
    parts: street('3', 'Quince Lane', 'Quince Ln', [
      ['postal_town', 'Leeds'],
      ['postal_code', 'LS1 4AP'],
      country.GB,
    ]),
  },
];

/**
 * Throws instead of returning a result, so a route stops before it sends anything. A missing key
 * reads as null and is refused as well.
 */
function checkKey(url: URL): void {
  if (url.searchParams.get('key') !== PLACES_KEY) throw new HttpError(403, 'The key is not valid');
}

/** The outside maps service, with a handful of invented places. */
export const placeSearchRoutes: Routes = {
  'GET /maps/api/place/autocomplete/json': ({ response, url }) => {
    checkKey(url);
    const input = (url.searchParams.get('input') ?? '').trim().toLowerCase();
    // The text may occur anywhere in the name and area together: "larkspur" finds positions 0, 1
    // and 2, "portland" only 0 and 1. An empty input is part of every string and so finds all
    // places. The position is that in the full list, not among the matches, as details needs it.
    const predictions = places.flatMap(({ name, area }, position) =>
      `${name}, ${area}`.toLowerCase().includes(input)
        ? [
            {
              place_id: `place-${position}`,
              structured_formatting: { main_text: name, secondary_text: area },
            },
          ]
        : [],
    );
    sendJson(response, 200, { predictions });
  },

  'GET /maps/api/place/details/json': ({ response, url }) => {
    checkKey(url);
    // "place-2" becomes 2 and picks the third place. An id that is missing or not a number becomes
    // NaN, which finds nothing; the result is then undefined and the status is still 200.
    const place = places[Number(url.searchParams.get('placeid')?.replace('place-', ''))];
    const result = place && {
      address_components: place.parts.map(([type, long, short = long]) => ({
        types: [type],
        long_name: long,
        short_name: short,
      })),
      formatted_address: `${place.name}, ${place.area}`,
      name: place.name,
    };
    sendJson(response, 200, { result });
  },
};

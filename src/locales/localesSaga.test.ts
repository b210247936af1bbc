/*
 * Tests the locale actions, saga and reducer together through a real store, with only the GraphQL
 * client replaced. Each test queues the client's answers in order, sends actions one after another
 * and checks both the resulting state and how many queries went out.
 */
import type { UnknownAction } from 'redux';
import { VTGraphQL } from '../api/VTGraphQL';
import { configureStore } from '../store/configureStore';
import { LocaleActions } from './LocaleActions';

// Jest lifts this call above the imports, so the saga receives the fake client when the store is
// loaded.
jest.mock('../api/VTGraphQL', () => ({ VTGraphQL: { query: jest.fn() } }));
const query = VTGraphQL.query as unknown as jest.Mock;

const countryAnswer = { data: { countryList: { countries: [{ countryCode: 'CA', name: 'Canada' }] } } };
/**
 * Names are the codes in lower case, so that 'OR' becomes label 'or' and value 'OR' and a mix-up
 * of the two would show.
 */
const provinceAnswer = (...codes: string[]) => ({
  data: {
    provinceList: {
      provinces: codes.map((provinceCode) => ({ provinceCode, name: provinceCode.toLowerCase() })),
    },
  },
});

/**
 * A new store for each test, so lists loaded in one do not suppress requests in another.
 */
function createLocalesStore() {
  const { store } = configureStore();
  return {
    /** Resolves once the requests that the action started have finished. */
    send: async (action: UnknownAction) => {
      store.dispatch(action);
      // The faked answers settle as promise callbacks, which run before a `setImmediate` callback,
      // so the saga has finished by the time the state is read.
      await new Promise(setImmediate);
      return store.getState().locales;
    },
  };
}

beforeEach(() => {
  // Also drops answers that were queued but not used, which would otherwise reach the next test.
  query.mockReset();
  jest.spyOn(console, 'error').mockImplementation(() => {});
});

test('countries are asked for until they have come once', async () => {
  const { send } = createLocalesStore();
  query
    .mockRejectedValueOnce(new Error('offline'))
    .mockResolvedValueOnce({})
    .mockResolvedValueOnce(countryAnswer);

  // Expected for both the rejected request and the response without data: the message is the same,
  // and nothing stays pending.
  const failed = {
    countries: [],
    countriesErrors: ['error fetching countries'],
    countriesLoaded: false,
    countriesPending: false,
  };
  expect(await send(LocaleActions.listCountries())).toMatchObject(failed);
  // A response without data is a failure too, not an empty list.
  expect(await send(LocaleActions.listCountries())).toMatchObject(failed);

  const loaded = {
    countries: [{ label: 'Canada', value: 'CA' }],
    countriesErrors: null,
    countriesLoaded: true,
  };
  expect(await send(LocaleActions.listCountries())).toMatchObject(loaded);
  expect(await send(LocaleActions.listCountries())).toMatchObject(loaded);
  // Four actions but three queries: two failures and one success. The fourth action found the
  // countries loaded.
  expect(query).toHaveBeenCalledTimes(3);
});

test('each country keeps its provinces, also when it has none', async () => {
  const { send } = createLocalesStore();
  query
    .mockResolvedValueOnce(provinceAnswer('OR'))
    .mockResolvedValueOnce(provinceAnswer())
    .mockRejectedValueOnce(new Error('offline'));
  // Six actions lead to two queries. The second 'MC' is skipped although its list is empty, the
  // second 'US' is already known, and the empty and null codes are ignored.
  for (const code of ['US', 'MC', 'MC', 'US', '', null]) await send(LocaleActions.listProvinces(code));
  expect(query.mock.calls.map(([{ variables }]) => variables)).toEqual([
    { countryCode: 'US' },
    { countryCode: 'MC' },
  ]);
  // The third queued answer, a rejection, goes to 'CA'. The failure adds no entry for it and
  // leaves the lists of the other two countries in place.
  expect(await send(LocaleActions.listProvinces('CA'))).toMatchObject({
    provinces: { US: [{ label: 'or', value: 'OR' }], MC: [] },
    provincesErrors: ['error fetching provinces'],
    provincesLoaded: false,
  });
});

/*
 * Loads countries and provinces on request and turns them into label and value options. Each saga
 * first looks in the store and stops if the data is already there; otherwise it hands the request
 * and its outcome actions to `requestFlow`. The reducer's entries are thus the cache, and a failed
 * request leaves none, so the next action tries again.
 */
import { all, select, takeEvery } from 'redux-saga/effects';
import { requestFlow } from '../api/requestFlow';
import { requireField } from '../api/requireField';
import { VTGraphQL } from '../api/VTGraphQL';
import type { SelectOption } from '../formatting/calendarNames';
import type { RootState } from '../state/access';
import { LocaleActions } from './LocaleActions';
import { countryListQuery, provinceListQuery } from './locales.graphql';

async function listCountries(): Promise<SelectOption[]> {
  // A response without `countryList` counts as a failure, so it is not stored as an empty list. A
  // missing `countries` inside it does become an empty list.
  const { countries } = requireField(await VTGraphQL.query({ query: countryListQuery }), 'countryList');
  return (countries ?? []).map(({ countryCode, name }) => ({ label: name, value: countryCode }));
}

/**
 * Returns an empty array for a country without provinces, which the saga stores like any other
 * result.
 */
async function listProvinces(countryCode: string): Promise<SelectOption[]> {
  const response = await VTGraphQL.query({ query: provinceListQuery, variables: { countryCode } });
  const { provinces } = requireField(response, 'provinceList');
  return (provinces ?? []).map(({ provinceCode, name }) => ({ label: name, value: provinceCode }));
}

function* listCountriesSaga() {
  // Checks the flag and not the length of the list, so even an empty answer counts as loaded.
  const isLoaded: boolean = yield select(({ locales }: RootState) => locales.countriesLoaded);
  if (isLoaded) return;
  yield* requestFlow('listCountriesSaga', {
    pending: { type: LocaleActions.LIST_COUNTRIES_PENDING },
    request: listCountries,
    success: LocaleActions.listCountriesSuccess,
    fail: LocaleActions.listCountriesFail(['error fetching countries']),
  });
}

function* listProvincesSaga({ countryCode }: ReturnType<typeof LocaleActions.listProvinces>) {
  // Stops on null, undefined and the empty string, since the query needs a code.
  if (!countryCode) return;
  const known: RootState['locales']['provinces'] = yield select(
    ({ locales }: RootState) => locales.provinces,
  );
  // An empty array is truthy, so a country known to have no provinces is not asked for again; a
  // length check would repeat that request each time.
  if (known[countryCode]) return;
  yield* requestFlow('listProvincesSaga', {
    pending: { type: LocaleActions.LIST_PROVINCES_PENDING },
    request: () => listProvinces(countryCode),
    // The response does not name its country, so the code is taken from the action that started
    // this request. Answers for different countries therefore land under their own keys in
    // whatever order they come.
    success: (provinces) => LocaleActions.listProvincesSuccess(countryCode, provinces),
    fail: LocaleActions.listProvincesFail(['error fetching provinces']),
  });
}

/** Fetches the countries once in each run of the app, and the provinces of a country once. */
export function* localesSaga() {
  yield all([
    takeEvery(LocaleActions.LIST_COUNTRIES, listCountriesSaga),
    takeEvery(LocaleActions.LIST_PROVINCES, listProvincesSaga),
  ]);
}

import { all, call, put, select, takeEvery } from 'redux-saga/effects';
import { requireField } from '../api/requireField';
import { VTGraphQL } from '../api/VTGraphQL';
import type { SelectOption } from '../formatting/calendarNames';
import type { RootState } from '../state/access';
import { logError } from '../utils/logError';
import { LocaleActions } from './LocaleActions';
import { countryListQuery, provinceListQuery } from './locales.graphql';

async function listCountries(): Promise<SelectOption[]> {
  const { countries } = requireField(await VTGraphQL.query({ query: countryListQuery }), 'countryList');
  return (countries ?? []).map(({ countryCode, name }) => ({ label: name, value: countryCode }));
}

async function listProvinces(countryCode: string): Promise<SelectOption[]> {
  const answer = await VTGraphQL.query({ query: provinceListQuery, variables: { countryCode } });
  const { provinces } = requireField(answer, 'provinceList');
  return (provinces ?? []).map(({ provinceCode, name }) => ({ label: name, value: provinceCode }));
}

function* listCountriesSaga() {
  const isLoaded: boolean = yield select(({ locales }: RootState) => locales.countriesLoaded);
  if (isLoaded) return;
  yield put({ type: LocaleActions.LIST_COUNTRIES_PENDING });
  try {
    const countries: SelectOption[] = yield call(listCountries);
    yield put(LocaleActions.listCountriesSuccess(countries));
  } catch (error) {
    yield call(logError, 'listCountriesSaga', error);
    yield put(LocaleActions.listCountriesFail(['error fetching countries']));
  }
}

function* listProvincesSaga({ countryCode }: ReturnType<typeof LocaleActions.listProvinces>) {
  if (!countryCode) return;
  const known: RootState['locales']['provinces'] = yield select(
    ({ locales }: RootState) => locales.provinces,
  );
  if (known[countryCode]) return;
  yield put({ type: LocaleActions.LIST_PROVINCES_PENDING });
  try {
    const provinces: SelectOption[] = yield call(listProvinces, countryCode);
    yield put(LocaleActions.listProvincesSuccess(countryCode, provinces));
  } catch (error) {
    yield call(logError, 'listProvincesSaga', error);
    yield put(LocaleActions.listProvincesFail(['error fetching provinces']));
  }
}

/** Fetches each list once: what came successfully stays until the app ends. */
export function* localesSaga() {
  yield all([
    takeEvery(LocaleActions.LIST_COUNTRIES, listCountriesSaga),
    takeEvery(LocaleActions.LIST_PROVINCES, listProvincesSaga),
  ]);
}

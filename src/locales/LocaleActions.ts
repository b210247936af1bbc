/*
 * Defines the action types and creators through which country and province lists are requested and
 * stored. A list action starts a saga, and the success or fail action carries the outcome to the
 * reducer.
 */
import type { SelectOption } from '../formatting/calendarNames';

/**
 * `as const` keeps each type a literal, so it can tell the actions apart. The pending types have
 * no creator; the sagas build those actions themselves.
 */
const types = {
  LIST_COUNTRIES: 'LIST_COUNTRIES',
  LIST_COUNTRIES_PENDING: 'LIST_COUNTRIES_PENDING',
  LIST_COUNTRIES_SUCCESS: 'LIST_COUNTRIES_SUCCESS',
  LIST_COUNTRIES_FAIL: 'LIST_COUNTRIES_FAIL',
  LIST_PROVINCES: 'LIST_PROVINCES',
  LIST_PROVINCES_PENDING: 'LIST_PROVINCES_PENDING',
  LIST_PROVINCES_SUCCESS: 'LIST_PROVINCES_SUCCESS',
  LIST_PROVINCES_FAIL: 'LIST_PROVINCES_FAIL',
} as const;

export const LocaleActions = {
  ...types,
  listCountries: () => ({ type: types.LIST_COUNTRIES }),
  listCountriesSuccess: (countries: SelectOption[]) => ({ type: types.LIST_COUNTRIES_SUCCESS, countries }),
  listCountriesFail: (errors: string[]) => ({ type: types.LIST_COUNTRIES_FAIL, errors }),
  // The code may be missing, for instance before a country is chosen; the saga then does nothing.
  listProvinces: (countryCode?: string | null) => ({ type: types.LIST_PROVINCES, countryCode }),
  // Carries the country code along, because the reducer files the list under it.
  listProvincesSuccess: (countryCode: string, provinces: SelectOption[]) => ({
    type: types.LIST_PROVINCES_SUCCESS,
    countryCode,
    provinces,
  }),
  listProvincesFail: (errors: string[]) => ({ type: types.LIST_PROVINCES_FAIL, errors }),
};

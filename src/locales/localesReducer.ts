/*
 * Stores the country list and the provinces by country, together with the progress of their
 * requests. Each handler returns only the fields it changes, and the others stay as they were. The
 * sagas read `countriesLoaded` and `provinces` from here to decide whether a request is still
 * needed, so these fields also steer fetching.
 */
import type { SelectOption } from '../formatting/calendarNames';
import { patchReducer } from '../state/patchReducer';
import { LocaleActions } from './LocaleActions';

export interface LocalesState {
  countries: SelectOption[];
  countriesErrors: string[] | null;
  /**
   * True only after a success. While it is false, another list action leads to a new request.
   */
  countriesLoaded: boolean;
  countriesPending: boolean;
  /** By country code; a country without provinces has an empty list. */
  provinces: Record<string, SelectOption[]>;
  /** The last request's, whichever country it was for. */
  provincesErrors?: string[] | null;
  /**
   * Describes the latest province request, not a given country; whether a country's list is there
   * is told by its key in `provinces`.
   */
  provincesLoaded?: boolean;
  provincesPending?: boolean;
}

/**
 * The province flags are left out, so they are undefined until the first province request.
 */
const initialLocales: LocalesState = {
  countries: [],
  countriesErrors: null,
  countriesLoaded: false,
  countriesPending: false,
  provinces: {},
};

type Success = ReturnType<typeof LocaleActions.listProvincesSuccess>;

export const localesReducer = patchReducer<LocalesState>(initialLocales, {
  [LocaleActions.LIST_COUNTRIES_PENDING]: () => ({
    countriesPending: true,
    countriesLoaded: false,
    countriesErrors: null,
  }),
  [LocaleActions.LIST_COUNTRIES_SUCCESS]: ({ countries }) => ({
    countries,
    countriesLoaded: true,
    countriesPending: false,
    countriesErrors: null,
  }),
  // Leaves `countries` alone and keeps `countriesLoaded` false, which lets a later action try
  // again.
  [LocaleActions.LIST_COUNTRIES_FAIL]: ({ errors }) => ({
    countriesErrors: errors,
    countriesLoaded: false,
    countriesPending: false,
  }),
  [LocaleActions.LIST_PROVINCES_PENDING]: () => ({
    provincesPending: true,
    provincesLoaded: false,
    provincesErrors: null,
  }),
  // Copies the map before adding the new list, so US keeps its provinces when those of MC arrive.
  // An empty list is stored as well, since its key marks the country as fetched.
  [LocaleActions.LIST_PROVINCES_SUCCESS]: ({ countryCode, provinces }: Success, state) => ({
    provinces: { ...state.provinces, [countryCode]: provinces },
    provincesLoaded: true,
    provincesPending: false,
    provincesErrors: null,
  }),
  [LocaleActions.LIST_PROVINCES_FAIL]: ({ errors }) => ({
    provincesErrors: errors,
    provincesLoaded: false,
    provincesPending: false,
  }),
});

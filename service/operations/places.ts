import type { Schema } from '../../src/generated/operations.generated.ts';
import { countries, provincesOf } from '../sample/places.ts';

export const placeOperations = {
  countryList: (): Schema['CountryList'] => ({ countries }),

  provinceList: ({ countryCode }: { countryCode: string }): Schema['ProvinceList'] => ({
    provinces: provincesOf(countryCode),
  }),
};

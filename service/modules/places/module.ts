/*
 * Offers the countries and their provinces as operations and adds the place search routes to the
 * service; neither operation reads anything from the account.
 */
import type { Schema } from '../../../src/generated/operations.generated.ts';
import type { ServiceModule } from '../../serviceModule.ts';
import { placeSearchRoutes } from './placeSearch.ts';
import { countries, provincesOf } from './samplePlaces.ts';

const operations = {
  countryList: (): Schema['CountryList'] => ({ countries }),

  provinceList: ({ countryCode }: { countryCode: string }): Schema['ProvinceList'] => ({
    provinces: provincesOf(countryCode),
  }),
};

export const placesModule: ServiceModule = { operations, routes: () => placeSearchRoutes };

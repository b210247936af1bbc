/*
 * Holds the two queries that the locale sagas send, each typed by its entry in the generated
 * `Documents`.
 */
import { gql } from '@apollo/client';
import type { Documents } from '../generated/operations.generated';

export const countryListQuery: Documents['countryListQuery'] = gql`
  {
    countryList {
      countries {
        countryCode
        name
      }
    }
  }
`;

/**
 * The variable is non-null, so a caller needs a country code before sending this.
 */
export const provinceListQuery: Documents['provinceListQuery'] = gql`
  query ($countryCode: String!) {
    provinceList(countryCode: $countryCode) {
      provinces {
        provinceCode
        name
      }
    }
  }
`;

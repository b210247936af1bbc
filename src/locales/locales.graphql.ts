import { gql } from '@apollo/client';
import type { Documents } from '../api/operations.generated';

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

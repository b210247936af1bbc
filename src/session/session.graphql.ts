/*
 * Holds the GraphQL documents that the session's requests send. The types of variables and answers
 * come from the generated Documents map, not from the text here, so a changed selection needs a
 * matching change there. The queries take no variables.
 */
import { gql } from '@apollo/client';
import type { Documents } from '../generated/operations.generated';

export const accountListQuery: Documents['accountListQuery'] = gql`
  {
    accountList {
      accounts {
        legacyId
        name
        type
      }
    }
  }
`;

export const accountDetailsQuery: Documents['accountDetailsQuery'] = gql`
  {
    accountDetails {
      buildNumber
      appName
      casId
      accountConfig {
        contactLimit
        editionName
        features
        userLimit
      }
      companyProfile {
        companyName
      }
      isSpaApp
      featureFlags
      appCurrencyCode
      appCountryCode
      paymentSettings {
        merchantSetUp
        paypalPaymentsReceivable
        paypalSetUp
      }
    }
  }
`;

export const getGoogleApiInfoQuery: Documents['getGoogleApiInfoQuery'] = gql`
  {
    googleApiInfo {
      placesApiKey
    }
  }
`;

export const appConfigQuery: Documents['appConfigQuery'] = gql`
  {
    appConfig {
      key
      value
    }
  }
`;

/**
 * Both variables are non-null, so the service rejects a request that leaves one out. The payload
 * with success is what acceptTermsAndConditions in sessionApi hands to its caller.
 */
export const acceptTermsAndConditionsMutation: Documents['acceptTermsAndConditionsMutation'] = gql`
  mutation AcceptTermsAndConditions($isAccepted: Boolean!, $versionAccepted: String!) {
    acceptTermsAndConditions(isAccepted: $isAccepted, versionAccepted: $versionAccepted) {
      success
    }
  }
`;

/*
 * Holds the GraphQL mutations that save the snooze, the nightly snooze and the business hours,
 * each asking only for `success`.
 */
import { gql } from '@apollo/client';
import type { Documents } from '../../../generated/operations.generated';

/**
 * The end time is non-null in the schema's terms, so ending a snooze also has to send a string.
 */
export const updateSnoozeSettingsMutation: Documents['updateSnoozeSettingsMutation'] = gql`
  mutation UpdateSnoozeSettings($snoozeEndTime: String!) {
    updateSnoozeSettings(snoozeEndTime: $snoozeEndTime) {
      success
    }
  }
`;

export const updateNightlySnoozeSettingsMutation: Documents['updateNightlySnoozeSettingsMutation'] = gql`
  mutation UpdateNightlySnoozeSettings($nightlySnooze: NightlySnoozeInput!) {
    updateNightlySnoozeSettings(nightlySnooze: $nightlySnooze) {
      success
    }
  }
`;

/**
 * Both variables are nullable here, so GraphQL itself would accept a call that leaves one out.
 */
export const updateBusinessHoursSettingsMutation: Documents['updateBusinessHoursSettingsMutation'] = gql`
  mutation UpdateBusinessHoursSettings($businessHours: [BusinessHoursInput], $businessHoursType: String) {
    updateBusinessHoursSettings(businessHours: $businessHours, businessHoursType: $businessHoursType) {
      success
    }
  }
`;

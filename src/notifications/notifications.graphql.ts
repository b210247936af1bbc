/*
 * Holds the GraphQL operations that register and remove a device for pushes, and that read and
 * change the notification preferences. Each document takes its type from its own entry in the
 * generated Documents.
 */
import { gql } from '@apollo/client';
import type { Documents } from '../generated/operations.generated';

export const registerDeviceMutation: Documents['registerDeviceMutation'] = gql`
  mutation RegisterDevice($device: NotificationDeviceRegisterInput!) {
    registerDevice(device: $device) {
      fcm_token
    }
  }
`;

export const removeDeviceMutation: Documents['removeDeviceMutation'] = gql`
  mutation RemoveDevice($device: NotificationDeviceRemoveInput!) {
    removeDevice(device: $device) {
      fcm_token
    }
  }
`;

export const notificationPreferenceListQuery: Documents['notificationPreferenceListQuery'] = gql`
  {
    notificationPreferenceList {
      notificationPreferences {
        key
        isEnabled
        sound
      }
    }
  }
`;

/**
 * Selects the same three fields as the list query, so the answer has the shape of one entry there.
 */
export const updateNotificationPreferenceMutation: Documents['updateNotificationPreferenceMutation'] = gql`
  mutation UpdateNotificationPreference($preference: NotificationPreferenceInput) {
    updateNotificationPreference(preference: $preference) {
      key
      isEnabled
      sound
    }
  }
`;

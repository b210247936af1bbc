/*
 * Defines the mutations that send feedback and delete the app, typed by the generated Documents,
 * so a changed operation needs its generated type to match.
 */
import { gql } from '@apollo/client';
import type { Documents } from '../generated/operations.generated';

export const submitFeedbackMutation: Documents['submitFeedbackMutation'] = gql`
  mutation ($feedback: SubmitFeedbackInput) {
    submitFeedback(feedback: $feedback) {
      success
    }
  }
`;

export const deleteAppMutation: Documents['deleteAppMutation'] = gql`
  mutation deleteApp($subscription: AppSubscriptionInput) {
    deleteApp(subscription: $subscription) {
      appId
    }
  }
`;

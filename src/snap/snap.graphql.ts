/*
 * Defines the mutation that sends a card's image and returns the texts read from it, with the
 * transcriptionId that the container puts on the saved contact.
 */
import { gql } from '@apollo/client';
import type { Documents } from '../generated/operations.generated';

export const transcribeCardMutation: Documents['transcribeCardMutation'] = gql`
  mutation ($image: SnapTranscriptionInput) {
    transcribeCard(image: $image) {
      givenName
      familyName
      emailAddresses
      phoneNumbers {
        number
        type
      }
      company
      jobTitle
      website
      socialAccounts {
        name
        type
      }
      prefix
      suffix
      transcriptionId
    }
  }
`;

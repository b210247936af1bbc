/*
 * Holds the query and the three mutations for voicemail greetings, typed by the generated
 * operations. The mutations return no greeting, only whether they succeeded, so a caller that
 * needs the new state has to query the list again.
 */
import { gql } from '@apollo/client';
import type { Documents } from '../../../generated/operations.generated';

/**
 * The creation time is needed for more than display: it sorts the rows and helps to recognise a
 * greeting that has just been uploaded.
 */
export const voicemailGreetingsQuery: Documents['voicemailGreetingsQuery'] = gql`
  {
    voicemailGreetings {
      createTime
      duration
      id
      name
      file {
        url
      }
      transcription
    }
  }
`;

export const updatePreferredVoicemailGreetingMutation: Documents['updatePreferredVoicemailGreetingMutation'] = gql`
  mutation PhoneAccountDetails($voicemailGreetingId: String!) {
    updatePreferredVoicemailGreeting(voicemailGreetingId: $voicemailGreetingId) {
      success
    }
  }
`;

export const updateVoicemailGreetingNameMutation: Documents['updateVoicemailGreetingNameMutation'] = gql`
  mutation ($voicemailGreetingId: String!, $voicemailGreetingName: String!) {
    updateVoicemailGreetingName(
      voicemailGreetingId: $voicemailGreetingId
      voicemailGreetingName: $voicemailGreetingName
    ) {
      success
    }
  }
`;

export const deleteVoicemailGreetingMutation: Documents['deleteVoicemailGreetingMutation'] = gql`
  mutation PhoneAcconutDetails($voicemailGreetingId: String!) {
    deleteVoicemailGreeting(voicemailGreetingId: $voicemailGreetingId) {
      success
    }
  }
`;

/*
 * Sends the greeting operations and unwraps their results. The query hands its field to
 * requireField and the mutations hand their result to requireSuccess, each under the name of the
 * operation's root field, so callers deal with a promise and not with the response format.
 */
import { requireField, requireSuccess } from '../../../api/requireField';
import { VTGraphQL } from '../../../api/VTGraphQL';
import {
  deleteVoicemailGreetingMutation,
  updatePreferredVoicemailGreetingMutation,
  updateVoicemailGreetingNameMutation,
  voicemailGreetingsQuery,
} from './greetings.graphql';

/**
 * The list is fetched from the network even if the cache holds one, because the caller compares it
 * with what the store already has.
 */
export async function getVoicemails() {
  const result = await VTGraphQL.query({
    query: voicemailGreetingsQuery,
    fetchPolicy: 'network-only',
    // A reload after a change must not share the response of a request that was sent before it.
    context: { queryDeduplication: false },
  });
  return { voicemailGreetings: requireField(result, 'voicemailGreetings') };
}

/**
 * Resolves without a value; the caller already knows the id it has chosen.
 */
export async function updatePreferredVoicemailGreeting(voicemailGreetingId: string): Promise<void> {
  const result = await VTGraphQL.mutate({
    mutation: updatePreferredVoicemailGreetingMutation,
    variables: { voicemailGreetingId },
  });
  requireSuccess(result, 'updatePreferredVoicemailGreeting');
}

export async function updateVoicemailGreetingName(
  voicemailGreetingId: string,
  voicemailGreetingName: string,
): Promise<void> {
  const variables = { voicemailGreetingId, voicemailGreetingName };
  requireSuccess(
    await VTGraphQL.mutate({ mutation: updateVoicemailGreetingNameMutation, variables }),
    'updateVoicemailGreetingName',
  );
}

export async function deleteVoicemailGreeting(voicemailGreetingId: string): Promise<void> {
  const result = await VTGraphQL.mutate({
    mutation: deleteVoicemailGreetingMutation,
    variables: { voicemailGreetingId },
  });
  requireSuccess(result, 'deleteVoicemailGreeting');
}

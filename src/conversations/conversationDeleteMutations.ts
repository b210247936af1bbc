/*
 * Asks the service to delete one conversation or several; both functions hand the response to
 * requireNoErrors and write nothing to the local database, so a caller that needs its rows gone
 * must remove them itself.
 */
import { requireNoErrors } from '../api/requireField';
import { VTGraphQL } from '../api/VTGraphQL';
import { deleteConversationMutation, deleteConversationsMutation } from './timelines.graphql';
import type { TimelineId } from './timelineTypes';

export async function deleteRemoteConversation(phoneNumber: TimelineId): Promise<void> {
  requireNoErrors(
    await VTGraphQL.mutate({ mutation: deleteConversationMutation, variables: { phoneNumber } }),
  );
}

export async function deleteRemoteConversations(ids: TimelineId[]): Promise<void> {
  requireNoErrors(await VTGraphQL.mutate({ mutation: deleteConversationsMutation, variables: { ids } }));
}

/*
 * Wraps the call log mutations in functions that throw through requireNoErrors or requireField, so
 * callers handle a rejected promise and need not inspect the response. Marking a call as unviewed
 * also updates the read time of its timeline.
 */
import { requireField, requireNoErrors } from '../api/requireField';
import { VTGraphQL } from '../api/VTGraphQL';
import { updateReadTime } from '../conversations/TimelinesTable';
import type { TimelineId } from '../conversations/timelineTypes';
import type { Schema } from '../generated/operations.generated';
import {
  callReceivedMutation,
  createCallLogMutation,
  deleteCallLogsMutation,
  updateCallLogMutation,
} from './callLogs.graphql';

/**
 * Both updates start together. If either rejects, the whole call rejects, but the other update is
 * not undone, so one side may already have changed.
 */
export async function markCallLogUnviewed(
  timelineId: TimelineId,
  callSid: string,
  isLastIncoming = false,
): Promise<void> {
  const variables = { callSid, meta: { isUnviewed: true } };
  const [, response] = await Promise.all([
    updateReadTime(timelineId, callSid, isLastIncoming),
    VTGraphQL.mutate({ mutation: updateCallLogMutation, variables }),
  ]);
  requireNoErrors(response);
}

export async function deleteCallLogs(phoneNumber: TimelineId): Promise<void> {
  requireNoErrors(await VTGraphQL.mutate({ mutation: deleteCallLogsMutation, variables: { phoneNumber } }));
}

/**
 * Resolves to the createCallLog field of the reply, not to the whole response.
 */
export async function createCallLog(callLog: Schema['CallLogInput']) {
  return requireField(
    await VTGraphQL.mutate({ mutation: createCallLogMutation, variables: { callLog } }),
    'createCallLog',
  );
}

export async function markCallReceived(callSid: string): Promise<void> {
  requireNoErrors(await VTGraphQL.mutate({ mutation: callReceivedMutation, variables: { callSid } }));
}

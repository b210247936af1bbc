/*
 * Stars or unstars an element at the service first and in the local table afterwards, so a refused
 * or failed request rejects and leaves the stored star as it was.
 */
import { requireNoErrors } from '../api/requireField';
import { VTGraphQL } from '../api/VTGraphQL';
import { updateTimelineElementMutation } from './timelines.graphql';
import { starElement } from './TimelinesTable';
import type { TimelineId } from './timelineTypes';

export async function starTimelineElement(
  timelineId: TimelineId,
  elementId: string,
  starred: boolean,
): Promise<void> {
  const variables = { phoneNumber: timelineId, elementId, meta: { starred } };
  requireNoErrors(await VTGraphQL.mutate({ mutation: updateTimelineElementMutation, variables }));
  await starElement({ timelineId, elementId, starred });
}

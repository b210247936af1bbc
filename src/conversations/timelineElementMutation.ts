import { VTGraphQL } from '../api/VTGraphQL';
import { logError } from '../utils/logError';
import { updateTimelineElementMutation } from './timelines.graphql';
import { starElement } from './TimelinesTable';
import type { TimelineId } from './timelineTypes';

/** The star is stored after the response, regardless of its content. */
export async function starTimelineElement(
  timelineId: TimelineId,
  elementId: string,
  starred: boolean,
): Promise<void> {
  const variables = { phoneNumber: timelineId, elementId, meta: { starred } };
  await VTGraphQL.mutate({ mutation: updateTimelineElementMutation, variables }).catch((error) =>
    logError('Unable to star an element', error),
  );
  await starElement({ timelineId, elementId, starred });
}

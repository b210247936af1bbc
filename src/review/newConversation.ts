import localDatabase from '../database/localDatabase';
import type { Timeline } from '../database/models/Timeline';

/**
 * Whether the timeline isn't stored yet. The last row is ignored: entering the conversation may just have written it.
 */
export async function isNewConversation(timelineId: string): Promise<boolean> {
  const timelines = await localDatabase.get<Timeline>('Timelines').query().fetch();
  return !timelines.slice(0, -1).some((timeline) => timeline.timelineId === timelineId);
}

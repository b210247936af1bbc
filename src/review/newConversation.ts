import localDatabase from '../database/localDatabase';
import type { Timeline } from '../database/models/Timeline';

/** A conversation is new while its timeline is not stored, or only as the row that entering it just wrote. */
export async function isNewConversation(timelineId: string): Promise<boolean> {
  const timelines = await localDatabase.get<Timeline>('Timelines').query().fetch();
  return !timelines.slice(0, -1).some((timeline) => timeline.timelineId === timelineId);
}

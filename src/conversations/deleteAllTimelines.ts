import localDatabase from '../database/localDatabase';
import { getRecords } from '../database/recordHelpers';

/** Deletes every conversation with its messages, calls and voicemails, in one transaction. */
export const deleteAllTimelinesAndElements = (): Promise<void> =>
  localDatabase.write(async () => {
    const timelines = await getRecords({ tableName: 'Timelines' }).fetch();
    const elements = await getRecords({ tableName: 'TimelineElements' }).fetch();
    await localDatabase.batch([...timelines, ...elements].map((row) => row.prepareDestroyPermanently()));
  }, 'deleteAllTimelinesAndElements');

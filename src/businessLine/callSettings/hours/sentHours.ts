import equal from 'fast-deep-equal';
import { storedEntries } from '../../../database/storedEntries';
import { getTimeZone } from '../../../host/localization';
import type { BusinessHoursSegment, PhoneLineDetails } from '../../../state/sessionTypes';
import { logError } from '../../../utils/logError';
import { updateBusinessHoursSettings } from '../snooze/snoozeGql';
import { getUtcOffset, segmentToMyTimeZone } from './businessHours';

/** Business hours in UTC, and the local time in which they were meant. */
interface SentHours {
  segments: string;
  type: string;
  offset: number;
  timeZone: string;
}

/** The last hours that this phone has sent, and the last that the service has confirmed: a response may be lost. */
const sentHours = storedEntries<SentHours>('sent-business-hours');

/** The service may return the segments in another order. */
const toText = (segments: BusinessHoursSegment[]): string =>
  segments
    .map(({ beginIsoWeekday, beginTime, endIsoWeekday, endTime }) =>
      [beginIsoWeekday, beginTime, endIsoWeekday, endTime].join(' '),
    )
    .sort()
    .join();

export async function sendBusinessHours(segments: BusinessHoursSegment[], type: string): Promise<void> {
  const sent = { segments: toText(segments), type, offset: getUtcOffset(), timeZone: getTimeZone() };
  const note = (state: 'sent' | 'confirmed') =>
    sentHours.set(state, sent).catch((error) => logError('Unable to note the business hours', error));
  await note('sent');
  await updateBusinessHoursSettings(segments, type);
  await note('confirmed');
}

/** What this phone has sent as these hours. If somebody else has changed them, its entries no longer apply. */
async function findSent(segments: string, type?: string | null): Promise<SentHours | undefined> {
  const entries = Object.entries(await sentHours.read());
  const [, found] = entries.find(([, sent]) => sent.segments === segments && sent.type === type) ?? [];
  if (!found)
    await Promise.all(entries.map(([id, sent]) => sentHours.remove(id, (entry) => equal(entry, sent))));
  return found;
}

/**
 * The line's hours for the present offset from UTC, if this phone has sent them and its clock has changed since. Null
 * in another time zone, and for hours that somebody else has saved.
 */
export async function adaptToClock(line?: PhoneLineDetails | null): Promise<BusinessHoursSegment[] | null> {
  const { businessHours, businessHoursType } = line ?? {};
  if (!businessHours?.length) return null;
  const sent = await findSent(toText(businessHours), businessHoursType).catch((error) =>
    logError('Unable to read the sent business hours', error),
  );
  if (!sent || sent.timeZone !== getTimeZone() || sent.offset === getUtcOffset()) return null;
  return businessHours.map((segment) =>
    segmentToMyTimeZone(segmentToMyTimeZone(segment, false, sent.offset), true),
  );
}

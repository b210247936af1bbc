/*
 * Ties each type of activity to its icon and to the screen that lists it. A lookup by type feeds
 * both the icon and the tap; for an unknown type there is no icon and the tap does nothing.
 * Opening comes first and tracking after it, so an activity that fails to open is logged and not
 * counted as a click. Messages take a longer path, as they first search the local database for a
 * conversation to open directly.
 */
import { Q } from '@nozbe/watermelondb';
import { Analytics } from '../../analytics/Analytics';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import type { IconName } from '../../components/iconGlyphMap';
import type { Timeline } from '../../database/models/Timeline';
import { getRecords } from '../../database/recordHelpers';
import { asTransactionalNumber } from '../../formatting/transactionalNumber';
import { NavigationShortcuts as open } from '../../navigation/NavigationShortcuts';
import { logError } from '../../utils/logError';
import { ActivityIcon, type ActivityType } from '../activity/activityTypes';
import type { ActivityEntry } from '../contactEntries';
import { getMoneyActivityIcon } from './activityFeedUtils';
import { showCampaigns } from './recordMenu';
import type { ContactRecord } from './useContactRecord';

type Owner = Pick<ContactRecord, 'contact' | 'phoneNumbers'>;

const source = `${AnalyticsEvents.CONTACT_RECORD} ${AnalyticsEvents.ACTIVITY_FEED}`;

/** The conversations that all of the numbers take part in. Without a number there is none. */
export async function findConversations(numbers: string[]): Promise<Timeline[]> {
  // Without this return the query would carry no condition that ties it to the contact.
  if (numbers.length === 0) return [];
  // The number may stand anywhere in the id, hence the wildcards on both sides. Sanitizing keeps
  // special characters in the number from acting as wildcards of their own.
  const queries = numbers.map((number) => Q.where('timelineId', Q.like(`%${Q.sanitizeLikeString(number)}%`)));
  const timelines = await getRecords({ tableName: 'Timelines', queries }).fetch();
  // Leaves out timelines whose last element has no time, that is null or 0.
  return timelines.filter(({ lastElementCreateTime }) => lastElementCreateTime);
}

async function toMessages({ contact, phoneNumbers }: Owner): Promise<void> {
  // Numbers without a transactional format drop out here, because flatMap flattens the empty array
  // to nothing.
  const numbers = phoneNumbers.flatMap(({ transactionalFormat }) => transactionalFormat || []);
  const timelines = await findConversations(numbers);
  // Only a single match is clear enough to open directly; with none or several the list is shown.
  // That path returns before the conversation click is tracked, while the caller's click for
  // messages follows in both cases.
  if (timelines.length !== 1) return open.showCommsList({ contact, phoneNumbers: numbers });
  open.showConversation({
    timeline_id: timelines[0].id,
    timelineId: timelines[0].timelineId,
    contactId: contact.id,
    channel: 'sms',
    showUnreadCount: true,
  });
  Analytics.trackClick(AnalyticsEvents.CONVERSATION, { source });
}

interface ActivityKind {
  /**
   * A function is called at each lookup. The money icon needs that, since it depends on the app's
   * currency while the table is built once, on load.
   */
  icon: IconName | (() => IconName);
  /**
   * A returned promise is awaited by the caller, so a late failure is caught and logged as well.
   */
  show: (owner: Owner, activity: ActivityEntry) => void | Promise<void>;
  /** The click is tracked as "Contact" followed by this text. */
  click?: string;
}

/**
 * The Record type makes the compiler ask for an entry for each known type. An entry without
 * `click` opens its list untracked by this module.
 */
const KINDS: Record<ActivityType, ActivityKind> = {
  APPOINTMENTS: {
    icon: ActivityIcon.APPOINTMENT,
    show: ({ contact }) => open.showAppointments({ contactId: contact.id }),
    click: AnalyticsEvents.APPOINTMENTS,
  },
  CALLS: {
    icon: ActivityIcon.CALLS,
    // Also uses the activity's own number; a missing one is passed on as an empty string.
    show: ({ contact }, { phoneNumber }) =>
      open.showCalls({ kid: contact.id, phoneNumber: asTransactionalNumber(phoneNumber ?? '') }),
    click: AnalyticsEvents.CALLS,
  },
  CAMPAIGNS: { icon: ActivityIcon.CAMPAIGN, show: ({ contact }) => showCampaigns(contact) },
  EMAILS: {
    icon: ActivityIcon.EMAIL,
    show: ({ contact }) => open.showEmails({ contact }),
    click: AnalyticsEvents.EMAIL,
  },
  MESSAGES: { icon: ActivityIcon.MESSAGE, show: toMessages, click: AnalyticsEvents.MESSAGES },
  MONEY: {
    icon: getMoneyActivityIcon,
    show: ({ contact }) => open.showMoney({ contactId: contact.id }),
    click: AnalyticsEvents.MONEY,
  },
  NOTES: {
    icon: ActivityIcon.NOTE,
    show: ({ contact }) => open.showContactNotes({ contactId: contact.id }),
    click: AnalyticsEvents.NOTES,
  },
  TASKS: {
    icon: ActivityIcon.TASK,
    show: ({ contact }) => open.showTasks({ contactId: contact.id, fromContactRecord: true }),
    click: AnalyticsEvents.TASKS,
  },
  TAGS: {
    icon: ActivityIcon.TAGS,
    show: ({ contact }) => open.showActivityTags({ contactId: contact.id, givenName: contact.givenName }),
    click: AnalyticsEvents.TAGS,
  },
};

/** The service may send a type that this version doesn't know. */
const kindOf = (type?: string | null): ActivityKind | undefined => KINDS[type as ActivityType];

export function getActivityIcon(type?: string | null): IconName | undefined {
  // The cast in the lookup hides that a type may be unknown, so the optional chaining is what
  // keeps this from throwing.
  const icon = kindOf(type)?.icon;
  return typeof icon === 'function' ? icon() : icon;
}

/** Opens the contact's list of that kind of activity. */
export async function showActivitiesByType(owner: Owner, activity: ActivityEntry): Promise<void> {
  const kind = kindOf(activity.type);
  try {
    await kind?.show(owner, activity);
    if (kind?.click) Analytics.trackClick(`${AnalyticsEvents.CONTACT} ${kind.click}`, { source });
  } catch (error) {
    logError('Unable to open an activity', error);
  }
}

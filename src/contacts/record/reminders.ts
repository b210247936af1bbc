/*
 * Offers five due times for a follow-up on a contact and stores the chosen one as a task of the
 * current user. The times are functions of the present moment and are worked out at the press, so
 * a sheet left open doesn't give an outdated time. Storing comes first, then the confirmation,
 * then the caller's callback.
 */
import dayjs, { type Dayjs } from 'dayjs';
import { Analytics } from '../../analytics/Analytics';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import { eventName } from '../../analytics/eventName';
import { BottomSheetService } from '../../components/overlays/BottomSheetService';
import { SnackbarUtil } from '../../components/overlays/SnackbarUtil';
import type { Contact } from '../../database/models/Contact';
import { getNextMondayAt9 } from '../../formatting/dueDates';
import { translate } from '../../i18n/translate';
import { getUserDisplayName } from '../../session/userHelpers';
import { getState } from '../../state/access';
import { TasksSync } from '../../tasks/TasksSync';
import { logError } from '../../utils/logError';

/**
 * Drops the time of day first: 15:20 on a Tuesday becomes 08:00 on that same Tuesday.
 */
const morningOf = (day: Dayjs): Dayjs => day.startOf('day').add(8, 'hour');

/** The due times on offer, by the last part of their text key. */
export const REMINDER_TIMES = {
  first: (now: Dayjs) => now.add(30, 'minute'),
  second: (now: Dayjs) => now.add(1, 'hour'),
  third: (now: Dayjs) => now.add(2, 'hour'),
  // Goes by the calendar day: both 00:10 and 15:20 on a Tuesday give Wednesday at 08:00.
  fourth: (now: Dayjs) => morningOf(now.add(1, 'day')),
  // Only the day of the helper's result counts, because `morningOf` replaces its hour with 08:00.
  fifth: (now: Dayjs) => morningOf(dayjs(getNextMondayAt9(now.toDate()))),
};

async function createReminderTask(contact: Contact, due: Dayjs): Promise<void> {
  const { currentUser } = getState().session;
  const { id, contactId, givenName, familyName } = contact;
  // Names the contact by both ids: `id` is the service's, `localId` that of the row on the phone.
  // `format()` writes the date with its UTC offset, so it still denotes the same instant in
  // another time zone.
  const task = {
    contact: { id: contactId, localId: id, givenName, familyName },
    completed: false,
    title: translate('postCallScreen.followUp'),
    dueDate: due.format(),
    remindTime: 0,
    user: { id: Number(currentUser.id) },
  };
  // Awaited before the rest, so a rejected write brings neither the confirmation nor the event.
  await TasksSync.createOrUpdateTasks([task], false);
  SnackbarUtil.showSnackbar(translate('taskCreatedFor', { user: getUserDisplayName(currentUser) }));
  Analytics.trackClick(eventName(AnalyticsEvents.TASKS, AnalyticsEvents.ADD, AnalyticsEvents.DONE));
}

/** Offers the reminder times. `onCreated` runs once the chosen one is stored as a task. */
export function showTaskBottomSheet(contact: Contact, onCreated: () => void): void {
  const fail = (error: unknown) => {
    logError('Unable to store a reminder', error);
    SnackbarUtil.showSnackbar(translate('errors.generic'));
  };
  // String keys keep their order of definition, so the rows run from `first` to `fifth`. Renaming
  // a key also changes the text key of its label.
  const items = (Object.keys(REMINDER_TIMES) as (keyof typeof REMINDER_TIMES)[]).map((value) => ({
    category: {
      value,
      label: translate(`contactRecord.emptyActions.taskWindows.${value}`),
      // `fail` is the second argument of `then` rather than a `catch`, so an error thrown by
      // `onCreated` is not reported as a reminder that couldn't be stored.
      action: () => void createReminderTask(contact, REMINDER_TIMES[value](dayjs())).then(onCreated, fail),
    },
  }));
  const topBarTitle = translate('contactRecord.emptyActions.bottomSheetTitle');
  BottomSheetService.showBottomSheet({ actionSheetSubmenu: { items, topBarTitle, topBarType: 'both' } });
}

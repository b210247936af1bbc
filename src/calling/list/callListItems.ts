/*
 * Turns a call log into the buttons and the description of its list row. Buttons are put together
 * by action name: one table picks the leading two for the kind of call, another gives their look
 * and analytics ids, and the shared CALL_ACTIONS gives label and list icon. Pressing a button runs
 * the shared action of the same name with the call's context.
 */
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import type { ButtonGroupItem } from '../../components/ButtonGroup.component';
import { getPhoneNumberType } from '../../formatting/callNumbers';
import { getPhoneTypeName } from '../../formatting/phoneTypeName';
import { translate } from '../../i18n/translate';
import { CALL_ACTIONS, runCallAction, type CallActionName, type CallContext } from '../callActions';
import { getFormattedCallDuration } from '../callLogUtil';

const source = AnalyticsEvents.CALL_LIST;

/**
 * Since LOOKS is a Record over this type, an action added to CallActionName doesn't compile until
 * it gets a look here or is excluded as well.
 */
type ListAction = Exclude<CallActionName, 'addContact'>;

const LOOKS: Record<ListAction, Omit<ButtonGroupItem, 'label' | 'action'>> = {
  block: { analyticsId: 'Block number', buttonIconName: 'slash', iconSize: 15 },
  callBack: { analyticsId: AnalyticsEvents.CALL_BACK, buttonIconName: 'call_filled', iconSize: 15 },
  callNote: { analyticsId: 'Add call note', buttonIconName: 'note', iconSize: 16 },
  createTask: { analyticsId: 'Create task', buttonIconName: 'tasks_filled', iconSize: 16 },
  details: { analyticsId: 'View details', buttonIconName: 'info', iconSize: 15 },
  sendText: {
    analyticsId: 'Send text',
    buttonIconName: 'messages',
    iconSize: 15,
    trackId: AnalyticsEvents.CONVERSATION,
    trackMeta: { source: `${source} ${AnalyticsEvents.OVERFLOW_MENU}` },
  },
  unblock: { analyticsId: 'Unblock number', buttonIconName: 'slash', iconSize: 15 },
  viewContact: { analyticsId: 'View contact', buttonIconName: 'user_filled', iconSize: 16 },
};

/** The first action is the row's button. */
const LEADING: Record<string, ListAction[] | undefined> = {
  incoming: ['callNote', 'callBack'],
  outgoing: ['callNote', 'callBack'],
  missed: ['callBack', 'callNote'],
  voicemail: ['callBack', 'callNote'],
};

/** The actions of an expanded row; none for an unknown kind of call. */
export function getItems(
  callType: string | null,
  call: Omit<CallContext, 'source'>,
  isBlocked: boolean,
): ButtonGroupItem[] {
  // A null call type finds no entry either, so it also ends with no buttons.
  const leading = LEADING[callType ?? ''];
  if (!leading) return [];
  // The order is what the user sees. A missed call from a blocked number gives callBack, callNote,
  // createTask, viewContact, unblock, sendText, details.
  const names: ListAction[] = [
    ...leading,
    'createTask',
    'viewContact',
    isBlocked ? 'unblock' : 'block',
    'sendText',
    'details',
  ];
  return names.map((name) => ({
    ...LOOKS[name],
    label: translate(CALL_ACTIONS[name].label),
    listIconName: CALL_ACTIONS[name].icon,
    // The source is added here for every action, which is why the caller's context leaves it out.
    // Nothing waits for the action's result.
    action: () => void runCallAction(name, { ...call, source }),
  }));
}

/**
 * Just the three fields that the description needs, so a full call log fits as it is.
 */
type Described = { callType: string | null; duration: number | null; phoneNumber: string | null };

/** "Mobile, 3 min". A missed call has no duration, and shows its number if that has no type. */
export function describeCall(
  callLog: Described,
  phoneNumbers: Parameters<typeof getPhoneNumberType>[1],
): string {
  // Evens out the case of the stored type before its name is looked up: "WORK FAX" becomes "work
  // fax" and then "Work Fax". A number without a type gives an empty text.
  const stored = (getPhoneNumberType(callLog.phoneNumber, phoneNumbers) ?? '')
    .toLowerCase()
    .replace(/\b\w/g, (letter) => letter.toUpperCase());
  const phoneType = getPhoneTypeName(stored, stored);
  if (callLog.callType === 'missed') return phoneType || (callLog.phoneNumber ?? '');
  // Empty parts are dropped before joining, so a call without a phone type reads "3 min" and not
  // ", 3 min".
  return [phoneType, getFormattedCallDuration(callLog)].filter(Boolean).join(', ');
}

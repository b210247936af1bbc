/*
 * Builds the bottom sheet for a pressed call: the presence of a contact picks a table, the call
 * type picks a list of action names, and CALL_ACTIONS supplies the label, icon and behavior of
 * each name.
 */
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import { BottomSheetService, type SheetAction } from '../../components/overlays/BottomSheetService';
import { translate } from '../../i18n/translate';
import {
  CALL_ACTIONS,
  runCallAction,
  type ActionsByCallType,
  type CallActionName,
  type CallContext,
} from '../callActions';

const source = AnalyticsEvents.CONVERSATION_ITEM;

/**
 * The order of the names is the order of the items in the sheet.
 */
const WITH_CONTACT: ActionsByCallType = {
  incoming: ['callNote', 'callBack', 'createTask', 'details'],
  outgoing: ['callNote', 'callBack', 'createTask', 'details'],
  missed: ['callBack', 'createTask', 'details'],
  voicemail: ['callBack', 'callNote', 'createTask', 'details'],
};

/**
 * Offers addContact in place of callNote, which works on a contact.
 */
const WITHOUT_CONTACT: ActionsByCallType = {
  incoming: ['addContact', 'createTask', 'callBack', 'details'],
  outgoing: ['addContact', 'createTask', 'callBack', 'details'],
  missed: ['callBack', 'addContact', 'createTask', 'details'],
  voicemail: ['addContact', 'callBack', 'createTask', 'details'],
};

/**
 * Actions without an entry get an undefined trackId.
 */
const TRACK_IDS: Partial<Record<CallActionName, string>> = {
  callNote: AnalyticsEvents.CALL_NOTE,
  createTask: AnalyticsEvents.ADD_TASK,
  details: AnalyticsEvents.CALL_DETAILS,
};

/** Opens the sheet of actions for a call in a conversation. */
export function handleCallItemPressed(call: Omit<CallContext, 'source'>, callType?: string | null): void {
  // A null or unlisted call type yields an empty list of items.
  const names = (call.contact ? WITH_CONTACT : WITHOUT_CONTACT)[callType ?? ''] ?? [];
  const items = names.map((name): SheetAction => ({
    value: translate(name === 'details' ? 'callDetailsScreen.viewCallDetails' : CALL_ACTIONS[name].label),
    iconName: CALL_ACTIONS[name].icon,
    trackId: TRACK_IDS[name],
    trackMeta: { source },
    // runCallAction catches and logs failures, so the promise returned here does not reject when
    // an action fails.
    action: () => runCallAction(name, { ...call, source }),
  }));
  BottomSheetService.showBottomSheet({ actionList: { items } });
}

import {
  promptCreateBlockedNumber,
  promptDeleteBlockedNumber,
} from '../businessLine/callSettings/blockedNumbers';
import type { IconName } from '../components/iconGlyphMap';
import { showAddContactOptions } from '../contacts/sheets/addNumberSheets';
import type { WrittenNumber } from '../formatting/transactionalNumber';
import type { TextKey } from '../i18n/translate';
import { NavigationShortcuts } from '../navigation/NavigationShortcuts';
import { logError } from '../utils/logError';
import type { CalledContact } from './callTypes';
import { makeCall } from './makeCall';
import { sendSms } from './sendSms';

/** The call that an action is about, and where it was chosen. */
export interface CallContext {
  /** The local id of the timeline element. */
  callLogId: string;
  phoneNumber: WrittenNumber;
  contact?: CalledContact | null;
  source: string;
  /** The route on which the action is offered. */
  from?: string;
}

type CallAction = { label: TextKey; icon: IconName; run: (call: CallContext) => unknown };

/** What the call list and the call bubble offer. Each of them chooses and orders its own. */
export const CALL_ACTIONS = {
  addContact: {
    label: 'callDetailsScreen.addContact',
    icon: 'user',
    run: ({ phoneNumber, source }) => showAddContactOptions(phoneNumber, source),
  },
  block: {
    label: 'blockedNumbersScreen.blockNumber',
    icon: 'slash',
    run: ({ phoneNumber, source }) => promptCreateBlockedNumber(phoneNumber, source),
  },
  callBack: {
    label: 'callDetailsScreen.callBack',
    icon: 'calls',
    run: ({ phoneNumber, contact, source }) => makeCall({ phoneNumber, contact, trackSource: source }),
  },
  callNote: {
    label: 'callDetailsScreen.callNote',
    icon: 'note',
    run: ({ contact }) => NavigationShortcuts.showPostCall({ contact }),
  },
  createTask: {
    label: 'callDetailsScreen.createTask',
    icon: 'tasks',
    run: ({ contact }) => NavigationShortcuts.showEditTask(contact ? { contactId: contact.id } : {}),
  },
  details: {
    label: 'callDetailsScreen.viewDetails',
    icon: 'info_outline',
    run: ({ callLogId, from }) => NavigationShortcuts.showCallDetails({ callLogId, from }),
  },
  sendText: {
    label: 'callDetailsScreen.sendText',
    icon: 'messages',
    run: ({ phoneNumber, contact }) => sendSms({ phoneNumber, contactId: contact?.id }),
  },
  unblock: {
    label: 'blockedNumbersScreen.removeBlockedNumber',
    icon: 'slash',
    run: ({ phoneNumber, source }) => promptDeleteBlockedNumber(phoneNumber, source),
  },
  viewContact: {
    label: 'callDetailsScreen.viewContact',
    icon: 'user',
    run: ({ contact }) => NavigationShortcuts.showContactRecord({ contact }),
  },
} satisfies Record<string, CallAction>;

export type CallActionName = keyof typeof CALL_ACTIONS;

/** The actions for each kind of call, in order. Any other kind has none. */
export type ActionsByCallType = Record<string, CallActionName[] | undefined>;

export async function runCallAction(name: CallActionName, call: CallContext): Promise<void> {
  try {
    await CALL_ACTIONS[name].run(call);
  } catch (error) {
    logError(`The call action ${name} failed`, error);
  }
}

/*
 * Supplies params for the call settings screens, most of them fixed and two taken from the running
 * local service.
 */
import { Modals, RouteNames } from '../src/navigation/routes.ts';
import type { RouteParams } from './harness/routeWalk.ts';

export const routeParams: RouteParams = {
  [Modals.ADD_CALL_FORWARDING]: () => ({ count: 2 }),
  [Modals.AUTO_REPLY_MESSAGE_EDIT]: () => ({ autoReplyType: 'nightlySnooze' }),
  [Modals.CREATE_VOICEMAIL_GREETING]: () => ({
    customGreetingLabel: 'Custom greeting 1',
    newRecording: true,
  }),
  // Needs an account whose line has details. An empty list would give undefined as the number.
  [RouteNames.EDIT_CALL_FORWARDING]: ({ service }) => ({
    callForwardingNumber: service.state.accounts.get('harborbakery')!.line.details!.callForwardingNumbers[0],
    canDeletePhoneNumbers: true,
  }),
  // ISO weekdays run from 1 for Monday to 7 for Sunday, so title and number have to agree.
  [RouteNames.SNOOZE_PREFERENCES_CHOOSE_TIME]: () => ({ title: 'Monday', isoWeekday: 1 }),
  [RouteNames.VOICEMAIL_GREETING]: ({ service }) => ({
    isEditing: true,
    voicemailGreetingId: 'default',
    customGreetingLabel: 'Default greeting',
    voicemailUrl: `${service.url}/media/greeting.m4a`,
    transcription: 'Please leave a message. (Beep)',
  }),
};

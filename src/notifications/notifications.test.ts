/*
 * Runs the app against a local test service and checks what a notification does from its arrival
 * to the screen it opens. Most tests build a payload with push, press it through open, and then
 * look at the recorded navigate calls, the app's store or the service's own records. One service
 * and one app serve the whole run, so state carries over from test to test, and a fault set on the
 * service has to be cleared before the next test.
 */
import { setTimeout as sleep } from 'node:timers/promises';
import type * as Expo from 'expo-notifications';
import { startApp, type TestApp } from '../../jest/startApp';
import type { Service } from '../../service/index.ts';
import { startForTests } from '../../service/testClient.ts';
import type * as Appointments from '../appointments/appointmentsWriter';
import { ContactActions } from '../contacts/ContactActions';
import type * as Contacts from '../contacts/contactsWriter';
import type * as Money from '../money/moneyWriter';
import type * as Navigation from '../navigation/NavigationService';
import { RouteNames } from '../navigation/routes';
import { SessionActions } from '../state/SessionActions';
import { TaskActions } from '../tasks/TaskActions';
import type * as Tasks from '../tasks/tasksWriter';
import type * as Router from './deepLink';
import type * as Handler from './NotificationHandler';
import {
  getNotificationPreferencesSound,
  mapNotificationPreferencesToDisplay,
} from './preferences/notificationPreferences';
import { notificationPreferencesActions } from './preferences/notificationPreferencesActions';
import { notifications } from './preferences/notificationsReducer';

/**
 * Far above the 4096 characters that asText accepts, so an id given as this text is read as
 * undefined.
 */
const HUGE = '7'.repeat(100_000);

let service: Service;
let app: TestApp;
let navigate: jest.SpyInstance;

/**
 * A function and not a constant, because service has no value until beforeAll has run.
 */
const bakery = () => service.state.accounts.get('harborbakery')!;
const deepLink: typeof Router.deepLink = (...link) =>
  app.load<typeof Router>('notifications/deepLink').deepLink(...link);

/** Presses a notification, and opens the link that it leaves in the store. */
async function open(data: Record<string, unknown>, actionId = 'default'): Promise<void> {
  const { parseLocalNotification } = app.load<typeof Handler>('notifications/NotificationHandler');
  await parseLocalNotification({ data, actionId, isPush: true, notificationId: '1' });
  const { deepLinkUrl, deepLinkPayload } = app.getState().app;
  // Emptied once it has been read, so a later payload that sets no link cannot lead to the screen
  // of an earlier one.
  app.dispatch({ type: 'APP_SET_DEEP_LINK_URL', deepLinkUrl: '' });
  await deepLink(deepLinkUrl, deepLinkPayload);
}

/**
 * The record travels as JSON text inside its field: push('taskReminder', 'task', { id: 78 }) gives
 * { type: 'taskReminder', task: '{"id":78}' }.
 */
const push = (type: string, field: string, record: unknown) => ({ type, [field]: JSON.stringify(record) });

beforeAll(async () => {
  service = await startForTests({ size: 3 });
  app = await startApp(service);
  app.setConnected(true);
  const { NavigationService } = app.load<typeof Navigation>('navigation/NavigationService');
  // The replacement does nothing but record its calls, so tests can check the route and params
  // without any screen being shown.
  navigate = jest.spyOn(NavigationService, 'navigate').mockImplementation();
  jest.spyOn(console, 'error').mockImplementation();
});
// mockClear forgets the calls but keeps the empty implementation, so navigation stays switched off
// and each test counts from zero.
beforeEach(() => navigate.mockClear());
afterAll(() => service.close());

// Each row breaks one step of reading a payload: the type, the JSON, the shape of the record or
// one of its fields. The id { toString: 1 } would throw if it were turned into a text, so its type
// has to be checked first; the id 0 is a number but fails the rule that ids are above zero.
test.each<[string, Record<string, unknown>]>([
  ['no type', { task: '{"id":1}' }],
  ['a type that names a member of every object', { type: 'constructor' }],
  ['no record', { type: 'taskReminder' }],
  ['broken JSON', { type: 'quoteViewed', quote: '{"id":' }],
  ['null', { type: 'leadCaptured', contact: 'null' }],
  ['a list', push('invoicePaid', 'invoice', [1])],
  ['an id that is a path', push('taskReminder', 'task', { id: 'new' })],
  ['an id that is an object', push('quoteAccepted', 'quote', { id: { toString: 1 } })],
  ['an id of 100 kB', push('leadCaptured', 'contact', { id: HUGE })],
  ['a lead with the id 0', push('leadCaptured', 'contact', { id: 0, givenName: 'Nobody' })],
  [
    'a message without a number',
    push('smsMessage', 'sms', { contact_number: 5, conversation_id: '15035550101' }),
  ],
  [
    'a conversation that is a path',
    push('smsMessage', 'sms', { contact_number: '5035550101', conversation_id: '../more' }),
  ],
  ['a caller that is a list', push('callMissed', 'call', { from: ['1'] })],
  ['attendees that are a text', push('appointmentCreated', 'appointment', { id: 'a', attendees: 'Ann' })],
  ['a link that is an object', { type: 'localNotification', url: { length: 1 } }],
])('a push with %s opens nothing', async (_name, data) => {
  await open(data);
  expect(navigate).not.toHaveBeenCalled();
});

// '%E0%A4%A' is an incomplete escape on which decodeURIComponent throws, and 99999999999999999999
// exceeds the largest safe integer. The title uses %#, the row's index, which keeps the
// 100,000-digit link out of the test's name.
test.each([
  'orva://',
  'https://example.com/tasks',
  'orva://contacts?x=1',
  'orva://tasks/new?rightAction=alert&onDoneRoute=more',
  'orva://contacts/%E0%A4%A',
  'orva://contacts/99999999999999999999',
  'orva://more/developer/tools',
  'orva://more.developer.tools.functions',
  'orva://more/nothing',
  'intercom.orva://tasks?a',
  `orva://messages/${HUGE}`,
])('the link %# opens nothing', async (url) => {
  await deepLink(url);
  expect(navigate).not.toHaveBeenCalled();
});

test("a screen gets none of a payload's other fields", async () => {
  await deepLink('intercom.orva://messages/123,456/7/8?onPress=%zz', {
    message: 'Hi',
    rightAction: 'x',
  } as object);
  // The first part of the path fills both phoneNumber and timelineId, and the third gives
  // contactId 8. Of the payload only message comes through; rightAction and the malformed onPress
  // would show up as extra keys and fail the comparison.
  const params = {
    phoneNumber: '123,456',
    timelineId: '123,456',
    contactId: 8,
    channel: 'sms',
    message: 'Hi',
  };
  expect(navigate.mock.calls).toEqual([['conversation.modal.card', params]]);
});

test('a contact and a task from a push are stored as the service has them, and never uploaded', async () => {
  // With the service's answers cut off, the stored records can come only from the payloads.
  service.control.fail({ drop: true });
  await open(
    push('leadCaptured', 'contact', { id: '77', givenName: 'Nora', familyName: 5, phoneNumbers: [null] }),
  );
  await open(push('taskReminder', 'task', { id: 78, title: 'Call Nora', due_date: 'soon' }));
  const contact = await app
    .load<typeof Contacts>('contacts/contactsWriter')
    .getContactById({ id: 77, idField: 'contactId' });
  const task = await app.load<typeof Tasks>('tasks/tasksWriter').getTaskById(78);
  // The text '77' was read as the number 77. The familyName 5 has the wrong type, and like the
  // unreadable date 'soon' below it is stored as null.
  expect(contact).toMatchObject({ givenName: 'Nora', familyName: null, offlineSyncStatus: 'SYNCED' });
  expect(task).toMatchObject({ title: 'Call Nora', dueDate: null, offlineSyncStatus: 'SYNCED' });
  // The screens receive the ids of the stored rows, which is why the rows are looked up by the
  // service's ids first.
  expect(navigate.mock.calls.map(([, params]) => params.kid ?? params.id)).toEqual([contact?.id, task?.id]);
  service.control.clear();
});

test('an invoice from a push is shown as the service has it, and not at all if it has none', async () => {
  // An invoice that is not yet paid is needed: the push claims 'paid' and a total of 5, so a
  // stored copy with the service's own status and total must have been fetched.
  const invoice = [...bakery().invoices.values()].find(({ status }) => status !== 'PAID')!;
  const stored = (id: number) =>
    app.load<typeof Money>('money/moneyWriter').getInvoiceById({ id, idField: 'invoiceId' });
  const contact = { id: invoice.contactId!, givenName: 'Nora' };
  await app.load<typeof Contacts>('contacts/contactsWriter').createOrUpdateContacts([contact], 'remote');
  const paid = (id: number) => push('invoicePaid', 'invoice', { id, contactId: contact.id, total: 5 });

  await open(paid(987_654));
  // The service answers that it has no such invoice, so the payload's copy is not kept and the
  // contacts list opens instead.
  expect(await stored(987_654)).toBeFalsy();
  await open(paid(invoice.id));
  expect(await stored(invoice.id)).toMatchObject({ status: invoice.status, total: invoice.total });
  service.control.fail({ drop: true });
  // This id is just as unknown to the service, but now no answer arrives. The payload's copy then
  // stays, with its status 'paid' and total of 5, and the detail screen opens.
  await open(paid(987_655));
  service.control.clear();
  expect(await stored(987_655)).toMatchObject({ status: 'paid', total: 5 });
  expect(navigate.mock.calls.map(([route]) => route)).toEqual([
    RouteNames.CONTACTS,
    RouteNames.CONTACT_MONEY_DETAIL,
    RouteNames.CONTACT_MONEY_DETAIL,
  ]);
});

test('a contact, a task and an appointment that the service does not have go with the next fetch', async () => {
  const { getContactById } = app.load<typeof Contacts>('contacts/contactsWriter');
  const { getTaskById } = app.load<typeof Tasks>('tasks/tasksWriter');
  const { getAppointmentsById } = app.load<typeof Appointments>('appointments/appointmentsWriter');
  const start = new Date().toISOString();
  await open(push('leadCaptured', 'contact', { id: 5001, givenName: 'Nobody' }));
  await open(push('taskReminder', 'task', { id: 5002, title: 'Nothing' }));
  await open(push('appointmentCreated', 'appointment', { id: '5003', start, end: start, attendees: [{}] }));
  // The three records have to be opened first; otherwise finding none of them at the end would
  // prove nothing.
  expect(navigate.mock.calls.filter(([, params]) => params.kid ?? params.id)).toHaveLength(3);

  // The appointment lookup gives a list, so it is spread: an empty list adds nothing, and filter
  // removes the empty results of the other two.
  const countLeft = async () =>
    [
      await getContactById({ id: 5001, idField: 'contactId' }),
      await getTaskById(5002),
      ...(await getAppointmentsById({ id: '5003', idField: 'appointmentId' })),
    ].filter(Boolean).length;
  // A fetch that was under way when the push came says nothing about its records.
  for (let attempt = 0; attempt < 40 && (await countLeft()) > 0; attempt += 1) {
    app.dispatch(ContactActions.fetchRemote(true));
    app.dispatch(TaskActions.fetchRemote(true));
    // At most 40 rounds with 100 ms between them, so about four seconds of waiting before the
    // count is checked for the last time.
    await sleep(100);
  }
  expect(await countLeft()).toBe(0);
});

test('a provisioning event counts when it arrives, and not when it is pressed', async () => {
  const { parseLocalNotification, parseRemoteNotification } = app.load<typeof Handler>(
    'notifications/NotificationHandler',
  );
  // The sign-up ignores this one of its two events.
  const data = push('provisioningUserCreated', 'provisioning', {});
  // Emptied in place, so the array object stays the same and holds just the actions dispatched
  // from here on.
  app.actions.length = 0;
  await parseLocalNotification({ data, actionId: 'default', isPush: true, notificationId: '1' });
  expect(app.log('PROVISIONING')).toEqual([]);
  // The same data as in the press above, so only the way it came in can explain the difference.
  await parseRemoteNotification({ data });
  expect(app.log('PROVISIONING')).toContain('APP_PROVISIONING_EVENT');
});

test('"Mark as Completed" changes nothing else at the service', async () => {
  // The task needs a contact and must still be open, so the test can see both the completion and
  // whether the contact survives it.
  const task = [...bakery().tasks.values()].find(({ completed, contact }) => !completed && contact)!;
  // The payload carries nothing but the id. An upload built from it alone would blank the title,
  // contact and due date.
  await open(push('taskReminder', 'task', { id: task.id }), 'markAsComplete');
  // The press may return before the service has the change, so this polls every 10 ms. It has no
  // limit of its own; if the change never comes, Jest's timeout ends the test.
  while (!bakery().tasks.get(task.id)?.completed) await sleep(10);
  const { title, contact, dueDate } = task;
  expect(bakery().tasks.get(task.id)).toMatchObject({ title, contact, dueDate });
  expect(navigate).not.toHaveBeenCalled();
});

test('a registration that failed is repeated with the connection, and an empty token keeps the good one', async () => {
  // Only requests that contain this name fail, so the rest of the app keeps its connection.
  service.control.fail({ contains: 'registerDevice', drop: true });
  await app.run({ type: 'LOAD_FCM_TOKEN', fcmToken: 'good' }, 'DEVICE_REGISTER_FAIL');
  service.control.clear();
  // The fault has to be cleared before this, because the connection event is what sets off the
  // second attempt.
  app.setConnected(true);
  await app.until('DEVICE_REGISTER_SUCCESS');
  expect([...bakery().pushTokens]).toEqual(['good']);
  // Even with an empty token a registration succeeds, and the session still holds 'good'
  // afterwards.
  await app.run({ type: 'LOAD_FCM_TOKEN', fcmToken: '' }, 'DEVICE_REGISTER_SUCCESS');
  expect(app.getState().session.fcmToken).toBe('good');
});

test('a kind that was turned off is no longer pushed', async () => {
  const send = jest.spyOn(service.state.push, 'send');
  const change = notificationPreferencesActions.updatePreference({ key: 'leadForm', isEnabled: false });
  await app.run(change, notificationPreferencesActions.UPDATE_PREFERENCES_SUCCESS);
  service.play('A lead is captured on the web');
  // The text shows that pushes still go out. Without it, an empty list could also mean that
  // nothing is sent at all.
  service.play('A text arrives');
  expect(send.mock.calls.map(([, { data }]) => data?.type)).toEqual(['smsMessage']);
});

// The last column is what the service holds afterwards. The saved case comes last because it
// leaves the quotes switched off, while the other two expect them on.
test.each([
  ['refused', { errorStatus: 400 }, true],
  ['lost', { drop: true }, true],
  ['saved, and only its response lost', { loseAnswer: true }, false],
])('after a change that was %s, the switch shows what the service has', async (_name, fault, isEnabled) => {
  const { updatePreference, PREFERENCES_SETTLED, FETCH_PREFERENCES_SUCCESS } = notificationPreferencesActions;
  const isOn = () =>
    mapNotificationPreferencesToDisplay(app.getState().notifications.preferences).find(
      ({ key }) => key === 'quotes',
    )?.isEnabled;
  // The fault strikes once, so the fetch that follows the failed change gets through and can
  // correct the switch.
  service.control.fail({ contains: 'updateNotificationPreference', times: 1, ...fault });
  const settled = app.run(updatePreference({ key: 'quotes', isEnabled: false }), PREFERENCES_SETTLED);
  // Checked before anything is awaited: the switch moves at once and does not wait for the
  // service.
  expect(isOn()).toBe(false);
  await settled;
  await app.until(FETCH_PREFERENCES_SUCCESS);
  expect(isOn()).toBe(isEnabled);
});

test("another account gets neither the former one's waiting link nor its late pushes", async () => {
  const { parseLocalNotification } = app.load<typeof Handler>('notifications/NotificationHandler');
  const dismissAll = jest.mocked(
    jest.requireMock<typeof Expo>('expo-notifications').dismissAllNotificationsAsync,
  );
  const data = push('taskReminder', 'task', { id: 79, title: 'Call Nora' });
  const waitingLink = async () => {
    await parseLocalNotification({ data, actionId: 'default', isPush: true, notificationId: '1' });
    return app.getState().app.deepLinkUrl;
  };
  const openAccount = (isNewAccount: boolean) =>
    app.dispatch({
      type: SessionActions.ACCOUNT_SET_SUCCESS,
      account: app.getState().session.account,
      isNewAccount,
    });

  await waitingLink();
  // Opening the same account again keeps the waiting link; only a new account clears the link and
  // its payload.
  openAccount(false);
  expect(app.getState().app.deepLinkUrl).toBe('vantorel://tasks/79');
  openAccount(true);
  expect(app.getState().app).toMatchObject({ deepLinkUrl: '', deepLinkPayload: null });
  // After the switch a press leaves no link, since the push may still belong to the former
  // account. This lasts until the device registration below succeeds, which also dismisses the
  // notifications on display.
  expect(await waitingLink()).toBe('');

  expect(dismissAll).not.toHaveBeenCalled();
  await app.run({ type: 'LOAD_FCM_TOKEN', fcmToken: 'good' }, 'DEVICE_REGISTER_SUCCESS');
  expect(dismissAll).toHaveBeenCalledTimes(1);
  expect(await waitingLink()).toBe('vantorel://tasks/79');
});

test('a chosen sound replaces the entry that came without a key', () => {
  // null and '' both count as no key. The sound is read from the first such entry, so if the
  // reducer appended the choice instead of replacing, 'aurora' would still be found.
  const { preferences } = notifications(
    { errors: null, preferences: [{ key: null, sound: 'aurora' }] },
    {
      type: notificationPreferencesActions.UPDATE_PREFERENCES_PENDING,
      preference: { key: '', sound: 'chord' },
    },
  );
  expect(getNotificationPreferencesSound(preferences)).toBe('chord');
});

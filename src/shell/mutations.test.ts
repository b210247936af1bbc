/*
 * Runs the app's GraphQL mutations against a local service that is told to refuse them, and checks
 * that a refusal is noticed. The mutations are collected from the `.graphql.ts` sources, and
 * `CHANGES` says how the app makes each one. For each kind of refusal a test sets the fault, makes
 * the change through the app's own function, and records whether the failure was reported and
 * whether the request really went out. The service and the app are started once and shared, so
 * stored records carry over from one test to the next.
 */
import { globSync } from 'node:fs';
import { join } from 'node:path';
import type { DocumentNode } from 'graphql';
import { startApp, type TestApp } from '../../jest/startApp';
import type { Fault } from '../../service/control.ts';
import type { Service } from '../../service/index.ts';
import { startForTests } from '../../service/testClient.ts';
import type * as Appointments from '../appointments/appointmentsApi';
import type * as Contacts from '../contacts/contactsGql';
import type * as ContactsWriter from '../contacts/contactsWriter';
import type * as Groom from '../contacts/groomContact';
import type * as Tasks from '../tasks/tasksGql';
import type * as TasksWriter from '../tasks/tasksWriter';

jest.mock('../host/launcherBadge', () => ({ setLauncherBadge: async () => {} }));

const SOURCES = join(__dirname, '..');
const NUMBER = '15035550142';
const TIME = '2030-01-02T09:00:00.000Z';

/**
 * Both are set in `beforeAll`, after the tests have been defined, so code that runs while this
 * module loads must not use them.
 */
let service: Service;
let app: TestApp;

/**
 * Looks the account up at each call, since the service does not exist yet when this module loads.
 */
const bakery = () => service.state.accounts.get('harborbakery')!;
/**
 * A `Map` keeps its insertion order, so this is the oldest entry. An empty map gives undefined in
 * spite of the type.
 */
const first = <Item>(records: Map<unknown, Item>): Item => [...records.values()][0];

/**
 * The ids are read from the service's own state, so the deletion names an appointment that the
 * service has.
 */
async function cancelAppointment(): Promise<void> {
  const api = app.load<typeof Appointments>('appointments/appointmentsApi');
  await api.listRemoteAppointmentTypes();
  const { id, calendarId } = first(bakery().appointments);
  await api.deleteAppointment({ appointmentId: id, calendarId: calendarId ?? null });
}

/** Stores a new contact, or the deletion of one that the service has, as the phone does before it sends that. */
async function storeContact(existing?: { id: number }) {
  const writer = app.load<typeof ContactsWriter>('contacts/contactsWriter');
  // A contact that the service has is merged as `remote` and a new one as `local`. The merge
  // returns the ids under which the phone stores them, and these are used from here on.
  const [localId] = await writer.mergeContacts(
    [existing ?? { givenName: 'Ada' }],
    existing ? 'remote' : 'local',
  );
  // The service still has to learn of this deletion, so the contact is expected among the unsynced
  // rows that are read next.
  if (existing) await writer.softDeleteContacts({ ids: [localId] });
  // A refused attempt can leave its contact unsent. The filter picks the one stored just now,
  // whatever else is still waiting.
  const rows = (await writer.getUnsyncedContacts()).filter(({ id }) => id === localId);
  return (await app.load<typeof Groom>('contacts/groomContact').groomContacts(rows))[0];
}

async function storeTask(existing?: { id: number }) {
  const writer = app.load<typeof TasksWriter>('tasks/tasksWriter');
  // An existing task with id 7 gets `task 7`. A new one gets `task undefined`, which still works
  // as a key and is the same at each of the three attempts.
  const kid = `task ${existing?.id}`;
  if (existing) await writer.mergeRemoteTasks([{ id: existing.id, kid }]);
  else await writer.saveTasks([{ kid, title: 'Call' }]);
  if (existing) await writer.softDeleteTasks([kid]);
  // Finds the task by its `kid`, as other tasks may be unsynced too. The `!` checks nothing: if
  // the task were absent, the mutation's function would be given undefined.
  return (await writer.getUnsyncedTasks()).find((task) => task.kid === kid)!;
}

/**
 * The imports of the app's own modules at the top are types only. The code comes from `app.load`,
 * so these helpers work only after `beforeAll` has set `app`.
 */
const contacts = () => app.load<typeof Contacts>('contacts/contactsGql');
const tasks = () => app.load<typeof Tasks>('tasks/tasksGql');

/**
 * This change is started by an action instead of a function call. It waits for either of the two
 * closing actions and turns the result into a boolean, so that `isReported` can read a failure as
 * `false`.
 */
async function requestVerification(): Promise<boolean> {
  const ended = await app.run(
    { type: 'SUBMIT_SHAKEN_STIR', form: {} },
    'SUBMIT_SHAKEN_STIR_SUCCESS',
    'SUBMIT_SHAKEN_STIR_FAIL',
  );
  return ended === 'SUBMIT_SHAKEN_STIR_SUCCESS';
}

/**
 * The short form names an exported function, followed by its arguments. The function form is for
 * changes that first need a stored record, several calls or a dispatched action.
 */
type Change = [name: string, ...given: unknown[]] | (() => Promise<unknown>);

/** How the app makes the change of each mutation: by a function of this module, with these arguments. */
const CHANGES: Record<string, Record<string, Change>> = {
  'appointments/appointmentsApi': {
    bookAppointmentMutation: [
      'bookAppointment',
      { start: { dateTime: TIME }, attendees: [] },
      'tasting',
      null,
    ],
    deleteAppointmentMutation: cancelAppointment,
  },
  'businessLine/callSettings/blockedNumbers': {
    deleteBlockedNumberMutation: ['deleteBlockedNumberAPI', NUMBER],
    updateOrCreateBlockedNumberMutation: ['createBlockedNumberAPI', NUMBER],
  },
  'businessLine/callSettings/greetings/greetingsGql': {
    deleteVoicemailGreetingMutation: ['deleteVoicemailGreeting', '1'],
    updatePreferredVoicemailGreetingMutation: ['updatePreferredVoicemailGreeting', '1'],
    updateVoicemailGreetingNameMutation: ['updateVoicemailGreetingName', '1', 'Shop'],
  },
  'businessLine/callSettings/snooze/snoozeGql': {
    updateBusinessHoursSettingsMutation: ['updateBusinessHoursSettings', [], 'ALWAYS'],
    updateNightlySnoozeSettingsMutation: ['updateNightlySnoozeSettings', {}],
    updateSnoozeSettingsMutation: ['updateSnoozeSettings', TIME],
  },
  'businessLine/callSettings/verification': { createShakenStirRequestMutation: requestVerification },
  'businessLine/phoneAccountGql': {
    createCallForwardingNumberMutation: ['createCallForwardingNumber', 'Shop', NUMBER],
    deleteCallForwardingNumberMutation: ['deleteCallForwardingNumber', '1'],
    deletePhoneAccountMutation: ['deletePhoneAccount'],
    disableAutoReplyMutation: ['disableAutoReply', 'snooze'],
    enableAutoReplyMutation: ['enableAutoReply', 'snooze', 'Back soon'],
    updateCallForwardingNumberMutation: ['updateCallForwardingNumber', '1'],
    updatePhoneAccountDetailsMutation: ['updatePhoneAccountDetails', 'ada@shop.example'],
  },
  'businessLine/setup/numbersGql': { provisionNumberMutation: ['provisionNumber', NUMBER] },
  'businessLine/trustedNumbers/trustedNumbersGql': {
    addTrustedNumberMutation: ['addTrustedNumber', NUMBER],
    deleteTrustedNumberMutation: ['deleteTrustedNumber', NUMBER],
    updateTrustedNumberNameMutation: ['updateTrustedNumberName', { name: 'Shop', trustedNumber: NUMBER }],
    verifyTrustedNumberMutation: ['verifyTrustedNumberCode', NUMBER, '1234'],
  },
  'calling/callLogGql': {
    callReceivedMutation: ['markCallReceived', 'C1'],
    createCallLogMutation: ['createCallLog', { to: NUMBER }],
    deleteCallLogsMutation: ['deleteCallLogs', NUMBER],
    updateCallLogMutation: ['markCallLogUnviewed', NUMBER, 'C1'],
  },
  'calling/callRouteGql': {
    createOutboundCallRouteMutation: ['createOutboundCallRoute', NUMBER, 1],
  },
  'contacts/companies/companiesGql': {
    updateOrCreateCompanyMutation: ['updateOrCreateCompany', { companyName: 'Rye & Co' }],
  },
  'contacts/contactsGql': {
    // Being a function, this reads the service's contacts when the test runs. As an argument list
    // it would be evaluated while the module loads, before there is a service.
    deleteContactsMutation: async () =>
      contacts().deleteContact(await storeContact(first(bakery().contacts))),
    // Without an argument `storeContact` makes a new local contact, so this sends a creation.
    updateOrCreateContactMutation: async () => contacts().updateOrCreateContact(await storeContact()),
  },
  'conversations/conversationDeleteMutations': {
    deleteConversationMutation: ['deleteRemoteConversation', NUMBER],
    deleteConversationsMutation: ['deleteRemoteConversations', [NUMBER]],
  },
  'conversations/smsMutations': {
    sendSmsCustomerActionMutation: ['sendSmsCustomerAction', NUMBER, 'E1', { action: 'notes' }],
    sendSmsMessageMutation: ['sendRemoteMessage', { phoneNumber: NUMBER, body: 'Hi', kid: 'K1' }],
  },
  'conversations/timelineElementMutation': {
    updateTimelineElementMutation: ['starTimelineElement', NUMBER, 'E1', true],
  },
  'conversations/timelineMutations': {
    updateConversationMutation: ['updateConversationName', NUMBER, 'Ada'],
    updateSmsMessageMutation: ['markMessageUnread', NUMBER, 'E1'],
  },
  'emails/emailApi': {
    deleteFileMutation: ['deleteFile', 1],
    sendEmailMutation: ['sendEmail', { to: 'ada@shop.example', body: 'Hi' }],
    uploadFileMutation: ['uploadFile', {}],
  },
  'money/invoicesApi': {
    createOrUpdateInvoiceMutation: ['createOrUpdateInvoice', { contactId: 1, items: [] }],
    createOrUpdateProductMutation: ['createOrUpdateProduct', { productName: 'Rye' }],
    deleteInvoiceMutation: ['deleteInvoice', 1, null],
    setInvoiceToSentMutation: ['setInvoiceToSent', 1],
  },
  'notifications/notificationApi': {
    registerDeviceMutation: ['registerDevice', { fcm_token: 'push' }],
    removeDeviceMutation: ['removeDevice', { fcm_token: 'push' }],
    updateNotificationPreferenceMutation: ['updateNotificationPreference', { key: 'quotes' }],
  },
  'session/sessionApi': { acceptTermsAndConditionsMutation: ['acceptTermsAndConditions', true, '1'] },
  'session/usersApi': {
    reconsiderUserMutation: ['reconsiderUser', {}],
    updateUserProfileMutation: ['updateUserProfile', { title: 'Baker' }],
    verifyUserMutation: ['verifyUser', {}],
  },
  'settings/deleteAccount/deleteAppIdSaga': { deleteAppMutation: ['deleteApp', 'harborbakery'] },
  'settings/feedback/feedbackSaga': { submitFeedbackMutation: ['submitFeedback', {}] },
  'signUp/provisioningApi': { setMilestoneMutation: ['setMilestone', 'first'] },
  'snap/snapSaga': { transcribeCardMutation: ['transcribeCard', ''] },
  'tags/tagsGql': {
    deleteTagsMutation: ['deleteTags', [1]],
    updateContactTagsMutation: ['updateContactTags', { id: 1, tags: [] }],
    updateOrCreateTagMutation: ['updateOrCreateTag', { name: 'Rye' }],
  },
  'tasks/notes/notesGql': {
    deleteNoteMutation: ['deleteNote', { id: '1', noteId: 1, contactId: null }],
    updateOrCreateNoteMutation: ['updateOrCreateNote', { body: 'Hi', contactId: 1 }],
  },
  'tasks/tasksGql': {
    // Takes a task that the service has, stores it on the phone and deletes it there, so that the
    // request carries a known id.
    deleteTaskMutation: async () => tasks().deleteTask(await storeTask(first(bakery().tasks))),
    updateOrCreateTaskMutation: async () => tasks().updateOrCreateTask(await storeTask()),
  },
  'templates/communicationTemplatesGql': {
    deleteTemplateMutation: ['deleteTemplate', '1'],
    saveTemplateMutation: ['createOrUpdateTemplate', { title: 'Hi' }],
  },
};

/** The result of these says nothing, so that only an error refuses them. */
const WITHOUT_RESULT = new Set([
  'callReceivedMutation',
  'deleteAppMutation',
  'deleteBlockedNumberMutation',
  'deleteCallLogsMutation',
  'deleteContactsMutation',
  'deleteConversationMutation',
  'deleteConversationsMutation',
  'deleteFileMutation',
  'deleteTaskMutation',
  'registerDeviceMutation',
  'removeDeviceMutation',
  'sendSmsCustomerActionMutation',
  'setMilestoneMutation',
  'updateCallLogMutation',
  'updateConversationMutation',
  'updateOrCreateBlockedNumberMutation',
  'updateSmsMessageMutation',
  'updateTimelineElementMutation',
  'updateUserProfileMutation',
]);

/** The field of each mutation, by the name under which the mutation is exported. */
const readMutations = (): [name: string, field: string][] =>
  globSync('**/*.graphql.ts', { cwd: SOURCES })
    .flatMap((file) => Object.entries(jest.requireActual<Record<string, DocumentNode>>(join(SOURCES, file))))
    .flatMap(([name, { definitions }]) =>
      definitions.flatMap((definition) => {
        // Queries and fragments may stand in the same files; they add nothing to the list.
        if (definition.kind !== 'OperationDefinition' || definition.operation !== 'mutation') return [];
        // Only the first selected field counts. A mutation that selected two would be refused and
        // looked for by its first one.
        const [field] = definition.selectionSet.selections;
        // Reads the field's schema name, not an alias. A mutation that began with a fragment would
        // yield no entry and so get no test.
        return field.kind === 'Field' ? [[name, field.name.value] as [string, string]] : [];
      }),
    );

/**
 * Each mutation meets these in turn. `denies` is the one for which the final expectation makes an
 * exception, because a mutation without a result has nothing in which to show it.
 */
const REFUSALS: Fault[] = [{ errorStatus: 400 }, { status: 400 }, { denies: true }];

/**
 * Some failures are only logged, so the spy makes a call to `console.error` count as a report.
 */
const logged = jest.spyOn(console, 'error');

// The service has to run before the app is started against it.
beforeAll(async () => {
  service = await startForTests();
  app = await startApp(service);
  app.setConnected(true);
});
afterAll(() => service.close());

/** Whether the caller learns that the change was not made. A change that nobody asked for is only logged. */
async function isReported(module: string, change: Change, hasResult: boolean): Promise<boolean> {
  // Without the reset, an error logged in an earlier attempt would count as the report of this
  // one. The empty implementation keeps expected errors out of the test output.
  logged.mockReset().mockImplementation(() => undefined);
  try {
    const request = () => {
      if (typeof change === 'function') return change();
      const [name, ...given] = change;
      return app.load<Record<string, (...values: unknown[]) => Promise<unknown>>>(module)[name](...given);
    };
    // Awaited inside the `try`, so that a rejection as well as a direct throw ends in the `catch`.
    const result = await request();
    // Where the returned value cannot tell of a failure, the log is the only remaining sign.
    if (result === undefined || !hasResult) return logged.mock.calls.length > 0;
    // Null, `false` and `{ success: false }` all tell the caller of the failure. An object without
    // a `success` field does not, so it counts as a change taken for made.
    return !result || (result as { success?: boolean }).success === false;
  } catch {
    // The error reached the caller, which is a report whether or not the mutation has a result.
    return true;
  }
}

// `test.each` needs its rows while the module loads, so the mutations are read from the sources
// and not from the running app.
test.each(readMutations())('%s is not taken for made when the service refuses', async (name, field) => {
  const row = Object.entries(CHANGES).find(([, changes]) => name in changes);
  // The sources are searched anew at each run, so a newly added mutation fails here until someone
  // says how the app makes it.
  if (!row) throw new Error(`${name} needs a row in CHANGES`);
  const [module, changes] = row;
  const hasResult = !WITHOUT_RESULT.has(name);
  const reports = [];
  for (const refusal of REFUSALS) {
    // The previous refusal must not stay in force beside the next one.
    service.control.clear();
    // The fault is tied to the mutation's field, so that other requests of the app can still
    // succeed.
    service.control.fail({ contains: field, ...refusal });
    const isSaid = await isReported(module, changes[name], hasResult);
    // A change that threw before it sent anything would also look reported. This shows that the
    // request was really made.
    const isSent = service.control.requests.some(({ body }) => body.includes(field));
    reports.push({ refusal, isSaid, isSent });
  }
  // `provisionNumberMutation` has a result, so all three refusals must be reported.
  // `deleteTaskMutation` has none, so the expected values are true, true and false. Comparing the
  // whole list at once shows every refusal's outcome when a test fails.
  expect(reports).toEqual(
    REFUSALS.map((refusal) => ({ refusal, isSaid: hasResult || !refusal.denies, isSent: true })),
  );
});

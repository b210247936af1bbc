/*
 * Runs the account, profile and feedback flows of the app against a service started anew for each
 * test. A test dispatches an action through app.run, which waits for one of the named outcomes,
 * and then looks at the app's state, the log of actions or the service's own state. Several tests
 * change the service directly or make it fail, to bring about what the app cannot cause by itself.
 * The order of the awaited steps matters, since each builds on the state left by the one before.
 */
import { setTimeout as sleep } from 'node:timers/promises';
import { startApp } from '../../jest/startApp';
import type { Service } from '../../service/index.ts';
import { startForTests, untilQuiet } from '../../service/testClient.ts';
import { ContactActions } from '../contacts/ContactActions';
import type * as Contacts from '../contacts/contactsWriter';
import { updateMessageInput } from '../conversations/conversationScreensReducer';
import { asTransactionalNumber } from '../formatting/transactionalNumber';
import { UserActions } from '../session/UserActions';
import type * as Services from '../shell/AppService';
import { FeedbackActions } from './feedback/feedbackState';

jest.mock('../navigation/NavigationService', () => ({ NavigationService: { navigate: jest.fn() } }));

/**
 * The appId is also the key of the account in service.state.accounts, which the tests use to look
 * at the service's side.
 */
const DELETE = { type: 'DELETE_APP_ID', appId: 'harborbakery' };

let service: Service;

beforeEach(async () => {
  // Keeps expected failures out of the test output. restoreAllMocks brings the real console back
  // after each test.
  jest.spyOn(console, 'error').mockImplementation(() => undefined);
  service = await startForTests({ size: 2 });
});
afterEach(async () => {
  jest.restoreAllMocks();
  // Waits for the service to settle before closing it, so that work left over from a test does not
  // meet a closed service.
  await untilQuiet(service);
  await service.close();
});

test('a refused deletion is reported, and signs nobody out', async () => {
  const app = await startApp(service, { email: 'tom@harborbakery.example' });
  // Both outcomes are awaited, so an unexpected success shows up as a wrong value instead of a
  // wait for a failure that does not come.
  expect(await app.run(DELETE, 'DELETE_APP_ID_FAIL', 'DELETE_APP_ID_SUCCESS')).toBe('DELETE_APP_ID_FAIL');
  await app.until('SHOW_SNACKBAR');
  expect(app.getState().session.isLoggedIn).toBe(true);
});

test('a deletion signs out once without its page, and is forgotten at the next sign-in', async () => {
  const app = await startApp(service);
  // The same deletion is dispatched twice in a row, here and in the next line. The log must still
  // hold a single SESSION_LOGOUT.
  app.dispatch(DELETE);
  await app.run(DELETE, 'SESSION_LOGOUT_SUCCESS');
  expect(app.log().filter((type) => type === 'SESSION_LOGOUT')).toHaveLength(1);
  expect(service.state.accounts.has('harborbakery')).toBe(false);
  // Either outcome of loading the configuration will do, because what is tested is that the
  // sign-in clears the flag of the deletion.
  await app.run(
    { type: 'SESSION_LOGIN_SUCCESS', token: 'next' },
    'SESSION_APP_CONFIG_FAILURE',
    'SESSION_APP_CONFIG_SUCCESS',
  );
  expect(app.getState().accountDetails.isDeletingAccountSuccessful).toBeUndefined();
});

test("a deletion removes the customers' records and drafts from the phone", async () => {
  const app = await startApp(service);
  const { getContactsCount } = app.load<typeof Contacts>('contacts/contactsWriter');
  await app.run(ContactActions.fetchRemote(true), ContactActions.FETCH_REMOTE_SUCCESS);
  const phoneNumber = asTransactionalNumber('15035550101');
  app.dispatch(updateMessageInput(phoneNumber, { phoneNumber, body: 'Hello' }));
  // Makes sure that there are records to remove. Without this, the count of zero at the end would
  // prove nothing.
  expect(await getContactsCount()).toBeGreaterThan(0);
  await app.run(DELETE, 'SESSION_ACCOUNT_DELETED');
  await app.until('RESET_CONTACTS_SYNC');
  // The records may go a little after the action is seen, so the count is polled up to 100 times
  // with pauses of 10 ms, about a second in all. The expectation below then decides.
  for (let attempt = 0; attempt < 100 && (await getContactsCount()) > 0; attempt += 1) await sleep(10);
  expect(await getContactsCount()).toBe(0);
  expect(app.getState()).toMatchObject({ conversationScreens: {}, app: { storedSessionInfo: null } });
});

test("the last session's profile is not there to be saved after the next sign-in", async () => {
  const app = await startApp(service);
  await app.run({ type: UserActions.FETCH_CURRENT }, UserActions.FETCH_CURRENT_SUCCESS);
  // Shows that a profile was loaded, so that its absence after the next sign-in means something.
  expect(app.getState().session.currentUser.companyProfile).toBeDefined();
  await app.run({ type: 'SESSION_LOGOUT' }, 'SESSION_LOGOUT_SUCCESS');
  await app.run(
    { type: 'SESSION_LOGIN_SUCCESS', token: 'next' },
    'SESSION_APP_CONFIG_FAILURE',
    'SESSION_APP_CONFIG_SUCCESS',
  );
  // toEqual rejects additional properties that have a value, so a leftover name or company would
  // fail here.
  expect(app.getState().session.currentUser).toEqual({ id: null, permissions: expect.anything() });
});

test("a change of the profile keeps a colleague's of the company", async () => {
  const app = await startApp(service);
  await app.run({ type: UserActions.FETCH_CURRENT }, UserActions.FETCH_CURRENT_SUCCESS);
  const { companyProfile } = service.state.accounts.get('harborbakery')!;
  // Changes the service's copy after the app has fetched its own, which is now out of date.
  // Sending the whole company along with the title would put the old website back.
  companyProfile.website = 'https://new.example';
  await app.run(UserActions.updateProfile({ title: 'Founder' }), UserActions.FETCH_CURRENT_SUCCESS);
  expect(app.getState().session.currentUser).toMatchObject({
    title: 'Founder',
    companyProfile: { website: 'https://new.example' },
  });
});

test('a change of the profile that failed in an outage stays, and is sent with the next one', async () => {
  const app = await startApp(service);
  await app.run({ type: UserActions.FETCH_CURRENT }, UserActions.FETCH_CURRENT_SUCCESS);
  // Requests to /graphql now fail with 500, for the fetch as well as for the update, until clear
  // is called.
  service.control.fail({ path: '/graphql', errorStatus: 500 });
  await app.run({ type: UserActions.FETCH_CURRENT }, UserActions.FETCH_CURRENT_FAIL);
  await app.run(UserActions.updateProfile({ title: 'Founder' }), UserActions.UPDATE_PROFILE_FAIL);
  service.control.clear();
  const { AppService } = app.load<typeof Services>('shell/AppService');
  AppService.startDataSync();
  // The loop is started and stopped at once, and its jobs are then run by hand a single time, so
  // the test does not wait for timers.
  AppService.dataSync.stop();
  // Everything that the sync loop would do in the next minutes.
  for (const job of AppService.dataSync.actions.values()) if (job.canSync()) job.execute();
  await untilQuiet(service);
  expect(app.getState().session.currentUser.title).toBe('Founder');
  // Only the phone is passed in, yet the title must be there after the fetch that follows. That
  // shows that the failed change went out with this one.
  await app.run(UserActions.updateProfile({ phone: '5035550110' }), UserActions.FETCH_CURRENT_SUCCESS);
  expect(app.getState().session.currentUser).toMatchObject({ phone: '5035550110', title: 'Founder' });
});

test('feedback that the service does not accept is a failure, and is said', async () => {
  const app = await startApp(service);
  const draft = { text: 'Please call', reason: 'Suspended Account' };
  // The draft travels beside the feedback and must come back as unsent, so that what the user
  // wrote is not lost with the failure.
  await app.run({ type: FeedbackActions.SUBMIT, feedback: null, draft }, 'SHOW_SNACKBAR');
  expect(app.getState().feedback).toMatchObject({
    isLoaded: false,
    errors: ['error submitting feedback'],
    unsent: draft,
  });
});

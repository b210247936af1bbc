/*
 * Drives the call settings actions of a started app against a test service and compares what the
 * app shows with what the service holds. Each test gets a new service, and start() loads the line
 * before anything is changed. Failures are set up through service.control.fail, and a colleague's
 * change is played by writing to the service's data behind the app's back. The order of these
 * steps is the point of most tests: a fault or a foreign change set before start() would already
 * be part of the first load.
 */
import { waitFor } from '@testing-library/react-native';
import type { UnknownAction } from 'redux';
import { startApp } from '../../../jest/startApp';
import type { Service } from '../../../service/index.ts';
import { startForTests, untilQuiet } from '../../../service/testClient.ts';
import { asTransactionalNumber } from '../../formatting/transactionalNumber';
import type { BusinessHoursSegment, PhoneLineDetails, ShakenStirForm } from '../../state/sessionTypes';
import { PhoneAccountActions } from '../PhoneAccountActions';
import type * as BlockedNumbers from './blockedNumbers';
import type * as Writer from './blockedNumbersWriter';
import { VoicemailGreetingActions } from './greetings/VoicemailGreetingActions';
import { SnoozeActions } from './snooze/SnoozeActions';
import { ShakenStirActions } from './verification/ShakenStirActions';

// Replaced by a function that does nothing, so no test touches the contacts of a device.
jest.mock('../OBLContacts', () => ({ OBLContacts: { createOrUpdateOrvaPhoneLineContact: async () => {} } }));
// Jest moves these mocks above the imports and constants, so the arrow function looks up
// mockNotify only when it is called. The mock prefix is what lets a factory refer to an outer
// variable.
jest.mock('../../notifications/showLocalNotification', () => ({ showLocalNotification: () => mockNotify() }));
// Passes the failure's name on, which lets the tests check which kind of failure was shown.
jest.mock('./showSaveFailure', () => ({ showSaveFailure: (failure: string) => mockShowFailure(failure) }));
jest.mock('../../utils/logError');

// Only the time zone is replaced, and the rest of the module stays real.
jest.mock('../../host/localization', () => ({
  ...jest.requireActual('../../host/localization'),
  getTimeZone: () => mockTimeZone(),
}));

/**
 * What may happen between saving the hours and loading them again. A row leaves out whatever does
 * not occur.
 */
interface Meanwhile {
  fault?: object;
  timeZone?: string;
  newer?: BusinessHoursSegment[];
}

const mockTimeZone = jest.fn(() => 'Europe/Berlin');
const mockNotify = jest.fn();
const mockShowFailure = jest.fn();
const { CHANGES_SETTLED } = PhoneAccountActions;
let service: Service;

/**
 * A function, because the service is replaced before each test and a stored account would belong
 * to an old one.
 */
const bakery = () => service.state.accounts.get('harborbakery')!;
/**
 * Builds the action without dispatching it, so tests can also read its utcEndTime. An hour is
 * 3,600,000 ms, and a negative number gives a snooze that is over: snooze(-1) ended an hour ago.
 */
const snooze = (hours: number) =>
  SnoozeActions.updateSnoozeSettings({
    utcEndTime: new Date(Date.now() + hours * 3_600_000).toISOString(),
    endTime: 'later',
    endWindow: hours,
  });
/**
 * The segment is the same each time, Monday from 08:00 to 22:00, so two calls differ only in the
 * type.
 */
const hours = (type: string) =>
  SnoozeActions.updateBusinessHoursSettings(
    [{ beginIsoWeekday: 1, beginTime: '08:00', endIsoWeekday: 1, endTime: '22:00' }],
    type,
  );

/**
 * Waits until OBL_SET, so tests begin with a loaded line. It uses the service as it is at that
 * moment, which is why data the app should know from the start is written before this call.
 */
async function start() {
  const app = await startApp(service);
  await app.run(PhoneAccountActions.load(), PhoneAccountActions.OBL_SET);
  return {
    ...app,
    // Both readers fetch the state anew at each call and can therefore be used before and after a
    // change.
    details: () => app.getState().session.phoneAccount!.details!,
    snoozeSettings: () => app.getState().accountDetails.snoozeSettings,
  };
}

beforeEach(async () => {
  // Clears recorded calls but keeps return values that were set on a mock. A time zone set in one
  // test would still hold in the next.
  jest.clearAllMocks();
  service = await startForTests();
});
afterEach(async () => {
  // Requests still under way get to finish before their service is closed.
  await untilQuiet(service);
  await service.close();
});

// The four tests in this block run once for each fault, eight runs in all. The outcome has to be
// the same whether the request got lost or was refused.
describe.each([
  ['a lost connection', { drop: true }],
  ['a refusal', { errorStatus: 400 }],
])('after %s', (_name, fault) => {
  test('the earlier snooze is back, and no notification announces the new one', async () => {
    const app = await start();
    const earlier = snooze(1);
    await app.run(earlier, CHANGES_SETTLED);
    // Set only now, after the first snooze has settled, so that there is a saved snooze to return
    // to.
    service.control.fail({ path: '/graphql', ...fault });
    await app.run(snooze(2), PhoneAccountActions.LOAD);
    expect(app.snoozeSettings()?.utcEndTime).toBe(earlier.utcEndTime);
    // The single call belongs to the first snooze. A second would mean that the failed one had
    // been announced.
    expect(mockNotify).toHaveBeenCalledTimes(1);
    expect(mockShowFailure.mock.calls).toEqual([['snooze']]);
  });

  test('two quick changes of the hours are both taken back', async () => {
    const app = await start();
    service.control.fail({ path: '/graphql', ...fault });
    // Dispatched without waiting, so the second change starts while the first is still open.
    // Undoing only the second would leave 'daily'; the expected state is the loaded one, 'off'
    // without hours.
    app.dispatch(hours('daily'));
    await app.run(hours('custom'), CHANGES_SETTLED);
    expect(app.details()).toMatchObject({ businessHoursType: 'off', businessHours: [] });
  });

  test.each(['UPDATE_CALL_FORWARDING_NUMBER', 'DELETE_CALL_FORWARDING_NUMBER'])(
    '%s leaves the number listed as it was',
    async (type) => {
      const app = await start();
      service.control.fail({ path: '/graphql', ...fault });
      // Number 2 is 'Shop counter'. After a failed rename 'Oven' must be gone again, and after a
      // failed deletion the entry must be back in its place. The deletion simply carries a name it
      // has no need for.
      await app.run({ type, id: '2', name: 'Oven' }, PhoneAccountActions.LOAD);
      expect(app.details().callForwardingNumbers?.map(({ name }) => name)).toEqual([
        "Maya's phone",
        'Shop counter',
      ]);
      expect(mockShowFailure).toHaveBeenCalledWith('callForwarding');
    },
  );
});

test('a forwarding number whose response was lost is not added again', async () => {
  const app = await start();
  const add = { type: 'CREATE_CALL_FORWARDING_NUMBER', name: 'Van', phoneNumber: '(503) 555-0188' };
  // The service stores the number but its answer is lost, and the next account request is dropped
  // too. The app therefore cannot learn from that reload that the number exists.
  service.control.fail(
    { contains: 'createCallForwardingNumber', times: 1, loseAnswer: true },
    { contains: 'phoneNumberAccount', times: 1, drop: true },
  );
  await app.run(add, PhoneAccountActions.LOAD);
  await untilQuiet(service);
  // The same action again, as when a user retries. The service must end up with one 'Van', not
  // two.
  await app.run(add, CHANGES_SETTLED);
  const names = bakery().line.details?.callForwardingNumbers?.map(({ name }) => name);
  expect(names).toEqual(["Maya's phone", 'Shop counter', 'Van']);
});

describe('a reload in the middle of a slow change', () => {
  // Joined into one string because the Set used below compares arrays by identity and would count
  // equal lists as different.
  const namesOf = ({ callForwardingNumbers }: PhoneLineDetails) =>
    callForwardingNumbers?.map(({ name }) => name).join();

  // Each row gives a name, the change, the text by which its request is recognised, a reader for
  // the value, and the value expected from the first moment on.
  test.each<[string, UnknownAction, string, (details: PhoneLineDetails) => unknown, unknown]>([
    [
      'a new name',
      { type: 'UPDATE_CALL_FORWARDING_NUMBER', id: '2', name: 'Oven' },
      'updateCallForwardingNumber',
      namesOf,
      "Maya's phone,Oven",
    ],
    [
      'a deletion',
      { type: 'DELETE_CALL_FORWARDING_NUMBER', id: '2' },
      'deleteCallForwardingNumber',
      namesOf,
      "Maya's phone",
    ],
    [
      'a reply',
      PhoneAccountActions.enableAutoReply('fromCall'),
      'enableAutoReply',
      ({ autoReply }) => autoReply?.fromCall?.active,
      true,
    ],
    [
      'the hours',
      hours('daily'),
      'updateBusinessHoursSettings',
      ({ businessHoursType }) => businessHoursType,
      'daily',
    ],
    [
      'a greeting',
      VoicemailGreetingActions.updateVoicemailGreeting({ voicemailGreetingId: 'g1' }),
      'updatePreferredVoicemailGreeting',
      ({ voicemailGreetingId }) => voicemailGreetingId,
      'g1',
    ],
  ])('never takes back %s', async (_name, change, field, read, expected) => {
    // The service has to know greeting g1 before it can be chosen. The other rows are not affected
    // by it.
    bakery().greetings.push({ id: 'g1', name: 'Holidays' } as never);
    const app = await start();
    // Only requests that contain the field are held back by 300 ms, so the reload can overtake the
    // change.
    service.control.fail({ contains: field, delayMs: 300 });
    // Empties the record of the start, so that a LOAD_SUCCESS from then cannot end the wait for
    // the new one.
    app.actions.length = 0;
    app.dispatch(change);
    // The first reading follows the dispatch directly, so the change must be visible before the
    // service has answered.
    const shown = new Set([read(app.details())]);
    // Reads the value about every 5 ms while waiting and collects what was shown, which reveals an
    // old value that returns only for a moment.
    const watchUntil = async (isReached: () => boolean) => {
      while (!isReached()) {
        shown.add(read(app.details()));
        await new Promise((resolve) => setTimeout(resolve, 5));
      }
    };
    // Requests of the same moment travel together, and would be delayed together.
    await watchUntil(() => service.control.requests.some(({ body }) => body.includes(field)));
    // Sent once the change has reached the service but is still delayed, so this load may be
    // answered with the old value.
    app.dispatch(PhoneAccountActions.load());
    await watchUntil(() => app.log().includes(PhoneAccountActions.LOAD_SUCCESS));
    // The loop ends without reading once its condition holds, so the state after the load needs a
    // reading of its own.
    shown.add(read(app.details()));
    // The Set must hold one value. Had the deleted number come back briefly, both "Maya's phone"
    // and the longer list would be in it.
    expect([...shown]).toEqual([expected]);
    expect(read(bakery().line.details as PhoneLineDetails)).toBe(expected);
  });
});

describe('what a colleague changed since the line was loaded', () => {
  // Builds a segment that starts at 12:00 and ends on the same day, so only day and end time
  // matter below.
  const at = (day: number, endTime: string) => ({
    beginIsoWeekday: day,
    beginTime: '12:00',
    endIsoWeekday: day,
    endTime,
  });

  test("is kept by a change of another day's hours, and then shown", async () => {
    // Far east of UTC these hours would lie on the next day.
    const offset = jest.spyOn(Date.prototype, 'getTimezoneOffset').mockReturnValue(-60);
    // This is the service's own object. Writing to it changes what the next load returns, without
    // the app noticing.
    const details = bakery().line.details!;
    Object.assign(details, { businessHoursType: 'custom', businessHours: [at(1, '13:00'), at(2, '13:00')] });
    const app = await start();
    // The colleague extends Tuesday to 14:00 after the app has loaded 13:00.
    details.businessHours = [at(1, '13:00'), at(2, '14:00')];
    // The app changes Monday to 12:30 and still carries the outdated Tuesday. The third argument
    // below, 1, names Monday as the day that was changed, so only that day may be replaced.
    const changed = [at(1, '12:30'), at(2, '13:00')];
    await app.run(
      SnoozeActions.updateBusinessHoursSettings(changed, 'custom', 1),
      PhoneAccountActions.LOAD_SUCCESS,
    );
    offset.mockRestore();
    // Tuesday keeps the colleague's 14:00 and Monday gets 12:30. The changed day comes last, and
    // the comparison depends on this order.
    const expected = [at(2, '14:00'), at(1, '12:30')];
    expect([details.businessHours, app.details().businessHours]).toMatchObject([expected, expected]);
  });

  test('is the text of a reply that is switched on', async () => {
    const replies = bakery().line.details!.autoReply;
    replies.fromCall = { active: false, body: 'Open from eight', messageId: '1' };
    const app = await start();
    // The app still has 'Open from eight' in its state. Switching the reply on without giving a
    // text must not send that older text back.
    replies.fromCall.body = 'Open from nine';
    await app.run(PhoneAccountActions.enableAutoReply('fromCall'), PhoneAccountActions.LOAD_SUCCESS);
    const expected = { active: true, body: 'Open from nine' };
    expect(replies.fromCall).toMatchObject(expected);
    expect(app.details().autoReply?.fromCall).toMatchObject(expected);
  });
});

// The first fault also stops the reload, while the second refuses only the change itself. That is
// why the first run below accepts LOAD_ERROR as well as LOAD_SUCCESS.
test.each([
  ['without a connection', { path: '/graphql', drop: true }],
  ['because the service refused it', { contains: 'enableAutoReply', errorStatus: 400 }],
])(
  'a reply that was not saved %s waits in its editor, and replaces none of a colleague',
  async (_name, fault) => {
    const app = await start();
    const reply = () => bakery().line.details!.autoReply.fromCall;
    service.control.fail(fault);
    await app.run(
      PhoneAccountActions.enableAutoReply('fromCall', 'Closed today'),
      PhoneAccountActions.LOAD_ERROR,
      PhoneAccountActions.LOAD_SUCCESS,
    );
    service.control.clear();
    // Written after the fault is cleared, so the next load brings a text that differs from the
    // unsaved one.
    reply().body = 'Open again';
    await app.run(PhoneAccountActions.load(), PhoneAccountActions.LOAD_SUCCESS);
    expect(app.details().autoReply?.fromCall?.body).toBe('Open again');
    // Switching off and on again gives no text, so the unsaved 'Closed today' must not slip into
    // the request.
    await app.run(PhoneAccountActions.disableAutoReply('fromCall'), CHANGES_SETTLED);
    await app.run(PhoneAccountActions.enableAutoReply('fromCall'), CHANGES_SETTLED);
    expect(reply()).toMatchObject({ active: true, body: 'Open again' });
    // The typed text survives apart from the line's details, where the editor can offer it again.
    expect(app.getState().session.typedReplies).toEqual({ fromCall: 'Closed today' });
  },
);

test("a reply whose response was lost does not hide a colleague's later one", async () => {
  const app = await start();
  const reply = () => bakery().line.details!.autoReply.fromCall;
  // The service saves the reply and only its answer is lost, once. The app has to find out by
  // loading.
  service.control.fail({ contains: 'enableAutoReply', loseAnswer: true, times: 1 });
  await app.run(
    PhoneAccountActions.enableAutoReply('fromCall', 'Closed today'),
    PhoneAccountActions.LOAD_SUCCESS,
  );
  expect(reply().body).toBe('Closed today');
  reply().body = 'Open again';
  await app.run(PhoneAccountActions.load(), PhoneAccountActions.LOAD_SUCCESS);
  // The app's own text was confirmed by the earlier load, so it must no longer cover what a
  // colleague wrote later.
  expect(app.details().autoReply?.fromCall?.body).toBe('Open again');
});

test('the last choice wins although the first request is slow', async () => {
  const app = await start();
  // Matches the quoted value in the request body, so only the first choice is slowed down.
  service.control.fail({ contains: '"daily"', delayMs: 300 });
  app.dispatch(hours('daily'));
  // After 50 ms the first request has had time to leave but, with its delay of 300 ms, is still
  // unanswered when the second choice is made.
  await new Promise((resolve) => setTimeout(resolve, 50));
  await app.run(hours('custom'), CHANGES_SETTLED);
  expect([bakery().line.details?.businessHoursType, app.details().businessHoursType]).toEqual([
    'custom',
    'custom',
  ]);
});

test('an ended snooze that cannot be removed offline is cleared silently and stays cleared', async () => {
  // Stored before the start, so the app loads a snooze that ended an hour ago.
  bakery().line.details!.snoozeEndTime = snooze(-1).utcEndTime;
  const app = await start();
  service.control.fail({ path: '/graphql', drop: true });
  await app.run({ type: SnoozeActions.REMOVE_SNOOZE_SETTINGS }, CHANGES_SETTLED);
  expect(app.snoozeSettings()).toBeNull();
  // The user did not ask for this removal, so its failure must not be reported as a failed change.
  expect(mockShowFailure).not.toHaveBeenCalled();
});

test("the end of a snooze leaves a colleague's newer one running, and shows it", async () => {
  const details = bakery().line.details!;
  details.snoozeEndTime = snooze(-1).utcEndTime;
  const app = await start();
  const { utcEndTime } = snooze(2);
  // The app knows only the ended snooze when it asks for the removal. The newer one must stay on
  // the service and appear in the app.
  details.snoozeEndTime = utcEndTime;
  await app.run({ type: SnoozeActions.REMOVE_SNOOZE_SETTINGS }, CHANGES_SETTLED);
  await untilQuiet(service);
  expect([details.snoozeEndTime, app.snoozeSettings()?.utcEndTime]).toEqual([utcEndTime, utcEndTime]);
});

// The numbers are the hours left of the snooze the phone loads, with 0 for none, and the hours its
// clock runs ahead.
test.each([
  ['does not know it yet', 0, 0],
  ['has a clock that is hours fast', 2, 3],
])("a colleague's snooze keeps running when a phone %s", async (_name, known, hoursFast) => {
  const details = bakery().line.details!;
  if (known) details.snoozeEndTime = snooze(known).utcEndTime;
  const app = await start();
  const { utcEndTime } = snooze(2);
  details.snoozeEndTime = utcEndTime;
  // In the second row the clock is 3 hours ahead and the snooze has 2 hours left, so to the phone
  // it seems to have ended an hour ago. The end time was computed before the clock is moved and
  // stays correct.
  const phoneTime = Date.now() + hoursFast * 3_600_000;
  const clock = jest.spyOn(Date, 'now').mockReturnValue(phoneTime);
  await app.run({ type: SnoozeActions.REMOVE_SNOOZE_SETTINGS }, CHANGES_SETTLED);
  clock.mockRestore();
  expect(details.snoozeEndTime).toBe(utcEndTime);
});

describe('business hours that were saved at UTC+1', () => {
  const monday = (beginTime: string, endTime: string) => [
    { beginIsoWeekday: 1, beginTime, endIsoWeekday: 1, endTime },
  ];
  // The stored times are in UTC: 07:00 to 16:00 is 08:00 to 17:00 local time at UTC+1. To keep
  // that local time at UTC+2, the service must hold 06:00 to 15:00.
  const SAVED = monday('07:00', '16:00');

  test.each([
    ['keep their local time after a change of the clocks', {}, monday('06:00', '15:00')],
    ['also when the response to them was lost', { fault: { loseAnswer: true } }, monday('06:00', '15:00')],
    ['stay as they are after a journey', { timeZone: 'Europe/Athens' }, SAVED],
    ['give way to those of a colleague', { newer: monday('08:00', '16:00') }, monday('08:00', '16:00')],
  ])('%s', async (_name, { fault, timeZone = 'Europe/Berlin', newer }: Meanwhile, expected) => {
    const app = await start();
    // getTimezoneOffset counts minutes with the sign reversed, so -60 stands for UTC+1 and -120
    // further down for UTC+2.
    const offset = jest.spyOn(Date.prototype, 'getTimezoneOffset').mockReturnValue(-60);
    // Set in each run, because a zone from an earlier row would otherwise remain and the hours
    // would be saved as if in Athens.
    mockTimeZone.mockReturnValue('Europe/Berlin');
    if (fault) service.control.fail({ contains: 'updateBusinessHours', times: 1, ...fault });
    await app.run(SnoozeActions.updateBusinessHoursSettings(SAVED, 'custom'), CHANGES_SETTLED);
    await untilQuiet(service);
    // Comes after the app's own save has settled, so the next load finds hours this phone did not
    // write.
    if (newer) bakery().line.details!.businessHours = newer;

    offset.mockReturnValue(-120);
    // The offset moves to UTC+2 in all rows. In an unchanged zone this means the clocks were
    // changed and the hours are shifted; in another zone it means a journey and they stay.
    mockTimeZone.mockReturnValue(timeZone);
    await app.run(PhoneAccountActions.load(), PhoneAccountActions.LOAD_SUCCESS);
    await untilQuiet(service);
    // The corrected hours are a further change after the load, so the check is repeated until
    // service and app agree.
    await waitFor(() => {
      const hours = [bakery().line.details?.businessHours, app.details().businessHours];
      expect(hours).toMatchObject([expected, expected]);
    });
    offset.mockRestore();
  });

  test('keep their local time although the line could not be loaded at first', async () => {
    const app = await start();
    const offset = jest.spyOn(Date.prototype, 'getTimezoneOffset').mockReturnValue(-60);
    await app.run(SnoozeActions.updateBusinessHoursSettings(SAVED, 'custom'), CHANGES_SETTLED);
    await untilQuiet(service);
    offset.mockReturnValue(-120);
    service.control.fail({ path: '/graphql', drop: true });
    // The offset has changed by now, but with the load failing there are no hours to correct. The
    // pending correction must outlast this.
    await app.run(PhoneAccountActions.load(), PhoneAccountActions.LOAD_ERROR);
    service.control.clear();
    // No load is dispatched here. The returning connection alone must bring one about, and the
    // correction with it.
    await app.run(
      { type: 'NETWORK_CONNECTION_CHANGED', isNetworkConnected: true },
      PhoneAccountActions.LOAD_SUCCESS,
    );
    await untilQuiet(service);
    offset.mockRestore();
    expect(bakery().line.details?.businessHours).toEqual(monday('06:00', '15:00'));
  });

  test('are forgotten once a colleague has changed them', async () => {
    const app = await start();
    const { details } = bakery().line;
    // Plays a colleague who saves these hours, then lets the app load them and finish whatever
    // follows from that.
    const load = async (hours: BusinessHoursSegment[]) => {
      details!.businessHours = hours;
      await app.run(PhoneAccountActions.load(), PhoneAccountActions.LOAD_SUCCESS);
      await untilQuiet(service);
    };
    const offset = jest.spyOn(Date.prototype, 'getTimezoneOffset').mockReturnValue(-60);
    await app.run(SnoozeActions.updateBusinessHoursSettings(SAVED, 'custom'), CHANGES_SETTLED);
    await untilQuiet(service);
    // These differ from the saved hours while the offset is still the old one, so the app should
    // give up its record of what it saved.
    await load(monday('08:00', '17:00'));
    offset.mockReturnValue(-120);
    // An hour later by the clock than what this phone had saved.
    await load(SAVED);
    offset.mockRestore();
    expect(details!.businessHours).toEqual(SAVED);
  });
});

test('a refused load leaves the caller verification approved', async () => {
  bakery().line.details!.trustHub = { shakenStir: { status: 'twilio-approved' } };
  const app = await start();
  service.control.fail({ path: '/graphql', errorStatus: 500 });
  // The refused load is awaited with LOAD_SUCCESS, whereas the dropped ones above end in
  // LOAD_ERROR. An answer without line data must not erase the approval.
  await app.run(PhoneAccountActions.load(), PhoneAccountActions.LOAD_SUCCESS);
  expect(app.getState().trustedProducts.shakenStir?.status).toBe('twilio-approved');
});

// In the first row the form arrived and only the answer was lost, so the review is pending. In the
// second it never arrived and has to count as rejected.
test.each([
  ['in review', { loseAnswer: true }, 'pending-review'],
  ['not there', { drop: true }, 'twilio-rejected'],
])('a verification form without a response is %s', async (_name, fault, status) => {
  const app = await start();
  service.control.fail({ contains: 'createShakenStirRequest', times: 1, ...fault });
  const form = { businessInfo: {}, authorizeRep: {}, address: { street: '12 Harbor St' } } as ShakenStirForm;
  // Either outcome ends the wait, since the rows differ in what becomes of the form.
  await app.run(
    ShakenStirActions.submitShakenStir(form),
    ShakenStirActions.SUBMIT_SHAKEN_STIR_SUCCESS,
    ShakenStirActions.SUBMIT_SHAKEN_STIR_FAIL,
  );
  expect(app.getState().trustedProducts.shakenStir?.status).toBe(status);
});

test('a number that was blocked without a response is listed as blocked', async () => {
  const app = await start();
  const { createBlockedNumberAPI, createBlockedNumber } = app.load<typeof BlockedNumbers>(
    'businessLine/callSettings/blockedNumbers',
  );
  const { getBlockedNumbers } = app.load<typeof Writer>('businessLine/callSettings/blockedNumbersWriter');
  // Blocked before the fault is set, so the list already has one number and the wait below needs
  // the second.
  await createBlockedNumberAPI('15035550122');
  service.control.fail({ contains: 'createBlockedNumber', loseAnswer: true });
  await createBlockedNumber(asTransactionalNumber('15035550123'));
  // Asks until both numbers are listed. If the second never appears, the loop does not end and the
  // test runs into its time limit.
  while ((await getBlockedNumbers()).length < 2) await new Promise((resolve) => setTimeout(resolve, 5));
  expect(mockShowFailure.mock.calls).toEqual([['blockedNumbers']]);
});

test('the nightly snooze reaches the service', async () => {
  // The span crosses midnight, from 22:00 to 07:00 on the next day, and both ends must arrive
  // unchanged.
  const nightly = { begin: '2026-03-02T22:00:00.000Z', end: '2026-03-03T07:00:00.000Z' };
  const app = await start();
  await app.run(SnoozeActions.updateNightlySnoozeSettings(nightly), CHANGES_SETTLED);
  expect(bakery().line.details?.nightlySnooze).toEqual(nightly);
  expect(app.getState().accountDetails.nightlySnoozeSettings).toEqual(nightly);
});

test('a greeting that the service answers with success false does not become the preferred one', async () => {
  const app = await start();
  // No greeting with the id 'gone' was added to the service. The request itself gets through, so
  // the failure has to be read from the answer.
  await app.run(
    VoicemailGreetingActions.updateVoicemailGreeting({ voicemailGreetingId: 'gone' }),
    'UPDATE_VOICEMAIL_GREETING_FAIL',
  );
  expect(app.details().voicemailGreetingId).toBe('default');
  expect(mockShowFailure).toHaveBeenCalledWith('greetingUpdate');
});

/*
 * Tests outgoing calls, messages, voicemail playback and the dialer against a simulated phone and
 * the local service. The tests act through the screens or call the app's modules directly, then
 * compare the intents that the device received with the requests that the service recorded.
 * Several of them check what must not happen, so they first wait for the app to become idle or for
 * a pending call to end.
 */
import assert from 'node:assert/strict';
import { noLine } from '../service/modules/businessLine/sampleLines.ts';
import type * as MakeCall from '../src/calling/makeCall.ts';
import type * as SendSms from '../src/calling/sendSms.ts';
import { AndroidIntent } from '../src/host/phoneTypes.ts';
import { Modals, RouteNames } from '../src/navigation/routes.ts';
import { bakeryOf, calledContact, voicemail } from './calling.params.ts';
import type { Phone } from './harness/Phone.ts';
import { phoneTest, type PhoneOptions } from './harness/phoneTest.ts';

const START_ACTIVITY = 'ExpoIntentLauncher.startActivity';

/**
 * Options for a phone whose account has no business line. The line is replaced in `prepare`, and
 * `void` drops the value of the assignment.
 */
const withoutLine: PhoneOptions = {
  prepare: ({ state }) => void (state.accounts.get('harborbakery')!.line = noLine()),
};

/**
 * Reduces each started activity to its action and its `tel:` address, so that one comparison
 * covers both the kind of intent and the number.
 */
const intents = (phone: Phone) =>
  phone.calls(START_ACTIVITY).map(([action, extras]) => [action, (extras as { data: string }).data]);

/**
 * Searches the request bodies as text, so the name of an operation is enough to find its requests.
 */
const requests = (phone: Phone, field: string) =>
  phone.service.control.requests.filter(({ body }) => body.includes(field));

/**
 * The import above gives only types. The function itself has to come from `phone.load`, which
 * supplies the module for this phone.
 */
const call = (phone: Phone, outgoing: MakeCall.OutgoingCall) =>
  phone.load<typeof MakeCall>('src/calling/makeCall.ts').makeCall(outgoing);

phoneTest('a routed call: the tip, one route for a double tap, the follow-up and the log', async (phone) => {
  const { contact, kid, phoneNumber } = await calledContact(phone);
  await phone.open(Modals.NEW_PHONE_CALL);
  await phone.tap('Call');
  // Types the stored number without its first digit, key by key. Further down the whole number is
  // used with a '+' in front.
  for (const digit of phoneNumber.slice(1)) await phone.tap(digit);
  await phone.tap('Call');
  await phone.tap('Ok, got it');
  await phone.reach(Modals.POST_CALL);
  assert.deepEqual(intents(phone), [[AndroidIntent.CALL, 'tel:19715550100']]);

  phone.expectProblem(/updateNoteSaga/);
  // Only the first attempt to save the note fails, so the second tap on Save can succeed.
  phone.service.control.fail({ contains: 'updateOrCreateNote', times: 1, errorStatus: 500 });
  await phone.type('Call note', 'Wants 12 more');
  await phone.type('Task', 'Send the new price');
  await phone.tap('Save');
  await phone.find(/couldn't be added/);
  await phone.tap('Save');
  await phone.reach(Modals.NEW_PHONE_CALL);
  const { notes, tasks } = bakeryOf(phone);
  const newTasks = () => [...tasks.values()].filter(({ title }) => title === 'Send the new price');
  await phone.until('the task', () => newTasks().length > 0);
  // The list must have exactly one element: two taps on Save may not leave two tasks.
  assert.deepEqual(
    newTasks().map((task) => task.contact?.id),
    [contact.contactId],
  );
  assert.equal(
    [...notes.values()].find(({ body }) => body === 'Wants 12 more')?.contactId,
    contact.contactId,
  );

  const outgoing = { phoneNumber: `+${phoneNumber}`, contact };
  await Promise.all([call(phone, outgoing), call(phone, outgoing)]);
  // One request belongs to the call from the dialer and one to the simultaneous pair, so the
  // second call of the pair asked for no route.
  assert.equal(requests(phone, 'createOutboundCallRoute').length, 2);
  await phone.open(RouteNames.CONTACT_CALLS, { kid, phoneNumber });
  await phone.until('both calls', () => phone.findAll('Outgoing call').length >= 2);
});

phoneTest(
  'an emergency number skips the tip and the service; a failed route places no call',
  async (phone) => {
    await call(phone, { phoneNumber: '911' });
    await phone.idle();
    // DIAL opens the device's dialer with the number filled in, whereas CALL places the call at
    // once.
    assert.deepEqual(intents(phone), [[AndroidIntent.DIAL, 'tel:911']]);

    phone.expectProblem(/Unable to make outgoing call/);
    // Marks the tip as seen, so that the next call goes on to ask for a route.
    phone.store.dispatch({ type: 'APP_FTU_CALL_ENABLED' });
    phone.service.control.fail({ contains: 'createOutboundCallRoute', drop: true });
    await call(phone, { phoneNumber: '5035550199' });
    await phone.until('the alert', () => phone.texts().includes('Please check your network connection'));
    // The one intent is still that of the emergency number.
    assert.equal(intents(phone).length, 1);
  },
);

phoneTest('while a call waits for its route, a call to somebody else takes its place', async (phone) => {
  phone.store.dispatch({ type: 'APP_FTU_CALL_ENABLED' });
  phone.service.control.fail({ contains: '5035550199', times: 1, delayMs: 1500 });
  const slow = call(phone, { phoneNumber: '5035550199' });
  // The second call has to start while the first is waiting, so this holds it back until the first
  // request is on record.
  await phone.until('the first request', () => requests(phone, 'createOutboundCallRoute').length === 1);
  await call(phone, { phoneNumber: '5035550188' });
  // Without this wait the count could be taken before the delayed route arrives, and a late second
  // intent would be missed.
  await slow;
  assert.equal(intents(phone).length, 1);
});

phoneTest('without a line the device dials, and the app logs the call', withoutLine, async (phone) => {
  const { permissions, telephony } = phone.device;
  permissions.grant('READ_PHONE_STATE');
  // The full-width asterisk and the space are deliberate input: the expected address has a plain *
  // and no space. The # becomes %23, because a bare # would begin the fragment of a URI.
  await call(phone, { phoneNumber: '＊67 503#' });
  await call(phone, { phoneNumber: '+44 20 7946 0958' });
  await phone.find('Create new contact');
  assert.deepEqual(intents(phone), [
    [AndroidIntent.DIAL, 'tel:*67503%23'],
    [AndroidIntent.CALL, 'tel:+442079460958'],
  ]);
  telephony.pickUp();
  telephony.hangUp();
  // The service files the conversation under the digits alone, without the '+'.
  await phone.until('the call log', () => bakeryOf(phone).conversations.has('442079460958'));
  assert.equal(telephony.isListening, false);
});

phoneTest("without a line the device's messaging app gets the whole number", withoutLine, async (phone) => {
  const { sendSms } = phone.load<typeof SendSms>('src/calling/sendSms.ts');
  // The first number keeps its '+' and loses its spaces. The second loses brackets, dash and the
  // extension, leaving 5035550199.
  for (const phoneNumber of ['+44 20 7946 0958', '(503) 555-0199 x12']) await sendSms({ phoneNumber });
  assert.deepEqual(phone.calls('IntentAndroid.openURL'), [['sms:+442079460958'], ['sms:5035550199']]);
});

phoneTest(
  'a refused permission or intent leaves no listener and no follow-up',
  withoutLine,
  async (phone) => {
    const { permissions, telephony } = phone.device;
    // Set by the `dialing` callback, which must not run in either of the two failures below.
    let hasDialled = false;
    const outgoing = {
      phoneNumber: '5035550199',
      callStateConfig: { dialing: () => void (hasDialled = true) },
    };
    permissions.deny('CALL_PHONE');
    await call(phone, outgoing);
    await phone.idle();
    assert.deepEqual([intents(phone), telephony.isListening], [[], false]);

    phone.expectProblem(/Unable to make outgoing call/);
    permissions.grant('CALL_PHONE');
    // The permission is now granted and the intent itself fails, so this covers the clean-up at a
    // later point of the same path.
    phone.override(START_ACTIVITY, () => Promise.reject(new Error('No activity found')));
    await call(phone, outgoing);
    await phone.idle();
    assert.deepEqual([hasDialled, telephony.isListening], [false, false]);
  },
);

phoneTest('a refused permission is asked for once, and the service hears of no call', async (phone) => {
  phone.device.permissions.deny('READ_PHONE_STATE');
  phone.device.permissions.deny('CALL_PHONE');
  phone.store.dispatch({ type: 'APP_FTU_CALL_ENABLED' });
  await call(phone, { phoneNumber: '5035550199' });
  await phone.idle();
  // Calls contain argument lists, and the argument is a list of names, so two levels are
  // flattened.
  const prompts = phone.calls('PermissionsAndroid.requestMultiplePermissions').flat(2);
  // The pattern would also match CALL_PHONE, so the single name shows that one prompt was made and
  // that it was not repeated.
  assert.deepEqual(
    prompts.filter((name) => /PHONE/.test(String(name))),
    ['android.permission.READ_PHONE_STATE'],
  );
  assert.deepEqual([intents(phone), requests(phone, 'createOutboundCallRoute')], [[], []]);
});

phoneTest('a voicemail holds the proximity sensor only while it plays at the ear', async (phone) => {
  const { audio, lifecycle, telephony } = phone.device;
  await phone.open(RouteNames.CALL_DETAILS, await voicemail(phone));
  // Four ways for playback to end. Going back comes last because it leaves the screen that the
  // next round would need for Play.
  for (const interrupt of [
    () => audio.finish(),
    () => audio.interrupt(),
    () => lifecycle.setState('background'),
    () => phone.pressBack(),
  ]) {
    await phone.tap('Play');
    assert.equal(telephony.isProximityEnabled, true);
    // Some of these return nothing and some may return a promise; `await` accepts both.
    await interrupt();
    await phone.until('the sensor to be released', () => !telephony.isProximityEnabled);
    // Undoes the switch to the background, so that the next round starts with the app in front.
    lifecycle.setState('active');
    await phone.idle();
  }
});

phoneTest(
  'the improved dialer offers recent numbers and the clipboard',
  { flags: ['omob.dialer.improved.enabled'] },
  async (phone) => {
    // Called for its fetches, which bring timelines into the app; the returned id is not needed.
    await voicemail(phone);
    phone.device.otherApps.copy('503.555.0199');
    await phone.open(Modals.NEW_PHONE_CALL);
    await phone.find('Phone - Dialer - Recent');
    await phone.tap('phone-dialing:clipboard');
    await phone.find('(503) 555-0199');
    await phone.tap('Search');
    await phone.type('Search by name', 'Adele');
    await phone.find(/Adele \w/);
  },
);

phoneTest('a line without a confirmed number asks for one, and places no call', async (phone) => {
  bakeryOf(phone).line.trustedNumbers = [];
  phone.start();
  await phone.find('testid-tasks-tab-id');
  // The tab can be on screen before the new line details are in the store, so the call waits for
  // them. While there is no `phoneAccount` the comparison is undefined === 0, which is false, and
  // the wait goes on.
  await phone.until(
    'the changed line',
    () => phone.store.getState().session.phoneAccount?.trustedNumbers?.length === 0,
  );
  await call(phone, { phoneNumber: '5035550199' });
  await phone.reach(Modals.TRUSTED_NUMBER_SETUP);
  assert.deepEqual([intents(phone), requests(phone, 'createOutboundCallRoute')], [[], []]);
});

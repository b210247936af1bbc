/*
 * Checks what becomes of typed text when a form is left by a flick, the back key or a header
 * button. The tests open a form, type, leave it, and then look at the route, the form or the
 * service's records. Those records are held by reference from before the edit, so a save shows up
 * in them without asking the service again.
 */
import assert from 'node:assert/strict';
import { Modals, RouteNames } from '../src/navigation/routes.ts';
import type { Phone } from './harness/Phone.ts';
import { phoneTest } from './harness/phoneTest.ts';

const bakeryOf = (phone: Phone) => phone.service.state.accounts.get('harborbakery')!;
/**
 * An input without text doesn't match, because an empty string is falsy.
 */
const titleField = (phone: Phone) =>
  phone.find(({ name, props }) => name === 'AndroidTextInput' && props.text);

phoneTest('a downward flick closes a form, but asks first if something was typed', async (phone) => {
  const flick = async () => {
    phone.device.gestures.flickDown();
    await phone.idle();
  };
  const start = phone.route!;
  await phone.open(Modals.EDIT_TASK);
  await flick();
  await phone.reach(start);

  await phone.open(Modals.EDIT_TASK);
  await phone.type('Task', 'Order flour');
  await flick();
  await phone.tap('Go back');
  // Staying must keep the text, and the next flick must ask again.
  assert.equal((await titleField(phone)).props.text, 'Order flour');
  await flick();
  await phone.tap('Leave and discard');
  await phone.reach(start);

  await phone.open(Modals.EDIT_TASK);
  await phone.type('Task', 'Order flour');
  // Cancel asks nothing, even with text typed: the start is awaited right after it.
  await phone.tap('Cancel');
  await phone.reach(start);
});

phoneTest("the back key saves what the header's arrow saves", async (phone) => {
  const { greetings, line } = bakeryOf(phone);
  greetings.push({ id: '77', name: 'Summer', path: '/media/greeting.m4a' });
  const [number] = line.details!.callForwardingNumbers;
  const [trusted] = line.trustedNumbers;

  // The screen gets a copy, so writing to its parameters cannot change the `number` that is
  // awaited below.
  await phone.open(RouteNames.EDIT_CALL_FORWARDING, { callForwardingNumber: { ...number } });
  await phone.type('update-call-forwarding-number', '5035550188');
  // The tab bar is hidden while the keyboard is up.
  phone.device.keyboard.hide();
  // Changing tabs with an unsaved number asks first. Staying leaves the edit in place for the back
  // key to save.
  await phone.tap('testid-more-tab-id');
  await phone.tap('Go back');
  await phone.pressBack();
  // The service keeps the number formatted, so 5035550188 is recognised by its ending, 555-0188.
  await phone.until('the forwarding number', () => number.phoneNumber.endsWith('555-0188'));

  await phone.open(RouteNames.TRUSTED_NUMBER_MANAGEMENT, { trustedNumberId: trusted.id });
  await phone.type('update-call-forwarding-name', 'Van');
  await phone.pressBack();
  await phone.until("the trusted number's name", () => trusted.name === 'Van');

  await phone.open(RouteNames.VOICEMAIL_GREETING, {
    isEditing: true,
    voicemailGreetingId: '77',
    customGreetingLabel: 'Summer',
    voicemailUrl: `${phone.service.url}/media/greeting.m4a`,
  });
  await phone.type('Greeting name', 'Winter');
  await phone.pressBack();
  await phone.until("the greeting's name", () => greetings.at(-1)?.name === 'Winter');
});

phoneTest('a forwarding number at which no phone would ring is not saved', async (phone) => {
  const { line } = bakeryOf(phone);
  const [number] = line.details!.callForwardingNumbers;
  // Taken before any attempt. Comparing `number` with itself at the end would prove nothing.
  const stored = { ...number };
  // The first number has nine digits, one too few; the second is the line's own.
  for (const [typed, objection] of [
    ['503555011', 'Please enter a valid phone number'],
    [line.phoneNumber!, 'Do not enter your Orva Business Line phone number here.'],
  ]) {
    await phone.open(RouteNames.EDIT_CALL_FORWARDING, { callForwardingNumber: { ...stored } });
    await phone.type('update-call-forwarding-number', typed);
    await phone.find(objection);
    // The back key only raises the question here. Going back must show the objection still
    // standing, and the second press leads out.
    await phone.pressBack();
    await phone.tap('Go back');
    await phone.find(objection);
    await phone.pressBack();
    await phone.tap('Leave and discard');
    await phone.reach(RouteNames.SETTINGS);
  }
  assert.deepEqual(number, stored);
});

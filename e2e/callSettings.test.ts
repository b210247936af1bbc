/*
 * Changes the settings of the business line in a browser and checks them at the service, whose
 * state the helpers read directly. Each of the two groups signs in once in its own time zone,
 * since snoozes and business hours are stored in UTC. Tests mostly begin with a reload through
 * openSetting but keep the service's state, so an earlier test's changes remain. Failures are
 * injected for single requests to see whether the app takes a change back, keeps a draft or offers
 * another try.
 */
import assert from 'node:assert/strict';
import { after, afterEach, before, describe, test } from 'node:test';
import type { Page } from 'playwright-core';
import { controlsOf } from './controls.ts';
import { bakeryOf, openSignedIn, type Session } from './harness.ts';
import { drive, press, tab, until, untilStill } from './steps.ts';

let session: Session;
let page: Page;

const { see, text } = controlsOf(() => page);
const greetings = () => bakeryOf(session.service).greetings.map(({ name }) => name);
/**
 * This is the service's live object: a test that assigns to it changes the setting as another
 * device would.
 */
const details = () => bakeryOf(session.service).line.details!;
/**
 * Gives undefined when the chosen id belongs to no greeting, so a comparison with a name fails
 * rather than throws.
 */
const getChosenGreeting = () =>
  bakeryOf(session.service).greetings.find(({ id }) => id === details().voicemailGreetingId)?.name;
const field = (id: string) => page.getByTestId(id).filter({ visible: true });
/**
 * One matching request fails, so repeating the same action afterwards succeeds.
 */
const failNext = (contains: string) => session.service.control.fail({ contains, errorStatus: 500, times: 1 });
/**
 * Screens below the current one can keep their back buttons, so the last visible one is clicked.
 * The pattern accepts "Go back" as well as a label that ends in ", back".
 */
const goBack = () =>
  page
    .getByLabel(/go back|, back$/i)
    .filter({ visible: true })
    .last()
    .click();

async function tap(shown: string | RegExp): Promise<void> {
  await untilStill(page);
  await text(shown).click();
}

/**
 * The time is entered in 24-hour form. Passing Cancel as the answer tests that an entered time is
 * discarded.
 */
async function pickTime(row: string, time: string, answer = 'OK'): Promise<void> {
  await tap(row);
  await page.locator('dialog input').fill(time);
  await page.locator('dialog').getByText(answer).click();
}

/**
 * Registers its hooks in the describe block that calls it, so each group has its own session. The
 * groups run one after the other and can therefore share the two variables.
 */
function signInWith(options: Parameters<typeof openSignedIn>[0]): void {
  before(async () => {
    session = await openSignedIn(options);
    page = session.page;
  });
  afterEach(() => session.service.control.clear());
  after(async () => {
    await session.close();
    assert.deepEqual(session.pageErrors, []);
  });
}

/** From a fresh start, so that each test also sees what the earlier ones left at the service. */
async function openSetting(row?: string): Promise<void> {
  await page.reload();
  await tab(page, 'Settings').click();
  // Without a row the page stays on the Settings tab, where the snooze is found.
  if (!row) return;
  await tap('My business line');
  await tap(row);
}

describe('the call settings west of UTC', () => {
  // Phoenix is 7 hours behind UTC all year, without daylight saving, so the UTC times expected
  // below hold on any date.
  signInWith({ context: { timezoneId: 'America/Phoenix' } });

  test('a number is blocked and unblocked, and a failure is shown', async () => {
    await openSetting('Blocked numbers');
    await tap('Add a number to block');
    await page.getByRole('textbox').fill('5035550123');
    await session.shot('line-blocked');
    await press(page, 'Block');
    await press(page, 'OK');
    await see(/555-0123/);
    failNext('deleteBlockedNumber');
    // The button's name holds the bare digits with the country code, unlike the formatted number
    // in the list.
    await press(page, '15035550123 - Clear');
    await press(page, 'OK');
    await see('Unable to update blocked numbers.');
    await press(page, '15035550123 - Clear');
    await press(page, 'OK');
    await text(/555-0123/).waitFor({ state: 'detached' });
    await goBack();
    await session.shot('line-hub');
    for (const row of ['Caller ID', 'Business line number']) {
      await tap(row);
      await session.shot(`line-${row}`);
      await goBack();
    }
    // The permission is set before the reload in openSetting, so the ringtone screen opens with
    // access to contacts.
    await drive(page, 'permissions', 'set', 'contacts', 'granted');
    await openSetting('Call ringtone');
    await see('Android contacts');
    await session.shot('line-ringtone');
  });

  test('a snooze with its reply lasts over a reload and can be ended', async () => {
    await openSetting();
    await tap('Silence calls and texts');
    await tap('Until tomorrow morning');
    await tap('Edit message');
    await page.getByRole('textbox').fill('Back at eight.');
    await press(page, 'Save');
    await see('Until next Monday');
    await session.shot('line-snooze');
    await page.getByRole('button', { name: 'Done' }).dblclick();
    // Eight in the morning in Phoenix is 15:00 in UTC. The date is left out because it depends on
    // the day of the run.
    assert.match(await until('the snooze', () => details().snoozeEndTime), /T15:00:00\.000Z$/);
    assert.deepEqual(
      [details().autoReply.snooze.active, details().autoReply.snooze.body],
      [true, 'Back at eight.'],
    );

    await openSetting();
    await tap('Calls and texts are silenced');
    await see('Notifications silenced until tomorrow at 8:00 am');
    await tap('Resume notifications now');
    await until('its end', () => !details().snoozeEndTime);
    await see('Silence calls and texts');

    // As a colleague silences it.
    details().snoozeEndTime = new Date(Date.now() + 3_600_000).toISOString();
    // The app has not heard of the change yet and still offers to silence; the screen behind that
    // row must nevertheless show the snooze, which has an hour to go.
    await tap('Silence calls and texts');
    await tap('Resume notifications now');
    await until("the end of the colleague's", () => !details().snoozeEndTime);
  });

  test('business hours are sent in UTC, and a refused change is taken back', async () => {
    await openSetting('Business hours');
    await tap('Off');
    await tap('Weekdays');
    // The canceled 06:00 must leave the start at 08:00, which is the 15:00 UTC expected below.
    await pickTime('Start', '06:00', 'Cancel');
    await pickTime('End', '18:30');
    // 18:30 plus 7 hours is 25:30, so the end is 01:30 on the following day in UTC.
    await until('the hours', () => details().businessHours?.[0]?.endTime === '01:30');
    // Friday's hours therefore begin on weekday 5 and end on 6. The strict comparison also looks
    // at prototypes, so the entry is spread into a plain object; a missing entry becomes an empty
    // one and fails.
    assert.deepEqual(
      { ...details().businessHours?.at(-1) },
      { beginIsoWeekday: 5, beginTime: '15:00', endIsoWeekday: 6, endTime: '01:30' },
    );
    await session.shot('line-hours');

    await openSetting('Business hours');
    await tap('Weekdays (M-F)');
    await tap('Custom');
    await tap('Sunday');
    await pickTime('End', '12:00');
    // Sunday is ISO weekday 7 and comes last; its new end at noon is 19:00 in UTC.
    await until('Sunday', () => details().businessHours?.at(-1)?.endTime === '19:00');
    failNext('updateBusinessHoursSettings');
    await pickTime('End', '13:00');
    await see('Unable to update business hours.');
    // The refused 13:00 has to give way to the last time that the service accepted.
    await see('12:00 pm');
    await goBack();
    await see('08:00 am to 12:00 pm');
    await session.shot('line-hours-custom');
  });

  test('the missed-call reply is switched, and a text that was refused waits in its editor', async () => {
    await openSetting('Call auto-replies');
    await page.getByRole('switch').click();
    await until('the reply', () => details().autoReply.fromCall.active);
    await session.shot('line-replies');
    failNext('enableAutoReply');
    await tap('Missed call auto-reply');
    await page.getByRole('textbox').fill('Closed today.');
    await press(page, 'Save');
    await see('Unable to update auto-reply settings.');
    // The refused text disappears from the settings, yet the editor opened next must still hold
    // it, so that it need not be typed again.
    await text('Closed today.').waitFor({ state: 'detached' });
    await tap('Missed call auto-reply');
    assert.equal(await page.getByRole('textbox').inputValue(), 'Closed today.');
    await session.shot('line-reply-unsaved');
    await press(page, 'Save');
    await see('Closed today.');
    await until('the text', () => details().autoReply.fromCall.body === 'Closed today.');
  });

  test('a forwarding number is added, renamed and deleted', async () => {
    await openSetting('Call routing');
    await session.shot('line-routing');
    await tap('Add numbers');
    // This is the business line's own number, which must not forward to itself.
    await field('call-forwarding-number').fill('5035550142');
    await see(/^Do not enter your Orva Business Line/);
    await session.shot('line-forwarding-add');
    await field('call-forwarding-number').fill('5035550188');
    // A number added twice by the double click would leave three entries after the deletion, where
    // the end of this test expects two.
    await page.getByRole('button', { name: 'Done' }).dblclick();
    await tap('My Phone 3');
    await field('update-call-forwarding-name').fill('Van');
    await session.shot('line-forwarding-edit');
    // The number changes at the service while the editor still shows the old one. Saving the name
    // must not send the old number along, which the assertion on +15035550189 checks.
    details().callForwardingNumbers.at(-1)!.phoneNumber = '+15035550189';
    // Leaving the editor is what saves the name; there is no separate button to press.
    await goBack();
    await until('the name', () => details().callForwardingNumbers.at(-1)?.name === 'Van');
    assert.equal(details().callForwardingNumbers.at(-1)?.phoneNumber, '+15035550189');
    await tap('Van');
    await press(page, 'Delete');
    await press(page, 'Yes, delete');
    await until('the deletion', () => details().callForwardingNumbers.length === 2);
  });

  test('a greeting is recorded, uploaded, renamed and deleted', async () => {
    // Ends with a finished but unsaved recording, so each caller decides on its name and on how it
    // is saved.
    const record = async () => {
      await tap('Add a custom voicemail greeting');
      await press(page, 'Tap to record your voicemail greeting');
      // Matches from (0:01) to (0:09) but not (0:00), so at least a second has been recorded
      // before the stop.
      await see(/^\(0:0[1-9]\)$/);
      await press(page, 'Stop');
      await see('Re-record');
    };
    await openSetting('Voicemail greetings');
    await tap('Add a custom voicemail greeting');
    await press(page, 'Tap to record your voicemail greeting');
    await press(page, 'Don’t allow');
    await see('Android Settings');
    await drive(page, 'permissions', 'set', 'microphone', 'granted');

    await openSetting('Voicemail greetings');
    await record();
    // The delay leaves time to see the greeting listed while its upload is still running; after
    // 1.5 seconds it fails, and the rule is used up for the retry.
    session.service.control.fail({ path: '/obl/accounts', status: 500, delayMs: 1500, times: 1 });
    await press(page, 'Save');
    await see('Custom greeting 1');
    await see(/^Error encountered when attempting/);
    await session.shot('line-greeting-failed');
    await press(page, 'Try again');
    await until('the upload', () => greetings().includes('Custom greeting 1'));

    await record();
    await press(page, 'Play');
    await session.shot('line-greeting-new');
    // A name made of nothing but a space must not be savable.
    await page.getByRole('textbox').fill(' ');
    assert.ok(await page.getByRole('button', { name: 'Save' }).isDisabled());
    await page.getByRole('textbox').fill('Holidays');
    await page.getByRole('button', { name: 'Save' }).dblclick();
    // A newly saved greeting also becomes the chosen one, without a tap on its radio button.
    await until('the choice', () => getChosenGreeting() === 'Holidays');

    await openSetting('Voicemail greetings');
    await page.getByRole('radio', { name: 'Use Holidays', checked: true }).waitFor();
    await session.shot('line-greetings');
    await tap('Holidays');
    await page.getByRole('textbox').fill('Winter');
    await goBack();
    await tap('Winter');
    await session.shot('line-greeting-edit');
    await press(page, 'More options');
    await tap('Delete');
    // The deleted greeting was the chosen one, so the choice has to fall back to the default.
    await page.getByRole('radio', { name: 'Use Default greeting', checked: true }).waitFor();
    await text('Winter').waitFor({ state: 'detached' });
    // The exact list shows that the double click uploaded no second copy and that the greeting
    // from the retry has survived.
    assert.deepEqual(greetings(), ['Default greeting', 'Custom greeting 1']);
  });

  test("the line's greeting is kept although this phone has never listed it", async () => {
    bakeryOf(session.service).greetings.push({ id: '77', name: 'Summer', path: '/media/greeting.m4a' });
    details().voicemailGreetingId = '77';
    // The chosen id 77 reaches the app a second before the list that contains it. Until then the
    // id looks unknown, and the app must not replace it with the default.
    session.service.control.fail({ contains: 'voicemailGreetings', delayMs: 1000 });
    await openSetting('Voicemail greetings');
    await page.getByRole('radio', { name: 'Use Summer', checked: true }).waitFor();
    assert.equal(details().voicemailGreetingId, '77');
  });

  test('the verification form keeps its draft, and each submission shows its outcome', async () => {
    // The reload makes the app fetch the current status before the link opens the screen.
    const openStatus = async () => {
      await openSetting();
      await drive(page, 'linking', 'open', 'orva://outbound-caller-id');
    };
    await openStatus();
    await tap('Verify your business to enable');
    for (const [select, option] of [
      ['Business type', 'Partnership'],
      ['Industry', 'Banking'],
      ['Business registration ID type', 'Business License (EIN)'],
    ]) {
      await untilStill(page);
      await press(page, select);
      await tap(option);
      // An open dialog would cover the next select, so its removal is awaited before the loop goes
      // on.
      await page.getByRole('dialog').waitFor({ state: 'detached' });
    }
    await field('Caller Verification-Registered number').fill('012345678');
    await field('Caller Verification-URL').fill('harborbakery.com');
    await field('Caller Verification-Phone}').fill('5035550177');
    await session.shot('line-verification-form');
    await goBack();
    await see('Form saved as a Draft');
    await tap('Form started');
    // The draft returns with the number as the form formats it: 012345678 has become 01-2345678.
    assert.equal(await field('Caller Verification-Registered number').inputValue(), '01-2345678');

    failNext('createShakenStirRequest');
    await press(page, 'Submit');
    await page.getByRole('alertdialog').getByText('Error submitting business verification form').waitFor();
    await press(page, 'OK');
    // The form is submitted again as it stands, so the failed attempt must not have emptied it.
    await press(page, 'Submit');
    await see('Ok, got it');
    await session.shot('line-verification-sent');
    await tap('Ok, got it');
    await see('In review...');

    for (const [status, shown] of [
      ['twilio-approved', 'Verified'],
      ['twilio-rejected', 'Form returned as insufficient.'],
    ]) {
      // The decision is written straight into the service. The profiles are a JSON string keyed by
      // business, while shakenStir is a plain object.
      details().trustHub = {
        businessProfiles: JSON.stringify({ BU1001: { status } }),
        shakenStir: { status },
      };
      await openStatus();
      await see(shown);
      await session.shot(`line-${status}`);
    }
  });
});

describe('the call settings east of UTC, in the new navigation', () => {
  signInWith({
    context: { timezoneId: 'Asia/Tokyo' },
    flags: ['omob.8809.new.bottom.nav', 'omob.8772.pipeline.webview'],
  });

  test('the snooze leads to the business hours, which begin on Sunday in UTC', async () => {
    await tab(page, 'More').click();
    await tap('Silence calls and texts');
    await tap('Set an Availability Schedule');
    await tap('Off');
    await tap('Every day');
    const first = await until('the hours', () => details().businessHours?.[0]);
    // Tokyo is 9 hours ahead, so Monday from 8:00 to 22:00 runs from Sunday 23:00 to Monday 13:00
    // in UTC. The first entry therefore begins on weekday 7 and ends on 1.
    assert.deepEqual(
      { ...first },
      { beginIsoWeekday: 7, beginTime: '23:00', endIsoWeekday: 1, endTime: '13:00' },
    );
    // The screen must still show the local start, not the 23:00 that was sent.
    await see('8:00 am');
  });
});

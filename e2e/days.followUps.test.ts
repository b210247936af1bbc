/*
 * Drives the app through a day of follow-ups with one contact, who is put into the service before
 * sign-in. The tests operate the screens through helpers bound to the shared `page`, then read the
 * service's own records to see what has really arrived. They build on each other's results: the
 * second test counts the call of the first, and the third takes the second text sent to her. They
 * therefore need their given order and can't run alone.
 */
import assert from 'node:assert/strict';
import { after, before, test } from 'node:test';
import type { Page } from 'playwright-core';
import { toDigits } from '../service/modules/conversations/conversations.ts';
import { NEW_CUSTOMER } from '../service/modules/conversations/sampleConversations.ts';
import { Modals, RouteNames } from '../src/navigation/routes.ts';
import { controlsOf } from './controls.ts';
import { bakeryOf, openSignedIn, type Session } from './harness.ts';
import { ABBY, addAbby, textsSentTo } from './serviceRecords.ts';
import { dispatch, press, reach, tab, until, untilStill } from './steps.ts';
import { workflowsOf } from './workflows.ts';

// One day, in order: each test goes on from the screen that the one before has left.

const BOOKING_LINK = /https:\/\/\S+\/harborbakery-cake-tasting/;

let session: Session;
let page: Page;

/**
 * The helpers get a function instead of the page itself, because `page` has no value until
 * `before` has run, which is after this line.
 */
const { button, chooseInSheet, emailBody, goBack, input, see, sheet, tap, textWith } = controlsOf(() => page);
const { activityCard, addTask, conversationRow, openRecord, openTab, sendText, taskRow } = workflowsOf(
  () => page,
);
const bakery = () => bakeryOf(session.service);
/**
 * Gives undefined, not 0, as long as the service has no conversation under her number.
 */
const countCalls = () =>
  bakery()
    .conversations.get(ABBY.number)
    ?.elements.filter(({ type }) => type === 'call_log').length;
/**
 * `find` gives undefined until an e-mail with this part in its subject has arrived, which keeps
 * the wait going. The first match is the result, so the part must tell the e-mails of the day
 * apart.
 */
const emailWith = (part: string) =>
  until('the e-mail', () => bakery().emails.find(({ subject }) => subject?.includes(part)));

/**
 * Takes a call that is already being placed to its end and closes the screen that follows it. Her
 * name on that screen shows that the call was matched to her contact, whether it began on her
 * record or in a task's row.
 */
async function endCall(): Promise<void> {
  await press(page, 'Answer');
  await press(page, 'Hang up');
  await reach(page, Modals.POST_CALL);
  await see(ABBY.name);
  await press(page, 'Cancel');
}

/**
 * Stops in the open composer, with the recipient still to be filled in. `way` is the text of the
 * option in the sheet, 'via text' or 'via email'.
 */
async function openInvitation(way: string): Promise<void> {
  await tab(page, 'Appointments').click();
  await tab(page, 'Invite').click();
  await tap('Cake tasting | 60 min');
  await chooseInSheet(way);
}

before(async () => {
  session = await openSignedIn({ size: 5, prepare: (service) => addAbby(bakeryOf(service)) });
  page = session.page;
  for (const type of ['APP_FTU_CALL_ENABLED', 'APP_FTU_APPOINTMENTS']) await dispatch(page, { type });
});
after(async () => {
  // Closing comes before the check, so page errors that fail the run don't leave the session open.
  await session.close();
  assert.deepEqual(session.pageErrors, []);
});

test('a call, a text and an e-mail from a record each appear in its feed', async () => {
  await openRecord(ABBY.name);
  await see('No activity... yet');
  await press(page, 'Call');
  await press(page, 'Allow');
  await endCall();
  await activityCard('calls', 'Outgoing call').waitFor();

  await press(page, 'Text');
  await sendText('Good to hear from you');
  // A length of 0 counts as not yet, so this ends with the first text.
  await until('the text', () => textsSentTo(bakery(), ABBY.number).length);
  await reach(page, Modals.CONVERSATION);
  await goBack();
  await activityCard('messages', 'Good to hear from you').waitFor();

  // The composer closes before the service has the e-mail.
  session.service.control.fail({ contains: 'Our prices', delayMs: 1500 });
  await press(page, 'Email');
  await input('Subject').fill('Our prices');
  await emailBody().pressSequentially('As promised');
  await press(page, 'Send');
  await activityCard('emails', 'Our prices').waitFor();
  assert.equal((await emailWith('Our prices')).sentToAddress, ABBY.email);
});

test("a call from a task's row reaches its contact, and the row is still open afterwards", async () => {
  await addTask('Call Abby');
  await openTab('Tasks', RouteNames.TASKS);
  await taskRow('Call Abby').click();
  await button(/Place call/).click();
  await endCall();
  // One call is from the first test and one from this row. The count is read once, without a wait,
  // so the entry must be there when `endCall` returns.
  assert.equal(countCalls(), 2);
  await reach(page, RouteNames.TASKS);
  await button(/Place call/).waitFor();
});

test('an invitation with the booking link goes out by text and by e-mail', async () => {
  await openInvitation('via text');
  await page.getByLabel('to', { exact: true }).fill('Abby');
  await textWith('555-0771').click();
  await press(page, 'Send');
  // Index 1 is her second text, because index 0 is the one from the first test. Until it exists
  // the value is undefined and the wait goes on.
  assert.match(await until('the invitation', () => textsSentTo(bakery(), ABBY.number)[1]), BOOKING_LINK);
  await reach(page, Modals.CONVERSATION);
  await goBack();

  await openInvitation('via email');
  await emailBody().getByText(BOOKING_LINK).waitFor();
  await input('To:').fill('abby');
  await textWith(ABBY.email).click();
  await press(page, 'Send');
  const { htmlContent, sentToAddress } = await emailWith('Pick a time');
  assert.equal(sentToAddress, ABBY.email);
  // The service keeps the body in Base64, so it is decoded before the link is looked for.
  assert.match(atob(htmlContent!), BOOKING_LINK);
});

test("a stranger's number is merged into her contact, which keeps its own", async () => {
  await openTab('Comms', RouteNames.COMMUNICATION);
  await conversationRow('(503) 555-0231').click();
  await press(page, 'Add new contact');
  await chooseInSheet('Merge to existing contact');
  await sheet().getByText(ABBY.name).click();
  await see('Edit contact');
  await untilStill(page);
  await press(page, 'Save');
  await button(`AA ${ABBY.name}`).waitFor();
  const abby = () => bakery().contacts.get(ABBY.id)!;
  // Differing times are the sign that the merge has reached the service. `abby` looks the record
  // up at each call, so the wait also notices when the object in the map is replaced.
  await until('the upload', () => abby().lastUpdated !== abby().dateCreated);
  const { emailAddresses, phoneNumbers } = abby();
  // The order counts: her own number stays first and the merged one follows. The numbers are
  // compared as digits, so their formatting doesn't matter.
  assert.deepEqual(
    [phoneNumbers?.map(({ number }) => toDigits(number)), emailAddresses?.map(({ email }) => email)],
    [[ABBY.number, NEW_CUSTOMER], [ABBY.email]],
  );
});

/*
 * Turns an unknown caller into a complete customer record within one day: missed call, voicemail,
 * contact, tag, appointment, note and task. The service plays the incoming events, and taps on
 * their notifications bring the app to the right screen; from there each step goes on where the
 * last one ended. The final test leaves the screens aside and compares what the service has stored
 * with one expected object, so a duplicate or a record under the wrong contact fails there.
 */
import assert from 'node:assert/strict';
import { after, before, test } from 'node:test';
import type { Page } from 'playwright-core';
import { Modals, RouteNames } from '../src/navigation/routes.ts';
import { controlsOf } from './controls.ts';
import { bakeryOf, openSignedIn, type Session } from './harness.ts';
import { contactsNamed, notesOf, tagsOf, tasksTitled } from './serviceRecords.ts';
import { drive, press, reach, until, untilStill } from './steps.ts';
import { workflowsOf } from './workflows.ts';

// One day, in order: each test goes on from the screen that the one before has left.

const CALLER = '15035550388';
const EMAIL = 'priya@example.com';

let session: Session;
let page: Page;

const { button, chooseInSheet, goBack, input, see, seeSnackbar, tap, tapNotification } = controlsOf(
  () => page,
);
const {
  activityCard,
  addNote,
  addTask,
  chooseFromRecordMenu,
  conversationRow,
  openTab,
  showNextMonth,
  taskRow,
  toggleTag,
} = workflowsOf(() => page);
const bakery = () => bakeryOf(session.service);
/**
 * Undefined until the service has the contact, so the function itself can serve as the condition
 * of a wait. Later calls read the record as it is then.
 */
const priya = () => contactsNamed(bakery(), 'Priya')[0];

before(async () => {
  session = await openSignedIn({ size: 8 });
  page = session.page;
  // The first test closes the app and needs a push to start it again, so the registration can't be
  // left until later.
  await until('the registration', () => bakery().pushTokens.size);
});
after(async () => {
  await session.close();
  assert.deepEqual(session.pageErrors, []);
});

test("a stranger's missed call starts the closed app, and the push of her voicemail leads to its player", async () => {
  await drive(page, 'notifications', 'closeApp');
  session.service.play('A call is missed', { from: CALLER });
  // The tap makes the closed app load, so the listener has to be in place first. `Promise.all`
  // calls its entries in order and then waits for both.
  await Promise.all([page.waitForEvent('load'), tapNotification('Missed call')]);
  await conversationRow('(503) 555-0388').waitFor();

  session.service.play('A voicemail is left', { from: CALLER });
  await tapNotification('Voicemail');
  await reach(page, Modals.CONVERSATION);
  await see(/^You missed a call from/);
  await see(/too late to order a cake/);
  await press(page, 'Play');
  // With no sound in the list, `sound` is undefined and the comparison is false. The wait
  // therefore ends only when a sound exists and has moved on from position 0.
  await until('the playback', async () => {
    const [sound] = await drive<{ position: number }[]>(page, 'sound', 'list');
    return sound?.position > 0;
  });
  // The conversation counts as read when its read time is not before the creation of its last
  // element. The `at(-1)!` needs at least one element, which the missed call and the voicemail
  // provide.
  await until('the read mark', () => {
    const { elements, readTime } = bakery().conversations.get(CALLER)!;
    return readTime >= elements.at(-1)!.createTime;
  });
});

test('she is added from the conversation, which then has her name and leads to her record', async () => {
  await press(page, 'Add new contact');
  await chooseInSheet('Create new contact');
  await press(page, 'Try it out');
  await input('First name').fill('Priya');
  await press(page, 'Save');
  await see('Priya left you a voicemail');
  await until('the upload', priya);

  await button('P Priya').click();
  await press(page, 'View');
  await activityCard('calls', 'Voicemail').waitFor();
});

test('she is tagged, after the tips about tags', async () => {
  await chooseFromRecordMenu('Add a tag');
  await see('Tagging tips');
  await press(page, 'Done');
  await toggleTag('Wedding');
  await seeSnackbar('Tags updated');
});

test('a booking first asks for her e-mail address', async () => {
  await chooseFromRecordMenu('Book appointment');
  // She was saved with only a first name typed in, so the booking stops at a snackbar, and its
  // button leads to the field for the address.
  await page.getByTestId('snackbar').getByRole('button').click();
  await input('Email').fill(EMAIL);
  await press(page, 'Save');
  // After the save the booking continues with the choice of a type, without a second visit to the
  // menu.
  await reach(page, Modals.APPOINTMENTS_BOOK_TYPE);
  await tap(/^Cake tasting/);
  await press(page, 'Next');
  await showNextMonth();
  await page.getByTestId('booking-slot').first().click();
  // Confirm is pressed only when the screen has come to rest after the choice of a slot.
  await untilStill(page);
  await press(page, 'Confirm');
  await seeSnackbar('Cake tasting with Priya is scheduled.');
  await reach(page, RouteNames.CONTACT_APPOINTMENTS);
  // Leaves the list of appointments, because the next test adds its note and task from her record.
  await goBack();
});

test('with a note and a task, her record shows the whole day', async () => {
  await addNote('Three tiers, no nuts');
  await addTask('Send Priya the flavours');
  // The cards are awaited one by one, so their order in the feed is not checked.
  await activityCard('tasks', 'Send Priya the flavours').waitFor();
  await activityCard('notes', 'Three tiers, no nuts').waitFor();
  await activityCard('appointments', 'Cake tasting').waitFor();
  await activityCard('tags', 'Wedding').waitFor();
  await session.shot('day-missed-call');
  await openTab('Tasks', RouteNames.TASKS);
  await taskRow('Send Priya the flavours').waitFor();
});

test('the service has each record once, and all belong to her', async () => {
  // The address was saved during the booking, but the comparison below reads the service just
  // once. Both undefined and a length of 0 keep this waiting.
  await until('the upload of her address', () => priya().emailAddresses?.length);
  const { id, emailAddresses, phoneNumbers } = priya();
  // Selected by her id, so appointments of other contacts don't count.
  const appointments = [...bakery().appointments.values()].filter(({ contactId }) => contactId === id);
  // One object for everything means that a failure shows all differences together. Her number is
  // expected in its formatted form, although the conversation has it as plain digits, and a task
  // without a contact would give undefined in place of her id.
  assert.deepEqual(
    {
      contacts: contactsNamed(bakery(), 'Priya').length,
      numbers: phoneNumbers?.map(({ number }) => number),
      emails: emailAddresses?.map(({ email }) => email),
      tags: tagsOf(bakery(), id),
      invited: appointments.map(({ attendees }) => attendees?.[0].email),
      notes: notesOf(bakery(), id),
      taskContacts: tasksTitled(bakery(), 'Send Priya the flavours').map(({ contact }) => contact?.id),
    },
    {
      contacts: 1,
      numbers: ['+1 (503) 555-0388'],
      emails: [EMAIL],
      tags: ['Wedding'],
      invited: [EMAIL],
      notes: ['Three tiers, no nuts'],
      taskContacts: [id],
    },
  );
});

/*
 * Drives the notes screens of one signed-in session and compares what the page shows with the
 * notes that the service holds. The tests share that session and run in order: the note that the
 * save test adds is the one that the deletion test removes, and the edit test relies on a change
 * made to the records at the start. Locators are built afresh for each use, while atService reads
 * the service's side. Faults are injected through the service's control and cleared after each
 * test.
 */
import assert from 'node:assert/strict';
import { after, afterEach, before, test } from 'node:test';
import type { Page } from 'playwright-core';
import { bakeryOf, openSignedIn, type Session } from './harness.ts';
import { dispatch, press, readRows, until } from './steps.ts';

let session: Session;
let page: Page;

/**
 * A function, because page is unset until the before hook has run. The visible filter passes over
 * matching rows that are in the document but hidden.
 */
const row = (text: string) => page.getByTestId('Expand Note Item').filter({ hasText: text, visible: true });
const input = () => page.getByTestId('Add note Input Filed');
/**
 * Returns the whole list, not the first match, so that a test can count duplicates as well as
 * absence.
 */
const atService = (body: string) =>
  [...bakeryOf(session.service).notes.values()].filter((note) => note.body === body);

/** From the list through the record of the sample contact at that position. */
async function openNotes(position: number): Promise<void> {
  // Positions follow the order of the service's records, which needn't be the order on the screen.
  // A position past the end makes the destructuring throw.
  const { givenName, familyName } = [...bakeryOf(session.service).contacts.values()][position];
  await page.getByTestId('contacts bottom tab').click();
  await page.getByTestId(`${givenName} ${familyName}`).click();
  await page.getByText('Notes', { exact: true }).filter({ visible: true }).click();
}

before(async () => {
  session = await openSignedIn({
    size: 8,
    // Each note gets a title, so the edit test can tell that saving a new body leaves the title
    // alone.
    prepare: (service) => {
      for (const note of bakeryOf(service).notes.values()) note.title = 'Titled on the web';
    },
  });
  page = session.page;
  await openNotes(0);
});
// A test that fails halfway would otherwise leave its fault in force for the next one.
afterEach(() => session.service.control.clear());
after(async () => {
  await session.close();
  assert.deepEqual(session.pageErrors, []);
});

test('a long note expands and opens in full, with its links', async () => {
  await row('Wedding cake').waitFor();
  await session.shot('notes');
  await row('Wedding cake').click();
  await page
    .getByText(/^Created by Maya/)
    .filter({ visible: true })
    .first()
    .waitFor();
  await session.shot('notes-expanded');
  await press(page, 'More');
  await page.getByRole('link', { name: 'events@example.com' }).waitFor();
  await session.shot('note-details');
  await press(page, 'Go back');
});

test('notes that another contact has replaced come back where they are shown', async () => {
  const [, { id: otherId }] = bakeryOf(session.service).contacts.values();
  // The phone's Notes table then holds the other contact's rows instead. Waiting for exactly one
  // row works because that contact has a single note.
  const replace = async () => {
    await dispatch(page, { type: 'FETCH_NOTES', contact: { contactId: otherId } });
    await until('The replacement', async () => (await readRows(page, 'Notes')).length === 1);
  };
  await replace();
  await row('Wedding cake').click();
  await press(page, 'More');
  const link = page.getByRole('link', { name: 'events@example.com' });
  await link.waitFor();
  await replace();
  // The link has to go first. Otherwise the wait below could be met by the link from before the
  // replacement, and nothing would show that the note came back.
  await link.waitFor({ state: 'detached' });
  await link.waitFor();
  await press(page, 'Edit');
  assert.match(await input().inputValue(), /^Wedding cake/);
  await press(page, 'Cancel');
  await press(page, 'Go back');
  await row('Wedding cake').waitFor();
});

test('a note survives each failed save, and a double tap stores it once', async () => {
  const text = 'Wants an invoice by post';
  const failure = page.getByText("This note couldn't be added. Please try again.");
  await press(page, 'Add a note');
  await input().fill(text);
  // One save is answered with an error and the other gets no answer; the typed text has to survive
  // both.
  for (const fault of [{ errorStatus: 500 }, { drop: true }]) {
    session.service.control.fail({ contains: 'UpdateOrCreateNote', ...fault });
    await press(page, 'Save');
    await failure.waitFor();
    assert.equal(await input().inputValue(), text);
    // The message must be gone before the next round, or that round's wait would be met by the old
    // one.
    await failure.waitFor({ state: 'hidden' });
    session.service.control.clear();
  }
  await page.getByRole('button', { name: 'Save' }).dblclick();
  await row(text).waitFor();
  assert.equal(atService(text).length, 1);
});

test('a refused deletion is reported, and one whose response was lost is not', async () => {
  const remove = async (text: string) => {
    // The text goes into the expression unescaped, so it must hold no special characters. The s
    // flag lets the dot cross line breaks in a note. A dispatched event skips Playwright's checks
    // that the button can be seen and reached.
    await page.getByRole('button', { name: new RegExp(`^${text}.*-delete$`, 's') }).dispatchEvent('click');
    await page.getByRole('alertdialog').getByRole('button', { name: 'Delete' }).click();
  };
  const failure = page.getByText("This note couldn't be deleted. Please try again.");
  session.service.control.fail({ contains: 'DeleteNote', errorStatus: 500, times: 1 });
  await remove('Wants an invoice');
  await failure.waitFor();
  await failure.waitFor({ state: 'hidden' });
  // The response is lost this time, so the row has to go without a message. The first message was
  // awaited until hidden, so the count below can't include it.
  session.service.control.fail({ contains: 'DeleteNote', loseAnswer: true, times: 1 });
  await remove('Wants an invoice');
  await row('Wants an invoice').waitFor({ state: 'detached' });
  assert.equal(await failure.count(), 0);
});

test('a note is edited and deleted', async () => {
  await row('Guest count').click();
  await row('Guest count').getByText('Edit', { exact: true }).click();
  await input().fill('Ninety guests');
  await session.shot('note-editor');
  await press(page, 'Save');
  await row('Ninety guests').click();
  await page.getByText(/^Modified by Maya/).waitFor();
  assert.equal(atService('Ninety guests')[0].title, 'Titled on the web');
  await row('Ninety guests').getByText('Edit', { exact: true }).click();
  await page.getByText('Delete note').click();
  await page.getByRole('alertdialog').getByRole('button', { name: 'Delete' }).click();
  await until('The deletion', () => atService('Ninety guests').length === 0);
  // Seeing another row first proves that the list is back; on a different screen the deleted row
  // would be absent anyway.
  await row('Wedding cake').waitFor();
  await row('Ninety guests').waitFor({ state: 'detached' });
});

test('the list leads back to the record once its last note is gone', async () => {
  await openNotes(1);
  await page.getByRole('button', { name: /^Allergic.*-delete$/ }).dispatchEvent('click');
  await page.getByRole('alertdialog').getByRole('button', { name: 'Delete' }).click();
  // The button belongs to the list, so its disappearance shows that the app has left it.
  await page.getByRole('button', { name: 'Add a note' }).waitFor({ state: 'hidden' });
});

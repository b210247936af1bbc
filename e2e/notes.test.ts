import assert from 'node:assert/strict';
import { after, afterEach, before, test } from 'node:test';
import type { Page } from 'playwright-core';
import { bakeryOf, openSignedIn, type Session } from './harness.ts';
import { press, until } from './steps.ts';

let session: Session;
let page: Page;

const row = (text: string) => page.getByTestId('Expand Note Item').filter({ hasText: text, visible: true });
const input = () => page.getByRole('textbox', { name: 'Add note Input Filed' });
const atService = (body: string) =>
  [...bakeryOf(session.service).notes.values()].filter((note) => note.body === body);

/** From the list through the record of the sample contact at that position. */
async function openNotes(position: number): Promise<void> {
  const { givenName, familyName } = [...bakeryOf(session.service).contacts.values()][position];
  await page.getByTestId('contacts bottom tab').click();
  await page.getByTestId(`${givenName} ${familyName}`).click();
  await page.getByText('Notes', { exact: true }).filter({ visible: true }).click();
}

before(async () => {
  session = await openSignedIn({ size: 8 });
  page = session.page;
  await openNotes(0);
});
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

test('a note survives each failed save, and a double tap stores it once', async () => {
  const text = 'Wants an invoice by post';
  const failure = page.getByText("This note couldn't be added. Please try again.");
  await press(page, 'Add a note');
  await input().fill(text);
  for (const fault of [{ errorStatus: 500 }, { drop: true }]) {
    session.service.control.fail({ contains: 'UpdateOrCreateNote', ...fault });
    await press(page, 'Save');
    await failure.waitFor();
    assert.equal(await input().inputValue(), text);
    await failure.waitFor({ state: 'hidden' });
    session.service.control.clear();
  }
  await page.getByRole('button', { name: 'Save' }).dblclick();
  await row(text).waitFor();
  assert.equal(atService(text).length, 1);
});

test('a note is edited and deleted', async () => {
  await row('Guest count').click();
  await row('Guest count').getByText('Edit', { exact: true }).click();
  await input().fill('Ninety guests');
  await session.shot('note-editor');
  await press(page, 'Save');
  await row('Ninety guests').click();
  await page.getByText(/^Modified by Maya/).waitFor();
  await row('Ninety guests').getByText('Edit', { exact: true }).click();
  await page.getByText('Delete note').click();
  await page.getByRole('alertdialog').getByRole('button', { name: 'Delete' }).click();
  await until('The deletion', () => atService('Ninety guests').length === 0);
  await row('Wedding cake').waitFor();
  await row('Ninety guests').waitFor({ state: 'detached' });
});

test('the list leads back to the record once its last note is gone', async () => {
  await openNotes(1);
  await page.getByRole('button', { name: /^Allergic.*-delete$/ }).dispatchEvent('click');
  await page.getByRole('alertdialog').getByRole('button', { name: 'Delete' }).click();
  await page.getByRole('button', { name: 'Add a note' }).waitFor({ state: 'hidden' });
});

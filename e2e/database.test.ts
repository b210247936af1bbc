/*
 * Damages the app's local database in the browser's private file system and checks that the app
 * notices and offers a way on. Both tests go the same way: the app creates its database, leaveApp
 * moves the page off it, damageFile overwrites a part, and the app is loaded again to show its
 * notice. The order matters, because the file must not be in use while it is written.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { open, openSignedIn } from './harness.ts';
import { tab } from './steps.ts';

const notice = (page: Page) => page.getByTestId('database-notice');

/** Writes over a part of the local database, as a broken disk would. No tab may have it open. */
async function damageFile(page: Page, part: 'beginning' | 'end'): Promise<void> {
  const damaged = await page.evaluate(async (damagedPart) => {
    const root = await navigator.storage.getDirectory();
    const folder = await root.getDirectoryHandle('expo-sqlite');
    let count = 0;
    for await (const handle of folder.values()) {
      const file = handle as FileSystemFileHandle;
      const name = await (await file.getFile()).slice(0, 9).text();
      // The files are told apart by the path stored in their first 9 bytes, not by their own
      // names.
      if (name !== '/orva.db\0') continue;
      const { size } = await file.getFile();
      // The beginning starts at 4096, so the stored path stays intact and bytes up to 12288 are
      // overwritten. The end is the second half: 50000 bytes from 50000 in a file of 100000.
      const [position, length] = damagedPart === 'end' ? [size >> 1, size >> 1] : [4096, 8192];
      // Without keepExistingData the file would start out empty, and the bytes around the damage
      // would be lost.
      const stream = await file.createWritable({ keepExistingData: true });
      await stream.write({ type: 'write', position, data: new Uint8Array(length).fill(7) });
      await stream.close();
      count += 1;
    }
    return count;
  }, part);
  assert.equal(damaged, 1);
}

/** Opens a page of the same origin without the app, which would hold the file. */
async function leaveApp(page: Page, url: string): Promise<void> {
  await page.route('**/bare', (route) => route.fulfill({ contentType: 'text/html', body: '' }));
  await page.goto(`${url}/bare`);
  // Gives the page that was left time to release the file.
  await page.waitForTimeout(500);
}

test('a second tab waits for the first, and a file that cannot be read gives a way on', async () => {
  // The page is not loaded yet, so that the other tab can open the database first.
  const { page, context, service, shot, close } = await open({ goto: false });
  try {
    const first = await context.newPage();
    await first.goto(service.url);
    await first.getByText('Log in').waitFor();
    await page.goto(service.url);
    await notice(page).getByText('Open in another tab').waitFor();
    assert.equal(await notice(first).count(), 0);
    await first.close();
    await notice(page).waitFor({ state: 'detached' });

    await leaveApp(page, service.url);
    await damageFile(page, 'beginning');
    await page.goto(service.url);
    await notice(page).getByText('Can’t open records').waitFor();
    await shot('database-unreadable');
    await notice(page).getByRole('button', { name: 'Start with a new copy' }).click();
    await page.getByRole('alertdialog').getByRole('button', { name: 'Start with a new copy' }).click();
    await notice(page).waitFor({ state: 'detached' });
    await page.reload();
    await page.getByText('Log in').waitFor();
    assert.equal(await notice(page).count(), 0);
  } finally {
    await close();
  }
});

test('damaged pages behind a sound beginning lead to the same recovery', async () => {
  const { page, service, close } = await openSignedIn();
  try {
    // Showing the contacts first makes sure that the database holds data; after the recovery they
    // have to appear again.
    await tab(page, 'Contacts').click();
    await page.getByTestId('Adele Dalton').waitFor();
    await leaveApp(page, service.url);
    await damageFile(page, 'end');
    await page.goto(service.url);
    await notice(page).getByText('Can’t open records').waitFor();
    await notice(page).getByRole('button', { name: 'Start with a new copy' }).click();
    // The file was in use, so the app starts afresh.
    const restart = page.waitForEvent('load');
    await page.getByRole('alertdialog').getByRole('button', { name: 'Start with a new copy' }).click();
    await restart;
    await tab(page, 'Contacts').click();
    await page.getByTestId('Adele Dalton').waitFor();
    assert.equal(await notice(page).count(), 0);
  } finally {
    await close();
  }
});

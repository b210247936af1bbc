import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { open } from './harness.ts';

const notice = (page: Page) => page.getByTestId('database-notice');

/** Writes over the beginning of the local database, as a broken disk would. No tab may have it open. */
async function damageFile(page: Page): Promise<void> {
  const damaged = await page.evaluate(async () => {
    const root = await navigator.storage.getDirectory();
    const folder = await root.getDirectoryHandle('expo-sqlite');
    let count = 0;
    for await (const handle of folder.values()) {
      const file = handle as FileSystemFileHandle;
      const name = await (await file.getFile()).slice(0, 9).text();
      if (name !== '/orva.db\0') continue;
      const stream = await file.createWritable({ keepExistingData: true });
      await stream.write({ type: 'write', position: 4096, data: new Uint8Array(8192).fill(7) });
      await stream.close();
      count += 1;
    }
    return count;
  });
  assert.equal(damaged, 1);
}

test('a second tab waits for the first, and a file that cannot be read gives a way on', async () => {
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

    // A page of the same origin without the app, which would hold the file.
    await page.route('**/bare', (route) => route.fulfill({ contentType: 'text/html', body: '' }));
    await page.goto(`${service.url}/bare`);
    await page.waitForTimeout(500);
    await damageFile(page);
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

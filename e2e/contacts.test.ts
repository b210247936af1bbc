/*
 * Checks that stored contacts survive kills, a reload and time offline without loss or duplicates,
 * by comparing the app's tables with the service. One service and one profile folder last for the
 * whole file, while `launch` replaces `browser`, `connection` and `page` each time. The tests
 * depend on their order: the first leaves a complete copy, the second changes two contacts of it,
 * and the third adds one.
 */
import assert from 'node:assert/strict';
import { spawn, type ChildProcess } from 'node:child_process';
import { existsSync, mkdtempSync, readFileSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { after, before, test } from 'node:test';
import { setTimeout as sleep } from 'node:timers/promises';
import { chromium, type Browser, type Page } from 'playwright-core';
import { buildBundle } from '../scripts/build.ts';
import { findChromium } from '../scripts/chromium.ts';
import { startService, type Service } from '../service/index.ts';
import { bakeryOf } from './harness.ts';
import { dispatch, enterApp, getState, readRows, until, WAIT_LIMIT_MS, type Row } from './steps.ts';

let service: Service;
let folder: string;
let browser: ChildProcess;
let connection: Browser;
let page: Page;

/** A browser process of its own with a folder that outlives it, so that it can be killed like an app. */
async function launch(): Promise<void> {
  // Chromium writes the port it has chosen to this file. A killed browser leaves the file behind,
  // and reading the old one would lead to a port that is gone.
  const portFile = join(folder, 'DevToolsActivePort');
  rmSync(portFile, { force: true });
  const flags = [
    '--headless=new',
    '--no-sandbox',
    '--no-first-run',
    '--disable-gpu',
    '--accept-lang=en-US',
    '--remote-debugging-port=0',
  ];
  // `detached` makes the browser the leader of a process group of its own, which `kill` needs to
  // reach the child processes as well.
  browser = spawn(findChromium(), [...flags, `--user-data-dir=${folder}`, 'about:blank'], {
    stdio: 'ignore',
    detached: true,
  });
  // The file can exist before it is filled; the line break shows that the port, its first line, is
  // complete.
  while (!existsSync(portFile) || !readFileSync(portFile, 'utf8').includes('\n')) await sleep(50);
  const [port] = readFileSync(portFile, 'utf8').split('\n');
  connection = await chromium.connectOverCDP(`http://127.0.0.1:${port}`);
  page = await connection.contexts()[0].newPage();
  page.setDefaultTimeout(WAIT_LIMIT_MS);
  await page.goto(service.url);
}

async function end(stop: () => unknown): Promise<void> {
  // Listens before stopping, since an exit that came earlier would be missed and the wait would
  // never end.
  const hasEnded = new Promise((resolve) => browser.once('exit', resolve));
  await stop();
  await hasEnded;
}

/**
 * The negative pid addresses the whole process group.
 */
const kill = () => end(() => process.kill(-browser.pid!, 'SIGKILL'));
/** Storage is only guaranteed to be on disk after a clean browser exit. */
const close = () => end(async () => (await connection.newBrowserCDPSession()).send('Browser.close'));

const bakery = () => bakeryOf(service);
const getSync = async () => (await getState(page)).contacts.sync;
const count = async (table: string) => (await readRows(page, table)).length;
const contactsNamed = async (givenName: string) =>
  (await readRows(page, 'Contacts')).filter((row) => row.givenName === givenName);

/** The service's ids of all stored contacts, in order. */
const storedIds = async () =>
  (await readRows(page, 'Contacts')).map(({ contactId }) => Number(contactId)).sort((a, b) => a - b);

const isFetched = () =>
  until('The end of the fetch', async () => {
    // The stamp alone is not enough: while the pagination still names a page, null keeps the
    // polling going.
    const sync = await getSync();
    return sync.lastFullSync && !sync.pagination?.page ? sync : null;
  });

const tabs = () => page.getByRole('tab').first().waitFor({ timeout: 60_000 });

before(async () => {
  service = await startService({ port: 0, size: 10_000, staticFolder: buildBundle('web') });
  folder = mkdtempSync(join(tmpdir(), 'orva-contacts-'));
  await launch();
  await enterApp(page);
});
after(async () => {
  // The browser has to be gone before its folder is deleted, or it could still write there.
  await kill();
  await service.close();
  rmSync(folder, { recursive: true, force: true });
});

/** The contact list requests that the service received. */
const pagesAsked = (): Row[] =>
  service.control.requests
    .flatMap(({ body }) => (body.includes('ContactListV2(') ? [JSON.parse(body)].flat() : []))
    .filter(({ query }) => query.includes('ContactListV2('))
    .map(({ variables }) => variables);

const sum = (list: number[]) => list.reduce((total, count) => total + count, 0);

test('an app that is killed again and again while contacts come loses and doubles none', async () => {
  // Holds back every request for contacts by half a second, so that the kills hit a fetch that is
  // under way.
  service.control.fail({ contains: 'ContactListV2(', delayMs: 500 });
  await tabs();
  // A clean exit first, so that the sign-in is on disk before the kills begin.
  await close();
  await launch();
  // The uneven lifetimes place the kills at different points of the fetch, and each start has to
  // go on from what the last one stored.
  for (const lifetime of [300, 1000, 2100, 3300, 4700]) {
    await tabs();
    await sleep(lifetime);
    await kill();
    await launch();
  }
  service.control.clear();
  await isFetched();
  // `storedIds` sorts by number and keeps duplicates, so a lost contact and a doubled one both
  // break the match. The service's map has to be in ascending order of ids for this.
  const expected = [...bakery().contacts.values()];
  assert.deepEqual(
    await storedIds(),
    expected.map(({ id }) => id),
  );
  assert.equal(
    await count('PhoneNumbers'),
    sum(expected.map(({ phoneNumbers }) => phoneNumbers?.length ?? 0)),
  );
  // Contacts can share a company, so distinct ids count: two contacts of one company and a third
  // without any make 1.
  assert.equal(await count('Companies'), new Set(expected.flatMap(({ company }) => company?.id ?? [])).size);
});

test('after a reload they are still there, and only changes are fetched', async () => {
  const [gone, changed] = [...bakery().contacts.keys()];
  bakery().contacts.delete(gone);
  Object.assign(bakery().contacts.get(changed)!, {
    givenName: 'Changed',
    lastUpdated: new Date().toISOString(),
  });
  // The log of requests has to start empty here, because the last assertion expects a single
  // request for contacts.
  service.control.clear();
  await page.reload();
  await tabs();
  await dispatch(page, { type: 'REFRESH_CONTACTS' });
  await until('The change', async () => (await contactsNamed('Changed')).length === 1);
  await until('The deletion', async () => !(await storedIds()).includes(gone));
  assert.deepEqual(await storedIds(), [...bakery().contacts.keys()]);
  // One request with `updatedSince` set means that only changes were asked for, although thousands
  // of contacts are stored.
  assert.deepEqual(
    pagesAsked().map(({ limit, updatedSince }) => [limit, typeof updatedSince]),
    [[20, 'string']],
  );
});

test('a contact written offline reaches the service once when the network is back', async () => {
  await page.context().setOffline(true);
  await dispatch(page, {
    type: 'CREATE_OR_UPDATE_CONTACTS',
    contacts: [{ givenName: 'Offline', phoneNumbers: [{ number: '415 555 0199', field: 'PHONE1' }] }],
  });
  const written = await until('The write', async () => (await contactsNamed('Offline'))[0]);
  assert.equal(written.offlineSyncStatus, 'CREATED');
  await page.context().setOffline(false);
  const sent = await until('The push', async () =>
    (await contactsNamed('Offline')).find((row) => row.offlineSyncStatus === 'SYNCED'),
  );
  await dispatch(page, { type: 'REFRESH_CONTACTS' });
  // Leaves time for a second push, or for a second copy from the refresh, to turn up.
  await sleep(2000);
  const atService = [...bakery().contacts.values()].filter(({ givenName }) => givenName === 'Offline');
  assert.deepEqual(
    atService.map(({ id, phoneNumbers }) => [id, phoneNumbers?.length]),
    [[sent.contactId, 1]],
  );
  // Still the row that was written offline: it has received the service's id and was not replaced
  // or joined by another.
  assert.deepEqual(
    (await contactsNamed('Offline')).map(({ id }) => id),
    [written.id],
  );
});

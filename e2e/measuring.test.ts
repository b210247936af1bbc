import assert from 'node:assert/strict';
import { afterEach, beforeEach, test } from 'node:test';
import { setTimeout as sleep } from 'node:timers/promises';
import type { RootState } from '../src/state/access.ts';
import { open, type Session } from './harness.ts';
import { signIn } from './signIn.ts';

type StoreControls = {
  orvaHost: { store: { dispatch: (action: object) => void; getState: () => RootState } };
};
type Entry = { event?: string; data?: Record<string, unknown> };

let session: Session;

const dispatch = (type: string, fields: object = {}) =>
  session.page.evaluate((sent) => (globalThis as unknown as StoreControls).orvaHost.store.dispatch(sent), {
    type,
    ...fields,
  });

async function received(service: string, isWanted: (entry: Entry) => boolean): Promise<void> {
  const entries = () => (session.service.state.events[service] ?? []) as Entry[];
  for (const end = Date.now() + 10_000; !entries().some(isWanted); await sleep(100))
    assert.ok(Date.now() < end, `${service} got only ${JSON.stringify(entries())}`);
}

beforeEach(async () => {
  session = await open();
});
afterEach(async () => {
  await session.close();
  assert.deepEqual(session.pageErrors, []);
});

async function openContacts(): Promise<void> {
  const { page } = session;
  await page.getByTestId('log-in-button').waitFor();
  await page.evaluate(() => localStorage.setItem('orva.permissions', '{"notifications":"granted"}'));
  await dispatch('PERMISSIONS_PRIMED');
  await signIn(page);
  await page.getByText('Adele Reyes').first().waitFor();
}

test('clicks, views and timings of screens reach their services', async () => {
  await openContacts();
  await received('product-analytics', ({ event }) => event === 'Log in Clicked');
  await received('session-recording', ({ event }) => event === 'Contact List - View Page');

  await dispatch('SYNC_PERFORMANCE_EVENTS');
  await received('vantorel-mobile', ({ data }) => {
    const { screen, timingScreenRenderMs } = data ?? {};
    return screen === 'vantorel.screen.ContactList' && Number(timingScreenRenderMs) > 0;
  });
});

test('a start straight into the tabs reports its first screen, and asks for a review only on the next', async () => {
  const { page, service } = session;
  const isFirstView = ({ event }: Entry) => event === 'Contact List - View Page';
  await openContacts();
  await received('session-recording', isFirstView);
  await dispatch('UPDATE_USAGE_METADATA', { task: { count: 5 } });
  await page.waitForFunction(() => localStorage.getItem('persist:root')?.includes('count\\":5'));
  service.state.events['session-recording'] = [];

  await page.reload();
  await received('session-recording', isFirstView);
  // The question comes with a delay, but its time is noted at once.
  const askedAt = await page.evaluate(
    () => (globalThis as unknown as StoreControls).orvaHost.store.getState().app.usageMetadata.lastUpdated,
  );
  assert.equal(askedAt, undefined);
  await page.getByRole('tab').filter({ hasText: 'Tasks' }).click();
  await page.getByRole('dialog').waitFor();
});

for (const [circumstance, fault] of [
  ['away', { drop: true }],
  ['broken', { notJson: true }],
  ['slow', { delayMs: 30_000 }],
] as const) {
  test(`the app starts when flags and experiments are ${circumstance}`, async () => {
    const { page, service } = session;
    await page.getByTestId('log-in-button').waitFor();
    service.control.fail({ path: '/remote-config', ...fault }, { path: '/experiments', ...fault });
    await page.reload();
    await page.getByTestId('log-in-button').waitFor({ timeout: 10_000 });
  });
}

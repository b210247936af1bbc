/*
 * Checks that usage events reach the services meant to receive them, and that the app still starts
 * when its remote settings do not arrive. Every test opens a session of its own, so no recorded
 * events carry over. The tests act in the app and then poll what the service has recorded under
 * each receiver's name.
 */
import assert from 'node:assert/strict';
import { afterEach, beforeEach, test } from 'node:test';
import { open, type Session } from './harness.ts';
import { dispatch, enterApp, getState, readStoredState, tab, until } from './steps.ts';

/**
 * Both fields are optional because receivers are matched differently: two by the event's name,
 * vantorel-mobile by its data.
 */
type Entry = { event?: string; data?: Record<string, unknown> };

let session: Session;

async function received(service: string, isWanted: (entry: Entry) => boolean): Promise<void> {
  // The list is looked up again at each poll, since it may not exist before the first event and a
  // test may replace it.
  const entries = () => (session.service.state.events[service] ?? []) as Entry[];
  await until(`The event at ${service}`, () => entries().some(isWanted));
}

beforeEach(async () => {
  session = await open();
});
afterEach(async () => {
  await session.close();
  assert.deepEqual(session.pageErrors, []);
});

async function openContacts(): Promise<void> {
  await enterApp(session.page);
  await tab(session.page, 'Contacts').click();
  await session.page.getByTestId('Adele Reyes').waitFor();
}

test('clicks, views and timings of screens reach their services', async () => {
  await openContacts();
  await received('product-analytics', ({ event }) => event === 'Log in Clicked');
  await received('session-recording', ({ event }) => event === 'Contact List - View Page');

  await dispatch(session.page, { type: 'SYNC_PERFORMANCE_EVENTS' });
  await received('vantorel-mobile', ({ data }) => {
    // A missing timing turns into NaN, which is not greater than 0, so entries without one are
    // passed over.
    const { screen, timingScreenRenderMs } = data ?? {};
    return screen === 'vantorel.screen.ContactList' && Number(timingScreenRenderMs) > 0;
  });
});

test('a signed-in start reports its first screen, and asks for a review only on the next', async () => {
  const { page, service } = session;
  const isFirstView = ({ event }: Entry) => event === 'Communication - View Page';
  await openContacts();
  await received('session-recording', ({ event }) => event === 'Contact List - View Page');
  await dispatch(page, { type: 'UPDATE_USAGE_METADATA', task: { count: 5 } });
  // The reload starts from what is stored, so the count has to be written before the page goes
  // away.
  await until('the stored count', async () => (await readStoredState(page)).includes('"count":5'));
  // Emptied so that views recorded before the reload cannot satisfy the wait after it.
  service.state.events['session-recording'] = [];

  await page.reload();
  await received('session-recording', isFirstView);
  // The prompt is delayed, but its timestamp is stored at once.
  assert.equal((await getState(page)).app.usageMetadata.lastUpdated, undefined);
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
    // The first start finishes before the faults are set, so it is the reload that meets them.
    await page.getByTestId('log-in-button').waitFor();
    service.control.fail({ path: '/remote-config', ...fault }, { path: '/experiments', ...fault });
    await page.reload();
    await page.getByTestId('log-in-button').waitFor({ timeout: 10_000 });
  });
}

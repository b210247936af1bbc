/*
 * Follows the app's tutorials from the tour cards of a signed-out visitor to the lessons, tips and
 * release notes inside the app. The first test opens and closes a session of its own; each
 * describe block keeps one for its three tests, which therefore share an account and what was done
 * in it. The helpers read page when they are called, so they follow whichever session was opened
 * last.
 */
import assert from 'node:assert/strict';
import { after, before, describe, test } from 'node:test';
import type { Page } from 'playwright-core';
import { Modals, RouteNames } from '../src/navigation/routes.ts';
import { bakeryOf, open, openSignedIn, type Session } from './harness.ts';
import { drive, press, tab, until, untilStill } from './steps.ts';

let session: Session;
let page: Page;

/**
 * Takes the last visible match, since the same text may also stand on a screen that was opened
 * earlier.
 */
const shown = (text: string | RegExp) => page.getByText(text).filter({ visible: true }).last();
const go = (route: string, params?: object) => drive(page, 'navigation', 'navigate', route, params);
const routeBack = async () => {
  await drive(page, 'navigation', 'back');
  await untilStill(page);
};

/**
 * Closes first and asserts second, so that a page error cannot leave the browser and the service
 * running.
 */
async function closeSession(): Promise<void> {
  await session.close();
  assert.deepEqual(session.pageErrors, []);
}

test('a visitor opens a tour at a peek card and follows the ring of tours', async (context) => {
  session = await open({ size: 1 });
  page = session.page;
  // Registered as soon as the session exists, so it is closed even if a later step fails.
  context.after(closeSession);
  await press(page, 'Sign up');
  await press(page, 'peek-card-button');
  await session.shot('learn-peek');
  await press(page, 'Call activity');
  await session.shot('learn-deck');
  await press(page, 'Next: Messaging');
  // Each pair holds the page count of the open tour and the tour that its last page leads to.
  // Messaging has 4 pages, so the tab Page 4 of 4 is tapped before Next: Contact management.
  for (const [last, next] of [
    [4, 'Contact management'],
    [6, 'Automation'],
    [4, 'Calling'],
  ]) {
    await untilStill(page);
    await page.getByRole('tab', { name: `Page ${last} of ${last}` }).click();
    await press(page, `Next: ${next}`);
  }
  // Calling closes the ring: its tour has 7 pages and must open at the first, not where an earlier
  // tour was left.
  await page.getByRole('tab', { name: 'Page 1 of 7', selected: true }).waitFor();
});

for (const flags of [[], ['omob.8809.new.bottom.nav']]) {
  describe(`a mobile edition with the ${flags.length > 0 ? 'new' : 'old'} navigation`, () => {
    before(async () => {
      session = await openSignedIn({
        size: 2,
        flags,
        // Runs before the first page loads, so the app never sees the sample tasks and the Tasks
        // tab can show its learn card.
        prepare: (service) => {
          bakeryOf(service).details.accountConfig!.editionName = 'Orva Mobile Edition';
          bakeryOf(service).tasks.clear();
        },
      });
      page = session.page;
    });
    after(closeSession);

    test('a learn card leaves its list after the lesson, and stays done', async () => {
      await tab(page, 'Tasks').click();
      await shown('Create tasks to manage to-dos').waitFor();
      await session.shot('learn-tasks');
      await tab(page, 'Contacts').click();
      await shown('Scan in your stack').waitFor();
      await session.shot('learn-contacts');
      await shown('Scan in your stack').click();
      await session.shot('learn-lesson');
      // The second click of the pair must not count as another lesson: the list below still says 1
      // of 6.
      await page.getByRole('button', { name: 'Close tutorial' }).dblclick();
      await page.getByText('Scan in your stack').waitFor({ state: 'detached' });
      await untilStill(page);
      // The reload drops what the page held in memory, so the count that follows must come from
      // stored state.
      await page.reload();
      await page.getByRole('tab').first().waitFor();
      await go(RouteNames.LEARN_BASICS);
      await shown('Getting started').waitFor();
      await shown('1 of 6 complete').waitFor();
      await session.shot('learn-basics');
    });

    test("each lesson's action opens its feature", async () => {
      // The expected text belongs to the feature, not to the lesson. The share sheet is left by
      // Cancel; the other four lessons have no fourth entry and fall back to routeBack.
      const lessons: [id: string, action: string, expected: RegExp, leave?: () => Promise<void>][] = [
        ['call', 'Place a practice call', /^9$/],
        ['text', 'Send a practice text', /^Send$/],
        ['newTask', 'Add a task', /^Save$/],
        ['shareNumber', 'Share your number', /Hi, it's Maya/, () => press(page, 'Cancel')],
        ['voicemail', 'Set up your voicemail', /^Voicemail greeting/i],
      ];
      for (const [id, action, expected, leave = routeBack] of lessons) {
        await go(Modals.LEARN_BASICS_CARD_MODAL, { id });
        await press(page, action);
        // The lesson has to be gone first, or its own text could be taken for the feature's.
        await page.getByText('How to:').waitFor({ state: 'detached' });
        await shown(expected).waitFor();
        await leave();
      }
    });

    test('a tip plays its video, and the release notes lead to the support list', async () => {
      await go(RouteNames.SUPPORT);
      await shown('Watch and learn!').waitFor();
      await session.shot('learn-tips');
      await press(page, 'Keep your contacts organized');
      // Without a video this is undefined, and before playback it is 0; both are falsy, so the
      // wait goes on until the time has moved.
      await until('playback', () => page.evaluate(() => document.querySelector('video')?.currentTime));
      // Nothing here closes the video, so it must take itself away.
      await page.locator('video').waitFor({ state: 'detached' });

      await go(RouteNames.WHATS_NEW_LIST);
      await shown('Version 2.7.0').waitFor();
      await session.shot('learn-releases');
      await go(RouteNames.LEARN_SUPPORT);
      await shown('Contact support').waitFor();
      await session.shot('learn-support');
      for (const route of [Modals.LEARN_MORE, Modals.COMMUNICATIONS_PREVIEW]) {
        await go(route);
        await session.shot(`learn-${route}`);
        await press(page, 'Close');
        await untilStill(page);
      }
      await go(Modals.WHATS_NEW);
      await session.shot('learn-whats-new');
      await press(page, 'Check it out');
      await shown('Share via other apps').waitFor();
    });
  });
}

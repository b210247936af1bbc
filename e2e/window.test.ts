/*
 * Checks how the app's window fits between the system bars, above the keyboard and inside a wide
 * browser, by driving the running app through Playwright. Each describe block calls signInWith,
 * whose hooks open a signed-in session and store it with its page in the two module variables that
 * the tests and edgesOf read. The tests of a block share that one page in order, so whatever one
 * test changes or leaves open is still there for the next.
 */
import assert from 'node:assert/strict';
import { after, before, describe, test } from 'node:test';
import type { Locator, Page } from 'playwright-core';
import { openSignedIn, PHONE, type Session } from './harness.ts';
import { drive, getState, pressFab, pullToRefresh, tab, until, untilStill } from './steps.ts';
import { findControlsUnderBars, SYSTEM_BARS } from './systemBars.ts';

let session: Session;
let page: Page;

/**
 * Registers hooks, so it has to be called in the body of a describe block. The page errors are
 * compared after closing, so a collected error fails the block even if its tests pass.
 */
function signInWith(options: Parameters<typeof openSignedIn>[0]): void {
  before(async () => {
    session = await openSignedIn(options);
    page = session.page;
    await tab(page, 'Contacts').click();
    await page.getByText('Adele Dalton').waitFor();
  });
  after(async () => {
    await session.close();
    assert.deepEqual(session.pageErrors, []);
  });
}

/**
 * Waits for the page to come to rest first, since a sheet that is still sliding would be measured
 * halfway. A box at x 514 with a width of 412 gives a right edge of 926.
 */
async function edgesOf(element: Locator) {
  await element.waitFor();
  await untilStill(page);
  const { x, y, width, height } = (await element.boundingBox())!;
  return { left: x, top: y, right: x + width, bottom: y + height };
}

describe('on a phone', () => {
  signInWith({});

  test('the check for system bars reports a control that reaches under one', async () => {
    assert.deepEqual(await findControlsUnderBars(page), []);
    const appWindow = page.getByTestId('appWindow');
    // Without its margin the app reaches the bottom edge, so the check has to name the tab there.
    // This proves that the empty result above means something.
    await appWindow.evaluate(({ style }) => (style.marginBottom = '0'));
    assert.match((await findControlsUnderBars(page)).join(), /tasks bottom tab/);
    // The next tests use the same page, so the margin has to come back.
    await appWindow.evaluate(({ style }, bottom) => (style.marginBottom = `${bottom}px`), SYSTEM_BARS.bottom);
  });

  test('a pull refreshes the list', async () => {
    const { control } = session.service;
    await until('the first sync', async () => (await getState(page)).contacts.sync.lastFullSync);
    control.clear();
    // Stays pending until answer() runs after the screenshot, which leaves time to see the spinner
    // before it has to go.
    const { promise: isSeen, resolve: answer } = Promise.withResolvers<void>();
    control.fail({ contains: 'ContactListV2(', until: isSeen, times: 1 });
    await pullToRefresh(page, page.getByText('Adele Dalton'));
    await page.getByTestId('refreshSpinner').waitFor();
    await until('a request for contacts', () => control.requests.some(({ body }) => /contacts/i.test(body)));
    await session.shot('window-refreshing');
    answer();
    await page.getByTestId('refreshSpinner').waitFor({ state: 'detached' });
  });

  test('a form and a sheet stay above the keyboard', async () => {
    // One extra pixel is allowed below, for fractional positions.
    const keyboardTop = PHONE.height - 420;
    await pressFab(page);
    await page.getByRole('dialog').waitFor();
    await drive(page, 'keyboard', 'show', 420);
    assert.ok((await edgesOf(page.getByRole('dialog'))).bottom <= keyboardTop + 1);
    await session.shot('window-keyboard-sheet');
    await drive(page, 'keyboard', 'hide');

    await page.getByRole('dialog').getByText('Add a task').click();
    await page.getByRole('textbox', { name: 'Task' }).waitFor();
    const lastField = page.getByRole('textbox').last();
    await lastField.click();
    await drive(page, 'keyboard', 'show', 620);
    assert.ok((await edgesOf(lastField)).bottom <= PHONE.height - 620 + 1);
    await session.shot('window-keyboard-form');
  });
});

describe('in a wide window', () => {
  signInWith({ context: { viewport: { width: 1440, height: 900 }, isMobile: false, hasTouch: false } });

  test('the app, its headers and its sheets keep to a centred frame as wide as a phone', async () => {
    const frame = await edgesOf(page.getByTestId('appWindow'));
    // A frame of 412 centred in 1440 leaves (1440 - 412) / 2 = 514 on the left and ends at 514 +
    // 412 = 926.
    assert.deepEqual([frame.left, frame.right], [514, 926]);
    const assertInFrame = async (element: Locator) => {
      const { left, right } = await edgesOf(element);
      assert.ok(left >= frame.left && right <= frame.right, `${element} spans ${left} to ${right}`);
    };

    await pressFab(page);
    await assertInFrame(page.getByRole('dialog'));
    await session.shot('window-wide-sheet');
    await page.keyboard.press('Escape');
    await tab(page, 'Settings').click();
    await assertInFrame(page.getByText('Share', { exact: true }));
    await session.shot('window-wide-settings');
  });
});

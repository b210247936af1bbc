/*
 * Tests what lies over the gallery's pages: bottom sheets, snackbars and tips. `openSheet` waits
 * for a sheet to come to rest before it is used, because a moving target makes presses and
 * measurements unreliable. Sheet actions are mostly confirmed through the snackbar message they
 * cause, while layout is judged from bounding boxes. The page is shared across the groups, so a
 * test that resizes the window has to restore it, and the collected errors are checked last.
 */
import assert from 'node:assert/strict';
import { beforeEach, test } from 'node:test';
import { openGallery } from './galleryPage.ts';
import { PHONE } from './harness.ts';
import { SYSTEM_BARS } from './systemBars.ts';

const { page, pageErrors, press, show } = openGallery();
const sheet = () => page().getByRole('dialog');
const snackbar = () => page().getByTestId('snackbar');
const isFocused = (name: string) =>
  page()
    .getByRole('button', { name, exact: true })
    .evaluate((button) => button === document.activeElement);

/** Waits until the sheet has settled at its full height. */
async function openSheet(name: string): Promise<void> {
  await press(name);
  await sheet().waitFor();
  await page().waitForFunction(() => {
    // During the slide the sheet extends below the app window, so its bottom edge tells when it
    // has arrived.
    const bottom = document.querySelector('[role=dialog]')?.getBoundingClientRect().bottom ?? Infinity;
    const appWindow = document.querySelector('[data-testid=appWindow]')!;
    return bottom <= appWindow.getBoundingClientRect().bottom + 1;
  });
}

test.describe('bottom sheet', () => {
  beforeEach(() => show('bottomSheet'));

  test('holds the keyboard while it is open and gives it back', async () => {
    // Pressing a key on the button focuses it first, which gives the sheet a place to return the
    // focus to.
    await page().getByRole('button', { name: 'Select', exact: true }).press('Enter');
    await sheet().waitFor();
    for (let i = 0; i < 6; i += 1) {
      await page().keyboard.press('Tab');
      // Each stop must lie inside the dialog, so focus that escapes to the page behind it fails at
      // that very step.
      assert.ok(await sheet().evaluate((dialog) => dialog.contains(document.activeElement)));
    }
    await page().keyboard.press('Escape');
    await sheet().waitFor({ state: 'detached' });
    assert.ok(await isFocused('Select'));
  });

  test('the back key leaves a submenu one level at a time, then closes the sheet', async () => {
    await openSheet('Nested menu');
    await press('Sort by');
    await press('Name');
    await sheet().getByText('A to Z').waitFor();
    // The first Escape leads from the sort directions back to the list with Name, the second to
    // the top level with Period. Only the third may close the sheet.
    for (const above of ['Name', 'Period']) {
      await page().keyboard.press('Escape');
      await sheet().getByText(above, { exact: true }).waitFor();
    }
    await page().keyboard.press('Escape');
    await sheet().waitFor({ state: 'detached' });
  });

  test('an action opens the next sheet only after the first is gone, and that one stays', async () => {
    await openSheet('Action list');
    await press('Move to another list');
    await page().getByText('Leads').click();
    await snackbar().getByText('Moved to Leads').waitFor();
    // No dialog may be left when the message is shown, neither the first sheet nor the one that
    // offered Leads.
    assert.equal(await sheet().count(), 0);
  });

  // Each entry pairs the words for a test title with a function. The functions run inside the
  // test, not while the tests are being declared.
  for (const [way, close] of [
    ['its dismiss button', () => press('Cancel')],
    ['a press beside it', () => page().mouse.click(200, 60)],
    [
      'a drag down',
      async () => {
        const box = await sheet().boundingBox();
        assert.ok(box);
        // The press lands 12 pixels above the dialog's own box. From there the two moves pull down
        // by 312 pixels in all.
        await page().mouse.move(195, box.y - 12);
        await page().mouse.down();
        await page().mouse.move(195, box.y + 120, { steps: 5 });
        await page().mouse.move(195, box.y + 300, { steps: 5 });
        await page().mouse.up();
      },
    ],
  ] as const) {
    test(`closes by ${way} and can be opened again`, async () => {
      await openSheet('Action list');
      await close();
      await sheet().waitFor({ state: 'detached' });
      // The backdrop is awaited separately, because one left behind would catch the press that
      // opens the next sheet.
      await page().getByTestId('bottomSheetBackdrop').waitFor({ state: 'detached' });
      await openSheet('Select');
      assert.ok(await page().getByRole('button', { name: 'Home' }).isVisible());
    });
  }

  test('a menu leads back level by level', async () => {
    await openSheet('Nested menu');
    await press('Sort by');
    await press('Name');
    assert.ok(await page().getByRole('button', { name: 'A to Z' }).isVisible());
    await press('Go back');
    assert.ok(await page().getByRole('button', { name: 'Last activity' }).isVisible());
    await press('Go back');
    assert.ok(await page().getByRole('button', { name: 'Period' }).isVisible());
    // At the top level there is nothing to go back to, so the button must be gone and not just
    // idle.
    assert.equal(await page().getByRole('button', { name: 'Go back' }).count(), 0);
  });

  test('a long list scrolls inside the sheet and leaves the dismiss button in sight', async () => {
    await openSheet('Long action list');
    await page().getByText('Choice 20', { exact: true }).scrollIntoViewIfNeeded();
    const cancel = await page().getByRole('button', { name: 'Cancel' }).boundingBox();
    // The lower edge of Cancel has to stay above the bottom system bar, even with the list
    // scrolled far down.
    assert.ok(cancel && cancel.y + cancel.height <= PHONE.height - SYSTEM_BARS.bottom);
    await page().getByText('Choice 20', { exact: true }).click();
    await snackbar().getByText('Choice 20').waitFor();
  });

  for (const [name, button, message] of [
    ['Action list', 'Call', 'Calling'],
    ['Header with buttons', 'Done', 'Saved'],
  ]) {
    test(`a double tap on "${button}" chooses once`, async () => {
      await openSheet(name);
      await page().getByRole('button', { name: button, exact: true }).dblclick();
      await snackbar().getByText(message).waitFor();
      // A second message in the queue would keep it up for seven seconds instead of three.
      await snackbar().waitFor({ state: 'detached', timeout: 5000 });
    });
  }

  test('a short menu scrolls in a window that is lower still', async () => {
    // The size is remembered because later tests use the same page.
    const size = page().viewportSize()!;
    await page().setViewportSize({ width: size.width, height: 360 });
    await openSheet('Nested menu');
    const last = page().getByRole('button', { name: /far too long/ });
    // Wheel events go to whatever is under the pointer, so it is first placed over the menu.
    await page().getByRole('button', { name: 'Period' }).hover();
    await page().mouse.wheel(0, 300);
    // The wheel call returns without waiting for the scrolling to finish, so the boxes are read
    // after a pause.
    await page().waitForTimeout(300);
    const [row, cancel] = [
      await last.boundingBox(),
      await page().getByRole('button', { name: 'Cancel' }).boundingBox(),
    ];
    // Restored before the assertion, whose failure would otherwise leave the low window to the
    // tests that follow.
    await page().setViewportSize(size);
    assert.ok(row && cancel && row.y + row.height <= cancel.y);
  });

  test('stays open for an action that it waits for', async () => {
    await openSheet('Stays open until the action ends');
    // Timed in the page, where a busy machine delays the end of the action as well.
    const isOpen = await page()
      .getByRole('button', { name: 'Save slowly', exact: true })
      .evaluate(async (button) => {
        (button as HTMLElement).click();
        await new Promise((resolve) => setTimeout(resolve, 1000));
        // One second after the click the dialog must still exist. It is expected to close by
        // itself once the action ends.
        return document.querySelector('[role=dialog]') !== null;
      });
    assert.ok(isOpen);
    await sheet().waitFor({ state: 'detached' });
  });
});

test.describe('snackbar', () => {
  const isReadable = (text: string) =>
    page().waitForFunction(
      (message) => {
        const box = document.querySelector('[data-testid=snackbar]');
        // The text alone proves nothing, as it can be in the page while the snackbar is
        // transparent. The opacity must be nearly full.
        return box?.textContent?.includes(message) && Number(getComputedStyle(box).opacity) > 0.9;
      },
      text,
      { timeout: 6000 },
    );

  test('each message moves in, also one with the text of the last', async () => {
    await show('snackbar');
    // Two equal messages are queued. The fully hidden state awaited between the two readings shows
    // that the second is a new appearance and not the first one still standing.
    await press('Short');
    await press('Short');
    await isReadable('Template saved');
    // A hidden snackbar must not intercept taps.
    await page().waitForFunction(() => {
      const { opacity, pointerEvents } = getComputedStyle(document.querySelector('[data-testid=snackbar]')!);
      return opacity === '0' && pointerEvents === 'none';
    });
    await isReadable('Template saved');
  });

  test('its action clears the message and runs', async () => {
    await show('snackbar');
    await press('With an action');
    await isReadable('Appointment booked');
    await press('View');
    await isReadable('Opened');
  });
});

test.describe('tips', () => {
  const marker = (text: string) => page().getByRole('button', { name: text });
  const CALL = 'Press here to call the contact.';
  const MESSAGES = 'Messages stand together with calls, newest last.';
  const tip = (text: string) => page().getByText(text, { exact: true });

  test('show one at a time inside the window and end with the last one read', async () => {
    await show('beacons');
    await marker(CALL).click();
    await tip(CALL).waitFor({ timeout: 500 });
    await marker(MESSAGES).click();
    // Opening the second tip must close the first, although that one was not dismissed.
    await tip(CALL).waitFor({ state: 'detached' });
    // The first beacon measures itself each second, which must not move the bubble back to it.
    await page().waitForTimeout(1200);
    const box = await tip(MESSAGES).boundingBox();
    // The bubble may not stick out on either side of the window, which is taken to be 390 pixels
    // wide.
    assert.ok(box && box.x >= 0 && box.x + box.width <= 390);

    // Dismiss retires only the tip that is open. The other marker stays, since its tip was
    // replaced without being dismissed, and it can be opened again.
    await page().getByRole('button', { name: 'Dismiss' }).first().click();
    await marker(MESSAGES).waitFor({ state: 'detached' });
    assert.ok(await marker(CALL).isVisible());
    await marker(CALL).click();
    await page().getByRole('button', { name: 'Dismiss' }).first().click();
    await marker(CALL).waitFor({ state: 'detached' });
  });
});

test('nothing threw', () => assert.deepEqual(pageErrors(), []));

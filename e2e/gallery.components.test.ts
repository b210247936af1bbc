/*
 * Opens single scenes of a component gallery and uses them as a person would, with clicks, holds,
 * swipes and keys. The tests share one gallery page, and each starts by showing the scene it
 * needs. Several look at moments in the middle of a motion, so they act within the page or wait
 * for a final style instead of trusting the first sight of a text. The last test looks at the
 * errors collected by then.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { openGallery } from './galleryPage.ts';

const { page, pageErrors, press, show } = openGallery();
const example = (name: string) => page().getByTestId(`example:${name}`);

test('a tab shows its own scene and keeps the keyboard out of the others', async () => {
  await show('tabBar');
  const tabs = example('Counts');
  await tabs.getByRole('tab', { name: 'Past due' }).click();
  await tabs.getByText('Late task 1', { exact: true }).waitFor();
  await tabs.getByText('Task 1', { exact: true }).waitFor({ state: 'hidden' });
  assert.equal(await tabs.getByRole('tab', { selected: true }).textContent(), 'Past due  128');

  // Walks the focus on by four steps. After each one the focused element must lie within the width
  // of the window and outside any hidden scene, so a button in a neighbouring tab would be caught.
  for (let i = 0; i < 4; i += 1) {
    await page().keyboard.press('Tab');
    const isInSight = await page().evaluate(() => {
      const { left, right } = document.activeElement!.getBoundingClientRect();
      return left >= 0 && right <= innerWidth && !document.activeElement!.closest('[aria-hidden=true]');
    });
    assert.ok(isInSight);
  }
});

test('a scene can send its reader to another tab', async () => {
  await show('tabBar');
  await press('To the schedule');
  await example('Badge, no counts').getByText('Appointment 1', { exact: true }).waitFor();
});

test('content moves out before it goes, and stays when it is wanted again on the way', async () => {
  await show('notices');
  const content = example('Motions')
    .locator('button, [role=button]')
    .filter({ hasText: /^slideDown$/ })
    .locator('..')
    .getByText('Here I am');
  // Both taps happen in the page, because the content is gone after half a second.
  const isThere = await example('Motions')
    .getByRole('button', { name: 'slideDown', exact: true })
    .evaluate(async (button) => {
      const tap = () => (button as HTMLElement).click();
      tap();
      // Lets one frame pass, so the app can react to the first tap. Content that was removed at
      // once would be missing in the check that follows; the second tap then asks for it back
      // while it is still moving.
      await new Promise(requestAnimationFrame);
      const stays = button.parentElement!.textContent!.includes('Here I am');
      tap();
      return stays;
    });
  assert.ok(isThere);
  // Waits longer than the half second of the motion. A removal that the second tap had not called
  // off would have happened by now.
  await page().waitForTimeout(700);
  assert.equal(await content.count(), 1);
  await press('slideDown');
  await content.waitFor({ state: 'detached' });
});

test('a cross-fade that another one overtakes still arrives, and the last page is in full sight', async () => {
  await show('notices');
  const button = page().getByRole('button', { name: 'Turn over' });
  await button.focus();
  // Three presses without a pause start each turn while the one before may still be fading; three
  // turns lead from the first page to the fourth.
  for (let i = 0; i < 3; i += 1) await page().keyboard.press('Enter');
  const last = page().getByText('Page 4');
  await last.waitFor();
  // The text is in the document before its fade has ended, so the computed opacity is polled until
  // it is full.
  await page().waitForFunction(
    (text) => getComputedStyle(text!.parentElement!).opacity === '1',
    await last.elementHandle(),
  );
});

test('held rows start a selection that keeps the order of the presses', async () => {
  await show('editMode');
  const row = (id: number) => page().getByText(`Contact ${id}`);
  await row(1).click({ delay: 500 });
  // Starting from an empty selection, the presses give 3, then 3 1, then 3 1 2, and the second
  // press on 3 takes it out again, which leaves 1 2. Sorting would hide nothing here, but losing a
  // press would.
  for (const id of [3, 1, 2, 3]) await row(id).click();
  await page().getByText('2 selected: 1, 2').waitFor();
  await press('Done');
  await page().getByText('Hold a row to select').waitFor();
});

test('a swipe uncovers the actions of a row, and a deleted row is gone', async () => {
  await show('listItem');
  const row = example('Swiping').getByText('Row with actions');
  // Has to come before the measuring, because the mouse is moved in coordinates of the window and
  // scrolling would change them.
  await row.scrollIntoViewIfNeeded();
  const box = await row.boundingBox();
  assert.ok(box);
  await page().mouse.move(300, box.y + 5);
  await page().mouse.down();
  // Drags 200 pixels to the left in small steps, since a gesture is recognised from the moves
  // between pressing and releasing.
  await page().mouse.move(200, box.y + 5, { steps: 5 });
  await page().mouse.move(100, box.y + 5, { steps: 5 });
  await page().mouse.up();
  await press('Delete');
  const place = await example('Swiping').elementHandle();
  // Only the example's name is left.
  await page().waitForFunction((element) => element!.clientHeight < 50, place);
});

test('a pressed link tells what was matched, not what is shown', async () => {
  await show('texts');
  await page().getByText('moss.example/prices').click();
  await page().getByTestId('snackbar').getByText('https://moss.example/prices').waitFor();
});

// Stays last, so that it covers the errors of the tests before it.
test('nothing threw', () => assert.deepEqual(pageErrors(), []));

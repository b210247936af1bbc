/*
 * Visits the gallery's sections in a phone-sized browser and checks their examples for unnamed
 * controls, for width and for uncaught page errors. The sections come from the file names in
 * gallery/sections, so a new file there gets its test without a change here. One session serves
 * the whole run and its list of errors is not emptied, so an error in one section fails the later
 * tests as well.
 */
import assert from 'node:assert/strict';
import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import { test } from 'node:test';
import { ROOT } from '../scripts/build.ts';
import { openGallery } from './galleryPage.ts';

const { page, pageErrors, show } = openGallery();
const sections = readdirSync(join(ROOT, 'gallery', 'sections')).map((file) => file.split('.')[0]);

/** Controls without an accessible name. */
const UNNAMED = /^\s*- (button|link|tab|textbox|checkbox|switch|radio|searchbox|slider)(:| \[|$)/;

const examplesWiderThanTheScreen = () =>
  page().evaluate(() =>
    [...document.querySelectorAll<HTMLElement>('[data-testid^="example:"]')]
      .filter((example) => example.scrollWidth > innerWidth)
      .map((example) => example.dataset.testid),
  );

test('the bare address shows the contents, and an entry leads to its section', async () => {
  await page().goto(new URL('/', page().url()).href);
  await page().getByRole('button', { name: 'Avatar' }).click();
  await page()
    .getByTestId(/^example:/)
    .first()
    .waitFor();
  assert.deepEqual(pageErrors(), []);
});

for (const section of sections) {
  test(`${section}: controls have names and nothing leaves the screen, in both token sets`, async () => {
    // The suffix joins the section's name behind the hash, so show has to reload: a new hash alone
    // loads no new document.
    for (const tokens of ['', '?vantorel']) {
      await show(`${section}${tokens}`);
      await page()
        .getByTestId(/^example:/)
        .first()
        .waitFor();
      // A named control reads - button "Save" in the snapshot and passes; - button: or - button
      // [disabled] has no name and matches UNNAMED.
      const controls = (await page().locator('body').ariaSnapshot()).split('\n');
      assert.deepEqual(
        controls.filter((line) => UNNAMED.test(line)),
        [],
      );
      assert.deepEqual(await examplesWiderThanTheScreen(), []);
      assert.deepEqual(pageErrors(), []);
    }
  });
}

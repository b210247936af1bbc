/*
 * Runs the component gallery in a browser and checks its icon glyphs, a switch nested in a row and
 * a row that expands. A test first calls `show` for the page it needs and then works on what is
 * displayed there. The tests share one session, and the errors collected from its page are
 * compared with an empty list at the end.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { iconGlyphMap } from '../src/components/iconGlyphMap.ts';
import { openGallery } from './galleryPage.ts';
import { until } from './steps.ts';

const { page, pageErrors, show } = openGallery();
const example = (name: string) => page().getByTestId(`example:${name}`);

test('the icon font draws every icon', async () => {
  await show('icons');
  await example('Every glyph').waitFor();
  const missing = await page().evaluate((glyphs) => {
    const canvas = document.createElement('canvas');
    const context = canvas.getContext('2d')!;
    const draw = (font: string, codePoint: number) => {
      // The canvas is reused, so without clearing, each glyph would be painted over the earlier
      // ones and the pictures could not be compared.
      context.clearRect(0, 0, canvas.width, canvas.height);
      context.font = `48px ${font}`;
      context.fillText(String.fromCodePoint(codePoint), 10, 60);
      return canvas.toDataURL();
    };
    const blank = draw('ZeloIcons', 0x20);
    // A glyph that the font lacks comes from the browser's own font, as with any unknown name.
    return Object.entries(glyphs)
      .filter(([, code]) => [blank, draw('NoSuchFont', code)].includes(draw('ZeloIcons', code)))
      .map(([name]) => name);
  }, iconGlyphMap);
  assert.deepEqual(missing, []);
});

test('a switch flips without pressing the row that it stands in', async () => {
  await show('listItem');
  const toggle = page().getByRole('switch', { name: 'Sounds' });
  await toggle.click();
  assert.equal(await toggle.isChecked(), false);
  // The count is still 0 after the switch was clicked. Pressing the row itself then brings it to
  // 1, which shows that the counter works.
  await page().getByText('Row pressed 0 times').click();
  await page().getByText('Row pressed 1 times').waitFor();
});

test('a row opens to the height of its content and closes again', async () => {
  await show('listItem');
  const row = page().getByRole('button', { name: /^Task with details/ });
  const content = example('Expanding').getByText(/roof is still open/);
  await row.click();
  // The content is mounted once to be measured and again to be shown, so each poll looks it up anew.
  await until('the opening', () =>
    content.evaluate((text) => {
      // While the row is still opening, the text reaches below its nearest ancestor with a test
      // id.
      const frame = text.closest('[data-testid]');
      return frame && text.getBoundingClientRect().bottom <= frame.getBoundingClientRect().bottom;
    }),
  );
  assert.equal(await row.getAttribute('aria-expanded'), 'true');
  await row.click();
  await content.waitFor({ state: 'detached' });
});

test('nothing threw', () => assert.deepEqual(pageErrors(), []));

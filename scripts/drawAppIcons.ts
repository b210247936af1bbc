// Generates the launcher icons. Run it after a change to the logo.
import { mkdirSync } from 'node:fs';
import { join } from 'node:path';
import { chromium } from 'playwright-core';
import { colors } from '../src/theme/palette.ts';
import { ROOT } from './build.ts';
import { findChromium } from './chromium.ts';
import { iconDrawings, type Layer } from './iconDrawings.ts';

const DRAWN_ON = 256;
const FOLDER = join(ROOT, 'assets/images');

type Picture = {
  file: string;
  size: number;
  mark: string;
  background?: string;
  /** How much of the width the mark takes. */ share: number;
};

// Android masks the adaptive icon; only the middle two thirds are always visible.
const PICTURES: Picture[] = [
  { file: 'icon', size: 1024, mark: colors.colorWhite, background: colors.colorGreenOrva, share: 0.6 },
  { file: 'icon-foreground', size: 1024, mark: colors.colorWhite, share: 0.42 },
  { file: 'notification', size: 96, mark: colors.colorWhite, share: 0.9 },
  { file: 'splash', size: 512, mark: colors.colorGreenOrva, share: 1 },
  { file: 'favicon', size: 48, mark: colors.colorGreenOrva, share: 1 },
];

/**
 * Only the path of the first layer is used, without that layer's scale or offset. The mark must
 * therefore stay a list whose first layer carries its own path.
 */
const [{ path }] = iconDrawings.orva_mark as Layer[];
mkdirSync(FOLDER, { recursive: true });
const browser = await chromium.launch({ executablePath: findChromium() });
for (const { file, size, mark, background = 'transparent', share } of PICTURES) {
  // The viewport has the size of the picture, so the screenshot needs no cropping.
  const page = await browser.newPage({ viewport: { width: size, height: size } });
  const side = size * share;
  // Centres the mark: for `icon`, 1024 * 0.6 = 614.4 wide leaves 204.8 on each side.
  const place = (size - side) / 2;
  await page.setContent(`<body style="margin:0;background:${background}">
    <svg style="position:absolute;left:${place}px;top:${place}px" width="${side}" height="${side}" viewBox="0 0 ${DRAWN_ON} ${DRAWN_ON}">
      <path fill="${mark}" d="${path}"/></svg>`);
  // Without `omitBackground` the browser would put white behind the pictures that have no
  // background. A colour set on the body is still painted.
  await page.screenshot({ path: join(FOLDER, `${file}.png`), omitBackground: true });
  await page.close();
}
await browser.close();

// Builds the icon font from the drawings of the icon package. Run it after a change to the glyph names or drawings.
import { copyFileSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import svg2ttf from 'svg2ttf';
import svgpath from 'svgpath';
import { iconGlyphMap, iconNames } from '../src/components/iconGlyphMap.ts';
import { ROOT } from './build.ts';
import { iconDrawings, type Drawing, type Layer } from './iconDrawings.ts';

/**
 * The side of the square that drawings are made on. Each of its units becomes 1024 / 256 = 4 font
 * units.
 */
const DRAWN_ON = 256;
const EM = 1024;

const fonts = join(ROOT, 'assets/fonts');
const icons = join(ROOT, 'node_modules/@phosphor-icons/core');

/**
 * A bare name means the regular weight. With a weight in front, 'fill/heart' reads
 * assets/fill/heart-fill.svg, because the package repeats the weight in the file name.
 */
function readDrawing(source: string): string {
  const [weight, name] = source.includes('/') ? source.split('/') : ['regular', source];
  const file = weight === 'regular' ? name : `${name}-${weight}`;
  const svg = readFileSync(join(icons, 'assets', weight, `${file}.svg`), 'utf8');
  const paths = [...svg.matchAll(/<path d="([^"]+)"/g)].map((match) => match[1]);
  // Stops the build here, as the glyph would otherwise come out blank.
  if (!paths.length) throw new Error(`${source} holds no path`);
  return paths.join('');
}

/** Font coordinates go up from the baseline; SVG coordinates go down from the top. */
function outline({ source, path, scale = 1, x = 0, y = 0 }: Layer): string {
  // The steps apply in the order written, so a layer's own scale and offset count in drawing
  // units. After them the top edge, y = 0, lands on 1024 and the bottom edge, y = 256, on 256 * -4
  // + 1024 = 0, the baseline.
  const factor = EM / DRAWN_ON;
  return svgpath(path ?? readDrawing(source ?? ''))
    .scale(scale)
    .translate(x, y)
    .scale(factor, -factor)
    .translate(0, EM)
    .round(1)
    .toString();
}

const layersOf = (drawing: Drawing): Layer[] =>
  typeof drawing === 'string' ? [{ source: drawing }] : drawing;

const glyphs = iconNames.map((name) => {
  const layers = layersOf(iconDrawings[name]);
  const code = iconGlyphMap[name].toString(16);
  // The widest layer sets the advance, and a layer without a width counts as 256, which gives 1024
  // units. All layers then join into a single outline.
  const width = Math.max(...layers.map((layer) => layer.width ?? DRAWN_ON)) * (EM / DRAWN_ON);
  return `<glyph glyph-name="${name}" unicode="&#x${code};" horiz-adv-x="${width}" d="${layers.map(outline).join('')}"/>`;
});

const svgFont = `<svg xmlns="http://www.w3.org/2000/svg"><defs><font id="ZeloIcons" horiz-adv-x="${EM}">
<font-face font-family="ZeloIcons" units-per-em="${EM}" ascent="${EM}" descent="0"/>
<missing-glyph horiz-adv-x="0"/>
${glyphs.join('\n')}
</font></defs></svg>`;

// A fixed date keeps the output reproducible.
writeFileSync(
  join(fonts, 'ZeloIcons.ttf'),
  svg2ttf(svgFont, { ts: 0, description: 'Icons of Orva', url: '' }).buffer,
);
copyFileSync(join(icons, 'LICENSE'), join(fonts, 'ZeloIcons.LICENSE.txt'));
console.log(`ZeloIcons.ttf: ${glyphs.length} glyphs`);

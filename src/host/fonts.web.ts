import { Asset } from 'expo-asset';
import monoBlack from '../../assets/fonts/EryMono-Black.ttf';
import monoRegular from '../../assets/fonts/EryMono-Regular.ttf';
import black from '../../assets/fonts/ErySans-Black.ttf';
import bold from '../../assets/fonts/ErySans-Bold.ttf';
import boldItalic from '../../assets/fonts/ErySans-BoldItalic.ttf';
import italic from '../../assets/fonts/ErySans-Italic.ttf';
import light from '../../assets/fonts/ErySans-Light.ttf';
import lightItalic from '../../assets/fonts/ErySans-LightItalic.ttf';
import medium from '../../assets/fonts/ErySans-Medium.ttf';
import mediumItalic from '../../assets/fonts/ErySans-MediumItalic.ttf';
import regular from '../../assets/fonts/ErySans-Regular.ttf';
import headline from '../../assets/fonts/IvarHeadline-SemiBold-Soft.ttf';
import soft from '../../assets/fonts/IvarSoft-Bold.ttf';
import icons from '../../assets/fonts/ZeloIcons.ttf';
import { withTimeLimit } from '../utils/timing';

const ANY_WEIGHT = '1 1000';

/** One face covers all weights, so that browsers don't synthesize bold on top of a bold face. */
const faces: [name: string, file: number, weight?: string][] = [
  ['ZeloIcons', icons],
  ['ErySans-Regular', light, '300'],
  ['ErySans-Regular', regular, '400'],
  ['ErySans-Regular', medium, '500'],
  ['ErySans-Regular', bold, '700'],
  ['ErySans-Regular', black, '900'],
  ['ErySans-Light', light, '1 599'],
  ['ErySans-Light', bold, '600 1000'],
  ['ErySans-Medium', medium, '1 599'],
  ['ErySans-Medium', bold, '600 1000'],
  ['ErySans-Bold', bold],
  ['ErySans-Black', black],
  ['ErySans-Italic', italic],
  ['ErySans-LightItalic', lightItalic],
  ['ErySans-MediumItalic', mediumItalic],
  ['ErySans-BoldItalic', boldItalic],
  ['EryMono-Regular', monoRegular],
  ['EryMono-Black', monoBlack],
  ['IvarHeadline-SemiBold-Soft', headline],
  ['IvarSoft-Bold', soft],
];

const LONGEST_WAIT_MS = 3000;

// Start loading at once, in parallel with the rest of start-up.
const loading = faces.map(([name, file, weight = ANY_WEIGHT]) => {
  const face = new FontFace(name, `url("${Asset.fromModule(file).uri}")`, { weight });
  document.fonts.add(face);
  return face.load();
});

/** Resolves when the fonts have loaded, or after three seconds; text then starts in the fallback font. */
export async function loadFonts(): Promise<void> {
  await withTimeLimit(Promise.allSettled(loading), LONGEST_WAIT_MS, () => undefined);
}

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

const ANY_WEIGHT = '1 1000';

/** A face serves every weight, so that browsers never thicken a bold face once more. */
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

// Under way from the first moment: they arrive while the store and the rest of the app are being built.
const loading = faces.map(([name, file, weight = ANY_WEIGHT]) => {
  const face = new FontFace(name, `url("${Asset.fromModule(file).uri}")`, { weight });
  document.fonts.add(face);
  return face.load();
});

/**
 * Resolves once texts can be drawn in their faces. A slow network holds nobody up for longer than three
 * seconds: texts then start in the browser's own face and change when theirs arrives.
 */
export async function loadFonts(): Promise<void> {
  const limit = new Promise((resolve) => setTimeout(resolve, LONGEST_WAIT_MS));
  await Promise.race([Promise.allSettled(loading), limit]);
}

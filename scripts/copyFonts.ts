// Copies the text fonts into assets/fonts under the app's names for them.
import { copyFileSync } from 'node:fs';
import { join } from 'node:path';
import { ROOT } from './build.ts';

/**
 * Maps the file name that the app uses to a path below the font packages, without its ending. The
 * first part of the path is the package, so 'figtree/300Light/Figtree_300Light' lies in the
 * package `figtree`.
 */
const faces: Record<string, string> = {
  'ErySans-Light': 'figtree/300Light/Figtree_300Light',
  'ErySans-LightItalic': 'figtree/300Light_Italic/Figtree_300Light_Italic',
  'ErySans-Regular': 'figtree/400Regular/Figtree_400Regular',
  'ErySans-Italic': 'figtree/400Regular_Italic/Figtree_400Regular_Italic',
  'ErySans-Medium': 'figtree/500Medium/Figtree_500Medium',
  'ErySans-MediumItalic': 'figtree/500Medium_Italic/Figtree_500Medium_Italic',
  'ErySans-Bold': 'figtree/700Bold/Figtree_700Bold',
  'ErySans-BoldItalic': 'figtree/700Bold_Italic/Figtree_700Bold_Italic',
  'ErySans-Black': 'figtree/900Black/Figtree_900Black',
  'EryMono-Regular': 'source-code-pro/400Regular/SourceCodePro_400Regular',
  'EryMono-Black': 'source-code-pro/900Black/SourceCodePro_900Black',
  'IvarHeadline-SemiBold-Soft': 'fraunces/600SemiBold/Fraunces_600SemiBold',
  'IvarSoft-Bold': 'fraunces/700Bold/Fraunces_700Bold',
};

const packages = join(ROOT, 'node_modules/@expo-google-fonts');
const fonts = join(ROOT, 'assets/fonts');

// A source that is missing, perhaps after a package update, throws and ends the run with the
// earlier faces already copied.
for (const [face, file] of Object.entries(faces)) {
  copyFileSync(join(packages, `${file}.ttf`), join(fonts, `${face}.ttf`));
}
// One licence per package is enough: both Ivar faces come from `fraunces`. A face from a further
// package needs an entry here too.
for (const [family, name] of Object.entries({
  ErySans: 'figtree',
  EryMono: 'source-code-pro',
  Ivar: 'fraunces',
})) {
  copyFileSync(join(packages, name, 'LICENSE_FONT'), join(fonts, `${family}.LICENSE.txt`));
}

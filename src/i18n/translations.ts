import { chineseGeneral } from './chinese/general';
import { chineseScreens } from './chinese/screens';
import { chineseSignIn } from './chinese/signIn';
import { chineseWords } from './chinese/words';
import { englishTexts } from './englishTexts';
import { frenchGeneral } from './french/general';
import { frenchScreens } from './french/screens';
import { frenchSignIn } from './french/signIn';
import { frenchWords } from './french/words';
import type { TextGroup } from './lookup';
import { spanishGeneral } from './spanish/general';
import { spanishScreens } from './spanish/screens';
import { spanishSignIn } from './spanish/signIn';
import { spanishWords } from './spanish/words';

/**
 * By language code, each put together when it is asked for: a phone needs one. All but English hold the most used
 * screens and leave the rest to English.
 */
export const translations: { readonly en: TextGroup; readonly [language: string]: TextGroup } = {
  en: englishTexts,
  get es() {
    return { ...spanishWords, ...spanishGeneral, ...spanishSignIn, ...spanishScreens };
  },
  get fr() {
    return { ...frenchWords, ...frenchGeneral, ...frenchSignIn, ...frenchScreens };
  },
  get zh() {
    return { ...chineseWords, ...chineseGeneral, ...chineseSignIn, ...chineseScreens };
  },
};

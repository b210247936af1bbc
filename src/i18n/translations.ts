import { chineseTexts } from './chineseTexts';
import { englishTexts } from './englishTexts';
import { frenchTexts } from './frenchTexts';
import type { TextGroup } from './lookup';
import { spanishTexts } from './spanishTexts';

/** By language code. The getters keep the modules of the unused languages from running. */
export const translations: { readonly en: TextGroup; readonly [language: string]: TextGroup } = {
  en: englishTexts,
  get es() {
    return spanishTexts;
  },
  get fr() {
    return frenchTexts;
  },
  get zh() {
    return chineseTexts;
  },
};

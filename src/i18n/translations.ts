import { englishTexts } from './englishTexts';
import type { TextGroup } from './lookup';

export const translations: Record<string, TextGroup> = {
  en: englishTexts,
  es: {},
  fr: {},
  zh: {},
};

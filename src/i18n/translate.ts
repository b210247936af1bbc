import { getLanguage } from '../host/localization';
import { fillPlaceholders, findNode, findText, overlay, type TextGroup, type TextNode, type TextValue } from './lookup';
import { translations } from './translations';

export type TextValues = Record<string, TextValue> & { count?: number; defaultValue?: string };

let textsInEffect: TextGroup | undefined;

/** Chosen at the first lookup: a new device language takes effect when the app starts again. */
function texts(): TextGroup {
  if (!textsInEffect) {
    const language = getLanguage().toLowerCase().split(/[-_]/)[0];
    const translated = Object.hasOwn(translations, language) ? translations[language] : translations.en;
    textsInEffect = translated === translations.en ? translated : overlay(translations.en, translated);
  }
  return textsInEffect;
}

/**
 * The text under a dotted key with its `{{placeholders}}` filled. `count` chooses the plural form,
 * `defaultValue` is the answer for a key without a text; without it the answer is the key.
 */
export function translate(key: string, values: TextValues = {}): string {
  const text = findText(texts(), key, values.count);
  return text === undefined ? (values.defaultValue ?? key) : fillPlaceholders(text, values);
}

/** A whole list or group, such as the day names; its placeholders stay unfilled. */
export function translateNode<T extends TextNode>(key: string): T {
  return findNode(texts(), key) as T;
}

import { getLanguage } from '../host/localization';
import { fillPlaceholders, findNode, findText, overlay, type TextGroup, type TextValue } from './lookup';
import type { NodeAt, NodeKey, TextKey } from './textKeys';
import { translations } from './translations';

export type { TextKey };
export type TextValues = Record<string, TextValue> & { count?: number; defaultValue?: string };

let textsInEffect: TextGroup | undefined;

/** The device's language without its region, or English if there is no table for it. */
export function getTextLanguage(): string {
  const language = getLanguage().toLowerCase().split(/[-_]/)[0];
  return Object.hasOwn(translations, language) ? language : 'en';
}

/** Chosen at the first lookup: a new device language takes effect when the app starts again. */
function texts(): TextGroup {
  if (!textsInEffect) {
    const { en, [getTextLanguage()]: translated } = translations;
    textsInEffect = translated === en ? en : overlay(en, translated);
  }
  return textsInEffect;
}

/**
 * The text under a dotted key with its `{{placeholders}}` filled. `count` chooses the plural form. A key that may
 * be missing, such as one built from outside input, needs a `defaultValue`.
 */
export function translate(key: string, values: TextValues & { defaultValue: string }): string;
export function translate(key: TextKey, values?: TextValues): string;
export function translate(key: string, values: TextValues = {}): string {
  const text = findText(texts(), key, values.count);
  return text === undefined ? (values.defaultValue ?? key) : fillPlaceholders(text, values);
}

/** A whole list or group, such as the day names; its placeholders stay unfilled. */
export const translateNode = <Key extends NodeKey>(key: Key): NodeAt<Key> =>
  findNode(texts(), key) as NodeAt<Key>;

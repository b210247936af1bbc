/*
 * Compares the Spanish, French and Chinese tables with the English one. One check flattens both
 * into dotted keys and looks for English keys that are absent; the other walks a translation down
 * to its strings and gathers faults as text, so a failure lists them together.
 */
import { findNode, type TextNode } from './lookup';
import { translations } from './translations';

/**
 * Sorting lets a translation reorder its placeholders, but repeats stay, so "{{x}} {{x}}" differs
 * from "{{x}}".
 */
const placeholders = (text: string) => [...text.matchAll(/\{\{\w+\}\}/g)].map(([name]) => name).sort();

/** The placeholders that a translation lacks or adds, compared with the English text under the same key. */
function faultsOf(node: TextNode, key: string): string[] {
  // An unknown key gives no English node, which counts as length 0 for a list and as a fault for a
  // string.
  const english = findNode(translations.en, key);
  if (typeof node !== 'string') {
    const lengthFault =
      Array.isArray(node) && node.length !== Object.keys(english ?? {}).length ? [`${key}: length`] : [];
    return [
      ...lengthFault,
      ...Object.entries(node).flatMap(([name, child]) => faultsOf(child, `${key}.${name}`)),
    ];
  }
  if (typeof english !== 'string') return [`${key}: not in English`];
  return placeholders(node).join() === placeholders(english).join() ? [] : [`${key}: placeholders`];
}

const keysOf = (node: TextNode, key = ''): string[] =>
  typeof node === 'string'
    ? [key]
    : Object.entries(node).flatMap(([name, child]) => keysOf(child, key ? `${key}.${name}` : name));

test.each(['es', 'fr', 'zh'])('%s has every text', (language) => {
  const translated = new Set(keysOf(translations[language]));
  expect(keysOf(translations.en).filter((key) => !translated.has(key))).toEqual([]);
});

test.each(['es', 'fr', 'zh'])('%s fills the same values as English', (language) => {
  const faults = Object.entries(translations[language]).flatMap(([key, node]) => faultsOf(node, key));
  expect(faults).toEqual([]);
});

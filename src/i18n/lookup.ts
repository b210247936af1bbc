export type TextNode = string | readonly string[] | TextGroup;
export interface TextGroup {
  readonly [name: string]: TextNode;
}

export type TextValue = string | number | null | undefined;

const isText = (node: TextNode | undefined): node is string => typeof node === 'string';
const isList = (node: TextNode): node is readonly string[] => Array.isArray(node);

/** The English table with a translation laid over it, so that a text not yet translated stays English. */
export function overlay(english: TextGroup, translated: TextGroup): TextGroup {
  const merged: Record<string, TextNode> = { ...english };
  for (const [name, node] of Object.entries(translated)) {
    const base = merged[name];
    const isGroup = !isText(node) && !isList(node) && base !== undefined && !isText(base) && !isList(base);
    merged[name] = isGroup ? overlay(base, node) : node;
  }
  return merged;
}

export function findNode(table: TextGroup, key: string): TextNode | undefined {
  let node: TextNode | undefined = table;
  for (const segment of key.split('.')) {
    if (node === undefined || isText(node) || !Object.hasOwn(node, segment)) return undefined;
    node = (node as TextGroup)[segment];
  }
  return node;
}

/** The text under a key; of a plural group, the form for the count. */
export function findText(table: TextGroup, key: string, count?: number): string | undefined {
  const node = findNode(table, key);
  if (node === undefined || isText(node)) return node;
  if (isList(node)) return undefined;
  const form = count === 0 && isText(node.zero) ? node.zero : count === 1 ? node.one : node.other;
  return isText(form) ? form : undefined;
}

/** A function fills the placeholders, because a replacement text would give "$1" in a value a meaning. */
export const fillPlaceholders = (text: string, values: Record<string, TextValue>): string =>
  text.replace(/\{\{(\w+)\}\}/g, (_, name: string) =>
    Object.hasOwn(values, name) ? String(values[name] ?? '') : '',
  );

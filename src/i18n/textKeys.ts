import type { englishTexts } from './englishTexts';

type Texts = typeof englishTexts;
type PluralForms = { one: string; other: string };

type TextKeysOf<Group> = {
  [Name in keyof Group & string]: Group[Name] extends string
    ? Name
    : Group[Name] extends readonly string[]
      ? `${Name}.${number}`
      : (Group[Name] extends PluralForms ? Name : never) | `${Name}.${TextKeysOf<Group[Name]>}`;
}[keyof Group & string];

type NodeKeysOf<Group> = {
  [Name in keyof Group & string]: Group[Name] extends string
    ? never
    : Group[Name] extends readonly string[]
      ? Name
      : Name | `${Name}.${NodeKeysOf<Group[Name]>}`;
}[keyof Group & string];

type At<Group, Key extends string> = Key extends `${infer Name}.${infer Rest}`
  ? Name extends keyof Group
    ? At<Group[Name], Rest>
    : never
  : Key extends keyof Group
    ? Group[Key]
    : never;

/** The dotted key of a text, of a list's text or of a group of plural forms. */
export type TextKey = TextKeysOf<Texts>;
/** The dotted key of a whole list or group. */
export type NodeKey = NodeKeysOf<Texts>;
export type NodeAt<Key extends NodeKey> = At<Texts, Key>;

/** A translation: any part of the English table, with whole lists and whole plurals. */
export type Translation<Group = Texts> = {
  readonly [Name in keyof Group]?: Group[Name] extends string
    ? string
    : Group[Name] extends readonly string[]
      ? readonly string[]
      : Group[Name] extends PluralForms
        ? Translation<Group[Name]> &
            Pick<Record<keyof Group[Name], string>, keyof Group[Name] & ('zero' | 'one' | 'other')>
        : Translation<Group[Name]>;
};

import { groupBy } from '../utils/groupBy';
import type { TagEntry } from './tagsMerge';

/** A tag in a list to choose from. One that was typed in has no id yet. */
export type TagOption = TagEntry & { contactIds?: number[] | null; selected?: boolean };

/** The service's id of a stored tag or of one from the service. */
export const serviceIdOfTag = ({ tagId, id }: TagEntry): number | undefined =>
  tagId ?? (typeof id === 'number' ? id : undefined);

const isSameTag = (one: TagEntry, other: TagEntry): boolean => {
  const [a, b] = [serviceIdOfTag(one), serviceIdOfTag(other)];
  return a && b ? a === b : one.name === other.name;
};

const without = <Tag extends TagEntry>(tags: readonly Tag[], others: readonly TagEntry[]): Tag[] =>
  tags.filter((tag) => !others.some((other) => isSameTag(tag, other)));

/** What the user did to a contact's tags. It can be applied to a newer list than the one that was shown. */
export interface TagChanges {
  added: TagEntry[];
  removed: TagEntry[];
}

export const diffTags = (before: readonly TagEntry[], after: readonly TagEntry[]): TagChanges => ({
  added: without(after, before),
  removed: without(before, after),
});

export const applyTagChanges = (tags: readonly TagEntry[], { added, removed }: TagChanges): TagEntry[] => [
  ...without(tags, removed),
  ...without(added, tags),
];

/** One change that has the effect of both. */
export const combineTagChanges = (first: TagChanges, second: TagChanges): TagChanges => ({
  added: applyTagChanges(first.added, second),
  removed: applyTagChanges(first.removed, { added: second.removed, removed: second.added }),
});

/** All tags with the chosen ones marked, followed by the chosen ones that are not stored yet. */
export const markTags = (options: readonly TagOption[], chosen: readonly TagOption[]): TagOption[] =>
  [...options, ...without(chosen, options)].map((tag) => ({
    ...tag,
    selected: chosen.some((other) => isSameTag(tag, other)),
  }));

export const selectedTags = (options: readonly TagOption[]): TagOption[] =>
  options.flatMap(({ selected, ...tag }) => (selected ? [tag] : []));

interface TagSection {
  title: string;
  categoryId: number | null;
  data: TagOption[];
}

/** Whether a tag's name matches a search. Both are in lower case. */
export type MatchRule = (name: string, wanted: string) => boolean;

export const anywhere: MatchRule = (name, wanted) => name.includes(wanted);
export const atStart: MatchRule = (name, wanted) => name.startsWith(wanted);

/** The matching tags by category: those without one first, and in each the new tags before the stored ones. */
export function buildTagSections(
  options: readonly TagOption[],
  query: string,
  isMatch: MatchRule,
): TagSection[] {
  const wanted = query.trim().toLowerCase();
  const matches = options.filter(({ name }) => isMatch((name ?? '').toLowerCase(), wanted));
  const rank = ({ categoryId, title }: TagSection) => (categoryId === null ? '' : ` ${title}`);
  return [...groupBy(matches, ({ categoryId }) => categoryId ?? null)]
    .map(([categoryId, tags]) => ({
      title: tags[0].categoryName ?? '',
      categoryId,
      data: [...tags.filter(({ id }) => !id), ...tags.filter(({ id }) => id)],
    }))
    .sort((a, b) => Number(rank(a) > rank(b)) - Number(rank(a) < rank(b)));
}

/*
 * Shows a search bar above a sectioned list of tags, and provides the row that such lists are
 * built from. The list keeps no state: the caller owns the query and the tags, and draws each tag
 * and the optional add row through callbacks. `buildTagSections` applies the query with the
 * caller's match rule.
 */
import type { ReactElement, ReactNode } from 'react';
import { SectionList, StyleSheet } from 'react-native';
import Divider from '../components/Divider.component';
import Icon from '../components/Icon.component';
import SearchBar from '../components/inputs/SearchBar.component';
import Pressable, { type PressableProps } from '../components/Pressable.component';
import { translate } from '../i18n/translate';
import { spacing } from '../theme/DesignSystem';
import { Typography } from '../theme/Typography';
import { buildTagSections, type MatchRule, type TagOption } from './tagOptions';

interface Props {
  /**
   * A tag without an id is keyed by its name in the list, so two such tags need different names.
   */
  tags: readonly TagOption[];
  isMatch: MatchRule;
  query: string;
  /**
   * Also gets an empty string, when the search is cleared or cancelled.
   */
  onSearch: (query: string) => void;
  renderTag: (tag: TagOption) => ReactElement;
  /** The row that offers the search text as a new tag. Without it tags can only be found. */
  renderAddNew?: (text: string) => ReactElement;
}

/** A search bar above the matching tags, in sections by category. */
export default function TagSectionList({ tags, isMatch, query, onSearch, renderTag, renderAddNew }: Props) {
  const sections = buildTagSections(tags, query, isMatch);
  // Headers and dividers appear once any section has a category. If all tags are uncategorized,
  // the list stays flat instead of standing under a lone "uncategorized" header.
  const hasHeaders = sections.some(({ categoryId }) => categoryId !== null);
  // Compares the exact name, including case and spaces: next to a tag "VIP", the query "vip" is
  // still offered as new. It looks through all tags rather than the matching ones.
  const isNewName = query !== '' && !tags.some(({ name }) => name === query);
  return (
    <>
      <SearchBar
        clearSearch={() => onSearch('')}
        onCancel={() => onSearch('')}
        onChangeText={onSearch}
        placeholder={translate(renderAddNew ? 'tagSearchOrAdd' : 'tagSearch')}
        query={query}
      />
      <SectionList
        ListHeaderComponent={
          isNewName ? renderAddNew?.(translate('addNewItem', { newItem: query })) : undefined
        }
        initialNumToRender={20}
        keyExtractor={({ id, name }) => String(id ?? name)}
        keyboardShouldPersistTaps="always"
        nestedScrollEnabled
        renderItem={({ item }) => renderTag(item)}
        renderSectionFooter={() => (hasHeaders ? <Divider /> : null)}
        renderSectionHeader={({ section }) =>
          hasHeaders ? (
            <Typography.subtitle2 accessibilityRole="header" style={styles.header} type="subtle">
              {section.title || translate('tagUncategorized')}
            </Typography.subtitle2>
          ) : null
        }
        sections={sections}
        stickySectionHeadersEnabled={false}
      />
    </>
  );
}

type RowProps = Omit<PressableProps, 'children'> & {
  name?: string | null;
  /** Of the contacts that carry the tag. */
  count?: number;
  /**
   * Applies to the name, the count and the count's icon.
   */
  color?: string;
  leading?: ReactNode;
  trailing?: ReactNode;
};

/**
 * Spreads the remaining props after its own defaults, so a caller's `style`, `type` or
 * `accessibilityLabel` replaces the default and isn't merged with it. Without `onPress` the row
 * gives no touch feedback by default. A count of zero is left out, as is a missing one.
 */
export const TagRow = ({ name, count = 0, color, leading, trailing, ...pressable }: RowProps) => (
  <Pressable
    accessibilityLabel={name ?? ''}
    style={styles.row}
    type={pressable.onPress ? 'highlight' : 'none'}
    {...pressable}
  >
    {leading}
    <Typography.subtitle1 color={color} numberOfLines={1} style={styles.name}>
      {name}
    </Typography.subtitle1>
    {count > 0 && (
      <Typography.subtitle2 color={color}>
        <Icon color={color} name="contacts" size={14} /> {count}
      </Typography.subtitle2>
    )}
    {trailing}
  </Pressable>
);

/**
 * The name takes the free width of the row, which moves the count and the trailing element to the
 * end and cuts a long name off at one line.
 */
const styles = StyleSheet.create({
  header: { paddingHorizontal: spacing.s3, paddingTop: spacing.s3 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.s2,
    minHeight: 52,
    paddingHorizontal: spacing.s3,
  },
  name: { flex: 1 },
});

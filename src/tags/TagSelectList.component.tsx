/*
 * Draws the tag list inside a sheet: plain rows for reading, or rows with check marks and an offer
 * to add the search text as a tag. It owns a working copy of the tags. Each toggle or addition
 * builds a new array, keeps it and passes it to `onSelect`, which is how the opener of the sheet
 * learns of the marks.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Analytics } from '../analytics/Analytics';
import { AnalyticsEvents } from '../analytics/AnalyticsEvents';
import Icon from '../components/Icon.component';
import { useOptionListHeight } from '../components/inputs/OptionList.component';
import { spacing } from '../theme/DesignSystem';
import { useTheme } from '../theme/ThemeContext';
import { anywhere, type TagOption } from './tagOptions';
import TagSectionList, { TagRow } from './TagSectionList.component';

interface Props {
  /** Taken once, when the list opens. */
  options: TagOption[];
  /** Gets the whole list after every change. */
  onSelect?: (options: TagOption[]) => void;
  isEditable?: boolean;
}

/** The searchable list of tags in a sheet. */
export default function TagSelectList({ options, onSelect, isEditable = false }: Props) {
  const { primary } = useTheme().colors;
  const [tags, setTags] = useState(options);
  const [query, setQuery] = useState('');
  const height = useOptionListHeight();

  // Toggling and adding both go through here, so that the displayed list and the opener's copy
  // can't drift apart.
  const change = (changed: TagOption[]) => {
    setTags(changed);
    onSelect?.(changed);
  };
  // Finds the tag by identity, since a newly added one has no id. The object given to `renderTag`
  // must therefore be the very one in `tags`; a copy would match nothing, and the tap would have
  // no effect.
  const toggle = (pressed: TagOption) =>
    change(tags.map((tag) => (tag === pressed ? { ...tag, selected: !tag.selected } : tag)));
  const addNew = () => {
    setQuery('');
    // `query` still holds the typed text, because the setter above takes effect at the next
    // render. The new tag is named by that text, not by the translated label on the row, and
    // starts selected.
    change([...tags, { name: query, selected: true }]);
    Analytics.trackEvent(AnalyticsEvents.NEW_TAG_CREATED);
  };

  const renderTag = (tag: TagOption) => {
    const { name, contactIds, selected = false } = tag;
    // Rows for reading get no `onPress` and no checkbox role, so they show the tag and its count
    // but can't be toggled.
    if (!isEditable)
      return (
        <TagRow count={contactIds?.length} leading={<Icon name="tag_reverse" size={20} />} name={name} />
      );
    return (
      <TagRow
        accessibilityRole="checkbox"
        aria-checked={selected}
        color={selected ? primary : undefined}
        count={contactIds?.length}
        name={name}
        onPress={() => toggle(tag)}
        trailing={selected && <Icon color={primary} name="checkmark" />}
      />
    );
  };

  return (
    <View style={[styles.list, { height }]}>
      <TagSectionList
        isMatch={anywhere}
        onSearch={setQuery}
        query={query}
        renderAddNew={
          isEditable ? (text) => <TagRow color={primary} name={text} onPress={addNew} /> : undefined
        }
        renderTag={renderTag}
        tags={tags}
      />
    </View>
  );
}

const styles = StyleSheet.create({ list: { flexShrink: 1, paddingTop: spacing.s1 } });

import { useState } from 'react';
import { SectionList, StyleSheet, View } from 'react-native';
import { Analytics } from '../analytics/Analytics';
import { AnalyticsEvents } from '../analytics/AnalyticsEvents';
import Divider from '../components/Divider.component';
import Icon from '../components/Icon.component';
import { useOptionListHeight } from '../components/inputs/OptionList.component';
import SearchBar from '../components/inputs/SearchBar.component';
import Pressable from '../components/Pressable.component';
import { translate } from '../i18n/translate';
import { spacing } from '../theme/DesignSystem';
import { useTheme } from '../theme/ThemeContext';
import { Typography } from '../theme/Typography';
import { buildTagSections, type TagOption } from './tagOptions';

interface RowProps {
  tag: TagOption;
  isEditable: boolean;
  isHighlighted?: boolean;
  onPress: () => void;
}

function TagRow({ tag, isEditable, isHighlighted, onPress }: RowProps) {
  const { primary } = useTheme().colors;
  const isTicked = isEditable && Boolean(tag.selected);
  const color = isTicked || isHighlighted ? primary : undefined;
  return (
    <Pressable
      aria-selected={isTicked}
      accessibilityLabel={tag.name ?? ''}
      onPress={isEditable ? onPress : undefined}
      style={styles.row}
      type={isEditable ? 'highlight' : 'none'}
    >
      {!isEditable && <Icon name="tag_reverse" size={20} />}
      <Typography.subtitle1 color={color} numberOfLines={1} style={styles.name}>
        {tag.name}
      </Typography.subtitle1>
      {Boolean(tag.contactIds?.length) && (
        <Typography.subtitle2 color={color}>
          <Icon color={color} name="contacts" size={14} /> {tag.contactIds?.length}
        </Typography.subtitle2>
      )}
      {isTicked && <Icon color={primary} name="checkmark" />}
    </Pressable>
  );
}

interface Props {
  /** Taken once, when the list opens. */
  options: TagOption[];
  /** Gets the whole list after every change. */
  onSelect?: (options: TagOption[]) => void;
  isEditable?: boolean;
}

/** The searchable list of tags in a sheet. */
export default function TagSelectList({ options, onSelect, isEditable = false }: Props) {
  const [tags, setTags] = useState(options);
  const [query, setQuery] = useState('');
  const height = useOptionListHeight();
  const sections = buildTagSections(tags, query);
  const hasHeaders = sections.some(({ categoryId }) => categoryId !== null);

  const change = (changed: TagOption[]) => {
    setTags(changed);
    onSelect?.(changed);
  };
  const toggle = (pressed: TagOption) =>
    change(tags.map((tag) => (tag === pressed ? { ...tag, selected: !tag.selected } : tag)));
  const addNew = () => {
    setQuery('');
    change([...tags, { name: query, selected: true }]);
    Analytics.trackEvent(AnalyticsEvents.NEW_TAG_CREATED);
  };
  const canAdd = isEditable && query !== '' && !tags.some(({ name }) => name === query);

  return (
    <View style={[styles.list, { height }]}>
      <SearchBar
        clearSearch={() => setQuery('')}
        onCancel={() => setQuery('')}
        onChangeText={setQuery}
        placeholder={translate(isEditable ? 'tagSearchOrAdd' : 'tagSearch')}
        query={query}
      />
      <SectionList
        ListHeaderComponent={
          canAdd ? (
            <TagRow
              isEditable
              isHighlighted
              onPress={addNew}
              tag={{ name: translate('addNewItem', { newItem: query }) }}
            />
          ) : undefined
        }
        initialNumToRender={20}
        keyExtractor={({ id, name }) => String(id ?? name)}
        keyboardShouldPersistTaps="always"
        nestedScrollEnabled
        renderItem={({ item }) => <TagRow isEditable={isEditable} onPress={() => toggle(item)} tag={item} />}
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
    </View>
  );
}

const styles = StyleSheet.create({
  list: { flexShrink: 1, paddingTop: spacing.s1 },
  header: { paddingHorizontal: spacing.s3, paddingTop: spacing.s3 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.s1,
    minHeight: 52,
    paddingHorizontal: spacing.s3,
  },
  name: { flex: 1 },
});

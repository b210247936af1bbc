/*
 * Presents the account's tags in a searchable list and offers a row for adding what was typed.
 * Only the search text is kept here; tags, selection and mode come from the parent, which also
 * handles every press. Searching matches the start of a name, not its middle.
 */
import { useState } from 'react';
import Checkbox from '../../components/Checkbox.component';
import Icon from '../../components/Icon.component';
import Page from '../../components/Page.component';
import { colors } from '../../theme/palette';
import { atStart } from '../tagOptions';
import TagSectionList, { TagRow } from '../TagSectionList.component';
import type { TagEntry } from '../tagsMerge';

interface ItemProps {
  name?: string | null;
  count?: number;
  isEditMode: boolean;
  /** Left out for a row that can't be selected. */
  isSelected?: boolean;
  onPress: () => void;
}

export function TagsListItem({ isEditMode, isSelected, ...row }: ItemProps) {
  // Normal mode returns early and ignores the selection: a chevron shows that the row opens
  // something.
  if (!isEditMode)
    return <TagRow {...row} trailing={<Icon color={colors.colorGray60} name="chevron_right" />} />;
  // Only undefined means that the row can't be selected, as for the row that adds a tag. False is
  // an unticked checkbox.
  const role = isSelected === undefined ? 'button' : 'checkbox';
  return (
    <TagRow
      {...row}
      accessibilityRole={role}
      aria-checked={isSelected}
      leading={<Checkbox checked={isSelected} isRound />}
    />
  );
}

interface Props {
  tags: readonly TagEntry[];
  /** Of the contacts, by the tag's local id. */
  counts?: ReadonlyMap<unknown, number>;
  /**
   * These must be the very objects found in the tags, since a row looks itself up by identity and
   * a copy would appear unticked.
   */
  selected: readonly TagEntry[];
  isEditMode: boolean;
  handleSelected: (tag: TagEntry) => void;
  onAdd: (name: string) => void;
}

export default function TagsListScreen({ tags, counts, selected, isEditMode, handleSelected, onAdd }: Props) {
  const [query, setQuery] = useState('');
  return (
    <Page>
      <TagSectionList
        isMatch={atStart}
        onSearch={setQuery}
        query={query}
        renderAddNew={(text) => (
          <TagsListItem isEditMode={isEditMode} name={text} onPress={() => onAdd(query)} />
        )}
        renderTag={(tag) => (
          <TagsListItem
            count={counts?.get(tag.id)}
            isEditMode={isEditMode}
            isSelected={selected.includes(tag)}
            name={tag.name}
            onPress={() => handleSelected(tag)}
          />
        )}
        tags={tags}
      />
    </Page>
  );
}

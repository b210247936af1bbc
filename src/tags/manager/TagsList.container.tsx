/*
 * Runs the tag manager, which has a normal mode that opens tags and an edit mode that selects them
 * for deletion. The mode decides what a press on a row does and what the header's title and
 * buttons are. Tags and their contact counts come from live database queries, so nothing here
 * updates the list after a save or a deletion.
 */
import { useRef, useState } from 'react';
import { Analytics } from '../../analytics/Analytics';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import { useLiveQuery } from '../../database/liveQuery';
import { useTableRows } from '../../database/useRows';
import { confirm } from '../../device/confirm';
import { translate } from '../../i18n/translate';
import { NavigationService } from '../../navigation/NavigationService';
import { NavigationShortcuts } from '../../navigation/NavigationShortcuts';
import { useHeaderActions } from '../../navigation/useHeaderActions';
import { requestTagDeletion, saveTag } from '../changeTags';
import type { TagEntry } from '../tagsMerge';
import { countTaggedContacts } from '../tagsWriter';
import TagsListScreen from './TagsList.screen';

/** Lists all tags of the account: to open one, to add one by its name, or to delete several. */
export default function TagsListContainer() {
  const tags = useTableRows('Tags');
  const counts = useLiveQuery('ContactTags', countTaggedContacts);
  const [isEditMode, setIsEditMode] = useState(false);
  const [selectedIds, setSelectedIds] = useState<unknown[]>([]);
  // A ref takes effect at once, without waiting for a render, so a second quick press already
  // finds the name in it.
  const namesBeingSaved = useRef(new Set<string>());
  // Derived from the current tags, so a selected tag that vanishes from the database drops out.
  // With a and b selected and b gone, one tag is counted and deleted.
  const selected = tags.filter(({ id }) => selectedIds.includes(id));

  const toggleEdit = () => {
    // The selection is cleared in both directions, so cancelling forgets it and edit mode starts
    // empty.
    setIsEditMode(!isEditMode);
    setSelectedIds([]);
  };

  const confirmDelete = async () => {
    const isConfirmed = await confirm({
      title: translate('deleteTags'),
      message: translate('deleteTagsDialog'),
    });
    if (!isConfirmed || !requestTagDeletion(selected)) return;
    toggleEdit();
    // The count is still the one from before the reset, because this function keeps the value of
    // the render it was created in.
    Analytics.trackClick(AnalyticsEvents.DELETE_TAG, { quantityDeleted: selected.length });
  };

  const addTag = async (name: string) => {
    if (namesBeingSaved.current.has(name)) return;
    namesBeingSaved.current.add(name);
    Analytics.trackClick(AnalyticsEvents.NEW_TAG_CREATED);
    await saveTag({ name });
    namesBeingSaved.current.delete(name);
  };

  const handleSelected = ({ id }: TagEntry) => {
    if (isEditMode)
      return setSelectedIds((ids) => (ids.includes(id) ? ids.filter((other) => other !== id) : [...ids, id]));
    NavigationShortcuts.showTagDetail(String(id));
    Analytics.trackClick(AnalyticsEvents.EDIT_TAG);
  };

  // With two tags selected the right button reads as the delete label followed by 2. With none,
  // the zero becomes an empty string, the trailing space is trimmed and the button is disabled.
  useHeaderActions({
    title: translate(isEditMode ? 'edit' : 'manageTags.header'),
    leftButtonType: isEditMode ? 'text' : 'back-button',
    leftText: isEditMode ? translate('cancel') : undefined,
    leftAction: isEditMode ? toggleEdit : NavigationService.back,
    rightText: isEditMode ? `${translate('delete')} ${selected.length || ''}`.trim() : translate('edit'),
    rightAction: isEditMode ? confirmDelete : toggleEdit,
    rightActionDisabled: isEditMode && selected.length === 0,
  });

  return (
    <TagsListScreen
      counts={counts}
      handleSelected={handleSelected}
      isEditMode={isEditMode}
      onAdd={(name) => void addTag(name)}
      selected={selected}
      tags={tags}
    />
  );
}

/*
 * Renders one contact's place in the list: an optional section header, then either the contact's
 * row or a placeholder while its data is still being read. The list passes the contact and the
 * actions down, while the selection comes from EditModeContext. Presses that select a contact go
 * back to that context through toggle, and editMap then decides whether the row appears selected.
 */
import { memo, use, useCallback } from 'react';
import { StyleSheet, View } from 'react-native';
import { placeholderColors } from '../../components/PlaceholderLayouts';
import { EditModeContext } from '../../components/withEditMode.component';
import type { TagEntry } from '../../tags/tagsMerge';
import { spacing } from '../../theme/DesignSystem';
import { Typography } from '../../theme/Typography';
import { getFilteredTagNames } from '../contactSlots';
import ContactsListItem, { type ContactRowActions } from './ContactsListItem.component';
import type { ListedContact } from './contactsListQuery';

/**
 * Used as a minimum height, for the placeholder as well as for the loaded row. The placeholder's
 * 40-point avatar is lower than this, so the rows below don't move when a contact of normal height
 * replaces it.
 */
const ROW_HEIGHT = 74;
const HEADER_HEIGHT = 22;

export const SectionHeader = ({ title }: { title: string }) => (
  <View style={styles.header} testID="sectionHeader">
    <Typography.subtitle2 accessibilityRole="header" testID={`sectionHeader-${title}`} type="subtle">
      {title}
    </Typography.subtitle2>
  </View>
);

/** The placeholder for a contact that is still loading. */
const UnreadContact = () => (
  <View style={styles.unread}>
    <View style={styles.unreadAvatar} />
    <View style={styles.unreadName} />
  </View>
);

/** Undefined when there are none, so that a changed query renders only the rows that show tags. */
function findTags({ cache_tags }: ListedContact, query: string): string[] | undefined {
  if (!query || !cache_tags) return undefined;
  const names = getFilteredTagNames(JSON.parse(cache_tags) as TagEntry[], query);
  return names?.length ? names : undefined;
}

interface Props extends Pick<ContactRowActions, 'onAssignType' | 'onDelete' | 'onOpen'> {
  contact?: ListedContact;
  header?: string;
  /** Empty outside a search. */
  query: string;
  canDelete: boolean;
}

/** A contact's place in the list, under a header where a section begins. */
function ContactsRecyclerItem({ contact, header, query, ...others }: Props) {
  // A change of this context renders the row even though the component is memoized, which is how a
  // selection made elsewhere reaches it.
  const { editMap, isEditMode, queueForDeletion, setIsEditMode } = use(EditModeContext);
  const toggle = useCallback(
    ({ id, contactId }: ListedContact) => queueForDeletion?.(id, { contactId }),
    [queueForDeletion],
  );
  const startSelection = useCallback(
    (first: ListedContact) => {
      // Edit mode alone marks no row, because isSelected also needs the contact's entry in
      // editMap. The contact that started the selection therefore goes through toggle as well.
      setIsEditMode?.(true);
      toggle(first);
    },
    [setIsEditMode, toggle],
  );
  // The header belongs to the list entry and not to the contact, so it is already in place above a
  // placeholder.
  return (
    <View aria-busy={!contact} testID={contact && `contactsRecyclerItem-${contact.id}`}>
      {header !== undefined && <SectionHeader title={header} />}
      <View style={styles.row}>
        {contact ? (
          <ContactsListItem
            {...others}
            contact={contact}
            foundTags={findTags(contact, query)}
            isEditMode={Boolean(isEditMode)}
            isSelected={Boolean(isEditMode && editMap?.[contact.id])}
            onStartSelection={startSelection}
            onToggle={toggle}
          />
        ) : (
          <UnreadContact />
        )}
      </View>
    </View>
  );
}

/**
 * Each read gives the list a new renderItem, which would render all mounted rows. The comparison
 * of props stops that for rows whose contact object is still the same one.
 */
export default memo(ContactsRecyclerItem);

const styles = StyleSheet.create({
  header: { height: HEADER_HEIGHT, justifyContent: 'center', paddingHorizontal: spacing.s3 },
  row: { minHeight: ROW_HEIGHT, justifyContent: 'center' },
  unread: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: spacing.s3, opacity: 0.4 },
  unreadAvatar: { width: 40, height: 40, borderRadius: 20, backgroundColor: placeholderColors.block },
  unreadName: {
    width: '50%',
    height: spacing.s3,
    borderRadius: 5,
    marginLeft: spacing.s3,
    backgroundColor: placeholderColors.block,
  },
});

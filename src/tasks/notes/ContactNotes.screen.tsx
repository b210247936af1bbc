/*
 * Draws the notes it is given as a divided list, or a placeholder while `notesLoading` is set. It
 * keeps no state: a press goes up through `onSelect`, and the new `expandedId` comes back down to
 * open or close the row.
 */
import { StyleSheet } from 'react-native';
import Divider from '../../components/Divider.component';
import ListPage from '../../components/ListPage.component';
import LoadingPlaceholder from '../../components/LoadingPlaceholder.component';
import { ACTIVITY_LIST_ITEM } from '../../components/PlaceholderLayouts';
import { ScrollListNames } from '../../components/ScrollListNames';
import type { Note } from '../../database/models/Note';
import { spacing } from '../../theme/DesignSystem';
import { ContactNotesListItem } from './ContactNotesListItem.component';

interface Props {
  expandedId: string | null;
  noteList: Note[];
  notesLoading: boolean;
  onSelect: (id: string) => void;
}

export function ContactNotesScreen({ expandedId, noteList, notesLoading, onSelect }: Props) {
  if (notesLoading) {
    return <LoadingPlaceholder customContainerPadding={spacing.s3} isListItem type={ACTIVITY_LIST_ITEM} />;
  }
  // `ListPage` takes sections, so all notes go into a single one, in the order they came in. A
  // null `expandedId` matches no note and leaves every row closed.
  return (
    <ListPage
      ItemSeparatorComponent={() => <Divider style={styles.divider} />}
      keyExtractor={({ id }) => id}
      renderItem={({ item }) => (
        <ContactNotesListItem isExpanded={item.id === expandedId} note={item} onSelect={onSelect} />
      )}
      sections={[{ data: noteList }]}
      usedIn={ScrollListNames.CONTACT_NOTES}
    />
  );
}

const styles = StyleSheet.create({ divider: { marginLeft: 70 } });

import { Fragment } from 'react';
import { StyleSheet } from 'react-native';
import Divider from '../../components/Divider.component';
import LoadingPlaceholder from '../../components/LoadingPlaceholder.component';
import Page from '../../components/Page.component';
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
  return (
    <Page isScrollView totalItems={noteList.length} usedIn={ScrollListNames.CONTACT_NOTES}>
      {noteList.map((note, index) => (
        <Fragment key={note.id}>
          {index > 0 && <Divider style={styles.divider} />}
          <ContactNotesListItem isExpanded={note.id === expandedId} note={note} onSelect={onSelect} />
        </Fragment>
      ))}
    </Page>
  );
}

const styles = StyleSheet.create({ divider: { marginLeft: 70 } });

/*
 * Draws the note editor: a multiline input, a delete band for existing notes and a spinner during
 * a save. The text is controlled from outside: each change goes out through `handleTextChange` and
 * returns as `noteText`.
 */
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import MultilineInput from '../../components/inputs/MultilineInput.component';
import Page from '../../components/Page.component';
import Pressable from '../../components/Pressable.component';
import type { Note } from '../../database/models/Note';
import { translate, type TextKey } from '../../i18n/translate';
import { useTheme } from '../../theme/ThemeContext';
import { VTText } from '../../theme/Typography';
import { NoteTypes } from './noteTypes';

/**
 * Handed to the input as its `maxLength`, so the limit applies while typing.
 */
const MAX_LENGTH = 2000;
const INPUT_HEIGHT = 220;

interface Props {
  deleteNote: () => void;
  handleTextChange: (text: string) => void;
  isUpdating: boolean;
  note: Note | null;
  noteText: string;
  noteType?: string;
}

/**
 * An existing note is checked first, so its placeholder is the same whatever `noteType` says. The
 * type matters only for a new note, where anything but an appointment, undefined included, gets
 * the general text.
 */
function placeholderOf({ note, noteType }: Props): TextKey {
  if (note) return 'editNote';
  return noteType === NoteTypes.Appointment ? 'addAppointmentNote' : 'addNote';
}

/**
 * The spinner is a sibling of the scrolling page and not its child, so it keeps its place when the
 * page is scrolled.
 */
export function EditNoteScreen(props: Props) {
  const { deleteNote, handleTextChange, isUpdating, note, noteText } = props;
  const theme = useTheme();
  return (
    <View style={styles.screen}>
      <Page isScrollView>
        <MultilineInput
          autoFocus
          height={INPUT_HEIGHT}
          maxLength={MAX_LENGTH}
          onChange={handleTextChange}
          placeholder={translate(placeholderOf(props))}
          // What is typed during the request would be lost when the editor closes.
          readOnly={isUpdating}
          trackId="Add note Input Filed"
          value={noteText}
        />
        {note && (
          <Pressable onPress={deleteNote} style={styles.deleteBand} type="opacity">
            <VTText destructive size={2}>
              {translate('deleteNote')}
            </VTText>
          </Pressable>
        )}
      </Page>
      {isUpdating && <ActivityIndicator color={theme.colors.primary} size="large" style={styles.overlay} />}
    </View>
  );
}

/**
 * `overlay` is positioned absolutely over the upper half of the screen, so showing the spinner
 * doesn't move the input or the delete band.
 */
const styles = StyleSheet.create({
  screen: { flex: 1 },
  deleteBand: { height: 50, alignItems: 'center', justifyContent: 'center' },
  overlay: { position: 'absolute', top: 0, left: 0, right: 0, height: '50%' },
});

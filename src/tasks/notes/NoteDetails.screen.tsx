/*
 * Shows one note in full: title, body with tappable links, date and author. Whether the note
 * counts as modified is worked out once and picks the captions of both facts, so date and author
 * can't disagree on it.
 */
import { StyleSheet, View } from 'react-native';
import { FullStoryClasses } from '../../analytics/FullStoryService';
import Linkify from '../../components/Linkify.component';
import Page from '../../components/Page.component';
import type { Note } from '../../database/models/Note';
import type { Users } from '../../database/models/Users';
import { linkPatterns } from '../../device/linkPatterns';
import { formatLongDate } from '../../formatting/dates';
import { translate, type TextKey } from '../../i18n/translate';
import { getUserDisplayName } from '../../session/userHelpers';
import { spacing } from '../../theme/DesignSystem';
import { Typography } from '../../theme/Typography';
import { getNoteTitle, isModified } from './noteHelpers';

/**
 * `as const` keeps the literal types, so the lookup in `linkPatterns` is checked by the compiler.
 */
const LINK_KINDS = ['url', 'email', 'phone'] as const;

interface Props {
  note: Note;
  user: Users | null;
  /**
   * Called in two steps: the kind is given while rendering, and the function it returns receives
   * the text of the link that was pressed.
   */
  handleLinkPress: (kind: string) => (text: string) => void;
}

/**
 * A small caption above its value. The caption is a text key and is translated here, while the
 * value must arrive ready to show.
 */
const Fact = ({ caption, value }: { caption: TextKey; value: string }) => (
  <View style={styles.section}>
    <Typography.caption type="subtle">{translate(caption)}</Typography.caption>
    <Typography.body1>{value}</Typography.body1>
  </View>
);

/**
 * A missing body is shown as an empty text. The date is the last update, or the creation date if
 * `lastUpdated` is empty or 0. Without a user the author's caption stays, with an empty value
 * below it.
 */
export function NoteDetailsScreen({ handleLinkPress, note, user }: Props) {
  const modified = isModified(note);
  return (
    <Page isScrollView>
      <View style={styles.section}>
        <Typography.header3 strong>{getNoteTitle(note)}</Typography.header3>
        <Linkify
          fsClass={FullStoryClasses.MASK}
          patterns={LINK_KINDS.map((kind) => ({
            pattern: linkPatterns[kind],
            onPress: handleLinkPress(kind),
          }))}
          text={note.body ?? ''}
        />
      </View>
      <Fact
        caption={modified ? 'notesScreen.noteModified' : 'notesScreen.noteCreated'}
        value={formatLongDate(note.lastUpdated || note.dateCreated)}
      />
      <Fact
        caption={modified ? 'notesScreen.modifiedBy' : 'notesScreen.createdBy'}
        value={user ? getUserDisplayName(user) : ''}
      />
    </Page>
  );
}

const styles = StyleSheet.create({
  section: { gap: spacing.s0, paddingHorizontal: spacing.s4, paddingVertical: spacing.s3 },
});

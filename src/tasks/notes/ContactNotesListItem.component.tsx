/*
 * Draws one note as a row that opens in place and offers editing and deleting. Whether it is open
 * is decided by the parent through `isExpanded`; the row only reports presses with `onSelect`. The
 * body's length, judged by `isOversized`, decides whether the open row links to the details
 * screen. Swipe buttons, accessibility buttons and the link in the open row share the same
 * handlers.
 */
import { StyleSheet, View } from 'react-native';
import { Analytics } from '../../analytics/Analytics';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import { FullStoryClasses } from '../../analytics/FullStoryService';
import AccessibilityButtons from '../../components/AccessibilityButtons.component';
import DateTime from '../../components/DateTime.component';
import Icon from '../../components/Icon.component';
import ListItem from '../../components/listItem/ListItem.component';
import { ExpandedContainer } from '../../components/listItem/ListItemParts';
import ListItemSwipeableButton from '../../components/listItem/ListItemSwipeableButton.component';
import Pressable from '../../components/Pressable.component';
import type { Note } from '../../database/models/Note';
import { useRecord } from '../../database/useObservable';
import { formatShortRelativeTime } from '../../formatting/dates';
import { translate } from '../../i18n/translate';
import { NavigationShortcuts } from '../../navigation/NavigationShortcuts';
import { getUserDisplayName } from '../../session/userHelpers';
import { colors, spacing } from '../../theme/DesignSystem';
import { Typography } from '../../theme/Typography';
import { ExpandedDetail } from '../ExpandedDetail.component';
import { confirmAndDelete, EXPANDED_LINES, getNoteTitle, isModified, isOversized } from './noteHelpers';

/**
 * The limit of a closed row; an open one uses `EXPANDED_LINES`.
 */
const COLLAPSED_LINES = 4;
const ICON_SIZE = 24;
/**
 * Widens the touch area of the small text link by 16 on each side without changing the layout.
 */
const EDIT_HIT_SLOP = { top: 16, right: 16, bottom: 16, left: 16 };
/**
 * Extends upwards only, over the end of the text above the link.
 */
const MORE_HIT_SLOP = { top: 30 };

interface Props {
  note: Note;
  isExpanded: boolean;
  /**
   * Acts as a toggle in the parent: the id of the open note closes it, another id opens that one
   * instead.
   */
  onSelect: (id: string) => void;
}

/**
 * The route's `noteId` is the row's local `id`, not the note's own `noteId` field, which the
 * editor sends as the id when saving.
 */
const routeOf = ({ id, contactId }: Note) => ({ noteId: id, contactId });

/**
 * The part below the text of an open row: a link to the whole note if the body is oversized, the
 * time of the last update and the author. Each piece is left out when its value is missing. The
 * `Boolean` casts matter, because a bare 0 before `&&` would be rendered as text outside a text
 * component, which React Native rejects.
 */
function NoteExpansion({ note }: { note: Note }) {
  const { value: user } = useRecord('Users', note.userId);
  const author = isModified(note) ? 'notesScreen.noteModifiedBy' : 'notesScreen.noteCreatedBy';
  // Stays empty until the user record has been read, so the author line appears later than the
  // rest and is absent if there is no such user.
  const name = user && getUserDisplayName(user);
  return (
    <ExpandedContainer>
      {isOversized(note.body ?? '') && (
        <Pressable
          accessibilityLabel={translate('more')}
          hitSlop={MORE_HIT_SLOP}
          onPress={() => NavigationShortcuts.showNoteDetails(routeOf(note))}
          style={styles.more}
          trackId={AnalyticsEvents.NOTE_DETAILS}
          trackMeta={{ source: `${AnalyticsEvents.CONTACT} ${AnalyticsEvents.NOTES}` }}
          type="opacity"
        >
          <Typography.body2 strong type="link">
            {translate('more')}
          </Typography.body2>
        </Pressable>
      )}
      {Boolean(note.lastUpdated) && (
        <ExpandedDetail iconName="clock" text={formatShortRelativeTime(note.lastUpdated) ?? ''} />
      )}
      {Boolean(name) && <ExpandedDetail iconName="at_symbol" text={translate(author, { name })} />}
    </ExpandedContainer>
  );
}

/** One note: expanded by a press, edited or deleted after a swipe. */
export function ContactNotesListItem({ isExpanded, note, onSelect }: Props) {
  const body = note.body ?? '';
  const swiped = { source: AnalyticsEvents.SWIPE_ACTION };
  const edit = () => NavigationShortcuts.showEditNote(routeOf(note));
  // Does nothing more if `confirmAndDelete` resolves to a falsy value. Since `onSelect` toggles,
  // it may only be called for an open row: on a closed one it would expand the note that was just
  // deleted. The click is tracked here, after the deletion, and the swipe button for it therefore
  // has no `trackId`, unlike the one for editing.
  const deleteNote = async () => {
    if (!(await confirmAndDelete(note))) return;
    if (isExpanded) onSelect(note.id);
    Analytics.trackClick(AnalyticsEvents.DELETE_NOTE, swiped);
  };

  // `AccessibilityButtons` repeats both swipe actions for those who can't swipe.
  // `hasNoDescriptionPadding` has the same condition as the link in `NoteExpansion`, so the gap
  // under the text goes exactly when the link follows it. The trailing slot shows the creation
  // date while closed and the edit link while open, when the expansion shows the last update
  // instead.
  return (
    <View>
      <AccessibilityButtons
        buttons={[
          { id: `${body}-delete`, onPress: deleteNote },
          { id: `${body}-edit`, onPress: edit },
        ]}
      />
      <ListItem
        accessibilityLabel={`${getNoteTitle(note)}, ${body}`}
        description={body.trim()}
        descriptionType="subtle"
        expanded={isExpanded}
        fsClass={FullStoryClasses.MASK}
        hasNoDescriptionPadding={isExpanded && isOversized(body)}
        hideTouchAnimation
        leading={
          <View style={styles.icon}>
            <Icon color={colors.colorGray100} name="note" size={ICON_SIZE} />
          </View>
        }
        numberOfLines={isExpanded ? EXPANDED_LINES : COLLAPSED_LINES}
        onPress={() => onSelect(note.id)}
        onSwipe={() => Analytics.trackEvent(`${AnalyticsEvents.NOTES} ${AnalyticsEvents.LIST_ITEM_SWIPED}`)}
        renderExpanded={() => <NoteExpansion note={note} />}
        renderRightButtons={() => [
          <ListItemSwipeableButton
            color={colors.colorGray125}
            key="edit"
            label={translate('edit')}
            onPress={edit}
            trackId={AnalyticsEvents.EDIT_NOTE}
            trackMeta={swiped}
          />,
          <ListItemSwipeableButton
            color={colors.colorDarkRed}
            key="delete"
            label={translate('delete')}
            onPress={deleteNote}
          />,
        ]}
        title={getNoteTitle(note)}
        trackId={AnalyticsEvents.EXPAND_NOTE_ITEM}
        trailing={
          <View style={styles.trailing}>
            {isExpanded ? (
              <Pressable hitSlop={EDIT_HIT_SLOP} onPress={edit} type="opacity">
                <Typography.body2 type="link">{translate('edit')}</Typography.body2>
              </Pressable>
            ) : (
              <DateTime dateTime={note.dateCreated} size={3} type="short-with-time" />
            )}
          </View>
        }
      />
    </View>
  );
}

const styles = StyleSheet.create({
  icon: { alignItems: 'center', paddingTop: spacing.s3 },
  more: { alignSelf: 'flex-start', paddingBottom: spacing.s2 },
  // Beside the title only, so that the text below has the row's whole width.
  trailing: { position: 'absolute', top: spacing.s3 + 3, right: 0 },
});

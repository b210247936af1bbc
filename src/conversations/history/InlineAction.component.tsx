/*
 * Offers a single suggested next step below the newest element of a chat: save the number, share a
 * contact card, add a note or task, or call back. The component passes its situation to a pure
 * chooser, along with a live answer from the database on whether the last outgoing call was
 * followed up. The chooser returns the label, icon, tracking type and handler as one object, or
 * null for no button. The order of its checks matters, since the first match wins.
 */
import { Q } from '@nozbe/watermelondb';
import { useMemo, useState } from 'react';
import { StyleSheet } from 'react-native';
import { combineLatest, map } from 'rxjs';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import { makeCall } from '../../calling/makeCall';
import Icon from '../../components/Icon.component';
import type { IconName } from '../../components/iconGlyphMap';
import Pressable from '../../components/Pressable.component';
import { showAddContactOptions } from '../../contacts/sheets/addNumberSheets';
import type { Contact } from '../../database/models/Contact';
import type { Timeline } from '../../database/models/Timeline';
import { getCollection } from '../../database/recordHelpers';
import { NOTE_TABLE_NAME } from '../../database/tables/Note';
import { TASK_TABLE_NAME } from '../../database/tables/Task';
import { useObservable } from '../../database/useObservable';
import { toWrittenNumber } from '../../formatting/transactionalNumber';
import type { TextKey } from '../../i18n/textKeys';
import { translate } from '../../i18n/translate';
import { NavigationShortcuts } from '../../navigation/NavigationShortcuts';
import { spacing } from '../../theme/DesignSystem';
import { colors } from '../../theme/palette';
import { Typography } from '../../theme/Typography';
import { loadVCard } from '../compose/loadVCard';
import { SUPPORT, type TimelineId, type TimelineParticipant } from '../timelineTypes';
import type { ChatElement } from './groupTimelineElements';

/**
 * Marks the press on the button and also goes to three of the actions as their source.
 */
const source = AnalyticsEvents.INLINE_ACTION;

export interface Situation {
  contact?: Contact | null;
  participants: readonly TimelineParticipant[];
  timeline?: Timeline | null;
  newest?: ChatElement;
  /** The draft of a conversation without a row; none for a new message that was begun without a recipient. */
  draftKey?: TimelineId;
  hasAttachment?: boolean;
}

interface Action {
  text: TextKey;
  iconName: IconName;
  /**
   * Sent with the tracking data and not shown to the user; the visible label comes from text.
   */
  type: string;
  run: () => void;
}

/** What the user most likely does next. `isFollowedUp`: a note or task is newer than the newest element. */
export function chooseInlineAction(
  { contact, participants, timeline, newest, draftKey, hasAttachment }: Situation,
  isFollowedUp: boolean,
): Action | null {
  // The actions below deal with one person, so groups and the support conversation get none.
  if (participants.length > 1 || timeline?.timelineId === SUPPORT) return null;
  // Settles every case without a contact, so the code below can rely on having one. A number is
  // worth saving only once its conversation has a row and at least one element.
  if (!contact) {
    if (!newest || !timeline) return null;
    return {
      text: 'addNewContact',
      iconName: 'add_contact',
      type: 'Add new contact',
      run: () => showAddContactOptions(toWrittenNumber(timeline.timelineId), source),
    };
  }
  // A contact with no conversation yet. An attachment already in the draft rules the card out.
  if (!timeline && participants.length > 0 && !hasAttachment)
    return {
      text: 'shareContactInfo',
      iconName: 'contact_card',
      type: 'Share VCF',
      run: () => loadVCard(draftKey, source),
    };
  // An incoming call brings this up regardless of isFollowedUp; an outgoing one does so only while
  // nothing newer was noted. An outgoing call that was followed up matches nothing further down
  // unless it carries an autoResponse.
  if (newest?.callType === 'incoming' || (newest?.callType === 'outgoing' && !isFollowedUp))
    return {
      text: 'addNoteOrTask',
      iconName: 'tasks',
      type: 'Add note or task',
      run: () => NavigationShortcuts.showPostCall({ contact }),
    };
  if (newest?.callType === 'missed' || newest?.autoResponse) {
    // At most one participant is left at this point, so the first is the one to call.
    const phoneNumber = toWrittenNumber(participants[0]?.phoneNumber);
    return {
      text: 'callBack',
      iconName: 'phone_outgoing',
      type: 'Call back',
      run: () => void makeCall({ phoneNumber, contact, trackSource: source }),
    };
  }
  return null;
}

function useIsFollowedUp({ contact, newest }: Situation): boolean {
  // Stays null for anything but an outgoing call, which spares the two queries when the chooser
  // wouldn't use their result.
  const since = newest?.callType === 'outgoing' ? newest.createTime : null;
  const contactId = contact?.id;
  // Memoized so that renders with the same contact and call share one observable. It gives its
  // first answer once both queries have, and a new one whenever either changes. For a call at
  // 5000, a note from 4000 gives false and a task from 6000 gives true; an equal time doesn't
  // count.
  const counts = useMemo(() => {
    if (!since || !contactId) return null;
    const notes = getCollection(NOTE_TABLE_NAME).query(Q.where('contact_id', contactId)).observe();
    const tasks = getCollection(TASK_TABLE_NAME).query(Q.where('contact', contactId)).observe();
    return combineLatest([notes, tasks]).pipe(
      map(([noteRows, taskRows]) =>
        [...noteRows.map((note) => note.dateCreated), ...taskRows.map((task) => task.creationDate)].some(
          (time) => time && new Date(time).getTime() > since,
        ),
      ),
    );
  }, [contactId, since]);
  // Without an answer the call is taken as followed up. The button may therefore appear a little
  // late, but doesn't flash up and vanish after an outgoing call.
  return useObservable(counts).value ?? true;
}

/** The button under the newest element. Once it was pressed or held, it stays away. */
export function InlineAction(situation: Situation) {
  const [isTaken, setIsTaken] = useState(false);
  // Both hooks run before the early return, so their order holds even when there is no button.
  const action = chooseInlineAction(situation, useIsFollowedUp(situation));
  if (isTaken || !action) return null;
  const press = () => {
    action.run();
    setIsTaken(true);
  };
  // A long press dismisses the suggestion without running it.
  return (
    <Pressable
      onLongPress={() => setIsTaken(true)}
      onPress={press}
      style={styles.button}
      trackId={source}
      trackMeta={{ type: action.type }}
      type="opacity"
    >
      <Icon color={colors.colorLink} name={action.iconName} size={16} />
      <Typography.body2 type="link">{translate(action.text)}</Typography.body2>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-end',
    gap: spacing.s1,
    marginTop: spacing.s2,
    marginRight: spacing.s3,
    paddingHorizontal: spacing.s3,
    paddingVertical: spacing.s1,
    borderRadius: 25,
    borderWidth: 2,
    borderColor: colors.colorLink,
  },
});

/*
 * Draws one conversation as a list row with avatar, title, last message, time, unread marks and
 * swipe buttons. It gets the record and any optimistic message, and getShownElement settles what
 * is shown from them. Presses either open the conversation or toggle its selection, depending on
 * edit mode and on whether the list allows selecting at all.
 */
import { memo, useMemo } from 'react';
import { StyleSheet } from 'react-native';
import { Analytics } from '../../analytics/Analytics';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import Checkbox from '../../components/Checkbox.component';
import Icon from '../../components/Icon.component';
import ListItem from '../../components/listItem/ListItem.component';
import Pressable from '../../components/Pressable.component';
import { Row } from '../../components/RowOrColumn.component';
import type { Timeline } from '../../database/models/Timeline';
import { useObservable } from '../../database/useObservable';
import { formatShortRelativeTime } from '../../formatting/dates';
import { useToday } from '../../host/useCurrentTime';
import { translate } from '../../i18n/translate';
import { NavigationShortcuts } from '../../navigation/NavigationShortcuts';
import { useAppSelector } from '../../state/hooks';
import { spacing } from '../../theme/DesignSystem';
import { CountBadge } from '../CountBadge.component';
import { getParsedParticipants } from '../participants';
import type { LastElement } from '../storedJson';
import { SUPPORT, type ElementRow, type TimelineId } from '../timelineTypes';
import { useParticipantContact } from '../useParticipantContact';
import { ConversationAvatar } from './ConversationAvatar.component';
import { getRowDescription, getRowTitle, getShownElement } from './describeTimeline';
import { SwipeButtons } from './SwipeButtons.component';

interface Props {
  timeline: Timeline;
  /** Its newest message that the service has not returned yet. */
  optimistic?: ElementRow;
  isEditMode: boolean;
  isSelected: boolean;
  /** Turns edit mode on and selects or deselects the row. Absent in a list without an edit mode. */
  onToggle?: (timelineId: TimelineId) => void;
}

/**
 * The zap icon needs both an automatic response and the type 'message'; other elements with the
 * flag get none.
 */
function Marks({ last, unreadCount }: { last: LastElement; unreadCount: number }) {
  return (
    <Row center="vertical" style={styles.marks}>
      {last.autoResponse && last.type === 'message' && <Icon name="zap" size={16} />}
      {unreadCount > 0 && <CountBadge count={unreadCount} />}
    </Row>
  );
}

/** Each row observes its own record, so a new message renders one row. */
export const CommunicationListItem = memo(function CommunicationListItem({
  timeline,
  optimistic,
  isEditMode,
  isSelected,
  onToggle,
}: Props) {
  // WatermelonDB changes a record in place, so after an update memo still sees the same timeline.
  // This subscription is what renders the row again; its value is not needed. useMemo keeps one
  // observable per record instead of a new one on each render.
  useObservable(useMemo(() => timeline.observe(), [timeline]));
  // Called for the render it causes when the day changes, as the time shown is relative.
  useToday();
  const { channel, timelineId } = timeline;
  const participants = getParsedParticipants(timeline);
  const contact = useParticipantContact(participants[0]);
  // The row comes back if the service refuses the deletion.
  const isDeleting = useAppSelector(({ timelines }) => timelines.deleting.includes(timelineId));
  const shown = getShownElement(timeline, optimistic);
  // Null hides the row without touching the record, so it can return once the deletion is over.
  // The hooks must stay above this line.
  if (!shown || isDeleting) return null;

  const { last, time, hasFailed } = shown;
  const title = getRowTitle(timeline, participants, contact);
  // Above 0 it makes the row strong, shows the badge and sets the key: going from 3 to 2 keeps the
  // row mounted, from 1 to 0 mounts a new one.
  const unreadCount = timeline.unreadCount ?? 0;
  const isSupport = channel === SUPPORT;
  // Undefined in a list without an edit mode, where the avatar then opens the conversation like
  // the rest of the row.
  const toggle = onToggle && (() => onToggle(timelineId));
  const open = () =>
    NavigationShortcuts.showConversation({
      contactId: contact?.id,
      channel: channel ?? undefined,
      showUnreadCount: true,
      timeline_id: timeline.id,
      timelineId,
    });
  // Outside edit mode a press opens the conversation, while the avatar or a long press selects it;
  // in edit mode they all toggle. A failed message shows the not-sent text in place of its time,
  // and a support conversation gets no swipe buttons.
  return (
    <ListItem
      description={getRowDescription(last, participants)}
      fsMaskDescription
      // A new key closes the swipe once its Read or Unread has taken effect.
      key={String(unreadCount > 0)}
      leading={
        <Pressable
          accessibilityLabel={title}
          accessibilityRole="checkbox"
          aria-checked={isSelected}
          onPress={toggle ?? open}
          style={styles.leading}
        >
          {isEditMode ? (
            <Checkbox checked={isSelected} checkSize={36} isRound size={40} />
          ) : (
            <ConversationAvatar contact={contact} isSupport={isSupport} participants={participants} />
          )}
        </Pressable>
      }
      onLongPress={toggle}
      onPress={isEditMode ? toggle : open}
      onSwipe={() => Analytics.trackEvent(`${AnalyticsEvents.COMMS} ${AnalyticsEvents.LIST_ITEM_SWIPED}`)}
      renderRightButtons={
        isSupport ? undefined : () => <SwipeButtons contact={contact} timeline={timeline} />
      }
      strong={unreadCount > 0}
      title={title}
      trackId={AnalyticsEvents.CONVERSATION}
      trackMeta={{ source: AnalyticsEvents.COMMUNICATIONS }}
      trailingDescription={<Marks last={last} unreadCount={unreadCount} />}
      trailingTitle={hasFailed ? translate('conversationScreen.notSent') : formatShortRelativeTime(time)}
      trailingTitleType={hasFailed ? 'error' : undefined}
    />
  );
});

const styles = StyleSheet.create({
  leading: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  marks: { gap: spacing.s0 },
});

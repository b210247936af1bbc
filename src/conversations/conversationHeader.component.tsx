/*
 * Builds the navigation headers of the conversation screens: the back button with its unread
 * count, the title, and the call and overflow buttons. The two exported builders turn route data
 * into options whose functions render components, and these look up the timeline row through
 * useConversation, so a header fills in once its row is found. Until then there are no
 * participants, and the title of an open conversation falls back to the contact and then to the
 * numbers in the timeline id.
 */
import type { Model } from '@nozbe/watermelondb';
import type { StackNavigationOptions } from '@react-navigation/stack';
import { StyleSheet, View } from 'react-native';
import { AnalyticsEvents } from '../analytics/AnalyticsEvents';
import Avatar from '../components/Avatar.component';
import type { AvatarContact } from '../components/avatarPicture';
import Pressable from '../components/Pressable.component';
import { Row } from '../components/RowOrColumn.component';
import type { SegmentButton } from '../components/SegmentButtons.component';
import { getRawRecord } from '../database/recordHelpers';
import { ifIOS, isIOS } from '../device/appInfo';
import { getFullName } from '../formatting/contactNames';
import { useAppWindow } from '../host/useAppWindow';
import { translate } from '../i18n/translate';
import {
  HeaderBackground,
  HeaderEdge,
  HeaderMiddle,
  NotificationElement,
} from '../navigation/headers/Header.component';
import { SupportAvatar } from '../static/images/supportAvatar';
import { colors, spacing } from '../theme/DesignSystem';
import { Typography } from '../theme/Typography';
import { useRecordTimeline, useTotalUnreadCount } from './observeTimelines';
import {
  getParsedParticipants,
  getTimelineDisplayName,
  getTimelineDisplayNameFromParticipants,
  participantsOf,
} from './participants';
import type { TimelineParticipant, TimelineRef } from './timelineTypes';

interface ConversationRef extends TimelineRef {
  /** The conversation in which users try messages on themselves. */
  isUserConversation?: boolean;
}

interface TitleProps extends ConversationRef {
  /** A stored contact; in the user's own conversation the user. */
  contact?: AvatarContact | null;
  isSupport?: boolean;
  /**
   * Runs when the title is pressed, except in the user's own conversation, where pressing does
   * nothing.
   */
  showContact?: () => void;
}

export interface Conversation extends TitleProps {
  headerKey?: string;
  handleCall?: () => void;
  /**
   * Without it the right side has no buttons at all, not even the call button, unless this is the
   * user's own conversation.
   */
  expandMenu?: () => void;
}

const AVATAR_SIZE = 30;

/** The people of a conversation, and what it is called; empty until its row is found. */
function useConversation(ref: ConversationRef): { participants: TimelineParticipant[]; name: string } {
  const timeline = useRecordTimeline(ref);
  return { participants: getParsedParticipants(timeline), name: getTimelineDisplayName(timeline) };
}

/** Shows the unread count of the other conversations. */
export const ConversationNotificationElement = (open: TimelineRef) => (
  <NotificationElement notificationCount={useTotalUnreadCount(open.timeline_id, open.timelineId)} />
);

export function ConversationHeaderTitle(props: TitleProps) {
  const { contact, isSupport, isUserConversation, showContact } = props;
  const { width } = useAppWindow();
  const { participants, name } = useConversation(props);
  // In the user's own conversation the contact is used as it was passed; elsewhere it is taken for
  // a database model, and the fields that Avatar and getFullName read come from its raw record.
  const person = isUserConversation ? contact : (getRawRecord(contact as Model) as AvatarContact | null);
  const isGroup = participants.length > 1;
  const numbers = props.timelineId && participantsOf(props.timelineId);
  // The row's name wins, then the contact's full name, then a name made from the numbers in the
  // timeline id. An empty string falls through like a missing value.
  const title = name || getFullName(person) || getTimelineDisplayNameFromParticipants(numbers);
  // The title row may take the window's width less 180 with exactly one participant, the case in
  // which ConversationHeaderRight adds the call button, and less 160 otherwise: 220 or 240 in a
  // window 400 wide. A group passes its number of participants to the avatar as the initials.
  return (
    <HeaderMiddle
      element={() => (
        <Pressable onPress={isUserConversation ? undefined : showContact} type="opacity">
          <Row center="vertical" style={{ maxWidth: width - (participants.length === 1 ? 180 : 160) }}>
            <View style={styles.avatar}>
              {isSupport ? (
                <SupportAvatar size={AVATAR_SIZE} />
              ) : (
                <Avatar
                  contact={person ?? undefined}
                  initials={isGroup ? String(participants.length) : undefined}
                  largeFont
                  singleInitial={isGroup}
                  size={AVATAR_SIZE}
                />
              )}
            </View>
            <Typography.normalHeader ellipsizeMode="tail" numberOfLines={1} strong>
              {isSupport ? translate('support.name') : title}
            </Typography.normalHeader>
          </Row>
        </Pressable>
      )}
      style={styles.title}
    />
  );
}

/** Calling needs exactly one participant. */
export function ConversationHeaderRight(
  props: ConversationRef & Pick<Conversation, 'handleCall' | 'expandMenu'>,
) {
  const { participants } = useConversation(props);
  const call: SegmentButton = {
    iconName: 'phone',
    onPress: props.handleCall,
    accessibilityLabel: translate('call'),
  };
  // In the user's own conversation the button is still shown, but it has no press handler.
  const overflow: SegmentButton = {
    iconName: 'more_vertical',
    onPress: props.isUserConversation ? undefined : props.expandMenu,
    trackId: AnalyticsEvents.CONVERSATION_OVERFLOW,
  };
  // Zero participants, as before the row is found, also leave only the overflow button; the call
  // button joins it when the row brings its one participant.
  const buttons = participants.length === 1 ? [call, overflow] : [overflow];
  return (
    <HeaderEdge buttons={props.expandMenu || props.isUserConversation ? buttons : []} style={styles.right} />
  );
}

/** The header of one open conversation. A new key, made of its name, starts the title afresh. */
export function recordConversationHeader(conversation: Conversation): StackNavigationOptions {
  const { headerKey, timeline_id, timelineId } = conversation;
  const open = { timeline_id, timelineId };
  return {
    // The unread count comes from a hook, so ConversationNotificationElement has to be rendered as
    // a component here and not called as a plain function.
    headerLeft: () => (
      <HeaderEdge element={() => <ConversationNotificationElement {...open} />} type="back" />
    ),
    headerTitle: () => <ConversationHeaderTitle key={headerKey} {...conversation} />,
    headerRight: () => <ConversationHeaderRight {...conversation} />,
    headerBackground: () => <HeaderBackground style={styles.background} />,
    headerBackButtonDisplayMode: 'minimal',
  };
}

/**
 * A component of its own because the name comes from a hook: the title is there at once, and the
 * line below it fills in when the row is found.
 */
function TitleWithParticipants({ title, ...open }: TimelineRef & { title?: string }) {
  const { name } = useConversation(open);
  return (
    <View>
      <Typography.normalHeader center={isIOS()} strong>
        {title}
      </Typography.normalHeader>
      <Typography.body2 center={isIOS()} ellipsizeMode="tail" numberOfLines={1} strong type="subtle">
        {name}
      </Typography.body2>
    </View>
  );
}

/** The header of a screen about one conversation: its title over the conversation's name. */
export const conversationParticipantsHeader = (
  props: TimelineRef & { title?: string },
): StackNavigationOptions => ({
  headerLeft: () => <HeaderEdge type="back" />,
  headerTitle: () => <TitleWithParticipants {...props} />,
});

const styles = StyleSheet.create({
  title: {
    justifyContent: 'flex-start',
    ...ifIOS({ paddingStart: spacing.s3 }, { marginStart: spacing.s1 }),
  },
  avatar: { paddingEnd: spacing.s1 },
  right: { justifyContent: 'flex-end' },
  background: { flex: 1, borderBottomWidth: 0.5, borderBottomColor: colors.colorGray60 },
});

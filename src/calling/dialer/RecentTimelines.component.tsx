/*
 * Shows a horizontal strip of recent conversation participants, each with avatar, name and number.
 * `RecentTimelines` observes the list and decides whether there are enough people to show, and
 * each `RecentTimelineItem` observes the matching contact for itself. A tap returns the
 * participant, and the caller decides what to do with it.
 */
import { useMemo } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import { eventName } from '../../analytics/eventName';
import Avatar from '../../components/Avatar.component';
import Pressable from '../../components/Pressable.component';
import type { TimelineParticipant } from '../../conversations/timelineTypes';
import { useObservable } from '../../database/useObservable';
import { getContactDisplayName } from '../../formatting/contactNames';
import { formatPhoneNumber } from '../../formatting/phoneNumbers';
import { toWrittenNumber } from '../../formatting/transactionalNumber';
import { translate } from '../../i18n/translate';
import { spacing } from '../../theme/DesignSystem';
import { Typography } from '../../theme/Typography';
import { getContactObservable, observeRecent } from './recentNumbers';

type OnPress = { onPress: (participant: TimelineParticipant) => void };

export function RecentTimelineItem({ participant, onPress }: OnPress & { participant: TimelineParticipant }) {
  const { contactId, phoneNumber } = participant;
  // Kept while id and number stay the same, so that a new render does not bring a new observable.
  const source = useMemo(
    () => getContactObservable(Number(contactId), phoneNumber),
    [contactId, phoneNumber],
  );
  const contact = useObservable(source).value;
  // The participant's own name comes first. The observed contact is used only when that name is
  // empty, and if it has none either, the item reads "unknown" in the user's language.
  const person = getContactDisplayName({ contact: participant }) ? participant : contact?._raw;
  return (
    <Pressable
      onPress={() => onPress(participant)}
      style={styles.item}
      trackId={eventName(AnalyticsEvents.PHONE, AnalyticsEvents.DIALER, AnalyticsEvents.RECENT)}
    >
      <View style={styles.avatar}>
        <Avatar contact={person} />
      </View>
      <Typography.body1 numberOfLines={1}>
        {getContactDisplayName({ contact: person }) || translate('unknown')}
      </Typography.body1>
      <Typography.body2 style={styles.number} type="subtle">
        {formatPhoneNumber(toWrittenNumber(phoneNumber), false)}
      </Typography.body2>
    </Pressable>
  );
}

type Props = OnPress & { limit: number; hideUntilNParticipants: number };

/** The people of the newest conversations, side by side. */
export function RecentTimelines({ limit, hideUntilNParticipants, onPress }: Props) {
  const recent = useMemo(() => observeRecent(limit), [limit]);
  // No value yet counts as an empty list, so the strip stays away until the first result is there.
  const participants = useObservable(recent).value ?? [];
  // With a minimum of 3, two participants show nothing and three show the strip.
  if (participants.length < hideUntilNParticipants) return null;
  // Taps reach an item even while the keyboard is open, where the default would spend the first
  // tap on closing it. The phone number serves as the key, so it has to be unique within the list.
  return (
    <ScrollView
      horizontal
      keyboardShouldPersistTaps="always"
      showsHorizontalScrollIndicator={false}
      style={styles.strip}
    >
      {participants.map((participant) => (
        <RecentTimelineItem key={participant.phoneNumber} onPress={onPress} participant={participant} />
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  strip: { paddingTop: spacing.s2 },
  item: { alignItems: 'center', justifyContent: 'center', marginHorizontal: spacing.s1 },
  avatar: { paddingBottom: spacing.s1 },
  number: { letterSpacing: -0.5 },
});

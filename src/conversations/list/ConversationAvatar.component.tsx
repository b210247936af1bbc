/*
 * Picks the picture for a conversation: the support image, a single avatar, or two small ones that
 * overlap. The cases are tried in that order, so a support conversation ignores its participants
 * and the paired layout is reached only when there is a second participant.
 */
import { StyleSheet, View } from 'react-native';
import Avatar from '../../components/Avatar.component';
import type { AvatarContact } from '../../components/avatarPicture';
import type { Contact } from '../../database/models/Contact';
import { SupportAvatar } from '../../static/images/supportAvatar';
import { colors } from '../../theme/palette';
import type { TimelineParticipant } from '../timelineTypes';

const SIZE = 40;
const PAIR_SIZE = 80 / 3;

interface Props {
  participants: TimelineParticipant[];
  contact: Contact | null;
  isSupport: boolean;
}

/** One picture, or two overlapping ones for a group. */
export function ConversationAvatar({ participants, contact, isSupport }: Props) {
  // With four participants `others` holds two, so the second circle reads +3, which counts
  // everyone except the first. With exactly two, the second circle shows that person.
  const [first, second, ...others] = participants;
  if (isSupport) return <SupportAvatar size={SIZE} />;
  if (!second) return <Avatar contact={(contact?._raw ?? first) as AvatarContact} size={SIZE} />;
  return (
    <View style={styles.pair}>
      <Avatar contact={first} largeFont size={PAIR_SIZE} />
      <View style={styles.second}>
        {others.length > 0 ? (
          <Avatar initials={`+${others.length + 1}`} largeFont size={PAIR_SIZE} />
        ) : (
          <Avatar contact={second} largeFont size={PAIR_SIZE} />
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  pair: { width: SIZE + 4, height: SIZE + 4 },
  second: {
    position: 'absolute',
    right: -1,
    bottom: -1,
    borderWidth: 1,
    borderRadius: SIZE,
    borderColor: colors.colorWhite,
  },
});

/*
 * Shows a star button that grows in when a message is starred and can animate out when it is
 * unstarred. Two pieces of local state separate a star that was there from the start from one
 * added later, and keep the badge mounted once it has been needed. The press handler and its
 * tracking come from the parent.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animate from '../../components/Animate.component';
import ButtonWithIcon from '../../components/ButtonWithIcon.component';
import type { PressableProps } from '../../components/Pressable.component';
import { translate } from '../../i18n/translate';
import { spacing } from '../../theme/DesignSystem';
import { colors } from '../../theme/palette';

/**
 * Also sets the overlap: half of it, 16, lifts the button over the bubble's top edge.
 */
const SIZE = 32;

interface Props extends Pick<PressableProps, 'onPress' | 'trackId' | 'trackMeta'> {
  starred: boolean;
  sent: boolean;
  mediaType?: string | null;
}

/** The star on a bubble's outer corner. Few bubbles ever have one, so its animation is set up only then. */
export function ChatBubbleBadges({ starred, sent, mediaType, ...press }: Props) {
  // Never updated, so a message that mounts starred shows its star at once, while one starred
  // later gets the growing animation.
  const [startsStarred] = useState(starred);
  const [isNeeded, setIsNeeded] = useState(starred);
  // Setting state during render makes React render again at once, before the children. The
  // isNeeded check prevents a loop. The flag never returns to false, which leaves Animate mounted
  // to play the star's exit.
  if (starred && !isNeeded) setIsNeeded(true);
  if (!isNeeded) return null;
  // Gives -16, or -10 when the first attachment is a JPEG. Other image types keep -16.
  const top = -SIZE / 2 + (mediaType === 'image/jpeg' ? 6 : 0);
  return (
    <View style={[styles.badge, { top }, sent ? styles.left : styles.right]}>
      <Animate animateOnMount={!startsStarred} animation="grow" visible={starred}>
        <ButtonWithIcon
          {...press}
          accessibilityLabel={translate('conversationScreen.unstar')}
          backgroundColor={colors.colorWhite}
          hasShadow
          iconColor={colors.colorTangerine}
          iconSize={16}
          name="star_filled"
          size={SIZE}
        />
      </Animate>
    </View>
  );
}

const styles = StyleSheet.create({
  badge: { position: 'absolute', zIndex: 1 },
  left: { left: -spacing.s2 },
  right: { right: -spacing.s2 },
});

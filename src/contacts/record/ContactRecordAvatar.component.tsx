/*
 * Shows the contact's picture as a button that leads to the details. During the second half of the
 * header's collapse it moves up and to the left while shrinking, and its badge fades out. Both
 * animations read the shared scroll position directly, so scrolling does not render the component
 * again.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, type SharedValue } from 'react-native-reanimated';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import Avatar from '../../components/Avatar.component';
import type { AvatarContact } from '../../components/avatarPicture';
import Beacon from '../../components/beacon/Beacon.component';
import Icon from '../../components/Icon.component';
import Pressable from '../../components/Pressable.component';
import { useAppWindow } from '../../host/useAppWindow';
import { translate } from '../../i18n/translate';
import { NavigationShortcuts } from '../../navigation/NavigationShortcuts';
import { colors, spacing } from '../../theme/DesignSystem';
import { useTheme } from '../../theme/ThemeContext';
import { progress } from './headerGeometry';

const SIZE = 96;
/** Where the avatar's centre stands in the collapsed header: from the left edge, and above its first place. */
const OFFSET_X = 60;
const OFFSET_Y = 50;
/**
 * The picture ends at 96 × 0.3125 = 30 units across.
 */
const COLLAPSED_SCALE = 0.3125;

interface Props {
  contact: AvatarContact & { id: string };
  scrollOffsetY: SharedValue<number>;
}

/** Opens the contact's details, and shrinks into the top bar as the header collapses. */
function ContactRecordAvatar({ contact, scrollOffsetY }: Props) {
  const { width } = useAppWindow();
  const { primary } = useTheme().colors;
  // The sideways shift presumes that the avatar starts in the middle of the window. In a window
  // 390 wide it is 195 − 60 = 135; halfway through the move the avatar stands 67.5 to the left and
  // 25 up, at a scale of 0.65625, or 63 units. The scale has to come last, because a scale listed
  // before the shifts would shrink them too.
  const motion = useAnimatedStyle(() => {
    const moved = progress(scrollOffsetY.value, 0.5, 1);
    return {
      transform: [
        { translateX: -(width / 2 - OFFSET_X) * moved },
        { translateY: -OFFSET_Y * moved },
        { scale: 1 - (1 - COLLAPSED_SCALE) * moved },
      ],
    };
  });
  // Runs over the same half as the motion, so the badge has vanished when the avatar arrives in
  // the bar.
  const fade = useAnimatedStyle(() => ({ opacity: 1 - progress(scrollOffsetY.value, 0.5, 1) }));
  return (
    <Animated.View style={[styles.avatar, motion]}>
      <Beacon text={translate('beacons.contactRecord.avatar')}>
        <Pressable
          accessibilityLabel={translate('details')}
          onPress={() => NavigationShortcuts.showContactDetails({ contact })}
          rippleRadius={50}
          shouldAddOpacity
          shouldRipple
          style={styles.target}
          testID="testid-contact-record-info"
          trackId={AnalyticsEvents.CONTACT_DETAILS}
          trackMeta={{ source: AnalyticsEvents.CONTACT_RECORD }}
          type="opacity"
        >
          <View style={styles.box} testID="contact-info-icon-3">
            <Avatar contact={contact} size={SIZE} />
            <Animated.View style={[styles.badge, fade]} testID="contact-info-icon-2">
              <Icon color={primary} name="details" size={24} testID="contact-info-icon-1" />
            </Animated.View>
          </View>
        </Pressable>
      </Beacon>
    </Animated.View>
  );
}

/**
 * A new render of the header is skipped here as long as the contact is the same object; changes of
 * window size or theme still come through the hooks.
 */
export default memo(ContactRecordAvatar);

/**
 * The badge is placed against the box and not the picture, and leaves a white rim of 2 around its
 * icon of 24. The zIndex keeps the avatar above its siblings while it moves across them.
 */
const styles = StyleSheet.create({
  avatar: { zIndex: 2 },
  target: { borderRadius: SIZE },
  box: {
    width: SIZE + spacing.s0,
    height: SIZE + spacing.s0,
    alignItems: 'center',
    justifyContent: 'center',
  },
  badge: {
    position: 'absolute',
    right: -1,
    bottom: -3,
    width: 28,
    height: 28,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 50,
    backgroundColor: colors.colorWhite,
  },
});

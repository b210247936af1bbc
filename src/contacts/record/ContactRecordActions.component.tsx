/*
 * Draws the row of round buttons for calling, texting, emailing and further options in the
 * contact's header. The row holds no state: the callbacks and the two flags for missing data come
 * from outside, and the shared scroll position fades it as the header collapses. All four buttons
 * are built from the same component, so they share their shape, touch area and test ids.
 */
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, type SharedValue } from 'react-native-reanimated';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import Beacon from '../../components/beacon/Beacon.component';
import Icon from '../../components/Icon.component';
import type { IconName } from '../../components/iconGlyphMap';
import Pressable, { type PressableProps } from '../../components/Pressable.component';
import { translate } from '../../i18n/translate';
import { colors, spacing, theme } from '../../theme/DesignSystem';
import { VTText } from '../../theme/Typography';
import { progress } from './headerGeometry';

/**
 * Widens the touch area without moving anything in the layout, most of all downwards.
 */
const HIT_SLOP = { top: spacing.s2, left: spacing.s2, right: spacing.s2, bottom: spacing.s5 };

interface ButtonProps extends Pick<PressableProps, 'trackId' | 'trackMeta'> {
  label: string;
  name: IconName;
  action: () => void;
  iconSize?: number;
  /** Only greys the button: its action then tells what the contact lacks. */
  disabled?: boolean;
}

/**
 * After the named props only the tracking ones are left. They are spread first, so the fixed
 * settings below win over them. The disabled flag is not passed to the pressable, since a press
 * must still reach the action.
 */
function ActionButton({ label, name, action, iconSize = 16, disabled, ...tracking }: ButtonProps) {
  return (
    <Pressable
      {...tracking}
      accessibilityLabel={label}
      hitSlop={HIT_SLOP}
      isRippleBorderless
      onPress={action}
      shouldAddOpacity
      shouldRipple
      testID={`action-button:${name}`}
      type="opacity"
    >
      <View style={styles.disc} testID={`icon-button:${name}`}>
        <Icon color={disabled ? colors.colorGray50 : colors.colorGray100} name={name} size={iconSize} />
      </View>
      <VTText center maxFontScale={1.25} size={3} style={[styles.label, disabled && styles.disabled]}>
        {label}
      </VTText>
    </Pressable>
  );
}

/**
 * The flags only choose the colours; the callbacks have to cope with a contact that has no number
 * or email.
 */
interface Props {
  hasPhoneNumbers: boolean;
  hasEmail: boolean;
  scrollOffsetY: SharedValue<number>;
  makeCall: () => void;
  sendSms: () => void;
  sendEmail: () => void;
  showMoreOptions: () => void;
}

export default function ContactRecordActions({
  hasPhoneNumbers,
  hasEmail,
  scrollOffsetY,
  ...actions
}: Props) {
  // The row is gone after the first third of the range, before the avatar starts to move at its
  // half. Only the opacity changes, so the row keeps its place and the header's layout does not
  // jump.
  const fade = useAnimatedStyle(() => ({ opacity: 1 - progress(scrollOffsetY.value, 0, 1 / 3) }));
  // The text icon is drawn at 14 instead of 16, but its disc keeps its size and the labels stay
  // level. The last button depends on no contact data and is therefore never grey.
  return (
    <Animated.View style={[styles.row, fade]}>
      <ActionButton
        action={actions.makeCall}
        disabled={!hasPhoneNumbers}
        label={translate('call')}
        name="call_filled"
      />
      <ActionButton
        action={actions.sendSms}
        disabled={!hasPhoneNumbers}
        iconSize={14}
        label={translate('text')}
        name="text"
      />
      <ActionButton
        action={actions.sendEmail}
        disabled={!hasEmail}
        label={translate('email.email')}
        name="email_filled"
      />
      <Beacon text={translate('beacons.contactRecord.more')}>
        <ActionButton
          action={actions.showMoreOptions}
          label={translate('more')}
          name="add_inverse"
          trackId={AnalyticsEvents.CONTACT_RECORD_OVERFLOW}
          trackMeta={{ source: `${AnalyticsEvents.CONTACT_RECORD} ${AnalyticsEvents.ACTION_BUTTON}` }}
        />
      </Beacon>
    </Animated.View>
  );
}

/**
 * A radius of 20 on a side of 40 makes the disc a circle. The disabled colour is listed after the
 * label's style where they are combined, so it replaces the label's own colour.
 */
const styles = StyleSheet.create({
  row: {
    width: '75%',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-around',
    marginTop: spacing.s5,
  },
  disc: {
    width: 40,
    height: 40,
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 20,
    backgroundColor: colors.colorGray30,
  },
  label: { marginTop: 6, color: colors.colorGray100 },
  disabled: { color: theme.buttonColorDisabled },
});

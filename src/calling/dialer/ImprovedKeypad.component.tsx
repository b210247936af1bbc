/*
 * Draws the round keys of the improved dialer on top of the shared `Keypad`, which supplies the
 * digits and captions through `renderKey`. The bottom row is added here as children: message, call
 * and delete. It holds no text of its own, so each press is passed to the callbacks from the
 * screen.
 */
import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { SHORT_WINDOW, useOpeningHeight } from '../../businessLine/useOpeningHeight';
import Icon from '../../components/Icon.component';
import { ifIOS } from '../../device/appInfo';
import { translate } from '../../i18n/translate';
import { colors, spacing } from '../../theme/DesignSystem';
import { Typography } from '../../theme/Typography';
import { forDisplay } from './dialerText';
import { Key, Keypad, SIDE_KEY_HIT_SLOP, type KeypadActions } from './Keypad.component';

/**
 * `value` is not printed here. It only decides whether the delete icon is visible.
 */
type Props = KeypadActions & { value: string; onMessagePress: () => void };

/** The keys take the height that their row has, up to a limit. */
const RoundKey = ({ style, ...props }: ComponentProps<typeof Key>) => (
  <View style={styles.cell}>
    <Key feedback={ifIOS('impactMedium', 'keyboardTap')} {...props} style={[styles.face, style]} />
  </View>
);

export function Dialer({
  value,
  onDigitPress,
  onDeletePress,
  onClearPress,
  onCallPress,
  onMessagePress,
}: Props) {
  // Affects the size of the call icon alone. The keys themselves adapt through their styles.
  const isShort = useOpeningHeight() <= SHORT_WINDOW;
  // The raw digit is reported and used as the key, while `forDisplay` changes only what is
  // printed. Font scaling is off because the key's height is limited and larger text could outgrow
  // it.
  const renderKey = (digit: string, caption?: string) => (
    <RoundKey accessibilityLabel={digit} key={digit} onPress={() => onDigitPress(digit)} style={styles.digit}>
      <Typography.header3 allowFontScaling={false} strong style={styles.value}>
        {forDisplay(digit)}
      </Typography.header3>
      {caption && (
        <Typography.caption allowFontScaling={false} style={styles.caption}>
          {caption}
        </Typography.caption>
      )}
    </RoundKey>
  );
  // A long press on either side key clears the whole text. With an empty text the delete icon is
  // hidden but its key still fills the cell, so the call key stays in the middle. The feedback
  // given to the call key replaces the default of `RoundKey`, whose props are spread after it.
  return (
    <Keypad renderKey={renderKey} rowStyle={styles.row} style={styles.keypad}>
      <RoundKey
        accessibilityLabel={translate('message')}
        hitSlop={SIDE_KEY_HIT_SLOP}
        onLongPress={onClearPress}
        onPress={onMessagePress}
        style={styles.message}
      >
        <Icon color={colors.colorWhite} name="messages_bubble_filled" size={spacing.s5} />
      </RoundKey>
      <RoundKey
        accessibilityLabel={translate('call')}
        feedback={ifIOS('impactHeavy', 'impactLight')}
        onPress={onCallPress}
        style={styles.call}
      >
        <Icon color={colors.colorWhite} name="phone_filled" size={isShort ? spacing.s5 : spacing.s6} />
      </RoundKey>
      <RoundKey
        accessibilityLabel={translate('delete')}
        hitSlop={SIDE_KEY_HIT_SLOP}
        onLongPress={onClearPress}
        onPress={onDeletePress}
        style={null}
      >
        <Icon color={colors.colorGray100} name="delete" size={spacing.s5} visible={value !== ''} />
      </RoundKey>
    </Keypad>
  );
}

/**
 * A key is as high as its cell up to `maxHeight`, and `aspectRatio` makes the width follow.
 * `message` comes later in the style list than `face`, so its lower limit wins and that key is
 * smaller.
 */
const styles = StyleSheet.create({
  keypad: { flex: 1, paddingHorizontal: spacing.s5, marginTop: spacing.s0, marginBottom: spacing.s1 },
  row: { flex: 1, alignItems: 'stretch', marginTop: spacing.s1 },
  cell: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  face: { height: '100%', maxHeight: spacing.s8, aspectRatio: 1, borderRadius: spacing.s8 },
  digit: { backgroundColor: colors.colorGray10 },
  value: { marginBottom: -spacing.s0 },
  caption: { letterSpacing: 1.5 },
  message: { maxHeight: spacing.s7, backgroundColor: colors.colorDarkerGreen },
  call: { backgroundColor: colors.colorGreenOrva },
});

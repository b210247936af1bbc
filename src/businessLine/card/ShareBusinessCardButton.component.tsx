/*
 * Renders a menu row that shows the line's number and starts the sharing of the business card. The
 * number comes from the store and serves as the subtitle only. What is shared is up to the
 * `onPress` of the parent.
 */
import { StyleSheet, View } from 'react-native';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import Icon from '../../components/Icon.component';
import Pressable from '../../components/Pressable.component';
import { formatPhoneNumber } from '../../formatting/phoneNumbers';
import { translate } from '../../i18n/translate';
import { colors, spacing } from '../../theme/DesignSystem';
import { Typography } from '../../theme/Typography';
import { usePhoneAccount } from '../phoneAccountSelectors';

/** The share sheet opens only after the bottom sheet has closed. */
const ACTION_DELAY_MS = 500;

/**
 * Both are optional: without `closeBottomSheet` the action still waits for the delay, and without
 * `onPress` a press merely closes the sheet.
 */
type Props = { closeBottomSheet?: () => void; onPress?: () => void };

/** The first row of the contact list's menu. */
export function ShareBusinessCardButton({ closeBottomSheet, onPress }: Props) {
  const orvaPhoneNumber = usePhoneAccount()?.phoneNumber;
  const share = () => {
    // Closing comes first and the timer starts right after it, without waiting for the sheet to
    // report back. `onPress` must therefore still work when this row is no longer on the screen.
    closeBottomSheet?.();
    if (onPress) setTimeout(onPress, ACTION_DELAY_MS);
  };
  return (
    <Pressable
      onPress={share}
      style={styles.row}
      trackId={AnalyticsEvents.SHARE_BUSINESS_CARD}
      trackMeta={{ source: AnalyticsEvents.CONTACT_LIST_OVERFLOW }}
    >
      <View>
        <Typography.body1 strong>{translate('businessCardScreen.shareBusinessCard')}</Typography.body1>
        <Typography.body2 type="subtle">{formatPhoneNumber(orvaPhoneNumber, false, true)}</Typography.body2>
      </View>
      <View aria-hidden style={styles.icon}>
        <Icon name="share_ios" size={18} />
      </View>
    </Pressable>
  );
}

/**
 * The icon's radius is half its width and height, which makes it a circle.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    margin: spacing.s3,
    padding: spacing.s3,
    borderRadius: 10,
    backgroundColor: colors.colorGray10,
  },
  icon: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 40,
    height: 40,
    borderRadius: 20,
    backgroundColor: colors.colorGray30,
  },
});

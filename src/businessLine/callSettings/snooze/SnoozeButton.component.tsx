/*
 * Shows whether the line is silenced and opens the snooze modal from either the row or its round
 * icon. The store supplies the settings, and the clock decides whether they still count, so the
 * look can change although the settings have not. Each render is followed by a check that clears
 * an ended snooze; once the settings are null, that check dispatches nothing more.
 */
import { useEffect } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { AnalyticsEvents } from '../../../analytics/AnalyticsEvents';
import ButtonWithIcon from '../../../components/ButtonWithIcon.component';
import Pressable from '../../../components/Pressable.component';
import { translate } from '../../../i18n/translate';
import { NavigationShortcuts } from '../../../navigation/NavigationShortcuts';
import { useAppSelector } from '../../../state/hooks';
import { colors, spacing } from '../../../theme/DesignSystem';
import { Typography } from '../../../theme/Typography';
import { checkIsSnoozeActive, isSnoozeRunning } from './snooze';

const ICON_SIZE = 18;

interface Props {
  /** Receives the function that opens the snooze modal, for parents that must close first. */
  onPress?: (press: { action: () => void }) => void;
  trackMeta?: Record<string, unknown>;
  testID?: string;
}

/** Tells whether calls and texts are silenced, and leads to the choice of times. */
export function SnoozeButton({ onPress, trackMeta, testID }: Props) {
  const settings = useAppSelector(({ accountDetails }) => accountDetails.snoozeSettings);
  const isOn = useAppSelector(({ accountDetails }) => isSnoozeRunning(accountDetails.snoozeSettings));
  // Runs after mounting and again whenever the settings in the store are replaced, not on other
  // renders.
  useEffect(() => Keyboard.dismiss(), [settings]);
  // No timer: an expired snooze is cleared at the next render.
  useEffect(() => void checkIsSnoozeActive(settings));

  // Shared by the row and the icon, so both act alike. When a parent passes `onPress`, nothing
  // opens until that parent calls the `action` it receives.
  const press = () => {
    const action = NavigationShortcuts.showSnoozeModal;
    if (onPress) onPress({ action });
    else action();
  };
  return (
    <Pressable
      onPress={press}
      style={styles.row}
      testID={testID}
      trackId={AnalyticsEvents.DO_NOT_DISTURB}
      trackMeta={{ ...trackMeta, isOn }}
      type="opacity"
    >
      <View style={styles.texts}>
        <Typography.body1 strong>{translate('snooze.doNotDisturb')}</Typography.body1>
        <Typography.body2 type={isOn ? 'brandNavy' : 'subtle'}>
          {translate(isOn ? 'snooze.callsAndTextsSilenced' : 'snooze.silenceCallsAndTexts')}
        </Typography.body2>
      </View>
      <ButtonWithIcon
        accessibilityLabel={translate('snooze.doNotDisturb')}
        backgroundColor={isOn ? colors.colorDarkBlue : colors.colorGray30}
        iconColor={isOn ? colors.colorWhite : colors.colorBlack}
        iconSize={ICON_SIZE}
        name={isOn ? 'moon_stars' : 'moon_stroke'}
        onPress={press}
        shouldRipple
      />
    </Pressable>
  );
}

/**
 * The texts take all the width the icon leaves, which keeps it at the row's far end.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    padding: spacing.s3,
    borderRadius: 10,
    backgroundColor: colors.colorGray20,
  },
  texts: { flex: 1 },
});

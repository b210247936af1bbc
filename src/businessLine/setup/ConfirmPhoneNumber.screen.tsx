/*
 * Shows the number a user has picked and lets them claim it or go back for another. The number and
 * the callbacks arrive as route params, so the claim itself is carried out by the code that
 * supplied them. One status value drives the loading button, the disabled state of both buttons
 * and the error text. The way back is shared with the header: it is passed to useHeaderActions as
 * leftAction, which the route's navigation entry gives to its back arrow.
 */
import { useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { InAppLogger } from '../../analytics/InAppLogger';
import Button from '../../components/Button.component';
import Icon from '../../components/Icon.component';
import { ringingAnimation } from '../../components/ringingAnimation';
import { Animation } from '../../host/animation';
import { useAppWindow } from '../../host/useAppWindow';
import { translate } from '../../i18n/translate';
import { NavigationService } from '../../navigation/NavigationService';
import type { ParamsOf } from '../../navigation/routeParams';
import type { RouteNames } from '../../navigation/routes';
import { useHeaderActions } from '../../navigation/useHeaderActions';
import { CircleShadow, ConfirmNumberBackground } from '../../static/images/linePictures';
import { colors, spacing } from '../../theme/DesignSystem';
import { Typography } from '../../theme/Typography';
import { useRunOnce } from '../../utils/useRunOnce';
import { SHORT_WINDOW } from '../useOpeningHeight';

/**
 * Share of the window height reserved for the picture and the number: in a window 800 high, the
 * upper block is at least 440 high.
 */
const UPPER_SHARE = 0.55;
const ANIMATION_SIZE = 200;
/** Leaves room for both buttons and the error text. */
const SHORT_ANIMATION_SIZE = 130;

export function ConfirmPhoneNumber() {
  // The empty object keeps the destructuring from throwing when the route has no params. Each
  // value is then undefined, which is why both callbacks are called with optional chaining.
  const {
    phoneNumber,
    vanityName,
    confirmNumber,
    findNewNumber,
  }: ParamsOf<typeof RouteNames.STANDALONE_CONFIRM_NUMBER> = useRoute().params ?? {};
  const { height } = useAppWindow();
  const isShort = height <= SHORT_WINDOW;
  // The animation and its wrapper both take this size, so they shrink together from 200 to 130
  // once the height is at or below SHORT_WINDOW.
  const size = isShort ? SHORT_ANIMATION_SIZE : ANIMATION_SIZE;
  const square = { width: size, height: size };
  // Goes from idle to busy on confirm, and to failed if the claim rejects. A new attempt sets busy
  // again, which also removes the error text.
  const [status, setStatus] = useState<'idle' | 'busy' | 'failed'>('idle');
  const isBusy = status === 'busy';

  // A successful claim opens the next step itself, and this screen stays busy beneath it.
  const claim = useRunOnce(async () => {
    // Set before the await so that both buttons are disabled while the claim runs.
    setStatus('busy');
    try {
      await confirmNumber?.();
      return true;
    } catch (err) {
      // Leaving busy enables both buttons again and brings up the alert above them.
      setStatus('failed');
      InAppLogger.warn('Error confirming new number: ', { err });
      return false;
    }
  });

  // findNewNumber is called before the navigation, so the callback starts while this screen is
  // still open.
  const leave = useRunOnce(async () => {
    findNewNumber?.();
    NavigationService.back();
    return true;
  });
  useHeaderActions({ leftAction: leave });

  const look = { bold: true, borderRadius: spacing.s8, disabled: isBusy, grayscale: true, large: true };
  // An empty or null vanityName falls back to the phone number as the main line. Boolean() keeps
  // an empty string from becoming a bare child of the View.
  return (
    <View style={styles.screen}>
      <ConfirmNumberBackground />
      <ScrollView contentContainerStyle={styles.content}>
        <View style={[styles.upper, { minHeight: height * UPPER_SHARE }]}>
          <CircleShadow />
          <View style={[styles.picture, square]}>
            <Animation autoPlay source={ringingAnimation} style={[styles.animation, square]} />
            <Icon color={colors.colorWhite} name="phone_filled" size={isShort ? 28 : 44} />
          </View>
          <Typography.header7Alt accessibilityRole="header" center>
            {translate('messagingSetupScreen.confirmNumber.title')}
          </Typography.header7Alt>
          <Typography.header5 center strong type="brand">
            {vanityName || phoneNumber}
          </Typography.header5>
          {Boolean(vanityName) && (
            <Typography.body1 center style={styles.digits} type="brand">
              {phoneNumber}
            </Typography.body1>
          )}
        </View>
        <View style={styles.lower}>
          {status === 'failed' && (
            <Typography.body2 center role="alert" type="error">
              {translate('messagingSetupScreen.confirmNumber.errorConfirmingNumber')}
            </Typography.body2>
          )}
          <Button
            {...look}
            loading={isBusy}
            onPress={claim}
            text={translate('messagingSetupScreen.confirmNumber.confirmButton')}
          />
          <Button
            {...look}
            onPress={leave}
            outline
            text={translate('messagingSetupScreen.confirmNumber.findNewNumber')}
            verticalMargin={0}
          />
        </View>
      </ScrollView>
    </View>
  );
}

/**
 * The absolute position takes the animation out of the layout, so the icon is centred over it
 * within the same square.
 */
const styles = StyleSheet.create({
  screen: { flex: 1 },
  content: { flexGrow: 1, justifyContent: 'space-between', paddingTop: spacing.s7 },
  // The padding keeps the last line inside the circle.
  upper: { alignItems: 'center', justifyContent: 'center', gap: spacing.s1, paddingBottom: spacing.s5 },
  picture: { alignItems: 'center', justifyContent: 'center' },
  animation: { position: 'absolute' },
  digits: { letterSpacing: 4 },
  lower: { paddingHorizontal: spacing.s5, paddingVertical: spacing.s2 },
});

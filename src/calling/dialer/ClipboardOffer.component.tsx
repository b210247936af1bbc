/*
 * Offers a phone number found on the clipboard as a small bar that fades and slides in.
 * `useClipboardOffer` holds the text and the shown flag, and the screen passes its result on to
 * `ClipboardOffer`, which draws the bar around the screen's own label. Accepting hands over the
 * text and hides the bar, while dismissing only hides it. The bar stays mounted when hidden, so
 * both directions can be animated.
 */
import { useEffect, useState, type ReactNode } from 'react';
import { StyleSheet, type ViewStyle } from 'react-native';
import Animated from 'react-native-reanimated';
import Icon from '../../components/Icon.component';
import Pressable from '../../components/Pressable.component';
import { onAppState } from '../../host/appState';
import { getClipboardText } from '../../host/clipboard';
import { translate } from '../../i18n/translate';
import { colors, spacing } from '../../theme/DesignSystem';
import { elevationStyle } from '../../theme/elevation';
import { useTheme } from '../../theme/ThemeContext';
import { logError } from '../../utils/logError';
import { containsPhoneNumber } from './dialerText';

const FADE_MS = 150;

export interface Offer {
  /** The whole clipboard text. It stays while the offer fades out. */
  text: string;
  isShown: boolean;
  hide: () => void;
}

/** Looks for a phone number on the clipboard at first, and each time the app becomes active. */
export function useClipboardOffer(): Offer {
  const [offer, setOffer] = useState({ text: '', isShown: false });
  useEffect(() => {
    // Text without a phone number leaves the state as it was. A failed read is only logged, so the
    // dialer goes on without a new offer.
    const check = () =>
      getClipboardText().then(
        (text) => containsPhoneNumber(text) && setOffer({ text, isShown: true }),
        (error) => logError('Unable to read the clipboard', error),
      );
    void check();
    // The result of `onAppState` becomes the cleanup of the effect, which runs once per mount
    // because of the empty dependency list.
    return onAppState((state) => state === 'active' && void check());
  }, []);
  // Only the flag changes. Clearing the text as well would blank the label during the 150 ms fade.
  return { ...offer, hide: () => setOffer((shown) => ({ ...shown, isShown: false })) };
}

type Props = {
  offer: Offer;
  onAccept: (text: string) => void;
  /** How far below its place the hidden offer lies. */
  hiddenOffset: number;
  /**
   * Applied after the basic look but before the animated values, so it cannot override opacity or
   * offset.
   */
  style: ViewStyle;
  children: ReactNode;
};

export function ClipboardOffer({
  offer: { text, isShown, hide },
  onAccept,
  hiddenOffset,
  style,
  children,
}: Props) {
  const theme = useTheme();
  const accept = () => {
    onAccept(text);
    hide();
  };
  return (
    <Animated.View
      aria-hidden={!isShown}
      style={[
        styles.offer,
        style,
        {
          opacity: isShown ? 1 : 0,
          pointerEvents: isShown ? 'auto' : 'none',
          transform: [{ translateY: isShown ? 0 : hiddenOffset }],
          transitionDuration: FADE_MS,
          transitionProperty: ['opacity', 'transform'],
        },
      ]}
    >
      <Pressable
        disabled={!isShown}
        hitSlop={{ top: 20, bottom: 20, left: 20, right: 0 }}
        onPress={accept}
        style={styles.accept}
        trackId="phone-dialing:clipboard"
      >
        {children}
      </Pressable>
      <Pressable
        accessibilityLabel={translate('dismiss')}
        disabled={!isShown}
        hitSlop={{ top: 20, bottom: 20, left: 5, right: 20 }}
        onPress={hide}
        trackId="phone-dialing:dismiss"
      >
        <Icon color={theme.colors.gray60} name="clear" size={16} />
      </Pressable>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  offer: {
    ...elevationStyle(4),
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'center',
    gap: spacing.s1,
    marginHorizontal: spacing.s7,
    paddingHorizontal: spacing.s2,
    borderRadius: spacing.s1,
    backgroundColor: colors.colorWhite,
  },
  accept: { flexDirection: 'row', flexShrink: 1, gap: spacing.s1 },
});

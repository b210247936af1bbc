/*
 * Draws a tip's text above a dismiss button, as two blocks that form one bubble. It keeps no
 * state: the caller places it, learns its size through `onLayout` and decides what a press on the
 * button does.
 */
import { StyleSheet, View, type ViewProps } from 'react-native';
import { useAppWindow } from '../../host/useAppWindow';
import { translate } from '../../i18n/translate';
import { spacing } from '../../theme/DesignSystem';
import { useTheme } from '../../theme/ThemeContext';
import { Typography } from '../../theme/Typography';
import Pressable from '../Pressable.component';

type Props = { text?: string; handlePress?: () => void; onLayout?: ViewProps['onLayout'] };

/** The bubble of a tip, half as wide as the window. */
export default function BeaconMessage({ text, handlePress, onLayout }: Props) {
  const { base, colors } = useTheme();
  const { width } = useAppWindow();
  // Text that is missing or blank draws no bubble, so `onLayout` isn't called either.
  if (!text?.trim()) return null;
  const radius = base.borderRadius;
  // Only the outer corners are rounded, the upper pair here and the lower pair below, so the
  // blocks meet in a straight line.
  const top = { backgroundColor: colors.gray125, borderTopLeftRadius: radius, borderTopRightRadius: radius };
  const bottom = {
    backgroundColor: colors.black,
    borderBottomLeftRadius: radius,
    borderBottomRightRadius: radius,
    padding: radius,
  };
  // The polite live region has Android's screen reader announce the bubble without interrupting
  // current speech.
  return (
    <View accessibilityLiveRegion="polite" onLayout={onLayout} style={{ width: width / 2 }}>
      <View style={[styles.text, top]}>
        <Typography.body1 type="reversed">{text}</Typography.body1>
      </View>
      <Pressable onPress={handlePress} type="highlight">
        <View style={[styles.footer, bottom]}>
          <Typography.body2 type="reversed">{translate('dismiss')}</Typography.body2>
        </View>
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  text: { padding: spacing.s2 },
  footer: { width: '100%', alignItems: 'center', justifyContent: 'center' },
});

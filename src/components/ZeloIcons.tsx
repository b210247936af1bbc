import { Text, type TextProps } from 'react-native';
import type { RecordingProps } from '../theme/recordingAttributes';
import { iconGlyphMap, type IconName } from './iconGlyphMap';

export type ZeloIconsProps = Omit<TextProps, 'children'> &
  RecordingProps & { name: IconName; size?: number; color?: string };

/** One character of the icon font. A name without a glyph draws nothing. */
export default function ZeloIcons({ name, size, color, style, ...others }: ZeloIconsProps) {
  const codePoint = iconGlyphMap[name];
  if (!codePoint) return null;
  return (
    <Text
      // Icons ignore font scaling, and are hidden from screen readers unless they have a label.
      allowFontScaling={false}
      aria-hidden={!others.accessibilityLabel}
      importantForAccessibility={others.accessibilityLabel ? 'auto' : 'no'}
      {...others}
      style={[{ fontFamily: 'ZeloIcons', fontSize: size, color }, style]}
    >
      {String.fromCodePoint(codePoint)}
    </Text>
  );
}

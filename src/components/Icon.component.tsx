/*
 * Draws either a PNG or a named glyph, with the PNG winning when both are given. Both carry
 * recording attributes built from the props, and without a source or a name nothing is drawn.
 */
import { Image, type ImageProps, type ImageSourcePropType, type TextStyle } from 'react-native';
import { colors, theme } from '../theme/DesignSystem';
import { recordingAttributes, type RecordingProps } from '../theme/recordingAttributes';
import type { IconName } from './iconGlyphMap';
import ZeloIcons from './ZeloIcons';

export type IconProps = RecordingProps & {
  name?: IconName;
  size?: number;
  color?: string;
  transform?: TextStyle['transform'];
  pngSource?: ImageSourcePropType;
  resizeMode?: ImageProps['resizeMode'];
  square?: boolean;
  visible?: boolean;
  accessibilityLabel?: string;
  testID?: string;
};

export default function Icon(props: IconProps) {
  const { name, size = theme.iconSize, color = colors.colorGray125, pngSource, visible = true } = props;
  // Null rather than a transparent icon, so a hidden icon takes no room in the layout.
  if (!visible) return null;
  // `size` sets the height only; the width matches it when `square` is set and is otherwise left
  // to the image.
  if (pngSource) {
    return (
      <Image
        {...recordingAttributes(props, 'Image')}
        resizeMode={props.resizeMode}
        source={pngSource}
        style={{ height: size, ...(props.square && { width: size }) }}
      />
    );
  }
  // The line height equals `size`, so the glyph's line is as tall as the icon.
  if (!name) return null;
  return (
    <ZeloIcons
      {...recordingAttributes(props, name)}
      accessibilityLabel={props.accessibilityLabel}
      color={color}
      name={name}
      size={size}
      style={{ lineHeight: size, transform: props.transform }}
      testID={props.testID}
    />
  );
}

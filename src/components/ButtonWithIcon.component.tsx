/*
 * Centres an icon in a box of fixed size inside a pressable. Props about behaviour go to the
 * Pressable, while colour, shadow and the caller's style go to the inner View. Measures that are
 * not given are derived from `size`, so changing that one value keeps the proportions.
 */
import { PixelRatio, View, type StyleProp, type ViewStyle } from 'react-native';
import { colors } from '../theme/DesignSystem';
import { elevationStyle } from '../theme/elevation';
import { useTheme } from '../theme/ThemeContext';
import Icon, { type IconProps } from './Icon.component';
import Pressable, { type PressableProps } from './Pressable.component';

type Props = Pick<IconProps, 'name' | 'pngSource' | 'resizeMode'> &
  Pick<
    PressableProps,
    'accessibilityLabel' | 'disabled' | 'onPress' | 'shouldRipple' | 'testID' | 'trackId' | 'trackMeta'
  > & {
    /**
     * The default of 40 gives an icon of 40 * 0.6 = 24, a ripple radius of 20 and a corner radius
     * of 40, which is more than half the side and so draws a circle.
     */
    size?: number;
    iconSize?: number;
    /**
     * Leaving it out gives dark grey, while null or an empty string selects the theme's primary
     * colour. A disabled button ignores it and uses its own grey.
     */
    iconColor?: string | null;
    backgroundColor?: string;
    borderRadius?: number;
    hasShadow?: boolean;
    customHitSlop?: PressableProps['hitSlop'];
    /**
     * Styles the inner box, not the Pressable around it, and comes last so that it can override
     * the shadow and the derived measures.
     */
    style?: StyleProp<ViewStyle>;
  };

/** A round button that holds only an icon. */
export default function ButtonWithIcon(props: Props) {
  const { name, size = 40, iconColor = colors.colorGray100, disabled = false, shouldRipple = false } = props;
  const theme = useTheme();
  // One physical pixel in layout units, for example 0.5 on a screen of density 2. As padding on
  // the left and top it nudges the centred icon slightly right and down.
  const pixel = 1 / PixelRatio.get();
  return (
    <Pressable
      accessibilityLabel={props.accessibilityLabel ?? name}
      disabled={disabled}
      hitSlop={props.customHitSlop}
      onPress={props.onPress}
      style={{ alignItems: 'center', justifyContent: 'center' }}
      testID={props.testID ?? `icon-button:${name}`}
      trackId={props.trackId}
      trackMeta={props.trackMeta}
      {...(shouldRipple && { shouldRipple, shouldAddOpacity: true, rippleRadius: size / 2 })}
    >
      <View
        style={[
          {
            alignItems: 'center',
            justifyContent: 'center',
            width: size,
            height: size,
            paddingLeft: pixel,
            paddingTop: pixel,
            backgroundColor: props.backgroundColor ?? colors.colorGray30,
            borderRadius: props.borderRadius ?? size,
          },
          props.hasShadow && elevationStyle(4),
          props.style,
        ]}
      >
        <Icon
          color={disabled ? colors.colorGray50 : iconColor || theme.colors.primary}
          name={name}
          pngSource={props.pngSource}
          resizeMode={props.resizeMode}
          size={props.iconSize ?? size * 0.6}
        />
      </View>
    </Pressable>
  );
}

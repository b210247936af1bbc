import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet, Text, type StyleProp, type TextStyle } from 'react-native';
import Animated from 'react-native-reanimated';
import { colors, theme } from '../../theme/DesignSystem';
import { recordingAttributes } from '../../theme/recordingAttributes';

const PADDING = theme.inputTextPadding - theme.inputBorderRadius;

type Props = {
  children: ReactNode;
  color: string;
  /** One of `FloatingLabelPositions`, or the moving one of `useFieldFocus`. */
  position: ComponentProps<typeof Animated.Text>['style'];
  isRequired?: boolean;
  /** Leaves room for an icon before the text. */
  indent?: number;
  isTransparent?: boolean;
  /** The id that the field's `accessibilityLabelledBy` refers to. */
  nativeID?: string;
  style?: StyleProp<TextStyle>;
};

/** A field's label: in place of the text, or floating on the top border. */
export default function FloatingLabel(props: Props) {
  const { children, color, position, isRequired, indent, isTransparent, nativeID, style } = props;
  return (
    <Animated.Text
      {...recordingAttributes({}, 'FloatingLabel')}
      allowFontScaling={false}
      nativeID={nativeID}
      numberOfLines={1}
      style={[
        styles.label,
        { color },
        indent !== undefined && { marginLeft: indent - PADDING },
        isTransparent && styles.transparent,
        style,
        position,
      ]}
    >
      {children}
      {isRequired && (
        <Text aria-hidden style={styles.star}>
          *
        </Text>
      )}
    </Animated.Text>
  );
}

const styles = StyleSheet.create({
  label: {
    position: 'absolute',
    left: theme.inputBorderRadius,
    maxWidth: '85%',
    marginVertical: 12,
    padding: PADDING,
    backgroundColor: colors.colorWhite,
    fontFamily: theme.fontFamily,
    lineHeight: 16,
    // It may cover the input, which must receive the taps.
    pointerEvents: 'none',
  },
  transparent: { backgroundColor: 'transparent' },
  star: { color: theme.errorColor },
});

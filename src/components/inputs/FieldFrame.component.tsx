import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewProps, type ViewStyle } from 'react-native';
import { colors, theme } from '../../theme/DesignSystem';

type Props = {
  borderColor?: string;
  /** Properties of the view that has the border. */
  box?: ViewProps;
  /** The line under the border. */
  message?: ReactNode;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

const MIN_HEIGHT = 46;
/** The height of a field of one line with its margins, but without a message. */
export const FIELD_HEIGHT = MIN_HEIGHT + 2 * theme.inputMarginVertical;

/** The frame of every field, whether it takes text or opens a picker. */
export default function FieldFrame({
  borderColor = theme.inputBorderColor,
  box,
  message,
  style,
  children,
}: Props) {
  return (
    <View style={[styles.margin, style]}>
      <View {...box} style={[styles.box, { borderColor }, box?.style]}>
        {children}
      </View>
      {message}
    </View>
  );
}

const styles = StyleSheet.create({
  margin: { marginVertical: theme.inputMarginVertical },
  box: {
    flex: 1,
    flexDirection: 'row',
    minHeight: MIN_HEIGHT,
    borderWidth: theme.inputBorderWidth,
    borderRadius: theme.inputBorderRadius,
    backgroundColor: colors.colorWhite,
  },
});

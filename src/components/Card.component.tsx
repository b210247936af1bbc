/*
 * Puts content into a padded, rounded box at elevation 1. The presence of `onPress` chooses
 * between two trees, which share the same outer style, box style and recording attributes. Because
 * their root elements differ, a card that gains or loses `onPress` while mounted builds its
 * content anew and loses any state in it.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { colors, spacing, tokens } from '../theme/DesignSystem';
import { recordingAttributes, type RecordingProps } from '../theme/recordingAttributes';
import { useTheme } from '../theme/ThemeContext';
import ElevationAndroid from './Elevation.component';
import Pressable from './Pressable.component';

type Props = RecordingProps & {
  /**
   * A finished node, not a function, despite the name.
   */
  renderContent?: ReactNode;
  onPress?: () => void;
  /**
   * Has an effect only together with `onPress`.
   */
  disabled?: boolean;
  testID?: string;
  backgroundColor?: string;
  paddingSmall?: boolean;
  inList?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** A raised box with round corners, pressable or not. */
export default function Card(props: Props) {
  const { renderContent, onPress, testID, style } = props;
  const theme = useTheme();
  const recording = recordingAttributes(props, testID);
  // Holds the list margin and the caller's style. The latter comes second, so its own bottom
  // margin would win over the list's.
  const outer = [props.inList && styles.inList, style];
  const box = [
    styles.box,
    {
      padding: props.paddingSmall ? spacing.s2 : spacing.s3,
      backgroundColor: props.backgroundColor ?? theme.components.card.backgroundColor,
    },
  ];
  // Here the outer View surrounds the elevation, so margins fall outside the raised surface. In
  // the static tree below, the elevation surrounds the outer View.
  if (onPress) {
    return (
      <View style={outer}>
        <ElevationAndroid backgroundColor={colors.colorGray10} borderRadius={tokens.borderRadius} z={1}>
          <Pressable
            {...recording}
            disabled={props.disabled}
            isRippleBorderless
            onPress={onPress}
            shouldRipple
            style={box}
            testID={testID}
            type="highlight"
          >
            {renderContent}
          </Pressable>
        </ElevationAndroid>
      </View>
    );
  }
  return (
    <ElevationAndroid backgroundColor={colors.colorWhite} borderRadius={tokens.borderRadius} z={1}>
      <View style={outer}>
        <View {...recording} style={box} testID={testID}>
          {renderContent}
        </View>
      </View>
    </ElevationAndroid>
  );
}

const styles = StyleSheet.create({
  box: { width: '100%', borderRadius: tokens.borderRadius },
  inList: { marginBottom: spacing.s2 },
});

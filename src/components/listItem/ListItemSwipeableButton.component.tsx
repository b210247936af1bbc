/*
 * Draws one button of the panel behind a swiped list row. The outer component keeps the press
 * handler, test id and tracking props for the Pressable and passes the remaining props to a
 * memoized face. A new `onPress` therefore reaches the Pressable without drawing the icon and
 * label again.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors, spacing } from '../../theme/DesignSystem';
import { Typography, type TextColorType } from '../../theme/Typography';
import Icon from '../Icon.component';
import type { IconName } from '../iconGlyphMap';
import Pressable, { type PressableProps } from '../Pressable.component';

/**
 * SwipeableListItem also uses this as its right threshold, so a new width changes how far a row
 * must be dragged to open.
 */
export const LIST_ITEM_SWIPEABLE_BUTTON_WIDTH = 84;

/**
 * Strings and booleans only, which memo's shallow comparison can match. An inline object or
 * function here would defeat it.
 */
type FaceProps = {
  label?: string;
  labelType?: TextColorType;
  iconName?: IconName;
  iconColor?: string;
  color?: string;
  textSmall?: boolean;
};

type Props = FaceProps & Pick<PressableProps, 'onPress' | 'testID' | 'trackId' | 'trackMeta'>;

/** Memoized: a recycled row changes what its buttons do, but rarely how they look. */
const Face = memo(function Face(props: FaceProps) {
  const { label, labelType = 'reversed', iconName, iconColor = colors.colorWhite } = props;
  // Applies only below an icon. A button without an icon shows its label as `body1`, whatever
  // `textSmall` says.
  const Label = props.textSmall ? Typography.caption : Typography.body2;
  return (
    <View style={[styles.fullHeight, { backgroundColor: props.color }]}>
      <View style={styles.center}>
        {iconName ? (
          <View style={styles.column}>
            <View style={styles.icon}>
              <Icon color={iconColor} name={iconName} size={20} />
            </View>
            <Label center type={labelType}>
              {label}
            </Label>
          </View>
        ) : (
          <Typography.body1 center maxFontScale={1} type={labelType}>
            {label}
          </Typography.body1>
        )}
      </View>
    </View>
  );
});

/** One action of the panel that a swipe uncovers. */
export default function ListItemSwipeableButton({ onPress, testID, trackId, trackMeta, ...face }: Props) {
  return (
    <View accessible={false} style={styles.container} testID={testID}>
      <Pressable
        accessibilityLabel={face.label}
        onPress={onPress}
        style={styles.fullHeight}
        trackId={trackId}
        trackMeta={trackMeta}
        type="opacity"
      >
        <Face {...face} />
      </Pressable>
    </View>
  );
}

/**
 * The heights of 100% form a chain from `container` to `center`; a level without one would shrink
 * to its content and leave part of the row uncoloured.
 */
const styles = StyleSheet.create({
  container: { height: '100%', backgroundColor: colors.colorWhite },
  fullHeight: { height: '100%' },
  center: {
    width: LIST_ITEM_SWIPEABLE_BUTTON_WIDTH,
    height: '100%',
    alignItems: 'center',
    justifyContent: 'center',
  },
  column: { alignItems: 'center' },
  icon: { marginBottom: spacing.s1 },
});

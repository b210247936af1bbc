/*
 * Draws the top row of a bottom sheet: a centred title between an optional left and right button.
 * Both buttons share one press routine, which asks for the sheet to close and runs the button's
 * action, each on its own timer. Presses that close the sheet pass through `choose` first, while
 * those that keep it open skip it.
 */
import { StyleSheet, View } from 'react-native';
import { translate } from '../../i18n/translate';
import { spacing, theme } from '../../theme/DesignSystem';
import { Typography } from '../../theme/Typography';
import Button from '../Button.component';
import type { SheetHeaderButton, SheetHeaderConfig } from './BottomSheetService';
import { overlayTimings } from './overlayTimings';

type Props = SheetHeaderConfig & {
  /** Runs the first choice only. */
  choose: (choice: () => void) => void;
  closeBottomSheet: () => void;
};

export default function SheetHeader(props: Props) {
  const { title, isTitleFullWidth, left, right, choose, closeBottomSheet } = props;
  // A button on either side cancels the wide layout. Without one, the sides shrink from 25% to 15%
  // each, leaving the title up to 70% of the row instead of 50%.
  const isWide = Boolean(isTitleFullWidth) && !left && !right;
  const side = { minWidth: isWide ? '15%' : '25%' } as const;

  const press = ({ action, delayClose = 0, isImmediate, shouldPersistOnAction }: SheetHeaderButton) => {
    // With the default delay of 0 the close request goes out first, and a deferred action follows
    // at 400 ms, after the 200 ms that removing the sheet takes.
    if (!shouldPersistOnAction) setTimeout(closeBottomSheet, delayClose);
    if (isImmediate) action?.();
    else if (action) setTimeout(action, overlayTimings.runAction);
  };
  // A button that keeps the sheet open must bypass `choose`, or it would work only once.
  const button = (config: SheetHeaderButton | undefined, testID: string) =>
    config && (
      <Button
        medium
        onPress={() => (config.shouldPersistOnAction ? press(config) : choose(() => press(config)))}
        secondary
        testID={testID}
        text={config.label ?? translate('done')}
      />
    );

  return (
    <View style={styles.header}>
      <View style={[side, styles.left]}>{button(left, 'bsHeaderLeftButton')}</View>
      <View style={[styles.middle, isWide && styles.wideMiddle]}>
        <Typography.subtitle1 accessibilityRole="header" center strong>
          {title}
        </Typography.subtitle1>
      </View>
      <View style={[side, styles.right]}>{button(right, 'bsHeaderRightButton')}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: spacing.s1,
    backgroundColor: theme.backgroundColorPrimary,
  },
  left: { alignItems: 'flex-start' },
  right: { alignItems: 'flex-end' },
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center', paddingVertical: spacing.s1 },
  wideMiddle: { paddingTop: spacing.s3 },
});

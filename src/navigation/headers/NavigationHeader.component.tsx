/*
 * Lays out a header as a row of left, centre and right slots, with a hairline at its foot and an
 * optional area below. Each slot is a render function, and its box stays in place when the
 * function is missing, so the centre does not shift.
 */
import type { ReactNode } from 'react';
import { PixelRatio, StyleSheet, View } from 'react-native';
import { isNotchedIPhone } from '../../device/iPhone';
import { colors } from '../../theme/DesignSystem';

/**
 * The heights include the top padding: 63 - 12 leaves 51 points for the slots, and 88 - 36 leaves
 * 52 on a notched phone.
 */
const PLAIN = { height: 63, tallHeight: 100, paddingTop: 12 };
const NOTCHED = { height: 88, tallHeight: 126, paddingTop: 36 };

interface Props {
  renderLeft?: () => ReactNode;
  renderCenter?: () => ReactNode;
  renderRight?: () => ReactNode;
  renderBottom?: () => ReactNode;
  hideBorder?: boolean;
  isTall?: boolean;
}

/** A plain header bar of three slots, and room for more below it. */
export default function NavigationHeader({
  renderLeft,
  renderCenter,
  renderRight,
  renderBottom,
  hideBorder,
  isTall,
}: Props) {
  const { height, tallHeight, paddingTop } = isNotchedIPhone() ? NOTCHED : PLAIN;
  return (
    <>
      <View style={[styles.bar, { height: isTall ? tallHeight : height, paddingTop }]}>
        <View style={styles.left}>{renderLeft?.()}</View>
        <View style={[styles.center, { paddingTop: isTall ? 6 : 0 }]}>{renderCenter?.()}</View>
        <View style={styles.right}>{renderRight?.()}</View>
        {!hideBorder && <View style={styles.border} />}
      </View>
      <View>{renderBottom?.()}</View>
    </>
  );
}

/**
 * The flex shares 1, 2 and 1 give the centre half of the width: 200 of 400 points.
 */
const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    backgroundColor: colors.colorWhite,
  },
  left: { flex: 1, alignItems: 'flex-start', justifyContent: 'center' },
  center: { flex: 2, alignItems: 'center', justifyContent: 'center' },
  right: { flex: 1, alignItems: 'flex-end', justifyContent: 'center' },
  border: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    height: PixelRatio.roundToNearestPixel(1 / PixelRatio.get()),
    backgroundColor: 'rgb(173, 173, 173)',
  },
});

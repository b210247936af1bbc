/*
 * Renders one pressable row with an optional icon, a label and a value. The row's whole props
 * object serves as the item: it supplies the layout, and it is what the press handler receives.
 */
import { StyleSheet, View, type ImageSourcePropType } from 'react-native';
import { spacing } from '../theme/DesignSystem';
import { Typography } from '../theme/Typography';
import Icon from './Icon.component';
import type { IconName } from './iconGlyphMap';
import Pressable from './Pressable.component';

const MIN_HEIGHT = 67;
const EDGE_HIT_SLOP = 10;

/** One row of an action list. Extra fields are passed on to the press handler. */
export interface ActionItem {
  value?: string;
  label?: string;
  iconName?: IconName;
  iconPngSource?: ImageSourcePropType;
  size?: number;
  color?: string;
  onPress?: (item: ActionItem) => void;
  trackId?: string;
  trackMeta?: Record<string, unknown>;
  largeHeader?: boolean;
  minHeight?: number;
  isFirst?: boolean;
  isLast?: boolean;
  /**
   * Allows a caller's own fields, at the price that a misspelled prop name also passes the type
   * check.
   */
  [ownField: string]: unknown;
}

/**
 * Extends the touch area outwards by 10 at the ends of the list. Rows in between get none, because
 * it would reach into their neighbours. An only item is both first and last, and the first test
 * decides.
 */
function edgeHitSlop({ isFirst, isLast }: ActionItem) {
  if (isFirst) return { top: EDGE_HIT_SLOP };
  return isLast ? { bottom: EDGE_HIT_SLOP } : undefined;
}

/**
 * largeHeader swaps the emphasis: the label becomes the prominent line and the value the subtle
 * one. A missing label is left out.
 */
function Texts({ label, value, largeHeader }: ActionItem) {
  const Label = largeHeader ? Typography.subtitle1 : Typography.caption;
  const Value = largeHeader ? Typography.caption : Typography.subtitle1;
  return (
    <View style={styles.texts}>
      {label ? (
        <Label testID={label} type={largeHeader ? undefined : 'subtle'}>
          {label}
        </Label>
      ) : null}
      <Value testID={value} type={largeHeader ? 'subtle' : undefined}>
        {value}
      </Value>
    </View>
  );
}

export default function ActionListItem(item: ActionItem) {
  // Without iconName no icon is drawn, even if iconPngSource is set. A minHeight of 0 falls back
  // to 67, just like a missing one.
  const { iconName, onPress } = item;
  return (
    <Pressable
      hitSlop={edgeHitSlop(item)}
      onPress={() => onPress?.(item)}
      trackId={item.trackId}
      trackMeta={item.trackMeta}
      type="highlight"
    >
      <View style={[styles.row, { minHeight: item.minHeight || MIN_HEIGHT }]}>
        {iconName && (
          <View style={styles.icon}>
            <Icon color={item.color} name={iconName} pngSource={item.iconPngSource} size={item.size ?? 20} />
          </View>
        )}
        <Texts {...item} />
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: spacing.s3 },
  icon: { width: 28, height: 28, marginRight: 20, alignItems: 'flex-start', justifyContent: 'center' },
  texts: { flexShrink: 1 },
});

/*
 * Provides the small pieces that go into a row's slots or between rows: dividers, leading icons
 * and avatars, a switch, a chevron, a spinner and a date. None of them keeps state; what they show
 * follows from their props. Avatar and icon share one leading frame, while divider and expanded
 * container take the width of the leading slot as their measure, so that they line up with the
 * texts of a row.
 */
import type { ComponentProps, ReactNode } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { Switch } from '../../host/switch';
import { colors, spacing } from '../../theme/DesignSystem';
import { Typography } from '../../theme/Typography';
import Avatar from '../Avatar.component';
import DateTime from '../DateTime.component';
import PlainDivider from '../Divider.component';
import Icon, { type IconProps } from '../Icon.component';
import { getThumbColor, getTrackColor } from '../switchColors';
import { LEADING_WIDTH } from './ListItemContent.component';

/**
 * Toggle takes its colours from these two, so a switch drawn elsewhere can match it.
 */
export { getThumbColor, getTrackColor };

const AVATAR_SIZE = 40;
const DESCRIPTION_ICON_SIZE = 14;
/**
 * An icon of the default size gets (18 - 14) / 2 = 2 above it. One larger than 18 gets a negative
 * margin and reaches above the line.
 */
const DESCRIPTION_LINE = 18;
const TOGGLE_HIT_SLOP = 20;

type DividerProps = { hasLeadingPadding?: boolean; fullWidth?: boolean; leadingSize?: number };

export function Divider({ hasLeadingPadding, fullWidth, leadingSize = LEADING_WIDTH }: DividerProps) {
  // `hasLeadingPadding` decides the left side before `fullWidth` does. With both set, the line
  // starts at `leadingSize` and still runs to the right edge.
  const edge = fullWidth ? 0 : spacing.s4;
  return <PlainDivider style={{ marginLeft: hasLeadingPadding ? leadingSize : edge, marginRight: edge }} />;
}

/** Holds what a row shows when it is open, under the row's texts. */
export const ExpandedContainer = ({ children }: { children?: ReactNode }) => (
  <View style={styles.expanded}>{children}</View>
);

type LeadingProps = {
  /**
   * If unset, the frame has no width of its own and follows the slot around it.
   */
  leadingSize?: number;
  hasFlex?: boolean;
  noPaddingVertical?: boolean;
  children: ReactNode;
};

/**
 * Later styles win, so the one that removes the padding has to come after the base style that sets
 * it.
 */
export const Leading = ({ leadingSize, hasFlex, noPaddingVertical, children }: LeadingProps) => (
  <View
    style={[
      styles.leading,
      { width: leadingSize },
      hasFlex && styles.flex,
      noPaddingVertical && styles.noPadding,
    ]}
  >
    {children}
  </View>
);

export const LeadingAvatar = (props: Pick<ComponentProps<typeof Avatar>, 'contact' | 'source'>) => (
  <Leading>
    <Avatar contact={props.contact} size={AVATAR_SIZE} source={props.source} />
  </Leading>
);

type LeadingIconProps = Pick<IconProps, 'name' | 'size' | 'color' | 'pngSource' | 'transform'> &
  Omit<LeadingProps, 'children'>;

/**
 * The frame's props are taken out by name and the rest goes to the icon. A prop added to Leading
 * must be named here too, or it would end up on the icon.
 */
export const LeadingIcon = ({ leadingSize, hasFlex, noPaddingVertical, ...icon }: LeadingIconProps) => (
  <Leading hasFlex={hasFlex} leadingSize={leadingSize} noPaddingVertical={noPaddingVertical}>
    <Icon {...icon} />
  </Leading>
);

/** A small icon before a description, level with its text. */
export const LeadingDescriptionIcon = ({ size = DESCRIPTION_ICON_SIZE, ...icon }: IconProps) => (
  <View style={[styles.descriptionIcon, { marginTop: (DESCRIPTION_LINE - size) / 2 }]}>
    <Icon {...icon} size={size} />
  </View>
);

type ToggleProps = {
  enabled: boolean;
  /**
   * Reports the wanted state and stores nothing; the caller has to pass it back as `enabled`.
   */
  onChange: (enabled: boolean) => void;
  noMarginLeft?: boolean;
  /**
   * Zero counts as unset and gives the default margin. For the left side, `noMarginLeft` is the
   * way to have none.
   */
  marginRight?: number;
  accessibilityLabel?: string;
  testID?: string;
};

/** A controlled switch. */
export const Toggle = ({ enabled, onChange, noMarginLeft, marginRight, ...others }: ToggleProps) => (
  <View
    style={[
      styles.toggle,
      { marginLeft: noMarginLeft ? 0 : spacing.s6, marginRight: marginRight || spacing.s3 },
    ]}
  >
    <Switch
      {...others}
      hitSlop={TOGGLE_HIT_SLOP}
      onValueChange={onChange}
      thumbColor={getThumbColor(enabled)}
      trackColor={getTrackColor()}
      value={enabled}
    />
  </View>
);

export const TrailingChevron = ({
  color = colors.colorGray125,
  size = 24,
}: {
  color?: string;
  /**
   * Changes the icon alone; the box around it stays 24 wide.
   */
  size?: number;
}) => (
  <View style={styles.chevron}>
    <Icon color={color} name="chevron_right" size={size} />
  </View>
);

export const TrailingActivityIndicator = () => <ActivityIndicator />;

type TrailingDateProps = { date?: Date | string | number | null };

/**
 * Without a date both lines are still drawn, with empty texts. The formatters are fetched on each
 * render and are not called for a missing date.
 */
export const TrailingDate = ({ date }: TrailingDateProps) => (
  <View style={styles.date}>
    <Typography.caption type="subtle">{date ? DateTime.getFormatter()(date) : ''}</Typography.caption>
    <Typography.caption type="subtle">{date ? DateTime.getFormatter('time')(date) : ''}</Typography.caption>
  </View>
);

/**
 * The expanded container's left margin equals the leading slot's width, which puts its content
 * under the row's texts.
 */
const styles = StyleSheet.create({
  expanded: { height: '100%', marginLeft: LEADING_WIDTH, marginRight: spacing.s4, paddingBottom: spacing.s2 },
  leading: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    paddingVertical: spacing.s3,
  },
  flex: { flex: 1 },
  noPadding: { paddingVertical: 0 },
  descriptionIcon: { flexDirection: 'row', marginRight: spacing.s0 },
  toggle: { width: 36, justifyContent: 'center' },
  chevron: { width: 24, justifyContent: 'center' },
  date: { alignItems: 'flex-end', justifyContent: 'center' },
});

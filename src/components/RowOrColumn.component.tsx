/*
 * Provides two flex containers whose spacing, centring and alignment are set by short props. Both
 * hand their props to `flexStyle`, which merges them into a single style object; they differ in
 * direction, and `wrap` is offered on `Row` alone.
 */
import type { ReactNode } from 'react';
import { View, type ViewStyle } from 'react-native';
import { spacingStyle, type Spacing } from './spacingStyle';

type ColumnProps = {
  margin?: Spacing;
  padding?: Spacing;
  flex?: number;
  /**
   * Names the axis on the screen, not the flex axis, so it means the same in a row and in a
   * column.
   */
  center?: 'all' | 'horizontal' | 'vertical';
  alignItems?: ViewStyle['alignItems'];
  justifyContent?: ViewStyle['justifyContent'];
  /** One object: of a list only the first would count. */
  style?: ViewStyle;
  children?: ReactNode;
};

type RowProps = ColumnProps & { wrap?: ViewStyle['flexWrap'] };

/**
 * In a column 'horizontal' becomes `alignItems`, in a row it becomes `justifyContent`; 'all' sets
 * both.
 */
const centering = (isColumn: boolean, center: ColumnProps['center']): ViewStyle => ({
  ...((center === 'all' || center === (isColumn ? 'horizontal' : 'vertical')) && { alignItems: 'center' }),
  ...((center === 'all' || center === (isColumn ? 'vertical' : 'horizontal')) && {
    justifyContent: 'center',
  }),
});

/**
 * Later spreads win, so the order is the precedence: `style` is weakest, explicit alignment
 * strongest. With `center="all"` and `alignItems="flex-end"` the items sit at the end but stay
 * centred along the main axis.
 */
function flexStyle(flexDirection: 'row' | 'column', props: RowProps): ViewStyle {
  const { alignItems, justifyContent } = props;
  return {
    ...(Array.isArray(props.style) ? props.style[0] : props.style),
    ...spacingStyle('padding', props.padding),
    ...spacingStyle('margin', props.margin),
    // Effectively 0, which browsers would treat as a height of 0. It still overrides a flex in `style`.
    flex: props.flex || undefined,
    ...(typeof props.wrap === 'string' && { flexWrap: props.wrap }),
    flexDirection,
    ...centering(flexDirection === 'column', props.center),
    ...(alignItems && { alignItems }),
    ...(justifyContent && { justifyContent }),
  };
}

export const Row = (props: RowProps) => <View style={flexStyle('row', props)}>{props.children}</View>;

export const Column = ({ children, ...props }: ColumnProps) => (
  <View style={flexStyle('column', props)}>{children}</View>
);

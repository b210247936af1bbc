import type { ReactNode } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';
import { spacingStyle, type Spacing } from './spacingStyle';

type ColumnProps = {
  margin?: Spacing;
  padding?: Spacing;
  flex?: number;
  center?: 'all' | 'horizontal' | 'vertical';
  alignItems?: ViewStyle['alignItems'];
  justifyContent?: ViewStyle['justifyContent'];
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

type RowProps = ColumnProps & { wrap?: ViewStyle['flexWrap'] };

const centering = (isColumn: boolean, center: ColumnProps['center']): ViewStyle => ({
  ...((center === 'all' || center === (isColumn ? 'horizontal' : 'vertical')) && { alignItems: 'center' }),
  ...((center === 'all' || center === (isColumn ? 'vertical' : 'horizontal')) && {
    justifyContent: 'center',
  }),
});

/** If `style` is an array, only its first entry is used. */
const baseStyle = (style: StyleProp<ViewStyle>): ViewStyle | undefined => {
  const first: unknown = Array.isArray(style) ? style[0] : style;
  return typeof first === 'object' && first !== null ? first : undefined;
};

function flexStyle(flexDirection: 'row' | 'column', props: RowProps): ViewStyle {
  const { alignItems, justifyContent } = props;
  return {
    ...baseStyle(props.style),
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

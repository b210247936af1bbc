import { useState, type ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import Pressable, { type PressableProps } from '../../components/Pressable.component';
import { STAR_KEY } from '../../formatting/callNumbers';

/** A blank caption keeps the digit in line with its neighbours. */
const KEY_ROWS: [value: string, caption?: string][][] = [
  [
    ['1', ' '],
    ['2', 'ABC'],
    ['3', 'DEF'],
  ],
  [
    ['4', 'GHI'],
    ['5', 'JKL'],
    ['6', 'MNO'],
  ],
  [
    ['7', 'PQRS'],
    ['8', 'TUV'],
    ['9', 'WXYZ'],
  ],
  [[STAR_KEY], ['0', '+'], ['#']],
];

/** A short keypad has no room for the letters. */
const LOWEST_WITH_CAPTIONS = 320;

const KEY_HIT_SLOP = 10;
export const SIDE_KEY_HIT_SLOP = 30;

export interface KeypadActions {
  onDigitPress: (value: string) => void;
  onDeletePress: () => void;
  onClearPress: () => void;
  onCallPress: () => void;
}

type KeyProps = Omit<PressableProps, 'style'> & { accessibilityLabel: string; style: StyleProp<ViewStyle> };

export const Key = ({ style, ...props }: KeyProps) => (
  <Pressable hitSlop={KEY_HIT_SLOP} isRippleBorderless shouldRipple {...props} style={[styles.key, style]} />
);

type Props = {
  renderKey: (value: string, caption?: string) => ReactNode;
  rowStyle: StyleProp<ViewStyle>;
  style: StyleProp<ViewStyle>;
  /** The three cells of the bottom row. */
  children: ReactNode;
};

/** The twelve keys that both dialers have, over a bottom row of their own. */
export function Keypad({ renderKey, rowStyle, style, children }: Props) {
  const [hideCaption, setHideCaption] = useState(false);
  return (
    <View
      onLayout={({ nativeEvent }) => setHideCaption(nativeEvent.layout.height < LOWEST_WITH_CAPTIONS)}
      style={style}
    >
      {KEY_ROWS.map((row, index) => (
        <View key={index} style={[styles.row, rowStyle]}>
          {row.map(([value, caption]) => renderKey(value, hideCaption ? undefined : caption))}
        </View>
      ))}
      <View style={[styles.row, rowStyle]}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-around' },
  key: { alignItems: 'center', justifyContent: 'center' },
});

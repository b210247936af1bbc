import { requireNativeModule } from 'expo';
import { Pressable, View } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';

// Faults that a browser forgives. `faults.test.ts` proves that the check does not.

const half = (value: number) => value / 2;

export const TextOutsideText = () => <View>Loose</View>;

export function PlainFunctionInWorklet() {
  return <Animated.View style={useAnimatedStyle(() => ({ opacity: half(1) }))} />;
}

const MISTAKES = {
  document: () => document.title,
  // @ts-expect-error Hermes lacks it, so the compiler must refuse it too.
  toSorted: () => [2, 1].toSorted(),
  // @ts-expect-error Likewise.
  segmenter: () => new Intl.Segmenter(),
  looseDate: () => new Date('March 5, 2024'),
  warning: () => console.warn('Careful'),
  error: () => console.error('Broken'),
  rejection: () => void Promise.reject(new Error('Nobody catches this')),
  undeclaredCall: () => requireNativeModule('ExpoClipboard').getUrlAsync(),
};

export type Mistake = keyof typeof MISTAKES;

export const MistakeOnPress = ({ mistake }: { mistake: Mistake }) => (
  <Pressable onPress={MISTAKES[mistake]} testID="mistake" />
);

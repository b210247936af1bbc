import { useState } from 'react';
import { Easing, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { useAppWindow } from '../../host/useAppWindow';

const SLIDE = { duration: 350, easing: Easing.linear };

/** Two layers side by side: the sign-in form, and the web page that comes in from the right. */
export function useWebLayer() {
  const { width } = useAppWindow();

  const [isShown, setIsShown] = useState(false);
  const position = useSharedValue(0);

  const show = (shouldShow: boolean) => {
    setIsShown(shouldShow);
    position.set(withTiming(shouldShow ? 1 : 0, SLIDE));
  };
  // With zero height, the hidden layer can't intercept the form's taps.
  const webStyle = useAnimatedStyle(() => ({
    height: position.value < 0.01 ? 0 : '100%',
    opacity: position.value,
    transform: [{ translateX: width * (1 - position.value) }],
  }));
  const formStyle = useAnimatedStyle(() => ({ transform: [{ translateX: -width * position.value }] }));
  return { isShown, show, webStyle, formStyle };
}

import { createContext, use } from 'react';
import { useWindowDimensions } from 'react-native';
import { useSharedValue, type SharedValue } from 'react-native-reanimated';
import type { Rect } from 'react-native-safe-area-context';

export const AppWindowContext = createContext<Rect | null>(null);

/**
 * The area that screens are laid out in: between the system bars and above the keyboard. `x` and `y` are its
 * position in the coordinates of `measureInWindow` and of touches. Outside an `AppWindow` it is the whole window.
 */
export function useAppWindow(): Rect {
  const { width, height } = useWindowDimensions();
  return use(AppWindowContext) ?? { x: 0, y: 0, width, height };
}

export const ScreenShadeContext = createContext<SharedValue<number> | null>(null);

/**
 * How far an overlay dims the screen, from 0 to 1. The overlay draws the shade over the app's window; `AppWindow` dims
 * the strips behind the system bars with it.
 */
export function useScreenShade(): SharedValue<number> {
  const own = useSharedValue(0);
  return use(ScreenShadeContext) ?? own;
}

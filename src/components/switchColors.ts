/*
 * Reads the switches' colours from the current theme at each call, so a caller must call again
 * after a theme change.
 */
import { ThemeProvider } from '../theme/ThemeProvider';

/** The colours shared by all switches. */
export function getThumbColor(isOn = false): string {
  const { colors } = ThemeProvider.theme;
  return isOn ? colors.primary : colors.white;
}

export function getTrackColor(): { false: string; true: string } {
  const { colors } = ThemeProvider.theme;
  return { false: colors.gray60, true: colors.blueMedium };
}

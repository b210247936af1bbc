import { theme } from '../../theme/DesignSystem';
import { ThemeProvider } from '../../theme/ThemeProvider';
import { FloatingLabelPositions } from '../listItem/ListItemAnimations';

const primary = () => ThemeProvider.theme.colors.primary;

export function getBorderColor(
  isFocused: boolean,
  isError: boolean,
  errorColor: string = theme.errorColor,
  focusColor: string = primary(),
): string {
  if (isError) return errorColor;
  return isFocused ? focusColor : theme.inputBorderColor;
}

/** The native field would cut off the end of a longer text that is there already. */
export const getMaxLength = (limit: number | null | undefined, text: string): number | undefined =>
  typeof limit === 'number' ? Math.max(limit, text.length) : undefined;

/** Where a label rests that does not move by itself. */
export const getPosition = (value?: string | null, isFocused = false) =>
  FloatingLabelPositions[value || isFocused ? 'top' : 'normal'];

export function getLabelColor(isFocused: boolean, hasValue = false): string {
  if (isFocused) return primary();
  return hasValue ? theme.inputLabelTextColor : theme.inputLabelTextColorMuted;
}

import { theme } from '../../theme/DesignSystem';
import { ThemeProvider } from '../../theme/ThemeProvider';
import { FloatingLabelPositions } from '../ListItemAnimations';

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

/** Where a label rests that does not move by itself. */
export const getPosition = (value?: string | null, isFocused = false) =>
  FloatingLabelPositions[value || isFocused ? 'top' : 'normal'];

export function getLabelColor(isFocused: boolean, hasValue = false): string {
  if (isFocused) return primary();
  return hasValue ? theme.inputLabelTextColor : theme.inputLabelTextColorMuted;
}

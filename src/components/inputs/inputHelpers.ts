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

/** Of a line of text, unless its field sets another limit. */
export const MAX_TEXT_LENGTH = 232;

/** The native input would truncate a longer existing text. */
export const getMaxLength = (limit: number | null | undefined, text: string): number | undefined =>
  typeof limit === 'number' ? Math.max(limit, text.length) : undefined;

/** The position of a label that isn't animated. */
export const getPosition = (value?: string | null, isFocused = false) =>
  FloatingLabelPositions[value || isFocused ? 'top' : 'normal'];

export function getLabelColor(isFocused: boolean, hasValue = false): string {
  if (isFocused) return primary();
  return hasValue ? theme.inputLabelTextColor : theme.inputLabelTextColorMuted;
}

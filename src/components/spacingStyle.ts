import type { ViewStyle } from 'react-native';
import { spacing } from '../theme/DesignSystem';
import { logError } from '../utils/logError';

export type Spacing = string | ((scale: typeof spacing) => ViewStyle);

const SIDES: Record<number, string[]> = {
  1: [''],
  2: ['Vertical', 'Horizontal'],
  4: ['Top', 'Right', 'Bottom', 'Left'],
};

const steps: Record<string, number | undefined> = spacing;

/** Parses "s3", "s2 s4" or "0 s3 s3 s3"; a malformed value is logged and ignored. */
export function spacingStyle(property: 'margin' | 'padding', value?: Spacing): ViewStyle | undefined {
  if (typeof value === 'function') return value(spacing);
  if (typeof value !== 'string') return undefined;
  const parts = value.split(' ');
  if (parts.some((part) => !part.startsWith('s') && part !== '0')) {
    logError('Unsupported value passed in to margin or padding. Please ensure you use valid spacing tokens.');
    return undefined;
  }
  // "0" becomes undefined rather than 0, so that it also clears what `style` set.
  return Object.fromEntries((SIDES[parts.length] ?? []).map((side, i) => [property + side, steps[parts[i]]]));
}

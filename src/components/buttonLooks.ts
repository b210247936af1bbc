/*
 * Works out a button's colours, padding and label size from a set of boolean variants. Variants
 * can be combined, and ordered lists settle which one counts, so the order of their entries is
 * part of the behaviour. Label, background and border are looked up separately, hence one variant
 * can decide the label while another decides the background.
 */
import type { TextStyle } from 'react-native';
import { colors, tokens } from '../theme/DesignSystem';
import type { Theme } from '../theme/ThemeProvider';

export type ButtonVariants = {
  disabled?: boolean;
  bold?: boolean;
  boldHeavy?: boolean;
  wide?: boolean;
  large?: boolean;
  medium?: boolean;
  small?: boolean;
  secondary?: boolean;
  outline?: boolean;
  darkGray?: boolean;
  grayscale?: boolean;
  colorDestructive?: boolean;
  destructive?: boolean;
  round?: boolean;
};

type ColorName = keyof typeof colors | 'primary' | 'black';
/** Each rule lists the required variants, then the enabled and disabled colours. The first match wins. */
type ColorRule = [when: (keyof ButtonVariants)[], enabled: ColorName, disabled?: ColorName];

/**
 * `destructive` has no disabled colour, so its label stays red on a disabled button.
 */
const labelRules: ColorRule[] = [
  [['destructive'], 'colorRed'],
  [['grayscale', 'outline'], 'black', 'colorGray60'],
  [['grayscale'], 'colorWhite', 'colorGray60'],
  [['secondary'], 'primary', 'colorGray60'],
  [['outline'], 'primary', 'colorGray60'],
  [['darkGray'], 'colorWhite'],
  [[], 'colorWhite', 'colorGray60'],
];

/**
 * The pair has to come before plain `grayscale`, which would match it too and turn the background
 * black.
 */
const backgroundRules: ColorRule[] = [
  [['grayscale', 'outline'], 'colorWhite'],
  [['grayscale'], 'black', 'colorGray30'],
  [['secondary'], 'colorWhite'],
  [['outline'], 'colorWhite'],
  [['darkGray'], 'colorGray110'],
  [['colorDestructive'], 'colorRed', 'colorGray20'],
  [[], 'primary', 'colorGray20'],
];

/**
 * `secondary` has no rule here, so together with `darkGray` it gives a white background with a
 * dark gray border.
 */
const borderRules: ColorRule[] = [
  [['grayscale'], 'black', 'colorGray30'],
  [['darkGray'], 'colorGray110'],
  [['outline'], 'colorGray50', 'colorGray30'],
  [[], 'primary', 'colorGray20'],
];

function colorBy(rules: ColorRule[], variants: ButtonVariants, theme: Theme): string {
  // `every` is true for an empty array, so a rule with no required variants matches whatever is
  // set and has to stay last.
  const rule = rules.find(([when]) => when.every((name) => variants[name])) ?? rules[rules.length - 1];
  // A rule without a disabled colour uses its enabled one in both states.
  const [, enabled, disabled = enabled] = rule;
  const name = variants.disabled ? disabled : enabled;
  return name === 'primary' || name === 'black' ? theme.colors[name] : colors[name];
}

export const buttonColors = (variants: ButtonVariants, theme: Theme) => ({
  label: colorBy(labelRules, variants, theme),
  background: colorBy(backgroundRules, variants, theme),
  border: colorBy(borderRules, variants, theme),
});

type ButtonSize = { horizontal: number; vertical: number };

/**
 * In order of precedence, as the lookup stops at the first size that is set.
 */
const sizes: [name: 'wide' | 'large' | 'medium' | 'small', size: ButtonSize][] = [
  ['wide', { horizontal: 3 * tokens.gp, vertical: tokens.gp }],
  ['large', { horizontal: 18, vertical: 18 }],
  ['medium', { horizontal: 18, vertical: 18 }],
  ['small', { horizontal: 8, vertical: 8 }],
];
const plainSize: ButtonSize = { horizontal: 14, vertical: 14 };

export const buttonPadding = (variants: ButtonVariants): ButtonSize =>
  sizes.find(([name]) => variants[name])?.[1] ?? plainSize;

/**
 * `large` beats `medium`, and both beat a given `fontSize`. The other sizes have no effect on the
 * label.
 */
export function labelSize({
  large,
  medium,
  fontSize = 14,
}: ButtonVariants & { fontSize?: number }): TextStyle {
  if (large) return { fontSize: 18 };
  return { fontSize: medium ? 16 : fontSize };
}

/*
 * Provides the text components in two layers. `VTText` turns size, weight and flags into a style
 * array for React Native's `Text`, while `Header` and the `Typography` components work out their
 * own styles and pass them to it as `style`. Later entries of an array win, so their order decides
 * which prop beats which. The `touchable` colour of `VTText` is read from the current theme at
 * each render; the other colours are fixed.
 */
import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet, Text, type StyleProp, type TextProps, type TextStyle } from 'react-native';
import { colors as palette, theme } from './DesignSystem';
import { orva } from './orvaTokens';
import { recordingAttributes, type RecordingProps } from './recordingAttributes';
import { ThemeProvider } from './ThemeProvider';

/** How far the phone's text size setting may enlarge text in general, and headings. */
export const maxFontScale = 1.2;
/**
 * At 1, headings don't grow with the phone's setting.
 */
export const maxHeaderFontScale = 1;

type Weight = TextStyle['fontWeight'];
type NamedWeight = 'light' | 'normal' | 'semibold' | 'bold';

const BOLD_FACE = 'ErySans-Bold';

export type VTTextProps = Omit<TextProps, 'style' | 'children'> &
  RecordingProps & {
    /**
     * In `VTText` this is a key of `textSizes`, 0 to 6, not a font size; another value adds no
     * size.
     */
    size?: number | string;
    /**
     * `VTText` finds only the four names in `textWeights`. A value such as '500' adds nothing
     * there; the `Typography` components apply it through their own style.
     */
    weight?: Weight | NamedWeight;
    error?: boolean;
    touchable?: boolean;
    muted?: boolean;
    strong?: boolean;
    dark?: boolean;
    destructive?: boolean;
    header?: boolean;
    highContrast?: boolean;
    italic?: boolean;
    center?: boolean;
    /**
     * Beats `maxFontSizeMultiplier` when both are given.
     */
    maxFontScale?: number;
    style?: StyleProp<TextStyle>;
    textRef?: ComponentProps<typeof Text>['ref'];
    children?: ReactNode;
  };

const textStyles = StyleSheet.create({
  base: { fontFamily: theme.fontFamily, color: theme.textColorPrimary, letterSpacing: 0 },
  center: { textAlign: 'center' },
});

/**
 * The keys don't follow the size: 0 is 18, 3 is the smallest with 12, and 6 is the largest with
 * 28.
 */
const textSizes: Record<string, TextStyle | undefined> = StyleSheet.create({
  0: { fontSize: 18 },
  1: { fontSize: 16 },
  2: { fontSize: 14 },
  3: { fontSize: 12 },
  4: { fontSize: 24 },
  5: { fontSize: 20 },
  6: { fontSize: 28 },
});

const textWeights: Record<string, TextStyle | undefined> = StyleSheet.create({
  light: { fontWeight: '300' },
  normal: { fontWeight: 'normal' },
  semibold: { fontWeight: '500' },
  bold: { fontWeight: 'bold' },
});

/** Later flags win over earlier ones. */
const textFlags = StyleSheet.create({
  error: { color: palette.colorRed },
  touchable: {},
  muted: { color: theme.textColorMuted },
  strong: { color: theme.textColorStrong, fontWeight: 'bold' },
  dark: { color: palette.colorOpaque },
  destructive: { color: theme.destructiveColor, fontWeight: '500' },
  header: { color: palette.colorGray110 },
  highContrast: { color: theme.highContrast },
  italic: { fontFamily: 'ErySans-Italic' },
});

/**
 * The order of the keys in `textFlags` is the precedence. With `muted` and `strong` both set, both
 * styles are applied and the colour of `strong` wins because it stands later, so moving a flag
 * changes the result.
 */
const flagNames = Object.keys(textFlags) as (keyof typeof textFlags)[];

/** Only the link colour depends on the current brand. */
const flagStyle = (name: keyof typeof textFlags): TextStyle =>
  name === 'touchable' ? { color: ThemeProvider.theme.colors.primary } : textFlags[name];

/** The base of all text. */
export function VTText(props: VTTextProps) {
  // The props are spread onto `Text` first, so the recording attributes, font scale, ref and style
  // set after them replace the caller's. `center` ends the style array and therefore beats even a
  // `textAlign` in `style`.
  const { size = 1, weight = 'normal', center, style, textRef, children } = props;
  return (
    <Text
      {...props}
      {...recordingAttributes(props, 'VTText')}
      maxFontSizeMultiplier={props.maxFontScale ?? props.maxFontSizeMultiplier ?? maxFontScale}
      ref={textRef}
      style={[
        textStyles.base,
        textWeights[String(weight)],
        textSizes[size],
        flagNames.filter((name) => props[name]).map(flagStyle),
        style,
        center && textStyles.center,
      ]}
    >
      {children}
    </Text>
  );
}

/** Text colours by meaning, the same for both brands. */
const colors = {
  accent: '#0f306e',
  brand: '#36a635',
  brandDark: '#2b842a',
  brandDarker: '#006406',
  brandNavy: '#0f306e',
  destructive: '#e6300d',
  disabled: '#b1b1ba',
  error: '#e02500',
  highContrast: '#000000',
  link: '#0040db',
  normal: '#242433',
  positive: '#085440',
  reversed: '#ffffff',
  subtle: '#7a7a87',
  titleAccent: '#4a4a57',
} as const;

export type TextColorType = keyof typeof colors;

/**
 * Weights without an entry, such as 400 and 'normal', keep the regular face.
 */
const ERY_SANS_FACES: Record<string, string | undefined> = {
  100: 'ErySans-Light',
  200: 'ErySans-Light',
  300: 'ErySans-Light',
  500: 'ErySans-Medium',
  600: 'ErySans-Medium',
  700: BOLD_FACE,
  bold: BOLD_FACE,
  800: 'ErySans-Black',
  900: 'ErySans-Black',
};

type Face = { italic?: boolean; fontFamily?: string; fontWeight?: Weight };

/** Android doesn't select by weight among single font files, so the face is named directly. */
export function transformAndroidFonts({ italic, fontFamily = theme.fontFamily, fontWeight = '400' }: Face) {
  // Only the two regular faces are translated; other families keep their weight. ErySans-Regular
  // with '500' becomes ErySans-Medium with weight 'normal', so the weight isn't asked for again on
  // a face that already has it.
  let face = { fontFamily, fontWeight };
  if (fontFamily === 'EryMono-Regular' && fontWeight === 'bold') {
    face = { fontFamily: 'EryMono-Black', fontWeight: 'normal' };
  } else if (fontFamily === 'ErySans-Regular') {
    face = { fontFamily: ERY_SANS_FACES[fontWeight] ?? fontFamily, fontWeight: 'normal' };
  }
  // The regular face swaps its suffix, giving ErySans-Italic, while others gain one: ErySans-Bold
  // becomes ErySans-BoldItalic.
  if (!italic) return face;
  return {
    ...face,
    fontFamily: face.fontFamily === 'ErySans-Regular' ? 'ErySans-Italic' : `${face.fontFamily}Italic`,
  };
}

export type TypographyProps = Omit<VTTextProps, 'weight'> & {
  type?: TextColorType;
  /**
   * Beats the colour chosen by `type`.
   */
  color?: string;
  backgroundColor?: string;
  underline?: boolean;
  weight?: Weight;
};

/**
 * `normal` and `strong` are the weights used without and with the `strong` prop.
 */
type TypographySettings = { size: number; face?: string; normal?: Weight; strong?: Weight };

/**
 * Call it once per style, outside rendering: each call creates a new component type, and React
 * would mount the text anew whenever the type changed.
 */
export function getTypography({ size, face, normal = 'normal', strong = 'bold' }: TypographySettings) {
  return function StyledText(props: TypographyProps) {
    const { backgroundColor, color, italic, type = 'normal', underline, weight } = props;
    // An explicit weight beats `strong`. For `body2` with `strong`, the weight is 'bold', which
    // gives size 14 and the face ErySans-Bold.
    const computed: TextStyle = {
      fontSize: size,
      color: color ?? colors[type],
      ...(backgroundColor ? { backgroundColor } : null),
      ...(underline ? { textDecorationLine: 'underline' } : null),
      ...transformAndroidFonts({
        italic,
        fontFamily: face,
        fontWeight: weight ?? (props.strong ? strong : normal),
      }),
    };
    // `VTText` still applies the flags, but `computed` comes after them and always has a colour,
    // so `strong` or `muted` doesn't recolour this text. The caller's own style comes last and
    // wins.
    return <VTText {...props} style={[computed, props.style]} />;
  };
}

const HEADLINE = 'IvarHeadline-SemiBold-Soft';
const MONO = 'EryMono-Regular';

/**
 * Entries without a `face` use ErySans-Regular, where the weight selects the font file. Those with
 * another ErySans face, such as `body3`, pass their weight on unchanged.
 */
export const Typography = {
  colors,
  header1: getTypography({ size: 52, normal: '300' }),
  header2: getTypography({ size: 32, normal: '300' }),
  header3: getTypography({ size: 24, normal: '300', strong: '500' }),
  header4: getTypography({ size: 20, normal: '300', strong: '500' }),
  header5: getTypography({ size: 28, normal: '400', strong: '900' }),
  header1Alt: getTypography({ size: 52, face: HEADLINE }),
  header2Alt: getTypography({ size: 32, face: HEADLINE }),
  header3Alt: getTypography({ size: 24, face: HEADLINE }),
  header4Alt: getTypography({ size: 20, face: HEADLINE }),
  header5Alt: getTypography({ size: 15, face: HEADLINE }),
  header6Alt: getTypography({ size: 32, face: 'IvarSoft-Bold', normal: '300', strong: '500' }),
  header7Alt: getTypography({ size: 26, face: BOLD_FACE, normal: '400', strong: '500' }),
  body1: getTypography({ size: 16, normal: '400' }),
  body2: getTypography({ size: 14, normal: '400' }),
  body3: getTypography({ size: 18, face: 'ErySans-Light', normal: '500' }),
  title: getTypography({ size: 18 }),
  subtitle1: getTypography({ size: 16, normal: '400' }),
  subtitle2: getTypography({ size: 14, normal: '500' }),
  button: getTypography({ size: 14, normal: '400', strong: '600' }),
  caption: getTypography({ size: 12, normal: '400' }),
  overline: getTypography({ size: 12, normal: '400' }),
  monoNumber: getTypography({ size: 14, face: MONO }),
  monoNumberCaption: getTypography({ size: 12, face: MONO }),
  monoNumberHeader1: getTypography({ size: 37, face: MONO, normal: '500' }),
  monoNumberHeader2: getTypography({ size: 32, face: MONO, normal: '500' }),
  monoNumberHeader3: getTypography({ size: 24, face: MONO }),
  monoNumberHeader4: getTypography({ size: 18, face: MONO }),
  monoNumberHeader5: getTypography({ size: 16, face: MONO }),
  normalHeader: getTypography({ size: 17, normal: '400' }),
  tabHeader: getTypography({ size: 24, normal: '700' }),
};

/**
 * Level 7 is out of line: at 17 it lies between levels 5 and 6.
 */
const headerSizes: Record<string, TextStyle | undefined> = {
  1: { fontSize: 34, letterSpacing: -1.1 },
  2: { fontSize: 28, letterSpacing: -0.91 },
  3: { fontSize: 24, letterSpacing: -0.78 },
  4: { fontSize: 20, letterSpacing: -0.65 },
  5: { fontSize: 18, letterSpacing: -0.58 },
  6: { fontSize: 16, letterSpacing: -0.52 },
  7: { fontSize: 17, letterSpacing: -0.41 },
};

/**
 * Semibold and bold name a font file, while light and normal leave the family alone.
 */
const headerWeights: Record<NamedWeight, TextStyle> = {
  light: { fontWeight: '300' },
  normal: { fontWeight: 'normal' },
  semibold: { fontFamily: 'ErySans-Medium' },
  bold: { fontFamily: BOLD_FACE },
};

export type HeaderProps = Omit<VTTextProps, 'size' | 'weight'> & { size?: number; weight?: NamedWeight };

export function Header(props: HeaderProps) {
  const { size, muted, strong, touchable, highContrast } = props;
  // Levels 1 to 4 are bold by default and 5 to 7 normal. Without a size, a heading is as large as
  // level 1 but has normal weight.
  const weight = props.weight ?? (size !== undefined && size < 5 ? 'bold' : 'normal');
  // The caller's style beats the muted, strong and touchable colours, but not `highContrast`,
  // which comes after it. The role stands before the spread, so a caller can replace it. `size`
  // reaches `VTText` too, but the font size from `headerSizes` overrides the one found there.
  return (
    <VTText
      accessibilityRole="header"
      {...props}
      maxFontScale={props.maxFontScale ?? maxHeaderFontScale}
      style={[
        { fontFamily: theme.fontFamily, color: colors.normal },
        headerSizes[size || 1],
        headerWeights[weight],
        muted && { color: theme.textColorMuted },
        strong && { color: theme.textColorStrong, fontFamily: BOLD_FACE },
        // Headings keep Orva's link colour under either token set.
        touchable && { color: String(orva.colorPrimary) },
        props.style,
        highContrast && { color: theme.highContrast },
      ]}
    />
  );
}

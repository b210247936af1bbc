/*
 * Collects the design constants that don't follow a change of brand: the spacing scale, the
 * palette and the `theme` object. The primary colour and corner radius in `theme` are taken from
 * the Vantorel tokens once, when the module loads, so setting `ThemeProvider.designToken` leaves
 * them as they are. `tokens` holds the Orva set, where the two numbers come after the spread and
 * so replace any values of the same name.
 */
import { orva } from './orvaTokens';
import { colors } from './palette';
import type { TokenSet } from './tokenSet';
import { vantorel } from './vantorelTokens';

/**
 * Typography takes the palette from here, together with `theme`.
 */
export { colors };

/** Margins, paddings and gaps are steps of this scale. */
export const spacing = { s0: 4, s1: 8, s2: 12, s3: 16, s4: 20, s5: 24, s6: 32, s7: 48, s8: 64 } as const;

/**
 * Converted to a number because a token may be stored as text. Both `borderRadius` and
 * `inputBorderRadius` use it.
 */
const radius = Number(vantorel.borderRadius);

/** Constants shared by both brands. Values that depend on the brand are in the theme object. */
export const theme = {
  colorPrimary: String(vantorel.colorPrimary),
  backgroundColorPrimary: colors.colorWhite,
  backgroundColorSecondary: colors.colorGray10,
  navigationBackgroundColor: colors.colorGray10,
  highContrast: colors.colorWhite,
  dividerColor: colors.colorGray30,
  borderRadius: radius,
  touchableUnderlayColor: colors.colorGray20,
  touchableActiveOpacity: 0.15,
  bottomSheetUnderlayColor: `${colors.colorGray110}12`,
  headerColorPrimary: colors.colorGray100,
  textColorPrimary: colors.colorGray90,
  textColorMuted: colors.colorGray80,
  textColorStrong: colors.colorGray110,
  buttonColorDisabled: colors.colorGray60,
  notificationColor: colors.colorRed,
  notificationColorMuted: colors.colorGray50,
  notificationTextColor: colors.colorGray100,
  darkTextColor: colors.colorGray100,
  notificationTextColorMuted: colors.colorGray80,
  tabColor: colors.colorGray70,
  destructiveColor: colors.colorRed,
  errorColor: colors.colorRed,
  avatarPrimary: colors.colorGray70,
  orvaGreen: colors.colorGreenOrva,
  inputBorderRadius: radius,
  checkboxBorderRadius: 5,
  inputBorderWidth: 1,
  inputBorderColor: colors.colorGray30,
  inputMarginVertical: 12,
  inputTextColor: 'rgba(0, 0, 0, 0.825)',
  inputLabelTextColor: colors.colorGray90,
  inputLabelTextColorMuted: colors.colorGray80,
  inputTextPadding: 14,
  checkboxSize: 24,
  tabBarIconSize: 24,
  iconSize: 24,
  fontSize: 14,
  letterSpacing: -0.78,
  emojiOnly: 36,
  weightBold: '500',
  weightNormal: 'normal',
  weightLight: '300',
  fontFamily: 'ErySans-Regular',
} as const;

/** The Orva tokens, with the two metrics that components use as numbers. */
export const tokens: TokenSet & { readonly borderRadius: number; readonly gp: number } = {
  ...orva,
  borderRadius: 10,
  gp: 16,
};

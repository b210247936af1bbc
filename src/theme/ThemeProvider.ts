/*
 * Turns the flat tokens of one brand into the nested theme object that components read, and holds
 * the current one. Assigning `designToken` rebuilds the theme and then calls the listeners, which
 * is how ThemeContextProvider comes to render again. Only part of the values come from tokens; the
 * others are literals or palette colours and are the same for either brand.
 */
import { colors as palette } from './palette';
import { orva } from './orvaTokens';
import type { TokenSet } from './tokenSet';

/** Builds the theme object from one brand's tokens. A token that the set lacks stays undefined. */
function getThemeFromDesignToken(set: TokenSet) {
  // The cast hides a missing token from the type checker: the result is then undefined although
  // its type says string. Only `teal` admits this in its type.
  const color = (name: string) => set[name] as string;
  // Accepts text and numbers alike: '900' and 900 both give 900. A missing token or one with a
  // unit, such as '1px', gives NaN.
  const number = (name: string) => Number(set[name]);
  return {
    base: {
      borderRadius: number('borderRadius'),
      fontFamily: set.fontFamily as string,
      fontSizeXLarge: number('fontSizeXl'),
      fontSizeLarge: number('fontSizeLg'),
      fontSizeMedium: number('fontSizeMd'),
      fontSizeSmall: number('fontSizeSm'),
      fontSizeXSmall: number('fontSizeXs'),
      fontWeightLight: set.fontWeightLight as '300' | 300,
      fontWeightRegular: set.fontWeightRegular as '400' | 400,
      fontWeightBold: set.fontWeightBold as 'bold',
    },
    colors: {
      primary: color('colorPrimary'),
      secondary: color('colorSecondary'),
      tertiary: color('colorTertiary'),
      contactTypeLead: '#ff7a28',
      contactTypeCustomer: '#00a6f9',
      contactTypeOther: color('colorGray'),
      black: color('colorBlack'),
      blue: color('colorBlue'),
      blueLight: '#99B2F1',
      blueMuted: '#D9E2FA',
      blueLightest: color('colorBlueLightest'),
      blueMedium: '#668CEA',
      darkBlue: '#0F306E',
      gray10: color('colorGray10'),
      gray20: color('colorGray20'),
      gray30: color('colorGray30'),
      gray40: color('colorGray40'),
      gray50: color('colorGray50'),
      gray60: color('colorGray60'),
      gray70: color('colorGray70'),
      gray80: color('colorGray80'),
      gray90: color('colorGray90'),
      gray100: color('colorGray100'),
      gray125: color('colorGray125'),
      green: color('colorGreen'),
      orange: color('colorOrange'),
      pink: color('colorPink'),
      purple: color('colorPurple'),
      red: color('colorRed'),
      tangerine: '#fcbc00',
      teal: set.colorAqua as string | undefined,
      white: color('colorWhite'),
      yellow: color('colorYellow'),
    },
    components: {
      banner: {
        backgroundColor: color('errorBannerBackgroundColor'),
        borderColor: color('colorGray30'),
        borderWidth: 1,
        color: palette.colorGray110,
      },
      checkbox: {
        size: 20,
        borderRadius: 2,
        borderWidth: 2,
        backgroundColor: color('checkboxBackgroundColor'),
        borderColor: palette.colorGray80,
      },
      card: {
        backgroundColor: color('cardBackgroundColor'),
        secondaryBackgroundColor: color('colorGray10'),
        borderRadius: number('borderRadius'),
      },
      chip: {
        borderColor: color('colorGray40'),
        borderRadius: 25,
        borderWidth: 1,
        defaultSolidBackgroundColor: color('colorGray20'),
        iconColor: color('colorGray100'),
        textColorWithWhiteBackground: color('colorGray100'),
        textColorWithColoredBackground: '#000000',
      },
      navigator: {
        backgroundColor: color('navHeaderColorBackground'),
        largeTitleSize: number('fontSizeXlg'),
        textColor: color('colorBlack'),
        searchbarColor: color('navSearchbarColor'),
      },
      page: {
        backgroundColor: color('colorBackground'),
        backgroundColorWithCards: palette.colorGray10,
      },
      pill: {
        height: 20,
        color: palette.colorGray110,
        backgroundColor: color('pillBackgroundColor'),
        paddingHorizontal: 12,
        borderRadius: number('pillHeight'),
        dangerBackgroundColor: '#f3a899',
        successBackgroundColor: '#b1daae',
      },
      tabBar: {
        activeBackgroundColor: '#e8f6e8',
        backgroundColor: color('tabIconBackgroundColor'),
        borderColor: color('colorBlack'),
        bottomBorderWidth: 3,
        fontColor: color('colorBlack'),
      },
      snackbar: {
        backgroundColor: color('toastBackgroundColor'),
        textColor: color('toastColor'),
        actionColor: color('toastActionColor'),
        borderRadius: number('borderRadius'),
        width: '100%',
      },
    },
  } as const;
}

/**
 * Follows the builder, so a field added there is part of the type at once.
 */
export type Theme = ReturnType<typeof getThemeFromDesignToken>;

/**
 * `theme` is writable, but it must change through `designToken`; assigning it directly would leave
 * `set` behind and call no listener.
 */
class ThemeHolder {
  private set: TokenSet = orva;

  /**
   * Being a set, it calls a function that was subscribed twice only once, and a single unsubscribe
   * removes it.
   */
  private readonly listeners = new Set<() => void>();

  /**
   * Kept, not built on each read: `useSyncExternalStore` compares snapshots by identity, and a new
   * object at every read would make it render without end.
   */
  theme: Theme = getThemeFromDesignToken(orva);

  /**
   * Builds a theme without making it the current one, as the tests do for both brands.
   */
  readonly getThemeFromDesignToken = getThemeFromDesignToken;

  get designToken(): TokenSet {
    return this.set;
  }

  /**
   * Even the set already in use yields a new theme object and a call of the listeners.
   */
  set designToken(set: TokenSet) {
    this.set = set;
    this.theme = getThemeFromDesignToken(set);
    // Comes last because listeners read `theme`; called earlier, they would find the old object
    // and see no change.
    this.listeners.forEach((listener) => listener());
  }

  /**
   * An arrow property keeps `this` when it is passed on its own, as ThemeContextProvider does. It
   * also stays the same function, so React doesn't subscribe again at each render.
   */
  readonly subscribe = (listener: () => void): (() => void) => {
    this.listeners.add(listener);
    return () => this.listeners.delete(listener);
  };
}

export const ThemeProvider = new ThemeHolder();

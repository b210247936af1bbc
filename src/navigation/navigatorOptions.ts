import type { BottomTabNavigationOptions } from '@react-navigation/bottom-tabs';
import type { StackNavigationOptions } from '@react-navigation/stack';
import { ifIOS } from '../device/appInfo';
import { isNotchedIPhone, isWideIPhone } from '../device/iPhone';
import { colors, spacing } from '../theme/DesignSystem';
import { ThemeProvider } from '../theme/ThemeProvider';
import { renderHeader } from './headers/DoubleTapGuard.component';

const headerTitleStyle = {
  fontFamily: 'ErySans-Bold',
  fontWeight: 'normal',
  color: colors.colorGray125,
  fontSize: 17,
} as const;

/** The two transitions that screens choose instead of their stack's own. */
export const slideFromRight: StackNavigationOptions = { animation: 'slide_from_right' };
export const slideFromBottom: StackNavigationOptions = { animation: 'slide_from_bottom' };

/** A card is as high as its navigator. In a browser it would otherwise grow and leave scrolling to the page. */
export const cardStyle = { flex: 1, backgroundColor: colors.colorWhite } as const;

/** The navigator reserves a fixed width for the buttons, so a long title would run under a wider one. */
const fitTitle: StackNavigationOptions = ifIOS(
  {},
  {
    headerTitleContainerStyle: { flexShrink: 1, marginEnd: spacing.s1 },
    headerRightContainerStyle: { flexBasis: 'auto' },
  },
);

/** The header and transition of every tab's stack. */
export const navigatorScreenOptions: StackNavigationOptions = {
  ...fitTitle,
  ...slideFromRight,
  cardStyle,
  header: renderHeader,
  headerShadowVisible: false,
  headerTitleStyle,
  headerBackButtonDisplayMode: 'minimal',
  headerTintColor: 'black',
};

/** The header that most modal screens spread into their own options. */
export const modalStyle: StackNavigationOptions = {
  ...fitTitle,
  cardShadowEnabled: true,
  cardStyle,
  headerBackButtonDisplayMode: 'minimal',
  headerBackAllowFontScaling: false,
  headerTintColor: colors.colorBlack,
  headerShadowVisible: false,
  headerTitleStyle,
  headerTitleAllowFontScaling: false,
  headerTitleAlign: ifIOS('center', 'left'),
};

export function getTabBarOptions(): BottomTabNavigationOptions {
  const { colors: themeColors, components } = ThemeProvider.theme;
  return {
    headerShown: false,
    tabBarActiveTintColor: themeColors.black,
    tabBarInactiveTintColor: themeColors.gray80,
    tabBarActiveBackgroundColor: components.tabBar.activeBackgroundColor,
    tabBarInactiveBackgroundColor: components.tabBar.backgroundColor,
    tabBarHideOnKeyboard: true,
    tabBarShowLabel: true,
    tabBarAllowFontScaling: false,
    tabBarLabelPosition: 'below-icon',
    tabBarLabelStyle: {
      fontFamily: 'ErySans-Medium',
      fontWeight: '500',
      fontSize: isWideIPhone() ? 10 : 10.5,
      letterSpacing: ifIOS(-0.5, -0.2),
      marginTop: ifIOS(spacing.s1, 0),
      // "Appointments" fits only with the item's padding.
      marginHorizontal: -5,
      maxWidth: '125%',
    },
    tabBarStyle: {
      height: isNotchedIPhone() ? 80 : 72,
      marginBottom: isNotchedIPhone() ? spacing.s4 : 0,
      borderTopLeftRadius: 12,
      borderTopRightRadius: 12,
      borderWidth: 1,
      borderTopWidth: 1,
      borderBottomWidth: 0,
      borderColor: colors.colorGray60,
      marginHorizontal: -1,
      backgroundColor: components.tabBar.backgroundColor,
    },
    tabBarItemStyle: {
      marginBottom: spacing.s1,
      marginHorizontal: spacing.s0,
      marginTop: spacing.s1,
      paddingTop: ifIOS(spacing.s3, 0),
      borderRadius: 12,
      overflow: 'hidden',
    },
  };
}

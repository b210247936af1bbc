import {
  DefaultTheme,
  NavigationContainer,
  type NavigationContainerRef,
  type ParamListBase,
} from '@react-navigation/native';
import { TransitionPresets } from '@react-navigation/stack';
import { useRef } from 'react';
import { LogBox } from 'react-native';
import { isIOS } from '../device/appInfo';
import { useIsLoaded } from '../state/appHooks';
import { colors } from '../theme/DesignSystem';
import { getScreens } from './appScreens';
import { renderScreens, Stack } from './createStack';
import { renderHeader } from './headers/DoubleTapGuard.component';
import { forModalPresentationIOS } from './ModalPresentation.transition';
import { NavigationService, type TopLevelNavigator } from './NavigationService';
import { cardStyle } from './navigatorOptions';
import { RouteNames, TABS_SCREEN } from './routes';
import { withBoundary } from './ScreenBoundary.component';
import type { ScreenEntry } from './screenEntry.component';
import TabStack from './TabNavigator.nav';
import { handleScreenTracking } from './tracking/screenTracking';

// Screens hand functions to their headers through route parameters.
LogBox.ignoreLogs(['Non-serializable values were found in the navigation state']);

/** Reports wait for the end of a transition, but a screen with an endless animation never becomes idle. */
const TRANSITION_LIMIT_MS = 1000;

const theme = { ...DefaultTheme, colors: { ...DefaultTheme.colors, background: colors.colorWhite } };

/** Presentation modals leave a strip of the screen beneath them visible. */
const presented = ({ options, ...entry }: ScreenEntry): ScreenEntry => ({
  ...entry,
  options: (props) => ({
    headerStatusBarHeight: 10,
    ...(isIOS() && {
      ...TransitionPresets.ModalPresentationIOS,
      cardStyleInterpolator: forModalPresentationIOS,
    }),
    ...(typeof options === 'function' ? options(props) : options),
  }),
});

/** The signed-in app: the tabs, and every modal screen over them. */
export function OrvaApp() {
  const { modals, presentationModals } = getScreens();
  return (
    <Stack.Navigator
      screenLayout={withBoundary}
      screenOptions={{
        presentation: 'modal',
        cardStyle,
        cardOverlayEnabled: true,
        gestureEnabled: true,
        header: renderHeader,
        headerMode: 'screen',
        headerLeft: () => null,
      }}
    >
      <Stack.Screen component={TabStack} name={TABS_SCREEN} options={{ headerShown: false }} />
      {renderScreens([...modals, ...presentationModals.map(presented)])}
    </Stack.Navigator>
  );
}

interface Props {
  /** Called once the transition to another screen is over. */
  onRouteChange: (previous: string, current: string) => void;
}

const currentRouteName = () => NavigationService.getTopLevelNavigator()?.getCurrentRoute()?.name;

/** The start-up screens until the app is loaded, then the app. A sign-out leads back to the first of them. */
export function RootNavigator({ onRouteChange }: Props) {
  const { alwaysAtRoot, startUp } = getScreens();
  const isLoaded = useIsLoaded();
  const lastName = useRef('');

  const handleReady = () => {
    NavigationService.isReadyRef.current = true;
    lastName.current = currentRouteName() ?? '';
  };
  const reportRoute = () => {
    const name = currentRouteName();
    if (!name || name === lastName.current) return;
    const previous = lastName.current;
    lastName.current = name;
    const report = () => {
      onRouteChange(previous, name);
      handleScreenTracking(previous, name);
    };
    requestIdleCallback(report, { timeout: TRANSITION_LIMIT_MS });
  };

  return (
    <NavigationContainer
      documentTitle={{ enabled: false }}
      onReady={handleReady}
      onStateChange={reportRoute}
      ref={(navigator: NavigationContainerRef<ParamListBase> | null) =>
        NavigationService.setTopLevelNavigator(navigator as TopLevelNavigator | null)
      }
      theme={theme}
    >
      <Stack.Navigator
        screenLayout={withBoundary}
        screenOptions={{ headerShown: false, animation: 'none', cardShadowEnabled: false, cardStyle }}
      >
        {isLoaded ? <Stack.Screen component={OrvaApp} name={RouteNames.ORVA_APP} /> : renderScreens(startUp)}
        {renderScreens(alwaysAtRoot)}
      </Stack.Navigator>
    </NavigationContainer>
  );
}

import {
  DefaultTheme,
  NavigationContainer,
  type NavigationContainerRef,
  type ParamListBase,
} from '@react-navigation/native';
import { createStackNavigator, type StackNavigationOptions } from '@react-navigation/stack';
import { useRef, useState } from 'react';
import { LogBox } from 'react-native';
import FadeThroughProvider from '../components/FadeThroughProvider.component';
import { translate } from '../i18n/translate';
import { handleReviewTracking } from '../review/reviewPrompt';
import { BootstrapRoute } from '../shell/Bootstrap.container';
import { LoadingRoute } from '../shell/Loading.container';
import { PermissionsContainer } from '../shell/Permissions.container';
import { completeStart } from '../shell/prepareStart';
import { UnsupportedVersionScreen } from '../shell/UnsupportedVersion.screen';
import { ProvisionController } from '../signUp/ProvisionController.component';
import { createHookFromSelector } from '../state/hooks';
import { colors } from '../theme/DesignSystem';
import { logError } from '../utils/logError';
import { getModals, getPresentationModals } from './modalRegistry';
import { NavigationService, type TopLevelNavigator } from './NavigationService';
import { cardStyle } from './navigatorOptions';
import { tabScreens } from './routeHomes';
import { RouteNames, TABS_SCREEN } from './routes';
import type { ScreenEntry } from './screenEntry.component';
import { StandaloneAuthStack } from './StandaloneAuthStack.nav';
import TabStack from './TabNavigator.nav';
import { handleScreenTracking } from './tracking/screenTracking';

// Screens hand functions to their headers through route parameters.
LogBox.ignoreLogs(['Non-serializable values were found in the navigation state']);

const theme = { ...DefaultTheme, colors: { ...DefaultTheme.colors, background: colors.colorWhite } };

const ModalStack = createStackNavigator();

/** Presentation modals leave a strip of the screen beneath in sight. */
const presented =
  (options: ScreenEntry['options']) =>
  (props: Parameters<Extract<ScreenEntry['options'], (...args: never) => unknown>>[0]) => ({
    headerStatusBarHeight: 10,
    ...(typeof options === 'function' ? options(props) : options),
  });

/** The signed-in app: the tabs, and every modal screen over them. */
export function OrvaApp() {
  const [screens] = useState(() => [
    ...getModals(),
    ...getPresentationModals().map((entry) => ({ ...entry, options: presented(entry.options) })),
  ]);
  return (
    <ModalStack.Navigator
      screenOptions={{
        presentation: 'modal',
        cardStyle,
        cardOverlayEnabled: true,
        gestureEnabled: true,
        headerMode: 'screen',
        headerLeft: () => null,
      }}
    >
      <ModalStack.Screen component={TabStack} name={TABS_SCREEN} options={{ headerShown: false }} />
      {screens.map(({ name, getComponent, options }) => (
        <ModalStack.Screen getComponent={getComponent} key={name} name={name} options={options} />
      ))}
    </ModalStack.Navigator>
  );
}

const RootStack = createStackNavigator();

const bareHeader: StackNavigationOptions = { headerLeft: () => null, headerShadowVisible: false };

/** Reports a change of the visible screen once its transition is over. */
function useRouteReport(): () => void {
  // Tabs that open at once count as reached from loading: their first screen is reported, and asks for no review.
  const lastName = useRef<string>(RouteNames.ORVA_LOADING);
  return () =>
    void requestIdleCallback(() => {
      const previous = lastName.current;
      const name = NavigationService.getTopLevelNavigator()?.getCurrentRoute()?.name;
      // A tab whose stack is still to be drawn is no screen yet.
      if (!name || name === previous || name in tabScreens) return;
      handleReviewTracking(previous, name).catch((error) => logError('Unable to ask for a review', error));
      handleScreenTracking(previous, name);
      lastName.current = name;
    });
}

function handleReady(): void {
  NavigationService.isReadyRef.current = true;
  completeStart();
}

const useIsOpen = createHookFromSelector(({ app }) => app.isLoaded || app.isResuming);

/** Start-up's screens until the app is loaded, then the app. The stack starts at, and falls back to, its first screen. */
export function RootNavigator() {
  const isOpen = useIsOpen();
  const reportRoute = useRouteReport();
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
      <RootStack.Navigator
        screenOptions={{ headerShown: false, animation: 'none', cardShadowEnabled: false, cardStyle }}
      >
        {isOpen ? (
          <RootStack.Screen component={OrvaApp} name={RouteNames.ORVA_APP} />
        ) : (
          <>
            <RootStack.Screen getComponent={() => BootstrapRoute} name={RouteNames.ORVA_BOOTSTRAP} />
            <RootStack.Screen getComponent={() => LoadingRoute} name={RouteNames.ORVA_LOADING} />
            <RootStack.Screen
              getComponent={() => StandaloneAuthStack}
              name={RouteNames.ORVA_STANDALONE_AUTH}
            />
          </>
        )}
        <RootStack.Screen
          getComponent={() => PermissionsContainer}
          name={RouteNames.PERMISSIONS}
          options={{ title: translate('permissionsPriming.header') }}
        />
        <RootStack.Screen
          getComponent={() => UnsupportedVersionScreen}
          name={RouteNames.UNSUPPORTED_VERSION}
          options={{
            ...bareHeader,
            headerShown: true,
            title: translate('login.unsupported.title'),
            headerTitleAlign: 'center',
            headerTitleStyle: { fontFamily: 'ErySans-Medium', fontWeight: 'normal' },
          }}
        />
      </RootStack.Navigator>
    </NavigationContainer>
  );
}

export const OrvaContainer = () => (
  <ProvisionController>
    <FadeThroughProvider>
      <RootNavigator />
    </FadeThroughProvider>
  </ProvisionController>
);

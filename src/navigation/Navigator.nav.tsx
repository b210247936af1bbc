import {
  DefaultTheme,
  NavigationContainer,
  type NavigationContainerRef,
  type ParamListBase,
} from '@react-navigation/native';
import { createStackNavigator, type StackNavigationOptions } from '@react-navigation/stack';
import { useRef, useState } from 'react';
import { LogBox } from 'react-native';
import { logError } from '../analytics/logError';
import { handleScreenTracking } from '../analytics/screenTracking';
import FadeThroughProvider from '../components/FadeThroughProvider.component';
import { translate } from '../i18n/translate';
import { handleReviewTracking } from '../review/reviewPrompt';
import { BootstrapRoute } from '../shell/Bootstrap.container';
import { LoadingRoute } from '../shell/Loading.container';
import { PermissionsContainer } from '../shell/Permissions.container';
import { UnsupportedVersionScreen } from '../shell/UnsupportedVersion.screen';
import { ProvisionController } from '../signUp/ProvisionController.component';
import { useIsLoaded } from '../store/appHooks';
import { colors } from '../theme/DesignSystem';
import type { ModalEntry } from './modalEntry.component';
import { getModals, getPresentationModals } from './modalRegistry';
import { NavigationService, type TopLevelNavigator } from './NavigationService';
import { cardStyle } from './navigatorOptions';
import { RouteNames, TABS_SCREEN } from './routes';
import { StandaloneAuthStack } from './StandaloneAuthStack.nav';
import TabStack from './TabNavigator.nav';

// Screens hand functions to their headers through route parameters.
LogBox.ignoreLogs(['Non-serializable values were found in the navigation state']);

const theme = { ...DefaultTheme, colors: { ...DefaultTheme.colors, background: colors.colorWhite } };

const ModalStack = createStackNavigator();

/** Presentation modals leave a strip of the screen beneath in sight. */
const presented =
  (options: ModalEntry['options']) =>
  (props: Parameters<Extract<ModalEntry['options'], (...args: never) => unknown>>[0]) => ({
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
function useRouteReport() {
  const lastName = useRef<string | undefined>(undefined);
  const currentName = () => NavigationService.getTopLevelNavigator()?.getCurrentRoute()?.name;
  return {
    onReady: () => {
      NavigationService.isReadyRef.current = true;
      lastName.current = currentName();
    },
    onStateChange: () =>
      void requestIdleCallback(() => {
        const previous = lastName.current ?? '';
        const name = currentName();
        if (!name || name === previous) return;
        handleReviewTracking(previous, name).catch((error) => logError('Unable to ask for a review', error));
        handleScreenTracking(previous, name);
        lastName.current = name;
      }),
  };
}

/** Start-up's screens until the app is loaded, then the app; a sign-out leads back to the first of them. */
export function RootNavigator() {
  const isLoaded = useIsLoaded();
  const report = useRouteReport();
  return (
    <NavigationContainer
      documentTitle={{ enabled: false }}
      onReady={report.onReady}
      onStateChange={report.onStateChange}
      ref={(navigator: NavigationContainerRef<ParamListBase> | null) =>
        NavigationService.setTopLevelNavigator(navigator as TopLevelNavigator | null)
      }
      theme={theme}
    >
      <RootStack.Navigator
        initialRouteName={RouteNames.ORVA_BOOTSTRAP}
        screenOptions={{ headerShown: false, animation: 'none', cardShadowEnabled: false, cardStyle }}
      >
        {isLoaded ? (
          <RootStack.Screen component={OrvaApp} name={RouteNames.ORVA_APP} />
        ) : (
          <>
            <RootStack.Screen component={BootstrapRoute} name={RouteNames.ORVA_BOOTSTRAP} />
            <RootStack.Screen component={LoadingRoute} name={RouteNames.ORVA_LOADING} />
            <RootStack.Screen component={StandaloneAuthStack} name={RouteNames.ORVA_STANDALONE_AUTH} />
          </>
        )}
        <RootStack.Screen
          component={PermissionsContainer}
          name={RouteNames.PERMISSIONS}
          options={{ title: translate('permissionsPriming.header') }}
        />
        <RootStack.Screen
          component={UnsupportedVersionScreen}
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

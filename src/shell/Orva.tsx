/*
 * Prepares the start and then builds the providers around the app's screens. Until prepareStart
 * has resolved, the splash screen stands alone, and neither the database provider nor the store's
 * provider is mounted. PersistGate then holds back what lies inside it until the stored state has
 * been restored.
 */
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { Provider } from 'react-redux';
import { PersistGate } from 'redux-persist/integration/react';
import AccessibilityButtons from '../components/AccessibilityButtons.component';
import { LocalDatabaseProvider } from '../database/LocalDatabaseProvider';
import { AppWindow } from '../host/AppWindow';
import { darkenStatusBarContent } from '../host/statusBar';
import { NotificationService } from '../notifications/NotificationService';
import { persistor, store } from '../store/store';
import { DatabaseNotice } from '../sync/DatabaseNotice.component';
import { ThemeContextProvider } from '../theme/ThemeContext';
import { BootstrapScreen } from './Bootstrap.screen';
import { ConnectedOrva } from './ConnectedOrva.component';
import { prepareStart } from './prepareStart';

/**
 * Kept outside the component, so that every render passes the same array. Pressing the button does
 * nothing.
 */
const automationButtons = [{ id: 'alert', onPress: () => {} }];

/** The outermost component. */
export default function Orva() {
  const [isReady, setIsReady] = useState(false);

  useEffect(() => {
    // The two calls below don't wait for this promise; they run at once, while the splash screen
    // is still up.
    void prepareStart().then(() => setIsReady(true));
    NotificationService.loadInitialNotification();
    darkenStatusBarContent();
  }, []);

  // Has to stay below the hooks, since React needs the same hooks to run at every render.
  if (!isReady) return <BootstrapScreen />;
  return (
    <LocalDatabaseProvider>
      <Provider store={store}>
        <PersistGate persistor={persistor}>
          <GestureHandlerRootView style={styles.fill}>
            <ThemeContextProvider>
              <AppWindow>
                <ConnectedOrva />
                <DatabaseNotice />
              </AppWindow>
            </ThemeContextProvider>
            <AccessibilityButtons buttons={automationButtons} />
          </GestureHandlerRootView>
        </PersistGate>
      </Provider>
    </LocalDatabaseProvider>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });

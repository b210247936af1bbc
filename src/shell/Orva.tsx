import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { Provider } from 'react-redux';
import { PersistGate } from 'redux-persist/integration/react';
import { ExperimentService } from '../analytics/experiments/ExperimentService';
import { logError } from '../analytics/logError';
import { Performance } from '../analytics/Performance';
import AccessibilityButtons from '../components/AccessibilityButtons.component';
import { LocalDatabaseProvider } from '../database/LocalDatabaseProvider';
import { loadFonts } from '../host/fonts';
import { darkenStatusBarContent } from '../host/statusBar';
import { NavigationService } from '../navigation/NavigationService';
import { persistor, store } from '../store/store';
import { DatabaseNotice } from '../sync/DatabaseNotice.component';
import { ThemeContextProvider } from '../theme/ThemeContext';
import { ConnectedOrva, type LaunchOptions } from './ConnectedOrva.component';
import { decideAhead } from './firstRoute';
import { laterServices } from './laterServices';

const EXPERIMENTS_LIMIT = 5000;

const automationButtons = [{ id: 'alert', onPress: () => {} }];

/** Waits for texts' faces and the experiments, but neither for long nor in vain: without them the built-in ones hold. */
function useIsReady(): boolean {
  const [isReady, setIsReady] = useState(false);
  useEffect(() => {
    const goOn = () => setIsReady(true);
    const limit = setTimeout(goOn, EXPERIMENTS_LIMIT);
    const experiments = ExperimentService.init().catch((error) =>
      logError('Unable to set up the experiments', error),
    );
    void Promise.allSettled([experiments, loadFonts()]).then(goOn);
    return () => clearTimeout(limit);
  }, []);
  return isReady;
}

/** The outermost component; the host hands it what launched the app. */
export default function Orva(launchOptions: LaunchOptions) {
  const isReady = useIsReady();

  useEffect(() => {
    NavigationService.connectTiming((name) => Performance.markScreenStart(name));
    decideAhead();
    laterServices.loadInitialNotification();
    darkenStatusBarContent();
  }, []);

  if (!isReady) return null;
  return (
    <LocalDatabaseProvider>
      <Provider store={store}>
        <PersistGate persistor={persistor}>
          <GestureHandlerRootView style={styles.fill}>
            <ThemeContextProvider>
              <ConnectedOrva launchOptions={launchOptions} />
              <DatabaseNotice />
            </ThemeContextProvider>
            <AccessibilityButtons buttons={automationButtons} />
          </GestureHandlerRootView>
        </PersistGate>
      </Provider>
    </LocalDatabaseProvider>
  );
}

// A card that slides in waits beside the screen: a phone's browser would zoom out to show it.
const styles = StyleSheet.create({ fill: { flex: 1, overflow: 'hidden' } });

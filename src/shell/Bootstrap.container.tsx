import { useEffect } from 'react';
import { hideStatusBar } from '../host/statusBar';
import { withFocus } from '../navigation/NavigationParameters.component';
import { NavigationService } from '../navigation/NavigationService';
import { dispatch } from '../state/access';
import { AppActions } from '../state/AppActions';
import { createHookFromSelector } from '../state/hooks';
import { logError } from '../utils/logError';
import { singleFlight } from '../utils/singleFlight';
import { AppService } from './AppService';
import { BootstrapScreen } from './Bootstrap.screen';
import { getFirstRoute } from './firstRoute';
import { laterServices } from './laterServices';

/** Leads on from the first route. Overlapping runs would spend one refresh token twice. */
const bootstrap = singleFlight(async (): Promise<void> => {
  const { isLoggedIn, route } = await getFirstRoute();
  NavigationService.navigate(route);
  if (isLoggedIn) laterServices.handleIntent();
  await laterServices.handleColdStartAction();
});

const useRehydrated = createHookFromSelector(({ _persist }) => _persist?.rehydrated ?? false);

/** The first route of every start, and the one that a sign-out leads back to. */
export function BootstrapContainer({ isNavFocused }: { isNavFocused: boolean }) {
  const isRehydrated = useRehydrated();

  useEffect(() => {
    hideStatusBar();
    AppService.stopAuthedServices();
    AppService.startNonAuthedServices();
    dispatch(AppActions.setLoaded(false));
  }, []);

  useEffect(() => {
    if (isRehydrated && isNavFocused) bootstrap().catch((error) => logError('Unable to start', error));
  }, [isRehydrated, isNavFocused]);

  return <BootstrapScreen />;
}

export const BootstrapRoute = withFocus(BootstrapContainer);

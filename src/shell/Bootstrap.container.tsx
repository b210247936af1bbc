import { useEffect } from 'react';
import { logError } from '../analytics/logError';
import { oneAtATime } from '../device/oneAtATime';
import { hideStatusBar } from '../host/statusBar';
import { withFocus } from '../navigation/NavigationParameters.component';
import { NavigationService } from '../navigation/NavigationService';
import { dispatch } from '../store/access';
import { AppActions } from '../store/AppActions';
import { createHookFromSelector } from '../store/hooks';
import { AppService } from './AppService';
import { BootstrapScreen } from './Bootstrap.screen';
import { getFirstRoute } from './firstRoute';
import { laterServices } from './laterServices';

/** Leads on from the first route. Overlapping runs would spend one refresh token twice. */
const bootstrap = oneAtATime(async (): Promise<void> => {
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

/*
 * Ends what a previous session left running and routes the user to the first screen. Mounting
 * stops the signed-in services, starts the others and marks the app as not loaded. Once the stored
 * state is back and the screen has focus, the first route is worked out and opened. Effects run in
 * the order they are written, so the stopping comes first even when both conditions already hold
 * at mount.
 */
import { useEffect } from 'react';
import { hideStatusBar } from '../host/statusBar';
import { withFocus } from '../navigation/NavigationParameters.component';
import { NavigationService } from '../navigation/NavigationService';
import { Modals } from '../navigation/routes';
import { QuickActions } from '../notifications/QuickActions';
import { dispatch } from '../state/access';
import { AppActions } from '../state/AppActions';
import { useAppSelector } from '../state/hooks';
import { logError } from '../utils/logError';
import { singleFlight } from '../utils/singleFlight';
import { AppService } from './AppService';
import { BootstrapScreen } from './Bootstrap.screen';
import { getFirstRoute } from './firstRoute';
import { resumeSignIn } from './resumeSignIn';

/** Routes on from bootstrap. Overlapping runs would use one refresh token twice. */
const bootstrap = singleFlight(async (): Promise<void> => {
  const route = await getFirstRoute();
  // For the account list, resumeSignIn has the last word on the route; other routes are used as
  // they are.
  NavigationService.navigate(route === Modals.ACCOUNT_LIST ? await resumeSignIn() : route);
  await QuickActions.handleColdStartAction();
});

interface Props {
  isNavFocused: boolean;
  rehydrated: boolean;
}

/** The first route of every start, and the one that a sign-out leads back to. */
export function BootstrapContainer({ isNavFocused, rehydrated }: Props) {
  useEffect(() => {
    hideStatusBar();
    AppService.stopAuthedServices();
    AppService.startNonAuthedServices();
    dispatch(AppActions.setLoaded(false));
  }, []);

  useEffect(() => {
    // Runs again when focus returns, as after a sign-out, and not when it is lost.
    if (rehydrated && isNavFocused) bootstrap().catch((error) => logError('Unable to start', error));
  }, [rehydrated, isNavFocused]);

  return <BootstrapScreen />;
}

export function ConnectedBootstrapContainer({ isNavFocused }: Pick<Props, 'isNavFocused'>) {
  const rehydrated = useAppSelector(({ _persist }) => _persist?.rehydrated ?? false);
  return <BootstrapContainer isNavFocused={isNavFocused} rehydrated={rehydrated} />;
}

export const BootstrapRoute = withFocus(ConnectedBootstrapContainer);

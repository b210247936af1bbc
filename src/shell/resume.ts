import { shouldPrimePermissions } from '../device/devicePermissionHelpers';
import { RouteNames } from '../navigation/routes';
import { dispatch, getState } from '../state/access';
import { AppActions } from '../state/AppActions';
import { logError } from '../utils/logError';
import { AppService } from './AppService';
import { appLaunchedE2E, getFirstRoute, hasLocalAccount } from './firstRoute';
import { laterServices } from './laterServices';
import { finishOpening, isSignUpUnfinished, showWhatsNew } from './openApp';
import { leaveApp } from './renewSession';
import { isCurrentVersionUnsupported } from './versionChecks';

/** Whether, by all that the phone remembers, bootstrap and loading would lead straight to the tabs. */
export async function canResume(): Promise<boolean> {
  const { isAwaitingAppointmentTypes, isLoggedIn } = getState().session;
  if (!isLoggedIn || !hasLocalAccount() || isSignUpUnfinished() || isAwaitingAppointmentTypes) return false;
  try {
    const obstacles = [shouldPrimePermissions(), isCurrentVersionUnsupported(), appLaunchedE2E()];
    return !(await Promise.all(obstacles)).includes(true);
  } catch (error) {
    logError('Unable to resume the session', error);
    return false;
  }
}

/** Makes the tabs the first screen. Not yet "loaded": that carries out a waiting link, which takes a navigator. */
export function beginResuming(): void {
  AppService.startNonAuthedServices();
  dispatch(AppActions.setResuming());
}

/** Behind the open tabs the service is asked what bootstrap asks, and they close again if it objects. */
async function confirmSession(): Promise<void> {
  const { renewal, route } = await getFirstRoute();
  const { isLoggedIn, isLoggingOut } = getState().session;
  // Going on would register the device for push messages again, right behind its removal.
  if (!isLoggedIn || isLoggingOut) return;
  if (route !== RouteNames.ORVA_LOADING) return leaveApp(renewal);
  if (renewal === 'renewed') AppService.startAuthedServices();
  finishOpening();
  showWhatsNew();
}

/** Once the tabs are drawn. */
export async function finishResuming(): Promise<void> {
  dispatch(AppActions.setLoaded(true));
  await Promise.all([confirmSession(), laterServices.handleColdStartAction()]);
}

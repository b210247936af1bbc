/*
 * Keeps a signed-in user on a progress screen until the account's data allow the app to open.
 * LoadingScreen calls tick repeatedly, and a tick reports a failed load, opens the app or waits.
 * On mount, an unfinished sign-up is signed out, while feature flags that are already there open
 * the app at once; another effect starts the signed-in services. The texts advance on their own
 * timer and on provisioning events. ConnectedLoadingContainer feeds all this from the store and
 * looks for the sign-up's milestone whenever its progress changes.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { showAlert } from '../host/alert';
import { hideStatusBar, showStatusBar } from '../host/statusBar';
import { translate } from '../i18n/translate';
import { routeParams, withFocus } from '../navigation/NavigationParameters.component';
import type { ParamsOf } from '../navigation/routeParams';
import type { RouteNames } from '../navigation/routes';
import { dispatch, getState } from '../state/access';
import { AppActions } from '../state/AppActions';
import { useIsLoaded } from '../state/appHooks';
import { useAppSelector } from '../state/hooks';
import { SessionActions } from '../state/SessionActions';
import { logError } from '../utils/logError';
import { useHasElapsed, useInterval } from '../utils/timerHooks';
import { AppService } from './AppService';
import { LoadingScreen } from './Loading.screen';
import { findMilestone, isSignUpUnfinished, openApp, showWhatsNew } from './openApp';

/**
 * After this, missing feature flags or an unknown sign-up step no longer hold the user back.
 * Missing account details still do.
 */
const WAIT_LIMIT_MS = 30_000;
const TEXT_INTERVAL_MS = 3000;

type RouteProps = ParamsOf<typeof RouteNames.ORVA_LOADING> & { isNavFocused: boolean };

interface Props extends RouteProps {
  isAppLoaded: boolean;
  hasToken: boolean;
  hasFeatureFlags: boolean;
  provisioningEventType: unknown;
}

/**
 * The empty default marks the end of the texts: showNextText stops at an index that gives an empty
 * string.
 */
const textAt = (type: Props['type'], index: number, email?: string): string =>
  type ? translate(`loadingScreen.${type}.${index}`, { defaultValue: '', email }) : '';

/**
 * Reads the store directly, so a tick judges the state of that moment and not that of the last
 * render.
 */
function hasFailedToLoad(): boolean {
  const { accountDetails, session } = getState();
  // With a stored phone account the app works although its reload failed.
  const lacksPhoneAccount = session.phoneAccountError?.length && !session.phoneAccount;
  return Boolean(accountDetails.errors?.length || lacksPhoneAccount);
}

const askToSignInAgain = () =>
  showAlert(
    translate('login.unsuccessful'),
    translate('login.errorLoadingAccount'),
    [{ text: translate('ok'), onPress: () => dispatch(SessionActions.logout()) }],
    { cancelable: false },
  );

/** Shown to a signed-in user until the account has loaded. */
export function LoadingContainer(props: Props) {
  const { type, email, shouldShowWhatsNew = true, isNavFocused, hasToken, hasFeatureFlags } = props;
  const { isAppLoaded, provisioningEventType: eventType } = props;
  const hasTimedOut = useHasElapsed(WAIT_LIMIT_MS);
  const [textIndex, setTextIndex] = useState(0);
  // Stays set once the alert is up. Later ticks then return early, so the alert isn't repeated and
  // the app doesn't open beneath it, even if the details arrive after all.
  const hasShownFailure = useRef(false);

  const goOn = () => openApp(hasTimedOut).catch((error) => logError('Unable to open the app', error));

  const tick = () => {
    // Another screen may cover this one: the permissions, or a step of the sign-up.
    if (!isNavFocused || hasShownFailure.current) return;
    // Comes before the check for opening, so a failure wins even when details and flags are there.
    if (hasFailedToLoad()) {
      hasShownFailure.current = true;
      askToSignInAgain();
    } else if ((hasFeatureFlags || hasTimedOut) && getState().accountDetails.details) {
      // An unfinished sign-up's next step is unknown until the phone account has loaded.
      const isStepUnknown = isSignUpUnfinished() && getState().app.onboardingMilestone === 'none';
      // Ticks go on until the app counts as loaded, so openApp can be called more than once.
      if (!isStepUnknown || hasTimedOut) void goOn();
    }
  };

  const showNextText = () => {
    // Without a next text the index stays, and the last text remains on screen.
    if (textAt(type, textIndex + 1, email)) setTextIndex(textIndex + 1);
  };
  useInterval(showNextText, TEXT_INTERVAL_MS);
  // Lets the effect on provisioning events use the current index and type without running again
  // when they change.
  const advanceText = useEffectEvent(showNextText);

  const start = useEffectEvent(() => {
    hideStatusBar();
    if (isSignUpUnfinished()) {
      // An unfinished sign-up never resumes from stored data alone.
      dispatch(SessionActions.logout());
      // With the milestone at 'none', tick holds an unfinished sign-up until the milestone is
      // known or the time limit has passed.
      dispatch(AppActions.setOnboardingMilestone('none'));
    } else if (hasFeatureFlags) {
      // Saves the wait for the first tick, which comes a second after mounting.
      void goOn();
    }
  });
  const end = useEffectEvent(() => {
    showStatusBar();
    if (shouldShowWhatsNew) showWhatsNew();
  });

  // After the permissions screen the signed-in services are already running.
  const [areStarted] = useState(hasToken && type === 'post-ftu');
  // Also covers a token that arrives after mounting. The value of areStarted is fixed at the first
  // render, so a later change of type has no effect on it.
  useEffect(() => {
    if (hasToken && !areStarted) AppService.startAuthedServices();
  }, [hasToken, areStarted]);

  useEffect(() => {
    start();
    return () => end();
  }, []);

  // Starts with the event at mounting, so the effect's first run doesn't skip the first text.
  const previousEvent = useRef(eventType);
  useEffect(() => {
    if (eventType !== previousEvent.current) advanceText();
    previousEvent.current = eventType;
  }, [eventType]);

  return (
    <LoadingScreen isLoaded={isAppLoaded} onAnimationFrameEnd={tick} text={textAt(type, textIndex, email)} />
  );
}

/**
 * Joined to one string, the four values compare by content; a selector that returned a new array
 * would seem changed after every action.
 */
export function ConnectedLoadingContainer(props: RouteProps) {
  // Changes whenever the account may have new data about an unfinished sign-up.
  const signUpProgress = useAppSelector(({ app, session }) =>
    [app.onboardingMilestone, app.isProvisioned, session.phoneAccountLoaded, session.token].join(),
  );
  useEffect(() => findMilestone(), [signUpProgress]);

  return (
    <LoadingContainer
      {...props}
      hasFeatureFlags={useAppSelector(({ accountDetails }) => Boolean(accountDetails.featureFlags?.length))}
      hasToken={useAppSelector(({ session }) => Boolean(session.token && session.account))}
      isAppLoaded={useIsLoaded()}
      provisioningEventType={useAppSelector(({ app }) => app.provisioning.eventType)}
    />
  );
}

export const LoadingRoute = routeParams(withFocus(ConnectedLoadingContainer));

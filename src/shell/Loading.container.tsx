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
import { createHookFromSelector } from '../state/hooks';
import { SessionActions } from '../state/SessionActions';
import { logError } from '../utils/logError';
import { AppService } from './AppService';
import { LoadingScreen } from './Loading.screen';
import { findMilestone, isSignUpUnfinished, openApp, showWhatsNew } from './openApp';

const WAIT_LIMIT = 30_000;
const TEXT_INTERVAL = 3000;

type Props = ParamsOf<typeof RouteNames.ORVA_LOADING> & { isNavFocused: boolean };

const useHasToken = createHookFromSelector(({ session }) => Boolean(session.token));
const useHasFeatureFlags = createHookFromSelector(({ accountDetails }) =>
  Boolean(accountDetails.featureFlags?.length),
);
const useEventType = createHookFromSelector(({ app }) => app.provisioning.eventType);
/** Changes whenever the account may tell more about an unfinished sign-up. */
const useSignUpNews = createHookFromSelector(({ app, session }) =>
  [app.onboardingMilestone, app.isProvisioned, session.phoneAccountLoaded, session.token].join(),
);

const textAt = (type: Props['type'], index: number, email?: string): string =>
  type ? translate(`loadingScreen.${type}.${index}`, { defaultValue: '', email }) : '';

function hasFailedToLoad(): boolean {
  const { accountDetails, session } = getState();
  return Boolean(accountDetails.errors?.length || session.phoneAccountError?.length);
}

const askToSignInAgain = () =>
  showAlert(
    translate('login.unsuccessful'),
    translate('login.errorLoadingAccount'),
    [{ text: translate('ok'), onPress: () => dispatch(SessionActions.logout()) }],
    { cancelable: false },
  );

/** Stands between a known user and the tabs until the account is there. */
export function LoadingContainer({ type, email, shouldShowWhatsNew = true, isNavFocused }: Props) {
  const isLoaded = useIsLoaded();
  const hasToken = useHasToken();
  const hasFeatureFlags = useHasFeatureFlags();
  const eventType = useEventType();
  const signUpNews = useSignUpNews();
  const [textIndex, setTextIndex] = useState(0);
  const progress = useRef({ hasTimedOut: false, hasShownFailure: false });

  const goOn = () =>
    openApp(progress.current.hasTimedOut).catch((error) => logError('Unable to open the app', error));

  const tick = () => {
    // Another screen may cover this one: the permissions, or a step of the sign-up.
    if (!isNavFocused) return;
    if (hasFailedToLoad()) {
      if (!progress.current.hasShownFailure) askToSignInAgain();
      progress.current.hasShownFailure = true;
    } else if ((hasFeatureFlags || progress.current.hasTimedOut) && getState().accountDetails.details) {
      void goOn();
    }
  };

  const advanceText = useEffectEvent(() => {
    if (textAt(type, textIndex + 1, email)) setTextIndex(textIndex + 1);
  });

  const start = useEffectEvent(() => {
    hideStatusBar();
    if (isSignUpUnfinished()) {
      // An unfinished sign-up is never taken up from what the device remembers.
      dispatch(SessionActions.logout());
      dispatch(AppActions.setOnboardingMilestone('none'));
    } else if (hasFeatureFlags) {
      void goOn();
    }
  });
  const end = useEffectEvent(() => {
    showStatusBar();
    if (shouldShowWhatsNew) showWhatsNew();
  });

  // After the permissions they run already, unless the token comes only now.
  const [areStarted] = useState(hasToken && type === 'post-ftu');
  useEffect(() => {
    if (hasToken && !areStarted) AppService.startAuthedServices();
  }, [hasToken, areStarted]);

  useEffect(() => {
    start();
    const state = progress.current;
    const limit = setTimeout(() => {
      state.hasTimedOut = true;
    }, WAIT_LIMIT);
    const texts = setInterval(() => advanceText(), TEXT_INTERVAL);
    return () => {
      clearTimeout(limit);
      clearInterval(texts);
      end();
    };
  }, []);

  const previousEvent = useRef(eventType);
  useEffect(() => {
    if (eventType !== previousEvent.current) advanceText();
    previousEvent.current = eventType;
  }, [eventType]);

  useEffect(() => findMilestone(), [signUpNews]);

  return (
    <LoadingScreen isLoaded={isLoaded} onAnimationFrameEnd={tick} text={textAt(type, textIndex, email)} />
  );
}

export const LoadingRoute = routeParams(withFocus(LoadingContainer));

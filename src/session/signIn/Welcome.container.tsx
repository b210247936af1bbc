/*
 * Connects the welcome screen to navigation and analytics. Either choice is tracked with the
 * welcome screen as its source and then opens the e-mail form in the chosen mode, while the phone
 * account check decides whether sign-up is enabled.
 */
import { useEffect } from 'react';
import { Analytics } from '../../analytics/Analytics';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import { isPhoneAccountAllowed } from '../../flags/lineChecks';
import { showStatusBar } from '../../host/statusBar';
import { NavigationShortcuts } from '../../navigation/NavigationShortcuts';
import { ControlWelcome } from './ControlWelcome.screen';

function handleLoginOrSignup(isSigningUp: boolean): void {
  Analytics.trackClick(isSigningUp ? AnalyticsEvents.SIGN_UP : AnalyticsEvents.LOG_IN, {
    source: AnalyticsEvents.WELCOME_SCREEN,
  });
  NavigationShortcuts.showSigningScreen({ isSigningUp });
}

export function WelcomeContainer() {
  useEffect(showStatusBar);
  return (
    <ControlWelcome handleLoginOrSignup={handleLoginOrSignup} isSignupEnabled={isPhoneAccountAllowed()} />
  );
}

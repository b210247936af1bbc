/*
 * Supplies the settings hub with the user for its header, with flags for what it may show and with
 * its two lists of options. The result of useHeaderUser has the shape that useSettings takes and
 * passes on to the header, and the isDevToolsEnabled that useSettings returns is also an input of
 * useOptions. useOptions adds a caller ID check that answers later, so the lists are first built
 * without its result.
 */
import { useEffect, useState } from 'react';
import { FeatureFlags } from '../flags/featureFlags';
import { isOrvaPhoneSetUp } from '../flags/lineChecks';
import { getPlatformConfiguration } from '../flags/platformConfigurations';
import { useIsFeatureFlagEnabled } from '../flags/useIsFeatureFlagEnabled';
import { checkCallerIdEnabled, isGreetingHintOpen } from '../navigation/moreBadge';
import { useHeaderActions } from '../navigation/useHeaderActions';
import { notificationPreferencesActions } from '../notifications/preferences/notificationPreferencesActions';
import { useCurrentUser } from '../session/sessionHooks';
import { dispatch } from '../state/access';
import { createHookFromSelector, useAppSelector } from '../state/hooks';
import type { CurrentUser } from '../state/sessionTypes';
import { getLowerOptions, getMainOptions, type SettingsOption } from './settingsOptions';

export const useIsOrvaPhoneSetUp = createHookFromSelector(() => isOrvaPhoneSetUp());

interface HeaderUser {
  currentUser: CurrentUser;
  oblVanityName?: string;
  orvaPhoneNumber?: string;
}

/** The user and line that the settings header shows. */
export const useHeaderUser = (): HeaderUser => ({
  currentUser: useCurrentUser(),
  oblVanityName: useAppSelector(({ session }) => session.phoneAccount?.vanityName ?? undefined),
  orvaPhoneNumber: useAppSelector(({ session }) => session.phoneAccount?.phoneNumber ?? undefined),
});

/** Publishes the user to the header, and returns what the hub may show. */
export function useSettings({ currentUser, oblVanityName, orvaPhoneNumber }: HeaderUser) {
  useHeaderActions({ currentUser, oblVanityName, orvaPhoneNumber });
  // The void makes the callback return undefined; React would otherwise take the result of
  // dispatch for a clean-up function.
  useEffect(() => void dispatch(notificationPreferencesActions.fetchPreferences()), []);
  return {
    isCommunicationsEnabled: getPlatformConfiguration('obl'),
    isDevToolsEnabled: useIsFeatureFlagEnabled(FeatureFlags.DEV_TOOLS_ENABLED),
  };
}

interface OptionsInput {
  isDevToolsEnabled: boolean;
  isMobileOrFreemium: boolean;
  logout: () => void;
  setFtuAlert: (alert: string) => void;
  ftuAlerts: Record<string, boolean>;
  voicemailGreetings?: readonly unknown[];
}

/** The two lists of the hub, as the account and the device are now. */
export function useOptions(input: OptionsInput): Record<'upperOptions' | 'bottomOptions', SettingsOption[]> {
  // What remains in lower, the account kind and the two callbacks, goes to the bottom list
  // unchanged.
  const { ftuAlerts, isDevToolsEnabled, voicemailGreetings = [], ...lower } = input;
  const isObl = useIsOrvaPhoneSetUp();
  // False until the check has answered, so the business line starts out badged.
  const [isCallerIdEnabled, setIsCallerIdEnabled] = useState(false);

  useEffect(() => {
    // Belongs to one run of the effect. When isObl changes or the hub unmounts, the clean-up turns
    // it off, so a late answer of an earlier check can't overwrite a newer one.
    let isCurrent = true;
    void checkCallerIdEnabled().then((isEnabled) => {
      if (isCurrent) setIsCallerIdEnabled(isEnabled);
    });
    return () => {
      isCurrent = false;
    };
  }, [isObl]);

  // The badge goes away only with caller ID enabled and no greeting hint open: true and false give
  // false. While caller ID is off the hint isn't even looked up.
  const isBusinessLineBadged = !isCallerIdEnabled || isGreetingHintOpen(voicemailGreetings, ftuAlerts);
  return {
    upperOptions: getMainOptions({ isDevToolsEnabled, isBusinessLineBadged }),
    bottomOptions: getLowerOptions({ ...lower, desktopAccess: ftuAlerts.desktopAccess }),
  };
}

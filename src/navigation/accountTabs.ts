import { FeatureFlags, isFeatureFlagEnabled, isMobileEdition } from '../flags/featureFlags';
import { isPhoneAccountAllowed } from '../flags/lineChecks';
import { getState } from '../state/access';
import { Tabs, type TabName } from './routes';

/** The tab that opens first: a link into the contacts wins over the conversations. */
export function getInitialRouteName(deepLinkUrl?: string | null): TabName {
  if (deepLinkUrl?.includes('contacts')) return Tabs.CONTACTS;
  return isPhoneAccountAllowed() ? Tabs.COMMUNICATION : Tabs.CONTACTS;
}

/** The third tab depends on the edition, and may be absent. */
function editionTab(isAppointmentsEnabled: boolean): TabName | null {
  if (isMobileEdition(getState())) return Tabs.DIALER;
  if (isFeatureFlagEnabled(getState(), FeatureFlags.PIPELINES_WEBVIEW)) return Tabs.PIPELINES;
  return isAppointmentsEnabled ? Tabs.APPOINTMENTS : null;
}

export function getTabs(isAppointmentsEnabled: boolean): TabName[] {
  const tabs = [
    isPhoneAccountAllowed() ? Tabs.COMMUNICATION : null,
    Tabs.CONTACTS,
    editionTab(isAppointmentsEnabled),
    Tabs.TASKS,
    isFeatureFlagEnabled(getState(), FeatureFlags.BOTTOMNAV_NEW) ? Tabs.NEWNAVMORE : Tabs.MORE,
  ];
  return tabs.filter((tab) => tab !== null);
}

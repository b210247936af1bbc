/*
 * Lets the user choose which system prompts will follow before they appear. On mount it reads the
 * permissions that were not requested yet, and those with an entry in `prompts` become rows. The
 * toggles change local state and report a click, nothing more. Continuing asks for the wanted
 * permissions, marks the step as done in the session and then leaves for the previous screen or
 * the loading route.
 */
import { useEffect, useState } from 'react';
import { Keyboard } from 'react-native';
import { Analytics } from '../analytics/Analytics';
import { AnalyticsEvents } from '../analytics/AnalyticsEvents';
import { eventName } from '../analytics/eventName';
import { isIOS } from '../device/appInfo';
import {
  getUnrequestedPermissions,
  requestMultiplePermissions,
  requestNotificationPermission,
  type PermissionKind,
} from '../device/devicePermissionHelpers';
import { getPlatformConfiguration } from '../flags/platformConfigurations';
import { translate } from '../i18n/translate';
import { NavigationService } from '../navigation/NavigationService';
import { RouteNames } from '../navigation/routes';
import { dispatch, getState } from '../state/access';
import { SessionActions } from '../state/SessionActions';
import { logError } from '../utils/logError';
import { PermissionsScreen, type PermissionRow } from './Permissions.screen';

const { CONTACT_PERMISSION_PROMPT, DISABLE, ENABLE, NOTIFICATION_PERMISSION_PROMPT, PERMISSIONS_PAGE } =
  AnalyticsEvents;

/**
 * The keys decide which permissions get a row and are also part of the translation keys, so a new
 * kind needs its texts and a start value in `wanted` as well.
 */
const prompts = { contacts: CONTACT_PERMISSION_PROMPT, notification: NOTIFICATION_PERMISSION_PROMPT };
type Explained = keyof typeof prompts;

/** Explains the system's permission prompts before they come. */
export function PermissionsContainer() {
  const [unrequestedPermissions, setUnrequestedPermissions] = useState<PermissionKind[]>([]);
  // These values hold even for a kind that gets no row: if contacts were requested earlier,
  // `wanted.contacts` stays true and continuing still passes the contact permissions on.
  const [wanted, setWanted] = useState<Record<Explained, boolean>>({ contacts: true, notification: isIOS() });

  useEffect(() => {
    getUnrequestedPermissions().then(setUnrequestedPermissions, (error) =>
      logError('Unable to read the permissions', error),
    );
    // A keyboard that opens while this screen is mounted is closed at once. The listener is not
    // tied to this screen's views, so unmounting has to remove it.
    const subscription = Keyboard.addListener('keyboardDidShow', () => Keyboard.dismiss());
    return () => subscription.remove();
  }, []);

  const toggle = (kind: Explained) => (isWanted: boolean) => {
    setWanted({ ...wanted, [kind]: isWanted });
    Analytics.trackClick(eventName(PERMISSIONS_PAGE, prompts[kind], isWanted ? ENABLE : DISABLE));
  };

  const rows: PermissionRow[] = unrequestedPermissions
    .filter((kind) => kind in prompts)
    .map((kind) => kind as Explained)
    .map((kind) => ({
      title: translate(`permissionsPriming.${kind}`),
      description: translate(`permissionsPriming.${kind}Description`),
      iconName: kind === 'contacts' ? 'add_contact_filled' : 'notifications_tabbar_active',
      hasBadge: kind === 'notification',
      enabled: wanted[kind],
      onChange: toggle(kind),
    }));

  // Each request is awaited before the next step. If one rejects, the permissions are not marked
  // as primed and no navigation follows, so the user stays here and can press again.
  const handleContinue = async () => {
    if (wanted.notification) await requestNotificationPermission();
    // The push registration after loading must not ask what was just declined.
    else dispatch(SessionActions.skipPermissionPrompt(true));
    await requestMultiplePermissions(wanted.contacts ? ['READ_CONTACTS', 'WRITE_CONTACTS'] : []);
    dispatch(SessionActions.setPermissionsPrimed());
    // Opened from the developer tools: the loading route no longer exists.
    if (getState().app.isLoaded) return NavigationService.back();
    NavigationService.navigate(RouteNames.ORVA_LOADING, {
      shouldShowWhatsNew: getPlatformConfiguration('whatsNew'),
      type: 'post-ftu',
    });
  };

  return (
    <PermissionsScreen
      onContinue={() =>
        void handleContinue().catch((error) => logError('Unable to ask for permissions', error))
      }
      rows={rows}
    />
  );
}

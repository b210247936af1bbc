/*
 * Opens the overflow menus of the appointments screens as bottom sheets. Both exported functions
 * go through `showMenu`, which puts the caller's own entries above two shared ones, for managing
 * types and for support. Managing types leaves the app, so it first asks in an alert and then
 * opens the web page.
 */
import { Analytics } from '../analytics/Analytics';
import { AnalyticsEvents } from '../analytics/AnalyticsEvents';
import { eventName } from '../analytics/eventName';
import { getCurrentEnvDomain } from '../api/environments';
import { getWebAppQuery } from '../api/webAppQuery';
import { BottomSheetService, type SubmenuCategory } from '../components/overlays/BottomSheetService';
import { openUrl } from '../device/openUrl';
import { showAlert } from '../host/alert';
import { translate } from '../i18n/translate';
import { NavigationShortcuts } from '../navigation/NavigationShortcuts';
import { dispatch } from '../state/access';
import { AppointmentsActions } from './AppointmentsActions';

const ICON_SIZE = 17;

/**
 * The click is tracked at once, without waiting for the query, so it is counted even when the page
 * does not open.
 */
function openTypesPage(): void {
  // The alert has told the user. The error is not logged: its message quotes the address, and so the access token.
  getWebAppQuery()
    .then((query) => openUrl(`https://${getCurrentEnvDomain()}/appointments?${query}`))
    .catch(() => undefined);
  Analytics.trackClick(eventName(AnalyticsEvents.MANAGE_APPOINTMENT_TYPES, AnalyticsEvents.EXTERNAL));
}

const showManageDialog = () =>
  showAlert(
    translate('appointments.manageDialog.title'),
    translate('appointments.manageDialog.description'),
    [
      { text: translate('appointments.manageDialog.openOrva'), onPress: openTypesPage },
      { text: translate('cancel'), style: 'cancel' },
    ],
  );

/**
 * Labels are translated on each call, so they follow the language in use when the menu opens.
 */
function showMenu(first: SubmenuCategory[], topBarType?: 'options'): void {
  const categories: SubmenuCategory[] = [
    ...first,
    {
      label: translate('appointments.addOrEditTypes'),
      value: 'manageTypes',
      iconName: 'external_link',
      iconSize: ICON_SIZE,
      action: showManageDialog,
      trackId: AnalyticsEvents.MANAGE_APPOINTMENT_TYPES,
    },
    {
      label: translate('moreScreen.learningSupport'),
      value: 'learningSupport',
      iconName: 'help-circle',
      iconSize: ICON_SIZE,
      action: NavigationShortcuts.showLearnSupportScreen,
      trackId: AnalyticsEvents.LEARNING_AND_SUPPORT,
    },
  ];
  const trackMeta = { source: AnalyticsEvents.APPOINTMENTS_OVERFLOW };
  // `trackMeta` comes last in the spread, so it would replace one that a caller's entry brought
  // along.
  const items = categories.map((category) => ({ category: { ...category, trackMeta } }));
  BottomSheetService.showBottomSheet({ actionSheetSubmenu: { items, topBarType } });
}

export const showInviteMenu = (): void => showMenu([]);

export const showScheduleMenu = (): void =>
  showMenu(
    [
      {
        label: translate('refresh'),
        value: 'refresh',
        iconName: 'refresh',
        iconSize: ICON_SIZE,
        // `true` is the force flag, which `listAppointmentsSaga` passes on so that the list is not
        // answered from the cache.
        action: () => dispatch(AppointmentsActions.list(true)),
        trackId: `${AnalyticsEvents.REFRESH} ${AnalyticsEvents.APPOINTMENTS}`,
      },
    ],
    'options',
  );

/*
 * Builds the rows of the About screen from the session and the app version, and leaves the drawing
 * to AboutScreen. Legal rows open a web page, and the deletion row navigates within the app. The
 * line and the admin role decide which rows exist.
 */
import { AnalyticsEvents } from '../analytics/AnalyticsEvents';
import { getVersion } from '../device/appInfo';
import { openUrl } from '../host/linking';
import { translate, type TextKey } from '../i18n/translate';
import { NavigationShortcuts } from '../navigation/NavigationShortcuts';
import { TERMS_URL, TermsType } from '../session/legalTerms';
import { useIsAdmin } from '../session/sessionHooks';
import { getOpenAccountId } from '../session/sessionSelectors';
import { useAppSelector } from '../state/hooks';
import { logError } from '../utils/logError';
import { AboutScreen, type AboutRow } from './About.screen';
import { useIsOrvaPhoneSetUp } from './useSettings';

/**
 * Returns the press handler instead of opening the page at once. A failure to open is logged, and
 * the user sees no message from here.
 */
const openPage = (type: TermsType) => (): void => {
  openUrl(TERMS_URL[type]).catch((error) => logError('Unable to open the terms', error));
};

const legalRow = (label: TextKey, type: TermsType): AboutRow => ({
  label: translate(label),
  action: openPage(type),
  isMenu: true,
  trackId: AnalyticsEvents.TOS,
  trackMeta: { source: AnalyticsEvents.ABOUT, type },
});

/** Which account and version this is, and the legal pages. */
export function AboutContainer() {
  // The selector hook sits inside the literal but runs on every render, as React requires; don't
  // move it behind a condition. An empty account id shows as unknown too.
  const infoItems: AboutRow[] = [
    {
      label: translate('appId'),
      description: useAppSelector((state) => getOpenAccountId(state) || translate('unknown')),
    },
    { label: translate('version'), description: getVersion() },
  ];
  // The hook in the condition is itself called unconditionally; only the row depends on its
  // result.
  const menuItems = [
    legalRow('moreScreen.privacyPolicy', TermsType.PRIVACY_POLICY),
    legalRow('moreScreen.termsOfUse', TermsType.ORVA_TOU),
    ...(useIsOrvaPhoneSetUp() ? [legalRow('moreScreen.oblTerms', TermsType.OBL_TOS)] : []),
  ];
  const deletion = {
    label: translate('moreScreen.deleteAccount'),
    action: NavigationShortcuts.showDeleteAppScreen,
    isMenu: true,
  };
  // Undefined, rather than an empty array, also makes the screen leave out the divider above this
  // section.
  const accountItems = useIsAdmin() ? [deletion] : undefined;
  return <AboutScreen options={{ accountItems, infoItems, menuItems }} />;
}

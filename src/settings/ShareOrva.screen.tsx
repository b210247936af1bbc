/*
 * Offers three ways to recommend the app: the system's share sheet, a text message and an email.
 * Each button runs one handler, which fills in the translated text and the store link. The text
 * and email handlers open a screen of the app with the message prepared, so nothing is sent from
 * here.
 */
import { StyleSheet } from 'react-native';
import { Analytics } from '../analytics/Analytics';
import { AnalyticsEvents } from '../analytics/AnalyticsEvents';
import Button from '../components/Button.component';
import type { IconName } from '../components/iconGlyphMap';
import { Logo } from '../components/Logo.component';
import Page from '../components/Page.component';
import { settings } from '../config/settings';
import { isIOS } from '../device/appInfo';
import { shareText } from '../host/share';
import { translate } from '../i18n/translate';
import { NavigationShortcuts } from '../navigation/NavigationShortcuts';
import { BalloonPicture } from '../static/images/settingsPictures';
import { spacing } from '../theme/DesignSystem';
import { Typography } from '../theme/Typography';
import { logError } from '../utils/logError';
import { useIsOrvaPhoneSetUp } from './useSettings';

const { EMAIL, EXTERNAL, NEW_EMAIL, NEW_MESSAGE, SHARE_ORVA, SHARE_ORVA_PAGE, SMS } = AnalyticsEvents;

/**
 * A function rather than a constant, so that the text is translated when it is used and not when
 * the module loads.
 */
const getMessage = () => translate('moreScreen.shareOrvaMessage', { url: settings.storeLink });

/**
 * The link travels as a separate url, so this path has its own message text instead of getMessage,
 * which places the link inside the text.
 */
function shareWith(): void {
  const message = translate('moreScreen.shareNativeMessage');
  shareText({ message, subject: translate('moreScreen.shareSubject'), url: settings.storeLink }).catch(
    (error) => logError('Unable to share the app', error),
  );
}

/**
 * A null contactId together with isNewConversation opens a conversation without a recipient, whom
 * the user still has to choose. The click is tracked in addition to the tracking data on the
 * button itself.
 */
function shareByText(): void {
  NavigationShortcuts.showConversation({ contactId: null, isNewConversation: true, message: getMessage() });
  Analytics.trackClick(NEW_MESSAGE, { source: SHARE_ORVA });
}

/**
 * The body is the same message as for a text, and the subject is the one that the share sheet
 * gets.
 */
function shareByEmail(): void {
  NavigationShortcuts.showEmailModal({ body: getMessage(), subject: translate('moreScreen.shareSubject') });
  Analytics.trackClick(NEW_EMAIL, { source: SHARE_ORVA });
}

interface ShareOption {
  option: 'email' | 'other' | 'text';
  icon: IconName;
  /**
   * Tells the buttons apart in analytics, as they share one trackId and one source.
   */
  via: string;
  action: () => void;
}

/**
 * The option is part of the translation key, so 'text' looks up moreScreen.shareOption.text, and a
 * new option needs a text of its own. It also sets the look: 'other' is the filled main button,
 * the rest are outlined.
 */
const ShareButton = ({ option, icon, via, action }: ShareOption) => (
  <Button
    iconLeft
    iconName={icon}
    onPress={action}
    outline={option !== 'other'}
    secondary={option !== 'other'}
    style={styles.button}
    text={translate(`moreScreen.shareOption.${option}`)}
    trackId={SHARE_ORVA}
    trackMeta={{ source: SHARE_ORVA_PAGE, via }}
    verticalMargin={0}
  />
);

/** Recommends the app to somebody else. */
export function ShareOrvaScreen() {
  // Without a phone line there is nothing to send a text from, so that button is left out; the
  // other two remain.
  const hasLine = useIsOrvaPhoneSetUp();
  return (
    <Page contentContainerStyle={styles.page} isScrollView>
      <BalloonPicture />
      <Typography.header2Alt accessibilityRole="header" center>
        {translate('moreScreen.referTitle')}
      </Typography.header2Alt>
      <Typography.body1 center type="subtle">
        {translate('moreScreen.referDescription')}
      </Typography.body1>
      <ShareButton
        action={shareWith}
        icon={isIOS() ? 'share_ios' : 'share_android'}
        option="other"
        via={EXTERNAL}
      />
      {hasLine && <ShareButton action={shareByText} icon="messages_bubble" option="text" via={SMS} />}
      <ShareButton action={shareByEmail} icon="email" option="email" via={EMAIL} />
      <Logo size={48} />
    </Page>
  );
}

/**
 * The page centers its children, which would shrink the buttons to their text; alignSelf stretches
 * them to the full width again. paddingBottom takes precedence over padding at the lower edge.
 */
const styles = StyleSheet.create({
  page: { alignItems: 'center', gap: spacing.s3, padding: spacing.s4, paddingBottom: 120 },
  button: { alignSelf: 'stretch' },
});

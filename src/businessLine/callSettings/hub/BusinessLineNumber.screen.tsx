/*
 * Displays the number of the business line with a button to share it, a row to change it and links
 * to related settings. What the change row does depends on two facts: whether the user may change
 * the number, and whether there is a number yet. Permission is checked first, so a user without it
 * gets an explanation in either case. Both dialogs are plain functions outside the component, as
 * they need nothing from its state.
 */
import { AnalyticsEvents } from '../../../analytics/AnalyticsEvents';
import { FullStoryClasses } from '../../../analytics/FullStoryService';
import Button from '../../../components/Button.component';
import ListItem from '../../../components/listItem/ListItem.component';
import { TrailingChevron } from '../../../components/listItem/ListItemParts';
import Page from '../../../components/Page.component';
import SectionDivider from '../../../components/SectionDivider.component';
import { openHelpPage } from '../../../device/openHelpPage';
import { formatAmericanVanityNumber, formatPhoneNumber } from '../../../formatting/phoneNumbers';
import { showAlert } from '../../../host/alert';
import { translate } from '../../../i18n/translate';
import { NavigationShortcuts } from '../../../navigation/NavigationShortcuts';
import { useCurrentUser } from '../../../session/sessionHooks';
import { colors } from '../../../theme/palette';
import { shareOrvaBusinessLine } from '../../card/shareOrvaBusinessLine';
import { chooseNewNumber } from '../../number/chooseNewNumber';
import { useCanChangeNumber, usePhoneAccount } from '../../phoneAccountSelectors';
import { Shortcuts } from '../settingsParts';

/**
 * Prefix of the translation keys for most texts here. Keys without it, such as `cancel`, are
 * shared with other screens.
 */
const TEXTS = 'settingsBusinessLine.number';

/**
 * Asks before leaving for the number search. Nothing is changed by the dialog itself: one button
 * navigates and the other cancels.
 */
const explainChange = () =>
  showAlert(
    translate(`${TEXTS}.changeNumberDialog.title`),
    translate(`${TEXTS}.changeNumberDialog.description`),
    [
      {
        text: translate(`${TEXTS}.changeNumberDialog.findNewNumber`),
        onPress: NavigationShortcuts.showChangeNumber,
      },
      { text: translate('cancel'), style: 'cancel' },
    ],
  );

/**
 * The title is empty because the message says it all. The second button leads to the help page.
 */
const explainDenial = () =>
  showAlert('', translate(`${TEXTS}.unableToChangeNumberDialog.alreadyChanged`), [
    { text: translate('close'), style: 'cancel' },
    {
      text: translate('messagingSetupScreen.learnMore'),
      // Wrapped in a function since the help page is chosen by an argument; passing the call
      // itself would open the page while the dialog is being built.
      onPress: () => openHelpPage(AnalyticsEvents.OBL_CHANGE_NUMBER_SUPPORT),
    },
  ]);

/** Shows and shares the line's number. An administrator can change it once. */
export function BusinessLineNumberScreen() {
  // Without an account both values are undefined, and the screen still renders.
  const { phoneNumber, vanityName } = usePhoneAccount() ?? {};
  const user = useCurrentUser();
  // Decides the look of the change row and what a press does. The row keeps a handler even when
  // the change is denied, so that the user learns why.
  const canChange = useCanChangeNumber();
  // Shared by the change row and both shortcuts, so that their events name this screen as the
  // source.
  const trackMeta = { source: AnalyticsEvents.BUSINESS_LINE_NUMBER };
  // With a number, the user first confirms in the dialog. Without one there is nothing to lose, so
  // the choice of a number starts directly.
  const change = phoneNumber ? explainChange : chooseNewNumber;
  return (
    <Page isScrollView>
      <SectionDivider description={translate(`${TEXTS}.oblDescription`)} />
      <ListItem
        description={formatAmericanVanityNumber(vanityName, true)}
        descriptionType="subtle"
        fsClass={FullStoryClasses.MASK}
        title={formatPhoneNumber(phoneNumber)}
        trailing={
          <Button
            iconName="share_ios"
            onPress={() => void shareOrvaBusinessLine(user, phoneNumber)}
            outline
            secondary
            small
            text={translate('banners.share')}
          />
        }
      />
      <ListItem
        onPress={canChange ? change : explainDenial}
        title={translate(`${TEXTS}.changeNumber`)}
        titleType={canChange ? 'normal' : 'disabled'}
        trackId={AnalyticsEvents.CHANGE_OBL_NUMBER}
        trackMeta={trackMeta}
        trailing={<TrailingChevron color={canChange ? undefined : colors.colorGray40} />}
      />
      <SectionDivider />
      <Shortcuts
        links={[
          {
            text: translate('settingsBusinessLine.callRouting.title'),
            onPress: NavigationShortcuts.showCallRouting,
            trackId: AnalyticsEvents.CALL_ROUTING,
            trackMeta,
          },
          {
            text: translate(`${TEXTS}.supportArticle`),
            // Opens a different help page from the one in the denial dialog, again selected by its
            // event name.
            onPress: () => openHelpPage(AnalyticsEvents.OBL_SUPPORT),
            trackId: AnalyticsEvents.SUPPORT_ARTICLE,
            trackMeta,
          },
        ]}
        title={translate(`${TEXTS}.relatedShortcuts`)}
      />
    </Page>
  );
}

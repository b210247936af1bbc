/*
 * Shows a list of call settings in which each row opens another screen. The caller ID row is shown
 * to everyone; the rest needs a phone account that is allowed and set up, and outbound
 * verification also needs its feature flag. `SettingRow` gives the rows a common look and tracking
 * source, and `tracked` adds a click event to two of them.
 */
import { Analytics } from '../../../analytics/Analytics';
import { AnalyticsEvents } from '../../../analytics/AnalyticsEvents';
import { eventName } from '../../../analytics/eventName';
import Divider from '../../../components/Divider.component';
import type { IconName } from '../../../components/iconGlyphMap';
import ListItem, { type ListItemProps } from '../../../components/listItem/ListItem.component';
import { LeadingIcon, TrailingChevron } from '../../../components/listItem/ListItemParts';
import Page from '../../../components/Page.component';
import SectionDivider from '../../../components/SectionDivider.component';
import { FeatureFlags } from '../../../flags/featureFlags';
import { isOrvaPhoneSetUp, isPhoneAccountAllowed } from '../../../flags/lineChecks';
import { useIsFeatureFlagEnabled } from '../../../flags/useIsFeatureFlagEnabled';
import { translate } from '../../../i18n/translate';
import { NavigationShortcuts } from '../../../navigation/NavigationShortcuts';
import { useAppSelector } from '../../../state/hooks';

/**
 * The part of the list item's props that a row may set. Tracking metadata and the trailing chevron
 * are left out because `SettingRow` fixes them.
 */
type RowProps = Pick<
  ListItemProps,
  'accessibilityLabel' | 'description' | 'onPress' | 'title' | 'trackId'
> & { icon?: IconName; size?: number };

/**
 * The default icon size is 22, and rows whose icon needs another size pass their own, such as 14
 * for the voicemail icon. Without an icon, as in the number settings row, nothing leads the title.
 * The divider belongs to the row, so a hidden row leaves no stray line behind.
 */
const SettingRow = ({ icon, size = 22, ...row }: RowProps) => (
  <>
    <ListItem
      {...row}
      leading={icon && <LeadingIcon name={icon} size={size} />}
      trackMeta={{ source: AnalyticsEvents.CALLING_SETTINGS }}
      trailing={<TrailingChevron />}
    />
    <Divider />
  </>
);

/**
 * Returns a press handler and does nothing until that handler runs. The event name is built from
 * the phone settings prefix and the given name, and is sent in addition to the `trackId` that the
 * row passes to its list item.
 */
const tracked = (name: string, open: () => void) => () => {
  // Navigation comes first; an exception thrown here would leave the click untracked.
  open();
  Analytics.trackClick(eventName(AnalyticsEvents.PHONE_SETTINGS, name));
};

/** The older hub, which groups the settings for calls only. */
export function CallingSettingsScreen() {
  // The selector ignores the state it is given: the checks take no arguments and are run inside it
  // so that they are evaluated again when the store changes.
  const isOblSetUp = useAppSelector(() => isPhoneAccountAllowed() && isOrvaPhoneSetUp());
  // Read here, outside the condition below, because React hooks must run in the same order on each
  // render.
  const isCallerVerificationEnabled = useIsFeatureFlagEnabled(FeatureFlags.CALL_VERIFICATION);
  // The shortcuts are mostly passed as bare references, so they are called without
  // `NavigationShortcuts` as `this`. The number settings shortcut is wrapped because it takes an
  // argument.
  const show = NavigationShortcuts;
  return (
    <Page isScrollView>
      <SettingRow
        icon="phone_incoming"
        onPress={show.showCallerIdSettings}
        title={translate('messagingAndPhoneScreen.callerId')}
        trackId={AnalyticsEvents.INBOUND_CALLER_ID}
      />
      {isOblSetUp && (
        <>
          {isCallerVerificationEnabled && (
            <SettingRow
              icon="phone_outgoing"
              onPress={show.showCallerVerificationSettings}
              title={translate('messagingAndPhoneScreen.callerIdOutbound')}
              trackId={AnalyticsEvents.OUTBOUND_CALLER_ID}
            />
          )}
          <SettingRow
            icon="voicemail"
            onPress={show.showVoicemailGreetingsList}
            size={14}
            title={translate('voicemailGreetingLabel')}
            trackId={AnalyticsEvents.VOICEMAIL_GREETING_LIST}
          />
          <SettingRow
            accessibilityLabel={translate('settingsBusinessLine.spoken.blockedNumbers')}
            icon="slash"
            onPress={tracked(AnalyticsEvents.BLOCKED_NUMBERS, show.showBlockedNumbers)}
            size={24}
            title={translate('messagingAndPhoneScreen.blockedNumbers')}
            trackId={AnalyticsEvents.BLOCKED_NUMBERS_MANAGEMENT}
          />
          <SectionDivider description={translate('messagingAndPhoneScreen.oblDescription')} />
          <SettingRow
            description={translate('messagingAndPhoneScreen.numberSettingsDescription')}
            onPress={tracked(AnalyticsEvents.ORVA_BUSINESS_LINE, () => show.showPhoneNumberSettings({}))}
            title={translate('messagingAndPhoneScreen.phoneNumberSettings')}
            trackId={AnalyticsEvents.PHONE_NUMBER_SETTINGS}
          />
        </>
      )}
    </Page>
  );
}

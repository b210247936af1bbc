/*
 * Draws the notification settings from its props alone, apart from a few platform and phone line
 * checks. The push permission decides the main part: with it come the switches and the sound,
 * without it a placeholder about the permission. The shortcut to the ringtones does not depend on
 * it and appears once the phone line is set up.
 */
import { StyleSheet, View } from 'react-native';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import { EnabledStatus, Shortcuts } from '../../businessLine/callSettings/settingsParts';
import ListItem from '../../components/listItem/ListItem.component';
import { Divider, LeadingIcon, Toggle, TrailingChevron } from '../../components/listItem/ListItemParts';
import { BottomSheetService } from '../../components/overlays/BottomSheetService';
import Page from '../../components/Page.component';
import PermissionPlaceholder from '../../components/PermissionPlaceholder.component';
import SectionDivider from '../../components/SectionDivider.component';
import { isOrvaPhoneSetUp } from '../../flags/lineChecks';
import { getPlatformConfiguration } from '../../flags/platformConfigurations';
import { translate } from '../../i18n/translate';
import { NavigationShortcuts } from '../../navigation/NavigationShortcuts';
import { colors, theme } from '../../theme/DesignSystem';
import type { mapNotificationPreferencesToDisplay } from './notificationPreferences';
import { getSoundName } from './notificationPreferences';

interface Props {
  preferences: ReturnType<typeof mapNotificationPreferencesToDisplay>;
  sound: string;
  isContactsEnabled: boolean;
  /**
   * Hides the switches but not the sound, which depends on the permission and the platform
   * instead.
   */
  isMobileOrFreemium: boolean;
  isNotificationsEnabled: boolean;
  handlePreferenceToggled: (key: string, isEnabled: boolean) => void;
}

/**
 * Works without state of its own: a press asks for the opposite of the value shown, so a switch
 * that is on sends false, and it moves only when new preferences arrive.
 */
const Switches = ({ preferences, handlePreferenceToggled }: Props) =>
  preferences.map(({ key, label, description, isEnabled }) => (
    <View key={key}>
      <Divider fullWidth />
      <ListItem
        description={description}
        title={label}
        trailing={
          <Toggle
            accessibilityLabel={label}
            enabled={isEnabled}
            onChange={() => handlePreferenceToggled(key, !isEnabled)}
          />
        }
      />
    </View>
  ));

/**
 * The row shows the translated or capitalized name but hands on the stored one, which the sounds
 * screen needs to find its selection.
 */
const Sounds = ({ sound }: Props) => (
  <>
    <SectionDivider description={translate('moreScreen.sounds')} />
    <ListItem
      description={getSoundName(sound)}
      onPress={() => NavigationShortcuts.showNotificationSounds(sound)}
      title={translate('moreScreen.notificationTone')}
      trackId={AnalyticsEvents.NOTIFICATION_TONES}
      trailing={<TrailingChevron />}
    />
    <Divider fullWidth />
  </>
);

/** A ringtone belongs to the line's entry in the address book. */
const explainRingtonePermission = () =>
  BottomSheetService.showBottomSheet({
    renderContent: () => <PermissionPlaceholder isBottomSheet type="ringtone" />,
  });

export function NotificationsScreen(props: Props) {
  const { isContactsEnabled, isMobileOrFreemium, isNotificationsEnabled } = props;
  // The row looks the same either way; only the press differs. With access to the contacts it
  // opens the call sounds, otherwise a bottom sheet about the missing permission.
  const ringtones = {
    text: translate('moreScreen.notificationsScreen.relatedShortcuts.shortcut'),
    onPress: isContactsEnabled ? NavigationShortcuts.showCallSounds : explainRingtonePermission,
  };
  // With permission granted, the mobile edition and no custom sounds on the platform, neither the
  // switches nor the sound appear, just the status row.
  return (
    <Page isScrollView>
      <SectionDivider description={translate('moreScreen.notifications')} />
      <ListItem
        leading={<LeadingIcon name="bell_outline" size={20} />}
        title={translate('moreScreen.pushNotifications')}
        trailing={<EnabledStatus isEnabled={isNotificationsEnabled} />}
      />
      {isNotificationsEnabled && !isMobileOrFreemium && <Switches {...props} />}
      {isNotificationsEnabled && getPlatformConfiguration('customNotificationSounds') && (
        <Sounds {...props} />
      )}
      {!isNotificationsEnabled && (
        <View style={styles.band}>
          <PermissionPlaceholder type="push" />
        </View>
      )}
      {isOrvaPhoneSetUp() && (
        <Shortcuts
          links={[ringtones]}
          title={translate('moreScreen.notificationsScreen.relatedShortcuts.title')}
        />
      )}
    </Page>
  );
}

const styles = StyleSheet.create({
  band: { borderTopWidth: 1, borderTopColor: theme.dividerColor, backgroundColor: colors.colorGray10 },
});

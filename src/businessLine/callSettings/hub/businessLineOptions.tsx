/*
 * Builds the list item props for the hub of line settings from a table and a few facts about the
 * line. The table gives each row its defaults and its position; `overrides` then replaces single
 * props for rows that need a badge, a picture or another action. The function uses no hooks, so
 * its caller has to read the state and call it again when that changes.
 */
import { AnalyticsEvents } from '../../../analytics/AnalyticsEvents';
import type { ListItemProps } from '../../../components/listItem/ListItem.component';
import { Leading, LeadingIcon, TrailingChevron } from '../../../components/listItem/ListItemParts';
import { showPermissionPlaceholder } from '../../../components/PermissionPlaceholder.component';
import { isIOS } from '../../../device/appInfo';
import { translate } from '../../../i18n/translate';
import { NavigationShortcuts } from '../../../navigation/NavigationShortcuts';
import { VoiceAssistantPicture } from '../../../static/images/callSettingsPictures';

/** Key, texts, icon, tracked name and the shortcut that opens the setting. */
// prettier-ignore
const ROWS = [
  ['voiceGreetings', 'voiceGreeting', 'voicemail', 'VOICEMAIL_GREETING_LIST', 'showVoicemailGreetingsList'],
  ['call-auto-reply', 'callAutoReply', 'zap_outline', 'AUTO_REPLY_SETTINGS', 'showCallAutoReply'],
  ['call-routing', 'callRouting', 'phone_foward', 'CALL_ROUTING', 'showCallRouting'],
  ['callerId', 'callerId', 'profile', 'INBOUND_CALLER_ID', 'showCallerIdSettings'],
  ['blocked-numbers', 'blockedNumbers', 'slash', 'BLOCKED_NUMBERS', 'showBlockedNumbers'],
  ['siri', 'siri', undefined, 'SIRI_SETTINGS', 'showSiriSettings'],
  ['call-ringtone', 'callRingtone', 'call_ringtone', 'CALL_SOUNDS', 'showCallSounds'],
  ['businessHours', 'businessHours', 'clock', 'AVAILABILITY_SCHEDULE', 'showSnoozePreferences'],
  ['business-line-number', 'number', 'hash', 'BUSINESS_LINE_NUMBER', 'showBusinessLineNumber'],
] as const;

/**
 * Everything the rows depend on, apart from the platform, which is asked directly.
 */
interface HubState {
  hasLine: boolean;
  /** With a line, this is the contacts permission. */
  isCallerIdEnabled: boolean;
  /**
   * Puts a badge on the greetings row.
   */
  hasGreetingHint: boolean;
  /**
   * Runs each time the greetings row is pressed, with or without a badge, so it must tolerate
   * repeated calls.
   */
  onGreetingsOpened: () => void;
}

/** The rows of the hub. Without a line only the caller ID is left. */
export function businessLineOptions({
  hasLine,
  isCallerIdEnabled,
  hasGreetingHint,
  onGreetingsOpened,
}: HubState) {
  // Keyed by the first column of `ROWS`, so a misspelt key fails to compile. Entries for rows that
  // are filtered out below have no effect.
  const overrides: Partial<Record<(typeof ROWS)[number][0], ListItemProps>> = {
    voiceGreetings: {
      hasBadge: hasGreetingHint,
      // Replaces the shortcut from the table, so it has to navigate itself before it reports the
      // opening.
      onPress: () => {
        NavigationShortcuts.showVoicemailGreetingsList();
        onGreetingsOpened();
      },
    },
    callerId: { hasBadge: !isCallerIdEnabled },
    siri: {
      leading: (
        <Leading>
          <VoiceAssistantPicture />
        </Leading>
      ),
    },
    'call-ringtone': isCallerIdEnabled
      ? {}
      : {
          trailingTitle: translate('permissions.permissionNeeded'),
          trailingTitleType: 'link',
          // Without the permission, a press explains what is missing instead of opening the sound
          // settings.
          onPress: () => showPermissionPlaceholder('ringtone'),
        },
  };
  // With a line, iOS gets all nine rows and other platforms eight, without `siri`; without a line
  // one row is left. The overrides are spread last so that they win over the defaults. That is
  // also why `siri` can have no icon in the table: its `leading` is replaced by the picture.
  return ROWS.filter(([key]) => (hasLine ? key !== 'siri' || isIOS() : key === 'callerId')).map(
    ([key, texts, icon, trackId, shortcut]): ListItemProps & { key: string } => ({
      key,
      accessibilityLabel: translate(`settingsBusinessLine.spoken.${texts}`),
      title: translate(`settingsBusinessLine.${texts}.title`),
      leading: <LeadingIcon name={icon} size={icon === 'voicemail' ? 14 : 20} />,
      trailing: <TrailingChevron />,
      onPress: NavigationShortcuts[shortcut],
      trackId: AnalyticsEvents[trackId],
      trackMeta: { source: AnalyticsEvents.SETTINGS_BUSINESS_LINE },
      ...overrides[key],
    }),
  );
}

/*
 * Shows the messaging settings: an explanation of the snooze, a row that leads to the auto-replies
 * and, on iOS, a row for Siri. The info button opens a tip whose visibility is the screen's only
 * state. The rows navigate through NavigationShortcuts and report the same source to analytics.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AnalyticsEvents } from '../analytics/AnalyticsEvents';
import BeaconMessage from '../components/beacon/BeaconMessage.component';
import Divider from '../components/Divider.component';
import Icon from '../components/Icon.component';
import ListItem from '../components/listItem/ListItem.component';
import { LeadingIcon, TrailingChevron } from '../components/listItem/ListItemParts';
import Page from '../components/Page.component';
import Pressable from '../components/Pressable.component';
import { isIOS } from '../device/appInfo';
import { translate } from '../i18n/translate';
import { NavigationShortcuts } from '../navigation/NavigationShortcuts';
import { colors, spacing } from '../theme/DesignSystem';
import { Typography } from '../theme/Typography';

/**
 * Created once and shared by the rows, so both name this screen as their source.
 */
const TRACK_META = { source: AnalyticsEvents.MESSAGING_SETTINGS };

const AutoReplyItem = () => (
  <ListItem
    description={translate('autoReply.sendTextMessage')}
    leading={<LeadingIcon name="automated_message" />}
    onPress={NavigationShortcuts.showAutoReplies}
    title={translate('autoReply.title')}
    trackId={AnalyticsEvents.AUTO_REPLY_SETTINGS}
    trackMeta={TRACK_META}
    trailing={<TrailingChevron />}
  />
);

/**
 * Brings its own divider below it, as the snooze section already ends with one. Without this row,
 * on other platforms, no doubled line is left behind.
 */
const SiriItem = () => (
  <>
    <ListItem
      leading={<LeadingIcon name="mic_outline" size={20} />}
      onPress={NavigationShortcuts.showSiriSettings}
      title={translate('moreScreen.siri')}
      trackId={AnalyticsEvents.SIRI_SETTINGS}
      trackMeta={TRACK_META}
      trailing={<TrailingChevron />}
    />
    <Divider />
  </>
);

/**
 * The section doesn't hold the tip's state; it only reports the press, because the tip is drawn by
 * the page, outside the band. The icon has no text, hence the accessibility label on its button.
 */
const SnoozeSection = ({ onShowTip }: { onShowTip: () => void }) => (
  <>
    <Divider />
    <View style={styles.band}>
      <Typography.body2 style={styles.description} type="subtle">
        {translate('messagingAndPhoneScreen.snoozeDescription')}
      </Typography.body2>
      <Pressable
        accessibilityLabel={translate('moreScreen.aboutSnooze')}
        hitSlop={20}
        onPress={onShowTip}
        style={styles.info}
        trackId="show-snooze-tip"
        type="opacity"
      >
        <Icon color={colors.colorGray70} name="info_outline" size={18} />
      </Pressable>
    </View>
    <Divider />
    <AutoReplyItem />
    <Divider />
  </>
);

/** Explains the line's snooze and leads to its auto-replies. */
export function MessagingSettings() {
  // Starts hidden and isn't stored, so the tip is closed again whenever the screen is mounted
  // anew. Pressing the info button while the tip is open changes nothing; only the tip's own press
  // handler closes it.
  const [isTipVisible, setIsTipVisible] = useState(false);
  return (
    <Page contentContainerStyle={styles.page} isScrollView>
      <SnoozeSection onShowTip={() => setIsTipVisible(true)} />
      {isIOS() && <SiriItem />}
      {isTipVisible && (
        <View style={styles.tip}>
          <BeaconMessage
            handlePress={() => setIsTipVisible(false)}
            text={translate('messagingAndPhoneScreen.snoozeTip')}
          />
        </View>
      )}
    </Page>
  );
}

/**
 * The description and the info button share the band 8 to 1: of 270 units inside the padding, the
 * text gets 240 and the button 30. The tip is positioned absolutely, so it covers rows instead of
 * pushing them down, and it is rendered last to lie above them.
 */
const styles = StyleSheet.create({
  page: { flexGrow: 1 },
  band: {
    flexDirection: 'row',
    alignItems: 'center',
    padding: spacing.s3,
    backgroundColor: colors.colorGray10,
  },
  description: { flex: 8 },
  info: { flex: 1, alignItems: 'flex-end' },
  tip: { position: 'absolute', top: 60, right: spacing.s3 },
});

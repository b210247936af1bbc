/*
 * Shows the call auto-replies with their current texts and opens the editor for the one that is
 * pressed. Each entry reads its own reply through `useAutoReply`, so a change in the phone account
 * redraws it without any state here. The missed-call reply can also be switched on and off in
 * place; the two snooze replies show no switch on this screen.
 */
import { StyleSheet, View } from 'react-native';
import { AnalyticsEvents } from '../../../analytics/AnalyticsEvents';
import { eventName } from '../../../analytics/eventName';
import Divider from '../../../components/Divider.component';
import Icon from '../../../components/Icon.component';
import { Toggle, TrailingChevron } from '../../../components/listItem/ListItemParts';
import Page from '../../../components/Page.component';
import Pressable from '../../../components/Pressable.component';
import { Row } from '../../../components/RowOrColumn.component';
import SectionDivider from '../../../components/SectionDivider.component';
import { translate } from '../../../i18n/translate';
import { NavigationShortcuts } from '../../../navigation/NavigationShortcuts';
import { spacing } from '../../../theme/DesignSystem';
import { colors } from '../../../theme/palette';
import { Typography } from '../../../theme/Typography';
import { switchMissedCallReply, useAutoReply } from './autoReplies';

/**
 * The keys are the reply types themselves. They select the stored reply, the editor's subject and
 * the name used in analytics, so they can't be renamed here alone.
 */
const ENTRIES = {
  snooze: { title: 'doNotDisturb', icon: 'moon', testID: 'edit-snooze-auto-reply' },
  nightlySnooze: {
    title: 'availabilitySchedule',
    icon: 'moon_stars',
    testID: 'edit-nightly-snooze-auto-reply',
  },
  fromCall: { title: 'missedCallShort', icon: undefined, testID: 'edit-auto-reply' },
} as const;

/**
 * Draws a heading, a description and a pressable preview of the reply.
 */
function Entry({ type }: { type: keyof typeof ENTRIES }) {
  const { icon, testID } = ENTRIES[type];
  // The literal types of `ENTRIES` keep the composed text key checkable. For `snooze` it is
  // `autoRepliesScreen.doNotDisturb`.
  const title = translate(`autoRepliesScreen.${ENTRIES[type].title}`);
  // `body` is never empty because of a missing reply: the hook then supplies the default text for
  // the type. `isActive` matters for the missed-call entry alone, where it sets the switch.
  const { body, isActive } = useAutoReply(type);
  // The tracked source is the same for each entry, and the mapped type tells them apart.
  const { AUTO_REPLY, AUTO_REPLY_SETTINGS, AUTO_REPLY_TYPE_MAP, EDIT } = AnalyticsEvents;
  return (
    <View style={styles.entry}>
      <Row center="vertical">
        <Typography.body1 strong style={styles.title}>
          {title}
        </Typography.body1>
        <Icon name={icon} size={16} />
        {type === 'fromCall' && (
          <Toggle accessibilityLabel={title} enabled={isActive} onChange={switchMissedCallReply} />
        )}
      </Row>
      <Typography.body2 type="subtle">{translate('autoRepliesScreen.description')}</Typography.body2>
      <Pressable
        onPress={() => NavigationShortcuts.showAutoReplyMessageEditModal(type)}
        style={styles.reply}
        testID={testID}
        trackId={eventName(AUTO_REPLY, EDIT)}
        trackMeta={{ source: AUTO_REPLY_SETTINGS, type: AUTO_REPLY_TYPE_MAP[type] }}
        type="opacity"
      >
        <Icon name="automated_message" size={24} />
        <Typography.body2 italic numberOfLines={1} style={styles.body} type="subtle">
          {body}
        </Typography.body2>
        <TrailingChevron />
      </Pressable>
    </View>
  );
}

/** The three call auto-replies, as the messaging settings and the snooze tips open them. */
export const AutoRepliesScreen = () => (
  <Page backgroundColor={colors.colorGray10} isScrollView>
    <SectionDivider description={translate('autoRepliesScreen.blurb')} />
    <Entry type="snooze" />
    <Divider />
    <Entry type="nightlySnooze" />
    <SectionDivider />
    <Entry type="fromCall" />
    <Divider />
  </Page>
);

/**
 * `flex: 1` on the title pushes the icon and the switch to the far end. On the body it does the
 * same for the chevron, and it gives the one-line preview a bounded width in which to be cut off.
 */
const styles = StyleSheet.create({
  entry: {
    paddingHorizontal: spacing.s4,
    paddingTop: spacing.s3,
    gap: spacing.s0,
    backgroundColor: colors.colorWhite,
  },
  title: { flex: 1, marginRight: spacing.s1 },
  reply: { flexDirection: 'row', alignItems: 'center', paddingVertical: spacing.s2 },
  body: { flex: 1, marginHorizontal: spacing.s2 },
});

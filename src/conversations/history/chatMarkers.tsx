/*
 * Draws the markers that stand between or above the messages of a chat: the line before unread
 * ones, the label of a day and the start of the conversation. None of them keeps state. The list
 * that shows them is inverted, so what it calls a footer appears above its content: DayLabel over
 * the messages of its day, ConversationStart at the very top.
 */
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import DateTime from '../../components/DateTime.component';
import { formatMediumDate } from '../../formatting/dates';
import { translate } from '../../i18n/translate';
import { spacing } from '../../theme/DesignSystem';
import { colors } from '../../theme/palette';
import { Typography } from '../../theme/Typography';

/**
 * The pill sits near the left edge: in a row 400 wide the short rule takes 20, the pill what its
 * text needs, and the long rule the rest.
 */
export const UnreadLine = () => (
  <View style={styles.row}>
    <View style={[styles.unreadRule, styles.short]} />
    <View style={styles.pill}>
      <Typography.caption strong type="reversed">
        {translate('unread')}
      </Typography.caption>
    </View>
    <View style={[styles.unreadRule, styles.long]} />
  </View>
);

/**
 * The list renders this as a section footer, once for each day.
 */
export const DayLabel = ({ day }: { day: string }) => (
  <DateTime center dateTime={day} muted size={2} style={styles.day} type="past-without-todays-time" />
);

/** Rendered above the oldest element. */
export const ConversationStart = ({ date, isLoading }: { date: Date; isLoading?: boolean }) => (
  <View style={styles.start}>
    <ActivityIndicator animating={Boolean(isLoading)} />
    <View style={styles.row}>
      <View style={styles.hairline} />
      <Typography.caption center strong>
        {translate('conversationScreen.conversationStarted', { date: formatMediumDate(date) ?? '' })}
      </Typography.caption>
      <View style={styles.hairline} />
    </View>
  </View>
);

/**
 * The row style serves both the unread line and the conversation start. In the latter, two rules
 * of equal flex keep the date centered.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', marginTop: spacing.s2 },
  unreadRule: { height: 2, backgroundColor: colors.colorRed },
  short: { width: '5%' },
  long: { flex: 1 },
  pill: {
    paddingHorizontal: spacing.s2,
    paddingVertical: 2,
    borderRadius: spacing.s2,
    backgroundColor: colors.colorRed,
  },
  day: { marginTop: spacing.s3 },
  start: { marginTop: spacing.s2 },
  hairline: {
    flex: 1,
    height: StyleSheet.hairlineWidth,
    marginHorizontal: spacing.s2,
    backgroundColor: colors.colorGreenOrva,
  },
});

/*
 * Shows a red slash icon beside a number that is in the table of blocked numbers, and nothing for
 * other numbers. The badge observes the table, so it disappears once the unblocking has been
 * written there.
 */
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import { eventName } from '../../analytics/eventName';
import Icon from '../../components/Icon.component';
import Pressable from '../../components/Pressable.component';
import { formatTransactionalPhoneNumber, type WrittenNumber } from '../../formatting/transactionalNumber';
import { translate } from '../../i18n/translate';
import { spacing } from '../../theme/DesignSystem';
import { colors } from '../../theme/palette';
import { promptDeleteBlockedNumber, useIsNumberBlocked } from './blockedNumbers';

/** Marks a blocked number; a press offers to unblock it. */
export default function BlockedNumberBadge({
  phoneNumber,
  trackSource,
}: {
  /**
   * The written form is what the prompt takes; the lookup in the table needs the transactional
   * form, hence the conversion below.
   */
  phoneNumber: WrittenNumber;
  /**
   * Becomes part of the event source that is tracked with the unblocking.
   */
  trackSource: string;
}) {
  if (!useIsNumberBlocked(formatTransactionalPhoneNumber(phoneNumber))) return null;
  const unblock = () =>
    void promptDeleteBlockedNumber(phoneNumber, eventName(trackSource, AnalyticsEvents.BLOCKED_NUMBER_BADGE));
  return (
    <Pressable
      accessibilityLabel={translate('blockedNumbersScreen.removeBlockedNumber')}
      hitSlop={spacing.s2}
      onPress={unblock}
      type="opacity"
    >
      <Icon color={colors.colorRed} name="slash" size={18} />
    </Pressable>
  );
}

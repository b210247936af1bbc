/*
 * Looks for the first of a contact's numbers that is on the blocked list and offers to unblock it.
 * The number shown is kept in state apart from the one found, and a dismissal is recorded in the
 * session state for that number and this banner's key.
 */
import { useState } from 'react';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import {
  isNumberBlocked,
  promptDeleteBlockedNumber,
  useBlockedNumbers,
} from '../../businessLine/callSettings/blockedNumbers';
import Animate from '../../components/Animate.component';
import Banner from '../../components/Banner.component';
import { formatTransactionalPhoneNumber } from '../../formatting/transactionalNumber';
import { translate } from '../../i18n/translate';
import { hasDismissedPhoneNumber } from '../../session/sessionSelectors';
import { dispatch } from '../../state/access';
import { useAppSelector } from '../../state/hooks';
import { SessionActions } from '../../state/SessionActions';
import { colors } from '../../theme/DesignSystem';
import { logError } from '../../utils/logError';

const BANNER_KEY = 'blockedNumber';

/** Names the first blocked one of the numbers, until the user dismisses it or unblocks the number. */
export default function BlockedNumberBanner({ phoneNumbers }: { phoneNumbers: readonly string[] }) {
  const { blockedNumbers } = useBlockedNumbers();
  // The numbers are brought into the transactional format before they are compared with the list.
  const blocked = phoneNumbers.find((number) =>
    isNumberBlocked(blockedNumbers, formatTransactionalPhoneNumber(number)),
  );
  // Keeps the title filled while the banner fades out.
  const [blockedNumber, setBlockedNumber] = useState('');
  // Setting state during a render makes React render again at once, with the new number. The
  // comparison ends that loop, and the check for a found number keeps the last one when none is
  // blocked any more.
  if (blocked && blocked !== blockedNumber) setBlockedNumber(blocked);
  const isDismissed = useAppSelector((state) => hasDismissedPhoneNumber(state, blockedNumber, BANNER_KEY));

  // Failures end here in the log, which is why the press handler can drop the promise.
  const unblock = () =>
    promptDeleteBlockedNumber(blockedNumber, AnalyticsEvents.BLOCKED_NUMBER_BANNER).catch((error) =>
      logError('Unable to unblock a number', error),
    );
  return (
    <Animate animation="fade" visible={Boolean(blocked) && !isDismissed}>
      <Banner
        active
        icon="slash"
        iconColor={colors.colorRed}
        link={translate('banners.unblock')}
        onDismiss={() => dispatch(SessionActions.dismissBanner(BANNER_KEY, blockedNumber))}
        onLinkClick={() => void unblock()}
        title={translate('banners.blockedNumberTitle', { blockedNumber })}
      />
    </Animate>
  );
}

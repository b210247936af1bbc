/*
 * Builds a press handler in two steps: the outer call takes what is known of the contact, and the
 * function it returns opens the form. Nothing happens until that second call, so a row or button
 * can prepare its handler while rendering.
 */
import { Analytics } from '../../analytics/Analytics';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import { eventName } from '../../analytics/eventName';
import { formatPhoneNumber } from '../../formatting/phoneNumbers';
import type { WrittenNumber } from '../../formatting/transactionalNumber';
import { translate } from '../../i18n/translate';
import { NavigationShortcuts } from '../../navigation/NavigationShortcuts';

interface Seed {
  givenName?: string;
  phoneNumber?: WrittenNumber;
}

/** Makes the action that opens the form of a new contact with what is known of it. */
export const handleCreateNewContact =
  ({ givenName, phoneNumber }: Seed = {}) =>
  (): void => {
    NavigationShortcuts.showEditContactDetails({
      seedContact: { givenName, phoneNumbers: [{ number: formatPhoneNumber(phoneNumber) }] },
      isNewContact: true,
      shouldShowPostAddSuccessScreen: false,
      title: translate('addContact'),
    });
    // A name without a number is tracked as an addition from the search. An empty seed or one with
    // a number opens the same form untracked.
    if (givenName && !phoneNumber)
      Analytics.trackClick(eventName(AnalyticsEvents.CONTACT_SEARCH, AnalyticsEvents.ADD_CONTACT));
  };

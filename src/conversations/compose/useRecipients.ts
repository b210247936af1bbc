/*
 * Keeps the recipient list of a new message and fills in missing names. The list starts from the
 * given numbers and changes through the two returned functions. Whenever the set of nameless
 * numbers changes, an effect looks up their owners and merges the names into the current list.
 */
import { useEffect, useState } from 'react';
import { useIsGroupMessagingEnabled } from '../../businessLine/phoneAccountSelectors';
import { SnackbarUtil } from '../../components/overlays/SnackbarUtil';
import { findNumberOwners } from '../../contacts/numberOwners';
import type { PickedContact } from '../../contacts/pickers/pickerQueries';
import {
  asTransactionalNumber,
  formatTransactionalPhoneNumber,
  type TransactionalNumber,
  type WrittenNumber,
} from '../../formatting/transactionalNumber';
import { translate } from '../../i18n/translate';
import { logError } from '../../utils/logError';
import { getSimpleDisplayName, getTimelineIdFromParticipants } from '../participants';
import type { TimelineParticipant } from '../timelineTypes';

const GROUP_LIMIT = 9;

type Person = Pick<PickedContact, 'id' | 'givenName' | 'familyName'> | null;

/**
 * Without a person the same object is returned, so a failed lookup never clears a name.
 */
const nameRecipient = (recipient: TimelineParticipant, person?: Person): TimelineParticipant =>
  person
    ? {
        ...recipient,
        id: person.id?.toString(),
        firstName: person.givenName,
        lastName: person.familyName,
      }
    : recipient;

/** Who a new message goes to. A number without a name gets that of the contact who owns it. */
export function useRecipients(firstNumbers: TransactionalNumber[], firstPerson?: Person) {
  // Without group messaging the limit is 1, so a second number is ignored until the first is
  // removed.
  const limit = useIsGroupMessagingEnabled() ? GROUP_LIMIT : 1;
  // Read only at the first render. The given person names the recipient only if there is exactly
  // one number, as it would be unclear which of several it belongs to. Empty numbers are dropped.
  const [recipients, setRecipients] = useState(() =>
    firstNumbers
      .map((phoneNumber) => nameRecipient({ phoneNumber }, firstNumbers.length === 1 ? firstPerson : null))
      .filter(({ phoneNumber }) => phoneNumber),
  );

  // A joined string rather than an array, so that the effect compares it by value. A number
  // without an owner leaves the string as it was, and so is not looked up again and again.
  const unnamed = getTimelineIdFromParticipants(
    recipients.filter((recipient) => !getSimpleDisplayName(recipient)),
  );
  useEffect(() => {
    // An empty string means that everyone has a name.
    if (!unnamed) return;
    findNumberOwners(unnamed.split(',').map(asTransactionalNumber))
      .then((owners) => {
        // Applied by number, so a late result can't name another recipient or bring back a removed one.
        const addName = (one: TimelineParticipant) =>
          one.phoneNumber ? nameRecipient(one, owners.get(one.phoneNumber)) : one;
        if (owners.size > 0) setRecipients((list) => list.map(addName));
      })
      .catch((error) => logError('Unable to name the recipients', error));
  }, [unnamed]);

  const addParticipant = (number: WrittenNumber, person?: Person) => {
    const added = nameRecipient({ phoneNumber: formatTransactionalPhoneNumber(number) }, person);
    // Refuses an empty number, a full list and a number that is already in it.
    const canJoin = (list: TimelineParticipant[]) =>
      added.phoneNumber &&
      list.length < limit &&
      list.every(({ phoneNumber }) => phoneNumber !== added.phoneNumber);
    // The warning appears with the addition that fills the group: with eight recipients, 8 + 1 is
    // 9. With a limit of 1 it can't appear, since the list must be empty to accept anyone.
    if (canJoin(recipients) && recipients.length + 1 === GROUP_LIMIT)
      SnackbarUtil.showSnackbar(translate('conversationScreen.maxParticipantsWarning'));
    // Checked again on the newest list, because two additions before a render would both see the
    // same old `recipients`.
    setRecipients((list) => (canJoin(list) ? [...list, added] : list));
  };
  const removeParticipant = ({ phoneNumber }: TimelineParticipant) =>
    setRecipients((list) => list.filter((one) => one.phoneNumber !== phoneNumber));
  // `>=` rather than equality, because the starting numbers are not cut to the limit.
  return { recipients, isFull: recipients.length >= limit, addParticipant, removeParticipant };
}

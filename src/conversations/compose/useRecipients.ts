import { useEffect, useState } from 'react';
import { useIsGroupMessagingEnabled } from '../../businessLine/phoneAccountSelectors';
import { SnackbarUtil } from '../../components/overlays/SnackbarUtil';
import { getContactByPhoneNumber } from '../../contacts/contactsWriter';
import type { PickedContact } from '../../contacts/pickers/pickerQueries';
import { formatTransactionalPhoneNumber } from '../../formatting/transactionalNumber';
import { translate } from '../../i18n/translate';
import { logError } from '../../utils/logError';
import { getSimpleDisplayName, getTimelineIdFromParticipants } from '../participants';
import type { TimelineParticipant } from '../timelineTypes';

const GROUP_LIMIT = 9;

type Person = Pick<PickedContact, 'id' | 'givenName' | 'familyName'> | null;

function toRecipient(number: string, person?: Person): TimelineParticipant {
  const phoneNumber = formatTransactionalPhoneNumber(number);
  // The picker names its row for a typed number by that row's title.
  if (!person || person.givenName === translate('conversationScreen.newMessage')) return { phoneNumber };
  return { phoneNumber, id: person.id?.toString(), firstName: person.givenName, lastName: person.familyName };
}

/** Who a new message goes to. A number without a name gets that of the contact who owns it. */
export function useRecipients(firstNumbers: string[], firstPerson?: Person) {
  const limit = useIsGroupMessagingEnabled() ? GROUP_LIMIT : 1;
  const [recipients, setRecipients] = useState(() =>
    firstNumbers
      .map((number) => toRecipient(number, firstNumbers.length === 1 ? firstPerson : null))
      .filter(({ phoneNumber }) => phoneNumber),
  );

  const unnamed = getTimelineIdFromParticipants(
    recipients.filter((recipient) => !getSimpleDisplayName(recipient)),
  );
  useEffect(() => {
    for (const phoneNumber of unnamed.split(',').filter(Boolean)) {
      getContactByPhoneNumber({ phoneNumber })
        .then((owner) => {
          // Applied by number, so a late result can't name another recipient or bring back a removed one.
          if (owner)
            setRecipients((list) =>
              list.map((one) => (one.phoneNumber === phoneNumber ? toRecipient(phoneNumber, owner) : one)),
            );
        })
        .catch((error) => logError('Unable to name a recipient', error));
    }
  }, [unnamed]);

  const addParticipant = (number: string, person?: Person) => {
    const added = toRecipient(number, person);
    const canJoin = (list: TimelineParticipant[]) =>
      added.phoneNumber &&
      list.length < limit &&
      list.every(({ phoneNumber }) => phoneNumber !== added.phoneNumber);
    if (canJoin(recipients) && recipients.length + 1 === GROUP_LIMIT)
      SnackbarUtil.showSnackbar(translate('conversationScreen.maxParticipantsWarning'));
    setRecipients((list) => (canJoin(list) ? [...list, added] : list));
  };
  const removeParticipant = ({ phoneNumber }: TimelineParticipant) =>
    setRecipients((list) => list.filter((one) => one.phoneNumber !== phoneNumber));
  return { recipients, isFull: recipients.length >= limit, addParticipant, removeParticipant };
}

import { useState } from 'react';
import type { PickedContact } from '../../contacts/pickers/pickerQueries';
import { getContactDisplayName } from '../../formatting/contactNames';
import { useTimeout } from '../../utils/timerHooks';
import type { EmailParams } from '../EmailActions';

const ADDRESS = /^[a-zA-Z0-9._%+-]+@[a-zA-Z0-9.-]+\.[a-zA-Z]{2,}$/;
const ERROR_SHOWN_MS = 5000;

/** The To row: a chip for a chosen recipient, else a field with the contact search under it. */
export function useRecipient({ displayName, emailAddress, id }: EmailParams) {
  const [state, setState] = useState({
    to: emailAddress ?? '',
    displayName: displayName ?? '',
    /** The service's id of the contact; -1 for an address that was typed. */
    recipient: Number(id) || null,
    isSearchEnabled: false,
    toFieldError: false,
    disableSend: false,
  });
  const change = (fields: Partial<typeof state>) => setState((current) => ({ ...current, ...fields }));
  useTimeout(() => change({ toFieldError: false }), state.toFieldError ? ERROR_SHOWN_MS : null);
  return {
    ...state,
    // With the former contact's id, the e-mail would be filled in for that contact and filed there.
    onChangeTextToField: (to: string) => change({ to, recipient: null, isSearchEnabled: true }),
    cancelChip: () => change({ to: '', displayName: '', disableSend: true }),
    handleContactSelect: (address: string, contact?: PickedContact) =>
      change(
        ADDRESS.test(address)
          ? {
              to: address,
              displayName: getContactDisplayName({ contact }) || address,
              recipient: contact?.contactId ?? null,
              disableSend: false,
              isSearchEnabled: false,
            }
          : { to: '', displayName: '', recipient: null, toFieldError: true },
      ),
  };
}

export type Recipient = ReturnType<typeof useRecipient>;

import { useState } from 'react';
import type { PickedContact } from '../../contacts/pickers/pickerQueries';
import { getContactDisplayName } from '../../formatting/contactNames';
import { useTimeout } from '../../utils/timerHooks';
import type { EmailParams } from '../unsentEmails';

const ADDRESS = /^[a-zA-Z0-9._%+-]+@[a-zA-Z0-9.-]+\.[a-zA-Z]{2,}$/;
/** A contact's stored address may have characters that a new one may not. */
const COMPLETE_ADDRESS = /^\S+@\S+\.\S+$/;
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
    /** Returns whether the address is complete, and marks the field if it is not. */
    checkAddress: (): boolean => {
      const isComplete = COMPLETE_ADDRESS.test(state.to.trim());
      if (!isComplete) change({ displayName: '', toFieldError: true });
      return isComplete;
    },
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

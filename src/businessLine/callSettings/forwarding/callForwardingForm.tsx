/*
 * Holds what the add and edit screens for forwarding numbers share: the form state with its
 * checks, the fields, and the dispatchers. A screen calls the form hook, spreads its result into
 * the fields, and reads the same result to decide on saving and leaving. Edits go from a field
 * through the change handler into state, and the error and the permission to save are worked out
 * again on the next render.
 */
import { useState } from 'react';
import { FullStoryClasses } from '../../../analytics/FullStoryService';
import Input from '../../../components/inputs/Input.component';
import PhoneField from '../../../components/inputs/PhoneField.component';
import { isValidPhoneNumber } from '../../../formatting/callNumbers';
import { isSameNumber } from '../../../formatting/transactionalNumber';
import type { TextKey } from '../../../i18n/textKeys';
import { translate } from '../../../i18n/translate';
import { useDispatch } from '../../../state/hooks';
import type { CallForwardingNumber } from '../../../state/sessionTypes';
import { PhoneAccountActions } from '../../PhoneAccountActions';
import { usePhoneAccount } from '../../phoneAccountSelectors';

type FormValue = { name: string; phoneNumber: string };

export function useCallForwardingDispatch() {
  const send = useDispatch();
  return {
    createCallForwardingNumber: (value: FormValue) =>
      send({ type: PhoneAccountActions.CREATE_CALL_FORWARDING_NUMBER, ...value }),
    // The change may be partial: the id is required, and fields that were not edited can be
    // absent.
    updateCallForwardingNumber: (change: CallForwardingNumber) =>
      send({ type: PhoneAccountActions.UPDATE_CALL_FORWARDING_NUMBER, ...change }),
    deleteCallForwardingNumber: (id: string) =>
      send({ type: PhoneAccountActions.DELETE_CALL_FORWARDING_NUMBER, id }),
  };
}

/** `isDirty` says whether the last edit left its field filled. */
export function useCallForwardingForm({ name, phoneNumber }: Omit<CallForwardingNumber, 'id'>) {
  // State keeps the values of the first render, so this stays the baseline even if the stored
  // entry changes while the form is open. Missing fields become empty strings to suit the inputs.
  const [opened] = useState<FormValue>({ name: name ?? '', phoneNumber: phoneNumber ?? '' });
  const [formValue, setFormValue] = useState(opened);
  const [isDirty, setIsDirty] = useState(false);
  const lineNumber = usePhoneAccount()?.phoneNumber;
  const isComplete = isValidPhoneNumber(formValue.phoneNumber);
  // A number left as it was opened is not checked against the line, so an entry that already
  // matches it shows this error only after its number is edited.
  const isOwnLine =
    formValue.phoneNumber !== opened.phoneNumber && isSameNumber(formValue.phoneNumber, lineNumber);
  // Called with a field name, this returns the handler for that field. The updater form merges
  // into the latest value, so an edit to one field cannot overwrite the other with an older copy.
  const handleInputChange = (field: keyof FormValue) => (text: string) => {
    setFormValue((value) => ({ ...value, [field]: text }));
    setIsDirty(text !== '');
  };
  // The line's own number takes precedence over the check for completeness. When editing, cutting
  // a stored number short shows the error at once. On a new entry the same partial number shows
  // none, yet it still cannot be saved.
  const error: TextKey | false = isOwnLine
    ? 'errors.trustedNumber.sameAsOBL'
    : // A new number is incomplete until it is typed.
      !isComplete && opened.phoneNumber !== '' && 'validPhone';
  return {
    opened,
    formValue,
    handleInputChange,
    isDirty,
    numberError: error ? translate(error) : undefined,
    /** Customers' calls would ring nowhere at an incomplete number, or at the line's own. */
    canSave: isDirty && formValue.name !== '' && isComplete && !isOwnLine,
  };
}

type FieldsProps = ReturnType<typeof useCallForwardingForm> & { idPrefix: string; autoFocus?: boolean };

export const CallForwardingFields = ({
  formValue,
  handleInputChange,
  numberError,
  idPrefix,
  autoFocus,
}: FieldsProps) => (
  <>
    <Input
      autoFocus={autoFocus}
      fsClass={FullStoryClasses.MASK}
      onChangeText={handleInputChange('name')}
      title={translate('callForwardingScreen.labels.name')}
      trackId={`${idPrefix}-name`}
      value={formValue.name}
    />
    <PhoneField
      error={numberError}
      onChangeText={handleInputChange('phoneNumber')}
      title={translate('callForwardingScreen.labels.phone')}
      trackId={`${idPrefix}-number`}
      value={formValue.phoneNumber}
    />
  </>
);

import { useState } from 'react';
import { FullStoryClasses } from '../../../analytics/FullStoryService';
import Input from '../../../components/inputs/Input.component';
import PhoneField from '../../../components/inputs/PhoneField.component';
import { translate } from '../../../i18n/translate';
import { useDispatch } from '../../../state/hooks';
import type { CallForwardingNumber } from '../../../state/sessionTypes';
import { PhoneAccountActions } from '../../PhoneAccountActions';

type FormValue = { name: string; phoneNumber: string };

export function useCallForwardingDispatch() {
  const send = useDispatch();
  return {
    createCallForwardingNumber: (value: FormValue) =>
      send({ type: PhoneAccountActions.CREATE_CALL_FORWARDING_NUMBER, ...value }),
    updateCallForwardingNumber: (change: CallForwardingNumber) =>
      send({ type: PhoneAccountActions.UPDATE_CALL_FORWARDING_NUMBER, ...change }),
    deleteCallForwardingNumber: (id: string) =>
      send({ type: PhoneAccountActions.DELETE_CALL_FORWARDING_NUMBER, id }),
  };
}

/** `isDirty` says whether the last edit left its field filled. */
export function useCallForwardingForm({ name, phoneNumber }: Omit<CallForwardingNumber, 'id'>) {
  const [formValue, setFormValue] = useState<FormValue>({ name: name ?? '', phoneNumber: phoneNumber ?? '' });
  const [isDirty, setIsDirty] = useState(false);
  const handleInputChange = (field: keyof FormValue) => (text: string) => {
    setFormValue((value) => ({ ...value, [field]: text }));
    setIsDirty(text !== '');
  };
  return { formValue, handleInputChange, isDirty };
}

type FieldsProps = ReturnType<typeof useCallForwardingForm> & { idPrefix: string; autoFocus?: boolean };

export const CallForwardingFields = ({ formValue, handleInputChange, idPrefix, autoFocus }: FieldsProps) => (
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
      onChangeText={handleInputChange('phoneNumber')}
      title={translate('callForwardingScreen.labels.phone')}
      trackId={`${idPrefix}-number`}
      value={formValue.phoneNumber}
    />
  </>
);

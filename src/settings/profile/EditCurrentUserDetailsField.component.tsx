/*
 * Picks the input that suits a field's type and reports edits upwards. The value belongs to the
 * parent; only the error text is kept here. Phone, email and URL inputs go through `update`, which
 * passes the value on and decides when to check it, while an address has its own component and
 * plain text shows no error.
 */
import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { AddressInput, Input, PhoneInput } from '../../components/inputs';
import { ContactDetailsTextInput } from '../../contacts/edit/formParts';
import { phoneTypeOptions } from '../../contacts/edit/phoneTypeOptions';
import { formatUrl } from '../../device/webAddresses';
import { LocaleActions } from '../../locales/LocaleActions';
import { dispatch } from '../../state/access';
import { useAppSelector } from '../../state/hooks';
import { translateProfileLabel } from './profileLabels';
import { getFieldError, type ProfileAddress, type ProfileField } from './userProfileForm';

type Value = ProfileField['value'];

/**
 * The input reports only the parts that changed, so they are merged over the current address.
 * Provinces depend on the country and are requested again whenever its code changes.
 */
function AddressField({ value, onUpdate }: { value?: ProfileAddress; onUpdate: (value: Value) => void }) {
  const { countries, provinces } = useAppSelector(({ locales }) => locales);
  const placesAutoCompleteKey = useAppSelector(({ session }) => session.googleApiInfo?.placesApiKey);
  const countryCode = value?.countryCode;
  useEffect(() => void dispatch(LocaleActions.listProvinces(countryCode)), [countryCode]);
  return (
    <AddressInput
      {...value}
      countries={countries}
      onChange={(change) => onUpdate({ ...value, ...change })}
      placesAutoCompleteKey={placesAutoCompleteKey}
      provinces={provinces}
    />
  );
}

/** An error appears on blur, and clears with the first change that fixes it. */
export function EditCurrentUserDetailsField({
  field,
  onUpdate,
}: {
  field: ProfileField;
  onUpdate: (value: Value) => void;
}) {
  const [error, setError] = useState('');
  // The new value is checked directly, since the `field` prop still holds the old one until the
  // next render. Typing 'maya@bakery' shows nothing at first; leaving the field sets the error,
  // and from then on each keystroke is checked until the value passes.
  const update = (value: Value, isLeaving = false) => {
    onUpdate(value);
    if (error || isLeaving) setError(getFieldError({ type: field.type, value }) || '');
  };

  // The early returns below must stay after the hook above, so that it runs in each render.
  const { type, value } = field;
  const label = translateProfileLabel(field.label);
  if (type === 'address') return <AddressField onUpdate={onUpdate} value={value} />;
  if (type === 'phone') {
    return (
      <View>
        <PhoneInput
          error={error}
          handleChange={({ number, type: kind }) => update({ number, type: kind ?? '' })}
          isClearable
          number={value?.number}
          onBlur={(number) => update({ ...value, number }, true)}
          title={label}
          typeOptions={phoneTypeOptions}
          typeSelection={value?.type}
        />
      </View>
    );
  }

  const text = {
    handleOnUpdate: (typed: string) => update(typed),
    isNewContact: false,
    label,
    testID: field.valuePath,
    value,
  };
  const exact = { ...text, autoCapitalize: 'none', autoCorrect: false, error, trim: false } as const;
  switch (type) {
    case 'email':
      return (
        <ContactDetailsTextInput {...exact} keyboardType="email-address" onBlur={() => update(value, true)} />
      );
    // On leaving, the formatted address replaces the typed one in the form, and the check applies
    // to that result.
    case 'url':
      return (
        <ContactDetailsTextInput
          {...exact}
          keyboardType="url"
          onBlur={() => update(formatUrl(value), true)}
        />
      );
    case 'text':
      return (
        <ContactDetailsTextInput
          {...text}
          autoCapitalize={field.label === 'Business name' ? 'words' : 'sentences'}
        />
      );
    // Remaining types are shown but cannot be edited, so they never call `onUpdate`.
    default:
      return <Input disabled title={label} value={value} />;
  }
}

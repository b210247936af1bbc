/*
 * Checks and completes the website field of the contact form by one and the same address, the
 * trimmed text after formatUrl, so that the error belongs to what would be stored and not to the
 * raw typing.
 */
import { formatUrl } from '../../device/webAddresses';
import { FieldTypes } from '../../formatting/FieldTypes';
import { useFieldError } from './EditContactDetailsContext';
import { getFieldError } from './fieldChecks';
import { ContactDetailsTextInput, type FieldProps } from './formParts';

/** A web address, completed with its scheme when the field is left. */
export function ContactDetailsUrlInput({ handleOnUpdate, ...props }: FieldProps & { trackId?: string }) {
  const address = formatUrl(props.value?.trim());
  const error = getFieldError({ type: FieldTypes.URL, value: address });
  const { shownError, onEdit, onBlur } = useFieldError({
    error,
    isEmpty: !address,
    isStored: !props.isNewContact,
    isCheckedAtOnce: true,
  });

  // While the address has an error, complete gives back the text as typed, so a mistake stays
  // visible for correction.
  return (
    <ContactDetailsTextInput
      {...props}
      autoCapitalize="none"
      autoCorrect={false}
      complete={(typed) => (error ? typed : address)}
      error={shownError}
      handleOnUpdate={(text) => {
        onEdit();
        handleOnUpdate(text);
      }}
      keyboardType="url"
      onBlur={onBlur}
      trim={false}
    />
  );
}

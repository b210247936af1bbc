/*
 * Lists the contact's custom fields as inputs and offers the account's definitions for adding. The
 * inputs are drawn from the form's own entries, and the definitions from the database serve the
 * adder alone. Adding and editing both go through setCustomField, which replaces the entry with
 * the same customFieldId.
 */
import { useTableRows } from '../../database/useRows';
import { translate } from '../../i18n/translate';
import { CustomFieldInput } from './customFieldInputs';
import { replaceByCode, type FormCustomField, type FormOwner, type SectionProps } from './formContact';
import { FieldAdder, Fields, Section, SectionHeader } from './formParts';

/** The custom fields that the contact has a value for, and those that the user adds. */
export default function CustomFieldsEditContactDetails({
  formContact,
  setFormContact,
  isNewContact,
  users,
}: SectionProps & { users: readonly FormOwner[] }) {
  const definitions = useTableRows('CustomFields');
  // Without definitions the whole section is left out, its heading included.
  if (definitions.length === 0) return null;

  const setCustomField = (field: FormCustomField) =>
    setFormContact(replaceByCode('customFields', 'customFieldId', field));
  const addable = definitions.map(({ customFieldId, name, type, values }) => ({
    label: name ?? '',
    isPresent: formContact.customFields.some((field) => field.customFieldId === customFieldId),
    // The entry takes its name, type and values from the definition, since the input above reads
    // them from the entry. The null value still counts as present, because isPresent compares ids.
    add: () => setCustomField({ customFieldId, fieldName: name ?? '', type, values, value: null }),
  }));

  return (
    <Section>
      <SectionHeader title={translate('customFields')} />
      <Fields>
        {formContact.customFields.map((field) => (
          <CustomFieldInput
            handleOnUpdate={(value) => setCustomField({ ...field, value })}
            isNewContact={isNewContact}
            key={field.customFieldId}
            label={field.fieldName}
            type={field.type}
            users={users}
            value={field.value}
            values={field.values}
          />
        ))}
        <FieldAdder fields={addable} isSearchable label={translate('addCustomField')} />
      </Fields>
    </Section>
  );
}

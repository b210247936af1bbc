/*
 * Maps the type of a custom field to the input that edits it. CustomFieldInput looks the type up
 * in INPUTS and passes the props on; the inputs turn the stored text into what their control needs
 * and report changes through handleOnUpdate. No state is kept here, so an edit shows once the
 * caller passes the new value back in.
 */
import type { ReactNode } from 'react';
import { FullStoryClasses } from '../../analytics/FullStoryService';
import MultilineInput from '../../components/inputs/MultilineInput.component';
import MultiSelect from '../../components/inputs/MultiSelect.component';
import NumberInput from '../../components/inputs/NumberInput.component';
import PhoneField from '../../components/inputs/PhoneField.component';
import { isIOS } from '../../device/appInfo';
import { getDays, getMonths } from '../../formatting/calendarNames';
import { STATES } from '../../formatting/usStates';
import { translate } from '../../i18n/translate';
import { CustomFields, MAX_YEAR_LENGTH, YES_NO_OPTIONS } from '../customFields/CustomFields';
import { ContactDetailsUrlInput } from './ContactDetailsUrlInput.component';
import DateSelect, { ContactDetailsDateInput, FieldType } from './DateSelect.component';
import { getFieldError } from './fieldChecks';
import type { FormOwner } from './formContact';
import { Clearable, ContactDetailsSelectInput, ContactDetailsTextInput, type FieldProps } from './formParts';
import { ContactDetailsOwnerInput } from './GeneralEditContactDetails.component';

export interface CustomInputProps extends FieldProps<string | null> {
  type?: string | null;
  /** The field's options, separated by commas. */
  values?: string | null;
  /**
   * Needed by the input for user fields; inputs that spread fieldOf do not hand it on.
   */
  users: readonly FormOwner[];
}

const STATE_PREFIX = 'US-';
/**
 * Missing or empty text gives no items, whereas ''.split(',') would give one empty item. 'a,b'
 * gives 'a' and 'b', so a comma cannot be part of an item.
 */
const splitList = (text?: string | null): string[] => (text ? text.split(',') : []);
/**
 * Narrows the props to the shared ones, so that type, values and users are not spread into an
 * inner input.
 */
const fieldOf = ({ label, value, handleOnUpdate, isNewContact }: CustomInputProps) => ({
  label,
  value,
  handleOnUpdate,
  isNewContact,
});

/**
 * No choice is '0' on either platform: it is the none value of the select, and the iOS branch
 * reports it on clearing or when the picker gives null.
 */
export function ContactDetailsDayOrMonthInput(props: CustomInputProps) {
  // Whatever is not a day of the week is treated as a month; INPUTS registers this input for those
  // two types.
  const isDay = props.type === CustomFields.DAY_OF_WEEK;
  if (!isIOS())
    return (
      <ContactDetailsSelectInput {...fieldOf(props)} none="0" options={isDay ? getDays() : getMonths()} />
    );
  return (
    <Clearable {...props} onClear={() => props.handleOnUpdate('0')}>
      <DateSelect
        field={isDay ? FieldType.DAY : FieldType.MONTH}
        fsClass={FullStoryClasses.MASK}
        handleOnSelect={(value) => props.handleOnUpdate(String(value ?? '0'))}
        label={props.label}
        selected={props.value}
      />
    </Clearable>
  );
}

/**
 * The check runs on the current value at every render, so the message does not wait for a blur.
 * Clearing reports null here, whereas the phone and multiline inputs report ''.
 */
export const ContactDetailsCustomEmailInput = (props: CustomInputProps) => (
  <ContactDetailsTextInput
    {...fieldOf(props)}
    autoCapitalize="none"
    autoCorrect={false}
    error={getFieldError(props) || undefined}
    keyboardType="email-address"
    onClear={() => props.handleOnUpdate(null)}
  />
);

export const ContactDetailsCustomPhoneInput = (props: CustomInputProps) => (
  <Clearable {...props} onClear={() => props.handleOnUpdate('')}>
    <PhoneField
      error={getFieldError(props) || undefined}
      onChangeText={props.handleOnUpdate}
      title={props.label}
      value={props.value}
    />
  </Clearable>
);

export const ContactDetailsMultilineInput = (props: CustomInputProps) => (
  <Clearable {...props} onClear={() => props.handleOnUpdate('')}>
    <MultilineInput label={props.label} onChange={props.handleOnUpdate} value={props.value} />
  </Clearable>
);

/**
 * The chosen items are stored as one text: 'red,blue' is split for the control, and a choice of
 * red, blue and green is reported as 'red,blue,green'. An empty choice gives ''.
 */
export const ContactDetailsMultiSelectInput = (props: CustomInputProps) => (
  <Clearable {...props} onClear={() => props.handleOnUpdate('')}>
    <MultiSelect
      fsClass={FullStoryClasses.MASK}
      isEditable
      label={props.label}
      options={splitList(props.values)}
      selectedOptions={splitList(props.value)}
      setSelectedItems={(chosen) => props.handleOnUpdate(chosen.join(','))}
      topBarTitle={translate('selectAll')}
    />
  </Clearable>
);

/**
 * Decimals are allowed except for whole numbers and years, and a year is also limited to
 * MAX_YEAR_LENGTH.
 */
export function ContactDetailsNumberInput(props: CustomInputProps) {
  const isYear = props.type === CustomFields.YEAR;
  return (
    <Clearable {...props} onClear={() => props.handleOnUpdate('')}>
      <NumberInput
        decimal={!isYear && props.type !== CustomFields.NUMBER_WHOLE}
        fsClass={FullStoryClasses.MASK}
        label={props.label}
        maxLength={isYear ? MAX_YEAR_LENGTH : undefined}
        onChangeText={props.handleOnUpdate}
        type={props.type ?? undefined}
        value={props.value}
      />
    </Clearable>
  );
}

/**
 * The prefix is taken off the option values, so 'US-CA' is stored as 'CA'. With the prefix left
 * on, a stored 'CA' would equal no option.
 */
export const ContactDetailsStateInput = (props: CustomInputProps) => (
  <ContactDetailsSelectInput
    {...fieldOf(props)}
    options={STATES.map(({ label, value }) => ({ label, value: value.replace(STATE_PREFIX, '') }))}
    searchable
  />
);

function ChoiceInput(props: CustomInputProps) {
  // A carriage return in a choice is removed, because the text is also the stored value:
  // 'Small\r,Large' gives 'Small' and 'Large'. Null values give no options.
  const choices = props.values?.split(',').map((choice) => choice.replace('\r', '')) ?? [];
  return (
    <ContactDetailsSelectInput
      {...fieldOf(props)}
      options={choices.map((value) => ({ label: value, value }))}
    />
  );
}

/**
 * Undefined belongs to the value type because the key is whatever text the field carries, which
 * forces the caller to handle a miss. A new type needs an entry here to get more than the text
 * input.
 */
const INPUTS: Record<string, ((props: CustomInputProps) => ReactNode) | undefined> = {
  [CustomFields.CURRENCY]: ContactDetailsNumberInput,
  [CustomFields.DATE]: ContactDetailsDateInput,
  [CustomFields.DAY_OF_WEEK]: ContactDetailsDayOrMonthInput,
  [CustomFields.EMAIL]: ContactDetailsCustomEmailInput,
  [CustomFields.MONTH]: ContactDetailsDayOrMonthInput,
  [CustomFields.MULTI_SELECT]: ContactDetailsMultiSelectInput,
  [CustomFields.NUMBER_DECIMAL]: ContactDetailsNumberInput,
  [CustomFields.NUMBER_WHOLE]: ContactDetailsNumberInput,
  [CustomFields.PERCENT]: ContactDetailsNumberInput,
  [CustomFields.PHONE]: ContactDetailsCustomPhoneInput,
  [CustomFields.RADIO]: ChoiceInput,
  [CustomFields.SELECT]: ChoiceInput,
  [CustomFields.STATE]: ContactDetailsStateInput,
  [CustomFields.TEXT_AREA]: ContactDetailsMultilineInput,
  [CustomFields.USER]: ContactDetailsOwnerInput,
  [CustomFields.WEBSITE]: (props) => <ContactDetailsUrlInput {...fieldOf(props)} />,
  [CustomFields.YEAR]: ContactDetailsNumberInput,
  // The options are fixed, so the field's own values are not used.
  [CustomFields.YES_NO]: (props) => (
    <ContactDetailsSelectInput {...fieldOf(props)} options={YES_NO_OPTIONS} />
  ),
};

/** The input for a custom field's type; an unknown type is edited as text. */
export function CustomFieldInput(props: CustomInputProps) {
  // The capital letter matters: JSX takes a lowercase name for a built-in element. The chosen
  // input gets all props, the text fallback only the shared ones.
  const Field = INPUTS[props.type ?? ''];
  return Field ? <Field {...props} /> : <ContactDetailsTextInput {...fieldOf(props)} />;
}

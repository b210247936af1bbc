/*
 * Edits the phone numbers, email addresses and fax number, which are lists in the form contact.
 * The list components render an input per entry and append blank entries up to the slot limits,
 * while an input replaces its own entry by index. Errors are worked out on every render;
 * useFieldError is told about edits and blurs and returns the error to show. The basic form has no
 * add buttons.
 */
import { use, type ReactNode } from 'react';
import Animate, { AnimationTypes } from '../../components/Animate.component';
import AddFieldButton from '../../components/inputs/AddFieldButton.component';
import PhoneInput from '../../components/inputs/PhoneInput.component';
import { FieldTypes } from '../../formatting/FieldTypes';
import { translate } from '../../i18n/translate';
import type { PhoneEntry } from '../contactEntries';
import { SLOT_COUNTS, slotCode } from '../contactSlots';
import { EditContactDetailsContext, useFieldError, useReportError } from './EditContactDetailsContext';
import { getFieldError } from './fieldChecks';
import { append, replaceAt, type SectionProps } from './formContact';
import { ContactDetailsTextInput, Fields, Section, SectionHeader } from './formParts';
import { faxTypeOptions, phoneTypeOptions } from './phoneTypeOptions';

const SlideIn = ({ isAnimated, children }: { isAnimated: boolean; children: ReactNode }) => (
  <Animate animateOnMount={isAnimated} animation={AnimationTypes.SlideDown}>
    {children}
  </Animate>
);

type EntryProps = SectionProps & { index: number };

/**
 * Needs an existing entry at index, because entry.email is read without a fallback.
 * EditContactDetailsEmails ensures this by mapping over the list.
 */
export function ContactDetailsEmailInput({ formContact, setFormContact, isNewContact, index }: EntryProps) {
  const { additionalEditRequirements, shouldCheckRequired } = use(EditContactDetailsContext);
  // The slot code of this position is the key into the extra requirements and also the test ID.
  const field = slotCode('emailAddresses', index);
  const entry = formContact.emailAddresses[index];
  const isRequired = additionalEditRequirements?.[field]?.isRequired;
  const { shownError, onEdit, onBlur } = useFieldError({
    error: getFieldError({ type: FieldTypes.EMAIL, value: entry, isRequired }, shouldCheckRequired),
    isEmpty: !entry.email,
    // A required address that is missing always blocks.
    isStored: !isNewContact && Boolean(entry.email),
    isCheckedAtOnce: shouldCheckRequired,
    isCheckedWhileTyping: true,
  });
  const setEmailAddress = (email: string) => {
    onEdit();
    setFormContact(replaceAt('emailAddresses', index, { email }));
  };

  return (
    <SlideIn isAnimated={index > 0}>
      <ContactDetailsTextInput
        autoCapitalize="none"
        autoComplete="off"
        autoCorrect={false}
        autoFocus={isRequired}
        error={shownError}
        // Keyboards append a space to a suggested address.
        handleOnUpdate={(text) => setEmailAddress(text.trim())}
        isNewContact={isNewContact}
        keyboardType="email-address"
        label={translate('email.email')}
        onBlur={onBlur}
        testID={field}
        value={entry.email}
      />
    </SlideIn>
  );
}

/**
 * Serves phone and fax alike: list picks the attribute, the slot code, the title and the type
 * options.
 */
export function ContactDetailsPhoneInput(props: EntryProps & { list: 'phoneNumbers' | 'faxNumbers' }) {
  const { formContact, setFormContact, isBasic, isNewContact, index, list } = props;
  const isFax = list === 'faxNumbers';
  // The fax input is rendered for index 0 even when the list is empty, so a missing entry is read
  // as an empty one.
  const entry: PhoneEntry = formContact[list][index] ?? {};
  const { shownError, onEdit, onBlur } = useFieldError({
    error: getFieldError({ type: FieldTypes.PHONE, value: entry }),
    isEmpty: !entry.number,
    // What was typed into the basic form is checked again by the full one.
    isCheckedAtOnce: isNewContact && !isBasic,
  });
  // Counts the filled numbers up to this one, so the message lands on the surplus entries and not
  // on earlier ones. If the limit were 3, then for A, blank, B, C, D the count is 3 at C, which
  // passes, and 4 at D, which is marked. The blank is neither counted nor marked.
  const hasNoSlot =
    formContact[list].slice(0, index + 1).filter(({ number }) => number).length > SLOT_COUNTS.phoneNumbers &&
    Boolean(entry.number);
  // A surplus number is reported separately from the format error, and its message takes
  // precedence over shownError below.
  useReportError(hasNoSlot);

  return (
    <SlideIn isAnimated={!entry.number && !isFax}>
      <PhoneInput
        error={hasNoSlot ? translate('tooManyPhones', { most: SLOT_COUNTS.phoneNumbers }) : shownError}
        handleChange={({ number, type }) => {
          // Choosing another type is not an edit of the number, so it does not touch the error
          // state.
          if (number !== entry.number) onEdit();
          // Removing the number also sets the extension to null, which would otherwise outlive it.
          // While there is a number, the extension is left out of the update.
          setFormContact(replaceAt(list, index, { number, type, ...(!number && { extension: null }) }));
        }}
        isClearable={!isNewContact}
        number={entry.number}
        onBlur={onBlur}
        testID={slotCode(list, index)}
        title={translate(isFax ? 'fax' : 'phone')}
        typeOptions={isFax ? faxTypeOptions : phoneTypeOptions}
        typeSelection={entry.type}
      />
    </SlideIn>
  );
}

/**
 * The add button goes by the length of the list, blank entries included, whereas the surplus check
 * counts filled numbers only.
 */
export function EditContactDetailsPhoneNumbers(props: SectionProps) {
  const { formContact, setFormContact, isBasic } = props;
  const addPhoneNumber = () =>
    setFormContact(append('phoneNumbers', { type: '', number: '', extension: '', field: '' }));
  return (
    <>
      {formContact.phoneNumbers.map((_, index) => (
        <ContactDetailsPhoneInput {...props} index={index} key={index} list="phoneNumbers" />
      ))}
      {!isBasic && formContact.phoneNumbers.length < SLOT_COUNTS.phoneNumbers && (
        <AddFieldButton label={translate('addPhone')} onPress={addPhoneNumber} />
      )}
    </>
  );
}

/**
 * The index is the key, so replacing an entry while the user types keeps its input mounted.
 */
export function EditContactDetailsEmails(props: SectionProps) {
  const { formContact, setFormContact, isBasic } = props;
  const addEmailAddress = () => setFormContact(append('emailAddresses', { email: '', field: '' }));
  return (
    <>
      {formContact.emailAddresses.map((_, index) => (
        <ContactDetailsEmailInput {...props} index={index} key={index} />
      ))}
      {!isBasic && formContact.emailAddresses.length < SLOT_COUNTS.emailAddresses && (
        <AddFieldButton label={translate('addEmail')} onPress={addEmailAddress} />
      )}
    </>
  );
}

/**
 * Fax has a single input at index 0 and no add button, unlike the two lists before it.
 */
export default function PhoneEmailEditContactDetails(props: SectionProps) {
  return (
    <Section>
      <SectionHeader title={translate('phoneEmail')} />
      <Fields>
        <EditContactDetailsPhoneNumbers {...props} />
        <EditContactDetailsEmails {...props} />
        <ContactDetailsPhoneInput {...props} index={0} list="faxNumbers" />
      </Fields>
    </Section>
  );
}

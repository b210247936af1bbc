/*
 * Builds the general section of the contact form: names, company, job title, owner, tags and the
 * optional name parts. The caller holds the form contact; an input shows one attribute of it and
 * sends a new value back through setFormContact and setAttribute. Only the company input has
 * asynchronous work: a typed company goes into the form first and is swapped for the created one
 * later. The custom field inputs reuse the owner input for fields that hold a user.
 */
import { useRef } from 'react';
import { Analytics } from '../../analytics/Analytics';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import Select from '../../components/inputs/Select.component';
import type { SelectOption } from '../../components/inputs/SelectOption';
import { useTableRows } from '../../database/useRows';
import { getFullName } from '../../formatting/contactNames';
import { translate } from '../../i18n/translate';
import TagSelect from '../../tags/TagSelect.component';
import type { TagEntry } from '../../tags/tagsMerge';
import { capitalize } from '../../utils/capitalize';
import { logError } from '../../utils/logError';
import { updateOrCreateCompany } from '../companies/companiesGql';
import type { CompanyEntry } from '../contactEntries';
import { AdditionalFieldLabels } from './editContactForm';
import {
  blankToEmpty,
  setAttribute,
  type FormContact,
  type FormOwner,
  type SectionProps,
} from './formContact';
import {
  Clearable,
  ContactDetailsSelectInput,
  ContactDetailsTextInput,
  FieldAdder,
  Fields,
  Section,
  SectionHeader,
  type FieldProps,
} from './formParts';

export const CONTACT_TITLES = ['Ms.', 'Mr.', 'Mrs.', 'Dr.'];
export const CONTACT_SUFFIXES = ['Jr.', 'Sr.', 'II', 'III', 'IV', 'Esq.', 'MD', 'PhD'];

/**
 * Label and value are the same text, so 'Dr.' is both shown and stored.
 */
const toOptions = (texts: string[]) => texts.map((value) => ({ label: value, value }));

/**
 * The options come from CONTACT_TITLES, but otherLabel is made from the current value, so a title
 * outside that list still brings its own label.
 */
export const ContactDetailsTitleInput = (props: FieldProps) => (
  <ContactDetailsSelectInput
    {...props}
    options={toOptions(CONTACT_TITLES)}
    otherLabel={capitalize(props.value)}
  />
);

/**
 * Unlike the title, the suffix is passed on without a change of case; null becomes undefined.
 */
export const ContactDetailsSuffixInput = (props: FieldProps) => (
  <ContactDetailsSelectInput
    {...props}
    options={toOptions(CONTACT_SUFFIXES)}
    otherLabel={props.value ?? undefined}
  />
);

/**
 * Edits the company as an entry, not as text: a pick hands over the whole table row, a typed name
 * an entry with just companyName, and clearing an empty entry.
 */
export function ContactDetailsCompanyInput(props: FieldProps<CompanyEntry>) {
  const { label, value, handleOnUpdate } = props;
  const companies = useTableRows('Companies', 'companyName');

  // The entry last handed to the form. create reads it after an await, when the value captured at
  // the call may be out of date, so it has to be a ref.
  const latest = useRef<CompanyEntry>(null);
  // Records and reports the same object, so that create can compare by identity. An update that
  // went around choose would leave the ref stale, and a late answer could then overwrite it.
  const choose = (company: CompanyEntry) => handleOnUpdate((latest.current = company));

  const create = async (typed: CompanyEntry) => {
    // Apply the name at once: offline, the contact's upload creates the company.
    choose(typed);
    // A failed request is logged and goes no further; the typed name stays in the form.
    try {
      const company = await updateOrCreateCompany(typed, true);
      // The user may pick or clear the company while the request runs. The created company
      // replaces the typed one if that is still the latest choice; otherwise the form is left
      // alone.
      if (latest.current === typed) choose(company);
      Analytics.trackEvent(AnalyticsEvents.COMPANY_ADDED, { source: AnalyticsEvents.EDIT_CONTACT });
    } catch (error) {
      logError('A company could not be created', error);
    }
  };
  // Picking the company that is already set clears it: with id 'c1' in the form, choosing 'c1'
  // gives {} and choosing 'c2' gives that company. No option at all also gives {}.
  const select = (option?: SelectOption) => {
    const company = option?.value as CompanyEntry | undefined;
    if (option?.isNewItem) void create({ companyName: option.label });
    else choose(company && company.id !== value?.id ? company : {});
  };

  return (
    <Clearable {...props} onClear={() => choose({})}>
      <Select
        autoCapitalize="words"
        disableDeselect
        enableCreate
        isCheckedAttribute="id"
        label={label}
        onSelect={select}
        options={companies.map((company) => ({
          key: company.id,
          label: company.companyName ?? '',
          value: company,
        }))}
        searchable
        selected={value?.companyName ? { label: value.companyName, value } : undefined}
        testID={props.testID}
      />
    </Clearable>
  );
}

/** Chooses a user of the account by the id as a text; "0" stands for nobody. */
export function ContactDetailsOwnerInput({ users, ...props }: FieldProps & { users: readonly FormOwner[] }) {
  // Ids become text for the select; whoever handles the update turns the text back into a user.
  const options = users.map((user) => ({ label: getFullName(user) ?? '', value: String(user.userId) }));
  return <ContactDetailsSelectInput {...props} cleared="" none="0" options={options} />;
}

/**
 * Missing tags are shown as an empty list, and clearing stores an empty list, not null.
 */
export function ContactDetailsTagInput(props: FieldProps<TagEntry[]>) {
  const { label, value, handleOnUpdate } = props;
  const tags = useTableRows('Tags', 'name');
  return (
    <Clearable {...props} onClear={() => handleOnUpdate([])}>
      <TagSelect
        isEditable
        label={label}
        options={tags}
        selectedOptions={value ?? []}
        setSelectedItems={handleOnUpdate}
        topBarTitle={translate('selectAll')}
      />
    </Clearable>
  );
}

/**
 * The name is the attribute of the form contact, listLabel the text in the adder and label a
 * translation key. With "as const" the names stay literal types, so they can index the form
 * contact.
 */
const ADDITIONAL_FIELDS = [
  { name: 'title', listLabel: AdditionalFieldLabels.TITLE, label: 'title', Field: ContactDetailsTitleInput },
  {
    name: 'suffix',
    listLabel: AdditionalFieldLabels.SUFFIX,
    label: 'suffix',
    Field: ContactDetailsSuffixInput,
  },
  {
    name: 'middleName',
    listLabel: AdditionalFieldLabels.MIDDLE_NAME,
    label: 'middleName',
    Field: ContactDetailsTextInput,
  },
  {
    name: 'preferredName',
    listLabel: AdditionalFieldLabels.NICK_NAME,
    label: 'nickName',
    Field: ContactDetailsTextInput,
  },
] as const;

export function GeneralAdditionalFields({ formContact, setFormContact, isNewContact }: SectionProps) {
  // An empty string counts as present, null and undefined as absent. A field thus stays on screen
  // when its text is deleted down to ''.
  const isPresent = (name: keyof FormContact) => typeof formContact[name] === 'string';
  return (
    <>
      {ADDITIONAL_FIELDS.filter(({ name }) => isPresent(name)).map(({ name, label, Field }) => (
        <Field
          handleOnUpdate={(text) => setFormContact(setAttribute(name, text))}
          isNewContact={isNewContact}
          key={name}
          label={translate(label)}
          testID={name}
          value={formContact[name]}
        />
      ))}
      <FieldAdder
        fields={ADDITIONAL_FIELDS.map(({ name, listLabel }) => ({
          label: listLabel,
          isPresent: isPresent(name),
          // The empty string is enough to make isPresent true, so the input appears with the next
          // render.
          add: () => setFormContact(setAttribute(name, '')),
        }))}
        label={translate('addGeneralField')}
      />
    </>
  );
}

const NAME_FIELDS = {
  givenName: { label: 'firstName', testID: 'first-name' },
  familyName: { label: 'lastName', testID: 'last-name' },
  jobTitle: { label: 'jobTitle', testID: 'job-title' },
} as const;

/**
 * The text goes through blankToEmpty before it is stored. In the basic form the first name takes
 * the focus; the other names leave it alone.
 */
export function NameInput({
  name,
  formContact,
  setFormContact,
  isBasic,
  isNewContact,
}: SectionProps & { name: keyof typeof NAME_FIELDS }) {
  const { label, testID } = NAME_FIELDS[name];
  return (
    <ContactDetailsTextInput
      autoFocus={isBasic && name === 'givenName'}
      handleOnUpdate={(text) => setFormContact(setAttribute(name, blankToEmpty(text)))}
      isNewContact={isNewContact}
      label={translate(label)}
      testID={testID}
      value={formContact[name]}
    />
  );
}

export default function GeneralEditContactDetails({
  users,
  ...props
}: SectionProps & { users: readonly FormOwner[] }) {
  const { formContact, setFormContact, isNewContact } = props;
  // Ids are compared as text: among users 7 and 12, '12' stores the user object of 12. An id that
  // matches nobody, such as the cleared '', stores ''.
  const setOwner = (id: string) =>
    setFormContact(setAttribute('user', users.find(({ userId }) => String(userId) === id) ?? ''));
  // The owner input needs at least two users, since with one there is nothing to choose.
  return (
    <Section>
      <SectionHeader title={translate('general')} />
      <Fields>
        <NameInput {...props} name="givenName" />
        <NameInput {...props} name="familyName" />
        <ContactDetailsCompanyInput
          handleOnUpdate={(company) => setFormContact(setAttribute('company', company))}
          isNewContact={isNewContact}
          label={translate('company')}
          testID="company"
          value={formContact.company}
        />
        <NameInput {...props} name="jobTitle" />
        {users.length > 1 && (
          <ContactDetailsOwnerInput
            handleOnUpdate={setOwner}
            isNewContact={isNewContact}
            label={translate('assignedTo')}
            users={users}
            value={formContact.user ? String(formContact.user.userId) : ''}
          />
        )}
        <ContactDetailsTagInput
          handleOnUpdate={(tags) => setFormContact(setAttribute('tags', tags))}
          isNewContact={isNewContact}
          label={translate('tags')}
          value={formContact.tags}
        />
        <GeneralAdditionalFields {...props} />
      </Fields>
    </Section>
  );
}

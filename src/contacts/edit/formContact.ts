import type { Dispatch, SetStateAction } from 'react';
import type { TagEntry } from '../../tags/tagsMerge';
import type {
  AddressEntry,
  ContactEntry,
  EmailAddressEntry,
  PhoneEntry,
  SocialAccountEntry,
} from '../contactEntries';
import { firstFreeSlot, SLOT_COUNTS, slotCode, type SlottedList } from '../contactSlots';

type Text = string | null;

export interface FormCustomField {
  customFieldId?: number;
  fieldName: string;
  type?: Text;
  value?: Text;
  /** The options, separated by commas. */
  values?: Text;
}

export interface FormOwner {
  userId: number;
  givenName?: Text;
  familyName?: Text;
}

type Copied =
  | 'birthday'
  | 'company'
  | 'contactId'
  | 'contactType'
  | 'familyName'
  | 'givenName'
  | 'jobTitle'
  | 'middleName'
  | 'preferredName'
  | 'spouseName'
  | 'suffix'
  | 'website';

/** The working copy of the contact that is being added or edited. */
export interface FormContact extends Pick<ContactEntry, Copied> {
  /** The local id. */
  id?: Text;
  /** The salutation, stored as `prefix`. */
  title?: Text;
  user?: FormOwner | '' | null;
  addresses: AddressEntry[];
  customFields: FormCustomField[];
  emailAddresses: EmailAddressEntry[];
  faxNumbers: PhoneEntry[];
  phoneNumbers: PhoneEntry[];
  socialAccounts: SocialAccountEntry[];
  tags: TagEntry[];
}

/** What every section of the form gets. */
export interface SectionProps {
  formContact: FormContact;
  /** Sections pass updater functions, not copies: a sheet reports its choice long after the render that opened it. */
  setFormContact: Dispatch<SetStateAction<FormContact>>;
  isBasic?: boolean;
  isNewContact: boolean;
}

type Update = (form: FormContact) => FormContact;
type ListName = {
  [Name in keyof FormContact]-?: FormContact[Name] extends unknown[] ? Name : never;
}[keyof FormContact];
type EntryOf<List extends ListName> = FormContact[List][number];

export const setAttribute =
  <Name extends keyof FormContact>(name: Name, value: FormContact[Name]): Update =>
  (form) => ({ ...form, [name]: value });

/** A text of only white space counts as empty. */
export const blankToEmpty = (text: string): string => (text.trim() ? text : '');

export const append =
  <List extends ListName>(list: List, entry: EntryOf<List>): Update =>
  (form) => ({ ...form, [list]: [...form[list], entry] });

/** Merges the values into the first entry with the same `code`, or appends them as a new entry. */
export const replaceByCode =
  <List extends ListName>(list: List, code: keyof EntryOf<List>, values: EntryOf<List>): Update =>
  (form) => {
    const entries: EntryOf<List>[] = form[list];
    const index = entries.findIndex((entry) => entry[code] === values[code]);
    if (index < 0) return append(list, values)(form);
    return {
      ...form,
      [list]: entries.map((entry, position) => (position === index ? { ...entry, ...values } : entry)),
    };
  };

/** Changes the entry at a position. It takes the code of that position, unless another entry holds it. */
export const replaceAt =
  <List extends SlottedList>(list: List, index: number, values: EntryOf<List>): Update =>
  (form) => {
    const entries: { field?: Text }[] = [...form[list]];
    const taken = entries.map(({ field }, position) => position !== index && field);
    const own = slotCode(list, index);
    const isFree = index < SLOT_COUNTS[list] && !taken.includes(own);
    entries[index] = {
      ...entries[index],
      ...values,
      field: isFree ? own : entries[index]?.field || firstFreeSlot(list, taken),
    };
    return { ...form, [list]: entries };
  };

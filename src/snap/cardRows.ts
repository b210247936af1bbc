/*
 * Holds the rules between the texts read from a card and the contact that is saved. getKindOptions
 * lists the kinds a text can have, withKind assigns one, and validateSnapFields decides whether
 * the rows may be saved. contactOf and companyNameOf then sort the rows into the contact's fields,
 * while textsWithoutRoom names those that don't fit. The functions leave the rows they get
 * unchanged, and the order of the rows decides which text gets which slot.
 */
import type { SelectOption } from '../components/inputs/SelectOption';
import type { ContactEntry } from '../contacts/contactEntries';
import { SLOT_COUNTS } from '../contacts/contactSlots';
import { getSnapContactFormFieldError } from '../contacts/edit/fieldChecks';
import type { CardField, FilledCardField } from '../contacts/getInitialFields';
import { formatUrl } from '../device/webAddresses';
import { FieldTypes } from '../formatting/FieldTypes';
import { layOutNumber } from '../formatting/callNumbers';
import type { TextKey } from '../i18n/textKeys';
import { translate } from '../i18n/translate';

/** A text on the card, and the kind of contact field that it goes to. */
export type CardRow = FilledCardField;
export type KindOption = CardField & SelectOption;
export type ScannedContact = ContactEntry & { fromScannedBusinessCard?: boolean; transcriptionId?: number };

const { COMPANY, EMAIL_ADDRESSES, FAMILY_NAME, FAX_NUMBERS, GIVEN_NAME, JOB_TITLE, PHONE_NUMBERS, WEBSITE } =
  FieldTypes;

export const EMPTY_ROW: CardRow = { label: '', value: '', type: '', contactValue: '' };

/**
 * Labels are translated on each call and not on import, so the texts fit the language at the time
 * of the call. The value names the contact's field, and the type tells what sort of text it holds.
 */
export function getKindOptions(): KindOption[] {
  const kind = (label: TextKey, value: string, type: string = FieldTypes.TEXT) => ({
    label: translate(label),
    value,
    type,
  });
  // The parentValue is what marks a row as a social account: contactOf looks at it and not at the
  // type.
  const social = (label: TextKey, value: string) => ({
    ...kind(label, value, FieldTypes.SOCIAL),
    parentValue: FieldTypes.SOCIAL_ACCOUNTS,
  });
  return [
    { ...kind('ignore', FieldTypes.IGNORE, FieldTypes.IGNORE), destructive: true },
    kind('firstName', GIVEN_NAME),
    kind('lastName', FAMILY_NAME),
    kind('company', COMPANY),
    kind('email.email', EMAIL_ADDRESSES, FieldTypes.EMAIL),
    kind('phone', PHONE_NUMBERS, FieldTypes.PHONE),
    kind('jobTitle', JOB_TITLE),
    kind('website', WEBSITE),
    kind('fax', FAX_NUMBERS, FieldTypes.FAX),
    social('linkedIn', FieldTypes.LINKED_IN),
    social('twitter', FieldTypes.TWITTER),
    social('facebook', FieldTypes.FACEBOOK),
  ];
}

/**
 * Sets parentValue even when the option has none. A row changed from LinkedIn to phone would
 * otherwise keep it and be saved as a social account too.
 */
export const withKind = (
  { contactValue }: CardRow,
  { label, value, type, parentValue }: KindOption,
): CardRow => ({ label, value, type, parentValue, contactValue });

/**
 * Typed as plain strings so that includes accepts the value of any row.
 */
const NAMING_KINDS: string[] = [GIVEN_NAME, FAMILY_NAME, EMAIL_ADDRESSES];

/**
 * One row of a naming kind is enough, even with an empty text, provided that no row has an error.
 * Without rows the result is false.
 */
export const validateSnapFields = (rows: readonly CardRow[]): boolean =>
  rows.some(({ value }) => NAMING_KINDS.includes(value)) && !rows.some(getSnapContactFormFieldError);

/**
 * Keeps the order of the rows and also the empty texts, so an empty row takes up a slot like any
 * other.
 */
const textsOf = (rows: readonly CardRow[], kind: string) =>
  rows.flatMap(({ value, contactValue }) => (value === kind ? [contactValue] : []));

/**
 * With several company rows the first one counts, whereas contactOf takes the last row for names,
 * job title and website.
 */
export const companyNameOf = (rows: readonly CardRow[]): string | undefined =>
  textsOf(rows, COMPANY)[0]?.trim();

/** How many rows of a kind the new contact has room for. */
export const ROOM = {
  [EMAIL_ADDRESSES]: SLOT_COUNTS.emailAddresses,
  [PHONE_NUMBERS]: SLOT_COUNTS.phoneNumbers,
  [FAX_NUMBERS]: SLOT_COUNTS.faxNumbers,
};

/** The texts that the contact has no room for, so that they will not be saved. */
export const textsWithoutRoom = (rows: readonly CardRow[]): string[] =>
  Object.entries(ROOM).flatMap(([kind, room]) => textsOf(rows, kind).slice(room).filter(Boolean));

/** The contact that the rows describe, without its company and the rows that it has no room for. */
export function contactOf(rows: readonly CardRow[]): ScannedContact {
  // Gives undefined when no row has the kind. With the first names Theo and Ted, in this order,
  // the result is Ted.
  const last = (kind: string) => textsOf(rows, kind).at(-1)?.trim();
  // Cuts off the surplus before numbering, so two fax rows become FAX1 and FAX2 and no field goes
  // beyond the room of its kind.
  const numbers = (kind: typeof PHONE_NUMBERS | typeof FAX_NUMBERS, prefix: string) =>
    textsOf(rows, kind)
      .slice(0, ROOM[kind])
      .map((text, index) => ({ number: layOutNumber(text), field: `${prefix}${index + 1}` }));
  // Formatted only if there is a text, so a missing or blank website doesn't become an address.
  const website = last(WEBSITE);
  return {
    givenName: last(GIVEN_NAME),
    familyName: last(FAMILY_NAME),
    jobTitle: last(JOB_TITLE),
    website: website && formatUrl(website),
    emailAddresses: textsOf(rows, EMAIL_ADDRESSES)
      .slice(0, ROOM[EMAIL_ADDRESSES])
      .map((email, index) => ({ email, field: `EMAIL${index + 1}` })),
    phoneNumbers: numbers(PHONE_NUMBERS, 'PHONE'),
    faxNumbers: numbers(FAX_NUMBERS, 'FAX'),
    socialAccounts: rows.flatMap(({ parentValue, value, contactValue }) =>
      parentValue ? [{ type: value, name: contactValue }] : [],
    ),
    fromScannedBusinessCard: true,
  };
}

import type { SelectOption } from '../components/inputs/SelectOption';
import type { ContactEntry } from '../contacts/contactEntries';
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

export function getKindOptions(): KindOption[] {
  const kind = (label: TextKey, value: string, type: string = FieldTypes.TEXT) => ({
    label: translate(label),
    value,
    type,
  });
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

export const withKind = (
  { contactValue }: CardRow,
  { label, value, type, parentValue }: KindOption,
): CardRow => ({ label, value, type, parentValue, contactValue });

const NAMING_KINDS: string[] = [GIVEN_NAME, FAMILY_NAME, EMAIL_ADDRESSES];

export const validateSnapFields = (rows: readonly CardRow[]): boolean =>
  rows.some(({ value }) => NAMING_KINDS.includes(value)) && !rows.some(getSnapContactFormFieldError);

const textsOf = (rows: readonly CardRow[], kind: string) =>
  rows.flatMap(({ value, contactValue }) => (value === kind ? [contactValue] : []));

export const companyNameOf = (rows: readonly CardRow[]): string | undefined =>
  textsOf(rows, COMPANY)[0]?.trim();

/** The contact that the rows describe, without its company. Rows beyond a list's slots are dropped. */
export function contactOf(rows: readonly CardRow[]): ScannedContact {
  const last = (kind: string) => textsOf(rows, kind).at(-1)?.trim();
  const numbers = (kind: string, prefix: string, limit: number) =>
    textsOf(rows, kind)
      .slice(0, limit)
      .map((text, index) => ({ number: layOutNumber(text), field: `${prefix}${index + 1}` }));
  const website = last(WEBSITE);
  return {
    givenName: last(GIVEN_NAME),
    familyName: last(FAMILY_NAME),
    jobTitle: last(JOB_TITLE),
    website: website && formatUrl(website),
    emailAddresses: textsOf(rows, EMAIL_ADDRESSES)
      .slice(0, 3)
      .map((email, index) => ({ email, field: `EMAIL${index + 1}` })),
    phoneNumbers: numbers(PHONE_NUMBERS, 'PHONE', 5),
    faxNumbers: numbers(FAX_NUMBERS, 'FAX', 2),
    socialAccounts: rows.flatMap(({ parentValue, value, contactValue }) =>
      parentValue ? [{ type: value, name: contactValue }] : [],
    ),
    fromScannedBusinessCard: true,
  };
}

/*
 * Turns a contact and its related lists into labelled rows for display. The section builders write
 * their rows as drafts in display order, without first testing whether a value is there. They pass
 * the drafts to rowsOf, which trims texts, drops empty rows and gives null when none is left.
 * Labels are translated when a row is built, except for custom fields, which bring their own name.
 * The e-mail rows also carry a press handler that closes an open sheet and then shows the form.
 */
import { Analytics } from '../analytics/Analytics';
import { AnalyticsEvents } from '../analytics/AnalyticsEvents';
import { BottomSheetService } from '../components/overlays/BottomSheetService';
import { overlayTimings } from '../components/overlays/overlayTimings';
import type { Users } from '../database/models/Users';
import { isValidUrl } from '../device/webAddresses';
import { getContactDisplayName } from '../formatting/contactNames';
import { formatLayout } from '../formatting/dateLocales';
import { translate, type TextKey } from '../i18n/translate';
import { NavigationShortcuts } from '../navigation/NavigationShortcuts';
import { getUserFullName } from '../session/userHelpers';
import { capitalize } from '../utils/capitalize';
import type {
  AddressEntry,
  ContactEntry,
  EmailAddressEntry,
  PhoneEntry,
  SocialAccountEntry,
} from './contactEntries';
import { getPhoneNumbers } from './contactSlots';
import {
  formatCustomField,
  isCustomFieldLink,
  type FormattedField,
} from './customFields/customFieldFormatters';
import type { CustomFieldWithValue } from './customFields/CustomFields';

type Text = string | null;

/** A line of the contact's details. */
export interface ContactDetailRow {
  fieldName: string;
  detail: FormattedField | PhoneEntry;
  isLink?: boolean;
  /** In place of opening the text as a web address. */
  onPress?: () => void;
  type?: Text;
  id?: number;
  customFieldId?: number;
  value?: string;
  values?: Text;
}

/**
 * The detail may be missing here, so builders can list every possible row. The filter in rowsOf
 * narrows a draft to a ContactDetailRow.
 */
type Draft = Omit<ContactDetailRow, 'detail'> & { detail?: ContactDetailRow['detail'] };
type Contact = Pick<
  ContactEntry,
  | 'birthday'
  | 'contactId'
  | 'familyName'
  | 'givenName'
  | 'jobTitle'
  | 'middleName'
  | 'preferredName'
  | 'prefix'
  | 'spouseName'
  | 'suffix'
  | 'website'
> & { user?: Pick<Users, 'givenName' | 'familyName'> | null };

/** Drops the rows without a detail. Null if none is left, which hides the section. */
function rowsOf(drafts: Draft[]): ContactDetailRow[] | null {
  // Trimming comes before the filter, so a detail of two blanks becomes '' and is dropped, while '
  // Ann ' is kept as 'Ann'. An object such as a PhoneEntry passes through unchanged.
  const rows = drafts
    .map((draft) => ({
      ...draft,
      detail: typeof draft.detail === 'string' ? draft.detail.trim() : draft.detail,
    }))
    .filter((draft): draft is ContactDetailRow => !!draft.detail);
  return rows.length > 0 ? rows : null;
}

/**
 * The further properties are spread last, so they would win over the label and the detail.
 */
const row = (key: TextKey, detail: Draft['detail'], further: Partial<Draft> = {}): Draft => ({
  fieldName: translate(key),
  detail,
  ...further,
});

export function getGeneralDetails(details: {
  contact?: Contact | null;
  companies?: readonly { companyName?: Text }[] | null;
  tags?: readonly { name?: Text }[] | null;
}): ContactDetailRow[] | null {
  // Without a contact the section is hidden even if companies or tags are given. Of the companies,
  // only the first is shown. An empty tag list joins to '' and so yields no row.
  const { contact, companies, tags } = details;
  if (!contact) return null;
  return rowsOf([
    row('firstName', contact.givenName),
    row('lastName', contact.familyName),
    row('company', companies?.[0]?.companyName),
    row('jobTitle', contact.jobTitle),
    row('title', capitalize(contact.prefix?.trim())),
    row('suffix', contact.suffix),
    row('middleName', contact.middleName),
    row('nickName', contact.preferredName),
    row('assignedTo', getUserFullName(contact.user)),
    row('tags', tags?.map(({ name }) => name).join(','), { type: 'tags' }),
  ]);
}

const writeEmail = (contact: Contact, emailAddress: string) => () => {
  // The details may be in a sheet, which must close before the form opens.
  BottomSheetService.closeBottomSheet();
  // The form and the click event both wait for the sheet's closing time. The contact and address
  // are those the row was built with.
  setTimeout(() => {
    NavigationShortcuts.showEmailModal({
      id: contact.contactId,
      displayName: getContactDisplayName({ contact }),
      emailAddress,
    });
    Analytics.trackClick(AnalyticsEvents.NEW_EMAIL, { source: AnalyticsEvents.CONTACT_DETAILS });
  }, overlayTimings.closeSheet);
};

export function getPhoneAndEmail(details: {
  contact: Contact;
  phoneNumbers?: readonly PhoneEntry[] | null;
  faxNumbers?: readonly PhoneEntry[] | null;
  emailAddresses?: readonly EmailAddressEntry[] | null;
}): ContactDetailRow[] | null {
  const { contact, phoneNumbers, faxNumbers, emailAddresses } = details;
  // The slots fix the order of the rows, whatever the order of the list. An empty slot gives
  // undefined, and rowsOf drops that row, so the '' handed to writeEmail below is not reached from
  // a displayed row.
  const emails = ['EMAIL1', 'EMAIL2', 'EMAIL3'].map(
    (slot) => emailAddresses?.find(({ field }) => field === slot)?.email,
  );
  // The fax entry is itself the detail, and an object passes the filter in rowsOf even without a
  // number. That is why the number is tested in the search.
  return rowsOf([
    ...getPhoneNumbers(phoneNumbers).map((entry) => row('phone', entry)),
    row(
      'fax',
      faxNumbers?.find(({ field, number }) => field === 'FAX1' && number),
    ),
    ...emails.map((email) =>
      row('email.email', email, { isLink: true, onPress: writeEmail(contact, email ?? '') }),
    ),
  ]);
}

export function getAddress(details: {
  type: string;
  addresses?: readonly AddressEntry[] | null;
}): ContactDetailRow[] | null {
  // Both sides are trimmed, so a stored ' BILLING' matches 'BILLING'. The first match wins, and an
  // entry without a field matches nothing.
  const address = details.addresses?.find(({ field }) => field?.trim() === details.type.trim());
  if (!address) return null;
  return rowsOf([
    row('streetAddress1', address.line1),
    row('streetAddress2', address.line2),
    row('city', address.locality),
    row('state', address.region),
    row('postalCode', address.postalCode),
    row('country', address.countryCode),
  ]);
}

export function getCustomFields(details: {
  customFields?: readonly CustomFieldWithValue[] | null;
  users?: readonly Pick<Users, 'userId' | 'givenName' | 'familyName'>[] | null;
}): ContactDetailRow[] | null {
  const { customFields, users } = details;
  // A missing list counts as empty and gives null. The detail is the formatted text, while value
  // and values keep the raw data beside it. The properties after the link spread would override
  // equal names in it.
  return rowsOf(
    (customFields ?? []).map(({ fid, customFieldId, name, type, value, values }) => ({
      fieldName: name ?? '',
      detail: formatCustomField(type, value, values, users ?? undefined),
      ...isCustomFieldLink({ type, value }),
      id: fid,
      customFieldId,
      type,
      value,
      values,
    })),
  );
}

export const formatDateAsString = (date: string | Date, pattern = 'MMM D, YYYY'): string =>
  formatLayout(date, pattern);

/** A birthday is a calendar date and ignores time zones. */
const formatBirthday = (birthday?: Text) =>
  birthday && formatDateAsString(birthday.slice(0, 'YYYY-MM-DD'.length));

export const SocialAccountType = { FACEBOOK: 'Facebook', TWITTER: 'Twitter', LINKEDIN: 'LinkedIn' } as const;

export function getAdditionalInfo(details: {
  contact?: (Contact & { socialAccounts?: unknown }) | null;
  socialAccounts?: readonly SocialAccountEntry[] | null;
}): ContactDetailRow[] | null {
  const { contact } = details;
  if (!contact) return null;
  // A list passed in wins even if it is empty. The contact's own property may be something other
  // than an array, in which case the account rows are dropped.
  const accounts = details.socialAccounts ?? contact.socialAccounts;
  const account = (key: TextKey, type: string) => {
    const name = Array.isArray(accounts)
      ? (accounts as SocialAccountEntry[]).find((entry) => entry.type === type)?.name
      : null;
    // A name that is a full web address opens as a link, while a plain account name stays text.
    return row(key, name, { isLink: isValidUrl(name) });
  };
  // The birthday is cut to its first 10 characters, so '1990-05-04T00:00:00.000Z' reaches the
  // formatter as '1990-05-04' and its time cannot shift the day.
  return rowsOf([
    row('birthday', formatBirthday(contact.birthday)),
    row('website', contact.website, { isLink: true }),
    account('linkedIn', SocialAccountType.LINKEDIN),
    account('facebook', SocialAccountType.FACEBOOK),
    account('twitter', SocialAccountType.TWITTER),
    row('spouseName', contact.spouseName),
  ]);
}

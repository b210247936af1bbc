import type { ContactEmails } from '../emails/contactEmails';
import type { ContactMoney } from '../money/moneyMerges';
import type { TagEntry } from '../tags/tagsMerge';

type Text = string | null;
type ServiceId = number | null;

export interface ActivityEntry {
  type?: Text;
  body?: Text;
  upcoming?: number | null;
  completed?: number | null;
  metadata?: Text;
  phoneNumber?: Text;
  priority?: number | null;
  referenceId?: Text;
  referenceTime?: Text;
  status?: Text;
  updateTime?: Text;
}

export interface AddressEntry {
  field?: Text;
  line1?: Text;
  line2?: Text;
  locality?: Text;
  region?: Text;
  postalCode?: Text;
  zipCode?: Text;
  countryCode?: Text;
}

export interface EmailAddressEntry {
  email?: Text;
  field?: Text;
}

/** A phone or fax number. */
export interface PhoneEntry {
  number?: Text;
  extension?: Text;
  field?: Text;
  type?: Text;
}

export interface SocialAccountEntry {
  name?: Text;
  type?: Text;
}

/** A company from the service, which has an `id`, or from a stored row, which keeps that id as `companyId`. */
export interface CompanyEntry {
  id?: number | string | null;
  companyId?: ServiceId;
  companyName?: Text;
}

/** A field that the account defines, with the contact's value where it comes with a contact. */
export interface CustomFieldEntry {
  id?: number | string | null;
  customFieldId?: ServiceId;
  name?: Text;
  type?: Text;
  value?: Text;
  /** The options, as a list or as one text with commas. */
  values?: string | string[] | null;
}

/** A contact's lists, which belong to it alone. */
interface ContactLists extends ContactEmails, ContactMoney {
  activitySummary?: ActivityEntry[] | null;
  addresses?: AddressEntry[] | null;
  emailAddresses?: EmailAddressEntry[] | null;
  faxNumbers?: PhoneEntry[] | null;
  phoneNumbers?: PhoneEntry[] | null;
  socialAccounts?: SocialAccountEntry[] | null;
}

/**
 * A contact to store, from the service, a form or the address book. Absent fields keep their stored value; null and
 * empty lists clear it.
 */
export interface ContactEntry extends ContactLists {
  /** The service's id, or the local id of a contact that the service does not know yet. */
  id?: number | string | null;
  contactId?: ServiceId;
  kid?: Text;
  activityLoaded?: boolean | null;
  birthday?: Text;
  contactType?: Text;
  dateCreated?: Text;
  emailAddressCount?: number | null;
  familyName?: Text;
  givenName?: Text;
  jobTitle?: Text;
  lastUpdated?: Text;
  middleName?: Text;
  offlineSyncStatus?: Text;
  ownerId?: ServiceId;
  phoneNumberCount?: number | null;
  preferredName?: Text;
  prefix?: Text;
  sortingName?: Text;
  spouseName?: Text;
  suffix?: Text;
  userId?: ServiceId;
  website?: Text;
  /** The service's whole current copy: null is a value that was cleared, not one that was left out. */
  isCurrent?: boolean;
  /** An edited contact as the user found it: the difference is what the user changed. By default, what is stored. */
  opened?: ContactEntry;
  company?: CompanyEntry | null;
  customFields?: CustomFieldEntry[] | null;
  tags?: TagEntry[] | null;
}

import type { PickedContact } from './pickerQueries';
import type { PickerContacts } from './usePickerContacts';

export const MIN_QUERY_LENGTH = 2;

export interface PickerProps {
  query?: string;
  type: 'call' | 'message' | 'email';
  /** Gets the chosen number or address. A typed number comes without a contact. */
  onSelect: (value: string, contact?: PickedContact) => void;
  /** The title of the row that offers the typed text as a number. */
  addQueryAsPhoneNumberTitle?: string;
  /** The title of the row that offers the typed text as an address. */
  addQueryAsEmail?: string;
  /** Lists the phone's contacts in place of the link that counts them. The improved picker always lists them. */
  showNativeContacts?: boolean;
  onShowNativeContacts?: () => void;
  hideNativeContactLink?: boolean;
  filterTypes?: readonly string[];
  /** Dims the list until the query is long enough. */
  isFocused?: boolean;
  /** Shown until the database has responded. */
  contactList?: PickedContact[];
  error?: string;
  disconnected?: boolean;
  noMatch?: boolean;
}

export type PickerRow = { key: string } & (
  | { kind: 'contact' | 'device' | 'typed'; contact: PickedContact }
  | { kind: 'noResults' | 'header' }
  | { kind: 'deviceCount'; contactCount: number; hasOwnRows: boolean }
);

const rowOf = (kind: 'contact' | 'device' | 'typed', contact: PickedContact): PickerRow => ({
  kind,
  contact,
  key: String(contact.id ?? contact.avatarIcon),
});

function typedContacts({
  query = '',
  type,
  addQueryAsPhoneNumberTitle,
  addQueryAsEmail,
}: Omit<PickerProps, 'onSelect'>): PickedContact[] {
  if (query.length < MIN_QUERY_LENGTH) return [];
  const typed: PickedContact[] = [];
  if (addQueryAsPhoneNumberTitle && !/[a-z]/i.test(query)) {
    const avatarIcon = type === 'call' ? 'phone_filled' : 'message_filled';
    typed.push({
      avatarIcon,
      contactId: -1,
      givenName: addQueryAsPhoneNumberTitle,
      phoneNumbers: [{ number: query }],
    });
  }
  if (addQueryAsEmail) {
    typed.push({
      avatarIcon: 'email_filled',
      id: -1,
      contactId: -1,
      givenName: addQueryAsEmail,
      emailAddresses: [{ email: query }],
    });
  }
  return typed;
}

/** The rows of both generations of the picker. */
export function buildPickerRows(
  props: Omit<PickerProps, 'onSelect'>,
  { own, device, hasMoreOwn }: Omit<PickerContacts, 'loadMore'>,
  isImproved: boolean,
): PickerRow[] {
  if (!own || !device) return (props.contactList ?? []).map((contact) => rowOf('contact', contact));
  const ownRows = own.map((contact) => rowOf('contact', contact));
  if (hasMoreOwn) return ownRows;

  ownRows.push(...typedContacts(props).map((contact) => rowOf('typed', contact)));
  const isEmpty = ownRows.length === 0 && !(isImproved && device.count > 0);
  if (isEmpty && (props.query ?? '').length >= MIN_QUERY_LENGTH)
    ownRows.push({ kind: 'noResults', key: 'noResults' });

  const deviceRows = device.contacts.map((contact) => rowOf('device', contact));
  if (isImproved || device.count === 0) return [...ownRows, ...deviceRows];
  if (props.showNativeContacts) return [...ownRows, { kind: 'header', key: 'header' }, ...deviceRows];
  return [
    ...ownRows,
    { kind: 'deviceCount', key: 'deviceCount', contactCount: device.count, hasOwnRows: ownRows.length > 0 },
  ];
}

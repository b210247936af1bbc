/*
 * Turns the cached fields of a list row into two texts, so that no related records have to be
 * loaded. The shared name helpers choose both texts, and the result is then cleared of repeats.
 */
import { layOutNumber } from '../../formatting/callNumbers';
import { getContactSubtitle, getRecordContactDisplayName } from '../../formatting/contactNames';
import { formatPhoneNumber } from '../../formatting/phoneNumbers';
import type { ListedContact, ListedDeviceContact } from './contactsListQuery';

/** A row's title and a subtitle that doesn't repeat it. */
export function describeContact(contact: ListedContact | ListedDeviceContact): {
  title: string;
  subtitle: string;
} {
  const { cache_emailAddress: email, cache_phoneNumber: number } = contact;
  const emailAddresses = email ? [{ email, field: 'EMAIL1' }] : [];
  const phoneNumbers = number ? [{ number }] : [];
  const title = getRecordContactDisplayName(contact, phoneNumbers, emailAddresses);
  const subtitle = getContactSubtitle(contact, emailAddresses, phoneNumbers);
  // The title may be a laid-out number while the subtitle is still raw: '+14155550117' equals the
  // title '+1 (415) 555-0117' only after layOutNumber.
  if (subtitle === title || layOutNumber(subtitle) === title) return { title, subtitle: '' };
  return { title, subtitle: subtitle === number ? (formatPhoneNumber(number, false) ?? number) : subtitle };
}

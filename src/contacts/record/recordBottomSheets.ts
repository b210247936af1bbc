/*
 * Opens the app's bottom sheet as a picker, either for a contact type or for one of a contact's
 * e-mail addresses. The rows come from the caller's arguments, and the pick goes straight back
 * through the caller's callback, so nothing is stored here.
 */
import type { IconName } from '../../components/iconGlyphMap';
import { BottomSheetService } from '../../components/overlays/BottomSheetService';
import type { EmailAddressEntry } from '../contactEntries';
import { getEmailAddressesAsActionItems } from '../contactSlots';
import { getContactTypes, type FilterByContactType } from '../contactTypeUtils';

interface TypeChoice {
  /** The type that the sheet marks. */
  contactType?: string | null;
  onSelect: (option: { value: FilterByContactType }) => void;
}

export function showContactTypeBottomSheet({ contactType, onSelect }: TypeChoice): void {
  BottomSheetService.showBottomSheet({
    headlessSelect: {
      options: getContactTypes().map((option) => ({ ...option, selected: option.value === contactType })),
      // The cast is not checked at run time; it only narrows the sheet's wider value type for the
      // caller.
      onSelect: ({ value }) => onSelect({ value: value as FilterByContactType }),
    },
  });
}

interface EmailChoice<Contact> {
  contact: Contact;
  emailAddresses?: readonly EmailAddressEntry[];
  iconName?: IconName;
  action: (emailAddress: string, contact: Contact) => void;
}

/** Lets the user choose among several addresses of a contact. With a single one it shows nothing. */
export function showEmailListBottomSheet<Contact>(choice: EmailChoice<Contact>): void {
  const { contact, emailAddresses, iconName, action } = choice;
  const items = getEmailAddressesAsActionItems(emailAddresses);
  // Counts the items that were built, not the entries passed in. With 0 or 1 item `action` isn't
  // called either, so the caller has to handle a sole address itself.
  if (items.length < 2) return;
  BottomSheetService.showBottomSheet({
    actionList: { iconName, items, onPress: ({ value = '' }) => action(value, contact) },
  });
}

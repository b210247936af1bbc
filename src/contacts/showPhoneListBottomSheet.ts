/*
 * Opens a sheet of a contact's numbers and passes the chosen one to the caller's action, together
 * with the contact and the call options.
 */
import type { IconName } from '../components/iconGlyphMap';
import { BottomSheetService } from '../components/overlays/BottomSheetService';
import type { PhoneEntry } from './contactEntries';
import { getPhoneNumbersAsActionItems } from './contactSlots';

/**
 * The two type parameters tie contact and onCallStart to what action accepts, so a mismatch fails
 * to compile.
 */
interface Choice<Contact, OnCallStart> {
  contact: Contact;
  phoneNumbers?: readonly PhoneEntry[] | null;
  iconName?: IconName;
  action: (phoneNumber: string, contact: Contact, onCallStart?: OnCallStart, trackSource?: string) => unknown;
  onCallStart?: OnCallStart;
  trackSource?: string;
}

/** Lets people choose among several numbers of a contact. With a single one there is nothing to choose. */
export function showPhoneListBottomSheet<Contact, OnCallStart>(choice: Choice<Contact, OnCallStart>): void {
  const { contact, phoneNumbers, iconName, action, onCallStart, trackSource } = choice;
  const items = getPhoneNumbersAsActionItems(phoneNumbers);
  // Counts the converted items, not phoneNumbers. With 0 or 1 the function returns without calling
  // action, so the caller must handle that case.
  if (items.length < 2) return;
  // An item without a value reaches action as an empty string. The result of action is discarded.
  const onPress = ({ value = '' }: { value?: string }) =>
    void action(value, contact, onCallStart, trackSource);
  BottomSheetService.showBottomSheet({ actionList: { items, iconName, onPress } });
}

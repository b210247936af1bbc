/*
 * Shows the picker whose phone contacts are imported by choosing one of their numbers. A press
 * converts the contact, saves it, confirms that in a snackbar and then hands the number to
 * onSelect. The running or finished creation is remembered by record id, so repeated presses share
 * it.
 */
import { useRef } from 'react';
import { Analytics } from '../../analytics/Analytics';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import { eventName } from '../../analytics/eventName';
import { SnackbarUtil } from '../../components/overlays/SnackbarUtil';
import { isIOS } from '../../device/appInfo';
import { translate } from '../../i18n/translate';
import { AddressBookPicture } from '../../static/images/contactPictures';
import { Typography } from '../../theme/Typography';
import type { ContactEntry } from '../contactEntries';
import { reportSaveFailure, saveContacts } from '../saveContacts';
import { ContactsList } from './ContactsList.component';
import { convertNativeContact } from './convertNativeContact';
import { numberLines, PickerItem, type ItemProps } from './PickerItem.component';
import type { PickedContact } from './pickerQueries';
import type { PickerProps } from './pickerRows';
import { usePickerContacts } from './usePickerContacts';

/**
 * For a phone contact, onSelect is the import below, and each number line ends with the text that
 * offers to add it.
 */
const ContactsListItem = ({ contact, isNative, onSelect }: ItemProps) => (
  <PickerItem
    afterEachLine={
      isNative && <Typography.body2 type="link">{translate('contactsList.addToOrva')}</Typography.body2>
    }
    afterName={isNative && isIOS() && <AddressBookPicture size={18} />}
    contact={contact}
    emptyText={translate('errors.noPhone')}
    lines={numberLines(contact)}
    onSelect={onSelect}
  />
);

/** Resolves with the contact once it is stored, or with nothing after a failure. */
async function createContact(record: PickedContact): Promise<ContactEntry | undefined> {
  // The conversion reports its own failure and gives nothing, so only saving needs a catch here.
  const contact = await convertNativeContact(record);
  if (!contact || !(await saveContacts([contact]).catch(reportSaveFailure))) return undefined;
  SnackbarUtil.showSnackbar(translate('importContacts.snackbarSuccess.one'));
  return contact;
}

/** The list of recipients below a search field. Choosing a number of the phone's address book imports its contact. */
export default function ConnectedContactsList(props: PickerProps) {
  const contacts = usePickerContacts(props);
  // Kept in a ref, since a new map on each render would forget the creations under way.
  const imports = useRef(new Map<unknown, ReturnType<typeof createContact>>());

  const importNativeContact = async (number: string, record: PickedContact) => {
    // No await lies between looking up and storing the promise, so a quick second press finds it.
    // Two presses on record 7 save it once and call onSelect twice.
    const creation = imports.current.get(record.id) ?? createContact(record);
    imports.current.set(record.id, creation);
    const contact = await creation;
    // After a failure the entry is removed; otherwise later presses would get the same failed
    // result instead of a new try.
    if (contact) props.onSelect(number, { givenName: contact.givenName });
    else imports.current.delete(record.id);
    const { ADD_CONTACT, IMPORT_CONTACTS, IMPORT_FROM_SEARCH } = AnalyticsEvents;
    Analytics.trackClick(eventName(ADD_CONTACT, IMPORT_CONTACTS, IMPORT_FROM_SEARCH, props.type));
  };

  return (
    <ContactsList
      {...props}
      NumberItem={ContactsListItem}
      contacts={contacts}
      importNativeContact={importNativeContact}
    />
  );
}

/*
 * Shows the picker in which a phone contact is added by a first press and chosen by a second. The
 * row shows the addition at once, but calls importNativeContact only after a pause. That converts
 * the contact and offers it to an ImportQueue, which refuses a name it already holds, and this is
 * how a second press is told from a first. Waiting contacts are saved together when the device
 * contacts are read anew, when a number is chosen or when the picker closes.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import { trackContactAddOrEdit } from '../../analytics/trackContactAddOrEdit';
import Avatar from '../../components/Avatar.component';
import { translate } from '../../i18n/translate';
import { dispatch } from '../../state/access';
import { AddressBookPicture } from '../../static/images/contactPictures';
import { spacing } from '../../theme/DesignSystem';
import { colors } from '../../theme/palette';
import { Typography } from '../../theme/Typography';
import { ContactActions } from '../ContactActions';
import { saveContacts } from '../saveContacts';
import { ContactsList } from './ContactsList.component';
import { convertNativeContact } from './convertNativeContact';
import { ImportQueue } from './ImportQueue';
import { numberLines, PickerItem, PICTURE_SIZE, type ItemProps } from './PickerItem.component';
import type { PickedContact } from './pickerQueries';
import type { PickerProps } from './pickerRows';
import { usePickerContacts } from './usePickerContacts';

/** How long "Added!" can be read before the row changes. */
const NOTICE_MS = 1000;
/**
 * The delay equals the pause before the import, so the row starts to fade when the contact is
 * handed on. The fade ends 1500 ms after the press.
 */
const FADE = {
  transitionProperty: 'opacity',
  transitionDelay: NOTICE_MS,
  transitionDuration: 500,
  transitionTimingFunction: 'ease',
} as const;
/**
 * Keyed by the picker's type; a new type needs an entry here.
 */
const IMPORT_SOURCES = { call: 'Dialer', message: 'Conversation', email: 'Email' };

function ContactsListItem({ contact, isNative, onSelect }: ItemProps) {
  // Belongs to the mounted row. ContactsList gives device rows a key, so a recycled cell doesn't
  // show this state for another contact.
  const [added, setAdded] = useState(false);
  const item = { contact, emptyText: translate('errors.noPhone'), lines: numberLines(contact, false) };
  // Own and typed contacts need no pause and pass their press straight on. The return comes after
  // the hook, so the order of hooks stays the same.
  if (!isNative) return <PickerItem {...item} onSelect={onSelect} />;

  // A second press takes the same way, pause included; the row doesn't decide whether it adds or
  // chooses.
  const add = (number: string) => {
    setAdded(true);
    // Not cancelled with the row: the contact is added even if the user moves on.
    setTimeout(() => onSelect(number, contact), NOTICE_MS);
  };
  const leading = (
    <Animated.View style={[FADE, { opacity: added ? 1 : 0 }]}>
      <AddressBookPicture size={PICTURE_SIZE} />
      <View style={StyleSheet.absoluteFill}>
        <Avatar contact={contact} size={PICTURE_SIZE} />
      </View>
    </Animated.View>
  );
  // The words change at once, while the opacity waits for the delay, which leaves the notice
  // readable.
  const trailing = (
    <Animated.View style={[styles.label, FADE, { opacity: added ? 0 : 1 }]}>
      <Typography.button strong type="link">
        {translate(added ? 'contactsList.added' : 'contactsList.addToOrva')}
      </Typography.button>
    </Animated.View>
  );
  return <PickerItem {...item} leading={leading} onSelect={add} trailing={trailing} />;
}

/** The picker that always lists the phone's contacts: a first press adds one, a second one chooses its number. */
export default function ConnectedContactsList(props: PickerProps) {
  const contacts = usePickerContacts(props);
  const { device } = contacts;
  // The state initializer creates one queue for the life of the picker. A new one on each render
  // would lose the names already added.
  const [queue] = useState(() => new ImportQueue(saveContacts));
  // The effect returns the closing function of the queue, so unmounting saves what still waits.
  useEffect(() => queue.open(), [queue]);
  // Also runs on mount, where the empty queue makes it do nothing.
  useEffect(() => queue.flush(), [device, queue]);

  // Null while nothing has been read or if something matched. An empty query is a string and thus
  // still counts as unmatched.
  const unmatchedQuery = device?.count === 0 ? device.query : null;
  // Depends on the text and not on the result object, so reading the same query again without a
  // match doesn't fetch again and can't start a loop.
  useEffect(() => {
    if (unmatchedQuery !== null) dispatch(ContactActions.fetchNative());
  }, [unmatchedQuery]);

  const importNativeContact = async (number: string, record: PickedContact) => {
    const contact = await convertNativeContact(record);
    // A refusal means that this name was added before. The flush comes first, so the saving has
    // begun by the time the caller gets the number. After a failed conversion neither happens.
    if (contact && !queue.add(contact)) {
      queue.flush();
      props.onSelect(number, { ...contact, id: undefined });
    }
    trackContactAddOrEdit(true, contact, {
      type: AnalyticsEvents.IMPORT,
      importSource: IMPORT_SOURCES[props.type],
    });
  };

  return (
    <ContactsList
      {...props}
      NumberItem={ContactsListItem}
      contacts={contacts}
      importNativeContact={importNativeContact}
      isImproved
    />
  );
}

const styles = StyleSheet.create({
  label: {
    paddingHorizontal: spacing.s1,
    paddingVertical: spacing.s0,
    borderWidth: 1,
    borderRadius: spacing.s1,
    borderColor: colors.colorGray40,
  },
});

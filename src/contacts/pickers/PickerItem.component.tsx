/*
 * Lays out a contact as one pressable block with its name and first number or address, followed by
 * a smaller pressable line for each further one. Callers turn the contact into lines of value and
 * text and fill the optional slots around them. A press hands the line's value and the contact to
 * onSelect, so the text can carry a label without changing what is chosen.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Avatar from '../../components/Avatar.component';
import Pressable from '../../components/Pressable.component';
import { getContactDisplayName } from '../../formatting/contactNames';
import { translate } from '../../i18n/translate';
import { AddressBookPicture } from '../../static/images/contactPictures';
import { spacing } from '../../theme/DesignSystem';
import { Typography } from '../../theme/Typography';
import { getEmailAddressesAsActionItems, getPhoneNumbersAsActionItems } from '../contactSlots';
import type { PickedContact } from './pickerQueries';

/**
 * Covers the name and the first line. ContactsList uses it for its link row as well.
 */
export const ROW_HEIGHT = 60;
/**
 * Also part of the indent of further lines, which puts them below the name and not below the
 * picture.
 */
export const PICTURE_SIZE = 40;
const FURTHER_LINE_HEIGHT = 40;

export interface ItemProps {
  contact: PickedContact;
  /** A contact of the phone's address book. */
  isNative?: boolean;
  /**
   * Gets the bare number or address, never the text with its label.
   */
  onSelect: (value: string, contact: PickedContact) => void;
}

interface Props extends Omit<ItemProps, 'isNative'> {
  /**
   * The first one shares the block with the name; an empty list makes that block unusable.
   */
  lines: { value: string; text: string }[];
  /** Stands in for the lines when there is none. */
  emptyText: string;
  /**
   * Replaces the avatar unless it is null or undefined. False would leave the place empty, so a
   * condition has to end in undefined.
   */
  leading?: ReactNode;
  afterName?: ReactNode;
  /**
   * Repeated on the further lines, but left out beside emptyText, where there is nothing to act
   * on.
   */
  afterEachLine?: ReactNode;
  /**
   * Stands once, at the end of the top block, and is part of its press area.
   */
  trailing?: ReactNode;
}

/**
 * The number "555 0100" with the label "Home" gives the text "555 0100 - Home". Without a label,
 * or with withType false, the text is the number alone.
 */
export const numberLines = ({ phoneNumbers }: PickedContact, withType = true) =>
  getPhoneNumbersAsActionItems(phoneNumbers).map(({ value, label }) => ({
    value,
    text: withType && label ? `${value} - ${label}` : value,
  }));

/** A contact's name above its numbers or addresses, each of which can be pressed. */
export function PickerItem({
  contact,
  lines,
  emptyText,
  leading,
  afterName,
  afterEachLine,
  trailing,
  onSelect,
}: Props) {
  // Without lines, first is undefined, and that alone disables the press and brings in emptyText.
  const [first, ...further] = lines;
  const name = getContactDisplayName({ contact });
  // The text takes the free width and is cut to one line, so whatever follows it stays visible.
  const renderLine = (text: string, after?: ReactNode) => (
    <View style={styles.line}>
      <Typography.body2 numberOfLines={1} style={styles.grow} type="subtle">
        {text}
      </Typography.body2>
      {after}
    </View>
  );
  // A contact with three numbers takes 60 + 2 * 40 = 140 in height. The accessibility labels
  // repeat the name on further lines, which would otherwise be read out as bare numbers. The index
  // serves as key because two lines can hold the same value.
  return (
    <>
      <Pressable
        accessibilityLabel={[name, first?.text ?? emptyText].join(', ')}
        disabled={!first}
        onPress={first && (() => onSelect(first.value, contact))}
        style={[styles.top, !first && styles.unusable]}
        type="highlight"
      >
        {leading ?? <Avatar contact={contact} size={PICTURE_SIZE} />}
        <View style={styles.grow}>
          <View style={styles.line}>
            <Typography.body1 numberOfLines={1} style={styles.name}>
              {name}
            </Typography.body1>
            {afterName}
          </View>
          {first ? renderLine(first.text, afterEachLine) : renderLine(emptyText)}
        </View>
        {trailing}
      </Pressable>
      {further.map(({ value, text }, index) => (
        <Pressable
          accessibilityLabel={[name, text].join(', ')}
          key={index}
          onPress={() => onSelect(value, contact)}
          style={styles.further}
          type="highlight"
        >
          {renderLine(text, afterEachLine)}
        </Pressable>
      ))}
    </>
  );
}

/** The e-mail row of both generations. */
export const ContactsEmailListItem = ({ contact, isNative, onSelect }: ItemProps) => (
  <PickerItem
    contact={contact}
    emptyText={translate('errors.noEmail')}
    leading={isNative ? <AddressBookPicture size={PICTURE_SIZE} /> : undefined}
    lines={getEmailAddressesAsActionItems(contact.emailAddresses).map(({ value }) => ({
      value,
      text: value,
    }))}
    onSelect={onSelect}
  />
);

/**
 * The left padding of further lines adds up the outer padding, the picture and the gap of the top
 * block; a change to one of these belongs in both styles.
 */
const styles = StyleSheet.create({
  top: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.s2,
    height: ROW_HEIGHT,
    paddingHorizontal: spacing.s3,
  },
  further: {
    justifyContent: 'center',
    height: FURTHER_LINE_HEIGHT,
    paddingLeft: spacing.s3 + PICTURE_SIZE + spacing.s2,
    paddingRight: spacing.s3,
  },
  unusable: { opacity: 0.5 },
  line: { flexDirection: 'row', alignItems: 'center', gap: spacing.s1 },
  grow: { flex: 1 },
  name: { flexShrink: 1 },
});

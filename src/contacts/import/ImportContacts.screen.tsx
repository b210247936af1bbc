/*
 * Shows the importable contacts as a sectioned list of checkable rows, or a notice when there are
 * no sections. It holds no state: the sections arrive already filtered, the selection comes as a
 * map, and a press reports the contact's id through toggleContact. The changed selection then
 * returns through the props.
 */
import { memo } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import Checkbox from '../../components/Checkbox.component';
import InfoPageScreen from '../../components/InfoPage.component';
import ListPage from '../../components/ListPage.component';
import NoResults from '../../components/NoResults.component';
import PermissionPlaceholder from '../../components/PermissionPlaceholder.component';
import Pressable from '../../components/Pressable.component';
import { getFullName } from '../../formatting/contactNames';
import type { DeviceContact } from '../../host/deviceContactTypes';
import { translate } from '../../i18n/translate';
import { ImportContactsPicture } from '../../static/images/contactPictures';
import { spacing } from '../../theme/DesignSystem';
import { colors } from '../../theme/palette';
import { Typography } from '../../theme/Typography';
import { getContactEmailOrPhoneNumber, type ContactSection } from './importContactsUtils';

interface RowProps {
  /**
   * The contact's recordID, or the empty text if it has none.
   */
  contactId: string;
  title: string;
  /**
   * Empty when there is nothing to show, which leaves out the second line of text.
   */
  subTitle: string;
  isSelected: boolean;
  /**
   * Must keep its identity between renders, or memo has no effect on the rows.
   */
  toggleContact: (recordId: string) => void;
}

/**
 * Memoized on plain values, so that toggling one contact renders its row again and not the whole
 * visible list.
 */
export const ImportContactListItem = memo(function ImportContactListItem({
  contactId,
  title,
  subTitle,
  isSelected,
  toggleContact,
}: RowProps) {
  return (
    <Pressable
      accessibilityRole="checkbox"
      aria-checked={isSelected}
      onPress={() => toggleContact(contactId)}
      style={[styles.row, isSelected && styles.selected]}
      type="highlight"
    >
      <Checkbox checkSize={36} checked={isSelected} isRound size={44} />
      <View style={styles.texts}>
        <Typography.body1 accessibilityLabel={title.trim()} testID={title.trim()}>
          {title.trim()}
        </Typography.body1>
        {subTitle !== '' && (
          <Typography.body2 numberOfLines={1} type="subtle">
            {subTitle}
          </Typography.body2>
        )}
      </View>
    </Pressable>
  );
});

interface Props {
  /** Undefined until the address book has been read. */
  contacts?: DeviceContact[];
  /**
   * Only the contacts that match the search; an empty array brings up the notice.
   */
  sections: ContactSection[];
  /**
   * May include contacts that the current search hides, so its size can exceed the number of
   * checked rows in view.
   */
  selectedContacts: ReadonlyMap<string, DeviceContact>;
  hasDeniedPermission: boolean;
  toggleContact: (recordId: string) => void;
}

function Notice({ contacts, hasDeniedPermission }: Props) {
  // Contacts were read but no section is left, so the search matched none. With 40 contacts and an
  // unmatched query this shows, even if the permission has been withdrawn since.
  if (contacts?.length) return <NoResults margin={spacing.s6} />;
  if (hasDeniedPermission) return <PermissionPlaceholder type="contacts" />;
  // Still reading: a blank page avoids claiming that the device has no contacts. Only an empty
  // array that was really read gets past here.
  if (!contacts) return null;
  return (
    <InfoPageScreen
      header={translate('importContacts.noDeviceContacts')}
      marginTop={spacing.s8}
      picture={<ImportContactsPicture />}
      text={translate('importContacts.addContactToDevice')}
    />
  );
}

export default function ImportContactsScreen(props: Props) {
  const { sections, selectedContacts, toggleContact } = props;
  if (sections.length === 0) {
    return (
      <ScrollView nestedScrollEnabled>
        <Notice {...props} />
      </ScrollView>
    );
  }
  // The selection is not part of the sections, so extraData tells the list to render its rows
  // again when it changes. The title falls back to the full name, without the company, when
  // displayName is empty.
  return (
    <ListPage<DeviceContact>
      extraData={selectedContacts}
      keyExtractor={({ recordID = '' }) => recordID}
      renderItem={({ item }) => (
        <ImportContactListItem
          contactId={item.recordID ?? ''}
          isSelected={selectedContacts.has(item.recordID ?? '')}
          subTitle={getContactEmailOrPhoneNumber(item)}
          title={item.displayName || (getFullName({ ...item, company: null }) ?? '')}
          toggleContact={toggleContact}
        />
      )}
      sections={sections}
    />
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.s3,
    paddingHorizontal: spacing.s3,
    paddingVertical: spacing.s2,
    backgroundColor: colors.colorWhite,
  },
  selected: { backgroundColor: colors.colorGray10 },
  texts: { flex: 1 },
});

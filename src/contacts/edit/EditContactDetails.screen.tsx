/*
 * Lays out the contact form in a short and a full version. A new contact starts with type chips,
 * names, phone numbers and emails, and a link opens the remaining sections; an existing one shows
 * its avatar, all sections and the delete link. The form's state is held by the caller and reaches
 * the sections through the shared props, so what was typed survives the change from short to full.
 */
import { StyleSheet, View } from 'react-native';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import { eventName } from '../../analytics/eventName';
import Avatar from '../../components/Avatar.component';
import Form from '../../components/Form.component';
import Pressable from '../../components/Pressable.component';
import { useTableRows } from '../../database/useRows';
import { translate } from '../../i18n/translate';
import { isNamedUser } from '../../session/userHelpers';
import { useTheme } from '../../theme/ThemeContext';
import { Typography } from '../../theme/Typography';
import { FilterByContactType, getContactTypesForSelector } from '../contactTypeUtils';
import { confirmDelete, showNoDeletePermission } from '../list/changeContacts';
import AdditionalInfoEditContactDetails from './AdditionalInfoEditContactDetails.component';
import AddressesEditContactDetails from './AddressesEditContactDetails.component';
import ChipSelect from './ChipSelect.component';
import CustomFieldsEditContactDetails from './CustomFieldsEditContactDetails.component';
import { setAttribute, type SectionProps } from './formContact';
import { ColumnFields, Fields, Section } from './formParts';
import GeneralEditContactDetails, { NameInput } from './GeneralEditContactDetails.component';
import PhoneEmailEditContactDetails, {
  EditContactDetailsEmails,
  EditContactDetailsPhoneNumbers,
} from './PhoneEmailEditContactDetails.component';

export function FormHeader({ formContact, setFormContact, isNewContact }: SectionProps) {
  const theme = useTheme();
  if (isNewContact) {
    // The chips start at LEAD for display. ChipSelect reports presses alone, so contactType in the
    // form is left as it is until the user presses a chip.
    return (
      <ChipSelect
        initialSelection={FilterByContactType.LEAD}
        options={getContactTypesForSelector(theme)}
        setSelectedType={(type) => setFormContact(setAttribute('contactType', type))}
      />
    );
  }
  // The picture follows the form as it is edited, names included. The first email goes along as
  // well, and with an empty list it is undefined.
  const { id, givenName, familyName } = formContact;
  return (
    <View style={styles.avatar}>
      <Avatar
        contact={{
          id: id ?? undefined,
          givenName,
          familyName,
          cache_emailAddress: formContact.emailAddresses[0]?.email,
        }}
        size={96}
      />
    </View>
  );
}

/**
 * Uses the same name, phone and email inputs as the full form would, with the same props, so both
 * versions edit the same entries. The names share the row in equal halves through flex: 1.
 */
export const BasicEditContactDetails = (props: SectionProps) => (
  <Section>
    <ColumnFields>
      <View style={styles.column}>
        <NameInput {...props} name="givenName" />
      </View>
      <View style={styles.column}>
        <NameInput {...props} name="familyName" />
      </View>
    </ColumnFields>
    <Fields>
      <EditContactDetailsPhoneNumbers {...props} />
      <EditContactDetailsEmails {...props} />
    </Fields>
  </Section>
);

export function FullEditContactDetails(props: SectionProps) {
  // Read once here for the two sections that let the user choose a person, so both offer the same
  // named users. The query belongs to the full form, and the short one does without it.
  const users = useTableRows('Users').filter(isNamedUser);
  return (
    <Section>
      <GeneralEditContactDetails {...props} users={users} />
      <PhoneEmailEditContactDetails {...props} />
      <AddressesEditContactDetails {...props} />
      <CustomFieldsEditContactDetails {...props} users={users} />
      <AdditionalInfoEditContactDetails {...props} />
    </Section>
  );
}

interface DeleteProps {
  canDelete: boolean;
  handleDeleteContact: () => void;
}

export function DeleteContact({ canDelete, handleDeleteContact }: DeleteProps) {
  // The link is shown without the permission too, and a press then explains why nothing can be
  // deleted. With it, the handler is passed to confirmDelete and not run by the press itself.
  const press = () =>
    canDelete ? confirmDelete('deleteContact', handleDeleteContact) : showNoDeletePermission();
  return (
    <Pressable onPress={press} style={styles.link} type="opacity">
      <Typography.body1 type="destructive">{translate('deleteContact')}</Typography.body1>
    </Pressable>
  );
}

/**
 * isBasic comes with SectionProps, while toggleBasic asks the owner to change it. This screen
 * keeps no state of its own for the two versions.
 */
type Props = SectionProps & DeleteProps & { toggleBasic: () => void };

export default function EditContactDetailsScreen({
  canDelete,
  handleDeleteContact,
  toggleBasic,
  ...form
}: Props) {
  // isBasic picks the version and isNewContact the header and the delete link. A new contact that
  // was expanded therefore has the full sections but still the chips, and no delete link. The link
  // for more is drawn in the short version only, so this screen offers no way back to it.
  return (
    <Form padded testID="testid-edit-contact-details-form">
      <FormHeader {...form} />
      {form.isBasic ? <BasicEditContactDetails {...form} /> : <FullEditContactDetails {...form} />}
      {form.isBasic && (
        <Pressable
          onPress={toggleBasic}
          style={styles.link}
          trackId={eventName(AnalyticsEvents.ADD_CONTACT, AnalyticsEvents.SHOW_MORE)}
          type="opacity"
        >
          <Typography.body1 type="link">{translate('showMore')}</Typography.body1>
        </Pressable>
      )}
      {!form.isNewContact && (
        <DeleteContact canDelete={canDelete} handleDeleteContact={handleDeleteContact} />
      )}
    </Form>
  );
}

const styles = StyleSheet.create({
  avatar: { alignItems: 'center', marginTop: 10 },
  column: { flex: 1 },
  link: { height: 50, alignItems: 'center', justifyContent: 'center' },
});

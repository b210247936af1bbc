/*
 * Lays out the profile form: the avatar on top, then one block for each section with its fields.
 * The screen keeps no state; an edit climbs from the field through its section to `update`, which
 * writes it into the parent's list of sections. Titles and keys stay in their untranslated form on
 * that path, and are translated only where they are drawn.
 */
import { StyleSheet, View } from 'react-native';
import Avatar from '../../components/Avatar.component';
import Form from '../../components/Form.component';
import ClearableInput from '../../components/inputs/ClearableInput.component';
import type { CurrentUser } from '../../state/sessionTypes';
import { spacing } from '../../theme/DesignSystem';
import { Typography } from '../../theme/Typography';
import { translateProfileLabel } from './profileLabels';
import { EditCurrentUserDetailsField } from './EditCurrentUserDetailsField.component';
import type { ProfileField, ProfileSection } from './userProfileForm';

/**
 * Clearing writes empty strings instead of leaving the parts out, so that they replace the earlier
 * values when the address is merged or saved.
 */
const NO_ADDRESS = { line1: '', line2: '', locality: '', region: '', postalCode: '', countryCode: '' };

interface SectionProps extends ProfileSection {
  onUpdate: (key: string, value: ProfileField['value']) => void;
}

/**
 * The heading is drawn inside a `ClearableInput` to get its clear button, which is enabled only
 * where the section has an address field. Clearing empties that field alone and leaves the
 * section's other fields as they are.
 */
function EditCurrentUserDetailsSection({ title, fields, onUpdate }: SectionProps) {
  const address = fields.find(({ type }) => type === 'address');
  return (
    <View style={styles.section}>
      <ClearableInput
        isClearEnabled={Boolean(address)}
        label={translateProfileLabel(title)}
        onClear={() => address && onUpdate(address.key, NO_ADDRESS)}
        render={() => (
          <Typography.header4 accessibilityRole="header" style={styles.title}>
            {translateProfileLabel(title)}
          </Typography.header4>
        )}
        style={styles.header}
      />
      {fields.map((field) => (
        <EditCurrentUserDetailsField
          field={field}
          key={field.key}
          onUpdate={(value) => onUpdate(field.key, value)}
        />
      ))}
    </View>
  );
}

interface Props {
  currentUser: CurrentUser;
  photoPath?: string | null;
  onEditAvatar: () => void;
  sections: ProfileSection[];
  setSections: (update: (sections: ProfileSection[]) => ProfileSection[]) => void;
}

export function EditCurrentUserDetailsScreen({
  currentUser: { familyName, givenName },
  photoPath,
  onEditAvatar,
  sections,
  setSections,
}: Props) {
  // The updater form works on the latest sections, so two edits made before the next render do not
  // overwrite each other. Title and key must both match, which keeps equal keys in two sections
  // apart. The cast is needed because TypeScript cannot tell that `value` suits the type of the
  // field it is put into.
  const update = (title: string, key: string, value: ProfileField['value']) =>
    setSections((before) =>
      before.map((section) => ({
        ...section,
        fields: section.fields.map((field) =>
          section.title === title && field.key === key ? ({ ...field, value } as ProfileField) : field,
        ),
      })),
    );
  return (
    <Form>
      <View style={styles.avatar}>
        <Avatar
          contact={{ familyName, givenName }}
          editable
          hasDynamicUri
          onEdit={onEditAvatar}
          singleInitial
          size={96}
          uri={photoPath}
        />
      </View>
      {sections.map((section) => (
        <EditCurrentUserDetailsSection
          {...section}
          key={section.title}
          onUpdate={(key, value) => update(section.title, key, value)}
        />
      ))}
    </Form>
  );
}

const styles = StyleSheet.create({
  avatar: { alignItems: 'center', paddingTop: spacing.s3 },
  section: { paddingHorizontal: spacing.s3, paddingBottom: spacing.s3 },
  header: { flex: undefined, alignItems: 'center' },
  title: { paddingVertical: spacing.s2 },
});

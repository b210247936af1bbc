/*
 * Lays out a stored contact as a scrolling page: an avatar in the top right corner, with titled
 * sections beside and below it. The sections come ready-made from useDetailSections, and each goes
 * to ContactDetailsSection with its title translated here. The contact and currentPhone are handed
 * down unchanged.
 */
import { StyleSheet, View } from 'react-native';
import Avatar from '../../components/Avatar.component';
import Page from '../../components/Page.component';
import type { Contact } from '../../database/models/Contact';
import { translate } from '../../i18n/translate';
import { spacing } from '../../theme/DesignSystem';
import { ContactDetailsSection } from './ContactDetailsSection.component';
import { useDetailSections } from './useDetailSections';

const AVATAR_SIZE = 56;
const TEST_ID = 'testid-contact-details-screen';

export function ContactDetailsScreen({
  contact,
  currentPhone,
}: {
  contact: Contact;
  currentPhone?: string | null;
}) {
  const sections = useDetailSections(contact);
  return (
    <Page accessibilityLabel={TEST_ID} isScrollView nestedScrollEnabled padded testID={TEST_ID}>
      <View style={styles.content}>
        <View style={styles.avatar}>
          <Avatar contact={contact._raw} size={AVATAR_SIZE} />
        </View>
        {sections.map(({ title, rows, sectionType }, index) => (
          <View key={title} style={index === 0 && styles.besideAvatar}>
            <ContactDetailsSection
              contact={contact}
              contactDetails={rows}
              currentPhone={currentPhone}
              sectionHeader={translate(title)}
              sectionType={sectionType}
            />
          </View>
        ))}
      </View>
    </Page>
  );
}

/**
 * The avatar is positioned absolutely and takes up no room. So minHeight keeps the content as tall
 * as the avatar, and the first section gets a right margin of 56 plus spacing.s1 to stay clear of
 * it.
 */
const styles = StyleSheet.create({
  content: { minHeight: AVATAR_SIZE, paddingBottom: spacing.s6 },
  avatar: { position: 'absolute', top: 0, right: 0 },
  besideAvatar: { marginRight: AVATAR_SIZE + spacing.s1 },
});

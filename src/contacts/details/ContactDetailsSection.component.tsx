/*
 * Shows a titled group of detail rows and, for an address, a map button next to them. Each row is
 * drawn by ContactDetailsField, which also receives the contact and currentPhone through the rest
 * props. Pressing the button joins the details of the same rows into one text for the map.
 */
import { StyleSheet, View } from 'react-native';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import ButtonWithIcon from '../../components/ButtonWithIcon.component';
import type { Contact } from '../../database/models/Contact';
import { openMap } from '../../device/openUrl';
import { spacing } from '../../theme/DesignSystem';
import { Header } from '../../theme/Typography';
import { logError } from '../../utils/logError';
import type { ContactDetailRow } from '../contactDetailRows';
import { ContactDetailsField } from './ContactDetailsField.component';

interface Props {
  contact: Contact;
  sectionHeader: string;
  contactDetails: ContactDetailRow[];
  sectionType?: 'address';
  currentPhone?: string | null;
}

/**
 * The details are joined in the order of the rows and then encoded: '1 Main St' and 'Salem' give
 * '1%20Main%20St%20Salem'. A failure to open the map is only logged.
 */
function showOnMap(rows: ContactDetailRow[]): void {
  const address = rows.map(({ detail }) => detail).join(' ');
  openMap(encodeURIComponent(address)).catch((error) => logError('Unable to open the map', error));
}

export function ContactDetailsSection({ sectionHeader, contactDetails, sectionType, ...field }: Props) {
  return (
    <View style={styles.section}>
      <View style={styles.rows}>
        <Header size={4}>{sectionHeader}</Header>
        {contactDetails.map((row, index) => (
          <ContactDetailsField {...field} key={index} row={row} />
        ))}
      </View>
      {sectionType === 'address' && (
        <ButtonWithIcon
          accessibilityLabel={`${AnalyticsEvents.MAP}: ${sectionHeader}`}
          name="address_pin"
          onPress={() => showOnMap(contactDetails)}
          size={48}
          testID="action-button:map"
          trackId={AnalyticsEvents.MAP}
          trackMeta={{ source: AnalyticsEvents.CONTACT_DETAILS }}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  section: { flexDirection: 'row', alignItems: 'flex-start', marginBottom: spacing.s6 },
  rows: { flex: 1, gap: spacing.s3 },
});

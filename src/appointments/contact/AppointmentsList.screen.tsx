/*
 * Renders a contact's appointments as a sectioned list, or a loading placeholder while no section
 * has rows. The sections arrive already grouped and sorted, so the screen drops the empty ones and
 * keeps the order it was given. A pressed row passes its appointment to the caller's callback,
 * which decides where to go.
 */
import { SectionList, StyleSheet, View } from 'react-native';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import DateTime from '../../components/DateTime.component';
import Divider from '../../components/Divider.component';
import Icon from '../../components/Icon.component';
import LoadingPlaceholder from '../../components/LoadingPlaceholder.component';
import Page from '../../components/Page.component';
import { ACTIVITY_LIST_ITEM } from '../../components/PlaceholderLayouts';
import Pressable from '../../components/Pressable.component';
import { ActivityIcon } from '../../contacts/activity/activityTypes';
import type { Appointment } from '../../database/models/Appointment';
import { spacing } from '../../theme/DesignSystem';
import { Typography } from '../../theme/Typography';
import type { AppointmentSection } from './contactSections';

interface Props {
  sections: AppointmentSection<Appointment>[];
  viewAppointment: (appointment: Appointment) => void;
}

/**
 * The handler's type is picked from the screen's props, so the two cannot drift apart. It receives
 * the whole appointment record, not just an id.
 */
function AppointmentListItem({
  appointment,
  viewAppointment,
}: { appointment: Appointment } & Pick<Props, 'viewAppointment'>) {
  // One trimmed string serves as both the visible title and the accessibility label, so the two
  // agree. A missing summary becomes an empty string.
  const summary = appointment.summary?.trim() ?? '';
  return (
    <Pressable
      accessibilityLabel={summary}
      onPress={() => viewAppointment(appointment)}
      style={styles.row}
      trackId={AnalyticsEvents.APPOINTMENT_DETAILS}
      trackMeta={{ source: 'Contact Appointments' }}
      type="highlight"
    >
      <Icon name={ActivityIcon.APPOINTMENT} size={24} />
      <View style={styles.grow}>
        <View style={styles.firstLine}>
          <Typography.body1 numberOfLines={1} style={styles.grow}>
            {summary}
          </Typography.body1>
          <DateTime dateTime={appointment.startDate} muted size={3} type="short-relative" />
        </View>
        <DateTime dateTime={appointment.startDate} numberOfLines={1} size={2} type="medium-with-time" />
      </View>
    </Pressable>
  );
}

export function AppointmentsListScreen({ sections, viewAppointment }: Props) {
  // SectionList draws the header and footer of a section even when it has no rows, so an empty
  // section would leave a bare title and a divider.
  const filled = sections.filter(({ data }) => data.length > 0);
  if (filled.length === 0) return <LoadingPlaceholder isListItem type={ACTIVITY_LIST_ITEM} />;
  // Separators appear between rows of a section but not after its last one, so the section footer
  // adds that line: three rows give two separators and one footer divider.
  return (
    <Page>
      <SectionList
        ItemSeparatorComponent={() => <Divider />}
        keyExtractor={({ id }) => id}
        renderItem={({ item }) => (
          <AppointmentListItem appointment={item} viewAppointment={viewAppointment} />
        )}
        renderSectionFooter={() => <Divider />}
        renderSectionHeader={({ section }) => (
          <Typography.subtitle2 accessibilityRole="header" style={styles.title} type="subtle">
            {section.title}
          </Typography.subtitle2>
        )}
        sections={filled}
        stickySectionHeadersEnabled={false}
      />
    </Page>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.s3, padding: spacing.s3 },
  firstLine: { flexDirection: 'row', alignItems: 'center', gap: spacing.s1 },
  grow: { flex: 1 },
  title: { marginHorizontal: spacing.s3, marginTop: spacing.s3 },
});

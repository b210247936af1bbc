/*
 * Lays out one appointment: its title, attendee, time, place and the buttons that act on it. The
 * screen holds no state; it derives the status from the start and end dates and the location
 * button from the appointment type. Its whole props object is spread into the smaller components,
 * which pick what they need and report presses through the callbacks. The status also selects the
 * buttons in the bottom bar.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import { eventName } from '../../analytics/eventName';
import Button from '../../components/Button.component';
import Chip from '../../components/Chip.component';
import DateTime from '../../components/DateTime.component';
import Divider from '../../components/Divider.component';
import Icon from '../../components/Icon.component';
import Page from '../../components/Page.component';
import Pressable from '../../components/Pressable.component';
import { getContactDisplayName } from '../../formatting/contactNames';
import { formatTime } from '../../formatting/dates';
import { translate } from '../../i18n/translate';
import { colors, spacing } from '../../theme/DesignSystem';
import { Typography } from '../../theme/Typography';
import { getAppointmentStatus } from '../appointmentHelpers';
import { describeLocation, findPhoneNumber, getLocationType } from '../locationTypes';
import type { AppointmentDetails } from './detailActions';

const SOURCE = AnalyticsEvents.APPOINTMENT_DETAILS;
/**
 * The keys are the `action` values of a location type, so a new action needs an icon here as well
 * as a handler in the detail actions.
 */
const LOCATION_ICONS = { call: 'phone', navigate: 'send', start: 'video' } as const;

/**
 * Extending the details type lets the parts below take the same props without a mapping for each.
 */
interface Props extends AppointmentDetails {
  bookAgain: () => void;
  /**
   * `source` names the place the cancellation was started from and ends up in analytics.
   */
  cancel: (source: string) => void;
  followUp: () => void;
  onContactPress: () => void;
  openLocation: () => void;
  sendReminder: () => void;
  showReschedule: () => void;
}

const Field = ({ caption, children }: { caption: string; children: ReactNode }) => (
  <View style={styles.field}>
    <Typography.caption type="subtle">{caption}</Typography.caption>
    {children}
  </View>
);

function Attendee({ appointment, contact, emailAddresses, onContactPress }: Props) {
  // Without a `contactId` there is no contact to open, so the appointment's own e-mail address is
  // shown as plain text that cannot be pressed.
  if (!contact?.contactId) return <Typography.body1>{appointment.email}</Typography.body1>;
  return (
    <Pressable onPress={onContactPress} style={styles.line} type="opacity">
      <Typography.body1 style={styles.grow}>
        {getContactDisplayName({ contact, emailAddresses })}
      </Typography.body1>
      <Icon name="chevron_right" />
    </Pressable>
  );
}

function Buttons({ appointment, appointmentType, cancel, openLocation, showReschedule }: Props) {
  const { action } = getLocationType(appointmentType);
  // A call needs a number, so its button appears only if the location text contains one: a
  // `CLIENT_SET_PHONE` type whose location is "to be agreed" gets none. The other actions are
  // offered whatever the location holds. A type without an action, or no type at all, also yields
  // no button.
  const hasAction = action && (action !== 'call' || findPhoneNumber(appointment.location));
  // The row spaces its buttons with `gap`, so their own vertical margin is set to zero.
  const small = { small: true, verticalMargin: 0 };
  return (
    <View style={styles.buttons}>
      {hasAction && (
        <Button
          {...small}
          iconName={LOCATION_ICONS[action]}
          onPress={openLocation}
          text={translate(action)}
        />
      )}
      {appointment.isOrvaAppointment && (
        <>
          <Button
            {...small}
            iconName="reschedule"
            onPress={showReschedule}
            outline={!action}
            text={translate('reschedule')}
            trackId={AnalyticsEvents.RESCHEDULE_APPOINTMENT}
            trackMeta={{ source: SOURCE }}
          />
          <Button
            {...small}
            destructive
            outline
            iconName="calendar_cancel"
            onPress={() => cancel(SOURCE)}
            text={translate('cancel')}
            trackId={AnalyticsEvents.CANCEL_APPOINTMENT_BUTTON}
            trackMeta={{ source: SOURCE }}
          />
        </>
      )}
    </View>
  );
}

function NextSteps({ isCompleted, bookAgain, followUp, sendReminder }: Props & { isCompleted: boolean }) {
  // Every status other than completed ends up here, so an appointment that is still running offers
  // a reminder too.
  if (!isCompleted)
    return <Button iconName="send" onPress={sendReminder} text={translate('appointments.reminder')} />;
  // Booking again is the filled button and the follow-up the outlined one, which marks the first
  // as the main choice.
  return (
    <>
      <Button
        iconName="appointment"
        onPress={bookAgain}
        text={translate('appointments.bookAgain')}
        trackId={AnalyticsEvents.BOOK_APPOINTMENT}
        trackMeta={{ source: eventName(SOURCE, AnalyticsEvents.BOOK_AGAIN) }}
        verticalMargin={0}
      />
      <Button iconName="send" onPress={followUp} outline text={translate('appointments.followUp')} />
    </>
  );
}

export function AppointmentDetailsScreen(props: Props) {
  const { appointment, appointmentType, contact, emailAddresses } = props;
  const { startDate, endDate } = appointment;
  // The text may be missing, in which case the chip is left out. `statusType` is what switches the
  // bottom bar.
  const { statusColor, statusText, statusType } = getAppointmentStatus(startDate, endDate);
  // Used in the location text for calls. If it is empty, `describeLocation` picks the wording
  // without a name.
  const shortName = getContactDisplayName({ contact, emailAddresses, isShort: true });
  // The bottom bar sits outside the scrolling page, so its buttons stay in view while long details
  // scroll.
  return (
    <>
      <Page contentContainerStyle={styles.page} isScrollView>
        <Typography.header3 accessibilityRole="header" weight="bold">
          {appointment.summary}
        </Typography.header3>
        <Field caption={translate('with')}>
          <Attendee {...props} />
        </Field>
        <Field caption={translate('when')}>
          <View style={styles.line}>
            <View style={styles.grow}>
              <Typography.body1>
                <DateTime dateTime={startDate} isString type="long-with-day-of-week" />
              </Typography.body1>
              <Typography.body1>{`${formatTime(startDate)} - ${formatTime(endDate)}`}</Typography.body1>
            </View>
            {statusText && <Chip color={statusColor} hasRectangularBorder isBold text={statusText} />}
          </View>
        </Field>
        <Field caption={translate('where')}>
          <Typography.body1 selectable>
            {describeLocation(appointment.location, appointmentType, shortName)}
          </Typography.body1>
        </Field>
        <Buttons {...props} />
      </Page>
      <Divider />
      <View style={styles.nextSteps}>
        <NextSteps {...props} isCompleted={statusType === 'completed'} />
      </View>
    </>
  );
}

/**
 * `buttons` wraps, so long translated labels move to another row instead of running off the
 * screen.
 */
const styles = StyleSheet.create({
  page: { gap: spacing.s3, padding: spacing.s3 },
  field: { gap: spacing.s0 },
  line: { flexDirection: 'row', alignItems: 'center' },
  grow: { flex: 1 },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.s1 },
  nextSteps: { paddingHorizontal: spacing.s3, paddingTop: spacing.s2, backgroundColor: colors.colorWhite },
});

/*
 * Shows the choices for one appointment type in two groups: picking a time oneself, or passing the
 * booking link on so that the client picks it. Both groups go through one press handler, which
 * closes the sheet and then runs the chosen action. The link is placed into translated texts that
 * differ by channel.
 */
import { ScrollView, StyleSheet } from 'react-native';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import ActionList from '../../components/ActionList.component';
import Divider from '../../components/Divider.component';
import type { SheetAction } from '../../components/overlays/BottomSheetService';
import type { AppointmentType } from '../../database/models/AppointmentType';
import { isOrvaPhoneSetUp } from '../../flags/lineChecks';
import { translate } from '../../i18n/translate';
import { NavigationShortcuts } from '../../navigation/NavigationShortcuts';
import { spacing } from '../../theme/DesignSystem';
import { Typography } from '../../theme/Typography';
import { useRunOnce } from '../../utils/useRunOnce';
import { getShareIcon, shareAfterSheet } from '../appointmentMessages';

const SOURCE = AnalyticsEvents.APPOINTMENT_INVITE;

interface Props {
  appointmentType: AppointmentType;
  closeBottomSheet: () => void;
}

/**
 * The message and the `url` are separate translations around the same link, so a change to one
 * wording leaves the other as it is.
 */
export const shareViaOther = ({ bookingLink }: AppointmentType): Promise<void> =>
  shareAfterSheet({
    message: translate('appointments.share.otherContent', { bookingLink }),
    url: translate('appointments.linkMessage', { bookingLink }),
  });

function getLinkChoices(type: AppointmentType): SheetAction[] {
  const { bookingLink } = type;
  const byText: SheetAction = {
    value: translate('appointments.share.text'),
    iconName: 'messages_bubble',
    trackId: AnalyticsEvents.NEW_MESSAGE,
    // No contact is known at this point, so a new conversation opens with the text filled in and
    // the recipient still to be chosen.
    action: () =>
      NavigationShortcuts.showConversation({
        contactId: null,
        isNewConversation: true,
        message: translate('appointments.share.textContent', { bookingLink }),
      }),
  };
  // Texting is offered only when the Orva phone is set up; e-mail and other apps do not depend on
  // it.
  return [
    ...(isOrvaPhoneSetUp() ? [byText] : []),
    {
      value: translate('appointments.share.email'),
      iconName: 'email',
      trackId: AnalyticsEvents.NEW_EMAIL,
      // Passes a subject and body but no address, as the invitation is not tied to a contact.
      action: () =>
        NavigationShortcuts.showEmailModal({
          subject: translate('appointments.share.emailTitle'),
          body: translate('appointments.share.emailContent', { bookingLink }),
        }),
    },
    {
      value: translate('appointments.share.other'),
      iconName: getShareIcon(),
      trackId: AnalyticsEvents.SHARE_VIA_OTHER_APPS,
      action: () => shareViaOther(type),
    },
  ];
}

/** Books a time of one appointment type, or hands its booking link to a client. */
export function AppointmentInviteBottomSheet({ appointmentType, closeBottomSheet }: Props) {
  // The sheet can still be pressed while it slides away.
  const choose = useRunOnce(async ({ action }: SheetAction) => {
    // Closing comes first so that the sheet is already on its way out when the action opens
    // something else. Awaiting the action keeps this handler pending until it has finished.
    closeBottomSheet();
    await action?.();
    return true;
  });
  const bookNow: SheetAction = {
    value: translate('bookNow'),
    iconName: 'appointment',
    trackId: AnalyticsEvents.BOOK_APPOINTMENT,
    // The booking link carries the chosen type along, which leaves the contact to be picked.
    action: () =>
      NavigationShortcuts.showBookContact({ trackSource: SOURCE, bookingLink: appointmentType.bookingLink }),
  };
  // Both groups get the same `choose`, so its run-once guard spans the whole sheet: a press in one
  // group also counts for the other.
  const renderGroup = (heading: string, choices: SheetAction[]) => (
    <>
      <Typography.subtitle2 accessibilityRole="header" style={styles.heading} type="subtle">
        {heading}
      </Typography.subtitle2>
      <ActionList
        items={choices.map((choice) => ({ ...choice, trackMeta: { source: SOURCE } }))}
        onPress={choose}
        style={styles.choices}
      />
    </>
  );
  // Android needs `nestedScrollEnabled` for a scroll view to scroll inside another scrolling
  // parent.
  return (
    <ScrollView nestedScrollEnabled>
      {renderGroup(translate('appointments.illchooseTime'), [bookNow])}
      <Divider />
      {renderGroup(translate('appointments.clientChooseTime'), getLinkChoices(appointmentType))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  heading: { marginHorizontal: spacing.s3, marginTop: spacing.s3 },
  choices: { paddingTop: 0, paddingBottom: 0 },
});

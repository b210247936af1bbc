/*
 * Renders the row of actions beside the composer's send button. Photos, library media and contact
 * cards are handed to loaders along with draftKey, while booking links and templates are written
 * into the draft's body here. The invoice action leaves the composer and opens the invoice editor.
 * Nothing is returned to the parent: results reach the text field through the stored draft, and
 * the parent supplies the cursor position through getSelection.
 */
import { useState, type ComponentProps } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { Analytics } from '../../analytics/Analytics';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import { useAppointmentTypes } from '../../appointments/appointmentQueries';
import { BarButton } from '../../components/ActionBar.component';
import Beacon from '../../components/beacon/Beacon.component';
import BeaconMessage from '../../components/beacon/BeaconMessage.component';
import type { AppointmentType } from '../../database/models/AppointmentType';
import type { Contact } from '../../database/models/Contact';
import { isHeritageEdition } from '../../flags/featureFlags';
import { translate } from '../../i18n/translate';
import { getMoneyIcon } from '../../money/moneyIcons';
import { NavigationShortcuts } from '../../navigation/NavigationShortcuts';
import { useAppSelector } from '../../state/hooks';
import { parseInputForMergeFields } from '../../templates/mergeFields/mergeFieldHelpers';
import { showBookingLinks } from '../../templates/showBookingLinks';
import { showCommunicationTemplatePicker } from '../../templates/showCommunicationTemplatePicker';
import { spacing } from '../../theme/DesignSystem';
import { colors } from '../../theme/palette';
import { getTimelineIdFromParticipants } from '../participants';
import type { TimelineId, TimelineParticipant } from '../timelineTypes';
import { attachFromLibrary, attachPhoto } from './attachMedia';
import { changeDraft } from './drafts';
import { loadVCard } from './loadVCard';

const trackMeta = { source: `${AnalyticsEvents.CONVERSATION} ${AnalyticsEvents.ACTION_BUTTON}` };

/**
 * Offsets into the draft's body, with end exclusive; equal values mean a cursor with nothing
 * selected.
 */
export interface TextSelection {
  start: number;
  end: number;
}

interface Props {
  timelineId?: TimelineId;
  draftKey?: TimelineId;
  participants: readonly TimelineParticipant[];
  contact?: Contact | null;
  /**
   * A function, so the position is read when a button is pressed and not when the row was last
   * rendered.
   */
  getSelection: () => TextSelection;
  isDisabled: boolean;
  isVCFBeaconEnabled?: boolean;
}

function showAppointmentTypes({ draftKey, getSelection }: Props, types: AppointmentType[]): void {
  // Taken before the list of links opens, so the link goes where the cursor was at the press.
  const { start, end } = getSelection();
  showBookingLinks(types, (link) => {
    // The updater form works on the body as it is when a link is chosen. The link replaces the
    // selection: in "Call me now" with start 5 and end 7, "me" gives way to the link and the
    // spaces around it stay. With start equal to end it is inserted and nothing is removed.
    changeDraft(draftKey, ({ body = '' }) => ({ body: body.slice(0, start) + link + body.slice(end) }));
    Analytics.trackClick(AnalyticsEvents.INSERT_APPOINTMENT_LINK, trackMeta);
  });
}

function showTemplates({ draftKey, participants, contact }: Props): void {
  void showCommunicationTemplatePicker({
    type: 'PLAIN_TEXT',
    shouldShowManageLink: true,
    // Unlike a booking link, a template replaces the whole body, including text already typed. The
    // contact fills the merge fields, and the last argument tells the parser whether there are
    // several recipients.
    itemAction: ({ content }) => {
      changeDraft(draftKey, {
        body: parseInputForMergeFields(content ?? '', contact, participants.length > 1),
      });
      Analytics.trackClick(AnalyticsEvents.INSERT_TEXT_TEMPLATE, trackMeta);
    },
  });
}

type ButtonProps = ComponentProps<typeof BarButton>;

/**
 * The spread comes last, so a button can override the test id and the tracking source.
 */
const ActionButton = (props: ButtonProps) => (
  <BarButton testID={`chat-action-${props.name}`} trackMeta={trackMeta} {...props} />
);

/** An invoice needs one contact; without it the button explains why it does nothing. */
function InvoiceButton({
  timelineId,
  participants,
  contact,
  isDisabled,
  onTip,
}: Props & { onTip: () => void }) {
  // A missing or non-numeric contactId becomes NaN and a zero stays 0; the fallback turns both
  // into undefined, so neither passes for a contact.
  const serviceId = Number(participants[0]?.contactId) || undefined;
  // The loaded contact's id is preferred, then the participant's own number as a string: a
  // contactId of 42 without a contact gives "42". Two or more participants, or none, give
  // undefined, which makes the button show the tip.
  const contactId = participants.length === 1 ? (contact?.id ?? serviceId?.toString()) : undefined;
  // A new message has no timelineId yet, so the editor receives one derived from the recipients.
  const createInvoice = () => {
    Keyboard.dismiss();
    Analytics.trackClick(AnalyticsEvents.CREATE_INVOICE, trackMeta);
    NavigationShortcuts.showEditInvoice({
      contactId,
      shouldHideEmail: true,
      timelineId: timelineId ?? getTimelineIdFromParticipants(participants),
    });
  };
  // A missing contact only greys the icon. The button stays pressable, because the press is what
  // brings up the explanation.
  return (
    <ActionButton
      accessibilityLabel={translate('chatInput.invoice')}
      disabled={isDisabled}
      iconColor={contactId ? colors.colorGray110 : colors.colorGray50}
      name={getMoneyIcon('invoice')}
      onPress={contactId ? createInvoice : onTip}
    />
  );
}

export function ChatInputActionButtons(props: Props) {
  const { draftKey, participants, isDisabled: disabled } = props;
  const appointmentTypes = useAppointmentTypes();
  const hasInvoices = !useAppSelector(isHeritageEdition);
  // Stays set until the tip itself is pressed. Its text depends on the current participants, so it
  // changes if recipients are added while it is open.
  const [isTipShown, setIsTipShown] = useState(false);
  return (
    <View style={styles.row}>
      <ActionButton
        accessibilityLabel={translate('chatInput.camera')}
        disabled={disabled}
        name="camera"
        onPress={() => attachPhoto(draftKey)}
        trackId={AnalyticsEvents.CAMERA}
      />
      <ActionButton
        accessibilityLabel={translate('chatInput.library')}
        disabled={disabled}
        name="media_selection"
        onPress={() => attachFromLibrary(draftKey)}
        trackId={AnalyticsEvents.MEDIA_SELECTION}
      />
      {appointmentTypes.length > 0 && (
        <ActionButton
          accessibilityLabel={translate('chatInput.bookingLink')}
          disabled={disabled}
          name="appointment"
          onPress={() => showAppointmentTypes(props, appointmentTypes)}
        />
      )}
      <Beacon
        isEnabled={Boolean(props.isVCFBeaconEnabled)}
        messageOffset={{ y: -250 }}
        text={translate('beacons.conversation.vcf')}
      >
        <ActionButton
          accessibilityLabel={translate('chatInput.card')}
          disabled={disabled}
          name="contact_card"
          onPress={() => loadVCard(draftKey, AnalyticsEvents.CONVERSATION)}
          trackId={AnalyticsEvents.INSERT_VCF}
        />
      </Beacon>
      <ActionButton
        accessibilityLabel={translate('chatInput.template')}
        disabled={disabled}
        name="templates"
        onPress={() => showTemplates(props)}
      />
      {hasInvoices && <InvoiceButton {...props} onTip={() => setIsTipShown(true)} />}
      {isTipShown && (
        <View style={styles.tip}>
          <BeaconMessage
            handlePress={() => setIsTipShown(false)}
            text={translate(
              participants.length > 1 ? 'invoicing.groupMessageTip' : 'invoicing.addContactTip',
            )}
          />
        </View>
      )}
    </View>
  );
}

/**
 * The tip is positioned absolutely above the row, so showing it does not shift the buttons.
 */
const styles = StyleSheet.create({
  row: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: spacing.s0 },
  tip: { position: 'absolute', right: 0, bottom: 40 },
});

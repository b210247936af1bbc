/*
 * Lists the people in a conversation and, when there is more than one, puts a row above them that
 * leads to editing the group's name. The route parameters only identify the conversation: names
 * and numbers are parsed from the timeline record looked up with those ids. Each person then gets
 * a row that finds its own contact and decides by itself whether a tap shows that contact or
 * offers to add one.
 */
import { Analytics } from '../../analytics/Analytics';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import { eventName } from '../../analytics/eventName';
import Icon from '../../components/Icon.component';
import ListItem from '../../components/listItem/ListItem.component';
import { Divider, LeadingAvatar, TrailingChevron } from '../../components/listItem/ListItemParts';
import { BottomSheetService } from '../../components/overlays/BottomSheetService';
import Page from '../../components/Page.component';
import { Column } from '../../components/RowOrColumn.component';
import SectionDivider from '../../components/SectionDivider.component';
import { showContactBottomSheet } from '../../contacts/sheets/contactInfoSheet';
import { getContactDisplayName } from '../../formatting/contactNames';
import { formatPhoneNumber } from '../../formatting/phoneNumbers';
import { toWrittenNumber } from '../../formatting/transactionalNumber';
import { translate } from '../../i18n/translate';
import { routeParams } from '../../navigation/NavigationParameters.component';
import { NavigationShortcuts } from '../../navigation/NavigationShortcuts';
import type { RouteParams } from '../../navigation/routeParams';
import type { Modals } from '../../navigation/routes';
import { getAddContactEntry } from '../conversation/addContactEntry';
import { useRecordTimeline } from '../observeTimelines';
import { getParsedParticipants, getTimelineDisplayName } from '../participants';
import type { TimelineParticipant } from '../timelineTypes';
import { useParticipantContact } from '../useParticipantContact';

/**
 * Shared by the group-name row and the contact sheet, so both report the same origin. The
 * add-contact click is tracked under SMS_CONVERSATION instead.
 */
const source = AnalyticsEvents.CONVERSATION_DETAILS;

/**
 * One flag, isNamed, drives the title, description, icon and tap together. With a first name, the
 * row shows the name over the number, an info icon, and opens the contact sheet. Without one, the
 * number becomes the title, the description is false, and a tap offers to add the number.
 */
function ParticipantItem({ participant }: { participant: TimelineParticipant }) {
  // This hook needs one call per participant, which is why the row is a component of its own:
  // hooks can't be called inside the screen's map callback.
  const contact = useParticipantContact(participant);
  // The fallback keeps this a string, since it serves as a title and is passed to both bottom
  // sheets.
  const phoneNumber = formatPhoneNumber(toWrittenNumber(participant.phoneNumber)) ?? '';
  // Only the first name counts. A participant without one is shown by number, whatever other name
  // fields are filled.
  const isNamed = Boolean(participant.firstName);
  const offerToAdd = () => {
    BottomSheetService.showBottomSheet({ actionSheetSubmenu: { items: [getAddContactEntry(phoneNumber)] } });
    // The sheet opens either way, but a click is tracked only when there was a number to offer.
    if (phoneNumber)
      Analytics.trackClick(eventName(AnalyticsEvents.SMS_CONVERSATION, AnalyticsEvents.BOTTOM_ADD_CONTACT));
  };
  return (
    <>
      <ListItem
        description={isNamed && phoneNumber}
        leading={<LeadingAvatar contact={participant} />}
        onPress={
          isNamed ? () => showContactBottomSheet({ contact, phoneNumber, trackSource: source }) : offerToAdd
        }
        title={isNamed ? getContactDisplayName({ contact: participant }) : phoneNumber}
        trailing={
          <Column center="vertical">
            <Icon name={isNamed ? 'info_outline' : 'add_contact'} size={20} />
          </Column>
        }
      />
      <Divider hasLeadingPadding />
    </>
  );
}

export const ConversationDetailsScreen = routeParams(function ConversationDetails(
  params: RouteParams[typeof Modals.CONVERSATION_DETAILS],
) {
  // Both ids are undefined when the route carries no timeline, so the lookup must cope with that.
  const timeline = useRecordTimeline({
    timeline_id: params.timeline?.id,
    timelineId: params.timeline?.timelineId,
  });
  // Runs before the check below, so it also receives an undefined timeline on renders where no
  // record is available.
  const participants = getParsedParticipants(timeline);
  // An empty page stands in until there is a record. Keep hooks above this return, or their number
  // would change between renders.
  if (timeline === undefined) return <Page />;
  // With a count of 1 there is no group-name row and the heading is the singular text. With 3, the
  // row appears and the heading gets 3 as its count. A count of 0 also takes the plural text, with
  // no rows below.
  const count = participants.length;
  return (
    <Page isScrollView>
      {count > 1 && (
        <ListItem
          description={getTimelineDisplayName(timeline)}
          onPress={() =>
            NavigationShortcuts.showEditConversationDetails({ timelineId: timeline?.timelineId })
          }
          title={translate('editConversationDetailsScreen.groupName')}
          trackId={AnalyticsEvents.GROUP_NAME}
          trackMeta={{ source }}
          trailing={<TrailingChevron />}
        />
      )}
      <SectionDivider
        description={
          count === 1
            ? translate('conversationDetailsScreen.person')
            : translate('conversationDetailsScreen.people', { count })
        }
      />
      {participants.map((participant) => (
        <ParticipantItem key={participant.phoneNumber} participant={participant} />
      ))}
    </Page>
  );
});

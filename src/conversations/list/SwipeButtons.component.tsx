/*
 * Renders the swipe actions of a conversation: a read or unread toggle, a call button and a delete
 * button. Marking and deleting are dispatched to the store under the row's timelineId, while a
 * call starts from the participants parsed out of the row at the moment of the press. All of them
 * hand on the same swipe source for analytics.
 */
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import { makeCall } from '../../calling/makeCall';
import ListItemSwipeableButton from '../../components/listItem/ListItemSwipeableButton.component';
import { BottomSheetService } from '../../components/overlays/BottomSheetService';
import type { Contact } from '../../database/models/Contact';
import type { Timeline } from '../../database/models/Timeline';
import { getContactDisplayName } from '../../formatting/contactNames';
import { formatPhoneNumber } from '../../formatting/phoneNumbers';
import { toWrittenNumber } from '../../formatting/transactionalNumber';
import { translate } from '../../i18n/translate';
import { dispatch } from '../../state/access';
import { colors } from '../../theme/palette';
import { askToDeleteConversation } from '../askToDeleteConversation';
import { getParsedParticipants } from '../participants';
import { parseElement } from '../storedJson';
import { TimelineActions } from '../TimelineActions';
import type { TimelineParticipant } from '../timelineTypes';

const source = AnalyticsEvents.SWIPE_ACTION;

/**
 * Calls a lone participant directly and otherwise opens a sheet with one entry per participant.
 * The row's contact goes along only with the direct call; the sheet's entries pass just a number.
 */
function call(participants: TimelineParticipant[], contact: Contact | null): void {
  if (participants.length === 1) {
    void makeCall({
      phoneNumber: toWrittenNumber(participants[0].phoneNumber),
      contact,
      trackSource: source,
    });
    return;
  }
  // A first name is what makes an entry show a name. Someone with only a last name is listed by
  // number.
  const items = participants.map((participant) => ({
    value: participant.firstName
      ? getContactDisplayName({ contact: participant })
      : (formatPhoneNumber(toWrittenNumber(participant.phoneNumber)) ?? ''),
    action: () => makeCall({ phoneNumber: toWrittenNumber(participant.phoneNumber), trackSource: source }),
  }));
  BottomSheetService.showBottomSheet({ actionList: { items } });
}

/** What a swipe over a conversation's row uncovers. */
export function SwipeButtons({ timeline, contact }: { timeline: Timeline; contact: Contact | null }) {
  const { timelineId, unreadCount } = timeline;
  // Without a last incoming element there is nothing to mark as unread, so a conversation that is
  // already read then gets neither half of the toggle.
  const lastIncoming = parseElement(timeline.lastIncomingElement);
  const grey = { color: colors.colorGray70, trackMeta: { source } };
  // Nothing is deleted at this point: the dispatch is handed over as a callback, together with the
  // number to show in the question.
  const remove = () =>
    askToDeleteConversation({
      timelineId,
      shownNumber: formatPhoneNumber(toWrittenNumber(timelineId)),
      source,
      remove: () => dispatch(TimelineActions.delete(timelineId)),
    });
  return (
    <>
      {unreadCount ? (
        <ListItemSwipeableButton
          {...grey}
          iconName="read"
          label={translate('read')}
          onPress={() => dispatch(TimelineActions.markRead(timelineId))}
          trackId={AnalyticsEvents.MARK_READ}
        />
      ) : (
        lastIncoming && (
          <ListItemSwipeableButton
            {...grey}
            iconName="unread"
            label={translate('unread')}
            onPress={() =>
              dispatch(
                TimelineActions.markUnread({
                  timelineId,
                  timelineElementId: lastIncoming.id,
                  elementType: lastIncoming.type,
                  isLastIncoming: true,
                }),
              )
            }
            trackId={AnalyticsEvents.MARK_UNREAD}
          />
        )
      )}
      <ListItemSwipeableButton
        color={colors.colorGray100}
        iconName="call_filled"
        label={translate('call')}
        onPress={() => call(getParsedParticipants(timeline), contact)}
      />
      <ListItemSwipeableButton
        color={colors.colorDarkRed}
        iconName="trash_filled"
        label={translate('delete')}
        onPress={remove}
      />
    </>
  );
}

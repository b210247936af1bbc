/*
 * Decides what can be done with one message and offers it in a bottom sheet. Conditions are worked
 * out first from the element and its conversation; then the candidates are listed in display
 * order, and those that do not apply are filtered out. The actions are closures over the element
 * as it was when the menu was built, so an open sheet keeps working with those values. Showing the
 * menu also reports the press.
 */
import { Keyboard } from 'react-native';
import { Analytics } from '../../analytics/Analytics';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import type { IconName } from '../../components/iconGlyphMap';
import { BottomSheetService, type SheetAction } from '../../components/overlays/BottomSheetService';
import { findNumberOwner } from '../../contacts/numberOwners';
import { showAddContactOptions } from '../../contacts/sheets/addNumberSheets';
import type { Contact } from '../../database/models/Contact';
import { ifIOS } from '../../device/appInfo';
import { isImage } from '../../device/mediaContentType';
import { toWrittenNumber } from '../../formatting/transactionalNumber';
import { setClipboardText } from '../../host/clipboard';
import type { TextKey } from '../../i18n/textKeys';
import { translate } from '../../i18n/translate';
import { NavigationShortcuts } from '../../navigation/NavigationShortcuts';
import { dispatch } from '../../state/access';
import { spacing } from '../../theme/DesignSystem';
import { logError } from '../../utils/logError';
import { canRetry } from '../history/deliveryState';
import type { ChatElement } from '../history/groupTimelineElements';
import { saveMedia, shareMedia } from '../history/mediaActions';
import { SmsActions } from '../SmsActions';
import { parseMedia } from '../storedJson';
import { TimelineActions } from '../TimelineActions';
import { deleteTimelineElementsById } from '../TimelineElementsTable';
import { isGroupId, type TimelineId, type TimelineParticipant } from '../timelineTypes';

interface Conversation {
  timelineId: TimelineId;
  participants: readonly TimelineParticipant[];
  /**
   * Used for tasks outside groups; in a group the author is looked up instead.
   */
  contact?: Contact | null;
  isStarredElementsEnabled: boolean;
}

const source = AnalyticsEvents.CONVERSATION_ITEM;

/**
 * The translated text itself becomes the `value`. Adding a contact passes no `trackId` and hands
 * `source` on to the options that follow.
 */
const entry = (
  text: TextKey,
  iconName: IconName,
  trackId: string | undefined,
  action: () => unknown,
  size?: number,
): SheetAction => ({
  value: translate(text),
  iconName,
  size,
  action,
  trackId,
  trackMeta: { source },
});

/** In a group a message may be from anybody. A failed lookup must not stop the task. */
const findAuthor = (phoneNumber: ChatElement['phoneNumber']) =>
  phoneNumber ? findNumberOwner(phoneNumber).catch(() => null) : null;

/** What can be done with one message. */
export function getMessageActions(
  element: ChatElement,
  { timelineId, participants, contact, isStarredElementsEnabled }: Conversation,
): SheetAction[] {
  const { message, outgoing, phoneNumber, starred, timelineElementId = '' } = element;
  // Just the first attachment is considered, both for the image test and for saving and sharing.
  const [media] = parseMedia(element.mediaUrls);
  const hasFailed = element.sendStatus === 'error';
  const hasImage = !hasFailed && isImage(media);
  const sender = participants.find((participant) => participant.phoneNumber === phoneNumber);
  // A sender who is not among the participants counts as a stranger too: both ids are then
  // `undefined`, and `Number(undefined)` is NaN, which is falsy just like a `contactId` of 0.
  const isStranger = isGroupId(timelineId) && !outgoing && !sender?.id && !Number(sender?.contactId);
  const toggleStar = () =>
    dispatch(TimelineActions.starTimelineElement(timelineId, timelineElementId, !starred));
  // Built once and placed twice below, under conditions that exclude each other: with text it
  // comes early, with media alone it comes last. With the flag off it is `false` and drops out in
  // both places.
  const star =
    isStarredElementsEnabled &&
    (starred
      ? entry('conversationScreen.unstar', 'star_filled', AnalyticsEvents.UNSTAR_MESSAGE, toggleStar, 18)
      : entry('conversationScreen.star', 'star_outline', AnalyticsEvents.STAR_MESSAGE, toggleStar, 18));
  const markUnread = () =>
    dispatch(
      TimelineActions.markUnread({
        timelineId,
        timelineElementId,
        elementType: 'message',
        isLastIncoming: false,
      }),
    );
  // A failure is logged here, so the promise handed to the sheet does not reject.
  const remove = () =>
    deleteTimelineElementsById([timelineElementId], true).catch((error) =>
      logError('Unable to delete a message', error),
    );
  // The author is awaited before the form opens. If there is no number or the lookup fails, the
  // task is created without a contact.
  const createTask = async () =>
    NavigationShortcuts.showEditTask({
      contactId: (isGroupId(timelineId) ? await findAuthor(phoneNumber) : contact)?.id,
      title: message ?? '',
      message: translate('conversationScreen.taskCreated'),
      showSnackbar: true,
    });

  // The order here is the order in the sheet. A condition that does not hold leaves a falsy value
  // in its place. A starred image without text, for example, gives unread, save, share and unstar.
  const entries = [
    isStranger &&
      entry(
        'conversationScreen.addContact',
        'user',
        undefined,
        () => showAddContactOptions(toWrittenNumber(phoneNumber), source),
        24,
      ),
    !outgoing && entry('conversationScreen.unread', 'unread', AnalyticsEvents.MARK_UNREAD, markUnread),
    message && star,
    message &&
      entry('conversationScreen.copy', 'copy', AnalyticsEvents.COPY_TEXT, () => setClipboardText(message)),
    canRetry(element) &&
      entry('conversationScreen.resend', 'send', AnalyticsEvents.RESEND_MESSAGE, () =>
        dispatch(SmsActions.resend(timelineElementId, timelineId)),
      ),
    hasFailed && entry('conversationScreen.deleteMessage', 'trash', AnalyticsEvents.DELETE_MESSAGE, remove),
    !hasFailed &&
      message &&
      entry('conversationScreen.createTask', 'check_square_thick', AnalyticsEvents.ADD_TASK, createTask, 18),
    hasImage &&
      entry('conversationScreen.saveImage', 'import', AnalyticsEvents.SAVE_IMAGE, () => saveMedia(media), 18),
    hasImage &&
      entry(
        'conversationScreen.shareImage',
        ifIOS('share_ios', 'share_android'),
        AnalyticsEvents.SHARE_IMAGE,
        () => shareMedia(media),
        22,
      ),
    !hasFailed && media && !message && star,
  ];
  // The type predicate tells TypeScript that the falsy placeholders are gone.
  return entries.filter((one): one is SheetAction => Boolean(one));
}

/**
 * The press is reported even if there is nothing to offer and no sheet opens, as for an outgoing
 * message without text or media.
 */
export function showMessageActions(element: ChatElement, conversation: Conversation): void {
  const items = getMessageActions(element, conversation);
  Keyboard.dismiss();
  if (items.length > 0)
    BottomSheetService.showBottomSheet({ actionList: { items, minItemHeight: spacing.s7 } });
  // Goes by the attachment alone, so an image that failed to send is still reported as an image,
  // although its menu has no image actions.
  const type = isImage(parseMedia(element.mediaUrls)[0]) ? AnalyticsEvents.IMAGE : AnalyticsEvents.MESSAGE;
  Analytics.trackClick(source, { type, incoming: !element.outgoing });
}

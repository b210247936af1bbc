/*
 * Builds the action sheet of a conversation and runs what is chosen from it. The component gathers
 * the blocked numbers, the group setting and the feature flag through hooks and hands them as
 * plain values to `getMenuEntries`, which decides what is offered. Opened from the title, it skips
 * that list and shows only the ways to add a contact. Each entry carries its own action, and
 * `useSheetChoice` receives the function that closes the sheet.
 */
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import {
  isNumberBlocked,
  promptCreateBlockedNumber,
  promptDeleteBlockedNumber,
  useBlockedNumbers,
} from '../../businessLine/callSettings/blockedNumbers';
import { useIsGroupMessagingEnabled } from '../../businessLine/phoneAccountSelectors';
import type { IconName } from '../../components/iconGlyphMap';
import ActionSheetSubmenu from '../../components/overlays/ActionSheetSubmenu.component';
import type { SubmenuCategory, SubmenuEntry } from '../../components/overlays/BottomSheetService';
import { showContactRecord } from '../../contacts/sheets/contactInfoSheet';
import type { Contact } from '../../database/models/Contact';
import type { Timeline } from '../../database/models/Timeline';
import { FeatureFlags } from '../../flags/featureFlags';
import { useIsFeatureFlagEnabled } from '../../flags/useIsFeatureFlagEnabled';
import { formatPhoneNumber } from '../../formatting/phoneNumbers';
import { toWrittenNumber } from '../../formatting/transactionalNumber';
import type { TextKey } from '../../i18n/textKeys';
import { translate } from '../../i18n/translate';
import { NavigationService } from '../../navigation/NavigationService';
import { NavigationShortcuts } from '../../navigation/NavigationShortcuts';
import { dispatch } from '../../state/access';
import { colors } from '../../theme/palette';
import { logError } from '../../utils/logError';
import { askToDeleteConversation } from '../askToDeleteConversation';
import { CountBadge } from '../CountBadge.component';
import { TimelineActions } from '../TimelineActions';
import { isGroupId, SUPPORT, type TimelineId } from '../timelineTypes';
import { useSheetChoice } from '../useSheetChoice';
import { getAddContactEntry, getAddContactOptions } from './addContactEntry';

/**
 * Shared by the entries built here and the prompts they open, so that tracking names the same
 * origin for all of them.
 */
const source = AnalyticsEvents.CONVERSATION_OVERFLOW;

/**
 * All that the entries depend on, passed in as values so that `getMenuEntries` needs no hooks and
 * can be called outside a component.
 */
interface Menu {
  timeline: Timeline;
  contact: Contact | null;
  isBlocked: boolean;
  isGroupMessagingEnabled: boolean;
  isStarredElementsEnabled: boolean;
}

/**
 * `more` is spread last, so it can add fields such as `trackId` but would also replace a default
 * such as `trackMeta`.
 */
const entry = (
  value: string,
  text: TextKey,
  iconName: IconName,
  action: () => void,
  more?: Partial<SubmenuCategory>,
): SubmenuEntry => ({
  category: { value, label: translate(text), iconName, action, trackMeta: { source }, ...more },
});

/**
 * Nothing is deleted here directly: `remove` is handed over, to be called from
 * `askToDeleteConversation`.
 */
function askToDelete(timelineId: TimelineId): void {
  // Going back comes before the delete; the other way round, the timeline would be deleted while
  // its conversation is still the current screen.
  const remove = () => {
    NavigationService.back();
    dispatch(TimelineActions.delete(timelineId, true));
  };
  askToDeleteConversation({
    timelineId,
    shownNumber: formatPhoneNumber(toWrittenNumber(timelineId), false),
    source,
    remove,
  });
}

/**
 * The order of the array is the order of the menu. A single unblocked number without a contact,
 * with starred messages off, gets add contact, create task, block and delete. With a contact, the
 * first becomes view contact and a note entry follows the task.
 */
export function getMenuEntries({
  timeline,
  contact,
  isBlocked,
  isGroupMessagingEnabled,
  isStarredElementsEnabled,
}: Menu): SubmenuEntry[] {
  const { timelineId } = timeline;
  const isGroup = isGroupId(timelineId);
  // A support conversation is no group, but it isn't an ordinary number either, so tasks, notes,
  // blocking and adding a contact are all tied to this flag.
  const isOneNumber = !isGroup && timeline.channel !== SUPPORT;
  // The prompt and the label of its entry both follow `isBlocked`, so they must be given the same
  // value. The promise is not awaited, as a menu action returns nothing; the catch keeps a failure
  // from becoming an unhandled rejection.
  const toggleBlock = () =>
    void (isBlocked ? promptDeleteBlockedNumber : promptCreateBlockedNumber)(
      toWrittenNumber(timelineId),
      source,
    ).catch((error) => logError('Unable to block or unblock', error));
  // Conditions that fail leave `false` or `null` in the array, to be filtered out at the end.
  // Details are offered only for a group while group messaging is enabled, and the note only where
  // a contact exists, since its screen is opened for that contact.
  const entries = [
    isGroup &&
      isGroupMessagingEnabled &&
      entry(
        'viewConversation',
        'conversationScreen.viewConversationDetails',
        'info_outline',
        () => NavigationShortcuts.showConversationDetails({ timeline }),
        { trackId: AnalyticsEvents.CONVERSATION_DETAILS },
      ),
    isOneNumber && !contact
      ? getAddContactEntry(toWrittenNumber(timelineId), source)
      : entry('viewContact', 'callDetailsScreen.viewContact', 'user', () => showContactRecord(contact), {
          iconSize: 24,
          trackId: AnalyticsEvents.CONTACT,
        }),
    isStarredElementsEnabled &&
      entry(
        'starMessage',
        'conversationScreen.starredMessages',
        'star_outline',
        () => NavigationShortcuts.showStarredMessages({ contact, timeline_id: timeline.id, timelineId }),
        {
          iconSize: 20,
          trackId: AnalyticsEvents.VIEW_STARRED_MESSAGES,
          trailing: <CountBadge color={colors.colorGray70} count={timeline.starredCount ?? 0} />,
        },
      ),
    isOneNumber &&
      entry(
        'createTask',
        'callDetailsScreen.createTask',
        'tasks',
        () => NavigationShortcuts.showEditTask({ contactId: contact?.id }),
        { trackId: AnalyticsEvents.ADD_TASK },
      ),
    isOneNumber &&
      contact &&
      entry(
        'addNote',
        'callDetailsScreen.callNote',
        'notes',
        () => NavigationShortcuts.showPostCall({ contact }),
        { trackId: AnalyticsEvents.CALL_NOTE },
      ),
    isOneNumber &&
      entry(
        'removeOrAddBlockedNumber',
        isBlocked ? 'blockedNumbersScreen.removeBlockedNumber' : 'blockedNumbersScreen.blockNumber',
        'slash',
        toggleBlock,
      ),
    entry('deleteConversation', 'deleteConversation', 'trash', () => askToDelete(timelineId)),
  ];
  // The type predicate is what lets the result count as `SubmenuEntry[]`, with the empty places
  // gone.
  return entries.filter((one): one is SubmenuEntry => Boolean(one));
}

interface Props extends Pick<Menu, 'timeline' | 'contact'> {
  /** Opened from the title of a conversation without a contact: it only offers to add one. */
  isHeaderTitle?: boolean;
  /**
   * Used only through `useSheetChoice`, so the entries themselves don't close the sheet.
   */
  closeBottomSheet: () => void;
}

export function ConversationBottomSheet({ timeline, contact, isHeaderTitle, closeBottomSheet }: Props) {
  const { timelineId } = timeline;
  // This and the hooks below run even when `isHeaderTitle` makes their results unnecessary,
  // because hooks must be called in the same order on each render.
  const { blockedNumbers } = useBlockedNumbers();
  const isGroupMessagingEnabled = useIsGroupMessagingEnabled();
  const isStarredElementsEnabled = useIsFeatureFlagEnabled(FeatureFlags.STARRED_ELEMENTS);
  const choose = useSheetChoice(closeBottomSheet);
  // A group id stands for several numbers, so it is never compared with the blocked ones and
  // counts as not blocked.
  const isBlocked = !isGroupId(timelineId) && isNumberBlocked(blockedNumbers, timelineId);
  // The title's options are bare categories and are wrapped here into the same shape that
  // `getMenuEntries` returns, so one submenu can show either list.
  const items = isHeaderTitle
    ? getAddContactOptions(toWrittenNumber(timelineId), source).map((category) => ({ category }))
    : getMenuEntries({ timeline, contact, isBlocked, isGroupMessagingEnabled, isStarredElementsEnabled });
  return <ActionSheetSubmenu items={items} onPress={choose} />;
}

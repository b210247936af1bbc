/*
 * Picks what the messages tab or a contact's list shows: the list itself, a placeholder, an error,
 * the invitation or an empty page. The branches are tried in that order, so stored conversations
 * stay visible even when no fetch has succeeded. Selection comes from the edit mode context and is
 * handed to the rows, which report back through toggle.
 */
import { use, useCallback } from 'react';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import ErrorPage from '../../components/ErrorPage.component';
import InfoPageScreen from '../../components/InfoPage.component';
import ListPage from '../../components/ListPage.component';
import LoadingPlaceholder from '../../components/LoadingPlaceholder.component';
import Page from '../../components/Page.component';
import { CONTACTS } from '../../components/PlaceholderLayouts';
import { ScrollListNames } from '../../components/ScrollListNames';
import { EditModeContext } from '../../components/withEditMode.component';
import type { Timeline } from '../../database/models/Timeline';
import { RefreshControl } from '../../host/refreshControl';
import { translate } from '../../i18n/translate';
import LearnCardGroup from '../../learning/cards/LearnCardGroup.component';
import { ChatBubblesPicture } from '../../static/images/conversationPictures';
import type { ElementRow, LocalTimelineId, TimelineId } from '../timelineTypes';
import { CommunicationListItem } from './CommunicationListItem.component';
import { UserCommunicationListItem } from './UserCommunicationListItem.component';

interface Props {
  timelines: Timeline[];
  /** Messages that the service has not returned yet, by the conversation's row. */
  optimistic?: Map<LocalTimelineId, ElementRow>;
  /**
   * The search that found the timelines, empty for none.
   */
  query: string;
  isLoaded: boolean;
  /** No fetch has succeeded yet, so an empty list doesn't mean that there are no conversations. */
  hasFailed: boolean;
  isRefreshing: boolean;
  onRefresh: () => void;
  /** Whether the list begins with the row that invites to a practice text. */
  isInvited: boolean;
  hasLearnCards: boolean;
  /**
   * When false, rows get no onToggle and so cannot be selected.
   */
  hasEditMode: boolean;
}

const renderLearnCards = () => (
  <LearnCardGroup cardIds={['call', 'voicemail']} trackSource={AnalyticsEvents.COMMS} />
);

const keyOf = ({ id }: Timeline) => id;

export function CommunicationListScreen({
  timelines,
  optimistic,
  query,
  isLoaded,
  hasFailed,
  isRefreshing,
  onRefresh,
  isInvited,
  hasLearnCards,
  hasEditMode,
}: Props) {
  const { editMap, isEditMode, queueForDeletion, setIsEditMode } = use(EditModeContext);
  // Kept stable because the rows are memoized: a new function would render them all again. It also
  // turns edit mode on, so one long press both enters the mode and selects the row.
  const toggle = useCallback(
    (timelineId: TimelineId) => {
      setIsEditMode?.(true);
      queueForDeletion?.(timelineId);
    },
    [queueForDeletion, setIsEditMode],
  );
  const refreshControl = <RefreshControl onRefresh={onRefresh} refreshing={isRefreshing} />;

  // A search without results stays here with no sections, so it does not fall through to the page
  // for an account without conversations.
  if (timelines.length > 0 || query)
    return (
      <ListPage
        hasPermanentElevation={Boolean(isEditMode)}
        initialNumToRender={15}
        keyExtractor={keyOf}
        maxToRenderPerBatch={3}
        refreshControl={refreshControl}
        renderItem={({ item }) => (
          <CommunicationListItem
            isEditMode={Boolean(isEditMode)}
            isSelected={Boolean(editMap?.[item.timelineId])}
            onToggle={hasEditMode ? toggle : undefined}
            optimistic={optimistic?.get(item.id)}
            timeline={item}
          />
        )}
        renderListFooter={hasLearnCards ? renderLearnCards : undefined}
        renderListHeader={isInvited ? () => <UserCommunicationListItem /> : undefined}
        sections={timelines.length > 0 ? [{ data: timelines }] : []}
        usedIn={ScrollListNames.UNIFIED_COMMS}
        windowSize={7}
      />
    );
  // During a refresh the placeholder is passed over, since it would take away the page that holds
  // the refresh control.
  if (!isLoaded && !isRefreshing) return <LoadingPlaceholder type={CONTACTS} />;
  // Must come before the invitation and the empty page, which would both present a failed fetch as
  // an empty account.
  if (hasFailed)
    return (
      <Page isScrollView refreshControl={refreshControl}>
        <ErrorPage text={translate('errors.generic')} />
      </Page>
    );
  // Without conversations the invitation fills the page; otherwise it is the list's header.
  if (isInvited)
    return (
      <Page isScrollView>
        <UserCommunicationListItem />
      </Page>
    );
  return (
    <Page isScrollView refreshControl={refreshControl}>
      <InfoPageScreen
        header={translate('messagesEmpty.header')}
        marginTop={120}
        picture={<ChatBubblesPicture />}
        text={translate('messagesEmpty.text')}
      />
    </Page>
  );
}

import { useEffect, useMemo, useRef, type ComponentRef } from 'react';
import { ActivityIndicator, Keyboard, SectionList, StyleSheet, View } from 'react-native';
import ErrorPage from '../../components/ErrorPage.component';
import type { Contact } from '../../database/models/Contact';
import type { Timeline } from '../../database/models/Timeline';
import { FeatureFlags } from '../../flags/featureFlags';
import { useIsFeatureFlagEnabled } from '../../flags/useIsFeatureFlagEnabled';
import { translate } from '../../i18n/translate';
import { spacing } from '../../theme/DesignSystem';
import type { TimelineId, TimelineParticipant } from '../timelineTypes';
import { ChatBubbleGroup } from './ChatBubbleGroup.component';
import { ConversationStart, DayLabel, UnreadLine } from './chatMarkers';
import {
  getElementKey,
  groupTimelineElements,
  UNREAD_LINE,
  type ChatElement,
  type TimelineDaySection,
  type TimelineElementGroup,
} from './groupTimelineElements';
import { ImageViewer } from './ImageViewer.component';
import { InlineAction } from './InlineAction.component';
import { useImageViewer } from './useImageViewer';
import { useTimelineElements } from './useTimelineElements';

interface Props {
  /** None for recipients who have no conversation yet. The list is for one conversation: key it by the row. */
  timeline?: Timeline | null;
  contact?: Contact | null;
  participants: readonly TimelineParticipant[];
  elementsLoading?: boolean;
  initialLoadOccured?: boolean;
  hasFailed?: boolean;
  draftKey?: TimelineId;
  hasAttachment?: boolean;
  /** Requests the elements before this one from the service. */
  loadPage?: (pageToken?: string) => void;
  onMessagePress?: (element: ChatElement) => void;
  setConversationEmpty?: (isEmpty: boolean) => void;
}

const keyOf = ({ messages }: TimelineElementGroup) => getElementKey(messages[0]);

/**
 * The oldest element that came with a page. An unsent one is unknown to the service, and a starred one may have come
 * alone from far back: a page before it would leave a gap.
 */
const getPageToken = (elements: ChatElement[]) =>
  elements.find(({ kid, starred, timelineElementId }) => kid !== timelineElementId && !starred)
    ?.timelineElementId;

/** Android would otherwise shift what is being read when a message arrives. At the newest one it follows. */
const HOLD_POSITION = { minIndexForVisible: 0, autoscrollToTopThreshold: 100 };

const isBeingSent = ({ sendStatus }: ChatElement) => sendStatus === 'pending' || sendStatus === 'resending';

/** Scrolls to the newest message when one is sent from here. Returns the list's reference. */
function useScrollOnSend(elements: ChatElement[] = []) {
  const list = useRef<ComponentRef<typeof SectionList<TimelineElementGroup, TimelineDaySection>>>(null);
  const sentAt = Math.max(0, ...elements.filter(isBeingSent).map(({ createTime }) => createTime ?? 0));
  useEffect(() => {
    if (sentAt > 0) list.current?.getScrollResponder()?.scrollTo({ y: 0 });
  }, [sentAt]);
  return list;
}

/** The chat, drawn from the bottom up. */
export function TimelineElementList(props: Props) {
  const { timeline, contact, participants, elementsLoading, loadPage, onMessagePress, setConversationEmpty } =
    props;
  const { elements, hasMore, showMore } = useTimelineElements(timeline?.id);
  const list = useScrollOnSend(elements);
  const { onImageClick, viewer } = useImageViewer(timeline?.id);
  const isStarredElementsEnabled = useIsFeatureFlagEnabled(FeatureFlags.STARRED_ELEMENTS);

  const readTime = timeline?._raw.readTime;
  const sections = useMemo(() => {
    // While everything in the window is unread, the line may belong further up.
    const isLineBeyond = hasMore && (elements?.[0].createTime ?? 0) >= (readTime ?? 0);
    return groupTimelineElements(elements ?? [], isLineBeyond ? null : readTime);
  }, [elements, hasMore, readTime]);

  const isEmpty = elements?.length === 0;
  useEffect(() => setConversationEmpty?.(isEmpty), [isEmpty, setConversationEmpty]);

  if (!elements) return <View style={styles.fill} />;
  if (isEmpty && elementsLoading && !props.initialLoadOccured)
    return <ActivityIndicator style={styles.fill} />;
  if (isEmpty && props.hasFailed && !props.initialLoadOccured)
    return (
      <View style={styles.fill}>
        <ErrorPage text={translate('errors.generic')} />
      </View>
    );

  const reachEnd = () => (hasMore ? showMore() : !isEmpty && loadPage?.(getPageToken(elements)));
  return (
    <View style={styles.fill}>
      <ImageViewer {...viewer} />
      <SectionList
        ListFooterComponent={
          timeline?.createTime && !isEmpty && !hasMore ? (
            <ConversationStart date={timeline.createTime} isLoading={elementsLoading} />
          ) : undefined
        }
        ListHeaderComponent={
          <InlineAction
            contact={contact}
            draftKey={props.draftKey}
            hasAttachment={props.hasAttachment}
            newest={elements.at(-1)}
            participants={participants}
            timeline={timeline}
          />
        }
        contentContainerStyle={styles.content}
        initialNumToRender={15}
        inverted
        keyboardDismissMode="on-drag"
        keyboardShouldPersistTaps="handled"
        keyExtractor={keyOf}
        maintainVisibleContentPosition={HOLD_POSITION}
        onEndReached={reachEnd}
        onScrollBeginDrag={Keyboard.dismiss}
        renderItem={({ item }) =>
          item.type === UNREAD_LINE ? (
            <UnreadLine />
          ) : (
            <ChatBubbleGroup
              contact={contact}
              isStarredElementsEnabled={isStarredElementsEnabled}
              messages={item.messages}
              onImageClick={onImageClick}
              onMessagePress={onMessagePress}
              participants={participants}
              sent={Boolean(item.outgoing)}
              time={item.createTime}
              timelineId={timeline?.timelineId}
            />
          )
        }
        ref={list}
        renderSectionFooter={({ section }) => <DayLabel day={section.day} />}
        sections={sections}
        stickySectionHeadersEnabled={false}
        testID="chat-list"
        windowSize={7}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1, overflow: 'hidden' },
  content: { paddingVertical: spacing.s2 },
});

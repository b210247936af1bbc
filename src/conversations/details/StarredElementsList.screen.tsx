/*
 * Draws the starred messages in the order given, or an explanatory page when there are none. Each
 * message is drawn as a chat group of its own, under a row with its date and an unstar button. The
 * component holds no state: a press only reports an id to the parent, which must then supply a new
 * list.
 */
import { StyleSheet, View } from 'react-native';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import ButtonWithIcon from '../../components/ButtonWithIcon.component';
import DateTime from '../../components/DateTime.component';
import Divider from '../../components/Divider.component';
import InfoPageScreen from '../../components/InfoPage.component';
import Page from '../../components/Page.component';
import { Row } from '../../components/RowOrColumn.component';
import { translate } from '../../i18n/translate';
import { StarPicture } from '../../static/images/conversationPictures';
import { spacing } from '../../theme/DesignSystem';
import { colors } from '../../theme/palette';
import { ChatBubbleGroup } from '../history/ChatBubbleGroup.component';
import type { ChatElement } from '../history/groupTimelineElements';
import type { TimelineParticipant } from '../timelineTypes';

interface Props {
  starredElements: ChatElement[];
  /**
   * Passed on to the bubble group, whose footer turns a sender's phone number into a name with it.
   */
  participants: TimelineParticipant[];
  /**
   * Takes the timelineElementId, not the id that serves as the row's key.
   */
  unstarTimelineElement: (timelineElementId: string) => void;
}

/**
 * The bubble group gets no onMessagePress or onImageClick, so pressing a message's text or an
 * image here does nothing. The footer shows only the sender, because the date already stands above
 * the bubble, and the star badge is hidden since each message here is starred.
 */
export function StarredElementsListScreen({ starredElements, participants, unstarTimelineElement }: Props) {
  // Returns before the scrolling page is built, so the empty state is not nested inside it.
  if (starredElements.length === 0)
    return (
      <InfoPageScreen
        header={translate('starredElementsList.emptyState.title')}
        marginTop={120}
        picture={<StarPicture />}
        text={translate('starredElementsList.emptyState.description')}
      />
    );
  // Rows are keyed by the element's id, so removing one leaves the state of the others in place.
  return (
    <Page contentContainerStyle={styles.page} isScrollView>
      {starredElements.map((element) => (
        <View key={element.id}>
          <Row center="vertical" justifyContent="space-between" margin="0 s1 0 s3">
            <DateTime dateTime={element.createTime} muted size={2} type="short-relative-with-time" />
            <ButtonWithIcon
              accessibilityLabel={translate('conversationScreen.unstar')}
              backgroundColor={colors.colorWhite}
              iconSize={20}
              name="x-circle"
              onPress={() => unstarTimelineElement(element.timelineElementId ?? '')}
              trackId={AnalyticsEvents.UNSTAR_MESSAGE}
              trackMeta={{ source: AnalyticsEvents.STARRED_MESSAGES_LIST }}
            />
          </Row>
          <ChatBubbleGroup
            hideStarBadge
            messages={[element]}
            participants={participants}
            sent={Boolean(element.outgoing)}
            showParticipantNameOnly
            time={element.createTime}
          />
          <Divider style={styles.divider} />
        </View>
      ))}
    </Page>
  );
}

/**
 * The divider's side margin of s3 is the one ChatBubbleGroup puts around its bubbles, so the line
 * and the bubbles share their edges.
 */
const styles = StyleSheet.create({
  page: { paddingTop: spacing.s1, paddingBottom: spacing.s6 },
  divider: { marginHorizontal: spacing.s3, marginVertical: spacing.s2 },
});

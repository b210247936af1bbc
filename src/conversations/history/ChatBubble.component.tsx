/*
 * Renders a single message as an optional star badge, then its text, then its attachments, aligned
 * to the sender's side. Text becomes either large bare emojis or a coloured bubble with links, and
 * each attachment goes to an image, video or file component by its content type. Presses don't act
 * here: they are passed to the callbacks in BubbleOptions, except for links and for the star,
 * which dispatches an unstar action.
 */
import { StyleSheet, View } from 'react-native';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import Linkify from '../../components/Linkify.component';
import Pressable from '../../components/Pressable.component';
import type { LinkPattern } from '../../components/tokenize';
import { linkPatterns } from '../../device/linkPatterns';
import { isImage, isVideo } from '../../device/mediaContentType';
import { FeatureFlags } from '../../flags/featureFlags';
import { useIsFeatureFlagEnabled } from '../../flags/useIsFeatureFlagEnabled';
import { useAppWindow } from '../../host/useAppWindow';
import { handleLinkPress } from '../../notifications/handleLinkPress';
import { dispatch } from '../../state/access';
import { spacing, theme } from '../../theme/DesignSystem';
import { Typography, VTText } from '../../theme/Typography';
import { parseMedia } from '../storedJson';
import { TimelineActions } from '../TimelineActions';
import type { MediaEntry, TimelineId } from '../timelineTypes';
import { getBubbleColor, getCorners, type BubbleOrder } from './bubbleLooks';
import { ChatBubbleBadges } from './ChatBubbleBadges.component';
import { ChatFile } from './ChatFile.component';
import { ChatImage } from './ChatImage.component';
import { ChatVideo } from './ChatVideo.component';
import type { ChatElement } from './groupTimelineElements';
import { onlyEmojis } from './onlyEmojis';

const RADIUS = 10;
const MAX_WIDTH = 420;
const LARGE_EMOJI_LIMIT = 4;

/** Carriers end a text at 1,600 characters. A much longer one could be made of a thousand links, each a view. */
const MAX_LINKED_LENGTH = 3000;

/**
 * exec gives null when nothing matches. The empty array lets callers index the parts and fall back
 * on undefined.
 */
const partsOf = (link: string) => linkPatterns.deepLinkExtractParts.exec(link) ?? [];

/** An earlier pattern wins over a later one. */
const LINKS: LinkPattern[] = [
  {
    pattern: linkPatterns.deepLink,
    // The first captured part is the target that gets opened, the second the text that is shown.
    // Without a second part, the whole link is shown.
    onPress: (link) => handleLinkPress('deepLink')(partsOf(link)[1] ?? ''),
    format: (link) => partsOf(link)[2] ?? link,
  },
  { pattern: linkPatterns.url, onPress: handleLinkPress('url') },
  { pattern: linkPatterns.email, onPress: handleLinkPress('email') },
  { pattern: linkPatterns.phone, onPress: handleLinkPress('phone') },
];

/**
 * Linkify supplies the key, which React needs because the links are siblings in one text.
 */
const renderLink = (text: string, onPress: () => void, key: number) => (
  <Typography.body1 accessibilityRole="link" fsClass="fs-mask" key={key} onPress={onPress} underline>
    {text}
  </Typography.body1>
);

/**
 * The emoji branch has no background, corners or maximum width, so order and sent matter only for
 * the bubble below.
 */
function MessageText({ message, order, sent }: { message: string; order: BubbleOrder; sent: boolean }) {
  // Called ahead of the early return because hooks must run on each render, even when the width is
  // not needed. A window 400 wide gives a bubble of at most 320. At 800, 80 percent would be 640,
  // so MAX_WIDTH caps it at 420.
  const { width } = useAppWindow();
  if (onlyEmojis(message, LARGE_EMOJI_LIMIT))
    return (
      <VTText fsClass="fs-mask" style={styles.emojis}>
        {message}
      </VTText>
    );
  return (
    <View
      style={[
        styles.bubble,
        getCorners(order, sent, RADIUS),
        { backgroundColor: getBubbleColor(sent), maxWidth: Math.min(width * 0.8, MAX_WIDTH) },
      ]}
    >
      <Linkify
        fsClass="fs-mask"
        patterns={message.length > MAX_LINKED_LENGTH ? undefined : LINKS}
        renderMatchedText={renderLink}
        renderText={(text) => text}
        style={styles.text}
        text={message}
      />
    </View>
  );
}

/**
 * ChatBubbleGroup extends this type and spreads its own props into each bubble, so an option added
 * here reaches the bubbles through the group without further code.
 */
export interface BubbleOptions {
  sent: boolean;
  timelineId?: TimelineId;
  isStarredElementsEnabled?: boolean;
  hideStarBadge?: boolean;
  /**
   * Called with the element for a long press, and for a tap on the text or on a failed attachment.
   */
  onMessagePress?: (element: ChatElement) => void;
  onImageClick?: (mediaUrl: string) => void;
}

type Props = BubbleOptions & { element: ChatElement; order: BubbleOrder };

/**
 * The checks run from specific to general: image, then video, then file. A long press leads to the
 * message's actions in all three, while a plain tap depends on the kind of attachment and on
 * whether sending failed.
 */
function Attachment({
  element,
  media,
  order,
  sent,
  onMessagePress,
  onImageClick,
}: Props & { media: MediaEntry }) {
  // Read before the returns, as a hook must be, so images and files read the flag too.
  const playsVideos = useIsFeatureFlagEnabled(FeatureFlags.MMS_VIDEOS);
  const showActions = () => onMessagePress?.(element);
  // Without text, the attachment is the only way to the Retry of a failed message.
  const onFailedPress = element.sendStatus === 'error' ? showActions : undefined;
  // A tap normally opens the image. If the message failed to send, onFailedPress takes precedence
  // and the tap shows the actions instead.
  if (isImage(media))
    return (
      <ChatImage
        image={media}
        onImageClick={onFailedPress ?? ((url) => onImageClick?.(url))}
        onImageLongPress={showActions}
        order={order}
        sent={sent}
      />
    );
  // With the flag off, a video falls through and is shown as a file.
  if (isVideo(media) && playsVideos)
    return (
      <ChatVideo onLongPress={showActions} onPress={onFailedPress} order={order} sent={sent} video={media} />
    );
  return <ChatFile file={media} onLongPress={showActions} onPress={onFailedPress} sent={sent} />;
}

/** One message: its star, its text and its attachments. */
export function ChatBubble(props: Props) {
  const { element, order, sent, timelineId, onMessagePress } = props;
  const { message, timelineElementId = '' } = element;
  const attachments = parseMedia(element.mediaUrls);
  // Stays undefined without a callback, so the Pressable gets no handlers at all rather than ones
  // that do nothing.
  const showActions = onMessagePress && (() => onMessagePress(element));
  // Attachments are drawn below the text, so the text of a group's last message is no longer the
  // lowest piece. Its order changes from last to middle to give it matching corners, and the
  // attachments still receive last.
  return (
    <View style={sent ? styles.sent : styles.received}>
      {props.isStarredElementsEnabled && !props.hideStarBadge && (
        <ChatBubbleBadges
          mediaType={attachments[0]?.contentType}
          onPress={() =>
            timelineId && dispatch(TimelineActions.starTimelineElement(timelineId, timelineElementId, false))
          }
          sent={sent}
          starred={Boolean(element.starred)}
          trackId={AnalyticsEvents.UNSTAR_MESSAGE}
          trackMeta={{ source: AnalyticsEvents.CHAT_BUBBLE }}
        />
      )}
      {message ? (
        <Pressable onLongPress={showActions} onPress={showActions} testID="chat-bubble">
          <MessageText
            message={message}
            order={order === 'last' && attachments.length > 0 ? 'middle' : order}
            sent={sent}
          />
        </Pressable>
      ) : null}
      {attachments.map((media, index) => (
        <Attachment {...props} key={media.mediaSid ?? index} media={media} />
      ))}
    </View>
  );
}

/**
 * The bubble hides its overflow so that its content is clipped to the rounded corners.
 */
const styles = StyleSheet.create({
  sent: { alignSelf: 'flex-end', alignItems: 'flex-end' },
  received: { alignSelf: 'flex-start', alignItems: 'flex-start' },
  bubble: {
    marginVertical: 1,
    paddingHorizontal: spacing.s2,
    paddingVertical: spacing.s1 + 2,
    overflow: 'hidden',
  },
  text: { color: Typography.colors.normal },
  emojis: { padding: spacing.s0, fontSize: theme.emojiOnly, color: Typography.colors.normal },
});

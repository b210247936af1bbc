/*
 * Plays a video inside its chat bubble, converting it first where the device needs that. The
 * address goes from usePlayableUri to the player, whose callbacks feed three states: loaded,
 * hasFailed and paused. Together these decide what lies over the video: a failure icon, a spinner,
 * or the play button with the duration. A tap starts a paused video, while a tap during playback
 * stops it and returns to the beginning.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import Icon from '../../components/Icon.component';
import Pressable from '../../components/Pressable.component';
import { isSupportedVideoFormat } from '../../device/mediaContentType';
import { MediaFormat } from '../../device/MediaFormat';
import { formatDuration } from '../../formatting/dates';
import { VideoView } from '../../host/videoView';
import type { VideoViewHandle, VideoViewProps } from '../../host/videoViewTypes';
import { spacing } from '../../theme/DesignSystem';
import { colors } from '../../theme/palette';
import { Typography } from '../../theme/Typography';
import type { MediaEntry } from '../timelineTypes';
import { trackItem, useMediaFrame, type BubbleOrder } from './bubbleLooks';
import { getMediaName } from './mediaActions';

/**
 * The height for a width of 1, used until a real ratio is known: a frame 280 wide becomes 157.5
 * high.
 */
const WIDE = 0.5625;
const REWIND_AFTER_MS = 100;

interface Props {
  video: MediaEntry;
  order: BubbleOrder;
  sent: boolean;
  /** Takes the place of playing, for a message that failed to send. */
  onPress?: () => void;
  onLongPress: () => void;
}

/** Where the player finds the video. A received format that the device can't play is converted first. */
function usePlayableUri(video: MediaEntry, onError: () => void): string | undefined {
  const { contentType, mediaUrl } = video;
  const filename = getMediaName(video);
  // Only a web address is converted. A local file goes to the player as it is, even in an
  // unsupported format.
  const needsConversion = !isSupportedVideoFormat(contentType) && /^https?:/i.test(mediaUrl ?? '');
  const [converted, setConverted] = useState<string>();
  // The caller passes a new function at each render. As an effect event it stays out of the
  // dependencies, so a render doesn't start the conversion again.
  const fail = useEffectEvent(onError);
  useEffect(() => {
    if (needsConversion) MediaFormat.transcodeVideo({ filename, mediaUrl }).then(setConverted, () => fail());
  }, [filename, mediaUrl, needsConversion]);
  // Undefined while a conversion runs or after it was rejected, and then no player is mounted.
  return needsConversion ? converted : (mediaUrl ?? undefined);
}

export function ChatVideo({ video, order, sent, onPress, onLongPress }: Props) {
  const [loaded, setLoaded] = useState<{ duration: number; ratio?: number }>();
  // Read at mount only: a video without an address starts as failed, and a later successful load
  // clears that.
  const [hasFailed, setHasFailed] = useState(!video.mediaUrl);
  const [paused, setPaused] = useState(true);
  const player = useRef<VideoViewHandle>(null);
  const fail = () => setHasFailed(true);
  const uri = usePlayableUri(video, fail);
  const { frame, fit } = useMediaFrame(loaded?.ratio ?? video.ratio ?? WIDE, order, sent);

  // Pauses at once and seeks a moment later. The player may be unmounted by then, hence the
  // optional call. This serves both the end of the video and a tap during playback, so a tap never
  // pauses halfway.
  const reset = () => {
    setPaused(true);
    setTimeout(() => player.current?.seek(0), REWIND_AFTER_MS);
  };
  // The ratio reported here takes precedence over the stored one, so the frame can change its
  // height at this point.
  const load: VideoViewProps['onLoad'] = (properties) => {
    setLoaded(properties);
    setHasFailed(false);
    player.current?.seek(0);
  };
  // Taps count before the player exists too: one made during a conversion clears paused, and the
  // player then mounts with paused already false.
  return (
    <Pressable
      {...trackItem(AnalyticsEvents.VIDEO, !sent)}
      accessibilityLabel={getMediaName(video)}
      onLongPress={onLongPress}
      onPress={onPress ?? (paused ? () => setPaused(false) : reset)}
      style={[frame, styles.video]}
      testID="mms-video-press"
    >
      {uri && (
        <VideoView
          fit={fit}
          onEnd={reset}
          onError={fail}
          onLoad={load}
          paused={paused}
          ref={player}
          style={StyleSheet.absoluteFill}
          uri={uri}
        />
      )}
      {hasFailed && <Icon color={colors.colorWhite} name="video_off_filled" size={24} />}
      {!hasFailed && !loaded && <ActivityIndicator color={colors.colorWhite} />}
      {!hasFailed && loaded && paused && (
        <>
          <View style={styles.play} testID="mms-video-play">
            <Icon color={colors.colorLink} name="play" size={20} />
          </View>
          {loaded.duration > 0 && (
            <Typography.caption style={styles.duration} type="reversed">
              {formatDuration(loaded.duration)}
            </Typography.caption>
          )}
        </>
      )}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  video: { alignItems: 'center', justifyContent: 'center', backgroundColor: colors.colorBlack },
  play: {
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 22,
    backgroundColor: colors.colorWhite,
    opacity: 0.8,
  },
  duration: { position: 'absolute', right: spacing.s1, bottom: spacing.s1 },
});

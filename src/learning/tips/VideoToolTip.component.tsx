/*
 * Renders one tip as a square card inside a `VideoPlayer` that hands it a function to start
 * playback. A press marks the tip as viewed, runs its action and then starts the video if the tip
 * is one. The finished look comes from the store, not from the `setViewed` callback, so it appears
 * once the store holds the tip's id.
 */
import { StyleSheet } from 'react-native';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import Pressable from '../../components/Pressable.component';
import { VideoPlayer } from '../../components/VideoPlayer.component';
import { useAppSelector } from '../../state/hooks';
import { colors, spacing } from '../../theme/DesignSystem';
import { Typography } from '../../theme/Typography';
import { Emblem } from '../pictures/Scene.component';
import type { Tip } from './tipCards';

interface Props {
  tip: Tip;
  shouldShowCompleted?: boolean;
  setViewed?: (viewed: Record<string, boolean>) => void;
  /** Called when the tip's video closes. */
  onClose?: () => void;
  /** Runs in place of everything that the tip does. */
  onPress?: () => void;
}

/** A card that runs its tip's action or plays its video. */
export function VideoToolTip({ onClose, onPress, setViewed, shouldShowCompleted, tip }: Props) {
  // `Boolean` turns a missing entry into false and makes the selector return a plain flag.
  const isDone = useAppSelector(({ app }) => Boolean(app.tips[tip.id]));
  // Falls back to the normal picture when completion is not shown, the tip is not done or it has
  // no completed picture.
  const { caption, icon } = (shouldShowCompleted && isDone && tip.completedImage) || tip.image;

  // The tip counts as viewed from the press on, not from the end of the video. A card given its
  // own `onPress` skips this function, so the dismiss card is never marked as viewed.
  const press = (startVideo: () => void) => {
    setViewed?.({ [tip.id]: true });
    tip.onPress?.();
    if (tip.type === 'video') startVideo();
  };

  return (
    <VideoPlayer
      onClose={onClose}
      source={tip.source}
      trackSource={AnalyticsEvents.TIP_CARD}
      videoName={tip.videoName}
    >
      {(startVideo) => (
        <Pressable
          accessibilityLabel={caption}
          onPress={onPress ?? (() => press(startVideo))}
          style={styles.card}
          trackId={AnalyticsEvents.TIP_CARD}
          trackMeta={{ source: AnalyticsEvents.LEARNING_AND_SUPPORT, type: tip.id }}
          type="opacity"
        >
          <Emblem icon={icon} size={48} />
          <Typography.body2 allowFontScaling={false} strong>
            {caption}
          </Typography.body2>
        </Pressable>
      )}
    </VideoPlayer>
  );
}

const styles = StyleSheet.create({
  card: {
    justifyContent: 'space-between',
    width: 138,
    height: 138,
    padding: spacing.s2,
    borderRadius: 12,
    backgroundColor: colors.colorGreenLight,
  },
});

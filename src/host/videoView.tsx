/*
 * Plays one video with expo-video and turns the player's events into the callbacks of
 * `VideoViewProps`. An effect makes the player follow `paused`. `onLoad` waits until
 * `measureRatio` has decoded a frame, so it comes somewhat later than the player's own load event.
 */
import { useEventListener } from 'expo';
import { VideoView as PlayerView, useVideoPlayer, type VideoPlayer } from 'expo-video';
import { useEffect, useImperativeHandle } from 'react';
import { StyleSheet, View } from 'react-native';
import type { VideoViewProps } from './videoViewTypes';

const FRAME = { maxWidth: 640, maxHeight: 640 };

/** A track's size ignores rotation, and phones store portrait videos rotated. A decoded frame is upright. */
async function measureRatio(player: VideoPlayer): Promise<number | undefined> {
  try {
    // Scaling keeps the ratio, so a small frame is enough: 1080 by 1920 fits the limits as 360 by
    // 640, which gives 1.78.
    const [frame] = await player.generateThumbnailsAsync([0], FRAME);
    const ratio = frame.height / frame.width;
    // Frees the picture's native memory now instead of at some later garbage collection.
    frame.release();
    return ratio;
  } catch {
    // A failed measurement must not hold up `onLoad`, which still reports the duration.
    return undefined;
  }
}

export function VideoView(props: VideoViewProps) {
  const { ref, uri, paused, controls = false, fit = 'contain', style, testID } = props;
  const { onLoad, onProgress, onEnd, onError } = props;
  const player = useVideoPlayer(uri, (created) => {
    created.timeUpdateEventInterval = 1;
  });

  // `seekBy` takes an offset: at 12 s, `seek(30)` moves by 18 and `seek(5)` by -7.
  useImperativeHandle(ref, () => ({ seek: (seconds) => player.seekBy(seconds - player.currentTime) }));

  useEffect(() => {
    if (paused) player.pause();
    else player.play();
  }, [player, paused]);

  useEventListener(player, 'sourceLoad', ({ duration }) => {
    if (onLoad) void measureRatio(player).then((ratio) => onLoad({ duration, ratio }));
  });
  useEventListener(player, 'timeUpdate', ({ currentTime, bufferedPosition }) => {
    // Updates that arrive while the player stands still are not passed on as progress.
    if (player.playing) onProgress?.({ position: currentTime, playableDuration: bufferedPosition });
  });
  useEventListener(player, 'playToEnd', () => onEnd?.());
  useEventListener(player, 'statusChange', ({ error }) => error && onError?.(new Error(error.message)));

  return (
    <View pointerEvents={controls ? 'auto' : 'none'} style={style} testID={testID}>
      <PlayerView
        contentFit={fit}
        fullscreenOptions={{ enable: false }}
        nativeControls={controls}
        player={player}
        style={StyleSheet.absoluteFill}
        // The default surface ignores rounded corners and overlaps its neighbours in a list.
        surfaceType="textureView"
      />
    </View>
  );
}

/*
 * Plays a video in the browser's own video element and reports through the callbacks of
 * `VideoViewProps`. `useFileAddress` turns `uri` into the address that the element loads. While
 * there is none, the effect doesn't start playback; it runs again when the address changes.
 */
import { useEffect, useEffectEvent, useImperativeHandle, useRef } from 'react';
import { View } from 'react-native';
import { useFileAddress } from './fileAddress';
import type { VideoViewProps } from './videoViewTypes';

/**
 * Ranges are in ascending order, and asking an empty list for its end would throw. With 0 to 10
 * and 30 to 42 buffered the result is 42, despite the gap.
 */
const bufferedUntil = ({ buffered }: HTMLVideoElement): number =>
  buffered.length > 0 ? buffered.end(buffered.length - 1) : 0;

export function VideoView(props: VideoViewProps) {
  const { ref, uri, paused, controls = false, fit = 'contain', style, testID } = props;
  const { onLoad, onProgress, onEnd, onError } = props;
  const element = useRef<HTMLVideoElement>(null);
  const address = useFileAddress(uri);

  useImperativeHandle(ref, () => ({
    seek: (seconds) => {
      if (element.current) element.current.currentTime = seconds;
    },
  }));

  // As an effect event it calls the latest `onError` without making the effect below run again for
  // a new callback.
  const handleRefusal = useEffectEvent((error: Error) => {
    // The other rejections mean a pause, or a failure that the element reports.
    if (error.name === 'NotAllowedError') onError?.(error);
  });
  useEffect(() => {
    if (paused) element.current?.pause();
    else if (address) element.current?.play().catch(handleRefusal);
  }, [address, paused]);

  // An endless duration is reported as 0. Without a picture the ratio is 0 / 0, which is NaN and
  // becomes undefined.
  return (
    <View pointerEvents={controls ? 'auto' : 'none'} style={style} testID={testID}>
      <video
        ref={element}
        controls={controls}
        controlsList="nodownload nofullscreen"
        onEnded={() => onEnd?.()}
        onError={({ currentTarget: { error } }) =>
          onError?.(new Error(error?.message || 'The browser cannot play this video'))
        }
        onLoadedMetadata={({ currentTarget: { duration, videoWidth, videoHeight } }) =>
          onLoad?.({
            duration: Number.isFinite(duration) ? duration : 0,
            ratio: videoHeight / videoWidth || undefined,
          })
        }
        onTimeUpdate={({ currentTarget: video }) => {
          // Seeking in a paused video also raises this event.
          if (!video.paused)
            onProgress?.({ position: video.currentTime, playableDuration: bufferedUntil(video) });
        }}
        playsInline
        src={address}
        style={{ position: 'absolute', width: '100%', height: '100%', objectFit: fit }}
      />
    </View>
  );
}

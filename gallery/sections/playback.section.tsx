/*
 * Builds the gallery section for sound, recording, video and a vector animation. Each example
 * holds a handle to its player or recorder in a ref, and its buttons act on that handle or, for
 * the video, on state. Callbacks from the media update the status line. A finished recording is
 * passed as a file to the sound example, which plays it back.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { createSound, type Sound } from '../../src/device/sound';
import { Animation } from '../../src/host/animation';
import type { AnimationHandle } from '../../src/host/animationTypes';
import { requestPermission } from '../../src/host/permissions';
import { startRecording } from '../../src/host/recorder';
import type { Recording } from '../../src/host/recorderTypes';
import { Slider } from '../../src/host/slider';
import { VideoView } from '../../src/host/videoView';
import type { VideoViewHandle } from '../../src/host/videoViewTypes';
import { colors } from '../../src/theme/DesignSystem';
import { Actions } from '../Actions';
import checkmark from '../checkmark.json';
import { sampleMedia } from '../pictures';
import type { Section } from '../section';

function SoundExample({ source }: { source: string }) {
  const sound = useRef<Sound>(null);
  const [status, setStatus] = useState('loading');
  // Stays 0 until the sound has loaded, so the slider has no range before that.
  const [duration, setDuration] = useState(0);
  const [position, setPosition] = useState(0);

  // Creates one sound per source and releases it when the source changes or the component
  // unmounts, so an old sound does not play on.
  useEffect(() => {
    const created = createSound(source, {
      onLoad: (seconds) => {
        setDuration(seconds);
        setStatus(`loaded ${seconds.toFixed(1)} s`);
      },
      onProgress: setPosition,
      onEnd: () => {
        setPosition(0);
        setStatus('ended');
      },
      onError: () => setStatus('failed'),
    });
    sound.current = created;
    // React calls the cleanup without its object, so release must work without this.
    return created.release;
  }, [source]);

  return (
    <View>
      <Slider
        accessibilityLabel="Position"
        maximumTrackTintColor={colors.colorGray30}
        maximumValue={duration}
        minimumTrackTintColor={colors.colorGray60}
        onSlidingComplete={(seconds) => {
          // Seeks before playing, so that sound resumes at the chosen place and not at the old
          // one.
          sound.current?.seek(seconds);
          sound.current?.play();
        }}
        onValueChange={(seconds) => {
          // Pauses during the drag, since progress callbacks would otherwise pull the thumb back
          // to the playing position.
          sound.current?.pause();
          setPosition(seconds);
        }}
        style={styles.slider}
        thumbTintColor={colors.colorGreenOrva}
        value={position}
      />
      <Actions
        onEarpiece={() => sound.current?.setEarpiece(true)}
        onPause={() => sound.current?.pause()}
        onPlay={() => sound.current?.play()}
        status={status}
      />
    </View>
  );
}

function RecorderExample() {
  const recording = useRef<Recording>(null);
  const [status, setStatus] = useState('');
  const [file, setFile] = useState<string>();
  const showError = (error: Error) => setStatus(error.message);
  // Reads the ref at unmount, not at mount, and so cancels the latest recording instead of the
  // initial null.
  useEffect(() => () => recording.current?.cancel(), []);

  async function start() {
    await requestPermission('RECORD_AUDIO');
    // Drops an earlier recording before a new one replaces it in the ref. The ref is not cleared
    // by stop, so cancel can also meet a recording that has already ended.
    recording.current?.cancel();
    recording.current = await startRecording({
      // Elapsed time comes in milliseconds and is rounded down: 3700 shows as 3 s.
      onProgress: (elapsed) => setStatus(`recording ${Math.floor(elapsed / 1000)} s`),
      onError: showError,
    });
  }

  async function stop() {
    // Without a recording this yields undefined; the status then reads "recorded 0 ms" and the
    // player disappears.
    const take = await recording.current?.stop();
    setStatus(`recorded ${take?.duration ?? 0} ms`);
    // The file is also the key of the player below, so a new take mounts a fresh one with its own
    // status and position.
    setFile(take?.file);
  }

  return (
    <View>
      <Actions
        onRecord={() => start().catch(showError)}
        onStop={() => stop().catch(showError)}
        status={status}
      />
      {file && <SoundExample key={file} source={file} />}
    </View>
  );
}

/**
 * Playing is driven by the paused state, while seeking goes through the ref. It starts paused.
 */
function VideoExample({ uri }: { uri: string }) {
  const video = useRef<VideoViewHandle>(null);
  const [paused, setPaused] = useState(true);
  const [status, setStatus] = useState('loading');
  return (
    <View>
      <VideoView
        ref={video}
        onEnd={() => {
          // The state has to follow the end of the video; if it stayed false, pressing play would
          // change nothing. Seeking to 0 lets the next play begin at the start.
          setPaused(true);
          video.current?.seek(0);
          setStatus('ended');
        }}
        onError={() => setStatus('failed')}
        onLoad={({ duration, ratio }) =>
          setStatus(`loaded ${duration.toFixed(1)} s, ratio ${ratio?.toFixed(2)}`)
        }
        onProgress={({ position }) => setStatus(`at ${Math.floor(position)} s`)}
        paused={paused}
        style={styles.video}
        uri={uri}
      />
      <Actions onPause={() => setPaused(true)} onPlay={() => setPaused(false)} status={status} />
    </View>
  );
}

/**
 * Counts finished runs, beginning with the automatic one, through an updater that does not depend
 * on the render it was created in.
 */
function AnimationExample() {
  const animation = useRef<AnimationHandle>(null);
  const [plays, setPlays] = useState(0);
  return (
    <View>
      <Animation
        ref={animation}
        autoPlay
        onFinish={() => setPlays((count) => count + 1)}
        source={checkmark}
        style={styles.animation}
        testID="animation"
      />
      <Actions
        onHalfway={() => animation.current?.showFrame(12)}
        onPlay={() => animation.current?.play()}
        status={`finished ${plays}`}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  slider: { margin: 16 },
  video: { height: 200, backgroundColor: colors.colorBlack },
  animation: { width: 100, height: 100, alignSelf: 'center' },
});

/**
 * The missing sound and the picture passed as a video are there to show the failed status.
 */
const section: Section = {
  title: 'Sound, video and animation',
  examples: [
    { name: 'Sound', element: <SoundExample source={sampleMedia('voicemail.m4a')} /> },
    { name: 'Missing sound', element: <SoundExample source={sampleMedia('missing.m4a')} /> },
    { name: 'Recorder', element: <RecorderExample /> },
    { name: 'Video', element: <VideoExample uri={sampleMedia('cake.mp4')} /> },
    { name: 'Unplayable video', element: <VideoExample uri={sampleMedia('cake.jpg')} /> },
    { name: 'Animation', element: <AnimationExample /> },
  ],
};
export default section;

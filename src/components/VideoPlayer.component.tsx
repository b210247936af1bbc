/*
 * Plays one video in a full-screen modal and reports how much of it was seen. The children get a
 * `start` function that sets `isPlaying`, which mounts the modal and hides the status bar.
 * Progress reports are kept in a ref. The end of the video, a close request and an error all pass
 * through `close`, which removes the modal, calls `onClose` and sends the share from the last kept
 * report.
 */
import { useEffect, useRef, useState, type ReactNode } from 'react';
import { Modal, StyleSheet, View } from 'react-native';
import { Analytics } from '../analytics/Analytics';
import { AnalyticsEvents } from '../analytics/AnalyticsEvents';
import { hideStatusBar, showStatusBar } from '../host/statusBar';
import { useAppWindow } from '../host/useAppWindow';
import { VideoView } from '../host/videoView';
import { translate } from '../i18n/translate';
import { colors } from '../theme/DesignSystem';
import { logError } from '../utils/logError';
import ButtonWithIcon from './ButtonWithIcon.component';
import { SnackbarUtil } from './overlays/SnackbarUtil';

const CLOSE_INSET = 15;

export interface VideoRequest {
  source?: { uri: string };
  trackSource?: string;
  /** Without a name no analytics event is sent. */
  videoName?: string;
}

/**
 * Both numbers must have the same unit, as only their ratio is used below. 37 of 120 is 31 percent
 * and becomes 30; 58 of 60 is 97 percent and becomes 100. A duration of 0 gives 0 instead of a
 * division by zero.
 */
type Progress = { position: number; playableDuration: number };

/** The share that was watched, in steps of ten percent. */
export const percentViewed = ({ position, playableDuration }: Progress): number =>
  playableDuration > 0 ? Math.round(Math.round((position / playableDuration) * 100) / 10) * 10 : 0;

interface ModalProps {
  source: { uri: string };
  handleOnProgress: (report: Progress) => void;
  handleVideoEnd: () => void;
  handleVideoError: (error: Error) => void;
  handleVideoClose: () => void;
}

/**
 * `paused` is fixed at false, so the owner starts the video by rendering this component and ends
 * it by taking it away.
 */
export function VideoModal({
  handleOnProgress,
  handleVideoClose,
  handleVideoEnd,
  handleVideoError,
  source,
}: ModalProps) {
  // The modal covers the system bars too.
  const windowTop = useAppWindow().y;
  // `onRequestClose` is what Android's back button calls, so going back ends the video just as the
  // close button does.
  return (
    <Modal animationType="slide" onRequestClose={handleVideoClose}>
      <VideoView
        controls
        fit="cover"
        onEnd={handleVideoEnd}
        onError={handleVideoError}
        onProgress={handleOnProgress}
        paused={false}
        style={styles.video}
        uri={source.uri}
      />
      <View style={[styles.close, { top: CLOSE_INSET + windowTop }]}>
        <ButtonWithIcon
          accessibilityLabel={translate('close')}
          backgroundColor={colors.colorOverlay}
          customHitSlop={20}
          iconColor={colors.colorWhite}
          name="x"
          onPress={handleVideoClose}
        />
      </View>
    </Modal>
  );
}

type Props = VideoRequest & { onClose?: () => void; children?: (start: () => void) => ReactNode };

/** Plays a video over the whole screen when its content calls `start`. */
export function VideoPlayer({ children, onClose, source, trackSource, videoName }: Props) {
  const [isPlaying, setIsPlaying] = useState(false);
  // A ref and not state, as nothing drawn depends on it and a report needn't cause a render.
  const progress = useRef<Progress>({ position: 0, playableDuration: 0 });

  useEffect(() => {
    if (!isPlaying) return;
    hideStatusBar();
    // As the effect's cleanup this runs when playing ends, and also when the player is unmounted
    // during a video, so the status bar comes back either way.
    return showStatusBar;
  }, [isPlaying]);

  const start = () => {
    if (videoName) Analytics.trackEvent(AnalyticsEvents.VIDEO_STARTED, { videoName, source: trackSource });
    setIsPlaying(true);
  };

  // The percentage can still be read after the modal is told to go, because the ref belongs to
  // this component and not to the modal.
  const close = () => {
    setIsPlaying(false);
    onClose?.();
    if (videoName)
      Analytics.trackEvent(AnalyticsEvents.VIDEO_VIEWED, {
        videoName,
        percentViewed: percentViewed(progress.current),
        source: trackSource,
      });
  };

  const keepProgress = (report: Progress) => {
    // A report at position 0 would overwrite the share watched so far, so it is dropped.
    if (report.position !== 0) progress.current = report;
  };

  // The modal covers the screen, so it is closed before the message is shown. Through `close`, a
  // failed video also sends its view event, with the share reached before the error.
  const fail = (error: Error) => {
    logError('Unable to play the video', error);
    close();
    SnackbarUtil.showSnackbar(translate('errors.checkConnection'));
  };

  // Without a source the children are still drawn, but no modal appears.
  return (
    <>
      {isPlaying && source && (
        <VideoModal
          handleOnProgress={keepProgress}
          handleVideoClose={close}
          handleVideoEnd={close}
          handleVideoError={fail}
          source={source}
        />
      )}
      {children?.(start)}
    </>
  );
}

const styles = StyleSheet.create({
  video: { flex: 1, backgroundColor: colors.colorBlack },
  close: { position: 'absolute', right: CLOSE_INSET },
});

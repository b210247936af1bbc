/*
 * Draws the round controls for recording a greeting and for listening to one. Recording and
 * playback themselves live in two hooks; the components turn the hooks' state into an icon, a
 * label and a clock, and send presses back through a toggle. A finished take leaves through the
 * completion callback, and the caller decides what to show next.
 */
import { StyleSheet, View } from 'react-native';
import { AnalyticsEvents } from '../../../analytics/AnalyticsEvents';
import Icon from '../../../components/Icon.component';
import Pressable, { type PressableProps } from '../../../components/Pressable.component';
import { formatDuration } from '../../../formatting/dates';
import { showAlert } from '../../../host/alert';
import { translate } from '../../../i18n/translate';
import { spacing } from '../../../theme/DesignSystem';
import { elevationStyle } from '../../../theme/elevation';
import { colors } from '../../../theme/palette';
import { Typography } from '../../../theme/Typography';
import { usePlayer, useRecorder, type Take } from './greetingAudio';

/**
 * Used for width and height, and halved for the corner radius and the ripple, which keeps the
 * button and its press effect circular.
 */
const BUTTON_SIZE = 175;

/**
 * Turns milliseconds into seconds and wraps at one hour: 65000 gives 65, and 3605000 gives 5.
 */
const clock = (milliseconds: number) => `(${formatDuration((milliseconds / 1000) % 3600)})`;

type RoundButtonProps = Pick<PressableProps, 'accessibilityLabel' | 'onPress' | 'trackId'> & {
  icon: 'mic_filled' | 'stop_filled' | 'play_filled';
};

/**
 * The icon also settles the look: play is green and the other two red, and the microphone is drawn
 * larger than stop and play.
 */
const RoundButton = ({ icon, ...pressable }: RoundButtonProps) => (
  <Pressable
    {...pressable}
    feedback="impactLight"
    rippleRadius={BUTTON_SIZE / 2}
    shouldRipple
    style={styles.button}
    type="opacity"
  >
    <Icon
      color={icon === 'play_filled' ? colors.colorGreenOrva : colors.colorRed}
      name={icon}
      size={icon === 'mic_filled' ? 64 : 48}
    />
  </Pressable>
);

/**
 * Recording anew discards the present take, so the callback runs only from the overwrite button.
 * Cancel has no handler and changes nothing.
 */
function confirmOverwrite(onOverwrite: () => void): void {
  const texts = 'voicemailGreeting.rerecord';
  showAlert(translate(`${texts}.title`), translate(`${texts}.body`), [
    { text: translate(`${texts}.options.overwrite`), onPress: onOverwrite },
    { text: translate(`${texts}.options.cancel`), style: 'cancel' },
  ]);
}

/**
 * The duration is in milliseconds, as the clock divides it by 1000. Without the overwrite callback
 * the button for recording anew is not rendered, which is how stored greetings are shown.
 */
type PreviewProps = { source?: string | null; durationMs: number; onOverwrite?: () => void };

/** Plays a take or a stored greeting. With `onOverwrite` it offers to record anew. */
export function VoicePreview({ source, durationMs, onOverwrite }: PreviewProps) {
  const { isPlaying, shownMs, toggle } = usePlayer(source, durationMs);
  // Grey goes with the disabled state of the button for recording anew, which cannot be pressed
  // during playback.
  const color = isPlaying ? colors.colorGray60 : colors.colorRed;
  // During playback the "finished" text is made transparent and not removed, so it keeps its
  // height and the clock below does not jump.
  return (
    <View style={styles.column}>
      <RoundButton
        accessibilityLabel={translate(
          isPlaying ? 'settingsBusinessLine.controls.stop' : 'settingsBusinessLine.controls.play',
        )}
        icon={isPlaying ? 'stop_filled' : 'play_filled'}
        onPress={toggle}
        trackId={AnalyticsEvents.PLAY_VOICEMAIL_GREETING}
      />
      <Typography.body1 center strong style={isPlaying && styles.hidden}>
        {translate('voicemailGreeting.finished')}
      </Typography.body1>
      <Typography.body1>{clock(shownMs)}</Typography.body1>
      {onOverwrite && (
        <Pressable
          accessibilityLabel={translate('reRecord')}
          disabled={isPlaying}
          onPress={() => confirmOverwrite(onOverwrite)}
          style={[styles.reRecord, { borderColor: color }]}
          trackId={AnalyticsEvents.RE_RECORD_VOICEMAIL_GREETING}
          type="opacity"
        >
          <Icon color={color} name="mic_outline" size={18} />
          <Typography.body1 color={color}>{translate('reRecord')}</Typography.body1>
        </Pressable>
      )}
    </View>
  );
}

/** Records one take. */
export function VoiceRecord({ onRecordingComplete }: { onRecordingComplete: (take: Take) => void }) {
  // One toggle both starts and stops; the recorder hands over the take through the callback passed
  // here.
  const { elapsedMs, toggle } = useRecorder(onRecordingComplete);
  const startLabel = translate('voicemailGreeting.start');
  // Null means that no recording is running. The test is against null and not for a falsy value,
  // because 0 is a valid elapsed time and must already show the stop button.
  if (elapsedMs === null) {
    return (
      <View style={styles.column}>
        <RoundButton
          accessibilityLabel={startLabel}
          icon="mic_filled"
          onPress={toggle}
          trackId={AnalyticsEvents.RECORD_VOICEMAIL_GREETING}
        />
        <Typography.body1 center strong>
          {startLabel}
        </Typography.body1>
      </View>
    );
  }
  return (
    <View style={styles.column}>
      <RoundButton
        accessibilityLabel={translate('settingsBusinessLine.controls.stop')}
        icon="stop_filled"
        onPress={toggle}
        trackId={AnalyticsEvents.STOPPED_RECORD_VOICEMAIL_GREETING}
      />
      <Typography.body1>{clock(elapsedMs)}</Typography.body1>
    </View>
  );
}

/**
 * The components above refer to these styles before they are defined, which works because they
 * read them at render time, after the module has loaded.
 */
const styles = StyleSheet.create({
  column: { alignItems: 'center', gap: spacing.s1, padding: spacing.s3 },
  button: {
    ...elevationStyle(3),
    width: BUTTON_SIZE,
    height: BUTTON_SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    marginBottom: spacing.s2,
    borderRadius: BUTTON_SIZE / 2,
    backgroundColor: colors.colorWhite,
  },
  hidden: { opacity: 0 },
  reRecord: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.s1,
    paddingHorizontal: spacing.s3,
    paddingVertical: spacing.s2,
    borderWidth: 1,
    borderRadius: 10,
  },
});

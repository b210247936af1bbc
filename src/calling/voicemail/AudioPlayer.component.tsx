/*
 * Shows the controls for one voicemail: play or pause, remaining time, a slider and a speaker
 * switch. The hook owns a VoicemailPlayer for the address and turns its published state into
 * renders, so the buttons call the player and never set state themselves. Moving the slider pauses
 * and shows the new position; letting go seeks there and may start playing.
 */
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import Icon from '../../components/Icon.component';
import Pressable from '../../components/Pressable.component';
import { useObservable } from '../../database/useObservable';
import { onAppState } from '../../host/appState';
import { Slider } from '../../host/slider';
import { translate } from '../../i18n/translate';
import { colors, spacing } from '../../theme/DesignSystem';
import { useTheme } from '../../theme/ThemeContext';
import { Typography } from '../../theme/Typography';
import { formatRemainingTime, VoicemailPlayer } from './VoicemailPlayer';

const ICON_SIZE = 20;
const HIT_SLOP = 10;

type Props = { audioUrl: string; trackSource: string; shouldHaveLighterTrack?: boolean; testID?: string };

/** The player pauses when the app or the screen loses focus, and never resumes by itself. */
function useVoicemailPlayer(audioUrl: string) {
  // Keeps one player for as long as the address stays the same. A new player on each render would
  // lose the position and the speaker choice.
  const player = useMemo(() => new VoicemailPlayer(audioUrl), [audioUrl]);
  const isNavFocused = useIsFocused();
  // Loading waits for the effect, so that rendering alone creates no sound. When the address
  // changes or the component unmounts, the cleanup releases the old player, which stops it and
  // gives up the proximity sensor if it was holding it.
  useEffect(() => {
    player.load();
    return () => player.release();
  }, [player]);
  // The callback doesn't look at which state was reported. An extra call does no harm, because
  // pause() returns at once when nothing is playing.
  useEffect(() => onAppState(() => player.pause()), [player]);
  // Runs after mounting and when focus is gained as well as lost. It needs no test of isNavFocused
  // for the same reason: a paused player ignores the call.
  useEffect(() => player.pause(), [player, isNavFocused]);
  // Until the observable has delivered a value, the subject's current one is used, so playback is
  // never undefined.
  return { player, playback: useObservable(player.playback).value ?? player.playback.value };
}

export function AudioPlayer({
  audioUrl,
  trackSource,
  shouldHaveLighterTrack,
  testID = 'audioSliderComponent',
}: Props) {
  const theme = useTheme();
  const { player, playback } = useVoicemailPlayer(audioUrl);
  // A failure replaces the time and the slider with an error text. The play button stays, since
  // pressing it is what loads the recording again.
  const { duration, hasFailed, isPlaying, isSpeakerOn, position } = playback;
  const trackMeta = { source: trackSource };
  return (
    <View style={styles.row}>
      <Pressable
        accessibilityLabel={translate(isPlaying ? 'audioPlayer.pause' : 'audioPlayer.play')}
        hitSlop={HIT_SLOP}
        onPress={() => (isPlaying ? player.pause() : player.play())}
        style={styles.play}
        trackId={isPlaying ? AnalyticsEvents.VOICEMAIL_PAUSE : AnalyticsEvents.VOICEMAIL_PLAY}
        trackMeta={trackMeta}
      >
        <Icon color={theme.colors.primary} name={isPlaying ? 'pause' : 'play'} size={ICON_SIZE} />
      </Pressable>
      {hasFailed ? (
        <Typography.body2 accessibilityRole="alert" style={styles.failure} type="error">
          {translate('audioPlayer.failed')}
        </Typography.body2>
      ) : (
        <>
          <Typography.body2 style={styles.time} type="subtle">
            {formatRemainingTime(playback)}
          </Typography.body2>
          <Slider
            accessibilityLabel={translate('audioPlayer.position')}
            maximumTrackTintColor={shouldHaveLighterTrack ? colors.colorWhite : theme.colors.gray30}
            maximumValue={duration}
            minimumTrackTintColor={theme.components.pill.successBackgroundColor}
            onSlidingComplete={(seconds) => player.dropAt(seconds)}
            onValueChange={(seconds) => player.dragTo(seconds)}
            style={styles.slider}
            testID={testID}
            thumbTintColor={theme.colors.green}
            value={position}
          />
        </>
      )}
      <Pressable
        accessibilityLabel={translate('audioPlayer.speaker')}
        accessibilityRole="switch"
        aria-checked={isSpeakerOn}
        hitSlop={HIT_SLOP}
        onPress={() => player.toggleSpeaker()}
        style={styles.speaker}
        trackId={AnalyticsEvents.SPEAKER_TOGGLE}
        trackMeta={trackMeta}
      >
        <Icon
          color={theme.colors.primary}
          name={isSpeakerOn ? 'speaker_filled' : 'speaker_outline'}
          size={ICON_SIZE}
        />
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  play: { width: 24, height: 24, marginRight: spacing.s3, alignItems: 'center', justifyContent: 'center' },
  time: { minWidth: spacing.s6, fontVariant: ['tabular-nums'] },
  slider: { flex: 1, marginHorizontal: spacing.s0 },
  failure: { flex: 1 },
  speaker: { width: 30, height: 22, alignItems: 'flex-end', justifyContent: 'center' },
});

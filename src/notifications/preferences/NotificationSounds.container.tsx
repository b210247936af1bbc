/*
 * Lets the user choose the notification sound. A press plays the sound, marks it in local state
 * and dispatches the change, without waiting for the service. The selection is also passed to the
 * header, whose back button reports it.
 */
import { useState } from 'react';
import { createSound } from '../../device/sound';
import { routeParams } from '../../navigation/NavigationParameters.component';
import { useHeaderActions } from '../../navigation/useHeaderActions';
import { dispatch } from '../../state/access';
import { logError } from '../../utils/logError';
import { getNotificationSounds } from './notificationPreferences';
import { notificationPreferencesActions } from './notificationPreferencesActions';
import { NotificationSoundsScreen } from './NotificationSounds.screen';
import { soundFiles } from './soundFiles';

function playPreview(name: string): void {
  const file = soundFiles[name];
  // A name without a file, as the device's default sound may be, is still selected and stored but
  // plays nothing.
  if (!file) return;
  // Tells the two failures apart in the log: an error before onLoad concerns setting up the
  // player, a later one the playback.
  let hasLoaded = false;
  const sound = createSound(file, {
    onLoad: () => (hasLoaded = true),
    onPause: () => sound.release(),
    onEnd: () => sound.release(),
    onError: (error) => {
      logError(hasLoaded ? 'unable to play audio' : 'unable to initialize audio player', error);
      sound.release();
    },
  });
  sound.play();
}

/** A press plays the sound and stores the choice at once. */
export function NotificationSoundsContainer(props: { sound?: string }) {
  const [selectedSound, setSelectedSound] = useState(props.sound);
  useHeaderActions({ selectedSound });

  const handleSoundSelected = (sound: string) => {
    playPreview(sound);
    setSelectedSound(sound);
    // The empty key addresses the entry that holds the sound for all kinds.
    dispatch(notificationPreferencesActions.updatePreference({ key: '', sound }));
  };
  return (
    <NotificationSoundsScreen
      handleSoundSelected={handleSoundSelected}
      selectedSound={selectedSound}
      sounds={getNotificationSounds()}
    />
  );
}

export default routeParams(NotificationSoundsContainer);

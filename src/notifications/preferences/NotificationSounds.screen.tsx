import { useRoute, type RouteProp } from '@react-navigation/native';
import { useState } from 'react';
import ListItem from '../../components/listItem/ListItem.component';
import { LeadingIcon } from '../../components/listItem/ListItemParts';
import Page from '../../components/Page.component';
import { createSound } from '../../device/sound';
import type { RouteParams } from '../../navigation/routeParams';
import type { RouteNames } from '../../navigation/routes';
import { useHeaderActions } from '../../navigation/useHeaderActions';
import { dispatch } from '../../state/access';
import { colors } from '../../theme/DesignSystem';
import { capitalize } from '../../utils/capitalize';
import { logError } from '../../utils/logError';
import { getNotificationSounds } from './notificationPreferences';
import { notificationPreferencesActions } from './notificationPreferencesActions';
import { soundFiles } from './soundFiles';

function playPreview(name: string): void {
  const file = soundFiles[name];
  if (!file) return;
  let hasLoaded = false;
  const sound = createSound(file, {
    onLoad: () => (hasLoaded = true),
    onEnd: () => sound.release(),
    onError: (error) => {
      logError(hasLoaded ? 'unable to play audio' : 'unable to initialize audio player', error);
      sound.release();
    },
  });
  sound.play();
}

/** A press plays the sound and stores the choice at once. */
export function NotificationSoundsScreen() {
  const { params } = useRoute<RouteProp<Pick<RouteParams, typeof RouteNames.NOTIFICATION_SOUNDS>>>();
  const [selectedSound, setSelectedSound] = useState(params?.sound);
  useHeaderActions({ selectedSound });

  const handleSoundSelected = (sound: string) => {
    playPreview(sound);
    setSelectedSound(sound);
    dispatch(notificationPreferencesActions.updatePreference({ key: '', sound }));
  };
  return (
    <Page isScrollView>
      {getNotificationSounds().map((sound) => (
        <ListItem
          key={sound}
          onPress={() => handleSoundSelected(sound)}
          title={capitalize(sound)}
          titleType={sound === selectedSound ? 'link' : undefined}
          trailing={
            sound === selectedSound && (
              <LeadingIcon color={colors.colorLink} name="checkmark" noPaddingVertical size={28} />
            )
          }
        />
      ))}
    </Page>
  );
}

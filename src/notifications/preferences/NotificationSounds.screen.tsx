/*
 * Lists the sounds and marks the selected one with link styling and a checkmark. It keeps no
 * state: a press goes to the container, and the mark moves when a new selectedSound comes back.
 */
import ListItem from '../../components/listItem/ListItem.component';
import { LeadingIcon } from '../../components/listItem/ListItemParts';
import Page from '../../components/Page.component';
import { colors } from '../../theme/DesignSystem';
import { getSoundName } from './notificationPreferences';

interface Props {
  selectedSound?: string;
  sounds: string[];
  handleSoundSelected: (sound: string) => void;
}

export const NotificationSoundsScreen = ({ selectedSound, sounds, handleSoundSelected }: Props) => (
  <Page isScrollView>
    {sounds.map((sound) => {
      // Sounds are compared by their stored name, not the displayed one. An undefined selection
      // marks no row.
      const isSelected = sound === selectedSound;
      return (
        <ListItem
          isSelected={isSelected}
          key={sound}
          onPress={() => handleSoundSelected(sound)}
          title={getSoundName(sound)}
          titleType={isSelected ? 'link' : undefined}
          trailing={
            isSelected && (
              <LeadingIcon color={colors.colorLink} name="checkmark" noPaddingVertical size={28} />
            )
          }
        />
      );
    })}
  </Page>
);

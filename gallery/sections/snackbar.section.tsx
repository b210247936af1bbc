/*
 * Offers one button per kind of snackbar message. The buttons are generated from a record that
 * maps their text to a function showing the message, so adding an entry there adds a button.
 */
import { View } from 'react-native';
import Button from '../../src/components/Button.component';
import { SnackbarUtil } from '../../src/components/overlays/SnackbarUtil';
import { spacing } from '../../src/theme/DesignSystem';
import type { Section } from '../section';

/**
 * Keys serve as button text and React key. The last entry asks for three messages without waiting
 * in between. Its arrow function passes the text alone; handing showSnackbar to forEach directly
 * would make the index its second argument, where the action belongs.
 */
const messages: Record<string, () => void> = {
  Short: () => SnackbarUtil.showSnackbar('Template saved'),
  'With an action': () =>
    SnackbarUtil.showSnackbar('Appointment booked', () => SnackbarUtil.showSnackbar('Opened')),
  'Own action text': () => SnackbarUtil.showSnackbar('Contact archived', () => {}, undefined, 'long', 'Undo'),
  'Two lines at most': () =>
    SnackbarUtil.showSnackbar(
      'The import found 12 contacts that you had already, and left them as they were. Nothing else was changed on this phone.',
      () => {},
    ),
  'Three in a row': () => ['One', 'Two', 'Three'].forEach((message) => SnackbarUtil.showSnackbar(message)),
};

const section: Section = {
  title: 'Snackbar',
  examples: [
    {
      name: 'Messages',
      element: (
        <View style={{ paddingHorizontal: spacing.s3 }}>
          {Object.entries(messages).map(([name, show]) => (
            <Button key={name} onPress={show} outline text={name} verticalMargin={4} />
          ))}
        </View>
      ),
    },
  ],
};
export default section;

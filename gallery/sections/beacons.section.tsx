/*
 * Shows tips in two ways: attached to buttons inside a container, as on a screen, and as a single
 * message without one.
 */
import { View } from 'react-native';
import Beacon from '../../src/components/beacon/Beacon.component';
import BeaconContainer from '../../src/components/beacon/BeaconContainer.component';
import BeaconMessage from '../../src/components/beacon/BeaconMessage.component';
import Button from '../../src/components/Button.component';
import { spacing } from '../../src/theme/DesignSystem';
import type { Section } from '../section';

/**
 * Both tips stand under one container and share its key. The second also sets bottom and left, so
 * two placements can be compared.
 */
function Screen() {
  return (
    <BeaconContainer beaconKey="gallery">
      <View style={{ padding: spacing.s3 }}>
        <Beacon text="Press here to call the contact.">
          <Button outline text="Call" />
        </Beacon>
        <Beacon bottom left text="Messages stand together with calls, newest last.">
          <Button outline text="Messages" />
        </Beacon>
      </View>
    </BeaconContainer>
  );
}

/**
 * The screen gets a fixed height to fill, while the single tap-free message takes the height of
 * its text.
 */
const section: Section = {
  title: 'Tips',
  examples: [
    { name: 'A screen with two tips', element: <Screen />, height: 480 },
    { name: 'A tip by itself', element: <BeaconMessage text="Quiet hours begin at 6 pm." /> },
  ],
};
export default section;

/*
 * Shows a button that opens the contact-call screen in a transparent modal. A single boolean
 * decides whether the modal is visible: the button sets it, and the modal's close request and the
 * screen's own hide callback both clear it through one shared function.
 */
import { useState } from 'react';
import { Modal } from 'react-native';
import { ContactCallScreen } from '../../src/calling/ContactCall.screen';
import Button from '../../src/components/Button.component';
import type { Section } from '../section';

const CONTACT = { givenName: 'Adele', familyName: 'Reyes' };

function Overlay() {
  const [isShown, setIsShown] = useState(false);
  const hide = () => setIsShown(false);
  return (
    <>
      <Button onPress={() => setIsShown(true)} text="Show the overlay" />
      <Modal onRequestClose={hide} transparent visible={isShown}>
        <ContactCallScreen contact={CONTACT} hideCallScreen={hide} phoneNumber="15035550199" />
      </Modal>
    </>
  );
}

const section: Section = {
  title: 'Contact-call overlay',
  examples: [{ name: 'Goes when the app is active again, or with Escape', element: <Overlay /> }],
};
export default section;

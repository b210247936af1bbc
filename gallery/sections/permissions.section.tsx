/*
 * Shows the permission explainer in its two inline forms, with and without its button, and opens
 * it in the bottom sheet through a function call, which needs no element of its own here.
 */
import Button from '../../src/components/Button.component';
import PermissionPlaceholder, {
  showPermissionPlaceholder,
} from '../../src/components/PermissionPlaceholder.component';
import type { Section } from '../section';

const section: Section = {
  title: 'Permission explainers',
  examples: [
    { name: 'On a screen', element: <PermissionPlaceholder type="contacts" /> },
    { name: 'Without the button', element: <PermissionPlaceholder hideButton type="callerId" /> },
    {
      name: 'In the bottom sheet',
      element: <Button onPress={() => showPermissionPlaceholder('cameraAndStorage')} text="Open" />,
    },
  ],
};
export default section;

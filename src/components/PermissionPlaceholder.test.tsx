/*
 * Renders the explainer with `openSettings` mocked and checks the numbering, the button and the
 * cases that draw less. The expected button text and the closing of the sheet belong to the
 * Android branch, so both depend on the platform the tests run as.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { openSettings } from '../host/permissions';
import PermissionPlaceholder from './PermissionPlaceholder.component';

jest.mock('../host/permissions');

test('numbers the steps; the button closes the sheet, then opens the settings', async () => {
  // Both callbacks write to this one array, so the final check covers their order as well as the
  // calls.
  const calls: string[] = [];
  jest.mocked(openSettings).mockImplementation(async () => void calls.push('settings'));
  await render(<PermissionPlaceholder handleClose={() => calls.push('close')} isBottomSheet type="push" />);
  expect(screen.getByText('Turn on push notifications')).toBeTruthy();
  expect(screen.getByText('4. Allow notifications')).toBeTruthy();
  await fireEvent.press(screen.getByText('Android Settings'));
  expect(calls).toEqual(['close', 'settings']);
});

test('draws no button when told so, and nothing for a type without content', async () => {
  await render(<PermissionPlaceholder hideButton type="callerId" />);
  expect(screen.queryByText('Android Settings')).toBeNull();
  await render(<PermissionPlaceholder type="siri" />);
  expect(screen.toJSON()).toBeNull();
});

/*
 * Checks the press order, the disabled state, the one-frame lock and the replaced actions of
 * HeaderButton, and the throttle used for back arrows. The navigation spies and act write into one
 * shared list, so a single comparison shows both what ran and in which order.
 */
import { render, screen, userEvent } from '@testing-library/react-native';
import { NavigationService } from '../NavigationService';
import { RouteNames } from '../routes';
import { leadingThrottle } from './Header.component';
import HeaderButton from './HeaderButton.component';

const steps: string[] = [];
beforeEach(() => {
  // Emptied in place, since the spies and act hold on to this very array.
  steps.length = 0;
  jest.spyOn(NavigationService, 'navigate').mockImplementation((name) => void steps.push(name));
  jest.spyOn(NavigationService, 'back').mockImplementation(() => void steps.push('back'));
});

const act = () => void steps.push('action');

test('a press acts first, then opens the next screen, then leaves', async () => {
  await render(
    <HeaderButton backType="back" navigateTo={RouteNames.ABOUT} onPress={act} text="Done" type="text" />,
  );
  await userEvent.press(screen.getByText('Done'));
  expect(steps).toEqual(['action', RouteNames.ABOUT, 'back']);
});

test('a disabled button neither acts nor leaves', async () => {
  await render(<HeaderButton backType="back" disabled onPress={act} text="Save" type="text" />);
  await userEvent.press(screen.getByText('Save'));
  expect(steps).toEqual([]);
});

test('two taps within one frame leave one screen', async () => {
  await render(<HeaderButton backType="back" onPress={act} text="Save" type="text" />);
  const button = screen.getByText('Save');
  // The callback is swallowed, so no frame passes between the taps and the lock stays shut for the
  // second one.
  const nextFrame = jest.spyOn(globalThis, 'requestAnimationFrame').mockReturnValue(0);
  await userEvent.press(button);
  await userEvent.press(button);
  nextFrame.mockRestore();
  expect(steps).toEqual(['action', 'back']);
});

test('a parent runs an action by replacing it, and not by drawing again', async () => {
  const first = jest.fn();
  const second = jest.fn();
  const view = await render(<HeaderButton onPrimaryAction={first} />);
  await view.rerender(<HeaderButton onPrimaryAction={second} />);
  await view.rerender(<HeaderButton onPrimaryAction={second} />);
  await view.rerender(<HeaderButton />);
  // Mounting runs nothing, the swap runs second once, and drawing it again or removing it adds no
  // call.
  expect([first, second].map((action) => action.mock.calls.length)).toEqual([0, 1]);
});

test('quick taps on a back arrow leave one screen', () => {
  // The window counts from the last tap that ran, not the last tap made: 3000 passes although 900
  // was only 2100 earlier, and 3100 is dropped again.
  const times = [0, 400, 900, 3000, 3100];
  const goBack = leadingThrottle(act, 3000, () => times.shift() ?? 0);
  const left = [0, 1, 2, 3, 4].map(() => {
    goBack();
    return steps.length;
  });
  expect(left).toEqual([1, 1, 1, 2, 2]);
});

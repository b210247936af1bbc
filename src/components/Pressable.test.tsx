/*
 * Checks the order of effects of a press by letting the handler, the haptics mock and the
 * analytics mock write to one shared list.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import Pressable, { type PressableProps } from './Pressable.component';

/**
 * Jest lifts `jest.mock` above the imports and lets its factories use outer variables only if
 * their names start with "mock".
 */
const mockCalls: string[] = [];
jest.mock('../host/haptics', () => ({ triggerHaptic: (kind: string) => mockCalls.push(kind) }));
jest.mock('../analytics/Analytics', () => ({
  Analytics: { trackClick: (name: string) => mockCalls.push(`click ${name}`) },
}));

const onPress = () => void mockCalls.push('press');

beforeEach(() => {
  // Emptied in place, since the mocks hold on to this same array.
  mockCalls.length = 0;
});

/**
 * `props` come last, so a case can replace the default feedback and `trackId`.
 */
const draw = (props: PressableProps) =>
  render(
    <Pressable feedback="impactLight" trackId="save" {...props}>
      <Text>Save</Text>
    </Pressable>,
  );

test.each<[string, PressableProps, string[]]>([
  ['runs the handler, then pulses, then reports', { onPress }, ['press', 'impactLight', 'click save']],
  ['reports without a handler', {}, ['impactLight', 'click save']],
  ['does nothing while disabled', { disabled: true, onPress }, []],
])('a press %s', async (_name, props, expected) => {
  await draw(props);
  await fireEvent.press(screen.getByTestId('save'));
  expect(mockCalls).toEqual(expected);
});

// No `onLongPress` is given, so the pulse is all that remains; neither `onPress` nor the tracking
// may run.
test('a long press is no click', async () => {
  await draw({ onPress });
  await fireEvent(screen.getByTestId('save'), 'longPress');
  expect(mockCalls).toEqual(['impactLight']);
});

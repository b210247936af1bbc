import { fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { connectStore } from '../../state/access';
import PhoneField from './PhoneField.component';

beforeEach(() => connectStore({ getState: () => ({ accountDetails: null }) } as never));

function Phone({ start }: { start: string }) {
  const [number, setNumber] = useState(start);
  return <PhoneField maxLength={19} onChangeText={setNumber} testID="field" value={number} />;
}

test.each([
  ['a number that is longer than its layout', '', '+49 (0) 170 123 45 67', '+49 170 1234567'],
  ['a number with a note', '', 'Tel. +46 70-123 45 67 (mobile)', '+46 70 123 45 67'],
  ['a text that has no room', '(503) 555-0142', 'Ask for Ann, or for Tom', '(503) 555-0142'],
  ['a character too many', '1234567890123456789', '12345678901234567890', '1234567890123456789'],
])('the limit of a phone field and %s', async (_name, start, text, expected) => {
  await render(<Phone start={start} />);
  await fireEvent.changeText(screen.getByTestId('field'), text);
  expect(screen.getByTestId('field').props.value).toBe(expected);
});

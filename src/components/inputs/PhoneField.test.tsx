/*
 * Types into a phone field inside a small form and compares what the field shows with what the
 * form receives. One table covers the length limit, the other the difference between the text
 * shown while typing and the number stored. In both, a blur ends the editing, after which the
 * field must show the number of the form.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { connectStore } from '../../state/access';
import PhoneField from './PhoneField.component';

/**
 * Puts a state with nothing but the country into the store. It has to run before `render`, as the
 * expected layouts depend on the country.
 */
const openAccountIn = (appCountryCode?: string) =>
  connectStore({ getState: () => ({ accountDetails: { details: { appCountryCode } } }) } as never);

/**
 * Shared by all the cases and not reset here, which is why the test below looks at the last call
 * alone.
 */
const onChangeText = jest.fn();

/**
 * Writes each reported number back as `value`, as a form does. Without that, the field's
 * remembered number would no longer equal `value` and it would drop the typed text.
 */
function Phone({ start }: { start: string }) {
  const [number, setNumber] = useState(start);
  const change = (text: string) => {
    onChangeText(text);
    setNumber(text);
  };
  return <PhoneField maxLength={19} onChangeText={change} testID="field" value={number} />;
}

const field = () => screen.getByTestId('field');

// The first text has 21 characters, over the limit of 19, yet passes because its layout has 15.
// The last row adds one character to a full field, which isn't a paste, so the old number stays.
test.each([
  ['a number that is longer than its layout', '', '+49 (0) 170 123 45 67', '+49 170 1234567'],
  ['a number with a note', '', 'Tel. +46 70-123 45 67 (mobile)', '+46 70 123 45 67'],
  ['a text that has no room', '(503) 555-0142', 'Ask for Ann, or for Tom', '(503) 555-0142'],
  ['a character too many', '1234567890123456789', '12345678901234567890', '1234567890123456789'],
])('the limit of a phone field and %s', async (_name, start, text, expected) => {
  openAccountIn();
  await render(<Phone start={start} />);
  await fireEvent.changeText(field(), text);
  await fireEvent(field(), 'blur');
  expect(field().props.value).toBe(expected);
});

// In the first row the 3 of the area code is deleted. The field keeps the leading 0 on screen,
// while the form already gets the number without it.
test.each([
  // country, stored number, text after a key press, shown until the field is left, number in the form
  ['DE', '+49 30 90182123', '+49 0 90182123', '+49 0901 8 2123', '+49 901 8 2123'],
  ['DE', '+49 0901 8 2123', '+49 40901 8 2123', '+49 40 90182123', '+49 40 90182123'],
  ['DE', '+49 (0) 30 90182123', '+49 (0) 30 9018213', '+49 030 9018213', '+49 30 9018213'],
  ['DE', '0049 30 9018212', '0049 30 90182123', '00493090182123', '+49 30 90182123'],
  ['GB', '00 43 664 12345', '00 43 664 123456', '00 43 664 123456', '+43 664 123456'],
  ['US', '(503) 555-0142', '(503) 555-01422', '+5 (035) 550-1422', '+5 (035) 550-1422'],
  ['US', '+5 (035) 550-1422', '+5 (035) 550-142', '(503) 555-0142', '(503) 555-0142'],
  ['US', '+46 (0)70-123 45 6', '+46 (0)70-123 45 67', '+46 070 123 45 67', '+46 70 123 45 67'],
])('in %s "%s" becomes "%s"', async (country, stored, text, shown, number) => {
  openAccountIn(country);
  await render(<Phone start={stored} />);
  await fireEvent.changeText(field(), text);
  expect(field().props.value).toBe(shown);
  expect(onChangeText).toHaveBeenLastCalledWith(number);
  await fireEvent(field(), 'blur');
  expect(field().props.value).toBe(number);
});

import { fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { connectStore } from '../../state/access';
import Input from './Input.component';
import NumberInput from './NumberInput.component';

beforeEach(() => connectStore({ getState: () => ({ accountDetails: null }) } as never));

const field = () => screen.getByTestId('field');

test.each([
  ['trimmed first', '  Riley ', [['Riley', 'name'], 'blur']],
  ['a bare text is left alone', 'Riley', ['blur']],
])('leaving a field: %s', async (_name, value, expected) => {
  const calls: unknown[] = [];
  await render(
    <Input
      field="name"
      onBlur={() => calls.push('blur')}
      onChangeText={(...change) => calls.push(change)}
      testID="field"
      trim
      value={value}
    />,
  );
  await fireEvent(field(), 'blur');
  expect(calls).toEqual(expected);
});

test('a password stays out of recordings, also while it is shown', async () => {
  await render(<Input secureTextEntry testID="field" value="secret" />);
  expect(field().props.fsClass).toBe('fs-exclude');
  await screen.rerender(<Input secureTextEntry={false} testID="field" value="secret" />);
  expect(field().props.fsClass).toBe('fs-exclude');
});

test.each([
  ['a stored text longer than the limit', <Input maxLength={3} testID="field" value="longer" />, 6],
  [
    'a price that its layout makes longer',
    <NumberInput decimal maxLength={6} trackId="field" type="Currency" value="1234.5" />,
    9,
  ],
  ['a text without a limit', <Input maxLength={null} testID="field" value="any" />, undefined],
])('%s is not cut', async (_name, element, expected) => {
  await render(element);
  expect(field().props.maxLength).toBe(expected);
});

function Price({ start }: { start: string }) {
  const [value, setValue] = useState(start);
  return (
    <NumberInput
      decimal
      label="Price"
      onChangeText={setValue}
      trackId="field"
      type="Currency"
      value={value}
    />
  );
}

test.each([
  ['a price', '1234.5', '$1,234.50'],
  ['a lone currency sign', '$', '$0.00'],
  ['nothing', '', ''],
])('a number field that is left with %s', async (_name, typed, shown) => {
  await render(<Price start="5" />);
  expect(field().props.value).toBe('$5.00');
  await fireEvent(field(), 'focus');
  await fireEvent.changeText(field(), typed);
  expect(field().props.value).toBe(typed);
  await fireEvent(field(), 'blur');
  expect(field().props.value).toBe(shown);
});

test.each([
  ['digits deleted at its end', ['$1,150.0', '$1150.', '$1150', '$115'], '$115.00'],
  ['its end replaced', ['$1,12'], '$112.00'],
  ['another amount pasted over it', ['12,50'], '$12.50'],
  ['a digit deleted, then its cents', ['$1,10.00', '$110.0', '$110.', '$110'], '$110.00'],
  ['the same, faster than it is shown', ['$1,10.00', '$1,10.0', '$1,10.', '$1,10'], '$110.00'],
  ['a decimal comma typed', ['$1,150.0', '$1150.', '$1150', '$1150,', '$1150,5'], '$1,150.50'],
])('a price of $1,150.00 with %s', async (_name, edits, shown) => {
  await render(<Price start="1150" />);
  await fireEvent(field(), 'focus');
  for (const text of edits) await fireEvent.changeText(field(), text);
  await fireEvent(field(), 'blur');
  expect(field().props.value).toBe(shown);
});

test.each([
  ['EUR', ['1.50', '1.500'], '€1,500.00'],
  ['EUR', ['1.500', '1500,', '1500,5'], '€1,500.50'],
  ['EUR', ['1.250', '1250.000'], '€1,250,000.00'],
  ['EUR', ['€5.000'], '€5.00'],
  ['EUR', ['0.125'], '€0.13'],
  ['USD', ['1.500'], '$1.50'],
])('a price in %s, typed as %j', async (appCurrencyCode, edits, shown) => {
  connectStore({ getState: () => ({ accountDetails: { details: { appCurrencyCode } } }) } as never);
  await render(<Price start="5" />);
  await fireEvent(field(), 'focus');
  for (const text of edits) await fireEvent.changeText(field(), text);
  await fireEvent(field(), 'blur');
  expect(field().props.value).toBe(shown);
});

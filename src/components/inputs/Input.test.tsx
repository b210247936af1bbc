/*
 * Checks the text and number inputs through the props that reach the native field: the order of
 * callbacks on blur, masking in recordings, length limits and the formatting of prices. Number
 * tests mostly go through a small stateful parent, because the inputs are controlled. Country,
 * currency and language come from a fake store and a mocked localization module, which have to be
 * set before rendering. A property test at the end applies random edits to a focused price.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import fc from 'fast-check';
import { useState } from 'react';
import { connectStore } from '../../state/access';
import Input from './Input.component';
import NumberInput from './NumberInput.component';

/**
 * Jest moves the mock above the imports and lets its factory refer to outer variables only if
 * their names start with "mock". The language is read on each call, so a test can change it later.
 */
let mockLanguage = 'en';
jest.mock('../../host/localization', () => ({ getLanguage: () => mockLanguage }));
// Undoes the language and account that an earlier case may have set.
beforeEach(() => {
  mockLanguage = 'en';
  connectStore({ getState: () => ({ accountDetails: null }) } as never);
});

const field = () => screen.getByTestId('field');

// Changes are recorded as arrays and the blur as a string in one shared list, so the comparison
// also proves their order.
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
  // A rerender keeps the component's state, which is what remembers that the field was secure. A
  // fresh render would start without it.
  await screen.rerender(<Input secureTextEntry={false} testID="field" value="secret" />);
  expect(field().props.fsClass).toBe('fs-exclude');
});

// The expected limit grows to the length of the text shown: "longer" has 6 characters against a
// limit of 3, and "$1,234.50" has 9 against 6.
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

/**
 * Plays the parent that stores the text. Without it, typed or formatted text would never come back
 * as the value.
 */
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

// A lone sign is reported as "0" and so shows as "$0.00", while an empty field is left empty.
test.each([
  ['a price', '1234.5', '$1,234.50'],
  ['a lone currency sign', '$', '$0.00'],
  ['nothing', '', ''],
])('a number field that is left with %s', async (_name, typed, shown) => {
  await render(<Price start="5" />);
  // The stored "5" is already formatted before the field is first focused.
  expect(field().props.value).toBe('$5.00');
  await fireEvent(field(), 'focus');
  await fireEvent.changeText(field(), typed);
  expect(field().props.value).toBe(typed);
  await fireEvent(field(), 'blur');
  expect(field().props.value).toBe(shown);
});

const openAccountIn = (appCountryCode: string, appCurrencyCode: string) =>
  connectStore({
    getState: () => ({ accountDetails: { details: { appCountryCode, appCurrencyCode } } }),
  } as never);

// Each list holds the whole text after successive edits. With US settings a comma only groups,
// even when misplaced, so "1,50" is 150. With German settings here the point marks decimals, so
// "10.50" stays ten and a half. In French, "1 150,5" has a space for groups and a comma for
// decimals.
test.each<[string, string, string[], string, string?]>([
  ['US', 'USD', ['1,500', '1,5000'], '$15,000.00'],
  ['US', 'USD', ['1,500', '1,50'], '$150.00'],
  ['US', 'USD', ['$,150.00', '$2,150.00'], '$2,150.00'],
  ['GB', 'GBP', ['1,150.00', '1,150', '1,15'], '£115.00'],
  ['DE', 'EUR', ['10.500', '10.50'], '€10.50'],
  ['DE', 'EUR', ['12.50', '12.750', '12.75'], '€12.75'],
  ['DE', 'EUR', ['€1150.0', '€1150', '€115'], '€115.00'],
  ['CA', 'CAD', ['1 150,5'], '$1150.50', 'fr'],
])('a price in %s and %s, typed as %j', async (country, currency, edits, shown, language = 'en') => {
  mockLanguage = language;
  openAccountIn(country, currency);
  await render(<Price start="1150" />);
  await fireEvent(field(), 'focus');
  // The field keeps its focus between the edits, so an intermediate text such as "10.500" must
  // leave no trace in the result.
  for (const text of edits) await fireEvent.changeText(field(), text);
  await fireEvent(field(), 'blur');
  expect(field().props.value).toBe(shown);
});

/** Selects some characters of the text and types or pastes others over them. Nothing typed deletes them. */
const edit = fc.record({
  start: fc.nat(12),
  length: fc.nat(2),
  typed: fc.constantFrom('', '0', '2', ',', '.', '12,50', '€1,234.50'),
});

test.each([
  ['US', 'USD', '$1,150.00'],
  ['DE', 'EUR', '€1150.00'],
])('in %s a focused price is a plain text field', async (country, currency, begun) => {
  openAccountIn(country, currency);
  await render(<Price start="5" />);
  await fc.assert(
    fc.asyncProperty(fc.array(edit, { maxLength: 8 }), async (edits) => {
      // The component stays mounted across all runs, so each run first brings the field back to
      // the same formatted price, with focus.
      await fireEvent(field(), 'focus');
      await fireEvent.changeText(field(), '1150');
      await fireEvent(field(), 'blur');
      await fireEvent(field(), 'focus');
      let text = begun;
      for (const { start, length, typed } of edits) {
        expect(field().props.value).toBe(text);
        // `slice` clamps to the text, so a start beyond its end simply appends. For "$1,150.00"
        // with start 3, length 1 and "2" typed, the result is "$1,250.00" with the caret at 4.
        const before = text.slice(0, start) + typed;
        text = before + text.slice(start + length);
        const selection = { start: before.length, end: before.length };
        // React Native reports the change event before the changed text, and the test keeps that
        // order.
        await fireEvent(field(), 'change', { nativeEvent: { text, selection } });
        await fireEvent.changeText(field(), text);
        // The text must come back exactly as typed, and the caret must be left to the native
        // input, hence no `selection`.
        expect([field().props.value, field().props.selection]).toEqual([text, undefined]);
      }
    }),
    { numRuns: 30 },
  );
});

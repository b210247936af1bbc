/*
 * Builds the gallery section for phone, number and multi-line inputs. Small factories turn a name
 * and some props into an example, wrapping the input in Controlled, which holds the value and
 * hands it back with a change function. That way a user can type into the examples, although the
 * inputs take their value from outside.
 */
import type { ComponentProps } from 'react';
import { View } from 'react-native';
import AddFieldButton from '../../src/components/inputs/AddFieldButton.component';
import MultilineInput from '../../src/components/inputs/MultilineInput.component';
import NumberInput from '../../src/components/inputs/NumberInput.component';
import PhoneInput, { type PhoneChange } from '../../src/components/inputs/PhoneInput.component';
import { spacing } from '../../src/theme/DesignSystem';
import { Controlled } from '../Controlled';
import type { Example, Section } from '../section';

const inset = { paddingHorizontal: spacing.s3 };

/**
 * A missing value starts as an empty string, so the input is controlled from its first render. The
 * value and the change handler come after the spread on purpose: placed before it, the fixed value
 * in props would win and typing would have no effect.
 */
const number = (name: string, props: ComponentProps<typeof NumberInput>): Example => ({
  name,
  element: (
    <View style={inset}>
      <Controlled start={props.value ?? ''}>
        {(value, change) => <NumberInput {...props} onChangeText={change} value={value} />}
      </Controlled>
    </View>
  ),
});

/**
 * Works like the number factory, except that this input reports its text through onChange.
 */
const text = (name: string, props: ComponentProps<typeof MultilineInput>): Example => ({
  name,
  element: (
    <View style={inset}>
      <Controlled start={props.value ?? ''}>
        {(value, change) => <MultilineInput {...props} onChange={change} value={value} />}
      </Controlled>
    </View>
  ),
});

/**
 * Keeps number and type together as one value. Leaving the field replaces the number with its
 * formatted form and spreads the rest of the line, since otherwise the chosen type would be lost.
 * The example's name doubles as the test ID, so two phone examples should not share a name.
 */
const phone = (name: string, start: PhoneChange, error?: string): Example => ({
  name,
  element: (
    <View style={inset}>
      <Controlled start={start}>
        {(line, change) => (
          <PhoneInput
            error={error}
            handleChange={change}
            isClearable
            number={line.number}
            onBlur={(formatted) => change({ ...line, number: formatted })}
            testID={name}
            title="Phone"
            typeOptions={['Work', 'Mobile', 'Home', 'Other']}
            typeSelection={line.type}
          />
        )}
      </Controlled>
    </View>
  ),
});

/**
 * Number values are passed as strings, such as '1234.5'. The auto-reply is 92 characters long, so
 * its counter starts with 68 of the 160 left.
 */
const section: Section = {
  title: 'Phone, number and long text',
  examples: [
    phone('Empty phone', {}),
    phone('Stored phone', { number: '(503) 555-0142', type: 'MOBILE' }),
    phone('Wrong phone', { number: '555', type: 'Work' }, 'This number is too short'),
    {
      name: 'Another field',
      element: (
        <View style={inset}>
          <AddFieldButton label="Add a phone" onPress={() => {}} />
        </View>
      ),
    },
    number('Amount', { label: 'Price', value: '1234.5', decimal: true, type: 'Currency', trackId: 'price' }),
    number('Percent', { label: 'Discount', value: '7.5', decimal: true, type: 'Percent' }),
    number('Whole number', { label: 'Employees', isRequired: true }),
    number('Wrong number', { label: 'Founded', value: '20', error: 'A year has four digits' }),
    number('With a placeholder', { label: 'Registration number', placeholder: 'Nine digits' }),
    text('Note', { label: 'Notes', trackId: 'notes' }),
    text('Counted text', {
      label: 'Auto-reply',
      maxLength: 160,
      showMaxLengthIndicator: true,
      value: 'Thank you for your message. We are on a roof right now and call you back before the evening.',
    }),
    text('Without a label', { placeholder: 'What went wrong?', noHorizontalMargin: true, height: 120 }),
  ],
};

export default section;

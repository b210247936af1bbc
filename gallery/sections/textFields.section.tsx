/*
 * Shows the text input in its different states, from empty to disabled, as entries of a gallery
 * section. Most entries come from one helper, which turns a name and input props into an element
 * whose value lives in a `Controlled` wrapper. The clearable field is written out, because its
 * clear action needs the same `change` function as its input.
 */
import type { ComponentProps } from 'react';
import { View } from 'react-native';
import ClearableInput from '../../src/components/inputs/ClearableInput.component';
import Input from '../../src/components/inputs/Input.component';
import { spacing } from '../../src/theme/DesignSystem';
import { Controlled } from '../Controlled';
import type { Section } from '../section';

const LONG = 'A text that is much longer than the field is wide, so that its end is out of sight';

/**
 * `props.value` only seeds the wrapper, with '' when it is absent. `onChangeText` and `value`
 * follow the spread so that they win: in the opposite order 'Stone' would be passed on each
 * render, and typing could not change it.
 */
const field = (name: string, props: ComponentProps<typeof Input>) => ({
  name,
  element: (
    <View style={{ paddingHorizontal: spacing.s3 }}>
      <Controlled start={props.value ?? ''}>
        {(value, change) => <Input {...props} onChangeText={change} value={value} />}
      </Controlled>
    </View>
  ),
});

/**
 * In the clearable example `onClear` sets the value to '', which is falsy and so turns
 * `shouldHideClear` on.
 */
const section: Section = {
  title: 'Text fields',
  examples: [
    field('Empty', { title: 'First name', trackId: 'first-name' }),
    field('Filled', { title: 'Last name', value: 'Stone', trim: true }),
    field('Required', { title: 'Company', isRequired: true }),
    field('Long text', {
      title: 'A title that is itself far too long for one line of a narrow phone',
      value: LONG,
    }),
    field('Placeholder', { title: 'Area code', placeholder: 'For example 503', keyboardType: 'number-pad' }),
    field('Placeholder on focus', {
      title: 'Email',
      placeholder: 'name@example.com',
      placeholderOnFocus: true,
    }),
    field('Hint', { title: 'Group name', hint: 'Everybody in the group sees it' }),
    field('Error', { title: 'Email address', value: 'riley@', error: 'This is not an email address' }),
    field('Error without its line', {
      title: 'Postal code',
      value: '9',
      error: 'Too short',
      isErrorHidden: true,
    }),
    field('Disabled', { title: 'Account number', value: '20418', disabled: true }),
    field('Password', {
      title: 'Password',
      value: 'correct horse',
      secureTextEntry: true,
      iconName: 'not_visible',
      // Pressing the icon does nothing here, so the password stays hidden.
      iconAction: () => {},
    }),
    field('Leading icon', {
      title: 'Website',
      iconName: 'search',
      iconAction: () => {},
      isIconLeading: true,
    }),
    field('Centred, without a title', {
      accessibilityLabel: 'Verification code',
      value: '481 205',
      center: true,
      inputFontSize: 20,
    }),
    {
      name: 'Clearable',
      element: (
        <View style={{ paddingHorizontal: spacing.s3 }}>
          <Controlled start="Roofing">
            {(value, change) => (
              <ClearableInput
                label="Job title"
                onClear={() => change('')}
                render={() => <Input onChangeText={change} title="Job title" value={value} />}
                shouldHideClear={!value}
              />
            )}
          </Controlled>
        </View>
      ),
    },
  ],
};

export default section;

/*
 * Shows the address input in three setups: with search, typed by hand and on one line. The address
 * helper wraps each in Controlled, which holds the address fields and hands them back to the input
 * after every change.
 */
import type { ComponentProps } from 'react';
import { View } from 'react-native';
import AddressInput from '../../src/components/inputs/AddressInput.component';
import { spacing } from '../../src/theme/DesignSystem';
import { Controlled } from '../Controlled';
import type { Example, Section } from '../section';

const countries = [
  { label: 'United States', value: 'US' },
  { label: 'Canada', value: 'CA' },
  { label: 'United Kingdom', value: 'GB' },
];
/**
 * Keyed by the values of the countries above. GB has no list.
 */
const provinces = {
  US: ['California', 'Oregon', 'Washington'].map((label) => ({
    label,
    value: label.slice(0, 2).toUpperCase(),
  })),
  CA: ['Nova Scotia', 'Ontario'].map((label) => ({ label, value: label.slice(0, 2).toUpperCase() })),
};

/**
 * The helper sets its own onChange, so an example can't pass one.
 */
type Props = Omit<ComponentProps<typeof AddressInput>, 'onChange'>;

/**
 * Splits the six address fields, which become the starting state, from the settings, which go to
 * the input unchanged. A change is merged over the current value, so one that brings only a new
 * locality keeps line1 and the rest.
 */
const address = (
  name: string,
  { line1, line2, locality, region, postalCode, countryCode, ...props }: Props,
): Example => ({
  name,
  element: (
    <View style={{ paddingHorizontal: spacing.s3 }}>
      <Controlled start={{ line1, line2, locality, region, postalCode, countryCode }}>
        {(value, change) => (
          <AddressInput
            {...props}
            {...value}
            countries={countries}
            onChange={(changed) => change({ ...value, ...changed })}
            provinces={provinces}
          />
        )}
      </Controlled>
    </View>
  ),
});

// The local service's sample key.
const key = 'sample-places-key';

/**
 * Fields that an example leaves out start as undefined.
 */
const section: Section = {
  title: 'Addresses',
  examples: [
    address('With address search', { placesAutoCompleteKey: key }),
    address('Typed by hand', {
      line1: '12 Larkspur St',
      locality: 'Portland',
      region: 'Oregon',
      postalCode: '97204',
      countryCode: 'US',
    }),
    address('One line', {
      isOneLine: true,
      placeholder: 'Location',
      placesAutoCompleteKey: key,
      shouldShowIcon: true,
      shouldUseAddressString: true,
    }),
  ],
};

export default section;

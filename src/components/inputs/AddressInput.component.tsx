/*
 * Puts together the inputs and selects of a postal address and turns each edit into one onChange
 * call with the resulting change. The address comes in through the props and is not kept in state,
 * so the parent has to store what onChange reports and pass it back. The first line is a place
 * search if there is a key and a plain input otherwise; a picked place goes through
 * changeFromPlace, and edits of a single field go through changeAddress.
 */
import type { ComponentProps } from 'react';
import { StyleSheet, View, type StyleProp, type ViewProps, type ViewStyle } from 'react-native';
import { FullStoryClasses } from '../../analytics/FullStoryService';
import { isCountryUS } from '../../formatting/currency';
import { translate } from '../../i18n/translate';
import { spacing } from '../../theme/DesignSystem';
import type { RecordingProps } from '../../theme/recordingAttributes';
import AddressAutoCompleteInput from './AddressAutoCompleteInput.component';
import {
  changeAddress,
  changeFromPlace,
  findCountry,
  type AddressChange,
  type AddressField,
  type AddressOptions,
  type AddressValue,
} from './addressFields';
import Input from './Input.component';
import Select from './Select.component';
import type { SelectOption } from './SelectOption';

export { getAbbreviatedCountryFromLongName, parseDataFromPlace } from './addressFields';

type SelectProps = ComponentProps<typeof Select<AddressField>>;

export const CountrySelector = (props: SelectProps) => <Select {...props} />;
/**
 * State and postal code share a Row at a ratio of 2 to 1. The caller's style comes last in the
 * array, so it can override that share.
 */
export const StateSelector = (props: SelectProps) => (
  <Select {...props} style={[styles.state, props.style]} />
);
export const PostalCodeInput = (props: ComponentProps<typeof Input>) => (
  <Input {...props} style={[styles.postalCode, props.style]} />
);
export const Row = (props: ViewProps) => <View {...props} style={[styles.row, props.style]} />;

type Props = AddressValue &
  Pick<RecordingProps, 'fsAttributes' | 'fsClass'> & {
    countries?: AddressOptions;
    /** By the code of their country. */
    provinces?: Record<string, AddressOptions | undefined>;
    /** Without it the first line is typed by hand. */
    placesAutoCompleteKey?: string | null;
    /**
     * Leaves only the first line on screen; the second line, city, state, postal code and country
     * are not rendered.
     */
    isOneLine?: boolean;
    /** Country codes are the first two characters of the options' values. */
    isISO2?: boolean;
    /** A picked place becomes one line of text. */
    shouldUseAddressString?: boolean;
    placeholder?: string;
    shouldHideFloatingLabel?: boolean;
    shouldShowIcon?: boolean;
    style?: StyleProp<ViewStyle>;
    onChange: (change: AddressChange) => void;
  };

/**
 * Reported when the search was emptied and ended with Done, so that the city, state, postal code
 * and country of the old address go along with its first line.
 */
const NO_ADDRESS = { line1: '', line2: '', locality: '', region: '', postalCode: '', countryCode: '' };

/** The fields of a postal address. It reports changes; the screen keeps the address. */
export default function AddressInput(props: Props) {
  const { line1, line2, locality, region, postalCode, countryCode, onChange } = props;
  const { countries = [], provinces = {}, isISO2, isOneLine, placesAutoCompleteKey: key } = props;
  // Rebuilt from the props in each render, so an edit is applied to the address the parent passed
  // last.
  const address = { line1, line2, locality, region, postalCode, countryCode };
  const recording = {
    fsAttributes: props.fsAttributes ?? {},
    fsClass: props.fsClass ?? FullStoryClasses.UNMASK,
  };

  // The value comes before the field because the selects call this directly as their onSelect.
  // Inputs hand over a string, selects an option.
  const change = (value: string | SelectOption | undefined, field: AddressField) =>
    onChange(changeAddress(address, field, value, isISO2));

  // With isOneLine only line1 is changed, otherwise the whole address is reported. For "1 Main St"
  // in Springfield, an emptied search reports NO_ADDRESS, which clears the city too, while an
  // unchanged one reports the same address again, so the parent can get an onChange without any
  // difference in it.
  const handleDone = (shouldKeep: boolean) => {
    // An address may well have no street: there is nothing to clear then.
    if (!line1) return;
    if (isOneLine) change(shouldKeep ? line1 : '', 'line1');
    else onChange(shouldKeep ? address : NO_ADDRESS);
  };

  // Builds the props that the text inputs have in common and ties value and onChangeText to the
  // same field. The postal code uses them directly, since it needs its own component and keyboard;
  // the other typed fields go through typed, which adds tracking and trimming.
  const input = (field: AddressField, title: string, tag: string) => ({
    ...recording,
    dictationSafety: false,
    field,
    fsTagName: tag,
    onChangeText: (text: string) => change(text, field),
    title,
    value: address[field],
  });
  const typed = (field: AddressField, title: string, tag: string) => (
    <Input {...input(field, title, tag)} trackId={tag} trim />
  );

  // Stays empty while no country is set or provinces has no entry for its code. The state select
  // then still shows a stored region, through the fallback option made from the region itself.
  const states = (countryCode && provinces[countryCode]) || [];
  return (
    <>
      {key ? (
        <AddressAutoCompleteInput
          currentSelection={line1}
          handleDone={handleDone}
          isOneLine={isOneLine}
          onCustomAddressSelect={(text) => change(text, 'line1')}
          onSelect={(place, mainText) => {
            // countries follows the spread so that the defaulted list wins over an undefined prop.
            // If nothing usable comes back, onChange is not called and the address stays.
            const picked = changeFromPlace(place, mainText, { ...props, countries });
            if (picked) onChange(picked);
          }}
          placeholder={(isOneLine && props.placeholder) || translate('address.line1')}
          placesAutoCompleteKey={key}
          shouldHideFloatingLabel={props.shouldHideFloatingLabel}
          shouldShowIcon={props.shouldShowIcon}
          style={props.style}
        />
      ) : (
        typed('line1', translate('address.line1'), 'Address 1')
      )}
      {!isOneLine && (
        <>
          {typed('line2', translate('address.line2'), 'Address 2')}
          {typed('locality', translate('city'), 'city')}
          {Boolean(countryCode) && (
            <Row>
              <StateSelector
                {...recording}
                field="region"
                fsTagName="region"
                label={translate('state')}
                onSelect={change}
                options={states}
                // A stored state may be written as its code, or the list may not be loaded.
                selected={
                  states.find(({ label }) => label === region) ??
                  (region ? { label: region, value: region } : undefined)
                }
              />
              <PostalCodeInput
                {...input('postalCode', translate('address.postalCode'), 'postalCode')}
                keyboardType={isCountryUS() ? 'numeric' : 'default'}
              />
            </Row>
          )}
          <CountrySelector
            {...recording}
            field="countryCode"
            fsTagName="countryCode"
            label={translate('country')}
            onSelect={change}
            options={countries}
            selected={findCountry(countries, countryCode, isISO2)}
          />
        </>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  state: { flex: 2, marginRight: spacing.s1 },
  postalCode: { flex: 1, marginLeft: spacing.s1 },
});

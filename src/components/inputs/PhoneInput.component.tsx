/*
 * Joins a phone number field and a type picker on one line that can be cleared as a whole. Neither
 * value is stored here: both arrive as props, and both parts report through `handleChange`, adding
 * the other part's current value. The caller can therefore take number and type together from any
 * change.
 */
import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { FullStoryClasses } from '../../analytics/FullStoryService';
import { layOutNumber } from '../../formatting/callNumbers';
import { translate } from '../../i18n/translate';
import { spacing } from '../../theme/DesignSystem';
import ClearableInput from './ClearableInput.component';
import PhoneField from './PhoneField.component';
import { getTypeChoices } from './phoneTypes';
import Select from './Select.component';

/** The number and type after a change. Clearing also removes the extension. */
export type PhoneChange = { number?: string | null; type?: string | null; extension?: null };

type Props = {
  number?: string | null;
  /** As stored, in any letter case. */
  typeSelection?: string | null;
  /**
   * An absent list becomes an empty one, so the picker still opens, without types.
   */
  typeOptions?: readonly string[];
  title?: string;
  error?: string;
  testID?: string;
  isClearable?: boolean;
  /**
   * Typing or picking sends no `extension` key at all; clearing sends null. A handler that merges
   * the change therefore keeps the extension until the field is cleared. `type` is undefined when
   * the chosen type is pressed again.
   */
  handleChange: (change: PhoneChange) => void;
  /**
   * Gets the laid-out `number` prop, so the last `handleChange` must have reached the props before
   * the field is left.
   */
  onBlur: (number: string) => void;
};

/**
 * The caller's style comes last and wins over the flexible width.
 */
export const PhoneNumberInput = (props: ComponentProps<typeof PhoneField>) => (
  <PhoneField {...props} style={[styles.number, props.style]} />
);

/**
 * Has a fixed width, so that the number beside it gets the rest of the line.
 */
export const PhoneTypeInput = (props: ComponentProps<typeof Select>) => (
  <Select {...props} style={[styles.type, props.style]} />
);

/** A phone number and its type on one line. */
export default function PhoneInput(props: Props) {
  const { number, typeSelection, typeOptions = [], title, testID, isClearable = false, handleChange } = props;
  const { options, selected } = getTypeChoices(typeOptions, typeSelection);
  // A `testID` of "phone" gives "phone-type" and "phone-clear"; without one, the parts get none
  // either.
  const partId = (part: string) => testID && `${testID}-${part}`;
  return (
    <ClearableInput
      fsClass={FullStoryClasses.MASK}
      isClearEnabled={isClearable}
      label={title}
      onClear={() => handleChange({ number: '', extension: null, type: '' })}
      render={() => (
        <View style={styles.line}>
          <PhoneNumberInput
            error={props.error}
            maxLength={19}
            onBlur={() => props.onBlur(layOutNumber(number))}
            onChangeText={(typed) => handleChange({ number: typed, type: typeSelection })}
            testID={testID}
            title={title}
            value={number}
          />
          <PhoneTypeInput
            label={translate('type')}
            onSelect={(option) => handleChange({ type: option?.value as string | undefined, number })}
            options={options}
            selected={selected}
            testID={partId('type')}
          />
        </View>
      )}
      testID={partId('clear')}
    />
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', justifyContent: 'space-between' },
  number: { flex: 1, marginRight: spacing.s0 },
  type: { width: 115, marginLeft: spacing.s0 },
});

/*
 * Edits one row made of a text and its kind, where the kind decides which input is used and how
 * the text is displayed. Both values belong to the caller: typing reports the text, picking
 * reports the kind, and the new values come back through `field`. The one state kept here is the
 * focus, which switches a web address between its raw and its formatted form.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { FullStoryClasses } from '../../analytics/FullStoryService';
import { formatUrl } from '../../device/webAddresses';
import { layOutNumber } from '../../formatting/callNumbers';
import { FieldTypes } from '../../formatting/FieldTypes';
import { translate } from '../../i18n/translate';
import { spacing } from '../../theme/DesignSystem';
import Input, { type InputProps } from './Input.component';
import PhoneField from './PhoneField.component';
import Select from './Select.component';
import type { SelectOption } from './SelectOption';

const MAX_NUMBER_LENGTH = 19;
/**
 * Widened to `string[]` so that `includes` accepts the kind of a row, which is any string.
 */
const NUMBERS: string[] = [FieldTypes.PHONE_NUMBERS, FieldTypes.FAX_NUMBERS];
const KIND_FONT_SIZE = 12;
/**
 * For web and mail addresses, where an automatic capital or correction would change the address.
 */
const VERBATIM = { autoCapitalize: 'none', autoCorrect: false, maxLength: null } as const;

interface Props<Kind> {
  /** `value` is the kind of the row, `contactValue` its text. */
  field: { label: string; value: string; contactValue: string };
  /**
   * Searched for the kind of the row by `value`; a kind that isn't among them leaves the select
   * without a shown choice.
   */
  options: readonly Kind[];
  error?: string;
  /** `shouldCheck` is set when the input is left. */
  handleChangeText: (text: string, shouldCheck: boolean) => void;
  /**
   * Always gets an option, as the select has `disableDeselect`; the cast below relies on that.
   */
  handleSelect: (kind: Kind) => void;
}

/**
 * Gives the props that depend on the kind. They are spread first, so the common ones below win
 * where both are set.
 */
function inputOf(
  { value: kind, contactValue: text }: Props<unknown>['field'],
  isFocused: boolean,
): Partial<Omit<InputProps, 'theme'>> {
  switch (kind) {
    case FieldTypes.PHONE_NUMBERS:
    case FieldTypes.FAX_NUMBERS:
      // Only a text that starts like a number is laid out: "+49 30 90182123" is, but "Tel. 030
      // 901" and "(503) 555-0142" are shown as they were read.
      return { value: /^\s*[+-]?\d/.test(text) ? layOutNumber(text) : text };
    case FieldTypes.WEBSITE:
      // While it is edited, a scheme that is being deleted would get another one in front.
      return { ...VERBATIM, value: isFocused ? text : formatUrl(text) };
    case FieldTypes.EMAIL_ADDRESSES:
      return { ...VERBATIM, keyboardType: 'email-address', value: text };
    // Covers the kinds not named above, and is the one case that sets `trim`.
    default:
      return { trim: true, value: text };
  }
}

/** A text from a scanned business card, beside the choice of what it is. */
export default function SnapInput<Kind extends SelectOption>({
  field,
  options,
  error,
  handleChangeText,
  handleSelect,
}: Props<Kind>) {
  const [isFocused, setIsFocused] = useState(false);
  const input = inputOf(field, isFocused);
  const blur = () => {
    setIsFocused(false);
    // Sends the text the caller holds, not the formatted one on screen, so a web address is
    // checked as it was typed. Kinds with `trim` don't make this call.
    if (!input.trim) handleChangeText(field.contactValue, true);
  };
  const text = {
    ...input,
    accessibilityLabel: field.label || translate('addField'),
    error,
    fsClass: FullStoryClasses.MASK,
    onBlur: blur,
    // A half-typed address shouldn't raise an error, so no check is asked for here.
    onChangeText: (typed: string) => handleChangeText(typed, false),
    onFocus: () => setIsFocused(true),
    style: styles.text,
  };
  return (
    <View style={styles.row}>
      {NUMBERS.includes(field.value) ? (
        <PhoneField {...text} maxLength={MAX_NUMBER_LENGTH} />
      ) : (
        <Input {...text} />
      )}
      <Select
        destructive={field.value === FieldTypes.IGNORE}
        disableDeselect
        fontSize={KIND_FONT_SIZE}
        onSelect={(option) => handleSelect(option as Kind)}
        options={options}
        selected={options.find(({ value }) => value === field.value)}
        style={styles.kind}
        testID="card-row-kind"
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-start', justifyContent: 'space-between' },
  text: { flex: 1, marginRight: spacing.s1 },
  // On a narrow phone "Last name" would be cut.
  kind: { width: '35%', minWidth: 130 },
});

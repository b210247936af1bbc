/*
 * Shows a number as typed while it is being edited and formatted for its type otherwise.
 * Formatting also changes the stored value: for decimal fields, the formatted text is reported to
 * the parent after mounting and on blur. Between focus and blur nothing is rewritten, so the caret
 * and half-typed numbers are left alone.
 */
import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, type BlurEvent, type TextInputProps } from 'react-native';
import { formatForEditing } from '../../formatting/numberFields';
import { spacing, theme as metrics } from '../../theme/DesignSystem';
import { recordingAttributes, type RecordingProps } from '../../theme/recordingAttributes';
import { withTheme } from '../../theme/ThemeContext';
import type { Theme } from '../../theme/ThemeProvider';
import type { FieldMessageProps } from './FieldMessage.component';
import TextField from './TextField.component';
import { useFieldFocus } from './useFieldFocus';

type Props = Omit<TextInputProps, 'onChangeText' | 'value'> &
  RecordingProps &
  FieldMessageProps & {
    theme: Theme;
    value?: string | null;
    onChangeText?: (text: string) => void;
    /** Takes and shows decimals, in the format of `type`. */
    decimal?: boolean;
    /** A type of custom fields, such as "Currency" or "Percent". */
    type?: string;
    label?: string;
    isRequired?: boolean;
    trackId?: string;
    inputFontFamily?: string;
  };

/** A number field: shown as typed while focused, otherwise formatted for its type. */
export function NumberInput(props: Props) {
  const {
    onChangeText,
    decimal = false,
    type,
    trackId,
    inputFontFamily = metrics.fontFamily,
    onBlur,
    style,
    ...others
  } = props;
  const value = props.value ?? '';
  const focus = useFieldFocus(value || props.placeholder);
  // Whole-number fields show their text unformatted even without focus. For a US price of
  // "1234.5", the field shows "1234.5" with focus and "$1,234.50" without.
  const isTyped = Boolean(value) && (focus.isFocused || !decimal);
  const shown = isTyped ? value : formatForEditing(type, value);

  /** Reports the formatted value. A lone currency sign counts as empty. */
  const normalise = (zeros: string[]) => {
    // An empty field stays empty instead of turning into zero.
    if (!decimal || !value) return;
    const formatted = zeros.includes(value) ? '0' : formatForEditing(type, value);
    // Reporting only a real difference spares the parent needless updates; a text from `zeros` is
    // reported in any case.
    if (formatted !== value || zeros.includes(value)) onChangeText?.(formatted);
  };
  // Here "0" is in the list, so a stored zero is reported as plain "0". On blur it is not, so a
  // typed "0" is reported with its format.
  const normaliseStored = useEffectEvent(() => normalise(['0', '$', '£', '€']));
  // Runs once after mounting, so the parent's change handler can be called before the user has
  // touched the field.
  useEffect(() => normaliseStored(), []);

  const blur = (event: BlurEvent) => {
    // The formatted value goes out before the caller's `onBlur` runs.
    normalise(['$', '£', '€']);
    onBlur?.(event);
  };

  // The test ID and keyboard stand before the spread, so the caller can replace them. Focus, blur
  // and the shown value come after it and stay under this component's control.
  return (
    <TextField
      allowFontScaling={false}
      keyboardType={decimal ? 'decimal-pad' : 'number-pad'}
      testID={trackId}
      {...others}
      {...recordingAttributes(others, trackId)}
      errorColor={props.theme.colors.red}
      focus={focus}
      frame={{ box: { style: !props.label && styles.unlabelled } }}
      onBlur={blur}
      onChangeText={onChangeText}
      style={[styles.text, { fontFamily: inputFontFamily }, style]}
      value={shown}
    />
  );
}

export default withTheme(NumberInput);

const styles = StyleSheet.create({
  unlabelled: { marginHorizontal: spacing.s3 },
  text: { lineHeight: metrics.fontSize + 2 },
});

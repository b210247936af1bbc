import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, type BlurEvent, type TextInputProps } from 'react-native';
import { formatNumberField } from '../../formatting/numberFields';
import { spacing, theme as metrics } from '../../theme/DesignSystem';
import { recordingAttributes, type RecordingProps } from '../../theme/recordingAttributes';
import { withTheme } from '../../theme/ThemeContext';
import type { Theme } from '../../theme/ThemeProvider';
import type { FieldMessageProps } from './FieldMessage.component';
import TextField from './TextField.component';
import { useEditableAmount } from './useEditableAmount';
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
  const { text, field, begin, end, onSelectionChange } = useEditableAmount(value);
  const isTyped = Boolean(value) && (focus.isFocused || !decimal);
  const shown = isTyped ? text : (formatNumberField(type, value) ?? '');

  /** Reports the formatted value. A lone currency sign counts as empty. */
  const normalise = (zeros: string[]) => {
    if (!decimal || !value) return;
    const formatted = zeros.includes(value) ? '0' : (formatNumberField(type, value) ?? '');
    if (formatted !== value || zeros.includes(value)) onChangeText?.(formatted);
  };
  const normaliseStored = useEffectEvent(() => normalise(['0', '$', '£', '€']));
  useEffect(() => normaliseStored(), []);

  const change = (typed: string) => {
    end();
    onChangeText?.(typed);
  };
  const blur = (event: BlurEvent) => {
    end();
    normalise(['$', '£', '€']);
    onBlur?.(event);
  };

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
      inputRef={field}
      onBlur={blur}
      onChangeText={change}
      onFocus={decimal ? begin : undefined}
      onSelectionChange={onSelectionChange}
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

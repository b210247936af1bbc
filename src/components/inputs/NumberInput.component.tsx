import { useEffect, useEffectEvent, useId } from 'react';
import {
  StyleSheet,
  TextInput,
  View,
  type BlurEvent,
  type FocusEvent,
  type TextInputProps,
} from 'react-native';
import { formatNumberField } from '../../formatting/numberFields';
import { colors, spacing, theme as metrics } from '../../theme/DesignSystem';
import { recordingAttributes, type RecordingProps } from '../../theme/recordingAttributes';
import { withTheme } from '../../theme/ThemeContext';
import type { Theme } from '../../theme/ThemeProvider';
import FieldMessage, { type FieldMessageProps } from './FieldMessage.component';
import FloatingLabel from './FloatingLabel.component';
import { getBorderColor, getLabelColor, getMaxLength } from './inputHelpers';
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
    theme,
    onChangeText,
    decimal = false,
    type,
    label,
    isRequired,
    trackId,
    inputFontFamily = metrics.fontFamily,
    error,
    isErrorHidden,
    hint,
    onFocus,
    onBlur,
    style,
    ...native
  } = props;
  const value = props.value ?? '';
  const labelId = useId();
  const { isFocused, setIsFocused, labelPosition } = useFieldFocus(value || native.placeholder);
  const isTyped = Boolean(value) && (isFocused || !decimal);
  const shown = isTyped ? value : (formatNumberField(type, value) ?? '');

  /** Reports the formatted value. A lone currency sign counts as empty. */
  const normalise = (zeros: string[]) => {
    if (!decimal || !value) return;
    const formatted = zeros.includes(value) ? '0' : (formatNumberField(type, value) ?? '');
    if (formatted !== value || zeros.includes(value)) onChangeText?.(formatted);
  };
  const normaliseStored = useEffectEvent(() => normalise(['0', '$', '£', '€']));
  useEffect(() => normaliseStored(), []);

  const focus = (event: FocusEvent) => {
    setIsFocused(true);
    onFocus?.(event);
  };
  const blur = (event: BlurEvent) => {
    setIsFocused(false);
    normalise(['$', '£', '€']);
    onBlur?.(event);
  };

  const isError = Boolean(error);
  return (
    <View style={styles.margin}>
      <View
        style={[
          styles.box,
          !label && styles.unlabelled,
          { borderColor: getBorderColor(isFocused, isError, theme.colors.red, theme.colors.primary) },
        ]}
      >
        {Boolean(label) && (
          <FloatingLabel
            color={isError ? theme.colors.red : getLabelColor(isFocused, Boolean(value))}
            isRequired={isRequired}
            nativeID={labelId}
            position={labelPosition}
          >
            {label}
          </FloatingLabel>
        )}
        <TextInput
          accessibilityLabel={label}
          accessibilityLabelledBy={label ? labelId : undefined}
          allowFontScaling={false}
          keyboardType={decimal ? 'decimal-pad' : 'number-pad'}
          placeholderTextColor={metrics.inputLabelTextColorMuted}
          selectionColor={theme.colors.primary}
          testID={trackId}
          {...native}
          {...recordingAttributes(native, trackId)}
          maxLength={getMaxLength(native.maxLength, shown)}
          onBlur={blur}
          onChangeText={onChangeText}
          onFocus={focus}
          style={[styles.text, { fontFamily: inputFontFamily }, style]}
          value={shown}
        />
      </View>
      <FieldMessage error={error} hint={hint} isErrorHidden={isErrorHidden} />
    </View>
  );
}

export default withTheme(NumberInput);

const styles = StyleSheet.create({
  margin: { marginVertical: spacing.s3 },
  box: {
    flex: 1,
    borderWidth: metrics.inputBorderWidth,
    borderRadius: metrics.inputBorderRadius,
    backgroundColor: colors.colorWhite,
  },
  unlabelled: { marginHorizontal: spacing.s3 },
  text: {
    flex: 1,
    minWidth: 0,
    padding: metrics.inputTextPadding,
    color: metrics.inputTextColor,
    fontSize: metrics.fontSize,
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
});

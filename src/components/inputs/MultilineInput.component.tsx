import { useId } from 'react';
import { StyleSheet, TextInput, View, type FocusEvent, type TextInputProps } from 'react-native';
import { FullStoryClasses } from '../../analytics/FullStoryService';
import { colors, spacing, theme as metrics, tokens } from '../../theme/DesignSystem';
import { recordingAttributes, type RecordingProps } from '../../theme/recordingAttributes';
import { withTheme } from '../../theme/ThemeContext';
import type { Theme } from '../../theme/ThemeProvider';
import { maxFontScale, Typography } from '../../theme/Typography';
import FloatingLabel from './FloatingLabel.component';
import { getBorderColor, getLabelColor, getMaxLength } from './inputHelpers';
import { useFieldFocus } from './useFieldFocus';

type Props = Omit<TextInputProps, 'onBlur' | 'onChange' | 'onChangeText' | 'style' | 'value'> &
  Pick<RecordingProps, 'fsAttributes' | 'fsClass'> & {
    theme: Theme;
    value?: string | null;
    onChange?: (text: string) => void;
    label?: string;
    /** Shown only together with `maxLength`. */
    showMaxLengthIndicator?: boolean;
    height?: number;
    noHorizontalMargin?: boolean;
    onBlur?: () => void;
    trackId?: string;
    fsTag?: string;
  };

/** The text box for notes and descriptions. */
export function MultilineInput(props: Props) {
  const {
    theme,
    onChange,
    label,
    maxLength,
    showMaxLengthIndicator = false,
    height = 90,
    noHorizontalMargin = false,
    onFocus,
    onBlur,
    trackId,
    fsClass = FullStoryClasses.MASK,
    fsAttributes,
    fsTag,
    ...native
  } = props;
  const value = props.value ?? '';
  const labelId = useId();
  const { isFocused, setIsFocused, labelPosition } = useFieldFocus(value || native.placeholder);

  const focus = (event: FocusEvent) => {
    setIsFocused(true);
    onFocus?.(event);
  };
  const blur = () => {
    setIsFocused(false);
    onBlur?.();
  };

  return (
    <>
      <View
        {...recordingAttributes({})}
        style={[
          styles.frame,
          { height, borderColor: getBorderColor(isFocused && Boolean(label), false) },
          (label || noHorizontalMargin) && styles.wide,
          maxLength !== undefined && styles.limited,
        ]}
      >
        {Boolean(label) && (
          <FloatingLabel
            color={getLabelColor(isFocused, Boolean(value))}
            nativeID={labelId}
            position={labelPosition}
          >
            {label}
          </FloatingLabel>
        )}
        <TextInput
          maxFontSizeMultiplier={maxFontScale}
          numberOfLines={4}
          placeholderTextColor={metrics.inputLabelTextColorMuted}
          selectionColor={theme.colors.primary}
          {...native}
          {...recordingAttributes({ fsClass, fsTagName: fsTag, fsAttributes })}
          accessibilityLabel={trackId ?? native.placeholder}
          accessibilityLabelledBy={label ? labelId : undefined}
          maxLength={getMaxLength(maxLength ?? 65000, value)}
          multiline
          onBlur={blur}
          onChangeText={onChange}
          onFocus={focus}
          style={[styles.text, { fontSize: label ? metrics.fontSize : Number(tokens.fontSizeMd) }]}
          testID={trackId}
          value={value}
        />
      </View>
      {showMaxLengthIndicator && maxLength !== undefined && (
        <View style={styles.counter}>
          <Typography.caption type="subtle">{`${value.length}/${maxLength}`}</Typography.caption>
        </View>
      )}
    </>
  );
}

export default withTheme(MultilineInput);

const styles = StyleSheet.create({
  frame: {
    margin: spacing.s3,
    borderWidth: metrics.inputBorderWidth,
    borderRadius: metrics.inputBorderRadius,
    backgroundColor: colors.colorWhite,
  },
  wide: { marginHorizontal: 0 },
  limited: { marginBottom: spacing.s1 },
  text: {
    flex: 1,
    padding: metrics.inputTextPadding,
    color: metrics.inputTextColor,
    fontFamily: metrics.fontFamily,
    fontWeight: '300',
    outlineStyle: 'solid',
    outlineWidth: 0,
    textAlignVertical: 'top',
  },
  counter: { marginBottom: spacing.s3, marginLeft: spacing.s0 },
});

import { useEffect, useEffectEvent, useId, useState, type ComponentRef, type Ref } from 'react';
import {
  StyleSheet,
  TextInput,
  View,
  type FocusEvent,
  type StyleProp,
  type TextInputProps,
  type ViewStyle,
} from 'react-native';
import { FullStoryClasses } from '../../analytics/FullStoryService';
import { colors, spacing, theme as metrics, tokens } from '../../theme/DesignSystem';
import { recordingAttributes, type RecordingProps } from '../../theme/recordingAttributes';
import { withTheme } from '../../theme/ThemeContext';
import type { Theme } from '../../theme/ThemeProvider';
import { maxFontScale } from '../../theme/Typography';
import Icon from '../Icon.component';
import type { IconName } from '../iconGlyphMap';
import Pressable from '../Pressable.component';
import FieldMessage, { type FieldMessageProps } from './FieldMessage.component';
import FloatingLabel from './FloatingLabel.component';
import { getBorderColor, getLabelColor, getMaxLength } from './inputHelpers';
import { useFieldFocus } from './useFieldFocus';

type OwnNativeProps = 'maxLength' | 'onBlur' | 'onChangeText' | 'style' | 'value';

export type InputProps = Omit<TextInputProps, OwnNativeProps> &
  RecordingProps &
  FieldMessageProps & {
    theme: Theme;
    title?: string;
    value?: string | null;
    /** Each change, and on blur the trimmed text. */
    onChangeText?: (text: string, field: string | null) => void;
    field?: string;
    onBlur?: () => void;
    onMount?: () => void;
    placeholderOnFocus?: boolean;
    /** 232 by default; null sets no limit. */
    maxLength?: number | null;
    isRequired?: boolean;
    trim?: boolean;
    disabled?: boolean;
    center?: boolean;
    /** Passed to the native input, like all other props. */
    dictationSafety?: boolean;
    /** Drawn only with an action. */
    iconName?: IconName;
    iconAction?: () => void;
    iconColor?: string;
    iconSize?: number;
    /** What a screen reader calls the icon; its glyph's name by default. */
    iconLabel?: string;
    isIconLeading?: boolean;
    inputFontFamily?: string;
    inputFontSize?: number;
    paddingVertical?: number;
    noMarginVertical?: boolean;
    trackId?: string;
    inputRef?: Ref<ComponentRef<typeof TextInput>>;
    style?: StyleProp<ViewStyle>;
  };

/** A field that has been secure stays masked in recordings, even while the password is revealed. */
function useRecordingClass({ fsClass, secureTextEntry }: InputProps) {
  const [isSecret, setIsSecret] = useState(secureTextEntry);
  if (secureTextEntry && !isSecret) setIsSecret(true);
  return fsClass ?? (isSecret ? FullStoryClasses.EXCLUDE : undefined);
}

/** The controlled single-line text field of forms. */
export function Input(props: InputProps) {
  const {
    theme,
    title,
    onChangeText,
    field = null,
    onFocus,
    onBlur,
    onMount,
    placeholder = '',
    placeholderOnFocus = false,
    error,
    isErrorHidden,
    hint,
    isRequired,
    trim = false,
    maxLength = 232,
    disabled = false,
    editable = true,
    center = false,
    iconName,
    iconAction,
    iconColor,
    iconSize,
    iconLabel,
    isIconLeading = false,
    inputFontFamily = metrics.fontFamily,
    inputFontSize = metrics.fontSize,
    paddingVertical = metrics.inputTextPadding,
    noMarginVertical = false,
    style,
    testID,
    trackId,
    fsClass: _fsClass,
    fsTagName = trackId ?? testID,
    fsAttributes,
    inputRef,
    ...native
  } = props;
  const value = props.value ?? '';
  const hasIcon = Boolean(iconName && iconAction);
  const labelId = useId();
  const recordingClass = useRecordingClass(props);
  // A permanent placeholder keeps the label floating.
  const { isFocused, setIsFocused, labelPosition } = useFieldFocus(
    value || (placeholderOnFocus ? '' : placeholder),
  );

  const mounted = useEffectEvent(() => onMount?.());
  useEffect(() => mounted(), []);

  const focus = (event: FocusEvent) => {
    setIsFocused(true);
    onFocus?.(event);
  };
  const blur = () => {
    setIsFocused(false);
    const trimmed = value.trim();
    if (trim && trimmed !== value) onChangeText?.(trimmed, field);
    onBlur?.();
  };

  return (
    <View style={[!noMarginVertical && styles.margin, style]}>
      <View
        style={[
          styles.box,
          { borderColor: getBorderColor(isFocused, Boolean(error)) },
          disabled && styles.disabledBox,
        ]}
      >
        {Boolean(title) && (
          <FloatingLabel
            color={error ? metrics.errorColor : getLabelColor(isFocused, Boolean(value))}
            indent={hasIcon && isIconLeading ? spacing.s6 : undefined}
            isRequired={isRequired}
            isTransparent={disabled}
            nativeID={labelId}
            position={labelPosition}
          >
            {title}
          </FloatingLabel>
        )}
        <TextInput
          accessibilityLabel={trackId ?? testID}
          accessibilityLabelledBy={title ? labelId : undefined}
          maxFontSizeMultiplier={maxFontScale}
          placeholderTextColor={metrics.inputLabelTextColorMuted}
          selectionColor={theme.colors.primary}
          {...native}
          {...recordingAttributes({ fsClass: recordingClass, fsTagName, fsAttributes })}
          editable={editable && !disabled}
          maxLength={getMaxLength(maxLength, value)}
          onBlur={blur}
          onChangeText={(text) => onChangeText?.(text, field)}
          onFocus={focus}
          placeholder={placeholderOnFocus && !isFocused ? '' : placeholder}
          ref={inputRef}
          style={[
            styles.text,
            {
              paddingVertical,
              color: error ? metrics.errorColor : metrics.inputTextColor,
              fontFamily: inputFontFamily,
              fontSize: inputFontSize,
              lineHeight: inputFontSize + 2,
            },
            hasIcon && (isIconLeading ? styles.textAfterIcon : styles.textBeforeIcon),
            native.multiline && styles.multiline,
            center && styles.centered,
          ]}
          testID={testID ?? trackId}
          value={value}
        />
        {hasIcon && (
          <Pressable
            accessibilityLabel={iconLabel ?? iconName?.replaceAll('_', ' ')}
            hitSlop={5}
            onPress={() => iconAction?.()}
            style={[styles.icon, isIconLeading ? styles.leadingIcon : styles.trailingIcon]}
          >
            <Icon color={iconColor} name={iconName} size={iconSize} />
          </Pressable>
        )}
      </View>
      <FieldMessage error={error} hint={hint} isErrorHidden={isErrorHidden} />
    </View>
  );
}

export const ThemedInput = withTheme(Input);
export default ThemedInput;

const styles = StyleSheet.create({
  margin: { marginVertical: metrics.inputMarginVertical },
  box: {
    flex: 1,
    flexDirection: 'row',
    // As high as a select, so that the two line up in a row.
    minHeight: 46,
    borderWidth: metrics.inputBorderWidth,
    borderRadius: tokens.borderRadius,
    backgroundColor: colors.colorWhite,
  },
  disabledBox: { backgroundColor: colors.colorGray20 },
  text: {
    flex: 1,
    minWidth: 0,
    paddingHorizontal: metrics.inputTextPadding,
    backgroundColor: 'transparent',
    outlineStyle: 'solid',
    outlineWidth: 0,
    textAlignVertical: 'top',
  },
  textAfterIcon: { paddingLeft: 42 },
  textBeforeIcon: { paddingRight: 42 },
  multiline: { paddingTop: 14 },
  centered: { textAlign: 'center' },
  icon: { position: 'absolute', top: 0, bottom: 0, justifyContent: 'center' },
  leadingIcon: { left: 0, paddingLeft: 10, paddingRight: spacing.s1 },
  trailingIcon: { right: 0, paddingHorizontal: metrics.inputTextPadding },
});

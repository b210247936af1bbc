/*
 * Draws a form's text field on top of TextField and adds an optional icon button, trimming on
 * blur, masking in recordings and the rules for the placeholder. The parent owns the text: an edit
 * goes out through the change callback together with the field's name, and the text drawn is what
 * comes back as the value. One focus state, made from the value and the placeholder, is handed to
 * TextField and also decides whether the placeholder is visible. Props that are not taken apart
 * here go on to TextField unchanged.
 */
import { useEffect, useEffectEvent, useState, type ComponentRef, type Ref } from 'react';
import {
  StyleSheet,
  type StyleProp,
  type TextInput,
  type TextInputProps,
  type ViewStyle,
} from 'react-native';
import { FullStoryClasses } from '../../analytics/FullStoryService';
import { colors, spacing, theme as metrics } from '../../theme/DesignSystem';
import { recordingAttributes, type RecordingProps } from '../../theme/recordingAttributes';
import { withTheme } from '../../theme/ThemeContext';
import type { Theme } from '../../theme/ThemeProvider';
import { maxFontScale } from '../../theme/Typography';
import Icon from '../Icon.component';
import type { IconName } from '../iconGlyphMap';
import Pressable from '../Pressable.component';
import type { FieldMessageProps } from './FieldMessage.component';
import { MAX_TEXT_LENGTH } from './inputHelpers';
import TextField from './TextField.component';
import { useFieldFocus } from './useFieldFocus';

/**
 * These are declared again below with other types, such as a value that may be null or a blur
 * handler without an event. Without the Omit, the intersection would demand both types at once.
 */
type OwnNativeProps = 'maxLength' | 'onBlur' | 'onChangeText' | 'style' | 'value';

export type InputProps = Omit<TextInputProps, OwnNativeProps> &
  RecordingProps &
  FieldMessageProps & {
    theme: Theme;
    title?: string;
    value?: string | null;
    /** Each change, and on blur the trimmed text. */
    onChangeText?: (text: string, field: string | null) => void;
    /**
     * Comes back as the second argument of `onChangeText`, or null if absent, so one handler can
     * serve several fields.
     */
    field?: string;
    onBlur?: () => void;
    onMount?: () => void;
    /**
     * Hides the placeholder until the field has focus, so it does not keep the label floating.
     */
    placeholderOnFocus?: boolean;
    /** Null sets no limit. */
    maxLength?: number | null;
    isRequired?: boolean;
    /**
     * Applies on blur only; while typing, the text is reported with its spaces.
     */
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
    /**
     * Has an effect only when the icon is drawn; it then also indents the label to clear the icon.
     */
    isIconLeading?: boolean;
    inputFontFamily?: string;
    inputFontSize?: number;
    paddingVertical?: number;
    noMarginVertical?: boolean;
    /**
     * Stands in for a missing `testID`. If both are set, the recording tag prefers this one and
     * the test ID prefers `testID`.
     */
    trackId?: string;
    inputRef?: Ref<ComponentRef<typeof TextInput>>;
    style?: StyleProp<ViewStyle>;
  };

/** A field that has been secure stays masked in recordings, even while the password is revealed. */
function useRecordingClass({ fsClass, secureTextEntry }: InputProps) {
  const [isSecret, setIsSecret] = useState(secureTextEntry);
  // Setting state during render makes React render again before it draws, so no frame appears
  // unmasked. The check on `isSecret` ends the loop, and nothing sets it back to false.
  if (secureTextEntry && !isSecret) setIsSecret(true);
  // A class given by the caller takes precedence over the one derived here.
  return fsClass ?? (isSecret ? FullStoryClasses.EXCLUDE : undefined);
}

/** The controlled single-line text field of forms. */
export function Input(props: InputProps) {
  const {
    title,
    onChangeText,
    field = null,
    onBlur,
    onMount,
    placeholder = '',
    placeholderOnFocus = false,
    trim = false,
    maxLength = MAX_TEXT_LENGTH,
    disabled = false,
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
    ...others
  } = props;
  // Null and undefined become an empty text, which keeps the native input controlled.
  const value = props.value ?? '';
  const hasIcon = Boolean(iconName && iconAction);
  const recordingClass = useRecordingClass(props);
  // A permanent placeholder keeps the label floating.
  const focus = useFieldFocus(value || (placeholderOnFocus ? '' : placeholder));

  // The effect event sees the current `onMount` without being a dependency, so a new callback on a
  // later render does not run it again.
  const mounted = useEffectEvent(() => onMount?.());
  useEffect(() => mounted(), []);

  // The trimmed text goes out before `onBlur`, so a handler that validates or saves runs after the
  // change. "  Riley " reports "Riley" and then the blur; "Riley" reports the blur alone.
  const blur = () => {
    const trimmed = value.trim();
    if (trim && trimmed !== value) onChangeText?.(trimmed, field);
    onBlur?.();
  };

  // Order matters in these props: the font scale stands before the spread and can be replaced by
  // the caller, while what follows the spread cannot.
  return (
    <TextField
      maxFontSizeMultiplier={maxFontScale}
      {...others}
      {...recordingAttributes({ fsClass: recordingClass, fsTagName, fsAttributes })}
      focus={focus}
      frame={{
        box: { style: disabled && styles.disabledBox },
        style: [noMarginVertical && styles.noMargin, style],
      }}
      isDisabled={disabled}
      label={title}
      labelIndent={hasIcon && isIconLeading ? spacing.s6 : undefined}
      maxLength={maxLength}
      onBlur={blur}
      onChangeText={(text) => onChangeText?.(text, field)}
      placeholder={placeholderOnFocus && !focus.isFocused ? '' : placeholder}
      style={[
        styles.text,
        {
          paddingVertical,
          fontFamily: inputFontFamily,
          fontSize: inputFontSize,
          lineHeight: inputFontSize + 2,
        },
        props.error && styles.wrongText,
        hasIcon && (isIconLeading ? styles.textAfterIcon : styles.textBeforeIcon),
        others.multiline && styles.multiline,
        center && styles.centered,
      ]}
      testID={testID ?? trackId}
      value={value}
    >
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
    </TextField>
  );
}

/**
 * Supplies the `theme` prop that the bare `Input` requires from its caller.
 */
export const ThemedInput = withTheme(Input);
export default ThemedInput;

/**
 * The icon is positioned over the field and takes no room of its own, so the text gets a padding
 * of 42 on that side to keep clear of it.
 */
const styles = StyleSheet.create({
  noMargin: { marginVertical: 0 },
  disabledBox: { backgroundColor: colors.colorGray20 },
  text: { textAlignVertical: 'top' },
  wrongText: { color: metrics.errorColor },
  textAfterIcon: { paddingLeft: 42 },
  textBeforeIcon: { paddingRight: 42 },
  multiline: { paddingTop: 14 },
  centered: { textAlign: 'center' },
  icon: { position: 'absolute', top: 0, bottom: 0, justifyContent: 'center' },
  leadingIcon: { left: 0, paddingLeft: 10, paddingRight: spacing.s1 },
  trailingIcon: { right: 0, paddingHorizontal: metrics.inputTextPadding },
});

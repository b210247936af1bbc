/*
 * Renders a native text input inside a frame, with a floating label and an error or hint message.
 * The `focus` object belongs to the caller: the input's focus and blur events write to it, and its
 * state comes back as border colour, label colour and label position. The text is controlled
 * through `value`. Props from the action key and caret hooks are spread after the caller's native
 * ones, so they win where both set the same prop.
 */
import {
  useId,
  useImperativeHandle,
  useRef,
  type ComponentProps,
  type ComponentRef,
  type ReactNode,
  type Ref,
} from 'react';
import { StyleSheet, TextInput, type StyleProp, type TextInputProps, type TextStyle } from 'react-native';
import { describeStatus } from '../../host/textField';
import { translate } from '../../i18n/translate';
import { theme as metrics } from '../../theme/DesignSystem';
import type { Theme } from '../../theme/ThemeProvider';
import FieldFrame from './FieldFrame.component';
import FieldMessage, { type FieldMessageProps } from './FieldMessage.component';
import { useActionKey } from './FieldOrder.component';
import FloatingLabel from './FloatingLabel.component';
import { getBorderColor, getLabelColor, getMaxLength } from './inputHelpers';
import type { useFieldFocus } from './useFieldFocus';
import { useSteadyCaret } from './useSteadyCaret';

/**
 * Three native props are left out because they are declared again below: `value` becomes required
 * and `maxLength` may be null.
 */
type Props = Omit<TextInputProps, 'maxLength' | 'style' | 'value'> &
  FieldMessageProps & {
    theme: Theme;
    focus: ReturnType<typeof useFieldFocus>;
    value: string;
    label?: string;
    labelIndent?: number;
    isRequired?: boolean;
    isDisabled?: boolean;
    errorColor?: string;
    /**
     * Null or undefined sets no limit. A number is raised to the length of the present text: a
     * limit of 5 on an 8-character text becomes 8.
     */
    maxLength?: number | null;
    inputRef?: Ref<ComponentRef<typeof TextInput>>;
    /**
     * Spread after the field's own frame props, so a `borderColor` given here replaces the one
     * worked out from focus and error.
     */
    frame?: Pick<ComponentProps<typeof FieldFrame>, 'borderColor' | 'box' | 'style'>;
    style?: StyleProp<TextStyle>;
    /** Drawn in the frame, after the text. */
    children?: ReactNode;
  };

/** What the text fields of forms have in common. */
export default function TextField(props: Props) {
  const {
    theme,
    focus: { isFocused, setIsFocused, labelPosition },
    label,
    labelIndent,
    isRequired,
    isDisabled,
    error,
    hint,
    isErrorHidden,
    errorColor = metrics.errorColor,
    maxLength,
    editable = true,
    inputRef,
    frame,
    style,
    children,
    ...native
  } = props;
  // All three stay in `native` too. The spread below passes `value` on, while the inline handlers
  // replace `onFocus` and `onBlur` and call these.
  const { value, onFocus, onBlur } = native;
  const isError = Boolean(error);
  const id = useId();
  // The input refers to these ids only while a label, or an error or hint, is there, so it never
  // points to an element without content.
  const [labelId, messageId] = [`${id}label`, `${id}message`];

  const field = useRef<ComponentRef<typeof TextInput>>(null);
  // The field needs its own ref for the action key, so the caller's ref is filled from it. The
  // input is always rendered, so `field.current` is set by the time this runs.
  useImperativeHandle(inputRef, () => field.current!);
  // Either prop can lock the field: `isDisabled` wins over `editable`. The action key gets this
  // combined value, not the caller's raw one.
  const isEditable = editable && !isDisabled;
  const actionKey = useActionKey(field, { ...native, editable: isEditable });
  const steadyCaret = useSteadyCaret(value, native);

  return (
    <FieldFrame
      borderColor={getBorderColor(isFocused, isError, errorColor)}
      message={<FieldMessage error={error} hint={hint} isErrorHidden={isErrorHidden} nativeID={messageId} />}
      {...frame}
    >
      {Boolean(label) && (
        <FloatingLabel
          color={isError ? errorColor : getLabelColor(isFocused, Boolean(value))}
          indent={labelIndent}
          isRequired={isRequired}
          isTransparent={isDisabled}
          nativeID={labelId}
          position={labelPosition}
        >
          {label}
        </FloatingLabel>
      )}
      <TextInput
        accessibilityLabelledBy={label ? labelId : undefined}
        placeholderTextColor={metrics.inputLabelTextColorMuted}
        selectionColor={theme.colors.primary}
        {...describeStatus({
          requirement: isRequired ? translate('fieldRequired') : undefined,
          error,
          messageId: error || hint ? messageId : undefined,
        })}
        {...native}
        {...actionKey}
        {...steadyCaret}
        editable={isEditable}
        maxLength={getMaxLength(maxLength, value)}
        onBlur={(event) => {
          setIsFocused(false);
          onBlur?.(event);
        }}
        onFocus={(event) => {
          setIsFocused(true);
          onFocus?.(event);
        }}
        ref={field}
        style={[styles.text, style]}
      />
      {children}
    </FieldFrame>
  );
}

/**
 * On the web, `minWidth: 0` lets the input shrink below its content width, and the zero outline
 * width removes the browser's focus ring.
 */
const styles = StyleSheet.create({
  text: {
    flex: 1,
    minWidth: 0,
    padding: metrics.inputTextPadding,
    backgroundColor: 'transparent',
    color: metrics.inputTextColor,
    fontFamily: metrics.fontFamily,
    fontSize: metrics.fontSize,
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
});

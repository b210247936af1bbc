/*
 * Lays out one-line form rows: FieldRow draws an optional label beside any content, and EmailInput
 * puts a text field and an error icon into such a row.
 */
import type { ReactNode } from 'react';
import { StyleSheet, TextInput, View, type TextInputProps } from 'react-native';
import Icon from '../../components/Icon.component';
import { spacing, theme, tokens } from '../../theme/DesignSystem';
import { maxFontScale, VTText } from '../../theme/Typography';

export const FieldRow = ({
  label,
  testID,
  children,
}: {
  label?: string;
  testID?: string;
  children: ReactNode;
}) => (
  <View style={styles.row} testID={testID}>
    {label ? (
      <VTText muted size={2}>
        {label}
      </VTText>
    ) : null}
    {children}
  </View>
);

/**
 * The field name becomes part of the test id, as in "email:subject" for subject. The error text is
 * not displayed; it is only the accessibility label of the icon. Other props are spread after the
 * defaults, so a passed style replaces the input's own.
 */
interface Props extends TextInputProps {
  field: string;
  label?: string;
  error?: string;
}

/** A one-line field of the composer and of the template editor. */
export const EmailInput = ({ field, label, error, ...input }: Props) => (
  <FieldRow label={label} testID={`email:${field}`}>
    <TextInput
      accessibilityLabel={label ?? input.placeholder}
      maxFontSizeMultiplier={maxFontScale}
      placeholderTextColor={theme.textColorMuted}
      style={styles.input}
      {...input}
    />
    {error && <Icon accessibilityLabel={error} color={theme.errorColor} name="alert_circle" size={14} />}
  </FieldRow>
);

/**
 * The input stretches against the row's centring, so it fills the row's height and can be tapped
 * there.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.s1,
    minHeight: 52,
    paddingHorizontal: spacing.s3,
    borderBottomWidth: 1,
    borderBottomColor: theme.dividerColor,
  },
  input: {
    flex: 1,
    alignSelf: 'stretch',
    padding: 0,
    color: theme.inputTextColor,
    fontFamily: theme.fontFamily,
    fontSize: Number(tokens.fontSizeMd),
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
});

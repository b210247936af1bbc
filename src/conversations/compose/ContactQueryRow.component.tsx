/*
 * Draws a wrapping row with a label, the chips passed as children and the text field after them.
 * The query belongs to the parent: each keystroke goes out through `onChangeText` and comes back
 * as `query`, which feeds both the field's value and the caret hook. The only thing the row does
 * by itself is ask for focus once it is shown.
 */
import { useRef, type ComponentRef, type ReactNode } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';
import { useSteadyCaret } from '../../components/inputs/useSteadyCaret';
import { spacing, theme, tokens } from '../../theme/DesignSystem';
import { useTheme } from '../../theme/ThemeContext';
import { maxFontScale, Typography } from '../../theme/Typography';
import { useTimeout } from '../../utils/timerHooks';

interface Props {
  label: string;
  placeholder: string;
  query: string;
  onChangeText: (text: string) => void;
  /** The field is hidden once no more recipients can be added. */
  isFull?: boolean;
  /** The chips before the field. */
  children?: ReactNode;
}

/** The row in which a name or a number is typed. */
export function ContactQueryRow({ label, placeholder, query, onChangeText, isFull, children }: Props) {
  // Only the selection color comes from the theme context; the placeholder and the styles use the
  // static `theme` object.
  const { colors } = useTheme();
  const field = useRef<ComponentRef<typeof TextInput>>(null);
  // These props are spread first on the input, so the explicit props after them win where names
  // collide.
  const steadyCaret = useSteadyCaret(query);
  // Focus waits for a timer because the ref is still empty during the first render. The optional
  // call covers a row that starts full, where no field is mounted.
  useTimeout(() => field.current?.focus(), 0);
  return (
    <View style={styles.row}>
      <Typography.body1 type="subtle">{label}</Typography.body1>
      {children}
      {!isFull && (
        <TextInput
          {...steadyCaret}
          accessibilityLabel="to"
          autoCorrect={false}
          maxFontSizeMultiplier={maxFontScale}
          onChangeText={onChangeText}
          placeholder={placeholder}
          placeholderTextColor={theme.textColorMuted}
          ref={field}
          selectionColor={colors.primary}
          style={styles.field}
          value={query}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: spacing.s0,
    minHeight: 52,
    paddingHorizontal: spacing.s3,
    paddingVertical: spacing.s1,
    borderBottomWidth: theme.inputBorderWidth,
    borderBottomColor: theme.inputBorderColor,
  },
  field: {
    flex: 1,
    minWidth: 100,
    minHeight: 36,
    padding: 0,
    color: theme.inputTextColor,
    fontFamily: theme.fontFamily,
    fontSize: Number(tokens.fontSizeMd),
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
});

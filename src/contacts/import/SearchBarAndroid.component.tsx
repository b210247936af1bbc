/*
 * A search field whose text belongs to its parent: typing goes out through onChangeText and comes
 * back as query. The component itself tracks only focus, which sets the background and helps
 * decide whether the clear control shows. Remaining input props are passed on to the TextInput,
 * where they override the defaults.
 */
import { useEffect, useRef, useState, type ComponentRef } from 'react';
import {
  StyleSheet,
  TextInput,
  View,
  type StyleProp,
  type TextInputProps,
  type ViewStyle,
} from 'react-native';
import Icon from '../../components/Icon.component';
import Pressable from '../../components/Pressable.component';
import { translate } from '../../i18n/translate';
import { colors, spacing, theme, tokens } from '../../theme/DesignSystem';
import { maxFontScale } from '../../theme/Typography';

type Props = Pick<
  TextInputProps,
  | 'autoCapitalize'
  | 'autoFocus'
  | 'keyboardType'
  | 'maxLength'
  | 'onChangeText'
  | 'onSubmitEditing'
  | 'placeholder'
> & {
  /**
   * Without it the field holds the empty text, whatever is typed.
   */
  query?: string;
  /**
   * Has to empty the query in the parent; the clear control changes no text by itself.
   */
  clearSearch?: () => void;
  onFocus?: () => void;
  /** Reported only while the field is empty. */
  onBlur?: () => void;
  /**
   * Stops editing only. The clear control still responds if it is shown.
   */
  isDisabled?: boolean;
  isQueryInvalid?: boolean;
  /** Shows the clear control even in an empty field. */
  shouldStartOpen?: boolean;
  /**
   * Holds back onBlur even when the field is empty.
   */
  shouldPersistCancel?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** A search field as wide as the screen. */
export default function SearchBarAndroid(props: Props) {
  // autoFocus stays in the input props and so also reaches the TextInput, which applies it on
  // mounting.
  const {
    query = '',
    clearSearch,
    onFocus,
    onBlur,
    isDisabled,
    isQueryInvalid,
    shouldStartOpen,
    shouldPersistCancel,
    style,
    ...input
  } = props;
  const field = useRef<ComponentRef<typeof TextInput>>(null);
  const [isFocused, setIsFocused] = useState(false);
  // The appended 10 acts as the alpha digits of a hex colour, about 6% opacity (16 of 255), so
  // both palette colours must be six-digit hex.
  const backgroundColor = `${isFocused ? colors.colorGray10 : colors.colorGray70}10`;

  // Also focuses the field when autoFocus turns true after mounting, which the native prop does
  // not cover.
  useEffect(() => {
    if (props.autoFocus) field.current?.focus();
  }, [props.autoFocus]);

  return (
    <View style={[styles.row, style]}>
      <View style={[styles.bar, { backgroundColor }, isQueryInvalid && styles.invalid]}>
        <Icon color={colors.colorGray80} name="search" size={28} />
        <TextInput
          autoCorrect={false}
          editable={!isDisabled}
          maxFontSizeMultiplier={maxFontScale}
          maxLength={50}
          placeholder={translate('search')}
          placeholderTextColor={colors.colorGray80}
          returnKeyType="search"
          {...input}
          onBlur={() => {
            // Focus is cleared in any case, but the parent hears of the blur only conditionally:
            // leaving the field with "an" in it reports nothing.
            setIsFocused(false);
            if (!query && !shouldPersistCancel) onBlur?.();
          }}
          onFocus={() => {
            // Set here as well as reported, since this handler replaces any that the parent could
            // pass to the input.
            setIsFocused(true);
            onFocus?.();
          }}
          ref={field}
          style={styles.text}
          value={query}
        />
        {(isFocused || query !== '' || shouldStartOpen) && (
          <Pressable
            accessibilityLabel={translate('clear')}
            hitSlop={spacing.s2}
            onPress={() => clearSearch?.()}
            type="opacity"
          >
            <Icon color={colors.colorGray80} name="x" size={24} />
          </Pressable>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { borderTopWidth: 1, borderBottomWidth: 1, borderColor: colors.colorGray30 },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.s3,
    height: spacing.s8,
    paddingHorizontal: 18,
  },
  invalid: { borderWidth: 1, borderColor: colors.colorRed },
  text: {
    flex: 1,
    minWidth: 0,
    height: '100%',
    color: colors.colorGray100,
    fontFamily: theme.fontFamily,
    fontSize: Number(tokens.fontSizeMd),
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
});

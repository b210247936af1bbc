/*
 * Draws a text box of fixed height on top of TextField, with an optional counter below it. The
 * parent owns the text and gets each change as a plain string. Having a label or a length limit
 * also changes the layout: the label decides the border colour, font size and side margins, and
 * the limit reduces the space below the box.
 */
import { StyleSheet, View, type TextInputProps } from 'react-native';
import { FullStoryClasses } from '../../analytics/FullStoryService';
import { spacing, theme as metrics, tokens } from '../../theme/DesignSystem';
import { recordingAttributes, type RecordingProps } from '../../theme/recordingAttributes';
import { withTheme } from '../../theme/ThemeContext';
import type { Theme } from '../../theme/ThemeProvider';
import { maxFontScale, Typography } from '../../theme/Typography';
import TextField from './TextField.component';
import { useFieldFocus } from './useFieldFocus';

/**
 * The native `onChange` passes an event, so it is left out here and declared again with the text
 * as its argument.
 */
type Props = Omit<TextInputProps, 'onBlur' | 'onChange' | 'onChangeText' | 'style' | 'value'> &
  Pick<RecordingProps, 'fsAttributes' | 'fsClass'> & {
    theme: Theme;
    value?: string | null;
    onChange?: (text: string) => void;
    label?: string;
    /** Shown only together with `maxLength`. */
    showMaxLengthIndicator?: boolean;
    /**
     * Sets both the minimum and the maximum height, so the box does not grow with its text.
     */
    height?: number;
    /**
     * A label has the same effect, so this matters only for a box without one.
     */
    noHorizontalMargin?: boolean;
    onBlur?: () => void;
    /**
     * Becomes the test ID only; the tag for recordings comes from `fsTag`.
     */
    trackId?: string;
    fsTag?: string;
  };

/** The text box for notes and descriptions. */
export function MultilineInput(props: Props) {
  const {
    onChange,
    label,
    maxLength,
    showMaxLengthIndicator = false,
    height = 90,
    noHorizontalMargin = false,
    onBlur,
    trackId,
    fsClass = FullStoryClasses.MASK,
    fsAttributes,
    fsTag,
    ...others
  } = props;
  // Null becomes an empty text, which keeps the input controlled and lets the counter read a
  // length.
  const value = props.value ?? '';
  // A placeholder counts as content, so the label does not rest on top of it.
  const focus = useFieldFocus(value || props.placeholder);

  // The caller can replace the font scale and the number of lines, which stand before the spread,
  // but not `multiline`. The counter shows used and allowed length: "abc" with a limit of 100
  // gives "3/100".
  return (
    <>
      <TextField
        maxFontSizeMultiplier={maxFontScale}
        numberOfLines={4}
        {...others}
        {...recordingAttributes({ fsClass, fsTagName: fsTag, fsAttributes })}
        focus={focus}
        frame={{
          box: { ...recordingAttributes({}), style: { minHeight: height, maxHeight: height } },
          style: [
            styles.frame,
            (label || noHorizontalMargin) && styles.wide,
            maxLength !== undefined && styles.limited,
          ],
          ...(!label && { borderColor: metrics.inputBorderColor }),
        }}
        label={label}
        maxLength={maxLength ?? 65000}
        multiline
        onBlur={() => onBlur?.()}
        onChangeText={onChange}
        style={[styles.text, { fontSize: label ? metrics.fontSize : Number(tokens.fontSizeMd) }]}
        testID={trackId}
        value={value}
      />
      {showMaxLengthIndicator && maxLength !== undefined && (
        <View style={styles.counter}>
          <Typography.caption type="subtle">{`${value.length}/${maxLength}`}</Typography.caption>
        </View>
      )}
    </>
  );
}

export default withTheme(MultilineInput);

/**
 * `wide` and `limited` are applied after `frame` and override single margins of it, so their order
 * in the style array matters.
 */
const styles = StyleSheet.create({
  frame: { marginVertical: spacing.s3, marginHorizontal: spacing.s3 },
  wide: { marginHorizontal: 0 },
  limited: { marginBottom: spacing.s1 },
  text: { fontWeight: '300', textAlignVertical: 'top' },
  counter: { marginBottom: spacing.s3, marginLeft: spacing.s0 },
});

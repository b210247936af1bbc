/*
 * Offers suggested words as chips below a text field and puts the chosen one into the text at the
 * cursor. The text belongs to the parent, which receives each change through `onChangeText`; the
 * field itself remembers only the selection and whether the chips are visible. Focus shows the
 * chips, and a pick hides them until the field gets the focus again.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { AnalyticsEvents } from '../analytics/AnalyticsEvents';
import Chip from '../components/Chip.component';
import Input from '../components/inputs/Input.component';
import MultilineInput from '../components/inputs/MultilineInput.component';
import Pressable from '../components/Pressable.component';
import { spacing } from '../theme/DesignSystem';

type ListProps = {
  options: string[];
  value: string;
  handleSelectedOption: (word: string) => void;
  setIsListVisible: (isVisible: boolean) => void;
  trackSource?: string;
  style?: StyleProp<ViewStyle>;
};

/** The suggested words that the text does not hold yet. */
export function AutoFillList(props: ListProps) {
  const { options, value, handleSelectedOption, setIsListVisible, trackSource, style } = props;
  // The comparison ignores case and matches any part of the text, so "Call" is also left out when
  // the text says "Recall".
  const text = value.toLowerCase();
  const pick = (word: string) => {
    handleSelectedOption(word);
    setIsListVisible(false);
  };
  // With `keyboardShouldPersistTaps`, a tap reaches the chip while the keyboard is open. By
  // default the first tap would only close the keyboard.
  return (
    <ScrollView
      contentContainerStyle={styles.words}
      horizontal
      keyboardShouldPersistTaps="always"
      showsHorizontalScrollIndicator={false}
      style={style}
    >
      {options
        .filter((word) => !text.includes(word.toLowerCase()))
        .map((word) => (
          <Pressable
            key={word}
            onPress={() => pick(word)}
            trackId={AnalyticsEvents.AUTOFILL}
            trackMeta={{ text: word, source: trackSource }}
            type="opacity"
          >
            <Chip text={word} />
          </Pressable>
        ))}
    </ScrollView>
  );
}

type Props = {
  title: string;
  value?: string | null;
  onChangeText: (text: string) => void;
  autoFillOptions: string[];
  maxLength?: number;
  autoCorrect?: boolean;
  autoFocus?: boolean;
  isMultiline?: boolean;
  trackId?: string;
  trackSource?: string;
};

/** A text field that suggests words while somebody writes. */
export function AutoFillInput(props: Props) {
  const { title, onChangeText, autoFillOptions, autoFocus = false, isMultiline = false, trackSource } = props;
  const value = props.value ?? '';
  const [isListVisible, setIsListVisible] = useState(false);
  const [selection, setSelection] = useState({ start: 0, end: 0 });

  const insert = (word: string) => {
    // Selected text is replaced; with a bare cursor both positions are equal and nothing is lost.
    // For "Buy now" with the cursor at 3, picking "Milk" joins "Buy", a space, "milk" and " now"
    // into "Buy milk now". In an empty text the word keeps its capital and gets no space.
    const [before, after] = [value.slice(0, selection.start), value.slice(selection.end)];
    onChangeText(value ? `${before} ${word.toLowerCase()}${after}` : word);
  };
  const field = {
    autoCorrect: props.autoCorrect,
    maxLength: props.maxLength,
    onFocus: () => setIsListVisible(true),
    // The position is recorded as it changes, because the tap on a chip doesn't tell where the
    // cursor was.
    onSelectionChange: ({ nativeEvent }: { nativeEvent: { selection: typeof selection } }) =>
      setSelection(nativeEvent.selection),
    trackId: props.trackId,
    value,
  };
  return (
    <View>
      {isMultiline ? (
        <MultilineInput {...field} autoFocus label={title} onChange={onChangeText} />
      ) : (
        <Input {...field} autoFocus={autoFocus} multiline onChangeText={onChangeText} title={title} />
      )}
      {isListVisible && (
        <AutoFillList
          handleSelectedOption={insert}
          options={autoFillOptions}
          setIsListVisible={setIsListVisible}
          trackSource={trackSource}
          value={value}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ words: { gap: spacing.s1, paddingVertical: spacing.s1 } });

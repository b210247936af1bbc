/*
 * Draws a question as a title, an optional subtitle and a group of radio buttons. Each button
 * derives its value from its translated text, asks the surrounding `SegmentContext` whether that
 * value is selected, and hands it to `addSegment` when pressed. The screen keeps no state of its
 * own, so a mark appears only once the context reports the stored answer.
 */
import { use } from 'react';
import { StyleSheet, View } from 'react-native';
import Form from '../../components/Form.component';
import Icon from '../../components/Icon.component';
import type { IconName } from '../../components/iconGlyphMap';
import Pressable from '../../components/Pressable.component';
import { translate } from '../../i18n/translate';
import { colors, spacing } from '../../theme/DesignSystem';
import { Typography } from '../../theme/Typography';
import type { Question } from './questions';
import { SegmentContext } from './SegmentController.component';

/**
 * `text` and `subtext` are already translated here, unlike the text keys that a `Question` holds.
 */
type ButtonProps = { text?: string; subtext?: string; icon?: IconName; onPress?: (value: string) => void };

/** One answer. Its value comes from its text as shown, so it differs between languages. */
export function SegmentButton({ icon, onPress, subtext, text = '' }: ButtonProps) {
  // "Goods and Services" becomes `goodsandservices`. The same value is used for the selection
  // check, the press and the `trackId`, so changing this step also stops answers stored earlier
  // from matching.
  const value = text.toLowerCase().replace(/\s/g, '');
  // The context's default has no `isSegmentSelected`, so without a controller the result falls
  // back to false.
  const isSelected = use(SegmentContext).isSegmentSelected?.(value) ?? false;
  return (
    <Pressable
      accessibilityRole="radio"
      aria-checked={isSelected}
      onPress={() => onPress?.(value)}
      style={styles.answer}
      trackId={`profile-segment:${value}`}
    >
      <Icon name={icon} />
      <View style={styles.texts}>
        <Typography.body1 strong={Boolean(subtext)}>{text}</Typography.body1>
        {Boolean(subtext) && <Typography.caption type="subtle">{subtext}</Typography.caption>}
      </View>
      <View style={[styles.marker, isSelected && styles.selected]} />
    </Pressable>
  );
}

/**
 * Without `addSegment` the buttons still draw, but pressing them does nothing.
 */
type Props = { question: Question; addSegment?: (value: string) => void };

/**
 * The React key is the untranslated text key, which stays the same when the language changes and
 * must be unique within the question.
 */
export const QuestionScreen = ({ addSegment, question }: Props) => (
  <Form padded>
    <Typography.header3Alt accessibilityRole="header" center>
      {translate(question.title)}
    </Typography.header3Alt>
    {question.subtitle && <Typography.body1 center>{translate(question.subtitle)}</Typography.body1>}
    <View role="radiogroup" style={styles.answers}>
      {question.answers.map(({ icon, subtext, text }) => (
        <SegmentButton
          icon={icon}
          key={text}
          onPress={addSegment}
          subtext={subtext && translate(subtext)}
          text={translate(text)}
        />
      ))}
    </View>
  </Form>
);

/**
 * A radius of 10 on a 20 by 20 box makes the marker a circle. `selected` comes after `marker` in
 * the style array, so its border colour wins.
 */
const styles = StyleSheet.create({
  answers: { gap: spacing.s2, marginTop: spacing.s4 },
  answer: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.s2,
    padding: spacing.s3,
    borderWidth: 1,
    borderRadius: 10,
    borderColor: colors.colorGray40,
  },
  texts: { flex: 1, gap: spacing.s0 },
  marker: { width: 20, height: 20, borderWidth: 2, borderRadius: 10, borderColor: colors.colorGray60 },
  selected: { borderColor: colors.colorGreenOrva, backgroundColor: colors.colorGreenOrva },
});

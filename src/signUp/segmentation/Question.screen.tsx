import { StyleSheet, View } from 'react-native';
import Form from '../../components/Form.component';
import Icon from '../../components/Icon.component';
import Pressable from '../../components/Pressable.component';
import { translate } from '../../i18n/translate';
import { colors, spacing } from '../../theme/DesignSystem';
import { Typography } from '../../theme/Typography';
import type { Question } from './questions';
import { answerValue } from './segments';

interface Answering {
  addSegment?: (value: string) => void;
  isSegmentSelected?: (value: string) => boolean;
}

function SegmentButton({
  addSegment,
  icon,
  isSegmentSelected,
  subtext,
  text,
}: Answering & Question['answers'][number]) {
  const value = answerValue(translate(text));
  const isSelected = isSegmentSelected?.(value) ?? false;
  return (
    <Pressable
      accessibilityRole="radio"
      aria-checked={isSelected}
      onPress={() => addSegment?.(value)}
      style={styles.answer}
      trackId={`profile-segment:${value}`}
    >
      <Icon name={icon} />
      <View style={styles.texts}>
        <Typography.body1 strong={Boolean(subtext)}>{translate(text)}</Typography.body1>
        {subtext && <Typography.caption type="subtle">{translate(subtext)}</Typography.caption>}
      </View>
      <View style={[styles.marker, isSelected && styles.selected]} />
    </Pressable>
  );
}

export const QuestionScreen = ({ question, ...answering }: Answering & { question: Question }) => (
  <Form padded>
    <Typography.header3Alt accessibilityRole="header" center>
      {translate(question.title)}
    </Typography.header3Alt>
    {question.subtitle && <Typography.body1 center>{translate(question.subtitle)}</Typography.body1>}
    <View role="radiogroup" style={styles.answers}>
      {question.answers.map((answer) => (
        <SegmentButton {...answer} {...answering} key={answer.text} />
      ))}
    </View>
  </Form>
);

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

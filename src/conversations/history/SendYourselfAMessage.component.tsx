/*
 * Fills an empty conversation with the user's own number by a centered prompt to write a first
 * message. The prompt comes in two wordings, a plain one and one with a picture and the number,
 * both drawn by the same layout. SendYourselfPrompt reads and formats the number, then leaves the
 * variants to the Experiment component.
 */
import { StyleSheet } from 'react-native';
import { Experiment } from '../../analytics/experiments/Experiment.component';
import { useTrustedNumber } from '../../businessLine/phoneAccountSelectors';
import { Column } from '../../components/RowOrColumn.component';
import { formatPhoneNumber } from '../../formatting/phoneNumbers';
import { translate } from '../../i18n/translate';
import { ChatBubblesPicture } from '../../static/images/conversationPictures';
import { spacing } from '../../theme/DesignSystem';
import { Typography } from '../../theme/Typography';

/**
 * The picture also makes the title strong, so one flag sets both differences in look.
 */
function Prompt({ title, text, hasPicture }: { title: string; text: string; hasPicture?: boolean }) {
  return (
    <Column center="all" flex={1} margin="0 s7 0 s7">
      {hasPicture && <ChatBubblesPicture size={120} />}
      <Typography.header3 center strong={hasPicture} style={styles.title} type="positive">
        {title}
      </Typography.header3>
      <Typography.body1 center style={styles.text}>
        {text}
      </Typography.body1>
    </Column>
  );
}

const SendYourselfAMessage = () => (
  <Prompt
    text={translate('communicationScreen.sendYourselfAMessage.experiment.control.description')}
    title={translate('communicationScreen.sendYourselfAMessage.experiment.control.title')}
  />
);

/**
 * The props are typed loosely, so number arrives as unknown and is turned into a string for the
 * translation.
 */
const SendYourselfAMessageB = ({ number }: Record<string, unknown>) => (
  <Prompt
    hasPicture
    text={translate('communicationScreen.sendYourselfAMessage.experiment.withNumber.description', {
      number: String(number),
    })}
    title={translate('communicationScreen.sendYourselfAMessage.experiment.withNumber.title')}
  />
);

/**
 * Defined once outside the component, so the variants keep their identity between renders. The
 * keys match the names inside the translation keys.
 */
const VARIANTS = { control: SendYourselfAMessage, withNumber: SendYourselfAMessageB };

/** Fills the user's own conversation until the practice text is sent. */
export function SendYourselfPrompt() {
  // The fallback matters because String() in the variant would print a missing number as the word
  // "undefined" or "null".
  const number = formatPhoneNumber(useTrustedNumber(), false) ?? '';
  return <Experiment name="Send Yourself a Message" number={number} variants={VARIANTS} />;
}

const styles = StyleSheet.create({
  title: { marginVertical: spacing.s2 },
  text: { lineHeight: 24 },
});

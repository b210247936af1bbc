/*
 * Shows the course as a padded form: a header with the progress bar, then a row for each card id
 * in course order. LearningContainer reads the done flags from the app state and hands them to
 * LearningScreen, which uses the same flags for the bar and the badges, so the two agree.
 */
import { StyleSheet, View } from 'react-native';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import Form from '../../components/Form.component';
import { translate } from '../../i18n/translate';
import { spacing } from '../../theme/DesignSystem';
import { Typography } from '../../theme/Typography';
import { LearnProgressBar } from '../LearnButton.component';
import LearnCardComponent from './LearnCard.component';
import { LEARN_CARD_IDS, useLearnBasics } from './learnCards';

/** The course: every learn card, and how many are done. */
export function LearningScreen({ learnBasics }: { learnBasics: Record<string, boolean> }) {
  // The rows get neither hasClear nor onClear, so a finished card stays in the list and just loses
  // its badge.
  return (
    <Form padded>
      <View style={styles.header}>
        <Typography.header4 accessibilityRole="header" strong>
          {translate('supportScreen.gettingStarted')}
        </Typography.header4>
        <LearnProgressBar isOnWhite learnBasics={learnBasics} />
      </View>
      {LEARN_CARD_IDS.map((id) => (
        <View key={id}>
          <LearnCardComponent
            hasBadge={!learnBasics[id]}
            id={id}
            trackSource={AnalyticsEvents.LEARN_BASICS}
          />
        </View>
      ))}
    </Form>
  );
}

/**
 * Reading the flags here renders the screen again when a lesson sets one.
 */
export const LearningContainer = () => <LearningScreen learnBasics={useLearnBasics()} />;

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginBottom: spacing.s2,
  },
});

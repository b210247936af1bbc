/*
 * Asks in one row of text whether a voicemail transcription was useful and reports the answer. A
 * tap on the positive answer is submitted at once, while the negative one first opens a bottom
 * sheet where a reason is picked. Both paths end in `submit`, which tracks the click and confirms
 * it with a snackbar. No answer is remembered here, so the row looks the same afterwards and takes
 * another tap.
 */
import { StyleSheet, View } from 'react-native';
import { Analytics } from '../../analytics/Analytics';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import { eventName } from '../../analytics/eventName';
import { BottomSheetService } from '../../components/overlays/BottomSheetService';
import { SnackbarUtil } from '../../components/overlays/SnackbarUtil';
import Pressable from '../../components/Pressable.component';
import { translate } from '../../i18n/translate';
import { spacing } from '../../theme/DesignSystem';
import { VTText } from '../../theme/Typography';

const TEXTS = 'callDetailsScreen.transcription.feedback';
const TRANSCRIPTION = eventName(AnalyticsEvents.CALL_DETAILS, AnalyticsEvents.VOICEMAIL_TRANSCRIPTION);

/**
 * Pairs the last part of a translation key with the event that is reported for it. The sheet lists
 * the reasons in this order.
 */
const REASONS = [
  ['notAccurate', AnalyticsEvents.NOT_ACCURATE],
  ['somewhatAccurate', AnalyticsEvents.SOMEWHAT_ACCURATE],
  ['missedPortion', AnalyticsEvents.MISSED_PORTION],
] as const;

function submit(clickName: string): void {
  Analytics.trackClick(clickName);
  SnackbarUtil.showSnackbar(translate('callDetailsScreen.feedbackSubmitted'));
}

// The analytics reports depend on this spelling, with a space instead of a dash.
const submitUseful = () => submit(`${TRANSCRIPTION} ${AnalyticsEvents.USEFUL}`);

function askForReason(): void {
  const items = REASONS.map(([key, reason]) => ({
    value: translate(`${TEXTS}.notUsefulOptions.${key}`),
    // Runs only when this item is picked, so opening the sheet submits nothing yet.
    action: () => submit(eventName(TRANSCRIPTION, reason)),
  }));
  BottomSheetService.showBottomSheet({ actionList: { items } });
}

const Answer = ({ text, onPress }: { text: string; onPress: () => void }) => (
  <Pressable onPress={onPress} style={styles.answer}>
    <VTText size={3} touchable>
      {text}
    </VTText>
  </Pressable>
);

export const TranscriptionFeedback = () => (
  <View style={styles.row}>
    <VTText muted size={3}>
      {translate(`${TEXTS}.wasThis`)}
    </VTText>
    <Answer onPress={submitUseful} text={translate(`${TEXTS}.useful`)} />
    <VTText muted size={3}>
      {translate(`${TEXTS}.or`)}
    </VTText>
    <Answer onPress={askForReason} text={translate(`${TEXTS}.notUseful`)} />
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: spacing.s0 },
  answer: { paddingVertical: spacing.s2 },
});

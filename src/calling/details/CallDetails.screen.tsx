/*
 * Shows the details of one logged call: status, number, time, duration, location and, for a
 * voicemail, the player and the transcription. The container receives a record id, watches that
 * record in the local database and shows a spinner until it is there. The screen then passes the
 * record to small parts that each decide whether they have something to show, so a missing value
 * leaves no empty heading.
 */
import type { ReactNode } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import BlockedNumberBadge from '../../businessLine/callSettings/BlockedNumberBadge.component';
import Page from '../../components/Page.component';
import Pressable from '../../components/Pressable.component';
import type { TimelineElement } from '../../database/models/TimelineElement';
import { TIMELINE_ELEMENT_TABLE_NAME } from '../../database/tables/TimelineElement';
import { useRecord } from '../../database/useObservable';
import { formatLongDate } from '../../formatting/dates';
import { toWrittenNumber } from '../../formatting/transactionalNumber';
import { translate, type TextKey } from '../../i18n/translate';
import { routeParams } from '../../navigation/NavigationParameters.component';
import { spacing } from '../../theme/DesignSystem';
import { VTText } from '../../theme/Typography';
import { getCallStatus, getFormattedCallDuration } from '../callLogUtil';
import { makeCall } from '../makeCall';
import { AudioPlayer } from '../voicemail/AudioPlayer.component';
import { TranscriptionFeedback } from './TranscriptionFeedback.component';

/**
 * Shared by the call button, the blocked-number badge and the player, so that their events name
 * the same source.
 */
const trackSource = AnalyticsEvents.CALL_DETAILS;

type Props = { callLog: TimelineElement };

/**
 * Used twice for a voicemail: at the top of the page and again above the player.
 */
const Title = ({ callLog }: Props) => (
  <VTText accessibilityRole="header" size={4} weight="bold">
    {getCallStatus(callLog.callType)}
  </VTText>
);

/** Renders nothing without content. */
function Section({ label, children }: { label: TextKey; children?: ReactNode }) {
  // Hides the label together with the value: a call without a duration passes null and the whole
  // section disappears. A plain string is wrapped in VTText below because React Native cannot
  // render bare text inside a View.
  if (!children) return null;
  return (
    <View style={styles.section}>
      <VTText muted size={3}>
        {translate(label)}
      </VTText>
      {typeof children === 'string' ? <VTText>{children}</VTText> : children}
    </View>
  );
}

/**
 * Needs both the voicemail type and a URL, whereas the conversation bubble goes by the URL alone.
 * An empty or missing transcription shows the error text, and the feedback part follows in either
 * case.
 */
function VoicemailDetails({ callLog }: Props) {
  const { callType, transcription, voicemailUrl } = callLog;
  if (callType !== 'voicemail' || !voicemailUrl) return null;
  return (
    <>
      <Title callLog={callLog} />
      <AudioPlayer audioUrl={voicemailUrl} testID="voicemailAudioPlayerSlider" trackSource={trackSource} />
      <Section label="callDetailsScreen.transcription.title">
        <VTText fsClass="fs-mask">
          {transcription || translate('callDetailsScreen.transcription.error')}
        </VTText>
      </Section>
      <TranscriptionFeedback />
    </>
  );
}

export function CallDetailsScreen({ callLog }: Props) {
  // A missing createTime short-circuits before formatLongDate is called, and its section is then
  // left out.
  const { createTime, location } = callLog;
  // The written form serves for display, for the call and for the badge. Pressing it starts the
  // call with the number alone, without passing a contact.
  const phoneNumber = toWrittenNumber(callLog.phoneNumber);
  return (
    <Page contentContainerStyle={styles.content} isScrollView padded>
      <Title callLog={callLog} />
      <Section label="callDetailsScreen.phone">
        <View style={styles.phone}>
          <Pressable hitSlop={spacing.s2} onPress={() => void makeCall({ phoneNumber, trackSource })}>
            <VTText touchable>{phoneNumber}</VTText>
          </Pressable>
          <BlockedNumberBadge phoneNumber={phoneNumber} trackSource={trackSource} />
        </View>
      </Section>
      <Section label="callDetailsScreen.when">{createTime && formatLongDate(createTime)}</Section>
      <Section label="callDetailsScreen.duration">{getFormattedCallDuration(callLog)}</Section>
      <Section label="callDetailsScreen.location">{location}</Section>
      <VoicemailDetails callLog={callLog} />
    </Page>
  );
}

/**
 * An id without a stored record keeps the spinner on screen. Once useRecord delivers the record,
 * the details replace it.
 */
function CallDetails({ callLogId }: { callLogId?: string }) {
  const callLog = useRecord(TIMELINE_ELEMENT_TABLE_NAME, callLogId).value;
  if (callLog) return <CallDetailsScreen callLog={callLog} />;
  return (
    <Page style={styles.loading}>
      <ActivityIndicator />
    </Page>
  );
}

/**
 * The wrapped component is what the navigation entries for call details use.
 */
export const CallDetailsContainer = routeParams(CallDetails);

/**
 * The gap in content separates the sections, so a section that renders nothing leaves no blank
 * space behind.
 */
const styles = StyleSheet.create({
  content: { gap: spacing.s4, paddingBottom: spacing.s6 },
  section: { gap: spacing.s0 },
  phone: { flexDirection: 'row', alignItems: 'center', gap: spacing.s1 },
  loading: { alignItems: 'center', justifyContent: 'center' },
});

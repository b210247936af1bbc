/*
 * Renders one call in a conversation as a bubble with an icon and a sentence, and adds a
 * transcription and a player when there is a voicemail URL. The call type drives the side, the
 * icon, the sentence and the tracking data, and each of these copes with a missing or unknown type
 * by itself. A press on the top row hands the call to handleCallItemPressed, which opens the sheet
 * of actions. The playback part lies outside that pressable row, so using the player does not open
 * the sheet.
 */
import { StyleSheet, View } from 'react-native';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import Icon from '../../components/Icon.component';
import Pressable from '../../components/Pressable.component';
import { getShortName, type NamedContact } from '../../formatting/contactNames';
import { formatPhoneNumber, isSupportNumber } from '../../formatting/phoneNumbers';
import { toWrittenNumber, type TransactionalNumber } from '../../formatting/transactionalNumber';
import { translate } from '../../i18n/translate';
import { colors, spacing } from '../../theme/DesignSystem';
import { Typography } from '../../theme/Typography';
import { getCallLogIcon, getCallLogIconColor } from '../callLogUtil';
import type { CalledContact } from '../callTypes';
import { AudioPlayer } from '../voicemail/AudioPlayer.component';
import { handleCallItemPressed } from './callSheet';

/**
 * Shared by the bubble and the lower corners of the player, whose own background would otherwise
 * stick out of the rounded bubble.
 */
const RADIUS = 20;
/**
 * The call types that have a sentence under the callBubble translation keys. A type added here
 * needs its own key there.
 */
const CALL_TYPES = ['incoming', 'missed', 'outgoing', 'voicemail'] as const;

/**
 * The call fields may be null or absent, but timeline_element_id is required because the details
 * action opens the call by it.
 */
type Props = {
  callType?: string | null;
  contact?: (CalledContact & NamedContact) | null;
  phoneNumber?: TransactionalNumber | null;
  /** The local id of the element. */
  timeline_element_id: string;
  transcription?: string | null;
  voicemailUrl?: string | null;
};

export function getCallLogText(
  { callType, phoneNumber }: Pick<Props, 'callType' | 'phoneNumber'>,
  contact?: NamedContact | null,
): string {
  // Looking the type up in the list narrows a free string to the known literals, which keeps the
  // translation key below type-checked. Null or an unknown type gives an empty sentence.
  const kind = CALL_TYPES.find((known) => known === callType);
  if (!kind) return '';
  // A support number wins over the contact's name. After that, || lets an empty short name fall
  // through to the formatted number, and a number that cannot be formatted becomes an empty
  // string.
  const name = isSupportNumber(phoneNumber)
    ? translate('support.name')
    : getShortName(contact) || (formatPhoneNumber(toWrittenNumber(phoneNumber)) ?? '');
  // For a missed call the name goes on a line of its own: 'Ana' is passed as a line break followed
  // by 'Ana', while the other kinds get plain 'Ana'.
  return translate(`callBubble.${kind}`, { displayName: kind === 'missed' ? `\n${name}` : name });
}

/**
 * Depends on the URL and not on the call type. An empty transcription is treated like a missing
 * one and shows the fallback text.
 */
function VoicemailPlayback({ transcription, voicemailUrl }: Props) {
  if (!voicemailUrl) return null;
  return (
    <>
      <Typography.body2 fsClass="fs-mask" style={styles.transcription} type="subtle">
        {transcription || translate('callDetailsScreen.transcription.unavailable')}
      </Typography.body2>
      <View style={styles.player}>
        <AudioPlayer
          audioUrl={voicemailUrl}
          shouldHaveLighterTrack
          testID="callBubbleAudioSlider"
          trackSource={AnalyticsEvents.CONVERSATION_ITEM}
        />
      </View>
    </>
  );
}

/** A call or voicemail in a conversation. */
export function CallBubble(props: Props) {
  const { callType, contact, phoneNumber, timeline_element_id: callLogId, voicemailUrl } = props;
  // Everything that is not 'outgoing', including missed calls, voicemails and unknown types, sits
  // on the left and is tracked as incoming.
  const isOutgoing = callType === 'outgoing';
  const isVoicemail = callType === 'voicemail';
  // The wide style comes last so that its alignSelf overrides the one of the side style and gives
  // the player the full width.
  return (
    <View style={[isOutgoing ? styles.outgoing : styles.incoming, Boolean(voicemailUrl) && styles.wide]}>
      <Pressable
        onPress={() =>
          handleCallItemPressed({ callLogId, contact, phoneNumber: toWrittenNumber(phoneNumber) }, callType)
        }
        style={styles.top}
        trackId={AnalyticsEvents.CONVERSATION_ITEM}
        trackMeta={{
          type: isVoicemail ? AnalyticsEvents.VOICEMAIL : AnalyticsEvents.CALL,
          incoming: !isOutgoing,
        }}
      >
        <Icon
          color={colors[getCallLogIconColor(callType)]}
          name={getCallLogIcon(callType)}
          size={isVoicemail ? 12 : 18}
        />
        <Typography.body1 style={styles.sentence}>{getCallLogText(props, contact)}</Typography.body1>
      </Pressable>
      <VoicemailPlayback {...props} />
    </View>
  );
}

/**
 * Spread first into both side styles, which then add their own alignment, color and margin.
 */
const bubble = { borderRadius: RADIUS, flexShrink: 1, marginVertical: 1 };

const styles = StyleSheet.create({
  outgoing: {
    ...bubble,
    alignSelf: 'flex-end',
    backgroundColor: colors.colorBlueMuted,
    marginLeft: spacing.s7,
  },
  incoming: {
    ...bubble,
    alignSelf: 'flex-start',
    backgroundColor: colors.colorGray20,
    marginRight: spacing.s7,
  },
  wide: { alignSelf: 'stretch' },
  top: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.s2,
    paddingHorizontal: spacing.s3,
    paddingVertical: spacing.s2,
  },
  sentence: { flexShrink: 1 },
  transcription: { paddingHorizontal: spacing.s3, paddingBottom: spacing.s2 },
  player: {
    backgroundColor: colors.colorGray30,
    borderBottomLeftRadius: RADIUS,
    borderBottomRightRadius: RADIUS,
    paddingHorizontal: spacing.s3,
    paddingVertical: spacing.s2,
  },
});

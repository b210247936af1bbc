import { getCallStatus } from '../../calling/callLogUtil';
import type { Timeline } from '../../database/models/Timeline';
import { getContactDisplayName, type NamedContact } from '../../formatting/contactNames';
import { formatDuration } from '../../formatting/dates';
import { toWrittenNumber } from '../../formatting/transactionalNumber';
import { translate } from '../../i18n/translate';
import { getSimpleDisplayName, getTimelineDisplayNameFromParticipants } from '../participants';
import type { LastElement } from '../storedJson';
import { SUPPORT, type TimelineParticipant } from '../timelineTypes';

export function getRowTitle(
  timeline: Pick<Timeline, 'channel' | 'name'>,
  participants: TimelineParticipant[],
  contact: NamedContact | null,
): string {
  if (timeline.channel === SUPPORT) return translate('support.name');
  if (timeline.name) return timeline.name;
  if (participants.length !== 1) return getTimelineDisplayNameFromParticipants(participants);
  return getContactDisplayName({
    contact: contact ?? participants[0],
    phoneNumber: toWrittenNumber(participants[0].phoneNumber),
  });
}

/** One line is shown, so a very long text is cut before it is laid out. */
const PREVIEW_LENGTH = 200;

export function getRowDescription(last: LastElement, participants: TimelineParticipant[]): string {
  const { callType, duration, message, outgoing, phoneNumber } = last;
  if (callType === 'missed') return getCallStatus(callType);
  if (callType) return `${getCallStatus(callType)} (${formatDuration(duration ?? 0)})`;
  const text = message?.slice(0, PREVIEW_LENGTH) || translate('conversationScreen.attachment');
  const sender = outgoing
    ? translate('you')
    : getSimpleDisplayName(participants.find((one) => one.phoneNumber === phoneNumber));
  return sender ? `${sender}: ${text}` : text;
}

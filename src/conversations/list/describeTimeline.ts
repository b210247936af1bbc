/*
 * Turns a stored conversation into what its row displays: a title, the latest element and a line
 * describing it. getShownElement chooses between the stored element and a local message, and the
 * `last` it returns has the shape that getRowDescription turns into text.
 */
import { getCallStatus } from '../../calling/callLogUtil';
import type { Timeline } from '../../database/models/Timeline';
import { getContactDisplayName, type NamedContact } from '../../formatting/contactNames';
import { formatDuration } from '../../formatting/dates';
import { toWrittenNumber } from '../../formatting/transactionalNumber';
import { translate } from '../../i18n/translate';
import { getSimpleDisplayName, getTimelineDisplayNameFromParticipants } from '../participants';
import { parseElement, type LastElement } from '../storedJson';
import { SUPPORT, type ElementRow, type TimelineParticipant } from '../timelineTypes';

/**
 * The first match wins: support, a stored name, then the participants. The length check also
 * protects the `participants[0]` reads below, because an empty list is sent to the group naming.
 */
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

/** The last element as the list shows it: the service's, or a later message that the service has not returned yet. */
export interface ShownElement {
  last: LastElement;
  time: number;
  hasFailed: boolean;
}

/**
 * A tie goes to the local message: against a stored time of 500, one created at 500 is shown and
 * one created at 499 is not.
 */
export function getShownElement({ _raw }: Timeline, optimistic?: ElementRow): ShownElement | null {
  const time = _raw.lastElementCreateTime ?? _raw.createTime ?? 0;
  if (optimistic?.createTime && optimistic.createTime >= time) {
    const { timelineElementId: id, createTime, message, sendStatus, type } = optimistic;
    return {
      last: { id, message, outgoing: true, type },
      time: createTime,
      hasFailed: sendStatus === 'error',
    };
  }
  const last = parseElement(_raw.lastElement);
  return last && { last, time, hasFailed: Boolean(last.deliveryErrorCode) };
}

/** One line is shown, so a very long text is cut before it is laid out. */
const PREVIEW_LENGTH = 200;

/**
 * A missed call shows its status alone; other calls add a duration, with a missing one counted as
 * 0. A missing or empty message becomes the attachment label. The sender is found by an exact
 * match of the number, and without a name the text stands alone.
 */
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

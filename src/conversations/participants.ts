/*
 * Turns conversation ids, stored participant JSON and phone numbers into the names shown for them.
 * A conversation's own name wins; otherwise the parsed participants supply names, and a person
 * without one is shown by a formatted number. Global state is read only when the caller wants its
 * own line marked.
 */
import { getFullName } from '../formatting/contactNames';
import { formatPhoneNumber } from '../formatting/phoneNumbers';
import {
  asTransactionalNumber,
  formatTransactionalPhoneNumber,
  toWrittenNumber,
  type TransactionalNumber,
} from '../formatting/transactionalNumber';
import { translate } from '../i18n/translate';
import { getState } from '../state/access';
import { parseList } from './storedJson';
import type { TimelineId, TimelineParticipant } from './timelineTypes';

export const getParsedParticipants = (
  timeline?: { participants?: string | null } | null,
): TimelineParticipant[] => parseList(timeline?.participants);

/** What the id of a conversation tells of the people in it. */
export const participantsOf = (timelineId: TimelineId): TimelineParticipant[] =>
  timelineId.split(',').map((number) => ({ phoneNumber: asTransactionalNumber(number) }));

const getNationalNumber = ({ phoneNumber }: TimelineParticipant): string =>
  formatPhoneNumber(toWrittenNumber(phoneNumber), false) ?? '';

/**
 * Empty strings count as missing, so the result is a non-empty name or undefined, which lets
 * callers fall back with `??`.
 */
export const getSimpleDisplayName = (participant?: TimelineParticipant): string | undefined =>
  participant?.firstName || participant?.lastName || undefined;

export const getFullDisplayName = ({ firstName, lastName }: TimelineParticipant): string =>
  [firstName, lastName].filter(Boolean).join('  ');

/** What a conversation without a name of its own is called. */
export function getTimelineDisplayNameFromParticipants(
  participants: readonly TimelineParticipant[] = [],
): string {
  // A lone participant is shown by the full name, while a group lists short ones: first name Ann
  // and last name Lee, two people, give "Ann, Lee".
  if (participants.length === 1) return getFullName(participants[0]) || getNationalNumber(participants[0]);
  return participants.map((person) => getSimpleDisplayName(person) ?? getNationalNumber(person)).join(', ');
}

export const getTimelineDisplayName = (
  timeline?: { name?: string | null; participants?: string | null } | null,
): string => timeline?.name || getTimelineDisplayNameFromParticipants(getParsedParticipants(timeline));

/** The shortest name that tells a participant from the others. With `markOwn` the business line is "You". */
export function getDisplayNameForPhoneNumber(
  phoneNumber: TransactionalNumber | null | undefined,
  participants: readonly TimelineParticipant[],
  markOwn = false,
): string {
  const ownNumber = markOwn && formatTransactionalPhoneNumber(getState().session.phoneAccount?.phoneNumber);
  // Without the check for an own number, a missing one would equal a missing `phoneNumber` and be
  // called "You".
  if (ownNumber && ownNumber === phoneNumber) return translate('you');
  const participant = participants.find((person) => person.phoneNumber === phoneNumber);
  const name = getSimpleDisplayName(participant);
  if (!participant || !name) return getNationalNumber({ phoneNumber });
  // Entries with the same number are skipped, so nobody clashes with themselves. Two people called
  // Ann with different numbers both get their full names.
  const isShared = participants.some(
    (other) => other.phoneNumber !== phoneNumber && getSimpleDisplayName(other) === name,
  );
  return isShared ? getFullDisplayName(participant) : name;
}

/**
 * Sorting makes the id independent of the order in which people were picked: 1503… and 1206… give
 * "1206…,1503…" either way. The sort works on the mapped copy, so the caller's array keeps its
 * order.
 */
export const getTimelineIdFromParticipants = (participants: readonly TimelineParticipant[]): TimelineId =>
  asTransactionalNumber(
    participants
      .map(({ phoneNumber }) => phoneNumber)
      .sort()
      .join(','),
  );

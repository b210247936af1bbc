import { getFullName, type NamedContact } from '../formatting/contactNames';
import { formatPhoneNumber } from '../formatting/phoneNumbers';

/** Somebody in a conversation, as the conversation's row keeps them. */
export interface Participant extends NamedContact {
  phoneNumber?: string;
  contactId?: string | number | null;
}

export function getParsedParticipants(timeline?: { participants?: string | null } | null): Participant[] {
  const parsed: unknown = JSON.parse(timeline?.participants || '[]');
  return Array.isArray(parsed) ? parsed : [];
}

const numberOf = ({ phoneNumber }: Participant): string => formatPhoneNumber(phoneNumber, false) ?? '';

/** What a conversation without a name of its own is called. */
export function getTimelineDisplayNameFromParticipants(participants: readonly Participant[] = []): string {
  if (participants.length === 1) return getFullName(participants[0]) || numberOf(participants[0]);
  return participants.map((person) => person.firstName || person.lastName || numberOf(person)).join(', ');
}

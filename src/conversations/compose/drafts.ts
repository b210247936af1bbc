import type { Contact } from '../../database/models/Contact';
import { formatTransactionalPhoneNumber, type WrittenNumber } from '../../formatting/transactionalNumber';
import { dispatch, getState } from '../../state/access';
import { logError } from '../../utils/logError';
import { getMessageInput, updateMessageInput } from '../conversationScreensReducer';
import { getTimelineIdFromParticipants } from '../participants';
import { findTimeline } from '../timelineLookups';
import type { MessageInput, TimelineId, TimelineParticipant } from '../timelineTypes';

type Change = Partial<MessageInput>;

/** Changes the draft as it is now, so that a late result never brings back an older one. */
export function changeDraft(
  key: TimelineId | undefined,
  change: Change | ((draft: MessageInput) => Change),
): void {
  const draft = getMessageInput(getState(), key);
  dispatch(updateMessageInput(key, { ...draft, ...(typeof change === 'function' ? change(draft) : change) }));
}

export const hasAttachment = (draft?: Change): boolean => Boolean(draft?.file || draft?.mediaPreview);

export const isFilled = (draft: Change): boolean => Boolean(draft.body?.trim()) || hasAttachment(draft);

/** Puts a message back in front of what was typed since. An attachment that was chosen since stays. */
export const restoreDraft = (key: TimelineId | undefined, { body, file, mediaPreview }: Change): void =>
  changeDraft(key, (draft) => ({
    body: [body, draft.body].filter(Boolean).join('\n'),
    ...(!hasAttachment(draft) && { file, mediaPreview }),
  }));

/**
 * Puts a prepared text, such as that of an invoice, in the place of what was typed. The result takes it back, unless it
 * was changed or sent. Without a recipient, such as a text from another app, it goes only where it replaced another.
 */
export function offerText(key: TimelineId | undefined, text: string): () => void {
  const { body } = getMessageInput(getState(), key);
  changeDraft(key, { body: text });
  const offered = getMessageInput(getState(), key);
  return () => {
    if (getMessageInput(getState(), key) === offered && (key || body)) changeDraft(key, { body });
  };
}

export function moveDraft(from: TimelineId | undefined, to: TimelineId | undefined): void {
  const left = getMessageInput(getState(), from);
  if (!isFilled(left)) return;
  restoreDraft(to, left);
  changeDraft(from, { body: undefined, file: undefined, mediaPreview: undefined });
}

/** A text that was begun from a record waits under the number, which may have been corrected because of it. */
export async function moveWaitingText(
  former?: WrittenNumber | null,
  corrected?: WrittenNumber | null,
): Promise<void> {
  const [from, to] = [former, corrected].map(formatTransactionalPhoneNumber);
  try {
    if (to && from !== to && !(await findTimeline(from))) moveDraft(from, to);
  } catch (error) {
    logError('Unable to move a text to the corrected number', error);
  }
}

interface Address {
  /** The conversation that the draft belongs to; none for a new message. */
  timelineId?: TimelineId;
  participants: readonly TimelineParticipant[];
  contact?: Pick<Contact, 'contactId' | 'givenName' | 'familyName'> | null;
}

/** New messages share one draft, so nothing of an earlier address may survive in it. */
export const addressDraft = (
  { body, file, mediaPreview }: Change,
  { timelineId, participants, contact }: Address,
): MessageInput => ({
  body,
  file,
  mediaPreview,
  phoneNumber: timelineId ?? getTimelineIdFromParticipants(participants),
  participants: participants.map(({ contactId, firstName, lastName, phoneNumber }) => ({
    contactId: Number(contactId) || 0,
    firstName: firstName ?? undefined,
    lastName: lastName ?? undefined,
    phoneNumber,
  })),
  ...(contact && {
    contactId: contact.contactId ?? undefined,
    firstName: contact.givenName ?? undefined,
    lastName: contact.familyName ?? undefined,
  }),
});

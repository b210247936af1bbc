import type { TimelineElement } from '../database/models/TimelineElement';
import type { SelectedMedia } from '../device/MediaSelectionService';
import { asTransactionalNumber, type TransactionalNumber } from '../formatting/transactionalNumber';

/** The conversation's id: a transactional number, several of them joined by commas, or "support". */
export type TimelineId = TransactionalNumber;

/** The id of the conversation's row in the local database. */
export type LocalTimelineId = string & { readonly kind?: 'local row id' };

/** Names a conversation by its local id or, where only that is known, by its own. */
export interface TimelineRef {
  timeline_id?: LocalTimelineId;
  timelineId?: TimelineId;
}

export const SUPPORT = asTransactionalNumber('support');

export const isGroupId = (timelineId?: TimelineId): boolean => Boolean(timelineId?.includes(','));

type Time = string | number | null;

export interface TimelineParticipant {
  phoneNumber?: TransactionalNumber | null;
  /** The service's id of the contact; 0 when none is known. */
  contactId?: string | number | null;
  firstName?: string | null;
  lastName?: string | null;
  /** The local id of the contact that owns the number. */
  id?: string;
}

export interface MediaEntry {
  mediaSid?: string | null;
  mediaUrl?: string | null;
  contentType?: string | null;
  filename?: string | null;
  /** Only on a message that the service does not have yet. */
  base64ImageString?: string;
  ratio?: number;
}

/** A message, call or voicemail as the service returns it. One that is written locally has its columns at the top. */
export interface ElementRecord {
  id?: string | null;
  createTime?: Time;
  updateTime?: Time;
  data?: {
    kid?: string | null;
    mediaUrl?: string | null;
    mediaUrls?: MediaEntry[] | null;
    smartAction?: { score?: number | null } | null;
    [field: string]: unknown;
  } | null;
  [field: string]: unknown;
}

export type RemoteParticipant = Omit<TimelineParticipant, 'phoneNumber'> & { phoneNumber?: string | null };

/** A conversation as the service returns it. Its numbers are in transactional form already. */
export interface TimelineRecord {
  id?: string | null;
  deleted?: boolean | null;
  name?: string | null;
  updateTime?: Time;
  participants?: RemoteParticipant[] | null;
  lastElement?: ElementRecord | null;
  lastIncomingElement?: ElementRecord | null;
  elements?: ElementRecord[] | null;
  [field: string]: unknown;
}

/** A copy of an element's stored values. */
export type ElementRow = TimelineElement['_raw'];

export type SendStatus = 'pending' | 'sent' | 'error' | 'resending';

/** A chosen picture or video. Only its address is kept, since Android can't read back a large persisted store. */
export type MediaPreview = Partial<Omit<SelectedMedia, 'data'>> & { uri: string; thumbnail?: string };

export interface VCardAttachment {
  /** Base64 text. */
  data: string;
  filename: string;
  type: 'vcf';
  uri: string;
}

/** A draft, and the message that is sent from it. */
export interface MessageInput {
  phoneNumber: TimelineId;
  body?: string;
  file?: VCardAttachment;
  mediaPreview?: MediaPreview;
  /** The camera or the library is open for this draft. */
  isChoosingMedia?: boolean;
  participants?: TimelineParticipant[];
  contactId?: number | null;
  firstName?: string | null;
  lastName?: string | null;
}

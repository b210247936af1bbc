import type { MediaEntry } from './timelineTypes';

function parse(text?: string | null): unknown {
  try {
    return JSON.parse(text || 'null');
  } catch {
    return null;
  }
}

const isObject = (value: unknown): value is object => typeof value === 'object' && value !== null;

/** The entries of a JSON column; none if it is empty or unreadable. */
export function parseList<Entry extends object>(text?: string | null): Entry[] {
  const list = parse(text);
  return Array.isArray(list) ? (list.filter(isObject) as Entry[]) : [];
}

export const parseMedia = (mediaUrls?: string | null): MediaEntry[] => parseList(mediaUrls);

/** What a conversation's row keeps of its last element. */
export interface LastElement {
  id: string;
  type?: string;
  createTime?: string;
  outgoing?: boolean;
  phoneNumber?: string;
  message?: string | null;
  autoResponse?: boolean | null;
  deliveryErrorCode?: string | null;
  callType?: string | null;
  duration?: number | null;
}

export function parseElement(text?: string | null): LastElement | null {
  const element = parse(text);
  return isObject(element) && 'id' in element ? (element as LastElement) : null;
}

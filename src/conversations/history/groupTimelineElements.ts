import dayjs from 'dayjs';
import type { ElementRow } from '../timelineTypes';

export const UNREAD_LINE = 'unreadLine';

const GROUP_WITHIN_SECONDS = 60;

/** A copy of an element's row, or the unread line, which has only a type and a time. */
export type ChatElement = Partial<ElementRow> & { type: string; shouldAnimate?: boolean };

/** The bubbles over one footer, oldest first, with the fields of the newest. */
export interface TimelineElementGroup extends Pick<
  ChatElement,
  'outgoing' | 'createTime' | 'sendStatus' | 'timelineElementId' | 'type'
> {
  messages: ChatElement[];
}

export interface TimelineDaySection {
  key: string;
  /** The start of the local day. */
  day: string;
  /** Newest first. */
  data: TimelineElementGroup[];
}

/** Stable when the service's copy replaces a message that was sent from here. */
export const getElementKey = ({ kid, timelineElementId, type }: ChatElement): string =>
  kid || timelineElementId || type;

function insertUnreadLine(
  elements: readonly ChatElement[],
  readTime?: number | null,
): readonly ChatElement[] {
  if (!readTime) return elements;
  const lastRead = elements.findLastIndex(({ createTime }) => (createTime ?? 0) < readTime);
  const firstUnread = elements.findIndex(({ outgoing }, index) => index > lastRead && !outgoing);
  if (firstUnread < 0) return elements;
  return [
    ...elements.slice(0, firstUnread),
    { type: UNREAD_LINE, createTime: readTime },
    ...elements.slice(firstUnread),
  ];
}

const isSettled = ({ sendStatus, type }: ChatElement): boolean =>
  type !== UNREAD_LINE && (!sendStatus || sendStatus === 'sent');

const joins = (element: ChatElement, last: ChatElement): boolean =>
  element.phoneNumber === last.phoneNumber &&
  element.outgoing === last.outgoing &&
  Math.trunc(((element.createTime ?? 0) - (last.createTime ?? 0)) / 1000) <= GROUP_WITHIN_SECONDS &&
  isSettled(element) &&
  isSettled(last);

function groupMessages(elements: readonly ChatElement[]): ChatElement[][] {
  const groups: ChatElement[][] = [];
  elements.forEach((element, index) => {
    if (index > 0 && joins(element, elements[index - 1])) groups[groups.length - 1].push(element);
    else groups.push([element]);
  });
  return groups;
}

function mergeMessageGroup(messages: ChatElement[]): TimelineElementGroup {
  const { outgoing, createTime, sendStatus, timelineElementId, type } = messages[messages.length - 1];
  return { messages, outgoing, createTime, sendStatus, timelineElementId, type };
}

function groupByDay(groups: TimelineElementGroup[]): TimelineDaySection[] {
  const sections: TimelineDaySection[] = [];
  const keys = new Set<string>();
  for (const group of groups) {
    const day = dayjs(group.createTime ?? 0)
      .startOf('day')
      .toISOString()
      .replace('.000', '');
    const last = sections.at(-1);
    if (last?.day === day) last.data.push(group);
    else {
      // The unread line carries the read time, so a day can come twice.
      sections.push({ key: keys.has(day) ? `${day} ${group.type}` : day, day, data: [group] });
      keys.add(day);
    }
  }
  return sections;
}

/** Turns elements, oldest first, into the sections of a list that is drawn from the bottom up. */
export const groupTimelineElements = (
  elements: readonly ChatElement[],
  readTime?: number | null,
): TimelineDaySection[] =>
  groupByDay(groupMessages(insertUnreadLine(elements, readTime)).map(mergeMessageGroup))
    .map((section) => ({ ...section, data: section.data.reverse() }))
    .reverse();

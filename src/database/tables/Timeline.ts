/*
 * Declares timelines, which carry their latest elements and participants as JSON text beside the
 * counts and times, so these can be read without the table of timeline elements.
 */
import { defineTable, flag, indexed, number, required, text, time, transactional } from '../columns';

export const TIMELINE_TABLE_NAME = 'Timelines';

export const TimelineSchema = defineTable(TIMELINE_TABLE_NAME, {
  timelineId: indexed(required(transactional)),
  channel: text,
  createTime: time,
  lastElementAutoReplied: flag,
  // JSON texts, like `lastIncomingElement` and `participants`.
  lastElement: text,
  lastElementCreateTime: time,
  lastIncomingElement: text,
  name: text,
  participants: text,
  readTime: time,
  searchableString: text,
  starredCount: number,
  unreadCount: number,
  updateTime: time,
});

/*
 * Declares timeline elements of various types in one table: `type` is required, while the call,
 * message, voicemail, transcription and delivery columns are not. The indexed `timeline_id` ties
 * an element to its timeline, beside the element's own indexed id.
 */
import { defineTable, flag, indexed, number, required, text, time, transactional } from '../columns';

export const TIMELINE_ELEMENT_TABLE_NAME = 'TimelineElements';

export const TimelineElementSchema = defineTable(TIMELINE_ELEMENT_TABLE_NAME, {
  timelineElementId: indexed(required(text)),
  timeline_id: indexed(required(text)),
  createTime: time,
  outgoing: flag,
  starred: flag,
  updateTime: time,
  type: required(text),
  callType: text,
  duration: number,
  kid: text,
  location: text,
  autoResponse: flag,
  // JSON text.
  mediaUrls: text,
  message: text,
  voicemailUrl: text,
  transcription: text,
  transcriptionConfidence: number,
  snoozeActive: flag,
  phoneNumber: transactional,
  sendStatus: text,
  smartActionScore: number,
  errorStatusCode: number,
  deliveryErrorCode: text,
  deliveryStatus: text,
});

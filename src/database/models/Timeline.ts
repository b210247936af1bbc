/*
 * A timeline whose elements are the TimelineElements rows that carry its id.
 */
import { recordModel } from '../recordModel';
import { TimelineSchema } from '../tables/Timeline';

export class Timeline extends recordModel(TimelineSchema, {
  hasMany: { TimelineElements: 'timeline_id' },
  children: { elements: 'TimelineElements' },
}) {}

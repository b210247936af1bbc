/*
 * One element of a timeline, which it names in its timeline_id column.
 */
import { recordModel } from '../recordModel';
import { TimelineElementSchema } from '../tables/TimelineElement';

export class TimelineElement extends recordModel(TimelineElementSchema, {
  belongsTo: { Timelines: 'timeline_id' },
  relations: { timeline: 'Timelines' },
}) {}

/*
 * Plain record of its table, declared without associations, relations or aliases.
 */
import { recordModel } from '../recordModel';
import { PerfEventSchema } from '../tables/PerfEvent';

export class PerfEvent extends recordModel(PerfEventSchema) {}

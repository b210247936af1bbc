/*
 * Blocked number records, built from their schema without any relations.
 */
import { recordModel } from '../recordModel';
import { BlockedNumberSchema } from '../tables/BlockedNumber';

export class BlockedNumber extends recordModel(BlockedNumberSchema) {}

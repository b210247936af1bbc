/*
 * Bill records with the schema's columns and no declared relations.
 */
import { recordModel } from '../recordModel';
import { BillSchema } from '../tables/Bill';

export class Bill extends recordModel(BillSchema) {}

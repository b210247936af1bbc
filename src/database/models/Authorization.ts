/*
 * Authorization records with the schema's columns and no declared relations.
 */
import { recordModel } from '../recordModel';
import { AuthorizationSchema } from '../tables/Authorization';

export class Authorization extends recordModel(AuthorizationSchema) {}

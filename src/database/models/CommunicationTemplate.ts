/*
 * Communication template records, built from their schema without any relations.
 */
import { recordModel } from '../recordModel';
import { CommunicationTemplateSchema } from '../tables/CommunicationTemplate';

export class CommunicationTemplate extends recordModel(CommunicationTemplateSchema) {}

import { requireField } from '../api/requireField';
import { VTGraphQL } from '../api/VTGraphQL';
import { mergePage } from '../database/mergePage';
import type { Merge } from '../database/merges';
import { batchDeleteRecord, primitivesOf } from '../database/recordHelpers';
import { COMMUNICATION_TEMPLATE_TABLE_NAME } from '../database/tables/CommunicationTemplate';
import type { Schema } from '../generated/operations.generated';
import type { TemplateInput } from './CommunicationTemplateActions';
import { deleteTemplateMutation, saveTemplateMutation, templatesQuery } from './templates.graphql';

const tableName = COMMUNICATION_TEMPLATE_TABLE_NAME;

const templatesMerge: Merge<Schema['CommunicationTemplate'], 'CommunicationTemplates'> = {
  tableName,
  idField: 'templateId',
  keyOf: ({ id }) => id,
  values: (template) => ({
    ...primitivesOf(template, [
      'mediaType',
      'templateKind',
      'title',
      'subject',
      'content',
      'updatedOn',
      'createdOn',
    ]),
    templateId: template.id,
  }),
};

/** Mirrors the service's list: templates that it lacks are removed. */
export async function getTemplates(): Promise<void> {
  const answer = await VTGraphQL.query({ query: templatesQuery, fetchPolicy: 'no-cache' });
  await mergePage(templatesMerge, requireField({ data: requireField(answer, 'getTemplates') }, 'templates'), {
    missing: 'destroy',
  });
}

export async function createOrUpdateTemplate(template: TemplateInput): Promise<void> {
  const answer = await VTGraphQL.mutate({ mutation: saveTemplateMutation, variables: { template } });
  await mergePage(templatesMerge, [requireField(answer, 'createOrUpdateTemplate')]);
}

export async function deleteTemplate(id: string): Promise<void> {
  const answer = await VTGraphQL.mutate({ mutation: deleteTemplateMutation, variables: { id } });
  await batchDeleteRecord({
    action: true,
    id: requireField(answer, 'deleteTemplate'),
    idField: 'templateId',
    tableName,
  });
}

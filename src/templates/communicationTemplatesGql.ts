/*
 * Reads and changes templates through GraphQL and merges the answers into the local table, which
 * the manager's list observes. A template with an `id` is first compared with the service's
 * current version, while one without goes through `createOnce`. The request comes first and the
 * table is written after it, so a rejected request leaves the stored rows as they were.
 */
import { createOnce } from '../api/createOnce';
import { requireField } from '../api/requireField';
import { VTGraphQL } from '../api/VTGraphQL';
import { mergePage } from '../database/mergePage';
import type { Merge } from '../database/merges';
import { batchDeleteRecord, primitivesOf } from '../database/recordHelpers';
import { selectColumn } from '../database/selectRows';
import { COMMUNICATION_TEMPLATE_TABLE_NAME } from '../database/tables/CommunicationTemplate';
import type { Schema } from '../generated/operations.generated';
import { changedValues } from '../utils/changedValues';
import { pick } from '../utils/objects';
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

async function requestTemplates() {
  const response = await VTGraphQL.query({ query: templatesQuery, fetchPolicy: 'no-cache' });
  return requireField({ data: requireField(response, 'getTemplates') }, 'templates');
}

/** Mirrors the service's list: templates that it lacks are removed. */
export const getTemplates = async (): Promise<void> =>
  void (await mergePage(templatesMerge, await requestTemplates(), { missing: 'destroy' }));

async function sendTemplate(template: TemplateInput) {
  const response = await VTGraphQL.mutate({ mutation: saveTemplateMutation, variables: { template } });
  return requireField(response, 'createOrUpdateTemplate');
}

/**
 * The key holds the whole input, so the same text sent again gets the same key; `JSON.stringify`
 * drops an undefined `id`. When `createOnce` hands over an `arrived` record, that one is used and
 * no mutation is sent.
 */
const createTemplate = (template: TemplateInput) =>
  createOnce<Schema['CommunicationTemplate']>({
    key: JSON.stringify(template),
    readKnown: () => selectColumn(tableName, 'templateId'),
    create: async (arrived) => arrived ?? sendTemplate(template),
    // `content` is not compared: media type and title decide among the templates that `isNew`
    // accepts.
    find: async (isNew) =>
      (await requestTemplates()).find(
        ({ id, createdOn, mediaType, title }) =>
          isNew(createdOn, id) && mediaType === template.mediaType && title === template.title,
      ),
  });

const EDITED_FIELDS = ['title', 'subject', 'content'] as const;

/** Changes only what the user has changed since `opened`. A template that was deleted meanwhile is created again. */
async function changeTemplate(template: TemplateInput, opened: TemplateInput) {
  const stored = (await requestTemplates()).find(({ id }) => id === template.id);
  if (!stored) return createTemplate({ ...template, id: undefined });
  const changes = changedValues([opened, template].map((version) => pick(version, EDITED_FIELDS)));
  // The spread order matters: stored values replace the typed ones, then the user's changes go on
  // top. If the user turned title A into B while the stored content went from X to Y, then B and Y
  // are sent.
  return sendTemplate({ ...template, ...pick(stored, EDITED_FIELDS), ...changes });
}

export async function createOrUpdateTemplate(
  template: TemplateInput,
  opened: TemplateInput = {},
): Promise<void> {
  const saved = await (template.id ? changeTemplate(template, opened) : createTemplate(template));
  // No `missing: 'destroy'` here: the page holds a single template, and the others would be
  // removed.
  await mergePage(templatesMerge, [saved]);
}

export async function deleteTemplate(id: string): Promise<void> {
  const response = await VTGraphQL.mutate({ mutation: deleteTemplateMutation, variables: { id } });
  await batchDeleteRecord({
    action: true,
    id: requireField(response, 'deleteTemplate'),
    idField: 'templateId',
    tableName,
  });
}

import { mergePage } from '../../database/mergePage';
import type { Merge } from '../../database/merges';
import {
  batchDeleteRecord,
  batchDeleteRecords,
  getFirstRecord,
  getRecords,
  primitivesOf,
  type Id,
} from '../../database/recordHelpers';
import { CUSTOM_FIELD_TABLE_NAME } from '../../database/tables/CustomField';
import { logError } from '../../utils/logError';
import type { CustomFieldEntry } from '../contactEntries';

const tableName = CUSTOM_FIELD_TABLE_NAME;

/** An empty list is what fields without options have; it doesn't clear stored options. */
function optionsOf({ values }: CustomFieldEntry): string | undefined {
  if (Array.isArray(values)) return values.length > 0 ? values.join(',') : undefined;
  return values ?? undefined;
}

export const customFieldsMerge: Merge<CustomFieldEntry, 'CustomFields'> = {
  tableName,
  idField: 'customFieldId',
  keyOf: ({ customFieldId }) => customFieldId,
  values: (field) => ({
    ...primitivesOf(field, ['customFieldId', 'name', 'type']),
    values: optionsOf(field),
    fid: typeof field.id === 'number' ? field.id : undefined,
  }),
};

/** Merges the account's definitions into the table. Never rejects: they are fetched again with the contacts. */
export async function createOrUpdateCustomFields(customFields: CustomFieldEntry[]): Promise<void> {
  try {
    await mergePage(customFieldsMerge, customFields);
  } catch (error) {
    logError('createOrUpdateCustomFields', error);
  }
}

export const getCustomFields = () => getRecords({ tableName });

/** The first row whose column equals the id, or null; without a column the row of that local id, which must exist. */
export const getCustomFieldById = (request: { id: Id; idField?: string | null }) =>
  getFirstRecord({ ...request, tableName });

type Removal = { idField?: string; action?: boolean };

/** Deletes at once when `action` is set; otherwise returns prepared changes for the caller's batch. */
export const deleteCustomField = (request: Removal & { id: Id }) =>
  batchDeleteRecord({ ...request, tableName });
export const deleteCustomFields = (request: Removal & { ids: Id[] }) =>
  batchDeleteRecords({ ...request, tableName });

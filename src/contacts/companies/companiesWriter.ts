import { mergePage } from '../../database/mergePage';
import type { Merge } from '../../database/merges';
import {
  batchDeleteRecord,
  getFirstRecord,
  getRecords,
  getRecordsById,
  type Id,
} from '../../database/recordHelpers';
import { COMPANY_TABLE_NAME } from '../../database/tables/Company';
import { logError } from '../../utils/logError';
import type { CompanyEntry } from '../contactEntries';

const tableName = COMPANY_TABLE_NAME;

export const companiesMerge: Merge<CompanyEntry, 'Companies'> = {
  tableName,
  idField: 'companyId',
  keyOf: ({ companyId, id }) => companyId || id,
  values: ({ companyId, id, companyName }) => ({
    companyId: companyId || (typeof id === 'number' ? id : undefined),
    companyName,
  }),
};

/** Merges companies from the service into the table and gives their local ids. Never rejects. */
export async function createOrUpdateCompanies(companies: CompanyEntry[]): Promise<string[]> {
  try {
    return [...(await mergePage(companiesMerge, companies)).values()];
  } catch (error) {
    logError('createOrUpdateCompanies', error);
    return [];
  }
}

export const getCompanies = () => getRecords({ tableName });

/** The first row whose column equals the id, or null; without a column the row of that local id, which must exist. */
export const getCompanyById = (request: { id: Id; idField?: string | null }) =>
  getFirstRecord({ ...request, tableName });

export const getCompanyByCompanyName = async (companyName: string) =>
  getRecordsById({ id: companyName, idField: 'companyName', tableName }).fetch();

/** Deletes at once when `action` is set; otherwise returns prepared changes for the caller's batch. */
export const deleteCompany = (request: { id: Id; idField?: string; action?: boolean }) =>
  batchDeleteRecord({ ...request, tableName });

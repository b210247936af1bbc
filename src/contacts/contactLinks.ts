/*
 * Reads the link rows that join contacts to companies and to custom fields, either a whole table
 * or the rows of one contact.
 */
import { getRecords, getRecordsById } from '../database/recordHelpers';

type Owner = { localContactId: string };

/**
 * The owner is matched by its local id, not the service's id.
 */
const readOf =
  <Name extends 'ContactCompany' | 'ContactCustomFields'>(tableName: Name) =>
  async ({ localContactId }: Owner) =>
    getRecordsById({ id: localContactId, idField: 'contact_id', tableName }).fetch();

export const getAllContactCompanyRelations = async () => getRecords({ tableName: 'ContactCompany' }).fetch();
export const getContactCompanyRelation = readOf('ContactCompany');
export const getAllContactCustomFieldRelations = async () =>
  getRecords({ tableName: 'ContactCustomFields' }).fetch();
export const getContactCustomFieldRelation = readOf('ContactCustomFields');

/*
 * Reads child rows of contacts from the local tables, either a whole table or the rows of one
 * parent. Two helpers build most of the readers from a table name, and each call runs a new query.
 * Those readers let a failure reach the caller; the lookup by a chosen column logs it and gives an
 * empty list.
 */
import type { PhoneNumber } from '../database/models/PhoneNumber';
import { getRecords, getRecordsById } from '../database/recordHelpers';
import type { TableName } from '../database/recordTypes';
import { logError } from '../utils/logError';

const readAll =
  <Name extends TableName>(tableName: Name) =>
  async () =>
    getRecords({ tableName }).fetch();

/** By the local id of a contact of the account or of the phone. */
const readOf =
  <Name extends TableName>(tableName: Name) =>
  async (parentId: string) =>
    getRecordsById({ id: parentId, idField: 'contact_id', tableName }).fetch();

export const getAddresses = readAll('Addresses');
export const getAddressesForContact = readOf('Addresses');
export const getEmailAddresses = readAll('EmailAddresses');
export const getEmailAddressesByContactId = readOf('EmailAddresses');
export const getPhoneNumbers = readAll('PhoneNumbers');
export const getPhoneNumbersForContact = readOf('PhoneNumbers');

export async function getPhoneNumbersById(request: {
  id: string;
  idField?: string | null;
}): Promise<PhoneNumber[]> {
  try {
    // Without `await` a failed read would reject outside the `try` block and skip the `catch`.
    return await getRecordsById({ ...request, tableName: 'PhoneNumbers' });
  } catch (error) {
    logError('getPhoneNumbersById', error);
    return [];
  }
}

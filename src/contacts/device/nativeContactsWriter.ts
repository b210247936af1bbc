/*
 * Writes contacts of the phone's address book into the mirror table and reads them back. The merge
 * description tells mergePage how to identify a contact, which values to store and which child
 * rows belong to it. getNativeContacts then fetches from the same table.
 */
import { mergePage } from '../../database/mergePage';
import type { Merge } from '../../database/merges';
import { getRecords, primitivesOf } from '../../database/recordHelpers';
import { NATIVE_CONTACT_TABLE_NAME } from '../../database/tables/NativeContact';
import { logError } from '../../utils/logError';
import { sharedChildren } from '../contactChildren';
import { getSortingName } from '../getSortingName';
import type { MirroredContact } from './deviceContactTransforms';

const tableName = NATIVE_CONTACT_TABLE_NAME;

const COLUMNS = ['familyName', 'givenName', 'jobTitle', 'middleName', 'company'] as const;

const nativeContactsMerge: Merge<MirroredContact, 'NativeContacts'> = {
  tableName,
  idField: 'nativeContactId',
  // transformNativeContacts sets only id, so a contact with recordID 'a' gets the key 'a'. A new
  // row stores the same value as its nativeContactId, so the two expressions must stay alike.
  keyOf: ({ nativeContactId, id }) => nativeContactId || id,
  values: (contact, stored) => ({
    ...primitivesOf(contact, COLUMNS),
    nativeContactId: stored ? undefined : contact.nativeContactId || contact.id,
    sortingName: getSortingName(contact) || contact.sortingName,
    emailAddressCount: contact.emailAddresses?.length ?? 0,
    phoneNumberCount: contact.phoneNumbers?.length ?? 0,
  }),
  children: sharedChildren,
};

/** Brings the copy of the phone's address book up to date. Never rejects: the next visit of the list tries again. */
export async function createOrUpdateNativeContacts(contacts: MirroredContact[]): Promise<void> {
  try {
    await mergePage(nativeContactsMerge, contacts);
  } catch (error) {
    logError('createOrUpdateNativeContacts', error);
  }
}

export const getNativeContacts = async () => getRecords({ tableName }).fetch();

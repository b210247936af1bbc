import { findRecord } from '../../database/recordHelpers';
import type { ContactEntry } from '../contactEntries';
import { transformRecordNativeContactToPojo } from '../device/deviceContactTransforms';
import { reportSaveFailure } from '../saveContacts';
import type { PickedContact } from './pickerQueries';

/** A row of the address book's copy as a new contact. If it can't be read, the user is told and gets none. */
export async function convertNativeContact({ id }: PickedContact): Promise<ContactEntry | undefined> {
  try {
    return await transformRecordNativeContactToPojo(
      await findRecord({ id: String(id), tableName: 'NativeContacts' }),
    );
  } catch (error) {
    reportSaveFailure(error);
    return undefined;
  }
}

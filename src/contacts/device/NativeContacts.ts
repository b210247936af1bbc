import * as host from '../../host/deviceContacts';
import type { DeviceContact } from '../../host/deviceContactTypes';
import { logError } from '../../utils/logError';
import { transformNativeContacts } from './deviceContactTransforms';
import { createOrUpdateNativeContacts } from './nativeContactsWriter';

/** Read in batches, so that thousands of contacts don't block the screen. */
const COPIED_AT_ONCE = 200;

/** Address-book errors are logged, not thrown. */
async function guarded<T>(work: () => Promise<T>, failure: string, otherwise: T): Promise<T> {
  try {
    return await work();
  } catch (error) {
    logError(failure, error);
    return otherwise;
  }
}

const withContact =
  (work: (contact: DeviceContact) => Promise<void>, failure: string) =>
  async (contact?: DeviceContact | null): Promise<void> => {
    if (contact) await guarded(() => work(contact), failure, undefined);
  };

/** The device's address book. Callers must check the permission first. */
export const NativeContacts = {
  addContact: withContact(host.addDeviceContact, 'Failed to add native contact'),
  deleteContact: withContact(host.deleteDeviceContact, 'Failed to delete native contact'),
  openDeviceContact: withContact(host.openDeviceContact, 'Failed to open device contact'),
  updateContact: withContact(host.updateDeviceContact, 'Failed to update native contact'),

  getContacts: () => guarded(host.getDeviceContacts, 'Failed to get native contacts', []),

  getContactsByPhoneNumber: async (phoneNumber?: string | null): Promise<DeviceContact[]> =>
    phoneNumber
      ? guarded(
          () => host.getDeviceContactsByNumber(phoneNumber),
          'Failed to get native contacts by phone number',
          [],
        )
      : [],

  /** Copies the address book into the local database, where the lists search it. */
  syncNativeContacts: () =>
    guarded(
      async () => {
        const contacts = await NativeContacts.getContacts();
        for (let start = 0; start < contacts.length; start += COPIED_AT_ONCE) {
          const part = contacts.slice(start, start + COPIED_AT_ONCE);
          await createOrUpdateNativeContacts(transformNativeContacts(part));
        }
      },
      'Failed to sync native contacts',
      undefined,
    ),
};

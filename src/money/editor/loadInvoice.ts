import { getContactById } from '../../contacts/contactsWriter';
import type { Contact } from '../../database/models/Contact';
import { getInvoiceById as fetchInvoice } from '../invoicesApi';
import type { RemoteInvoice } from '../moneyTypes';
import { getInvoiceById } from '../moneyWriter';

type Id = string | number | null | undefined;

export interface LoadedInvoice {
  contact: Contact | null;
  /** Null for a new invoice. */
  stored: RemoteInvoice | null;
}

export const toServiceId = (id: Id): number | null => (/^\d+$/.test(String(id)) ? Number(id) : null);

/** Tries the id as a local one, then as the service's. */
async function findContact(id: Id): Promise<Contact | null> {
  const local = typeof id === 'string' ? await getContactById({ id, idField: 'id' }) : null;
  return local ?? getContactById({ id: toServiceId(id), idField: 'contactId' });
}

/** An invoice is fetched, since the phone's copy may lack what was changed at the service meanwhile. */
export async function loadInvoice(contactId: Id, invoiceId: Id): Promise<LoadedInvoice> {
  const contact = await findContact(contactId);
  const invoice = await getInvoiceById({
    id: invoiceId,
    idField: typeof invoiceId === 'number' ? 'invoiceId' : 'id',
  });
  return { contact, stored: invoice && (await fetchInvoice(invoice.invoiceId)) };
}

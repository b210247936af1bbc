import { getContactById } from '../../contacts/contactsWriter';
import type { Contact } from '../../database/models/Contact';
import type { Invoice } from '../../database/models/Invoice';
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

async function readStored(invoice: Invoice): Promise<RemoteInvoice> {
  const rows = await invoice.items.fetch();
  // A notification stores an invoice without its lines. Saving that copy would remove them.
  if (rows.length === 0) return fetchInvoice(invoice.invoiceId);
  const items = await Promise.all(
    rows.map(async (row) => ({
      ...row._raw,
      id: row.moneyItemId,
      product: row.productId ? { id: row.productId } : null,
      orderItemTaxes: (await row.taxes.fetch()).map(({ _raw }) => ({
        ..._raw,
        id: _raw.taxIdFromCore ?? undefined,
      })),
    })),
  );
  return { ...invoice._raw, id: invoice.invoiceId, items };
}

/** Read once: a later fetch must not replace what the user is editing. */
export async function loadInvoice(contactId: Id, invoiceId: Id): Promise<LoadedInvoice> {
  const contact = await findContact(contactId);
  const invoice = await getInvoiceById({
    id: invoiceId,
    idField: typeof invoiceId === 'number' ? 'invoiceId' : 'id',
  });
  return { contact, stored: invoice && (await readStored(invoice)) };
}

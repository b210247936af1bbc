import type { Contact } from '../src/database/models/Contact.ts';
import type { Invoice } from '../src/database/models/Invoice.ts';
import { Modals, RouteNames } from '../src/navigation/routes.ts';
import type { Phone } from './harness/Phone.ts';
import { OWN_TEST, type RouteParams } from './harness/routeParams.ts';

/** The sample contact with invoices and quotes in every status. */
export const billedContact = (phone: Phone) =>
  phone.record<Contact>('Contacts', ({ contactId }) => contactId === 1001);

export async function storedInvoice(phone: Phone, id = 2043) {
  const contact = await billedContact(phone);
  phone.store.dispatch({ type: 'FETCH_INVOICE_BY_ID', id });
  const invoice = await phone.record<Invoice>('Invoices', ({ invoiceId }) => invoiceId === id);
  return { type: 'invoice', moneyId: invoice.id, invoiceId: invoice.id, contactId: contact.id };
}

export const routeParams: RouteParams = {
  [RouteNames.CONTACT_MONEY]: async (phone) => ({ contactId: (await billedContact(phone)).id }),
  [RouteNames.CONTACT_MONEY_DETAIL]: storedInvoice,
  [Modals.EDIT_MONEY]: storedInvoice,
  [Modals.EDIT_MONEY_ITEM]: OWN_TEST,
  [Modals.EDIT_MONEY_ITEM_PRESENTATION]: () => ({ isNewProduct: true }),
  [Modals.MONEY_PREVIEW]: OWN_TEST,
  [Modals.PAYMENT_PREVIEW_SHARE]: OWN_TEST,
};

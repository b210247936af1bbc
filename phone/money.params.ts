/*
 * Supplies parameters for the money screens from rows in the app's database. storedInvoice waits
 * for the contact through billedContact, has the app fetch an invoice, and waits again until it is
 * stored. A screen opened with the result therefore finds its data in place.
 */
import { Modals, RouteNames } from '../src/navigation/routes.ts';
import { OWN_TEST, type RouteParams, type RunningApp } from './harness/routeWalk.ts';

/** The sample contact with invoices and quotes in every status. */
export const billedContact = (app: RunningApp) => app.row('Contacts', ({ contactId }) => contactId === 1001);

export async function storedInvoice(app: RunningApp, id = 2043) {
  const contact = await billedContact(app);
  await app.dispatch({ type: 'FETCH_INVOICE_BY_ID', id });
  const invoice = await app.row('Invoices', ({ invoiceId }) => invoiceId === id);
  // The service's number, such as 2043, only serves to find the row. The screen gets the row's own
  // id.
  return { type: 'invoice', moneyId: invoice.id, invoiceId: invoice.id, contactId: contact.id };
}

export const routeParams: RouteParams = {
  [RouteNames.CONTACT_MONEY]: async (app) => ({ contactId: (await billedContact(app)).id }),
  [RouteNames.CONTACT_MONEY_DETAIL]: storedInvoice,
  [Modals.EDIT_MONEY]: async (app) => {
    // At the first visit an explainer would take the editor's place.
    await app.dispatch({ type: 'APP_PAYMENTS_FTU' });
    return storedInvoice(app);
  },
  [Modals.EDIT_MONEY_ITEM]: OWN_TEST,
  [Modals.EDIT_MONEY_ITEM_PRESENTATION]: () => ({ isNewProduct: true }),
  [Modals.MONEY_PREVIEW]: OWN_TEST,
  [Modals.PAYMENT_PREVIEW_SHARE]: OWN_TEST,
};

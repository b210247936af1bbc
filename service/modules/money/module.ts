/*
 * Ties invoices and quotes to the rest of the service: it seeds them, sums them up for a contact's
 * activity, and serves an invoice as a web page. Things a customer does, such as opening that
 * page, paying, or accepting a quote, update the record and then push the news to the account's
 * devices. Payments go through `settle`, which returns a new invoice to put back in the map, while
 * views and quote answers change the stored record in place.
 */
import type { Schema } from '../../../src/generated/operations.generated.ts';
import { escapeHtml } from '../../../src/utils/escapeHtml.ts';
import type { Context } from '../../context.ts';
import { HttpError, sendHtml } from '../../http.ts';
import type { ServiceModule } from '../../serviceModule.ts';
import { nameOf, sendPush } from '../devices/pushes.ts';
import type { AccountData } from '../../state.ts';
import { settle } from './billing.ts';
import { INVOICE_PAGE, moneyOperations, ofContact } from './operations.ts';
import { makeMoney } from './sampleMoney.ts';

declare module '../../state.ts' {
  interface AccountData {
    taxes: Schema['Tax'][];
    products: Schema['Product'][];
    /**
     * Keyed by numeric id, so ids that arrive as text from a path or a form go through `Number`
     * first.
     */
    invoices: Map<number, Schema['Invoice']>;
    quotes: Map<number, Schema['Quote']>;
    lastInvoiceId: number;
  }
}

/**
 * Counts a missing amount as 0 and a missing currency as US dollars: 1234.5 gives `$1,234.50`, or
 * `€1,234.50` once the currency is EUR.
 */
const formatAmount = (amount: number | null | undefined, { details }: AccountData): string =>
  (amount ?? 0).toLocaleString('en-US', { style: 'currency', currency: details.appCurrencyCode ?? 'USD' });

/**
 * Item and account names are escaped because they go straight into HTML, where a `<` in a name
 * would otherwise start a tag.
 */
function renderInvoice({ id, items, totalDue }: Schema['Invoice'], account: AccountData): string {
  const lines = (items ?? []).map(
    ({ name, quantity, price }) =>
      `<li>${escapeHtml(name ?? '')}: ${quantity} x ${formatAmount(price, account)}</li>`,
  );
  return `<!doctype html><meta name="viewport" content="width=device-width"><title>Invoice #${id}</title>
<h1>${escapeHtml(account.account.name ?? '')}: Invoice #${id}</h1><ul>${lines.join('')}</ul>
<p>Total due: ${formatAmount(totalDue, account)}</p>`;
}

/**
 * Just what `sendPush` needs, because the invoice page's route has no full `Context` and builds
 * this pair itself.
 */
type Sender = Pick<Context, 'account' | 'state'>;

function tellOfInvoice(
  sender: Sender,
  type: 'invoiceViewed' | 'invoicePaid',
  invoice: Schema['Invoice'],
): void {
  // Picks a few fields, so the push carries neither items nor payments.
  const { id, contactId, dueDate, total, totalDue } = invoice;
  const title = `Invoice #${id} was ${type === 'invoicePaid' ? 'paid' : 'viewed'}`;
  const body = nameOf(sender.account().contacts.get(contactId ?? 0));
  sendPush(sender, type, { id, contactId, dueDate, total, totalDue }, { title, body });
}

/**
 * An amount that isn't a number, such as `all`, becomes NaN and falls back to everything still
 * due; so do an empty amount and 0. With 60.00 due, `25` leaves 35.00 and sends no push, while
 * `all` leaves 0.00 and sends one.
 */
function payInvoice({ invoice: id, amount }: Record<string, string>, { account, state }: Context): string {
  const invoice = account().invoices.get(Number(id));
  if (!invoice) return 'There is no such invoice.';
  const payDate = new Date().toISOString();
  const payment = {
    id: (state.lastId += 1),
    amount: Number(amount) || invoice.totalDue,
    payStatus: 'PAID',
    payDate,
  };
  const paid = settle({ ...invoice, payments: [...(invoice.payments ?? []), payment], lastUpdated: payDate });
  // `settle` doesn't touch the stored invoice, so without this line the payment would be lost.
  account().invoices.set(paid.id, paid);
  if (!paid.totalDue) tellOfInvoice({ account, state }, 'invoicePaid', paid);
  return `${formatAmount(paid.totalDue, account())} is still due.`;
}

/**
 * Takes the status first and returns the event's handler, so viewing and accepting share one body.
 * On success it returns nothing; text comes back only when the quote isn't found.
 */
const answerQuote =
  (status: 'VIEWED' | 'ACCEPTED') =>
  (values: Record<string, string>, context: Context): string | void => {
    const { contacts, quotes } = context.account();
    const quote = quotes.get(Number(values.quote));
    if (!quote) return 'There is no such quote.';
    // Changes the quote held in the map, so it needs no `set` afterwards.
    Object.assign(quote, { status, lastUpdated: new Date().toISOString() });
    const { id, contactId, quoteDate: sentDate, total } = quote;
    const shown = {
      title: `Quote #${id} was ${status.toLowerCase()}`,
      body: nameOf(contacts.get(contactId ?? 0)),
    };
    sendPush(
      context,
      status === 'VIEWED' ? 'quoteViewed' : 'quoteAccepted',
      { id, contactId, sentDate, total },
      shown,
    );
  };

export const moneyModule: ServiceModule = {
  operations: moneyOperations,
  // The samples are built from the account's contacts, which must be there by now. The invoice
  // counter starts at the highest sample id.
  seed: ({ contacts }, { now }) => {
    const money = makeMoney([...contacts.values()], now);
    return { ...money, lastInvoiceId: Math.max(...money.invoices.keys()) };
  },
  // Sorts invoices and quotes together by last update, newest first, and shows just the first;
  // `completed` counts them all. Comparing dates as text works because ISO timestamps sort in time
  // order.
  activity: ({ id }, { account }) => {
    const records = [
      ...ofContact(account().invoices, id).map((invoice) => ({ ...invoice, kind: 'Invoice' })),
      ...ofContact(account().quotes, id).map((quote) => ({ ...quote, kind: 'Quote' })),
    ].sort((a, b) => String(b.lastUpdated).localeCompare(String(a.lastUpdated)));
    return records.slice(0, 1).map(({ kind, id: number, total, status, lastUpdated }) => ({
      type: 'MONEY',
      body: `${formatAmount(total, account())}, ${kind} #${number}`,
      completed: records.length,
      metadata: 'Updated',
      referenceTime: lastUpdated,
      status,
    }));
  },
  routes: (state) => ({
    [`GET ${INVOICE_PAGE}`]: ({ url, response }) => {
      // The rest of the path is the account's key and the invoice id, so `abc/2044` finds invoice
      // 2044 of account `abc`. An unknown account and an unknown invoice get the same 404.
      const [appId, id] = url.pathname.slice(INVOICE_PAGE.length).split('/');
      const account = state.accounts.get(appId);
      const invoice = account?.invoices.get(Number(id));
      if (!account || !invoice) throw new HttpError(404, 'No such invoice');
      // Only the first visit to a sent invoice changes its status and sends a push. Later visits
      // find `VIEWED`, and a paid invoice stays `PAID`.
      if (invoice.status === 'SENT') {
        invoice.status = 'VIEWED';
        tellOfInvoice({ account: () => account, state }, 'invoiceViewed', invoice);
      }
      sendHtml(response, 200, renderInvoice(invoice, account));
    },
  }),
  outside: {
    'A customer pays an invoice': { fields: { invoice: '2044', amount: 'all' }, run: payInvoice },
    'A customer views a quote': { fields: { quote: '313' }, run: answerQuote('VIEWED') },
    'A customer accepts a quote': { fields: { quote: '313' }, run: answerQuote('ACCEPTED') },
    'The account changes its currency': {
      fields: { currency: 'EUR' },
      run: ({ currency }, { account }) => {
        // `formatAmount` hands the code to `toLocaleString`, which throws on a malformed one, so
        // the form is checked before it is stored.
        if (!/^[A-Z]{3}$/.test(currency)) return 'A currency has three capital letters.';
        account().details.appCurrencyCode = currency;
        return 'The app shows it after the next sign-in.';
      },
    },
  },
};

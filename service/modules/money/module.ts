import type { Schema } from '../../../src/generated/operations.generated.ts';
import { escapeHtml } from '../../../src/utils/escapeHtml.ts';
import type { Context } from '../../context.ts';
import { HttpError, sendHtml } from '../../http.ts';
import type { ServiceModule } from '../../serviceModule.ts';
import type { AccountData } from '../../state.ts';
import { settle } from './billing.ts';
import { INVOICE_PAGE, moneyOperations, ofContact } from './operations.ts';
import { makeMoney } from './sampleMoney.ts';

declare module '../../state.ts' {
  interface AccountData {
    taxes: Schema['Tax'][];
    products: Schema['Product'][];
    invoices: Map<number, Schema['Invoice']>;
    quotes: Map<number, Schema['Quote']>;
    lastInvoiceId: number;
  }
}

const formatAmount = (amount: number | null | undefined, { details }: AccountData): string =>
  (amount ?? 0).toLocaleString('en-US', { style: 'currency', currency: details.appCurrencyCode ?? 'USD' });

function renderInvoice({ id, items, totalDue }: Schema['Invoice'], account: AccountData): string {
  const lines = (items ?? []).map(
    ({ name, quantity, price }) =>
      `<li>${escapeHtml(name ?? '')}: ${quantity} x ${formatAmount(price, account)}</li>`,
  );
  return `<!doctype html><meta name="viewport" content="width=device-width"><title>Invoice #${id}</title>
<h1>${escapeHtml(account.account.name ?? '')}: Invoice #${id}</h1><ul>${lines.join('')}</ul>
<p>Total due: ${formatAmount(totalDue, account)}</p>`;
}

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
  account().invoices.set(paid.id, paid);
  return `${formatAmount(paid.totalDue, account())} is still due.`;
}

function acceptQuote({ quote: id }: Record<string, string>, { account }: Context): string | void {
  const quote = account().quotes.get(Number(id));
  if (!quote) return 'There is no such quote.';
  Object.assign(quote, { status: 'ACCEPTED', lastUpdated: new Date().toISOString() });
}

export const moneyModule: ServiceModule = {
  operations: moneyOperations,
  seed: ({ contacts }, { now }) => {
    const money = makeMoney([...contacts.values()], now);
    return { ...money, lastInvoiceId: Math.max(...money.invoices.keys()) };
  },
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
      const [appId, id] = url.pathname.slice(INVOICE_PAGE.length).split('/');
      const account = state.accounts.get(appId);
      const invoice = account?.invoices.get(Number(id));
      if (!account || !invoice) throw new HttpError(404, 'No such invoice');
      if (invoice.status === 'SENT') invoice.status = 'VIEWED';
      sendHtml(response, 200, renderInvoice(invoice, account));
    },
  }),
  outside: {
    'A customer pays an invoice': { fields: { invoice: '2044', amount: 'all' }, run: payInvoice },
    'A customer accepts a quote': { fields: { quote: '313' }, run: acceptQuote },
    'The account changes its currency': {
      fields: { currency: 'EUR' },
      run: ({ currency }, { account }) => {
        if (!/^[A-Z]{3}$/.test(currency)) return 'A currency has three capital letters.';
        account().details.appCurrencyCode = currency;
        return 'The app shows it after the next sign-in.';
      },
    },
  },
};

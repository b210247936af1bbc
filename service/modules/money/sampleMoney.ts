/*
 * Builds the sample taxes, products, invoices and quotes for one account, dated back from a given
 * moment. The sample tables name contacts and products by position. Each line becomes an input
 * item and goes through the same bill function as a written invoice; invoices then also pass
 * through settle with their payments, while quotes do not. Line and payment ids are drawn from one
 * counter, so the order of the samples matters.
 */
import type { Schema } from '../../../src/generated/operations.generated.ts';
import { bill, settle } from './billing.ts';

const DAY_MS = 86_400_000;
const FIRST_INVOICE_ID = 2041;
const FIRST_QUOTE_ID = 311;

const stateTax = { id: 11, name: 'State tax', rate: 6.5 };
const cityTax = { id: 12, name: 'City tax', rate: 2.25 };

const catalogue: [name: string, description: string | null, price: number, taxes: Schema['Tax'][]][] = [
  ['Birthday cake', 'Serves 20, with an inscription', 64.5, [stateTax]],
  ['Croissant box', 'A dozen, baked that morning', 29.99, []],
  ['Wedding cake', 'Three tiers, tasting included', 1150, [stateTax, cityTax]],
  ['Sourdough loaf', null, 8.75, []],
  ['Serving staff', 'Per hour', 38, []],
];

/** A place in the catalogue with its quantity, or a line of no product. */
type Line = [product: number, quantity: number] | Schema['MoneyItemInput'];
/**
 * The contact is a position in the list given to makeMoney, not an id. Each amount in paid becomes
 * a payment of its own.
 */
type Sample = {
  contact: number;
  status: string;
  daysAgo: number;
  lines: Line[];
  paid?: number[];
  notes?: string;
};

const delivery = { name: 'Delivery', description: 'Within ten miles', price: 15, quantity: 1 };

// prettier-ignore
const invoiceSamples: Sample[] = [
  { contact: 0, status: 'PAID', daysAgo: 60, lines: [[1, 2]], paid: [59.98] },
  { contact: 0, status: 'OVERDUE', daysAgo: 30, lines: [[3, 12]] },
  { contact: 0, status: 'VIEWED', daysAgo: 9, lines: [[2, 1], [4, 1.5], delivery], paid: [120, 300], notes: 'Delivery to the boathouse by noon.' },
  { contact: 0, status: 'SENT', daysAgo: 3, lines: [[0, 1], delivery] },
  { contact: 0, status: 'DRAFT', daysAgo: 0, lines: [[1, 3], [3, 2]] },
  { contact: 2, status: 'SENT', daysAgo: 2, lines: [[1, 5], delivery] },
];

// prettier-ignore
const quoteSamples: Sample[] = [
  { contact: 0, status: 'DECLINED', daysAgo: 45, lines: [[2, 2]] },
  { contact: 0, status: 'ACCEPTED', daysAgo: 14, lines: [[2, 1], delivery], notes: 'Lemon and elderflower.' },
  { contact: 0, status: 'SENT', daysAgo: 1, lines: [[1, 10], [4, 3]] },
  { contact: 3, status: 'VIEWED', daysAgo: 4, lines: [[0, 1]] },
];

export function makeMoney(contacts: Schema['Contact'][], now: Date) {
  // The counter starts afresh on each call, and the first id it gives is 50001, well above the
  // fixed ids of products, invoices and quotes.
  let lastId = 50_000;
  const nextId = () => (lastId += 1);
  // A negative number of days gives a time in the future, which the due dates rely on.
  const ago = (days: number) => new Date(now.getTime() - days * DAY_MS).toISOString();
  const products = catalogue.map(
    ([productName, productDesc, productPrice, defaultTaxes], index): Schema['Product'] => ({
      id: 801 + index,
      productName,
      productDesc,
      productPrice,
      defaultTaxes,
    }),
  );

  // A pair is looked up in the catalogue: [1, 2] becomes two croissant boxes at 29.99, the 59.98
  // that the first invoice sample has as its payment. An object such as delivery passes through
  // unchanged and so names no product.
  const toInput = (line: Line): Schema['MoneyItemInput'] => {
    if (!Array.isArray(line)) return line;
    const { id, productName, productDesc, productPrice, defaultTaxes } = products[line[0]];
    return {
      name: productName,
      description: productDesc,
      price: productPrice,
      quantity: line[1],
      product: { id },
      orderItemTaxes: defaultTaxes?.map(({ id: taxTemplateId, name, rate }) => ({
        taxTemplateId,
        name,
        rate,
      })),
    };
  };
  // Holds what invoices and quotes have in common. A position beyond the end of contacts does not
  // throw; it leaves contactId undefined.
  const toRecord = ({ contact, status, daysAgo, lines, notes }: Sample) => ({
    ...bill(lines.map(toInput), products, nextId),
    contactId: contacts[contact]?.id,
    title: `${contacts[contact]?.givenName} Order`,
    status,
    notes,
    dateCreated: ago(daysAgo),
    lastUpdated: ago(daysAgo),
  });

  // The due date is 14 days after creation: 30 days ago gives ago(16), already past, and 3 days
  // ago gives ago(-11), still ahead. Payments follow one day apart, so the invoice of 9 days ago
  // has its 120 paid 8 days ago and its 300 paid 7 days ago.
  const invoices = invoiceSamples.map((sample, index) =>
    settle({
      ...toRecord(sample),
      id: FIRST_INVOICE_ID + index,
      terms: 'Payable within 14 days',
      dueDate: ago(sample.daysAgo - 14),
      allowPayment: true,
      allowPaypal: false,
      payments: (sample.paid ?? []).map((amount, place) => ({
        id: nextId(),
        amount,
        payStatus: 'PAID',
        payDate: ago(sample.daysAgo - 1 - place),
      })),
    }),
  );
  const quotes = quoteSamples.map((sample, index): Schema['Quote'] => ({
    ...toRecord(sample),
    id: FIRST_QUOTE_ID + index,
    quoteDate: ago(sample.daysAgo),
  }));
  // The tax list holds copies, so a change to one of its entries does not reach the constants that
  // later calls start from.
  return {
    taxes: [stateTax, cityTax].map((tax) => ({ ...tax })),
    products,
    invoices: new Map(invoices.map((invoice) => [invoice.id, invoice])),
    quotes: new Map(quotes.map((quote) => [quote.id, quote])),
  };
}

/*
 * Works out what an order costs and how much of an invoice is still due. Amounts come in and go
 * out in currency units but are added as whole cents, so that fractions don't drift. `bill` prices
 * lines and taxes into a total; `settle` compares that total with the payments to set the status.
 */
import type { Schema } from '../../../src/generated/operations.generated.ts';
import { groupBy } from '../../../src/utils/groupBy.ts';

type Invoice = Schema['Invoice'];
type Item = Schema['MoneyItem'];

/**
 * `toFixed(6)` clears floating-point noise: 1.005 * 100 is 100.49999999999999, which would round
 * to 100 but becomes 100.5 and then 101. The sign is handled apart so that halves round away from
 * zero, -100.5 to -101.
 */
const round = (cents: number): number => Math.sign(cents) * Math.round(Number(Math.abs(cents).toFixed(6)));
const centsOf = ({ price, quantity }: Pick<Item, 'price' | 'quantity'>): number =>
  round((price ?? 0) * (quantity ?? 0) * 100);
const total = (amounts: (number | null | undefined)[]): number =>
  amounts.reduce<number>((cents, amount) => cents + round((amount ?? 0) * 100), 0) / 100;

/** Prices the lines, each tax rounded per line, and adds one line for all taxes. */
export function bill(lines: Schema['MoneyItemInput'][], products: Schema['Product'][], nextId: () => number) {
  // The id is chosen first because the line's taxes refer to it. A rate is a percentage: 2 at
  // 10.00 with rate 8.5 gives 2000 * 8.5 / 100 = 170 cents, or 1.70, replacing any amount sent in.
  const items = lines.map(({ id: storedId, product, orderItemTaxes, ...line }): Item => {
    const id = storedId ?? nextId();
    return {
      ...line,
      id,
      type: 'Product',
      cost: 0,
      product: product?.id ? (products.find((other) => other.id === product.id) ?? { id: product.id }) : null,
      orderItemTaxes: (orderItemTaxes ?? []).map((tax) => ({
        ...tax,
        id: tax.id ?? nextId(),
        orderItemId: id,
        amount: round((centsOf(line) * (tax.rate ?? 0)) / 100) / 100,
      })),
    };
  });
  const taxes = items.flatMap(({ orderItemTaxes }) => orderItemTaxes ?? []);
  // The tax line has quantity 1, so the final total counts it like any other item and taxes need
  // no separate sum.
  if (taxes.length > 0) {
    const price = total(taxes.map(({ amount }) => amount));
    items.push({ id: nextId(), type: 'Tax', name: 'Sales Tax for Order', price, quantity: 1 });
  }
  // Groups by tax template; name and rate come from the first tax in the group.
  const taxSummaryItems = [...groupBy(taxes, ({ taxTemplateId }) => taxTemplateId).values()].map((same) => ({
    name: same[0].name,
    rate: same[0].rate,
    amount: total(same.map(({ amount }) => amount)),
  }));
  return { items, taxSummaryItems, total: total(items.map((item) => centsOf(item) / 100)) };
}

/** Brings the amounts paid and due, and the status, in line with the payments. */
export function settle(invoice: Invoice): Invoice {
  const totalPaid = total((invoice.payments ?? []).map(({ amount }) => amount));
  const totalDue = total([invoice.total, -totalPaid]);
  // An invoice marked paid whose payments no longer cover it goes back to `SENT`; other statuses
  // stay.
  const unpaidStatus = invoice.status === 'PAID' ? 'SENT' : invoice.status;
  // Returns a copy, so the caller has to store it. A payment is required: an invoice over 0 with
  // none isn't marked paid.
  return { ...invoice, totalPaid, totalDue, status: totalPaid > 0 && totalDue <= 0 ? 'PAID' : unpaidStatus };
}

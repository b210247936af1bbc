/*
 * Checks the formatting of amounts and the arithmetic of invoice subtotals. The formatter reads
 * the currency from the connected store, so its tests connect a stub account first; the subtotal
 * depends on its argument alone and needs no store.
 */
import { connectStore } from '../state/access';
import { formatCurrency, invoiceSubtotal } from './currency';

const openAccountWith = (appCurrencyCode?: string) =>
  connectStore({ getState: () => ({ accountDetails: { details: { appCurrencyCode } } }) } as never);

// The sign is chosen after rounding, so -0.001 shows no minus. A symbol within a text gives way to
// the account's own: £-3 becomes $-3.00.
test.each([
  [undefined, '$0.00'],
  [null, '$0.00'],
  [NaN, '$0.00'],
  [12.5, '$12.50'],
  [0.999, '$1.00'],
  [1.005, '$1.01'],
  [1234567.891, '$1,234,567.89'],
  [-5, '$-5.00'],
  [-123, '$-123.00'],
  [-1234, '$-1,234.00'],
  [-0.5, '$-0.50'],
  [-0.001, '$0.00'],
  ['$1,234.50', '$1,234.50'],
  ['£-3', '$-3.00'],
  ['none', '$0.00'],
])('%s is %s', (amount, expected) => {
  openAccountWith('USD');
  expect(formatCurrency(amount)).toBe(expected);
});

test('the symbol is that of the account, dollars for currencies that the app does not know', () => {
  const seen = ['GBP', 'EUR', 'JPY', undefined].map((code) => {
    openAccountWith(code);
    return formatCurrency(1234.5);
  });
  expect(seen).toEqual(['£1,234.50', '€1,234.50', '$1,234.50', '$1,234.50']);
});

// A negative item is subtracted like a tax: 80 - (-20) = 100.
test.each([
  ['no invoice', undefined, 0],
  ['a tax item', { total: 110, items: [{ id: '1', type: 'Tax', price: 10 }], totalTaxAmount: 0 }, 100],
  [
    'a tax item and a tax amount',
    { total: 120, items: [{ id: '1', type: 'Tax', price: 10 }], totalTaxAmount: 10 },
    100,
  ],
  [
    'a discount, kept as a negative item',
    { total: 80, items: [{ id: '7', type: 'Item', price: -20 }], discount: { lineItemId: '7' } },
    100,
  ],
])('subtotal of %s', (_name, invoice, expected) => {
  expect(invoiceSubtotal(invoice)).toBe(expected);
});

/*
 * Checks the trip from invoice lines to the rows of the item picker and back. `buildRows` merges
 * catalogue, lines and unsaved changes, and `handBack` turns the billed rows into lines again, so
 * most expectations compare what went in with what came out.
 */
import { connectStore } from '../../state/access';
import type { InvoiceLine } from '../moneyTypes';
import { buildRows, canHandBack, handBack, type CatalogueProduct, type RowChanges } from './itemRows';

connectStore({ getState: () => ({ accountDetails: null }) } as never);

const tax = { taxIdFromCore: 11, taxTemplateId: 11, name: 'State', rate: 6.5 };
const products: CatalogueProduct[] = [
  { productId: 1, productName: 'Cake', productDesc: null, productPrice: 64.5, defaultTaxes: [tax] },
  { productId: 2, productName: 'Loaf', productDesc: null, productPrice: 8.75, defaultTaxes: [] },
];
const line = (moneyItemId: number, productId: number | null, rest?: Partial<InvoiceLine>): InvoiceLine => ({
  moneyItemId,
  productId,
  name: 'Line',
  description: '',
  price: 0.125,
  quantity: 1.5,
  orderItemTaxes: [],
  ...rest,
});

test('untouched lines come back unchanged and in their order, also those that no catalogue row stands for', () => {
  const lines = [
    line(10, 1),
    line(11, 1),
    line(12, null),
    line(13, 99),
    line(14, 2, { quantity: -1, orderItemTaxes: null }),
  ];
  for (const catalogue of [products, []]) {
    expect(handBack(buildRows(catalogue, lines))).toEqual(lines);
  }
});

test('unsaved choices survive a new catalogue, and a new line has its default taxes and no id', () => {
  // The key belongs to a product that is not on the invoice yet. The reversed catalogue shows that
  // changes are found by key and not by place. Typed text comes back as numbers, with an empty
  // price as 0.
  const changes = { 'product-1': { isTicked: true, quantity: '2', price: '' } };
  expect(handBack(buildRows([...products].reverse(), [], changes))).toEqual([
    { productId: 1, name: 'Cake', description: null, price: 0, quantity: 2, orderItemTaxes: [tax] },
  ]);
});

test.each<[string, RowChanges, number[], boolean]>([
  ['an unticked row', { 'id-10': { isTicked: false } }, [11], true],
  ['an emptied quantity', { 'id-10': { quantity: '' } }, [11], false],
  ['a quantity of 0', { 'id-11': { quantity: '00' } }, [10], false],
  ['nothing ticked', { 'id-10': { isTicked: false }, 'id-11': { isTicked: false } }, [], false],
])('%s is not billed', (_name, changes, ids, isDoneEnabled) => {
  // Product 2 has a row too, but it is not on the invoice and so starts unticked. A ticked row
  // without a usable quantity blocks the hand-back, whereas an unticked one does not.
  const rows = buildRows(products, [line(10, 1), line(11, null)], changes);
  expect(handBack(rows).map(({ moneyItemId }) => moneyItemId)).toEqual(ids);
  expect(canHandBack(rows)).toBe(isDoneEnabled);
});

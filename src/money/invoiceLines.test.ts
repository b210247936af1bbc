/*
 * Checks how invoice lines are read, totalled, taxed, replaced and turned into request input.
 * Prices are read by the rules of the account's country, which comes from a connected store, so
 * that store must be set before a price text is parsed.
 */
import { connectStore } from '../state/access';
import { chooseTax, formatPrice, getItemTotal, putLine, taxAmount, toItemInput } from './invoiceLines';
import type { InvoiceLine } from './moneyTypes';

/**
 * In an account tax both ids are equal, which is how `toItemInput` recognises it.
 */
const state = { taxIdFromCore: 11, taxTemplateId: 11, name: 'State', rate: 6.5 };
const city = { taxIdFromCore: 12, taxTemplateId: 12, name: 'City', rate: 2.25 };
/**
 * A tax as stored on a line: its own id 900, but still template 11.
 */
const copyOfState = { ...state, taxIdFromCore: 900 };
const cake: InvoiceLine = { name: 'Cake', description: null, price: 10, quantity: 1, productId: 7 };

/**
 * Holds just the country code; `as never` gets this partial store past the type check.
 */
const openAccountIn = (appCountryCode: string) =>
  connectStore({ getState: () => ({ accountDetails: { details: { appCountryCode } } }) } as never);

// Undoes the switch to Germany that one test makes.
beforeEach(() => openAccountIn('US'));

// The default of '0' applies to undefined only, so null is read as an empty text and gives NaN.
test.each([
  ['$1,234.50', 1234.5],
  ['£2,000', 2000],
  ['.50', 0.5],
  ['1,000.25', 1000.25],
  ['-20', -20],
  ['$-20.00', -20],
  ['abc', NaN],
  [null, NaN],
  [undefined, 0],
])('the price %p reads as %p', (text, price) => {
  expect(formatPrice(text)).toBe(price);
});

// Typed quantities are cut to whole numbers, so '2.9' counts as 2, while the number 1.5 stays. The
// typed price '0.125' becomes 0.13 before it is multiplied: 8 × 0.13 = 1.04, not 1.00.
test.each([
  [
    'typed texts',
    [
      { price: '$10.00', quantity: '3' },
      { price: '', quantity: 2 },
    ],
    30,
  ],
  ['a typed fraction', [{ price: 10, quantity: '2.9' }], 20],
  ['a typed thousand', [{ price: '2', quantity: '1,000' }], 2000],
  ['a stored fraction', [{ price: 38, quantity: 1.5 }], 57],
  [
    'binary noise',
    [
      { price: 0.1, quantity: 1 },
      { price: 0.2, quantity: 1 },
    ],
    0.3,
  ],
  [
    'half a cent on each line',
    [
      { price: 0.67, quantity: 1.5 },
      { price: 0.67, quantity: 1.5 },
    ],
    2.02,
  ],
  ['a typed price, as its field displays it', [{ price: '0.125', quantity: '8' }], 1.04],
])('the total with %s', (_name, lines, total) => {
  expect(getItemTotal(lines)).toBe(total);
});

test('a German account reads prices and quantities as Germans type them', () => {
  openAccountIn('DE');
  expect(getItemTotal([{ price: '0,12', quantity: '1.000' }])).toBe(120);
});

// 5% of 20.10 is 1.005, which binary numbers hold as slightly less, so plain rounding could lose
// the cent.
test('half a cent of tax rounds up', () => {
  expect(taxAmount({ price: 20.1, quantity: 1 }, 5)).toBe(1.01);
});

test('the first tax chosen replaces the stored ones, later ones add to it, once each', () => {
  let line: InvoiceLine = { ...cake, orderItemTaxes: [copyOfState] };
  // Spreading the result back carries `product.defaultTaxes` along, where `chooseTax` looks up
  // earlier choices. The list grows from city to city and state, and the second city changes
  // nothing.
  for (const tax of [city, state, city]) line = { ...line, ...chooseTax(line, tax) };
  expect(line.orderItemTaxes).toEqual([city, state]);
});

test.each<[string, Partial<InvoiceLine>, object | undefined]>([
  [
    'an account tax goes without an id',
    { orderItemTaxes: [state] },
    [{ taxTemplateId: 11, name: 'State', rate: 6.5 }],
  ],
  [
    'a stored tax keeps its id',
    { moneyItemId: 5, orderItemTaxes: [copyOfState] },
    [{ id: 900, orderItemId: 5, taxTemplateId: 11, name: 'State', rate: 6.5 }],
  ],
  ['cleared taxes stay cleared', { orderItemTaxes: null, product: { defaultTaxes: [state] } }, undefined],
])('in a request %s', (_name, line, taxes) => {
  const input = toItemInput({ ...cake, ...line });
  // `toEqual` ignores undefined properties, so an `id` that is present but undefined passes as
  // absent.
  expect(input.orderItemTaxes).toEqual(taxes);
  expect(input.id).toBe(line.moneyItemId);
});

test('an edit replaces only its own line among several without a product', () => {
  // The keys are `id-1` and `id-2`. Without the ids both would be `product-null`, and the edit
  // would replace both lines.
  const lines = [1, 2].map((moneyItemId) => ({ ...cake, productId: null, moneyItemId }));
  expect(putLine(lines, { ...lines[1], price: 4 }).map(({ price }) => price)).toEqual([10, 4]);
});

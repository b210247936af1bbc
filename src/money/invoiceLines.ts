import { readAmount, roundToCents, toEditableText } from '../formatting/amounts';
import { formatCurrency, getCountryCode } from '../formatting/currency';
import type { Schema } from '../generated/operations.generated';
import type { Amount, InvoiceLine, RemoteItem, TaxEntry } from './moneyTypes';

export const LineType = { PRODUCT: 'Product', TAX: 'Tax', ORDER_TOTAL: 'Special Order Total' } as const;

type Priced = { price?: Amount; quantity?: Amount };
type Typed = { type?: string | null; price?: number | null; quantity?: number | null };
type StoredTax = { [Field in keyof TaxEntry]?: TaxEntry[Field] | null };

/** Reads a typed or formatted price. NaN when it holds no number. */
export const formatPrice = (price: Amount = '0'): number =>
  typeof price === 'number' ? price : readAmount(price ?? '', getCountryCode());

/** A typed price counts as its field displays it: in whole cents. */
export const priceOf = ({ price }: Priced): number =>
  (typeof price === 'number' ? price : roundToCents(formatPrice(price))) || 0;

/** Only whole quantities can be typed, but a fractional one from the web application stays as it is. */
export const quantityOf = ({ quantity }: Priced): number =>
  (typeof quantity === 'number' ? quantity : Math.trunc(formatPrice(quantity))) || 0;

/** The quantity once its field is left: a typed one reads as it is billed. A missing one stays missing. */
export const settleQuantity = (line: Priced): Amount | undefined =>
  typeof line.quantity === 'string' && line.quantity ? String(quantityOf(line)) : line.quantity;

export const lineTotal = (line: Priced): number => roundToCents(priceOf(line) * quantityOf(line));

export const taxAmount = (line: Priced, rate?: number | null): number =>
  roundToCents((lineTotal(line) * (rate ?? 0)) / 100);

const sum = (amounts: number[]): number => roundToCents(amounts.reduce((total, amount) => total + amount, 0));

export const getItemTotal = (lines: readonly Priced[]): number => sum(lines.map(lineTotal));

export const calculateSubTotalforInvoice = (items: readonly Typed[]): number =>
  getItemTotal(items.filter(({ type }) => type === LineType.PRODUCT));

export const getTotalTaxFromItems = (items: readonly Typed[]): number =>
  sum(items.filter(({ type }) => type === LineType.TAX).map(priceOf));

/** The service adds such a line for the invoice's sales tax. */
export const isOrderTaxLine = ({ name }: { name?: string | null }): boolean =>
  Boolean(name?.includes('Tax for Order'));

/** A saved invoice may hold several lines of one product, or of none. An unsaved line is its product's only one. */
export const lineKey = ({ key, moneyItemId, productId }: InvoiceLine): string =>
  key ?? (moneyItemId ? `id-${moneyItemId}` : `product-${productId}`);

/** What tells a line that the service returned without the id that it has there. */
export const describeLine = (line: InvoiceLine): string =>
  JSON.stringify([line.productId ?? line.name, priceOf(line), quantityOf(line)]);

/** Turns the typed texts of a line into numbers. */
export const settleLine = (line: InvoiceLine): InvoiceLine => ({
  ...line,
  price: priceOf(line),
  quantity: quantityOf(line),
});

/** Replaces the line with the same key, or appends the new one. */
export function putLine(lines: readonly InvoiceLine[], line: InvoiceLine): InvoiceLine[] {
  const isSame = (other: InvoiceLine) => lineKey(other) === lineKey(line);
  return lines.some(isSame) ? lines.map((other) => (isSame(other) ? line : other)) : [...lines, line];
}

export const toTaxEntry = ({ taxIdFromCore, name, rate, taxTemplateId }: StoredTax): TaxEntry => ({
  taxIdFromCore: taxIdFromCore ?? 0,
  name: name ?? null,
  rate: rate ?? null,
  taxTemplateId: taxTemplateId || taxIdFromCore || 0,
});

/** A line's own tax list takes precedence, even if it was cleared. */
export const taxesOf = ({ orderItemTaxes, product }: InvoiceLine): TaxEntry[] =>
  (orderItemTaxes === undefined ? product?.defaultTaxes : orderItemTaxes) ?? [];

/** The first choice replaces the taxes that a line came with, later ones add to it. Null clears them. */
export function chooseTax(
  line: InvoiceLine,
  tax: TaxEntry | null,
): Pick<InvoiceLine, 'orderItemTaxes' | 'product'> {
  const chosen = line.product?.defaultTaxes ?? [];
  const isChosen = chosen.some(({ taxIdFromCore }) => taxIdFromCore === tax?.taxIdFromCore);
  const taxes = tax && (isChosen ? chosen : [...chosen, tax]);
  return { orderItemTaxes: taxes, product: { defaultTaxes: taxes } };
}

/** The lines of a saved invoice that can be edited. The service derives the others. */
export const toLines = (items?: readonly RemoteItem[] | null): InvoiceLine[] =>
  (items ?? [])
    .filter(({ type }) => type === LineType.PRODUCT)
    .map(
      ({
        id,
        type,
        name = null,
        description = null,
        price = null,
        quantity = null,
        product,
        orderItemTaxes,
      }) => ({
        moneyItemId: id,
        productId: product?.id ?? null,
        type,
        name,
        description,
        price,
        quantity,
        orderItemTaxes: (orderItemTaxes ?? []).map((tax) => toTaxEntry({ ...tax, taxIdFromCore: tax.id })),
      }),
    );

export function toItemInput(line: InvoiceLine): Schema['MoneyItemInput'] {
  const { moneyItemId: id, productId, name, description } = line;
  const item = { id, name, description, price: priceOf(line), quantity: quantityOf(line) };
  // The service takes taxes only on lines of a product.
  if (!productId) return { ...item, product: null };
  const orderItemTaxes = taxesOf(line).map(({ taxIdFromCore, ...tax }) => ({
    ...tax,
    // An account tax has no id as a line's tax until the service has copied it for the line.
    id: !id || taxIdFromCore === tax.taxTemplateId ? undefined : taxIdFromCore,
    orderItemId: id,
  }));
  if (orderItemTaxes.length > 0) return { ...item, product: { id: productId }, orderItemTaxes };
  return {
    ...item,
    product: { id: productId, ...(line.orderItemTaxes === undefined && { defaultTaxes: [] }) },
  };
}

/** Already formatted, so that the price field does not report a stored price as edited. */
export const priceText = ({ price }: Priced): string =>
  typeof price === 'string' ? price : toEditableText(formatCurrency(price), getCountryCode());

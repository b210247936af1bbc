import { groupBy } from '../../utils/groupBy';
import { lineKey, LineType, quantityOf, settleLine } from '../invoiceLines';
import type { InvoiceLine, TaxEntry } from '../moneyTypes';

export interface CatalogueProduct {
  productId: number;
  productName: string | null;
  productDesc: string | null;
  productPrice: number | null;
  defaultTaxes: TaxEntry[];
}

export interface ItemRow {
  key: string;
  isTicked: boolean;
  line: InvoiceLine;
  /** Its place on the invoice, where new lines come last. */
  position: number;
}

export type RowChange = Partial<InvoiceLine> & { isTicked?: boolean };
/** What the user has changed since the last hand-back, by row key. */
export type RowChanges = Record<string, RowChange | undefined>;

const toLine = (product: CatalogueProduct): InvoiceLine => ({
  productId: product.productId,
  name: product.productName,
  description: product.productDesc,
  price: product.productPrice ?? 0,
  quantity: '0',
  orderItemTaxes: product.defaultTaxes,
});

/** One row per product, preceded by the invoice's lines that match no product row. */
export function buildRows(
  products: readonly CatalogueProduct[],
  lines: readonly InvoiceLine[],
  changes: RowChanges = {},
): ItemRow[] {
  const positions = new Map(lines.map((line, position) => [line, position]));
  const toRow = (line: InvoiceLine): ItemRow => {
    const key = lineKey(line);
    const { isTicked = positions.has(line), ...changed } = changes[key] ?? {};
    return { key, isTicked, line: { ...line, ...changed }, position: positions.get(line) ?? lines.length };
  };
  const linesByProduct = groupBy(lines, ({ productId }) => productId);
  const others = new Set(lines);
  const productRows = products.map((product) => {
    const line = linesByProduct.get(product.productId)?.[0];
    if (!line) return toRow(toLine(product));
    others.delete(line);
    return toRow(line);
  });
  return [...[...others].map(toRow), ...productRows];
}

/** A stored quantity passes whatever it is; a typed one must be above 0. */
const isBilled = ({ isTicked, line }: ItemRow): boolean =>
  isTicked && (typeof line.quantity !== 'string' || quantityOf(line) > 0);

/** The invoice's new lines. */
export const handBack = (rows: readonly ItemRow[]): InvoiceLine[] =>
  rows
    .filter(isBilled)
    .sort((one, other) => one.position - other.position)
    .map(({ line }) => settleLine(line));

export const canHandBack = (rows: readonly ItemRow[]): boolean =>
  rows.some(isBilled) && rows.every((row) => !row.isTicked || isBilled(row));

export const isListed = ({ line }: ItemRow): boolean =>
  Boolean(line.name) && line.type !== LineType.TAX && line.type !== LineType.ORDER_TOTAL;

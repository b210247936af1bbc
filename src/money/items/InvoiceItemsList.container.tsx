/*
 * Lets the user pick invoice lines from the product catalogue. Rows are built from three sources:
 * the stored products, the invoice lines in the store, and the changes made on this screen, which
 * stay local. Done, create and edit commit those changes to the store as lines, from where the
 * item editor reads them. Leaving in another way goes through the question before leaving.
 */
import { useEffect, useState } from 'react';
import { PRODUCT_TABLE_NAME } from '../../database/tables/Product';
import { PRODUCT_TAX_TABLE_NAME } from '../../database/tables/ProductTax';
import { TAX_TABLE_NAME } from '../../database/tables/Tax';
import { useTableRows } from '../../database/useRows';
import { NavigationService } from '../../navigation/NavigationService';
import { NavigationShortcuts } from '../../navigation/NavigationShortcuts';
import { useAskBeforeLeaving } from '../../navigation/useAskBeforeLeaving';
import { useHeaderActions } from '../../navigation/useHeaderActions';
import { dispatch } from '../../state/access';
import { useAppSelector } from '../../state/hooks';
import { groupBy } from '../../utils/groupBy';
import { useRunOnce } from '../../utils/useRunOnce';
import { getItemTotal, toTaxEntry } from '../invoiceLines';
import type { TaxEntry } from '../moneyTypes';
import { ProductActions } from '../ProductActions';
import { InvoiceItemsListScreen } from './InvoiceItemsList.screen';
import {
  buildRows,
  canHandBack,
  handBack,
  isListed,
  type CatalogueProduct,
  type ItemRow,
  type RowChanges,
} from './itemRows';

/**
 * Joins products to their taxes through the link table. A link to a tax that is not stored is
 * dropped: with links to taxes 1 and 9 and only 1 in the table, the product gets one default tax.
 */
function useCatalogue(): CatalogueProduct[] {
  const products = useTableRows(PRODUCT_TABLE_NAME);
  const taxes = useTableRows(TAX_TABLE_NAME);
  const links = groupBy(useTableRows(PRODUCT_TAX_TABLE_NAME), ({ product_id }) => product_id);
  const taxesById = new Map<unknown, TaxEntry>(taxes.map((tax) => [tax.id, toTaxEntry(tax)]));
  return products.map((product) => ({
    ...product,
    defaultTaxes: (links.get(product.id) ?? []).flatMap(({ tax_id }) => taxesById.get(tax_id) ?? []),
  }));
}

export function InvoiceItemsListContainer() {
  const lines = useAppSelector(({ invoices }) => invoices.invoiceItems) ?? [];
  const hasFailed = useAppSelector(({ invoices }) => invoices.productsErrors !== null);
  // Holds only the changed fields by row key and not copies of rows, so products that arrive later
  // can be built in without losing input.
  const [changes, setChanges] = useState<RowChanges>({});
  const products = useCatalogue();
  const rows = buildRows(products, lines, changes);
  // A row counts as touched once it has an entry, even if its values were changed back.
  const isTouched = ({ key }: ItemRow) => key in changes;

  useEffect(() => void dispatch(ProductActions.fetch()), []);

  const commit = (committed: ItemRow[]) => {
    // The editor takes another list for a change that was made during its save.
    if (!rows.some(isTouched)) return;
    dispatch(ProductActions.updateItems(handBack(committed)));
    // The store now holds these changes, so keeping them here would lay them over the lines a
    // second time.
    setChanges({});
  };
  const done = useRunOnce(async () => {
    commit(rows);
    NavigationService.back();
    return true;
  });
  // Compares the touched rows with the same rows built without the changes, so untouched products
  // play no part.
  useAskBeforeLeaving({
    input: rows.filter(isTouched),
    opened: buildRows(products, lines).filter(isTouched),
  });
  // The total comes from the rows and not from the store, so it follows changes that are not
  // committed yet.
  useHeaderActions({ total: getItemTotal(handBack(rows)), disabled: !canHandBack(rows), rightAction: done });

  /** A ticked row whose quantity is missing would leave the invoice unnoticed, so it counts as 1. */
  const commitBeforeEditing = (): ItemRow[] => {
    const completed = rows.map((row) =>
      row.isTicked && !canHandBack([row]) ? { ...row, line: { ...row.line, quantity: 1 } } : row,
    );
    commit(completed);
    // The rows of this render still hold the old values after the commit, so the completed ones
    // are returned for onEdit.
    return completed;
  };

  return (
    <InvoiceItemsListScreen
      hasFailed={hasFailed}
      onChange={(key, change) =>
        setChanges((current) => ({ ...current, [key]: { ...current[key], ...change } }))
      }
      onCreate={() => {
        // Creating a product adds its line to the store's list, so the ticks made here must be in
        // that list first.
        commitBeforeEditing();
        NavigationShortcuts.showEditMoneyPresentation();
      }}
      onEdit={(key) => {
        // handBack works on lists, so the one row is passed as a list and its line taken from the
        // result.
        const [item] = handBack(commitBeforeEditing().filter((row) => row.key === key));
        NavigationShortcuts.showEditMoneyItem({ item });
      }}
      rows={rows.filter(isListed)}
    />
  );
}

/*
 * Runs the form for one invoice line, which is either a new product or a line already on the
 * invoice. The draft stays in local state until the header action. A new product is sent through
 * the product saga, and the form closes only after it is saved. An existing line goes straight
 * into the store's list and the screen goes back.
 */
import { useState } from 'react';
import { Analytics } from '../../analytics/Analytics';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import { SnackbarUtil } from '../../components/overlays/SnackbarUtil';
import { translate } from '../../i18n/translate';
import { routeParams } from '../../navigation/NavigationParameters.component';
import { NavigationService } from '../../navigation/NavigationService';
import { useAskBeforeLeaving } from '../../navigation/useAskBeforeLeaving';
import { useHeaderActions } from '../../navigation/useHeaderActions';
import { dispatch, getState } from '../../state/access';
import { useRunOnce } from '../../utils/useRunOnce';
import { priceOf, putLine, quantityOf, settleLine } from '../invoiceLines';
import type { InvoiceLine, RemoteProduct } from '../moneyTypes';
import { ProductActions } from '../ProductActions';
import { useSave } from '../useSave';
import { EditMoneyItemScreen } from './EditMoneyItem.screen';

/**
 * The empty name and price keep the header action disabled until both are filled in; the quantity
 * already counts as valid.
 */
const NEW_ITEM: InvoiceLine = { name: '', description: '', price: '', quantity: '1', orderItemTaxes: [] };

function EditMoneyItem({
  item: given,
  isNewProduct = false,
}: {
  item?: InvoiceLine;
  isNewProduct?: boolean;
}) {
  // State keeps the first value across renders, so the check before leaving compares the draft
  // with what was opened.
  const [initial] = useState(given ?? NEW_ITEM);
  const [item, setItem] = useState(initial);
  const { isSaving, save, closeIfShown } = useSave<RemoteProduct>();

  const createProduct = () => {
    const product = {
      productName: item.name,
      productDesc: item.description,
      productPrice: priceOf(item),
      quantity: quantityOf(item),
      orderItemTaxes: item.orderItemTaxes,
    };
    // The event is tracked only if a save has really started. A failed save passes null, which
    // shows the message and leaves the form open with its input.
    const hasStarted = save(
      (onSettled) => dispatch(ProductActions.updateProduct(product, onSettled)),
      (saved) => (saved ? closeIfShown() : SnackbarUtil.showSnackbar(translate('errors.generic'))),
    );
    if (hasStarted) Analytics.trackEvent(AnalyticsEvents.INVOICE_ITEM_CREATED);
  };
  const replaceLine = useRunOnce(async () => {
    // The list is taken from the store at the press, so the line is put into the current lines and
    // not into those of an earlier render.
    dispatch(ProductActions.updateItems(putLine(getState().invoices.invoiceItems ?? [], settleLine(item))));
    Analytics.trackEvent(AnalyticsEvents.INVOICE_ITEM_EDITED);
    NavigationService.back();
    return true;
  });
  useAskBeforeLeaving({ input: item, opened: initial });
  // The items list drops a typed quantity that is not above 0.
  const isQuantityValid = typeof item.quantity === 'number' || quantityOf(item) > 0;
  // Only an empty price text blocks saving; a price of 0 passes.
  useHeaderActions({
    disabled: !item.name || item.price === '' || !isQuantityValid || isSaving,
    rightAction: isNewProduct ? createProduct : replaceLine,
  });

  return (
    <EditMoneyItemScreen
      isNewProduct={isNewProduct}
      item={item}
      updateMoneyItem={(change) => setItem((current) => ({ ...current, ...change }))}
    />
  );
}

export const EditMoneyItemContainer = routeParams(EditMoneyItem);

import { useEffect, useEffectEvent, useRef } from 'react';
import { Analytics } from '../../analytics/Analytics';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import ErrorPage from '../../components/ErrorPage.component';
import { BottomSheetService } from '../../components/overlays/BottomSheetService';
import { CONTACT_TABLE_NAME } from '../../database/tables/Contact';
import { useRecord } from '../../database/useObservable';
import { useRows } from '../../database/useRows';
import { isHeritageEdition } from '../../flags/featureFlags';
import { getContactDisplayName } from '../../formatting/contactNames';
import { translate } from '../../i18n/translate';
import { routeParams } from '../../navigation/NavigationParameters.component';
import { NavigationShortcuts } from '../../navigation/NavigationShortcuts';
import { useHeaderActions } from '../../navigation/useHeaderActions';
import { dispatch } from '../../state/access';
import { useAppSelector } from '../../state/hooks';
import { InvoiceActions } from '../InvoiceActions';
import { getMoneyIcon } from '../moneyIcons';
import { QuoteActions } from '../QuoteActions';
import { MoneyListScreen } from './MoneyList.screen';

/** Calls back when both fetches end in the same render. */
function useBothFetchesEnded(onEnded: () => void): void {
  const invoicesLoading = useAppSelector(({ invoices }) => invoices.invoicesLoading);
  const quotesLoading = useAppSelector(({ quotes }) => quotes.quotesLoading);
  const wereLoading = useRef(false);
  const end = useEffectEvent(onEnded);
  useEffect(() => {
    if (wereLoading.current && !invoicesLoading && !quotesLoading) end();
    wereLoading.current = invoicesLoading && quotesLoading;
  }, [invoicesLoading, quotesLoading]);
}

function MoneyList({ contactId: id }: { contactId?: string | null }) {
  const contact = useRecord(CONTACT_TABLE_NAME, id).value;
  const invoices = useRows(contact?.invoices) ?? [];
  const quotes = useRows(contact?.quotes) ?? [];
  const canEdit = !useAppSelector(isHeritageEdition);
  const contactId = contact?.contactId;

  useEffect(() => {
    if (!contactId) return;
    dispatch(InvoiceActions.fetch({ id, contactId }));
    dispatch(QuoteActions.fetch({ id, contactId }));
  }, [id, contactId]);

  useBothFetchesEnded(() => {
    if (invoices.length + quotes.length === 0) NavigationShortcuts.showContactRecord({ contact });
  });

  const showAddSheet = () => {
    const category = {
      label: translate('invoicing.addInvoice'),
      value: 'invoice',
      iconName: getMoneyIcon('invoice'),
      action: () => {
        NavigationShortcuts.showEditInvoice({ contactId: id });
        Analytics.trackClick(AnalyticsEvents.ADD_INVOICE, { source: AnalyticsEvents.MONEY_LIST_HEADER });
      },
    };
    BottomSheetService.showBottomSheet({ actionSheetSubmenu: { items: [{ category }] } });
  };
  useHeaderActions({
    displayName: getContactDisplayName({ contact }),
    rightAction: canEdit && contact ? showAddSheet : undefined,
  });

  if (contact === null) return <ErrorPage text={translate('errors.itemDeleted.contact')} />;
  return (
    <MoneyListScreen
      deleteInvoice={(entry) =>
        dispatch(InvoiceActions.delete({ id: entry.id, invoiceId: entry.number, contactId }))
      }
      editInvoice={
        canEdit
          ? (entry) => NavigationShortcuts.showEditInvoice({ contactId: id, invoiceId: entry.id })
          : undefined
      }
      goToDetails={(entry) =>
        NavigationShortcuts.showMoneyDetails({ type: entry.kind, moneyId: entry.id, contactId: id })
      }
      invoices={invoices.map((row) => ({
        ...row,
        kind: 'invoice',
        number: row.invoiceId,
        date: row.dueDate,
      }))}
      quotes={quotes.map((row) => ({ ...row, kind: 'quote', number: row.quoteId, date: row.dateCreated }))}
    />
  );
}

export const MoneyListContainer = routeParams(MoneyList);

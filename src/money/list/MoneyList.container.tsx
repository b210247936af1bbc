/*
 * Connects the invoices and quotes of one contact to the list screen. Rows come from the local
 * database, while fetches, which run when the screen is focused and online, refresh what is stored
 * there. Two ids are in play: `id` finds the local record and is used for navigation, and
 * `contactId` comes from that record and is sent along with the fetches. When loading ends without
 * an error and nothing is stored, the user is taken back to the contact's record.
 */
import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';
import { Analytics } from '../../analytics/Analytics';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import ErrorPage from '../../components/ErrorPage.component';
import { BottomSheetService } from '../../components/overlays/BottomSheetService';
import type { Contact } from '../../database/models/Contact';
import { CONTACT_TABLE_NAME } from '../../database/tables/Contact';
import { useRecord } from '../../database/useObservable';
import { useRows } from '../../database/useRows';
import { isHeritageEdition } from '../../flags/featureFlags';
import { getContactDisplayName } from '../../formatting/contactNames';
import { translate } from '../../i18n/translate';
import { routeParams } from '../../navigation/NavigationParameters.component';
import { NavigationShortcuts } from '../../navigation/NavigationShortcuts';
import { useHeaderActions } from '../../navigation/useHeaderActions';
import { dispatch, getState, type RootState } from '../../state/access';
import { useAppSelector } from '../../state/hooks';
import { InvoiceActions } from '../InvoiceActions';
import { getMoneyIcon } from '../moneyIcons';
import { QuoteActions } from '../QuoteActions';
import { MoneyListScreen } from './MoneyList.screen';

/**
 * True while either fetch runs, so the end of loading means that both have finished.
 */
const isFetching = ({ invoices, quotes }: RootState) => invoices.invoicesLoading || quotes.quotesLoading;
const hasFetchFailed = ({ invoices, quotes }: RootState) =>
  Boolean(invoices.invoicesErrors ?? quotes.quotesErrors);

/** Returns to the record once the service has confirmed that there is nothing to list. */
function useLeaveWhenEmpty(contact?: Contact | null): void {
  const navigation = useNavigation();
  const isLoading = useAppSelector(isFetching);
  // Remembers the previous value, since "not loading" also holds before the first fetch has begun.
  // Just the change from loading to not loading may trigger the check.
  const wasLoading = useRef(false);
  // An effect event sees the latest contact and navigation without making them dependencies, so a
  // new contact object does not run the effect again.
  const leaveIfEmpty = useEffectEvent(async () => {
    if (!contact || hasFetchFailed(getState())) return;
    // The rows on the screen may lag behind what the fetches have just stored.
    const [invoices, quotes] = await Promise.all([
      contact.invoices.fetchCount(),
      contact.quotes.fetchCount(),
    ]);
    // Focus is checked after the counts have arrived, because the user may have moved to another
    // screen in the meantime and must not be pulled away from it.
    if (invoices + quotes === 0 && navigation.isFocused()) NavigationShortcuts.showContactRecord({ contact });
  });
  useEffect(() => {
    if (wasLoading.current && !isLoading) void leaveIfEmpty();
    // Has to come after the comparison above, which needs the value from the previous run.
    wasLoading.current = isLoading;
  }, [isLoading]);
}

function MoneyList({ contactId: id }: { contactId?: string | null }) {
  const contact = useRecord(CONTACT_TABLE_NAME, id).value;
  const invoices = useRows(contact?.invoices) ?? [];
  const quotes = useRows(contact?.quotes) ?? [];
  const canEdit = !useAppSelector(isHeritageEdition);
  const hasFailed = useAppSelector(hasFetchFailed);
  const isOnline = useAppSelector(({ session }) => session.isNetworkConnected);
  const contactId = contact?.contactId;
  const isFocused = useIsFocused();

  // Becomes true again when the screen regains focus or the connection returns, which makes the
  // effect below fetch again.
  const canFetch = Boolean(contactId && isOnline && isFocused);

  // Also on each return: fetching another contact's invoices meanwhile has removed these.
  useEffect(() => {
    if (!canFetch) return;
    dispatch(InvoiceActions.fetch({ id, contactId }));
    dispatch(QuoteActions.fetch({ id, contactId }));
  }, [id, contactId, canFetch]);

  // Such a fetch may also begin while the list is open, after a slow e-mail with another contact's invoice.
  const isReplaced = useAppSelector(({ invoices }) => invoices.listedContactId !== contactId);
  // Reads the store again as well as the rendered value. On the same pass the effect above runs
  // first, and if its fetch has already set `listedContactId`, the rendered `isReplaced` is out of
  // date and a second fetch would be redundant. Quotes are not fetched here, as the condition
  // concerns the invoices.
  useEffect(() => {
    if (canFetch && isReplaced && getState().invoices.listedContactId !== contactId)
      dispatch(InvoiceActions.fetch({ id, contactId }));
  }, [id, contactId, canFetch, isReplaced]);

  useLeaveWhenEmpty(contact);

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
  // The add button is left out until the contact has loaded, and in the heritage edition.
  useHeaderActions({
    displayName: getContactDisplayName({ contact }),
    rightAction: canEdit && contact ? showAddSheet : undefined,
  });

  // Null is taken as a deleted contact. An undefined contact is not an error and goes on to the
  // checks below.
  if (contact === null) return <ErrorPage text={translate('errors.itemDeleted.contact')} />;
  // Stored rows take precedence over errors: with 2 invoices and no connection the list still
  // shows. The error page needs both lists to be empty, and being offline decides which text it
  // gets.
  if (invoices.length + quotes.length === 0 && (hasFailed || !isOnline))
    return <ErrorPage text={translate(isOnline ? 'errors.generic' : 'errors.checkConnection')} />;
  // Both kinds are mapped to one entry shape. `number` is the service's id of either, while `date`
  // is the due date of an invoice but the creation date of a quote.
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

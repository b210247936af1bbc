/*
 * Shows the invoice or quote that the route names by type and moneyId. MoneyDetails looks up the
 * record and the recipient, then hands both to the component for that kind. That component reads
 * the lines and shapes everything into the receipt that the shared screen draws. The recipient may
 * arrive later than the record, and until then there is no action button.
 */
import { useEffect } from 'react';
import ErrorPage from '../../components/ErrorPage.component';
import type { Invoice } from '../../database/models/Invoice';
import type { Quote } from '../../database/models/Quote';
import { INVOICE_TABLE_NAME } from '../../database/tables/Invoice';
import { QUOTE_TABLE_NAME } from '../../database/tables/Quote';
import { useRecord } from '../../database/useObservable';
import { useRows } from '../../database/useRows';
import { isHeritageEdition } from '../../flags/featureFlags';
import { translate } from '../../i18n/translate';
import { routeParams } from '../../navigation/NavigationParameters.component';
import { useHeaderActions } from '../../navigation/useHeaderActions';
import { useLastingRecord } from '../../navigation/useLastingRecord';
import { dispatch } from '../../state/access';
import { useAppSelector } from '../../state/hooks';
import { getInvoiceById } from '../invoicesApi';
import { QuoteActions } from '../QuoteActions';
import { useRecipient, type Recipient } from '../useRecipient';
import { MoneyDetailsScreen } from './MoneyDetails.screen';
import { getInvoiceAction, getQuoteAction, showInvoiceMenu } from './moneyDetailsActions';

type Props = { type?: string; moneyId?: string; contactId?: string | null };

function InvoiceDetails({ invoice, recipient }: { invoice: Invoice; recipient: Recipient | null }) {
  const items = useRows(invoice.items);
  const payments = useRows(invoice.payments);
  // A running fetch shows the placeholder only while no lines are stored; lines that are already
  // there stay visible during it.
  const isFetching = useAppSelector(({ invoices }) => invoices.invoicesLoading);
  const canEdit = !useAppSelector(isHeritageEdition);
  // The menu needs the recipient for its links, so the button stays disabled until recipient and
  // lines are known.
  useHeaderActions({
    disabled: !items || !recipient,
    rightAction: () => recipient && showInvoiceMenu(invoice, recipient, canEdit),
  });
  const { dueDate, invoiceId, notes, status, terms, totalDue, totalPaid } = invoice;
  return (
    <MoneyDetailsScreen
      action={recipient && getInvoiceAction(invoice, recipient, canEdit)}
      isLoading={!items || (isFetching && items.length === 0)}
      items={items ?? []}
      payments={payments ?? []}
      receipt={{
        kind: 'invoice',
        number: invoiceId,
        date: dueDate,
        notes,
        status,
        terms,
        totalDue,
        totalPaid,
      }}
    />
  );
}

function QuoteDetails({ quote, recipient }: { quote: Quote; recipient: Recipient | null }) {
  const items = useRows(quote.items);
  const { notes, quoteDate, quoteId, status, terms, total } = quote;
  // The error shows only when the rows have been read and are empty. While items is still null,
  // `items?.length === 0` is false, and stored lines outlast a failed request.
  const hasFailed = useAppSelector(({ quotes }) => quotes.quotesErrors !== null);
  // Depends on quoteId alone, so other changes to the record don't cause another request. `void`
  // keeps the effect from returning dispatch's result as a cleanup.
  useEffect(() => void dispatch(QuoteActions.fetchById(quoteId)), [quoteId]);
  return (
    <MoneyDetailsScreen
      action={recipient && getQuoteAction(quote, recipient)}
      hasFailed={hasFailed && items?.length === 0}
      items={items ?? []}
      payments={[]}
      receipt={{ kind: 'quote', number: quoteId, date: quoteDate, notes, status, terms, totalDue: total }}
    />
  );
}

function MoneyDetails({ type, moneyId, contactId }: Props) {
  const recipient = useRecipient(contactId);
  // Both lookups run in every render, as hooks must; the one that doesn't fit the type gets null
  // instead of an id.
  const invoice = useLastingRecord(INVOICE_TABLE_NAME, type === 'invoice' ? moneyId : null, {
    idField: 'invoiceId',
    param: 'moneyId',
    fetchAgain: getInvoiceById,
  }).value;
  const quote = useRecord(QUOTE_TABLE_NAME, type === 'quote' ? moneyId : null).value;
  // A quote leaves `invoice` empty, so the header action stays disabled for it. Once an invoice is
  // there, the key is left out rather than set to false, and InvoiceDetails supplies its own
  // value.
  useHeaderActions({ contact: recipient?.contact, ...(!invoice && { disabled: true }) });

  if (invoice) return <InvoiceDetails invoice={invoice} recipient={recipient} />;
  if (quote) return <QuoteDetails quote={quote} recipient={recipient} />;
  // Null and undefined differ here: the error page needs both lookups to be exactly null, and
  // while either is undefined the page stays blank. An unknown type also renders nothing.
  const isMissing = invoice === null && quote === null && (type === 'invoice' || type === 'quote');
  return isMissing ? <ErrorPage text={translate('errors.generic')} /> : null;
}

export const MoneyDetailsContainer = routeParams(MoneyDetails);

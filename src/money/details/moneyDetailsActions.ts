/*
 * Decides what the user can do with an invoice or quote, and carries it out. getInvoiceAction and
 * getQuoteAction return the details screen's single button, or null, and have no effect until
 * `run` is called. showInvoiceMenu opens a bottom sheet with the wider choice. Button and menu
 * share editInvoice, and the `source` handed down tells analytics which of them was used.
 */
import { Analytics } from '../../analytics/Analytics';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import { BottomSheetService, type SubmenuCategory } from '../../components/overlays/BottomSheetService';
import type { Invoice } from '../../database/models/Invoice';
import type { Quote } from '../../database/models/Quote';
import { isPhoneAccountAllowed } from '../../flags/lineChecks';
import { getContactDisplayName } from '../../formatting/contactNames';
import { translate } from '../../i18n/translate';
import { NavigationService } from '../../navigation/NavigationService';
import { NavigationShortcuts } from '../../navigation/NavigationShortcuts';
import { getCurrentUser } from '../../session/sessionSelectors';
import { getUserDisplayName } from '../../session/userHelpers';
import { dispatch, getState } from '../../state/access';
import { escapeHtml } from '../../utils/escapeHtml';
import { InvoiceActions } from '../InvoiceActions';
import { InvoiceStatus, isPaid, QuoteStatus, toMoneyStatus } from '../moneyStatus';
import type { MoneyKind } from '../moneyTypes';
import { handleEmailPaymentLink, handleTextPaymentLink, sharePaymentLink } from '../paymentLinks';
import type { Recipient } from '../useRecipient';

/**
 * The footer picks the button's label and look by `type` and calls `run` on press.
 */
export interface MoneyAction {
  type: 'thank' | 'edit';
  run: () => void;
}

/**
 * Typed as unknown[] so that `includes` accepts whatever toMoneyStatus returns.
 */
const EDITABLE: unknown[] = [InvoiceStatus.DRAFT, InvoiceStatus.SENT, InvoiceStatus.VIEWED];

/**
 * The placeholder for the number is named after the kind, invoiceNumber or quoteNumber. The body
 * is HTML, so names and company are escaped one by one before they are inserted; escaping the
 * finished text would also turn its `<br>` tags into visible characters. The subject takes the
 * name unescaped.
 */
function composeThanks(
  kind: MoneyKind,
  number: number,
  { contact, emailAddresses }: Recipient,
  source: string,
): void {
  const user = getCurrentUser(getState());
  const customerName = contact.givenName ?? '';
  NavigationShortcuts.showEmailModal({
    id: contact.contactId,
    emailAddresses,
    displayName: getContactDisplayName({ contact, emailAddresses }),
    subject: translate(`money.${kind}.prefill.subject`, { customerName }),
    body: translate(`money.${kind}.prefill.body`, {
      [`${kind}Number`]: number,
      customerName: escapeHtml(customerName),
      signatureName: escapeHtml(getUserDisplayName(user)),
      company: escapeHtml(user?.company ?? ''),
    }).replaceAll('\n', '<br>'),
  });
  Analytics.trackClick(AnalyticsEvents.NEW_EMAIL, { source });
}

/**
 * Passes the `id` fields of the two records, not invoiceId and contactId, which the email and
 * delete paths use.
 */
function editInvoice(invoice: Invoice, { contact }: Recipient, source: string): void {
  NavigationShortcuts.showEditInvoice({ invoiceId: invoice.id, contactId: contact.id });
  Analytics.trackClick(AnalyticsEvents.EDIT_INVOICE, { source });
}

/**
 * Being paid is checked first, so a paid invoice offers thanks even where editing is not allowed.
 * A sent invoice gives "edit" when canEdit is true and null when it is false.
 */
export function getInvoiceAction(
  invoice: Invoice,
  recipient: Recipient,
  canEdit: boolean,
): MoneyAction | null {
  const source = AnalyticsEvents.INVOICE_DETAILS;
  if (isPaid(invoice.status))
    return { type: 'thank', run: () => composeThanks('invoice', invoice.invoiceId, recipient, source) };
  const isEditable = canEdit && EDITABLE.includes(toMoneyStatus(invoice.status));
  return isEditable ? { type: 'edit', run: () => editInvoice(invoice, recipient, source) } : null;
}

export const getQuoteAction = (quote: Quote, recipient: Recipient): MoneyAction | null =>
  toMoneyStatus(quote.status) === QuoteStatus.ACCEPTED
    ? {
        type: 'thank',
        run: () => composeThanks('quote', quote.quoteId, recipient, AnalyticsEvents.QUOTE_DETAILS),
      }
    : null;

export function showInvoiceMenu(invoice: Invoice, recipient: Recipient, canEdit: boolean): void {
  const source = AnalyticsEvents.INVOICE_DETAILS_OVERFLOW;
  const { id, invoiceId, invoiceUrl } = invoice;
  // The `id` of a payment link is the invoiceId, not the id of the local record.
  const link = { id: invoiceId, invoiceUrl };
  const entries: (SubmenuCategory | false)[] = [
    isPhoneAccountAllowed() && {
      label: translate('invoicing.paymentOptions.text'),
      iconName: 'messages_bubble',
      value: 'text',
      action: () => handleTextPaymentLink(link, recipient, source),
    },
    {
      label: translate('invoicing.paymentOptions.email'),
      iconName: 'email',
      value: 'email',
      // Tracks two events with different sources: the sending names this menu, the new email names
      // the details page.
      action: () => {
        Analytics.trackClick(AnalyticsEvents.SEND_INVOICE, { method: AnalyticsEvents.EMAIL, source });
        handleEmailPaymentLink(link, recipient);
        Analytics.trackClick(AnalyticsEvents.NEW_EMAIL, { source: AnalyticsEvents.INVOICE_DETAILS });
      },
    },
    {
      // The menu's rows have one line, and would cut the label off at its line break.
      label: translate('invoicing.paymentPreview.sendOptions.sendViaOtherApps').replace('\n', ' '),
      iconName: 'share_ios',
      value: 'share_ios',
      action: () => {
        Analytics.trackClick(AnalyticsEvents.SEND_INVOICE, { method: AnalyticsEvents.SHARE, source });
        sharePaymentLink(link, recipient);
      },
    },
    canEdit && {
      label: translate('edit'),
      iconName: 'edit_box',
      value: 'edit',
      action: () => editInvoice(invoice, recipient, source),
    },
    !isPaid(invoice.status) && {
      label: translate('delete'),
      iconName: 'trash',
      value: 'delete',
      type: 'error',
      // Goes back right after the dispatch, without waiting for the outcome, so a failure can't be
      // shown on this page.
      action: () => {
        Analytics.trackClick(AnalyticsEvents.DELETE_INVOICE, { source });
        dispatch(InvoiceActions.delete({ id, invoiceId, contactId: recipient.contact.contactId }));
        NavigationService.back();
      },
    },
  ];
  // Entries that don't apply are false and drop out here, while the others keep their order.
  // Without phone account and edit right, a paid invoice is left with email and sharing.
  const items = entries.flatMap((category) => (category ? [{ category }] : []));
  BottomSheetService.showBottomSheet({ actionSheetSubmenu: { items } });
  Analytics.trackClick(source);
}

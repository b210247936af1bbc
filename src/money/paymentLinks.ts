/*
 * Hands an invoice's payment link over to a text conversation, an e-mail modal or the system's
 * share sheet. The text path may first lead to line set-up, to the contact's editor or to a choice
 * of number, and ends in `openConversation` once one number is settled. Callers supply a loaded
 * `Recipient`, and these functions navigate but store nothing about the invoice.
 */
import { Analytics } from '../analytics/Analytics';
import { AnalyticsEvents } from '../analytics/AnalyticsEvents';
import { showPhoneListBottomSheet } from '../contacts/showPhoneListBottomSheet';
import { getTimelineById } from '../conversations/TimelinesTable';
import { isOrvaPhoneSetUp, isPhoneAccountAllowed } from '../flags/lineChecks';
import { getContactDisplayName, getShortName } from '../formatting/contactNames';
import { formatTransactionalPhoneNumber, type TransactionalNumber } from '../formatting/transactionalNumber';
import { shareText } from '../host/share';
import { translate } from '../i18n/translate';
import { NavigationService } from '../navigation/NavigationService';
import { NavigationShortcuts } from '../navigation/NavigationShortcuts';
import { dispatch } from '../state/access';
import { AppActions } from '../state/AppActions';
import { escapeHtml } from '../utils/escapeHtml';
import { logError } from '../utils/logError';
import type { Recipient } from './useRecipient';

/** `id` is the service's id. */
export interface PaymentLink {
  id?: number;
  invoiceUrl?: string | null;
}

const LINE_SET_UP_LINK = 'orva://communications';

export const shortNameOf = ({ contact, emailAddresses }: Recipient): string =>
  getContactDisplayName({ contact, emailAddresses, isShort: true });

/**
 * False as well when phone accounts are not allowed at all, so the text path then goes on to the
 * contact's numbers.
 */
export const needsLineSetUp = (): boolean => isPhoneAccountAllowed() && !isOrvaPhoneSetUp();

/** Opens that conversation with the link ready to send. */
export async function openConversation(
  { id, invoiceUrl }: PaymentLink,
  { contact }: Recipient,
  timelineId: TransactionalNumber,
  source: string,
): Promise<void> {
  // A stored conversation is opened by its own id. Without one, the formatted number itself serves
  // as the id, and the flags mark the conversation as new.
  const timeline = await getTimelineById({ id: timelineId, idField: 'timelineId' });
  NavigationShortcuts.showConversation({
    message: translate('invoicing.paymentPreview.text.message', { name: getShortName(contact) ?? '' }),
    paymentData: { url: invoiceUrl ?? '', filename: `Invoice #${id}`, invoiceId: id },
    contactId: contact.contactId,
    channel: 'sms',
    shouldDisableHorizontalTransition: true,
    showUnreadCount: true,
    ...(timeline
      ? { timeline_id: timeline.id }
      : { timeline_id: timelineId, isNewConversation: true, isFromContactDetails: true }),
  });
  // The same lookup decides which click is tracked: an existing conversation or a new message. The
  // send event follows in both cases.
  Analytics.trackClick(timeline ? AnalyticsEvents.CONVERSATION : AnalyticsEvents.NEW_MESSAGE, { source });
  Analytics.trackClick(AnalyticsEvents.SEND_INVOICE, { method: AnalyticsEvents.TEXT, source });
}

/** Opens the conversation with the link ready to send, or whatever has to be set up first. */
export function handleTextPaymentLink(
  invoice: PaymentLink,
  recipient: Recipient,
  source: string,
  shouldDismissAfterChoice = false,
): void {
  const { contact, phoneNumbers } = recipient;
  // The order matters: the line check comes before the numbers, so a contact without a number
  // still leads to line set-up first. This branch only puts the deep link into the store.
  if (needsLineSetUp()) {
    dispatch(AppActions.setDeepLinkUrl(LINE_SET_UP_LINK));
  } else if (phoneNumbers.length === 0) {
    NavigationShortcuts.showEditContactDetails({
      kid: contact.id,
      title: translate('editContact'),
      shouldShowPostAddSuccessScreen: false,
      isNewContact: false,
    });
  } else if (phoneNumbers.length === 1) {
    void openConversation(invoice, recipient, formatTransactionalPhoneNumber(phoneNumbers[0].number), source);
  } else {
    const action = (number: string) => {
      // Dismissing waits until a number is picked, so cancelling the sheet leaves the screens
      // beneath it open.
      if (shouldDismissAfterChoice) NavigationService.dismissModalStack();
      return openConversation(invoice, recipient, formatTransactionalPhoneNumber(number), source);
    };
    showPhoneListBottomSheet({ contact, phoneNumbers, action });
  }
}

export function handleEmailPaymentLink(
  { id, invoiceUrl }: PaymentLink,
  { contact, emailAddresses }: Recipient,
): void {
  const name = getShortName(contact) ?? '';
  const url = invoiceUrl && /^https?:\/\//i.test(invoiceUrl) ? invoiceUrl : '';
  // The body is HTML, so the name and the link are escaped for it: a quote inside the link would
  // otherwise end its `href`. The subject takes the name unescaped.
  NavigationShortcuts.showEmailModal({
    displayName: emailAddresses.length > 0 ? getContactDisplayName({ contact, emailAddresses }) : '',
    emailAddresses,
    subject: translate('invoicing.paymentPreview.email.subject', { name }),
    body: translate('invoicing.paymentPreview.email.body', { name: escapeHtml(name), url: escapeHtml(url) }),
    invoiceId: id,
    invoiceUrl: url,
    id: contact.contactId,
  });
}

/** The app cannot tell whether the other app has sent it, so the invoice's status stays. */
export function sharePaymentLink({ invoiceUrl }: PaymentLink, recipient: Recipient): void {
  const message = translate('invoicing.paymentPreview.share.message', {
    name: shortNameOf(recipient),
    invoice: invoiceUrl ?? '',
  });
  shareText({ message }).catch((error) => logError('Unable to share the invoice', error));
}

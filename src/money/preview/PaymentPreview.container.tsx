/*
 * Connects the saved invoice, its recipient and the user to the screen on which a payment link is
 * sent. The invoice comes from the store once the save succeeds, and the recipient from the local
 * database. Each may still be null on an early render, so the actions check for them. The screen
 * works in two modes: normally the user picks a way to send, while in a hand-over the header
 * button continues straight to the channel that the caller has fixed.
 */
import { useState } from 'react';
import { Analytics } from '../../analytics/Analytics';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import { isOrvaPhoneSetUp, isPhoneAccountAllowed } from '../../flags/lineChecks';
import { getContactDisplayName } from '../../formatting/contactNames';
import { translate } from '../../i18n/translate';
import { routeParams } from '../../navigation/NavigationParameters.component';
import { NavigationService } from '../../navigation/NavigationService';
import { NavigationShortcuts } from '../../navigation/NavigationShortcuts';
import type { RouteParams } from '../../navigation/routeParams';
import type { Modals } from '../../navigation/routes';
import { useHeaderActions } from '../../navigation/useHeaderActions';
import { getCurrentUser } from '../../session/sessionSelectors';
import { getUserCompany, getUserFirstName } from '../../session/userHelpers';
import { useAppSelector } from '../../state/hooks';
import { sleep } from '../../utils/timing';
import { useRunOnce } from '../../utils/useRunOnce';
import type { RemoteInvoice } from '../moneyTypes';
import {
  handleEmailPaymentLink,
  handleTextPaymentLink,
  needsLineSetUp,
  openConversation,
  sharePaymentLink,
  shortNameOf,
} from '../paymentLinks';
import { useRecipient } from '../useRecipient';
import { PaymentPreviewScreen, type SendWay } from './PaymentPreview.screen';

type Params = RouteParams[typeof Modals.PAYMENT_PREVIEW_SHARE];

/** The composer is a modal too, and opens once the others have closed. */
const COMPOSER_DELAY_MS = 500;

/**
 * The order is the order on screen. With a line set up, text comes first. If a line is allowed but
 * not set up, text comes last and is shown as unavailable; if it is not allowed, text is left out.
 */
function getSendWays(): SendWay[] {
  if (isOrvaPhoneSetUp()) return ['text', 'email', 'share'];
  return isPhoneAccountAllowed() ? ['email', 'share', 'text'] : ['email', 'share'];
}

/** Outlasts the editor's reset, which comes while this screen still slides away. */
function useSavedInvoice(): RemoteInvoice | null {
  const updated = useAppSelector(({ invoices }) => invoices.updatedInvoice);
  const [invoice, setInvoice] = useState(updated);
  // Setting state during render makes React render again at once with the new invoice. The
  // comparison stops this from looping, and the check for a value keeps the last invoice when the
  // store is cleared.
  if (updated && updated !== invoice) setInvoice(updated);
  return invoice;
}

function PaymentPreview({ contact: given, shouldHideEmail, shouldHideSMS, timelineId }: Params) {
  const recipient = useRecipient(given?.id);
  const invoice = useSavedInvoice();
  const isLoading = useAppSelector(({ invoices }) => invoices.updateInvoicesLoading);
  const user = useAppSelector(getCurrentUser);
  const source = AnalyticsEvents.PREVIEW_INVOICE;
  // Either flag selects the hand-over: the header then reads "next" and no ways to send are
  // listed.
  const isHandOver = Boolean(shouldHideEmail || shouldHideSMS);

  // A second dismissal would close the screens of the tab below.
  const dismissThen = useRunOnce(async (next?: () => unknown) => {
    NavigationService.dismissModalStack();
    await next?.();
    return true;
  });

  // Every way out closes the editor, which then clears its lines and the saved invoice. Clearing them here would
  // leave an empty editor to a user who cancels the choice of a phone number.
  const finish = () => {
    if (!invoice) return;
    // The first match wins: hidden SMS means e-mail, a known `timelineId` means that conversation,
    // and hidden e-mail means choosing a number. While the recipient is null none of them match,
    // and the button only closes the screens.
    if (recipient && shouldHideSMS) handleEmailPaymentLink(invoice, recipient);
    else if (recipient && timelineId) void openConversation(invoice, recipient, timelineId, source);
    else if (recipient && shouldHideEmail) handleTextPaymentLink(invoice, recipient, source, true);
    else void dismissThen();
  };
  useHeaderActions({
    rightText: translate(isHandOver ? 'next' : 'done'),
    disabled: !invoice,
    rightAction: finish,
  });

  const send = (way: SendWay) => {
    if (!invoice || !recipient) return;
    // Sharing leaves this screen open, so the user can still choose another way afterwards.
    if (way === 'share') {
      sharePaymentLink(invoice, recipient);
      Analytics.trackClick(AnalyticsEvents.SEND_INVOICE, { method: AnalyticsEvents.SHARE, source });
    } else if (way === 'email') {
      // The composer opens only after the dismissal and the delay. Both clicks are tracked before
      // the wait.
      void dismissThen(async () => {
        Analytics.trackClick(AnalyticsEvents.NEW_EMAIL, { source });
        Analytics.trackClick(AnalyticsEvents.SEND_INVOICE, { method: AnalyticsEvents.EMAIL, source });
        await sleep(COMPOSER_DELAY_MS);
        handleEmailPaymentLink(invoice, recipient);
      });
    } else {
      // With exactly one number nothing is left to choose, so the screens close first. With
      // several, they must stay until the user picks one, and the `true` passed here closes them
      // then. Without a number, the contact's editor opens over this screen, unless the line has
      // to be set up first.
      const text = () => handleTextPaymentLink(invoice, recipient, source, true);
      if (recipient.phoneNumbers.length === 1) void dismissThen(text);
      else text();
    }
  };

  const showPreview = () =>
    NavigationShortcuts.showInvoicePreview({
      invoice,
      contactName: getContactDisplayName({ contact: recipient?.contact }),
      companyName: getUserCompany(user),
    });

  // `isLoading` is passed on only while no invoice is held, so a later save does not replace a
  // shown invoice with placeholders. A failed save leaves neither, which the screen shows as an
  // error.
  return (
    <PaymentPreviewScreen
      contactName={recipient ? shortNameOf(recipient) : ''}
      hasPhoneNumber={Boolean(recipient?.phoneNumbers.length)}
      invoice={invoice}
      isLoading={isLoading && !invoice}
      needsLineSetUp={needsLineSetUp()}
      onPreview={showPreview}
      onSend={send}
      userName={getUserFirstName(user)}
      ways={isHandOver ? [] : getSendWays()}
    />
  );
}

export const PaymentPreviewContainer = routeParams(PaymentPreview);

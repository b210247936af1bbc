/*
 * Runs the e-mail composer, from the route parameters to the dispatched send action. EmailComposer
 * looks up once what to start from and mounts EmailForm with it; when an unsent e-mail is taken up
 * instead, a new key remounts the form so that its local state begins anew. Subject, recipient and
 * sender live in hooks, the text in the editor controller, and attachments in the store, where
 * finished uploads arrive later. Sending hands over the e-mail together with a draft from which
 * such a form can be started again, then leaves the screen.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { Keyboard } from 'react-native';
import { from } from 'rxjs';
import { Analytics } from '../../analytics/Analytics';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import { eventName } from '../../analytics/eventName';
import { useAppointmentTypes } from '../../appointments/appointmentQueries';
import { generateEncodedVCard } from '../../businessLine/card/formatVCard';
import type { SelectOption } from '../../components/inputs/SelectOption';
import { SnackbarUtil } from '../../components/overlays/SnackbarUtil';
import { getVCardFilename } from '../../conversations/compose/loadVCard';
import { useObservable } from '../../database/useObservable';
import { confirm } from '../../device/confirm';
import { randomUuid } from '../../host/digest';
import { translate } from '../../i18n/translate';
import { InvoiceActions } from '../../money/InvoiceActions';
import { routeParams } from '../../navigation/NavigationParameters.component';
import { NavigationService } from '../../navigation/NavigationService';
import { NavigationShortcuts } from '../../navigation/NavigationShortcuts';
import { useAskBeforeLeaving } from '../../navigation/useAskBeforeLeaving';
import { useHeaderActions } from '../../navigation/useHeaderActions';
import { getUserFullName } from '../../session/userHelpers';
import { dispatch, getState } from '../../state/access';
import { useAppSelector } from '../../state/hooks';
import { showBookingLinks } from '../../templates/showBookingLinks';
import { showCommunicationTemplatePicker } from '../../templates/showCommunicationTemplatePicker';
import type { Template } from '../../templates/templateList';
import { escapeHtml } from '../../utils/escapeHtml';
import { pick } from '../../utils/objects';
import { useRunOnce } from '../../utils/useRunOnce';
import { EmailActions } from '../EmailActions';
import { useEditorController } from '../html/EditorController';
import { findUnsent, unsentEmails, type EmailDraft, type EmailParams } from '../unsentEmails';
import { EmailScreen } from './Email.screen';
import { useLinkedInvoices } from './useLinkedInvoices';
import { useRecipient } from './useRecipient';

const confirmDiscard = (): Promise<boolean> =>
  confirm({
    title: translate('email.emailDiscardAlertTitle'),
    message: translate('email.emailDiscardAlertMessage'),
    cancelText: translate('email.emailDiscardAlertNevermindText'),
    confirmText: translate('email.emailDiscardAlertCloseandDeleteText'),
  });

/**
 * Nothing is returned, because the saga does the upload and the finished file reaches the form
 * through the emails state of the store.
 */
function uploadCard(contactId: number | null): void {
  const { currentUser, phoneAccount } = getState().session;
  const fileData = generateEncodedVCard(currentUser, phoneAccount?.phoneNumber);
  dispatch(
    EmailActions.uploadFile({
      contactId,
      fileAssociation: 'CONTACT',
      fileData,
      fileName: getVCardFilename(getUserFullName(currentUser)),
      isPublic: false,
    }),
  );
  Analytics.trackEvent(eventName(AnalyticsEvents.EMAIL, AnalyticsEvents.SELECT_VCARD));
}

/**
 * The result goes into the editor as HTML, so the name is escaped: the & in a name like A&B must
 * not be read as markup.
 */
const introduction = (): string =>
  translate('vcard.introduction', { name: escapeHtml(getState().session.currentUser.givenName ?? '') });

const RECIPIENT = ['displayName', 'emailAddress', 'id'] as const;

/**
 * A card e-mail starts without a lookup, and so do parameters with a body but no invoice. In the
 * other cases a stored unsent e-mail takes precedence. An invoice's letter is not lost then:
 * useLinkedInvoices finds its id missing from the draft and, for the same contact, has the letter
 * added below the draft's text.
 */
const findStart = async (params: EmailParams): Promise<EmailDraft> => {
  if (params.isSendingVCF)
    return { ...params, subject: params.subject || translate('vcard.letsConnect'), body: introduction() };
  const unsent = params.body && !params.invoiceId ? undefined : await findUnsent(params);
  // The contact's address may have been corrected since.
  const recipient = params.invoiceId && params.emailAddress && pick(params, RECIPIENT);
  // The later spread wins, so the invoice's recipient replaces the stored one. Without an invoice
  // or an address, recipient is falsy and spreads to nothing.
  return unsent ? { ...unsent, ...recipient } : params;
};

function useSender(initial?: SelectOption) {
  const { id, email } = useAppSelector(({ session }) => session.currentUser);
  const users = useAppSelector((state) => state.users.users);
  const [from, onSelectFrom] = useState<SelectOption>(initial ?? { label: email ?? '', value: id ?? '' });
  return {
    from,
    onSelectFrom,
    fromOptions: users.map((user) => ({ label: user.email ?? '', value: user.id })),
  };
}

/**
 * The params follow the route and can change while the form is mounted; the local state is filled
 * from start on the first render only.
 */
interface Props {
  params: EmailParams;
  start: EmailDraft;
  /** Starts again from an e-mail that could not be sent. */
  onUnsentFound: (unsent: EmailDraft) => void;
}

function EmailForm({ params, start, onUnsentFound }: Props) {
  // One id serves for the life of the form. A draft that is taken up keeps its own, so discarding
  // removes that stored e-mail and sending again reuses its id.
  const [unsentId] = useState(() => start.unsentId ?? randomUuid());
  const toRow = useRecipient(start);
  const sender = useSender(start.from);
  const [subject, setSubject] = useState(start.subject ?? '');
  const [hasCard, setHasCard] = useState(Boolean(start.isSendingVCF));
  const { editorContents, editorProps, replaceAllContents } = useEditorController(start.body);
  const appointmentTypes = useAppointmentTypes();
  const attachments = useAppSelector(({ emails }) => emails.emailAttachments);
  const isUploading = useAppSelector(({ emails }) => emails.emailAttachmentUploading);
  const { to, recipient, displayName } = toRow;
  // A subject that is already there stays, and the letter goes below the text: "Hi" and "Pay"
  // become "Hi<br>Pay". With an empty editor the filter drops the empty part, so no leading break
  // appears.
  const getInvoices = useLinkedInvoices(start, params, recipient, (letter) => {
    if (!subject) setSubject(letter.subject ?? '');
    replaceAllContents([editorContents, letter.body].filter(Boolean).join('<br>'));
  });

  // A draft does not hold its attachments, only the flag, so the card is uploaded anew. On a
  // remount React runs the old form's cleanup before the new form's effect; thus the discarding of
  // old attachments is requested before the new upload starts.
  useEffect(() => {
    if (start.isSendingVCF) uploadCard(Number(start.id) || null);
    return () => void dispatch({ type: EmailActions.COMPOSER_CLOSED });
  }, [start]);

  const hasText = Boolean(subject || editorContents);
  // The stored copy is removed only after the user has agreed; the removal is not awaited, and the
  // answer tells the caller whether to go on.
  const askToDiscard = async () => {
    const isDiscarded = await confirmDiscard();
    if (isDiscarded) void unsentEmails.remove(unsentId);
    return isDiscarded;
  };
  const allowLeaving = useAskBeforeLeaving({
    input: [subject, editorContents],
    asksOnBack: hasText,
    ask: askToDiscard,
  });
  // With text, the question is left to the leaving hook, which gets the same hasText as
  // asksOnBack. An empty form asks here.
  const cancel = async () => {
    if (hasText || (await askToDiscard())) NavigationService.back();
  };

  // A failed e-mail that is to be retried comes as new parameters.
  const [openedId] = useState(params.unsentId);
  // As an effect event it sees the current text and id without being a dependency. The checks run
  // from cheap to intrusive: the user is asked only if a different unsent e-mail exists and there
  // is text to lose.
  const openUnsent = useEffectEvent(async () => {
    const unsent = await findUnsent(params);
    if (unsent && unsent.unsentId !== unsentId && (!hasText || (await askToDiscard()))) onUnsentFound(unsent);
  });
  // The id that the form was opened with was already handled by findStart, so only a later,
  // different one leads to a lookup.
  useEffect(() => {
    if (params.unsentId && params.unsentId !== openedId) void openUnsent();
  }, [openedId, params.unsentId]);

  const send = useRunOnce(async () => {
    if (!toRow.checkAddress()) return false;
    // The editor's line breaks have no effect in HTML: "a\nb" is sent as "a<br>b".
    const body = editorContents.replaceAll('\n', '<br>');
    // A template or an edit may have removed an invoice's letter.
    const invoices = getInvoices().filter(({ url }) => body.replaceAll('&amp;', '&').includes(url));
    // A sender without an id has the value '', which Number turns into 0 and the fallback into
    // null.
    const email = {
      attachmentIds: attachments.map(({ id }) => id),
      to: to.trim(),
      userId: Number(sender.from.value) || null,
      body,
      recipient,
      subject,
    };
    // The draft uses the names of the route parameters, such as emailAddress and id, so that it
    // can serve as start later. Its isSendingVCF is taken from the attachments actually present,
    // which makes a retry upload the card again. The onceSent actions are dispatched by the saga
    // only after success.
    dispatch(
      EmailActions.send(email, {
        onceSent: invoices.map(({ id, contactId }) => InvoiceActions.setInvoiceToSent(id, { contactId })),
        draft: {
          body,
          displayName,
          emailAddress: email.to,
          from: sender.from,
          id: recipient,
          invoices,
          unsentId,
          isSendingVCF: attachments.length > 0,
          subject,
        },
      }),
    );
    Analytics.trackClick(eventName(AnalyticsEvents.EMAIL, AnalyticsEvents.SEND));
    // This has to come before going back, as the text is still in the form and would otherwise
    // raise the question about discarding.
    allowLeaving();
    NavigationService.back();
    return true;
  });
  // Sending waits for a running upload, because the attachment ids are read from the store at the
  // moment of sending.
  useHeaderActions({ disabled: toRow.disableSend || isUploading, leftAction: cancel, rightAction: send });

  // Omitted arguments become empty strings, so a bare fill() clears both subject and text.
  const fill = (newSubject = '', html = '') => {
    setSubject(newSubject);
    replaceAllContents(html);
  };
  const insertTemplate = (template: Template) => {
    fill(template.subject ?? '', template.content ?? '');
    Analytics.trackEvent(
      eventName(AnalyticsEvents.COMMUNICATION_TEMPLATE, AnalyticsEvents.COMM_TEMPLATE_INSERTED_HTML),
    );
    SnackbarUtil.showSnackbar(
      translate('communicationTemplates.templateInserted'),
      () => fill(),
      undefined,
      'long',
      translate('communicationTemplates.undo'),
    );
  };
  // Only empty fields are filled in, so what the user has written survives adding the card.
  const addAttachment = () => {
    setHasCard(true);
    if (!subject) setSubject(translate('vcard.letsConnect'));
    if (!editorContents) replaceAllContents(introduction());
    uploadCard(recipient);
  };
  // The lookup is made only for an empty form, since taking up the unsent e-mail remounts the form
  // and would drop anything typed.
  const selectRecipient: typeof toRow.handleContactSelect = async (emailAddress, contact) => {
    toRow.handleContactSelect(emailAddress, contact);
    const unsent = subject || editorContents ? undefined : await findUnsent({ emailAddress });
    if (unsent) onUnsentFound(unsent);
  };
  const showEditInvoice = () => {
    Keyboard.dismiss();
    NavigationShortcuts.showEditInvoice({ contactId: String(recipient), shouldHideSMS: true });
  };
  return (
    <EmailScreen
      {...sender}
      addAttachment={addAttachment}
      attachments={attachments}
      editorProps={editorProps}
      hasAttachments={hasCard}
      onChangeTextSubjectField={setSubject}
      removeAttachment={(fileId) => dispatch(EmailActions.deleteFile(fileId))}
      showAppointmentTypes={
        appointmentTypes.length > 0 ? () => showBookingLinks(appointmentTypes, replaceAllContents) : undefined
      }
      showEditInvoice={showEditInvoice}
      showTemplates={() =>
        showCommunicationTemplatePicker({
          type: 'HTML',
          itemAction: insertTemplate,
          shouldShowManageLink: true,
        })
      }
      subject={subject}
      toRow={{ ...toRow, handleContactSelect: selectRecipient }}
    />
  );
}

/** Keeps what it has started from when an invoice comes back as new parameters. */
function EmailComposer(params: EmailParams) {
  // The initializer runs on the first render only, so later parameters do not repeat the lookup.
  // Until it resolves there is no start, and nothing is rendered.
  const [source] = useState(() => from(findStart(params)));
  const initial = useObservable(source).value;
  const [unsent, setUnsent] = useState<EmailDraft>();
  const start = unsent ?? initial;
  return start ? (
    <EmailForm key={unsent?.unsentId} onUnsentFound={setUnsent} params={params} start={start} />
  ) : null;
}

export const EmailFormContainer = routeParams(EmailComposer);

import { useEffect, useState } from 'react';
import { Keyboard } from 'react-native';
import { Analytics } from '../../analytics/Analytics';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import { eventName } from '../../analytics/eventName';
import { useAppointmentTypes } from '../../appointments/appointmentQueries';
import { generateEncodedVCard } from '../../businessLine/card/formatVCard';
import type { SelectOption } from '../../components/inputs/SelectOption';
import { SnackbarUtil } from '../../components/overlays/SnackbarUtil';
import { getVCardFilename } from '../../conversations/compose/loadVCard';
import { confirm } from '../../device/confirm';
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
import { useRunOnce } from '../../utils/useRunOnce';
import { EmailActions, type EmailParams } from '../EmailActions';
import { useEditorController } from '../html/EditorController';
import { EmailScreen } from './Email.screen';
import { useInvoiceIds } from './useInvoiceIds';
import { useRecipient } from './useRecipient';

const confirmDiscard = (): Promise<boolean> =>
  confirm({
    title: translate('email.emailDiscardAlertTitle'),
    message: translate('email.emailDiscardAlertMessage'),
    cancelText: translate('email.emailDiscardAlertNevermindText'),
    confirmText: translate('email.emailDiscardAlertCloseandDeleteText'),
  });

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

const introduction = (): string =>
  translate('vcard.introduction', { name: escapeHtml(getState().session.currentUser.givenName ?? '') });

/** What the form starts from. An opener without a text of its own gets the e-mail to that address that failed to send. */
function startFrom(params: EmailParams): EmailParams {
  if (params.body) return params;
  if (params.isSendingVCF)
    return { ...params, subject: params.subject || translate('vcard.letsConnect'), body: introduction() };
  return (
    getState().emails.unsent.find(
      ({ emailAddress }) => emailAddress && emailAddress === params.emailAddress,
    ) ?? params
  );
}

function useSender() {
  const { id, email } = useAppSelector(({ session }) => session.currentUser);
  const users = useAppSelector((state) => state.users.users);
  const [from, onSelectFrom] = useState<SelectOption>({ label: email ?? '', value: id ?? '' });
  return {
    from,
    onSelectFrom,
    fromOptions: users.map((user) => ({ label: user.email ?? '', value: user.id })),
  };
}

function EmailForm(params: EmailParams) {
  const [start] = useState(() => startFrom(params));
  const toRow = useRecipient(start);
  const sender = useSender();
  const [subject, setSubject] = useState(start.subject ?? '');
  const [hasCard, setHasCard] = useState(Boolean(start.isSendingVCF));
  const { editorContents, editorProps, replaceAllContents } = useEditorController(start.body);
  const appointmentTypes = useAppointmentTypes();
  const attachments = useAppSelector(({ emails }) => emails.emailAttachments);
  const isUploading = useAppSelector(({ emails }) => emails.emailAttachmentUploading);
  const { to, recipient, displayName } = toRow;
  const getInvoiceIds = useInvoiceIds(start, params, recipient, (letter) => {
    if (!subject) setSubject(letter.subject ?? '');
    replaceAllContents([editorContents, letter.body].filter(Boolean).join('<br>'));
  });

  useEffect(() => {
    dispatch({ type: EmailActions.UNSENT_TAKEN, body: start.body });
    if (start.isSendingVCF) uploadCard(Number(start.id) || null);
    return () => void dispatch({ type: EmailActions.COMPOSER_CLOSED });
  }, [start]);

  const endQuestion = useAskBeforeLeaving({
    isChanged: Boolean(subject || editorContents),
    asksOnBack: true,
    ask: confirmDiscard,
  });
  const send = useRunOnce(async () => {
    const invoiceIds = getInvoiceIds();
    const body = editorContents.replaceAll('\n', '<br>');
    const email = {
      attachmentIds: attachments.map(({ id }) => id),
      to,
      userId: Number(sender.from.value) || null,
      body,
      recipient,
      subject,
    };
    dispatch(
      EmailActions.send(email, {
        onceSent: invoiceIds.map((id) => InvoiceActions.setInvoiceToSent(id, { contactId: recipient })),
        draft: {
          body,
          displayName,
          emailAddress: to,
          id: recipient,
          invoiceId: invoiceIds.at(-1),
          isSendingVCF: attachments.length > 0,
          subject,
        },
      }),
    );
    Analytics.trackClick(eventName(AnalyticsEvents.EMAIL, AnalyticsEvents.SEND));
    endQuestion();
    NavigationService.back();
    return true;
  });
  useHeaderActions({ disabled: toRow.disableSend || isUploading, rightAction: send });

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
  const addAttachment = () => {
    setHasCard(true);
    if (!subject) setSubject(translate('vcard.letsConnect'));
    if (!editorContents) replaceAllContents(introduction());
    uploadCard(recipient);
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
      toRow={toRow}
    />
  );
}

export const EmailFormContainer = routeParams(EmailForm);

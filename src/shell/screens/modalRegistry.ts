import {
  AppointmentsFTUModal,
  BookAppointmentModal,
  BookContactModal,
  BookTypeModal,
} from '../../appointments/appointments.nav';
import {
  AddCallForwardingNumberModal,
  AutoReplyMessageEditModal,
  CreateVoicemailGreetingModal,
  SnoozeFTUModal,
  SnoozeModal,
} from '../../businessLine/callSettings/callSettings.nav';
import {
  BusinessWebViewModal,
  MessagingConfirmNumber,
  MessagingSetupChooseAreaCode,
  MessagingSetupChooseNumber,
  MessagingSetupConfirmation,
  TrustedNumberCodeVerification,
  TrustedNumberSetupModal,
  UserVerificationReconsiderModal,
} from '../../businessLine/setup/lineSetup.nav';
import { CallFTUModal, NewPhoneCallModal, PostCallModal } from '../../calling/calling.nav';
import {
  AddContactDoneModal,
  EditContactDetailsModal,
  ImportContactsModal,
} from '../../contacts/contacts.nav';
import {
  ConversationDetailsModal,
  ConversationModal,
  EditConversationDetailsModal,
  StarredElementsModal,
} from '../../conversations/conversations.nav';
import { EmailFormModal } from '../../emails/emails.nav';
import {
  AppPreviewAutomationModal,
  AppPreviewCallingModal,
  AppPreviewContactsModal,
  AppPreviewMessagingModal,
  CommsPreviewCallingModal,
  CommsPreviewMessagingModal,
  CommsPreviewModal,
  LearnBasicCardModal,
  LearnMoreModal,
  WhatsNewModal,
} from '../../learning/learning.nav';
import {
  EditInvoiceModal,
  EditMoneyItem,
  EditMoneyItemPresentation,
  InvoiceItemsList,
  MoneyPreview,
  PaymentPreview,
} from '../../money/money.nav';
import type { ScreenEntry } from '../../navigation/screenEntry.component';
import { AccountListModal, HeritageModal } from '../../session/accounts/accountModals.nav';
import { EditCurrentUserDetailsModal, FeedbackFormModal } from '../../settings/settings.nav';
import { ProfileTypeSelectScreenModal, SignUpScreenModal } from '../../signUp/signUp.nav';
import { SegmentationScreenModals } from '../../signUp/segmentation/questionRoutes.nav';
import { SnapCameraModal, SnapContactDone, SnapShowContact } from '../../snap/snap.nav';
import { EditTagModal, TagsFTUModal, TagsListModal } from '../../tags/tags.nav';
import { EditTaskModal } from '../../tasks/edit/editTask.nav';
import { EditNoteModal } from '../../tasks/notes/notes.nav';
import { TemplateEditorEmail, TemplateEditorSMS, TemplateManagerModal } from '../../templates/templates.nav';

/** The screens over the tabs. Each entry is defined beside its screen. */
export const MODALS: ScreenEntry[] = [
  AccountListModal,
  AddCallForwardingNumberModal,
  AddContactDoneModal,
  AppointmentsFTUModal,
  AppPreviewCallingModal,
  AppPreviewMessagingModal,
  AppPreviewContactsModal,
  AppPreviewAutomationModal,
  AutoReplyMessageEditModal,
  BookAppointmentModal,
  BookContactModal,
  BookTypeModal,
  HeritageModal,
  CommsPreviewModal,
  CommsPreviewCallingModal,
  CommsPreviewMessagingModal,
  ConversationModal,
  ConversationDetailsModal,
  CreateVoicemailGreetingModal,
  EditCurrentUserDetailsModal,
  EditConversationDetailsModal,
  EditInvoiceModal,
  EditMoneyItem,
  EditNoteModal,
  EditTagModal,
  EditTaskModal,
  EmailFormModal,
  FeedbackFormModal,
  ImportContactsModal,
  InvoiceItemsList,
  LearnBasicCardModal,
  LearnMoreModal,
  MessagingSetupChooseAreaCode,
  MessagingConfirmNumber,
  MessagingSetupChooseNumber,
  NewPhoneCallModal,
  PaymentPreview,
  PostCallModal,
  SnapCameraModal,
  SnapShowContact,
  SnapContactDone,
  StarredElementsModal,
  TagsListModal,
  TemplateManagerModal,
  TemplateEditorEmail,
  TemplateEditorSMS,
  TrustedNumberSetupModal,
  TrustedNumberCodeVerification,
  UserVerificationReconsiderModal,
  MessagingSetupConfirmation,
  SignUpScreenModal,
  ...SegmentationScreenModals,
  ProfileTypeSelectScreenModal,
  BusinessWebViewModal,
];

/** The modals that leave a strip of the screen beneath them visible. */
export const PRESENTATION_MODALS: ScreenEntry[] = [
  CallFTUModal,
  EditContactDetailsModal,
  EditMoneyItemPresentation,
  MoneyPreview,
  SnoozeFTUModal,
  SnoozeModal,
  TagsFTUModal,
  WhatsNewModal,
];

import { AccountListModal, HeritageModal } from '../session/accounts/accountModals.nav';
import { EditTaskModal } from '../tasks/edit/editTask.nav';
import { laterModals as later } from './laterModals';
import { laterPresentationModals } from './laterPresentationModals';
import type { ScreenEntry } from './screenEntry.component';

/**
 * The screens over the tabs. Each is defined beside its screen; here they are only gathered, when the tabs
 * first open.
 */
export const getModals = (): ScreenEntry[] => [
  AccountListModal,
  later.AddCallForwardingNumberModal,
  later.AddContactDoneModal,
  later.AppointmentsFTUModal,
  later.AppPreviewCallingModal,
  later.AppPreviewMessagingModal,
  later.AppPreviewContactsModal,
  later.AppPreviewAutomationModal,
  later.AutoReplyMessageEditModal,
  later.BookAppointmentModal,
  later.BookContactModal,
  later.BookTypeModal,
  HeritageModal,
  later.CommsPreviewModal,
  later.CommsPreviewCallingModal,
  later.CommsPreviewMessagingModal,
  later.ConversationModal,
  later.ConversationDetailsModal,
  later.CreateVoicemailGreetingModal,
  later.EditCurrentUserDetailsModal,
  later.EditConversationDetailsModal,
  later.EditInvoiceModal,
  later.EditMoneyItem,
  later.EditNoteModal,
  later.EditTagModal,
  EditTaskModal,
  later.EmailFormModal,
  later.FeedbackFormModal,
  later.ImportContactsModal,
  later.InvoiceItemsList,
  later.LearnBasicCardModal,
  later.LearnMoreModal,
  later.MessagingSetupChooseAreaCode,
  later.MessagingConfirmNumber,
  later.MessagingSetupChooseNumber,
  later.NewPhoneCallModal,
  later.PaymentPreview,
  later.PostCallModal,
  later.SnapCameraModal,
  later.SnapShowContact,
  later.SnapContactDone,
  later.StarredElementsModal,
  later.TagsListModal,
  later.TemplateManagerModal,
  later.TemplateEditorEmail,
  later.TemplateEditorSMS,
  later.TrustedNumberSetupModal,
  later.TrustedNumberCodeVerification,
  later.UserVerificationReconsiderModal,
  later.MessagingSetupConfirmation,
  later.BusinessAgeScreenModal,
  later.BusinessCurrentSolutionScreenModal,
  later.BusinessEmployeesScreenModal,
  later.BusinessIndustryScreenModal,
  later.BusinessSellScreenModal,
  later.SignUpScreenModal,
  later.PersonalSegmentationScreenModal,
  later.ProfileTypeSelectScreenModal,
  later.BusinessWebViewModal,
];

/** The modals that leave the screen beneath in sight above them. */
export const getPresentationModals = (): ScreenEntry[] => Object.values(laterPresentationModals);

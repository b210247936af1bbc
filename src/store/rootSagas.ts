import { performanceSaga } from '../analytics/performanceSaga';
import { appointmentsSaga } from '../appointments/appointmentsSaga';
import { callForwardingNumbersSaga } from '../businessLine/callSettings/forwarding/callForwardingNumbersSaga';
import { voicemailGreetingsSaga } from '../businessLine/callSettings/greetings/voicemailGreetingsSaga';
import { snoozeSettingsSaga } from '../businessLine/callSettings/snooze/snoozeSettingsSaga';
import { trustedProductsSaga } from '../businessLine/callSettings/verification/trustedProductsSaga';
import watchPhoneAccount from '../businessLine/phoneAccountSaga';
import { activityFeedSagas } from '../contacts/activity/activityFeedSagas';
import { companiesSaga } from '../contacts/companies/companiesSaga';
import { contactsSaga } from '../contacts/contactsSaga';
import { smsSaga } from '../conversations/smsSaga';
import { timelinesSaga } from '../conversations/timelinesSaga';
import { emailSaga } from '../emails/emailSaga';
import { localesSaga } from '../locales/localesSaga';
import { invoicesSaga } from '../money/invoicesSaga';
import { quotesSaga } from '../money/quotesSaga';
import { notificationsSaga } from '../notifications/preferences/notificationsSaga';
import { reviewSaga } from '../review/reviewSaga';
import { sessionSaga } from '../session/sessionSaga';
import { usersSaga } from '../session/usersSaga';
import { deleteAppIdSaga } from '../settings/deleteAccount/deleteAppIdSaga';
import { feedbackSaga } from '../settings/feedback/feedbackSaga';
import { provisioningSaga } from '../signUp/provisioningSaga';
import { snapSaga } from '../snap/snapSaga';
import { syncSaga } from '../sync/syncSaga';
import { tagsSaga } from '../tags/tagsSaga';
import { notesSaga } from '../tasks/notes/notesSaga';
import { tasksSaga } from '../tasks/tasksSaga';
import { communicationTemplateSaga } from '../templates/communicationTemplateSaga';
import { mergeFieldSaga } from '../templates/mergeFields/mergeFieldSaga';
import { campaignsSaga } from '../webPages/campaignsSaga';
import appSaga from './appSaga';

/** The long-lived flows in the order in which the store starts them. */
export const rootSagas = {
  activityFeedSaga: activityFeedSagas,
  appointmentsSaga,
  appSaga,
  appProvisioningSaga: provisioningSaga,
  callForwardingNumbersSaga,
  campaignsSaga,
  communicationTemplateSaga,
  companiesSaga,
  contactsSaga,
  deleteAppIdSaga,
  emailSaga,
  feedbackSaga,
  invoicesSaga,
  localesSaga,
  mergeFieldSaga,
  notesSaga,
  notificationsSaga,
  performanceSaga,
  phoneAccountSaga: watchPhoneAccount,
  quotesSaga,
  reviewSaga,
  sessionSaga,
  smsSaga,
  snoozeSettingsSaga,
  snapSaga,
  syncSaga,
  tagsSaga,
  tasksSaga,
  timelinesSaga,
  trustedProductsSaga,
  usersSaga,
  voicemailGreetingsSaga,
} satisfies Record<string, () => Generator>;

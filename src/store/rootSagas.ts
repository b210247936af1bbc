import appSaga from './appSaga';

type RootSaga = () => Generator;

/**
 * The long-lived flows in the order in which the store starts them. A flow whose capability is not built
 * yet has no entry and is skipped.
 */
export const rootSagas = {
  activityFeedSaga: undefined,
  appointmentsSaga: undefined,
  appSaga,
  appProvisioningSaga: undefined,
  callForwardingNumbersSaga: undefined,
  campaignsSaga: undefined,
  communicationTemplateSaga: undefined,
  companiesSaga: undefined,
  contactsSaga: undefined,
  emailSaga: undefined,
  feedbackSaga: undefined,
  invoicesSaga: undefined,
  localesSaga: undefined,
  mergeFieldSaga: undefined,
  notesSaga: undefined,
  notificationsSaga: undefined,
  performanceSaga: undefined,
  phoneAccountSaga: undefined,
  quotesSaga: undefined,
  reviewSaga: undefined,
  sessionSaga: undefined,
  smsSaga: undefined,
  snapSaga: undefined,
  snoozeSettingsSaga: undefined,
  syncSaga: undefined,
  tagsSaga: undefined,
  tasksSaga: undefined,
  timelinesSaga: undefined,
  trustedProductsSaga: undefined,
  usersSaga: undefined,
  voicemailGreetingsSaga: undefined,
} satisfies Record<string, RootSaga | undefined>;

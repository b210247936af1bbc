/*
 * Turns requests such as "show this contact" into a route name and parameters, and passes them to
 * NavigationService, which dispatches in the next frame; when a shortcut returns, the screen is
 * not open yet. Plain targets are built once, at load, by `open`, `openWith` and `openInTab`; the
 * functions written out choose between routes, reshape their arguments or refuse to open. The
 * groups by subject are spread into one exported object, so a name must be unique across them, or
 * the later group's function replaces the earlier one's.
 */
import { Analytics } from '../analytics/Analytics';
import { AnalyticsEvents } from '../analytics/AnalyticsEvents';
import { logError } from '../utils/logError';
import { NavigationService } from './NavigationService';
import { routeOfStep } from './numberFlowSteps';
import type { NumberFlow, ParamsOf, RecordRef, RouteParams } from './routeParams';
import { Modals, RouteNames, Tabs, type RouteName, type TabName } from './routes';

/**
 * Looks the service's method up at each call, not at load, so a method replaced later, for
 * instance by a spy, is the one that runs.
 */
const navigate: typeof NavigationService.navigate = (name, params) =>
  NavigationService.navigate(name, params);

/**
 * The routes with declared parameters; `openWith` accepts no others, which keeps its defaults and
 * fixed values checked against the route's own type.
 */
type WithParams = keyof RouteParams;

/** A given null or false is passed on; only what is absent takes its default. */
function fill<P extends object>(params: P, defaults: Partial<P>): P {
  // A key that is present but undefined counts as absent, which spreading the parameters over the
  // defaults would get wrong. With the defaults `{ contactId: -1, channel: 'sms' }`, the
  // parameters `{ contactId: null, channel: undefined }` become `{ contactId: null, channel: 'sms'
  // }`.
  const missing = Object.entries(defaults).filter(([name]) => params[name as keyof P] === undefined);
  return { ...params, ...Object.fromEntries(missing) };
}

/** Opens a target that takes no parameters; whatever a press hands over is ignored. */
const open = (name: RouteName, params?: object) => (): void => navigate(name, params);

/** Opens a target with the caller's parameters over the defaults and under the fixed ones. */
const openWith =
  <N extends WithParams>(
    name: N,
    defaults: Partial<RouteParams[N]> = {},
    fixed: Partial<RouteParams[N]> = {},
  ) =>
  (params: ParamsOf<N> = {} as ParamsOf<N>): void =>
    navigate(name, { ...fill(params, defaults as Partial<ParamsOf<N>>), ...fixed });

/** Opens a screen inside a tab from anywhere, above the tab's first screen unless `initial` is set. */
const openInTab =
  (tab: TabName, screen: RouteName, params?: object, initial = false) =>
  (): void =>
    navigate(tab, { screen, ...(params && { params }), initial });

/**
 * These four types serve the functions below that must look into their parameters before they open
 * anything; the rest get their types through `openWith`.
 */
type ChosenNumber = ParamsOf<typeof RouteNames.CHOOSE_NUMBER>;
type CodeVerification = ParamsOf<typeof RouteNames.TRUSTED_NUMBER_CODE_VERIFICATION>;
type Greeting = ParamsOf<typeof RouteNames.VOICEMAIL_GREETING>;
type Email = ParamsOf<typeof Modals.EMAIL_FORM>;

/**
 * Where a shortcut takes a whole contact, the screen gets just its id, as `kid`.
 */
const contacts = {
  showContactRecord: ({ contact }: { contact?: RecordRef | null }): void => {
    // Without a contact the request ends in the log and nothing opens, so a caller may pass null.
    if (!contact) return logError('Cannot show contact record -- No contact provided');
    // Goes through the contacts tab with `initial: false`, so the list lies beneath the record and
    // going back leads there.
    openInTab(Tabs.CONTACTS, RouteNames.CONTACT_RECORD, { kid: contact.id })();
  },
  showContactDetails: ({ contact }: { contact?: RecordRef | null }): void => {
    if (!contact) return logError('Cannot show contact details -- No contact provided');
    // Names the route directly and leaves it to the service to find the navigator that holds it.
    navigate(RouteNames.CONTACT_DETAILS, { kid: contact.id });
  },
  showEditContactDetails: openWith(Modals.EDIT_CONTACT_DETAILS),
  showAddContactDone: openWith(RouteNames.ADD_CONTACT_DONE),
  // Callers decide just `isFTU`; the other values are fixed, and the argument may be left out.
  showImportContacts: ({ isFTU = false }: { isFTU?: boolean } = {}): void =>
    navigate(Modals.IMPORT_CONTACTS, { disabled: true, count: 0, isLoaded: true, isFTU }),
  showActivityTags: openWith(RouteNames.CONTACT_TAGS),
  showCommsList: openWith(RouteNames.CONTACT_COMMS),
  showCalls: openWith(RouteNames.CONTACT_CALLS),
  showContactNotes: openWith(RouteNames.CONTACT_NOTES),
  showNoteDetails: openWith(RouteNames.CONTACT_NOTE_DETAILS),
  showTasks: openWith(RouteNames.CONTACT_TASKS),
  showEmails: openWith(RouteNames.CONTACT_EMAILS),
  showEmailDetails: openWith(RouteNames.CONTACT_EMAIL_DETAILS),
  showAppointments: openWith(RouteNames.CONTACT_APPOINTMENTS),
  showContactAppointmentDetails: openWith(RouteNames.CONTACT_APPOINTMENT_DETAILS),
  showMoney: openWith(RouteNames.CONTACT_MONEY),
  showMoneyDetails: openWith(RouteNames.CONTACT_MONEY_DETAIL),
  showCampaignsWebView: openWith(RouteNames.CAMPAIGN_WEB_VIEW),
  showTagsList: open(Modals.TAGS),
  // Passes an object even without an id. The service merges only when it gets no parameters, so an
  // open screen doesn't keep its previous `tagId`.
  showTagDetail: (tagId?: string): void => navigate(Modals.TAGS_DETAIL, { tagId }),
  // Hands its argument on as the parameters, so wrap it in a function when a press triggers it;
  // `open` would drop the event, this doesn't.
  showTagsFTU: (params?: object): void => navigate(Modals.TAGS_FTU, params),
  showSnapCamera: open(Modals.SNAP_CAMERA),
  showSnapContact: openWith(RouteNames.SHOW_SNAP_CONTACT),
  showSnapAddContactDone: openWith(RouteNames.SNAP_ADD_CONTACT_DONE),
};

/**
 * In the `openWith` calls of this group the second argument holds defaults, which a caller can
 * override, and the third holds fixed values, which a caller can't: `initial` stays false for the
 * details screens whatever is passed.
 */
const conversations = {
  showConversation: openWith(Modals.CONVERSATION, {
    isUserConversation: false,
    contactId: -1,
    channel: 'sms',
    isNewConversation: false,
    isSendingVCF: false,
    message: '',
    shouldShowBeacon: false,
    showUnreadCount: false,
    paymentData: null,
    invoiceId: null,
    isFromContactDetails: false,
    shouldDisableHorizontalTransition: false,
    contact: null,
  }),
  showConversationDetails: openWith(Modals.CONVERSATION_DETAILS, {}, { initial: false }),
  showEditConversationDetails: openWith(Modals.EDIT_CONVERSATION_DETAILS, {}, { initial: false }),
  showStarredMessages: openWith(Modals.STARRED_CONVERSATION),
  showNewCall: open(Modals.NEW_PHONE_CALL),
  // `from` only selects the route and isn't passed on. A call opened from a contact's list of
  // calls gets the contact's variant; any other origin, or none, gets the general one.
  showCallDetails: ({ callLogId, from }: { callLogId?: string; from?: string }): void =>
    navigate(from === RouteNames.CONTACT_CALLS ? RouteNames.CONTACT_CALL_DETAILS : RouteNames.CALL_DETAILS, {
      callLogId,
    }),
  showCallFTU: (
    phoneNumber?: string | null,
    contact?: RecordRef | null,
    callStateConfig?: unknown,
    trackSource?: string,
  ): void => navigate(Modals.CALL_FTU, { callStateConfig, contact, phoneNumber, trackSource }),
  // Opens without a contact too; `kid` is then undefined.
  showPostCall: ({
    contact,
    phoneNumber,
    timelineElementId,
  }: {
    contact?: RecordRef | null;
    phoneNumber?: string | null;
    timelineElementId?: string;
  }): void =>
    navigate(Modals.POST_CALL, { kid: contact?.id, phoneNumber, disabled: true, timelineElementId }),
};

/**
 * The number flow runs both in a mobile sign-up, before the tabs exist, and in the signed-in app.
 * `routeOfStep` picks a step's route from its name and a flag for the sign-up, so callers pass on
 * `isMobileSignup` and never choose a route themselves.
 */
const businessLine = {
  showChooseAreaCode: ({
    areTermsAccepted,
    isChangingNumber = false,
    isMobileSignup,
    termsVersion,
  }: NumberFlow): void => {
    // Picks the fields by name, so whatever else the caller's object holds doesn't reach the
    // screen.
    const params = { areTermsAccepted, isChangingNumber, isMobileSignup, termsVersion };
    const screen = routeOfStep('areaCode', isMobileSignup);
    // The sign-up's screen is nested in the parameters of the stack that holds it, so this request
    // opens the stack and the screen together.
    if (isMobileSignup) navigate(RouteNames.ORVA_STANDALONE_AUTH, { screen, params });
    else navigate(screen, params);
  },
  // `disabled` comes after the filled parameters, so a caller can't change it.
  showChooseNumber: (params: ChosenNumber): void =>
    navigate(routeOfStep('number', params.isMobileSignup), {
      ...fill(params, { isChangingNumber: false }),
      disabled: true,
    }),
  showConfirmNumber: openWith(RouteNames.STANDALONE_CONFIRM_NUMBER),
  // A modal takes precedence over the sign-up: with both flags true, `isMobileSignup &&
  // !showModal` is false and the route is the one used outside a sign-up. The screen still
  // receives `isMobileSignup: true`, and `showModal` reaches it as `isModal`.
  showTrustedNumberSetup: ({
    isChangingNumber,
    isMobileSignup,
    phoneNumber,
    showModal,
  }: {
    isChangingNumber?: boolean;
    isMobileSignup?: boolean;
    phoneNumber?: string | null;
    showModal?: boolean;
  }): void =>
    navigate(routeOfStep('trustedNumber', isMobileSignup && !showModal), {
      phoneNumber,
      isModal: showModal,
      isMobileSignup,
      isChangingNumber,
    }),
  // Follows the same precedence as the setup step, but reads `isModal`, the name under which that
  // step's screen received the flag.
  showTrustedNumberCodeVerification: (params: CodeVerification): void =>
    navigate(routeOfStep('code', params.isMobileSignup && !params.isModal), params),
  /** A mobile sign-up ends before the tabs exist, so go through the loading screen. */
  showSetupConfirmation: ({
    phoneNumber,
    isMobileSignup,
  }: {
    phoneNumber?: string | null;
    isMobileSignup?: boolean;
  }): void => {
    // The phone number is not passed on in this branch.
    if (isMobileSignup) navigate(RouteNames.ORVA_LOADING, { type: 'post-ftu' });
    else navigate(RouteNames.MESSAGING_SETUP_CONFIRMATION, { phoneNumber });
  },
  showOBLFaq: (): void => {
    navigate(Modals.COMMUNICATIONS_PREVIEW);
    // Counts the request, not the opened screen: it runs before the frame in which the service
    // dispatches, and also when the service drops the action.
    Analytics.trackClick(AnalyticsEvents.OBL_FAQ);
  },
  showOrvaBusinessCard: open(RouteNames.ORVA_BUSINESS_CARD),
  showOrvaBusinessLine: open(RouteNames.ORVA_BUSINESS_LINE),
  showUserVerificationReconsider: open(Modals.USER_VERIFICATION_RECONSIDER),
  showChangeNumber: open(RouteNames.CHANGE_NUMBER),
  BusinessModal: open(RouteNames.BUSINESS_WEB_VIEW),
  showTrustedNumbersManagement: openWith(RouteNames.TRUSTED_NUMBER_MANAGEMENT, {
    trustedNumberId: '',
    addNew: false,
    canDeleteTrustedNumbers: false,
  }),
  /** Opens the route that the settings hub uses for this screen, so that a finished step returns to it. */
  showPhoneNumberSettings: ({
    removedTrustedNumber,
    updatedRegisteredNumber,
  }: ParamsOf<typeof RouteNames.PHONE_NUMBER_SETTINGS>): void =>
    navigate(RouteNames.CALL_ROUTING, {
      removedTrustedNumber: removedTrustedNumber || false,
      updatedRegisteredNumber: updatedRegisteredNumber || false,
    }),
};

/**
 * `open` goes to the route wherever the service finds it, while `openInTab` goes to the More tab
 * and puts the screen above the tab's first one. `showBusinessLineSetting` and
 * `showBusinessLineSettings` differ in just this, so they aren't interchangeable.
 */
const callSettings = {
  showBusinessLineSetting: open(RouteNames.BUSINESS_LINE),
  showBusinessLineSettings: openInTab(Tabs.MORE, RouteNames.BUSINESS_LINE),
  showBusinessLineNumber: open(RouteNames.BUSINESS_LINE_NUMBER),
  showCallRouting: open(RouteNames.CALL_ROUTING),
  showCallAutoReply: open(RouteNames.CALL_AUTO_REPLIES),
  showAutoReplies: openInTab(Tabs.MORE, RouteNames.AUTO_REPLIES),
  // The origin decides which of two modals opens; both get the same single parameter.
  showAutoReplyMessageEditModal: (autoReplyType?: string, fromSnooze = false): void =>
    navigate(fromSnooze ? Modals.SNOOZE_MODAL_EDIT_AUTOREPLY : Modals.AUTO_REPLY_MESSAGE_EDIT, {
      autoReplyType,
    }),
  showAddCallForwardingNumber: openWith(Modals.ADD_CALL_FORWARDING),
  showEditCallForwardingNumber: openWith(RouteNames.EDIT_CALL_FORWARDING),
  showCallerIdSettings: open(RouteNames.CALLER_ID_SETTINGS),
  showCallerVerificationSettings: open(RouteNames.CALLER_VERIFICATION_SETTINGS),
  showCallerVerificationForm: open(RouteNames.CALLER_VERIFICATION_FORM),
  showCallingSettings: openInTab(Tabs.MORE, RouteNames.CALLING_SETTINGS),
  showBlockedNumbers: open(RouteNames.BLOCKED_NUMBERS),
  showCallSounds: open(RouteNames.CALL_SOUNDS),
  // Anything but a true `isEditing` leads to the creation modal. Called with `{}`, it opens that
  // modal with `{ isEditing: false }`.
  showVoicemailGreeting: (params: Greeting): void =>
    navigate(
      params.isEditing ? RouteNames.VOICEMAIL_GREETING : Modals.CREATE_VOICEMAIL_GREETING,
      fill(params, { isEditing: false }),
    ),
  showVoicemailGreetingsList: openInTab(Tabs.MORE, RouteNames.VOICEMAIL_GREETING_LIST),
  showSnoozeModal: open(Modals.SNOOZE),
  showSnoozeFTU: open(Modals.SNOOZE_FTU),
  showSnoozePreferences: openInTab(Tabs.MORE, RouteNames.SNOOZE_PREFERENCES),
  showCustomSnoozeChooseTime: openWith(RouteNames.SNOOZE_PREFERENCES_CHOOSE_TIME),
};

/**
 * The empty object given to `showAppointmentList` matters: the service treats it as new parameters
 * and replaces those of an open list, whereas without it the list would keep its old ones.
 */
const planning = {
  apptsNavigate: openInTab(Tabs.APPOINTMENTS, RouteNames.APPOINTMENTS, {}),
  showAppointmentList: open(RouteNames.APPOINTMENTS, {}),
  showAppointmentDetails: openWith(RouteNames.APPOINTMENTS_DETAIL),
  showAppointmentsFTU: open(Modals.APPOINTMENTS_FTU),
  showBookContact: openWith(Modals.APPOINTMENTS_BOOK_CONTACT),
  showBookType: openWith(Modals.APPOINTMENTS_BOOK_TYPE),
  showBookAppointmentModal: openWith(Modals.BOOK_APPOINTMENT),
  showEditTask: openWith(Modals.EDIT_TASK),
  showEditNote: openWith(Modals.EDIT_NOTE),
};

/**
 * Parameters given to `open`, such as `isNewProduct` here, are one object created at load and
 * reused by every call, so a receiver must not change it.
 */
const money = {
  showEditInvoice: openWith(Modals.EDIT_MONEY),
  showInvoiceItemsList: open(Modals.MONEY_ITEMS_LIST),
  showEditMoneyItem: openWith(Modals.EDIT_MONEY_ITEM),
  showEditMoneyPresentation: open(Modals.EDIT_MONEY_ITEM_PRESENTATION, { isNewProduct: true }),
  showInvoicePreview: openWith(Modals.MONEY_PREVIEW),
  showPaymentPreview: openWith(Modals.PAYMENT_PREVIEW_SHARE),
  // Unlike `fill`, the `||` also passes over an empty address. The order is the named address,
  // then the first non-empty entry of the list, then an empty string, so the form gets a string
  // even if the caller knows no address.
  showEmailModal: (params: Email): void =>
    navigate(Modals.EMAIL_FORM, {
      ...fill(params, { isSendingVCF: false }),
      emailAddress: params.emailAddress || params.emailAddresses?.find(({ email }) => email)?.email || '',
    }),
};

/**
 * `settingsNavigate` is the one use of `openInTab` with `initial` true, so its screen may start
 * the tab's stack with no other beneath it. The learning basics have several entrances: one keeps
 * an open screen's parameters, one clears them with `{}`, one goes through the More tab and one
 * opens a modal.
 */
const settings = {
  settingsNavigate: openInTab(Tabs.NEWNAVMORE, RouteNames.SETTINGS, { showOldSettings: true }, true),
  showAboutScreen: open(RouteNames.ABOUT),
  showDeleteAppScreen: open(RouteNames.DELETE_APP),
  showCurrentUserDetails: open(RouteNames.CURRENT_USER_DETAILS),
  showEditCurrentUserDetails: open(Modals.EDIT_CURRENT_USER_DETAILS),
  showDesktopAccess: open(RouteNames.DESKTOP_ACCESS),
  showMessagingSettings: openInTab(Tabs.MORE, RouteNames.MESSAGING_SETTINGS),
  showNotificationPreferences: open(RouteNames.NOTIFICATION_PREFERENCES),
  // As with `showTagDetail`, an omitted value still replaces the one that an open screen had.
  showNotificationSounds: (sound?: unknown): void => navigate(RouteNames.NOTIFICATION_SOUNDS, { sound }),
  showSiriSettings: open(RouteNames.SIRI),
  showShareOrva: open(RouteNames.SHARE_ORVA),
  showFeedbackForm: openWith(Modals.FEEDBACK_FORM),
  showWhatsNewList: open(RouteNames.WHATS_NEW_LIST),
  showPermissionsPriming: open(RouteNames.PERMISSIONS),
  showUpdateAppScreen: open(RouteNames.UNSUPPORTED_VERSION),
  gettingStartedNavigate: open(RouteNames.LEARN_BASICS),
  showLearnBasicsScreen: open(RouteNames.LEARN_BASICS, {}),
  showLearnBasicsSetting: openInTab(Tabs.MORE, RouteNames.LEARN_BASICS),
  showLearnBasicsModal: openWith(Modals.LEARN_BASICS_CARD_MODAL),
  showLearnMore: open(Modals.LEARN_MORE),
  showLearnSupportScreen: open(RouteNames.LEARN_SUPPORT, {}),
  showDevTools: open(RouteNames.DEVELOPER_TOOLS),
  showExperiments: open(RouteNames.EXPERIMENTS),
  showFeatureFlags: open(RouteNames.FEATURE_FLAGS),
  showFunctions: open(RouteNames.FUNCTIONS),
  showMetadata: open(RouteNames.METADATA),
};

const signUp = {
  showWelcomeScreen: open(RouteNames.WELCOME),
  // The argument itself is required, though it may be empty: `{}` gives `isNewAccount: false`.
  showSigningScreen: ({ isSigningUp = false }: { isSigningUp?: boolean }): void =>
    navigate(RouteNames.SIGNING, { isNewAccount: isSigningUp }),
  showCreatePassword: open(RouteNames.CREATE_PASSWORD),
  showAccounts: openWith(Modals.ACCOUNT_LIST),
  showHeritageModal: open(Modals.HERITAGE),
  showProfileTypeSelect: open(RouteNames.SIGNUP_PROFILE_TYPE),
  showSignupName: open(RouteNames.SIGNUP_NAME),
  showSegmentationPersonalReason: open(RouteNames.SEGMENTATION_PERSONAL_REASON),
  showSegmentationBusinessIndustry: open(RouteNames.SEGMENTATION_BUSINESS_INDUSTRY),
  showSegmentationBusinessEmployees: open(RouteNames.SEGMENTATION_BUSINESS_EMPLOYEES),
  showSegmentationBusinessAge: open(RouteNames.SEGMENTATION_BUSINESS_AGE),
  showSegmentationBusinessCurrentSolution: open(RouteNames.SEGMENTATION_BUSINESS_CURRENT_SOLUTION),
  showSegmentationBusinessSell: open(RouteNames.SEGMENTATION_BUSINESS_SELL),
};

/** The one place that knows which target opens which screen, and with which parameters. */
export const NavigationShortcuts = {
  ...contacts,
  ...conversations,
  ...businessLine,
  ...callSettings,
  ...planning,
  ...money,
  ...settings,
  ...signUp,
};

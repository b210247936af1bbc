/*
 * Gives the compiler the parameters that each navigation target accepts, keyed by route name.
 * ParamsOf looks a route up in that table: CONTACT_RECORD yields an object with an optional kid,
 * while ABOUT has no row and yields plain object, which leaves its fields unchecked. The small
 * interfaces at the top hold fields that several targets share, and rows combine them with their
 * own. Everything here is a type, so nothing is checked at run time, and since nearly all fields
 * are optional, a screen must cope with their absence.
 */
import type { TransactionalNumber } from '../formatting/transactionalNumber';
import type { Schema } from '../generated/operations.generated';
import type { CallForwardingNumber } from '../state/sessionTypes';
import type { Modals, RouteName, RouteNames } from './routes';

/** What a target needs of a record of the local database. */
export interface RecordRef {
  /**
   * The one field that must be there whenever a record is passed. A full record fits as well,
   * because extra properties of an existing object are accepted.
   */
  id: string;
}

/**
 * With never as the parameter type, a function with any parameters can be assigned here. In
 * return, whoever receives it can't pass arguments without first casting it to a more exact type.
 */
type Callback = (...args: never[]) => void;

/**
 * Carried by both the area code and the number steps, in the app and in the sign-up alike, so one
 * step can hand its parameters on to the next unchanged.
 */
export interface NumberFlow {
  areTermsAccepted?: boolean;
  isChangingNumber?: boolean;
  isMobileSignup?: boolean;
  termsVersion?: string;
}

interface Booking {
  trackSource?: string;
  bookingLink?: string | null;
  /**
   * Parameters aren't serialized, so a Date can arrive as it is. A reader has to handle a string,
   * a Date, null and a missing value.
   */
  startDate?: string | Date | null;
}

/**
 * The type doesn't demand either field, so a target can be opened with a contact, a bare number,
 * both or neither.
 */
interface ContactNumber {
  contact?: RecordRef | null;
  phoneNumber?: string | null;
}

/**
 * Used only together with NumberFlow, for the step in which the number is chosen.
 */
interface ChosenNumber {
  areaCode?: string;
  initialAvailableNumbers?: Schema['AvailableNumber'][];
  disabled?: boolean;
}

/**
 * Shares two flags with NumberFlow but has no fields for the terms, so those are not part of what
 * these steps accept.
 */
interface TrustedNumberFlow {
  isChangingNumber?: boolean;
  isModal?: boolean;
  isMobileSignup?: boolean;
  phoneNumber?: string | null;
}

/**
 * Used by both the greeting screen and the modal that creates one, so the same object fits either.
 * A change here affects both.
 */
interface Greeting {
  customGreetingLabel?: string;
  storedDuration?: number;
  isEditing?: boolean;
  /**
   * Unknown forces the reader to narrow or cast the value before using it; the same holds for the
   * other unknown fields below.
   */
  newRecording?: unknown;
  transcription?: string | null;
  voicemailUrl?: string | null;
  voicemailGreetingId?: string | null;
}

interface LoadingParams {
  /**
   * A closed set: another kind of loading has to be added here before an opener can ask for it. It
   * may also be left out.
   */
  type?: 'provisioning' | 'post-ftu';
  email?: string;
  shouldShowWhatsNew?: boolean;
}

/** The parameters of the targets that take any, as their screens read them. They live in memory only. */
export interface RouteParams {
  [RouteNames.ORVA_LOADING]: LoadingParams;
  [RouteNames.CONTACT_RECORD]: { kid?: string };
  [RouteNames.CONTACT_DETAILS]: { kid?: string };
  [RouteNames.ADD_CONTACT_DONE]: { contactType?: string; kid?: string };
  /**
   * The id may be a number here, while the notes, tasks and money targets take only a string or
   * null. Convert it before passing it on to them or comparing it strictly with a string.
   */
  [RouteNames.CONTACT_TAGS]: { contactId?: string | number | null; givenName?: string | null };
  [RouteNames.CONTACT_COMMS]: { contact?: RecordRef; phoneNumbers?: (string | null)[] };
  [RouteNames.CONTACT_CALLS]: { kid?: string; phoneNumber?: TransactionalNumber };
  [RouteNames.CONTACT_NOTES]: { contactId?: string | null };
  [RouteNames.CONTACT_NOTE_DETAILS]: { noteId?: string; contactId?: string | null };
  [RouteNames.CONTACT_TASKS]: { contactId?: string | null; fromContactRecord?: boolean };
  [RouteNames.CONTACT_EMAILS]: { contact?: RecordRef };
  /**
   * Two separate ids of different types, both optional. Setting one doesn't fill the other, so a
   * reader can't rely on either alone.
   */
  [RouteNames.CONTACT_EMAIL_DETAILS]: { emailId?: number; id?: string };
  [RouteNames.CONTACT_APPOINTMENTS]: { contactId?: string | null };
  [RouteNames.CONTACT_APPOINTMENT_DETAILS]: { id?: string; isCanceled?: boolean };
  [RouteNames.CONTACT_MONEY]: { contactId?: string | null };
  [RouteNames.CONTACT_MONEY_DETAIL]: {
    type?: string;
    moneyId?: string;
    contactId?: string | null;
    quote?: unknown;
    invoice?: unknown;
  };
  [RouteNames.CONTACT_CALL_DETAILS]: { callLogId?: string };
  [RouteNames.CALL_DETAILS]: { callLogId?: string };
  [RouteNames.CAMPAIGN_WEB_VIEW]: { contactId?: string | null };
  [RouteNames.SHOW_SNAP_CONTACT]: { cropUri?: string };
  [RouteNames.SNAP_ADD_CONTACT_DONE]: { kid?: string };
  [RouteNames.CHOOSE_AREA_CODE]: NumberFlow;
  [RouteNames.STANDALONE_CHOOSE_AREA_CODE]: NumberFlow;
  [RouteNames.CHOOSE_NUMBER]: NumberFlow & ChosenNumber;
  [RouteNames.STANDALONE_CHOOSE_NUMBER]: NumberFlow & ChosenNumber;
  [RouteNames.STANDALONE_CONFIRM_NUMBER]: {
    /**
     * Returns a promise, so the screen can wait for the confirmation and notice when it fails. The
     * callback next to it promises no result.
     */
    confirmNumber?: () => Promise<void>;
    findNewNumber?: Callback;
    phoneNumber?: string;
    vanityName?: string;
  };
  [RouteNames.STANDALONE_TRUSTED_NUMBER_SETUP]: TrustedNumberFlow;
  [RouteNames.TRUSTED_NUMBER_CODE_VERIFICATION]: TrustedNumberFlow & {
    trustedNumber?: string;
    userEmail?: string;
  };
  /**
   * Must keep the same fields as the in-app row above, since both routes belong to the code step
   * in numberFlowSteps.
   */
  [RouteNames.STANDALONE_TRUSTED_NUMBER_CODE_VERIFICATION]: TrustedNumberFlow & {
    trustedNumber?: string;
    userEmail?: string;
  };
  [RouteNames.MESSAGING_SETUP_CONFIRMATION]: { phoneNumber?: string | null };
  [RouteNames.TRUSTED_NUMBER_MANAGEMENT]: {
    trustedNumberId?: string;
    addNew?: boolean;
    canDeleteTrustedNumbers?: boolean;
  };
  [RouteNames.PHONE_NUMBER_SETTINGS]: { removedTrustedNumber?: unknown; updatedRegisteredNumber?: unknown };
  [RouteNames.EDIT_CALL_FORWARDING]: {
    callForwardingNumber?: CallForwardingNumber;
    canDeletePhoneNumbers?: boolean;
  };
  [RouteNames.VOICEMAIL_GREETING]: Greeting;
  [RouteNames.SNOOZE_PREFERENCES_CHOOSE_TIME]: {
    title?: string;
    isoWeekday?: number;
    /**
     * A function in the parameters works only while they stay in memory; it would be lost if the
     * navigation state were saved and restored.
     */
    setBusinessHoursForDay?: Callback;
    initialBeginTime?: string;
    initialEndTime?: string;
  };
  /**
   * ParamsOf gives object for a missing row too, so this row changes nothing there; it only makes
   * the route a key of RouteParams.
   */
  [RouteNames.APPOINTMENTS]: object;
  [RouteNames.APPOINTMENTS_DETAIL]: { id?: string; isCanceled?: boolean };
  [RouteNames.SETTINGS]: { showOldSettings?: boolean };
  [RouteNames.NOTIFICATION_SOUNDS]: { sound?: unknown };
  [RouteNames.LEARN_BASICS]: object;
  [RouteNames.LEARN_SUPPORT]: object;
  [RouteNames.SIGNING]: { isNewAccount?: boolean };
  [Modals.EDIT_CONTACT_DETAILS]: {
    additionalEditRequirements?: unknown;
    contactId?: string | null;
    contactType?: string;
    disabled?: boolean;
    isNewContact?: boolean;
    /**
     * Read by the header definition as well as being open to the screen: when true, the modal
     * slides in from the right and its fixed status bar height is cleared.
     */
    isScreen?: boolean;
    kid?: string;
    mergeContact?: unknown;
    onDoneExtraData?: unknown;
    onDoneRoute?: string;
    seedContact?: unknown;
    shouldShowPostAddSuccessScreen?: boolean;
    /**
     * Used as the header title, so it has to be passed already translated.
     */
    title?: string;
  };
  [Modals.IMPORT_CONTACTS]: { disabled?: boolean; count?: number; isLoaded?: boolean; isFTU?: boolean };
  [Modals.TAGS_DETAIL]: { tagId?: string };
  [Modals.TAGS_FTU]: object;
  [Modals.CONVERSATION]: ContactNumber & {
    isUserConversation?: boolean;
    contactId?: string | number | null;
    channel?: string;
    isNewConversation?: boolean;
    isSendingVCF?: boolean;
    message?: string;
    shouldShowBeacon?: boolean;
    showUnreadCount?: boolean;
    paymentData?: unknown;
    invoiceId?: string | null;
    isFromContactDetails?: boolean;
    shouldDisableHorizontalTransition?: boolean;
    /**
     * Not another spelling of the field below but a separate one with a plain string type. Filling
     * one leaves the other undefined.
     */
    timeline_id?: string;
    timelineId?: TransactionalNumber;
  };
  [Modals.CONVERSATION_DETAILS]: {
    initial?: boolean;
    /**
     * A timeline, when given, must have its id, while its timelineId may still be missing.
     */
    timeline?: RecordRef & { timelineId?: TransactionalNumber };
  };
  [Modals.EDIT_CONVERSATION_DETAILS]: { initial?: boolean; timelineId?: TransactionalNumber };
  [Modals.STARRED_CONVERSATION]: {
    timeline_id?: string;
    contact?: RecordRef | null;
    timelineId?: TransactionalNumber;
  };
  [Modals.CALL_FTU]: ContactNumber & { callStateConfig?: unknown; trackSource?: string };
  [Modals.POST_CALL]: {
    kid?: string;
    phoneNumber?: string | null;
    disabled?: boolean;
    timelineElementId?: string;
  };
  [Modals.TRUSTED_NUMBER_SETUP]: TrustedNumberFlow;
  [Modals.AUTO_REPLY_MESSAGE_EDIT]: { autoReplyType?: string };
  [Modals.SNOOZE_MODAL_EDIT_AUTOREPLY]: { autoReplyType?: string };
  [Modals.ADD_CALL_FORWARDING]: { count?: number };
  [Modals.CREATE_VOICEMAIL_GREETING]: Greeting;
  [Modals.APPOINTMENTS_BOOK_CONTACT]: Booking;
  [Modals.APPOINTMENTS_BOOK_TYPE]: Booking & { contactId?: string | null };
  [Modals.BOOK_APPOINTMENT]: Booking & { contactId?: string | null; location?: string | null };
  [Modals.EDIT_TASK]: {
    contactId?: string | null;
    id?: string;
    message?: string;
    showSnackbar?: boolean;
    title?: string;
  };
  [Modals.EDIT_NOTE]: {
    contactId?: string | null;
    message?: string;
    noteId?: string;
    noteType?: string;
    showSnackbar?: boolean;
  };
  [Modals.EDIT_MONEY]: {
    contactId?: string | number | null;
    /**
     * Takes a string or a number, whereas the conversation takes a string or null and the e-mail
     * form a number or null. An invoice id has to be converted when it moves between them.
     */
    invoiceId?: string | number;
    shouldHideEmail?: boolean;
    shouldHideSMS?: boolean;
    /** The conversation that the invoice was begun in. */
    timelineId?: TransactionalNumber;
  };
  [Modals.EDIT_MONEY_ITEM]: { item?: unknown };
  [Modals.EDIT_MONEY_ITEM_PRESENTATION]: { isNewProduct?: boolean };
  /**
   * The header shows contactName as its display name, so leaving it out affects the header and not
   * only the content.
   */
  [Modals.MONEY_PREVIEW]: { invoice?: unknown; contactName?: string; companyName?: string };
  [Modals.PAYMENT_PREVIEW_SHARE]: {
    contact?: RecordRef;
    isNewInvoice?: boolean;
    shouldHideEmail?: boolean;
    shouldHideSMS?: boolean;
    timelineId?: TransactionalNumber;
  };
  [Modals.EMAIL_FORM]: {
    body?: string;
    displayName?: string;
    emailAddress?: string | null;
    emailAddresses?: { email?: string | null }[] | null;
    id?: string | number | null;
    isSendingVCF?: boolean;
    subject?: string;
    invoiceId?: number | null;
    invoiceUrl?: string;
    /** Brings back an e-mail that could not be sent. */
    unsentId?: string;
  };
  [Modals.FEEDBACK_FORM]: { placeholder?: string; reason?: string; title?: string };
  [Modals.LEARN_BASICS_CARD_MODAL]: { id?: string; trackSource?: string };
  /**
   * The elements are unknown, so each one has to be narrowed before its fields can be read.
   */
  [Modals.ACCOUNT_LIST]: { accounts?: unknown[] };
}

/** The parameters of a target; one without a row takes whatever its opener and its header agree on. */
export type ParamsOf<N extends RouteName> = N extends keyof RouteParams ? RouteParams[N] : object;

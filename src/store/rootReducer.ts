/*
 * Combines the slice reducers into the root reducer and connects it to the stored state. An action
 * first passes the wrappers of resetOnAccountOpen, which give some slices an undefined state when
 * an account is opened. When stored slices change, redux-persist reduces them with storedFields
 * and hands them to writeStoredSlices. At start-up the way is reversed: readStoredSlices checks
 * the stored fields against the initial ones, and the result is merged into the state.
 */
import type { Reducer } from 'redux';
import { persistCombineReducers, type PersistState } from 'redux-persist';
import { loggerReducer, type LoggerState } from '../analytics/InAppLogger';
import { appointmentsReducer, type AppointmentsState } from '../appointments/appointmentsReducer';
import {
  voicemailGreetingsReducer,
  type VoicemailGreetingsState,
} from '../businessLine/callSettings/greetings/voicemailGreetingsReducer';
import {
  trustedProductsReducer,
  type TrustedProductsState,
} from '../businessLine/callSettings/verification/trustedProductsReducer';
import { snackbarReducer, type SnackbarState } from '../components/overlays/snackbarReducer';
import { activityFeedReducer, type ActivityFeedState } from '../contacts/activity/activityFeedReducer';
import { companiesReducer, type CompaniesState } from '../contacts/companies/companiesReducer';
import { contactsReducer, page, type ContactsState } from '../contacts/contactsReducer';
import {
  conversationScreensReducer,
  type ConversationScreensState,
} from '../conversations/conversationScreensReducer';
import { timelinesReducer, type TimelinesState } from '../conversations/timelinesReducer';
import { emailsReducer, type EmailsState } from '../emails/emailsReducer';
import { storage } from '../host/storage';
import { localesReducer, type LocalesState } from '../locales/localesReducer';
import { invoicesReducer, type InvoicesState } from '../money/invoicesReducer';
import { quotesReducer, type QuotesState } from '../money/quotesReducer';
import { notifications, type NotificationsState } from '../notifications/preferences/notificationsReducer';
import { accountDetailsReducer, type AccountDetailsState } from '../session/accountDetailsReducer';
import { sessionReducer } from '../session/sessionReducer';
import type { SessionState } from '../session/sessionState';
import { users, type UsersState } from '../session/usersReducer';
import { feedbackReducer, type FeedbackState } from '../settings/feedback/feedbackState';
import { snapReducer, type SnapState } from '../snap/snapReducer';
import { appReducer, type AppSliceState } from '../state/appReducer';
import { createListReducer, type ListState } from '../state/createListReducer';
import type { Account } from '../state/sessionTypes';
import { tagsReducer, type TagsState } from '../tags/tagsReducer';
import { notesReducer, type NotesState } from '../tasks/notes/notesReducer';
import { tasksReducer, type TasksState } from '../tasks/tasksReducer';
import { communicationTemplateReducer } from '../templates/communicationTemplateReducer';
import { mergeFieldReducer, type MergeFieldState } from '../templates/mergeFields/mergeFieldReducer';
import type { RequestState } from '../templates/requestState';
import { campaignsReducer, type CampaignsState } from '../webPages/campaignsReducer';
import { resetOnAccountOpen } from './resetOnAccountOpen';
import { readStoredSlices, writeStoredSlices } from './sliceStorage';
import { storedFields, storedSlices } from './storedFields';

/**
 * The state type of each slice. A name added here doesn't compile until the reducer map below has
 * a matching entry. It survives a restart only if storedSlices names it too.
 */
export interface Slices {
  accountDetails: AccountDetailsState;
  /**
   * Not stored, but kept when another account is opened.
   */
  accounts: ListState<Account>;
  activityFeed: ActivityFeedState;
  /**
   * Stored without isLoaded and the provisioning jwt, so a new run starts with their initial
   * values.
   */
  app: AppSliceState;
  communicationTemplate: RequestState;
  appointments: AppointmentsState;
  campaigns: CampaignsState;
  companies: CompaniesState;
  /**
   * Only sync is stored. Its own reducer decides what an opened account keeps.
   */
  contacts: ContactsState;
  conversationScreens: ConversationScreensState;
  invoices: InvoicesState;
  emails: EmailsState;
  feedback: FeedbackState;
  locales: LocalesState;
  logger: LoggerState;
  mergeField: MergeFieldState;
  notes: NotesState;
  notifications: NotificationsState;
  page: ReturnType<typeof page>;
  quotes: QuotesState;
  /**
   * Stored without the token, and with phoneAccountError set to null.
   */
  session: SessionState;
  snackbar: SnackbarState;
  snap: SnapState;
  tags: TagsState;
  tasks: TasksState;
  timelines: TimelinesState;
  trustedProducts: TrustedProductsState;
  users: UsersState;
  voicemailGreetings: VoicemailGreetingsState;
}

/**
 * Declaration merging adds the slices to the RootState of state/access, so modules that import the
 * type from there see them without importing this reducer and its dependencies.
 */
declare module '../state/access' {
  interface RootState extends Slices {
    /** Set by redux-persist: `rehydrated` turns true when the stored slices are restored. */
    _persist?: PersistState;
  }
}

/**
 * The plain reducers, before the reset wrappers are applied. A new slice is reset on account
 * opening by default; to keep anything, its name has to be in one of the two lists of
 * resetOnAccountOpen.
 */
const slices: { [K in keyof Slices]: Reducer<Slices[K]> } = {
  accountDetails: accountDetailsReducer,
  accounts: createListReducer<Account>('ACCOUNTS'),
  activityFeed: activityFeedReducer,
  app: appReducer,
  appointments: appointmentsReducer,
  campaigns: campaignsReducer,
  communicationTemplate: communicationTemplateReducer,
  companies: companiesReducer,
  contacts: contactsReducer,
  conversationScreens: conversationScreensReducer,
  feedback: feedbackReducer,
  invoices: invoicesReducer,
  locales: localesReducer,
  logger: loggerReducer,
  mergeField: mergeFieldReducer,
  emails: emailsReducer,
  notifications,
  notes: notesReducer,
  page,
  quotes: quotesReducer,
  session: sessionReducer,
  snap: snapReducer,
  tags: tagsReducer,
  tasks: tasksReducer,
  timelines: timelinesReducer,
  trustedProducts: trustedProductsReducer,
  snackbar: snackbarReducer,
  users,
  voicemailGreetings: voicemailGreetingsReducer,
};

/**
 * An undefined state and an action type meant for no reducer yield the initial state of each
 * stored slice. The reader needs it to recognise fields of the wrong kind: a stored null for the
 * sync of timelines is replaced by the initial record.
 */
const initialSlices = () =>
  Object.fromEntries(
    storedSlices.map((name) => [name, slices[name](undefined, { type: 'INITIAL_STATE' })] as const),
  );

/**
 * The merge goes two levels deep: restored fields are laid over those of the current slice. A
 * field that storedFields leaves out, such as countriesLoaded in locales, therefore keeps its
 * value instead of disappearing. Since serialize is false, setItem receives the slices as objects,
 * and writeStoredSlices turns each into its own text.
 */
export const rootReducer = persistCombineReducers<Slices>(
  {
    key: 'root',
    storage: { ...storage, setItem: (_key, stored: Record<string, unknown>) => writeStoredSlices(stored) },
    serialize: false,
    // Replaces the library's own read, which expects all slices in one text. The slices come back
    // already parsed, so no deserializing step follows.
    getStoredState: () => readStoredSlices(initialSlices()) as Promise<never>,
    whitelist: [...storedSlices],
    transforms: [storedFields],
    // No time limit: a slow read would count as an empty storage, and the next write would erase it.
    timeout: 0,
  },
  resetOnAccountOpen(slices),
);

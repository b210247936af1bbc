import { createTransform } from 'redux-persist';
import { pick } from '../utils/objects';

type Fields = Record<string, unknown>;

/** The slices that survive a restart. */
export const storedSlices = [
  'accountDetails',
  'app',
  'contacts',
  'conversationScreens',
  'feedback',
  'locales',
  'page',
  'session',
  'tasks',
  'timelines',
  'trustedProducts',
  'voicemailGreetings',
  'logger',
] as const;

const omit = (fields: Fields, names: string[]): Fields =>
  Object.fromEntries(Object.entries(fields).filter(([name]) => !names.includes(name)));

/** What of a slice is written; a slice without a row is written whole. Tokens never reach the storage. */
const written: Record<string, (slice: Fields) => Fields> = {
  app: ({ provisioning, ...app }) => ({
    ...omit(app, ['isLoaded']),
    provisioning: omit((provisioning ?? {}) as Fields, ['jwt']),
  }),
  // A stored load error would sign the user out at the next start.
  session: (slice) => ({
    ...omit(slice, ['isAwaitingAppointmentTypes', 'isLoggingOut', 'token']),
    phoneAccountError: null,
  }),
  trustedProducts: (slice) => omit(slice, ['isPendingResponse']),
  accountDetails: (slice) =>
    pick(slice, [
      'details',
      'featureFlags',
      'featureFlagsOverridden',
      'snoozeSettings',
      'nightlySnoozeSettings',
    ]),
  contacts: (slice) => pick(slice, ['sync']),
  tasks: (slice) => pick(slice, ['sync']),
  timelines: (slice) => pick(slice, ['sync']),
  voicemailGreetings: (slice) => pick(slice, ['data']),
  feedback: (slice) => pick(slice, ['unsent']),
  // Without a connection, an address has no postal code until its country can be chosen.
  locales: (slice) => pick(slice, ['countries', 'provinces']),
};

export const storedFields = createTransform<Fields, Fields>(
  (slice, key) => written[String(key)]?.(slice) ?? slice,
  null,
);

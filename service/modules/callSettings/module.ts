/*
 * Keeps the line's snooze, business-hours and caller-verification settings by merging partial
 * changes into the object that lineDetails returns. The snooze, hours and verification operations
 * all end in updateDetails, and the outside event sets the verification status through the same
 * helper as the request form.
 */
import type { Schema } from '../../../src/generated/operations.generated.ts';
import type { Context } from '../../context.ts';
import type { ServiceModule } from '../../serviceModule.ts';
import { lineDetails } from '../businessLine/lineOperations.ts';
import { greetingOperations, greetingRoutes, standardGreeting, type StoredGreeting } from './greetings.ts';

declare module '../../state.ts' {
  interface AccountData {
    greetings: StoredGreeting[];
  }
}

type Details = Schema['PhoneLineDetails'];

function updateDetails(change: Partial<Details>, context: Context): Schema['Success'] {
  // The merge is shallow: a nested object in the change, such as trustHub, replaces the previous
  // one whole.
  Object.assign(lineDetails(context), change);
  return { success: true };
}

function setVerificationStatus(status: string, context: Context): Schema['Success'] {
  // The status 'twilio-rejected' carries an error text; other statuses clear the list.
  const errors = status === 'twilio-rejected' ? ['The registration number is unknown'] : [];
  // The profiles travel as a JSON string keyed by profile id, not as a nested object.
  const businessProfiles = JSON.stringify({ BU1001: { status } });
  return updateDetails(
    { trustHub: { businessProfiles, shakenStir: { sid: 'SS1001', status, errors } } },
    context,
  );
}

export const callSettingsModule: ServiceModule = {
  operations: {
    ...greetingOperations,
    // An empty or absent end time is stored as null, which overwrites an earlier snooze.
    updateSnoozeSettings: ({ snoozeEndTime }: Pick<Details, 'snoozeEndTime'>, context: Context) =>
      updateDetails({ snoozeEndTime: snoozeEndTime || null }, context),
    updateNightlySnoozeSettings: updateDetails,
    updateBusinessHoursSettings: updateDetails,
    /** The review needs an address, which the form does not insist on. */
    createShakenStirRequest: ({ form }: { form: Schema['ShakenStirRequest'] }, context: Context) =>
      form.address.street ? setVerificationStatus('pending-review', context) : { success: false },
  },
  routes: greetingRoutes,
  seed: () => ({ greetings: [standardGreeting()] }),
  outside: {
    'The caller verification becomes in-review, twilio-approved or twilio-rejected': {
      fields: { status: 'twilio-approved' },
      run: ({ status }, context) => void setVerificationStatus(status, context),
    },
  },
};

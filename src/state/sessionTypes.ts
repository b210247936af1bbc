import type { Schema } from '../generated/operations.generated';

/** `legacyId` is the account's app id: its identity everywhere in the app. */
export type Account = Schema['Account'];
export type AccountDetails = Omit<Schema['AccountDetails'], 'featureFlags'>;

/** A user of the account as the service lists them. */
export type ServiceUser = Schema['User'];

type PermissionGroup = 'calendar' | 'contact' | 'general';

/** The signed-in user. Before the first load only the empty permission groups are there. */
export type CurrentUser = Omit<Schema['CurrentUser'], 'id' | 'permissions'> & {
  id: string | null;
  permissions: { [Group in PermissionGroup]: NonNullable<Schema['Permissions'][Group]> };
  /** Set by the profile form; the service gives the picture back as `profilePhotoData`. */
  profilePhoto?: string | null;
};

export type VerificationForm = Schema['UserVerificationInput'];
export type VettedUser = Schema['UserVerification'];
export type ReconsiderForm = Schema['ReconsiderFormInput'];
export type ReconsideredUser = Schema['Reconsideration'];

export type AutoReplyType = 'fromCall' | 'fromSms' | 'nightlySnooze' | 'snooze';

export interface AutoReply {
  active?: boolean;
  messageId?: string | null;
  body?: string | null;
}

export interface CallForwardingNumber {
  id: string;
  name?: string | null;
  phoneNumber?: string;
  enabled?: boolean;
  priority?: number;
}

export interface BusinessHoursSegment {
  beginTime: string;
  endTime: string;
  beginIsoWeekday: number;
  endIsoWeekday: number;
}

export interface NightlySnooze {
  begin: string;
  end: string;
}

/** The request for outbound caller verification. */
export type ShakenStir = Schema['ShakenStir'];
export type ShakenStirForm = Schema['ShakenStirRequest'];
export type BusinessProfiles = Record<string, { status?: string | null } | undefined>;

export interface PhoneLineDetails {
  autoReply?: Partial<Record<AutoReplyType, AutoReply>> | null;
  businessHours?: BusinessHoursSegment[] | null;
  businessHoursType?: string | null;
  callForwardNumber?: string | null;
  callForwardingNumbers?: CallForwardingNumber[] | null;
  voicemailGreetingId?: string | null;
  nightlySnooze?: NightlySnooze | null;
  snoozeEndTime?: string | null;
  trustHub?: {
    businessProfiles?: BusinessProfiles | null;
    shakenStir?: ShakenStir | null;
  } | null;
}

export interface TrustedNumber {
  id: string;
  name?: string | null;
  confirmed?: boolean | null;
  createTime?: string | null;
  updateTime?: string | null;
  addedByCasId?: string | null;
}

/** The account's business phone line. */
export interface PhoneAccount {
  phoneNumber?: string | null;
  conversationApiEnabled?: boolean | null;
  hasBeenDeleted?: boolean | null;
  incomingPhoneNumber?: string | null;
  status?: string | null;
  unregistered?: boolean | null;
  vanityName?: string | null;
  trustedNumbers?: TrustedNumber[] | null;
  details?: PhoneLineDetails | null;
}

export interface Account {
  /** The account's app id: its identity everywhere in the app. */
  legacyId: string;
  name?: string | null;
  type?: string | null;
}

export interface AccountDetails {
  buildNumber?: string | null;
  appName?: string | null;
  casId?: string | null;
  accountConfig?: {
    contactLimit?: number | null;
    editionName?: string | null;
    features?: string[] | null;
    userLimit?: number | null;
  } | null;
  companyProfile?: { companyName?: string | null } | null;
  isSpaApp?: boolean | null;
  appCurrencyCode?: string | null;
  appCountryCode?: string | null;
  paymentSettings?: {
    merchantSetUp?: boolean | null;
    paypalPaymentsReceivable?: boolean | null;
    paypalSetUp?: boolean | null;
  } | null;
}

/** A user of the account as the service lists them. */
export interface ServiceUser {
  id: string;
  email?: string | null;
  givenName?: string | null;
  familyName?: string | null;
  phone?: string | null;
  casId?: string | null;
}

export interface CompanyProfile {
  companyName?: string | null;
  email?: string | null;
  address1?: string | null;
  address2?: string | null;
  locality?: string | null;
  postalCode?: string | null;
  region?: string | null;
  regionLabel?: string | null;
  country?: string | null;
  website?: string | null;
  phone?: string | null;
  businessType?: string | null;
  goals?: string | null;
  primaryColor?: string | null;
  secondaryColor?: string | null;
  logoUrl?: string | null;
}

type Granted<Name extends string> = { [Permission in Name]?: boolean | null };

export interface UserPermissions {
  calendar: Granted<'canAdd' | 'canAssignOwner' | 'canDelete' | 'canEditAll' | 'canEditUnassigned'>;
  contact: Granted<
    'canAddContact' | 'canAssignOwner' | 'canDeleteContact' | 'canEditAllContacts' | 'canEditUnassignedContact'
  >;
  general: Granted<'canAccessMobileApp' | 'isAdmin'>;
}

/** The signed-in user. Before the first load only the empty permission groups are there. */
export interface CurrentUser {
  id: string | null;
  casId?: string | null;
  casUsername?: string | null;
  userRole?: string | null;
  isPartner?: boolean | null;
  givenName?: string | null;
  familyName?: string | null;
  title?: string | null;
  email?: string | null;
  company?: string | null;
  phone?: string | null;
  phoneType?: string | null;
  phone2?: string | null;
  phone2Type?: string | null;
  profilePhotoData?: string | null;
  profilePhotoFileType?: string | null;
  /** Set by the profile form; the service gives the picture back as `profilePhotoData`. */
  profilePhoto?: string | null;
  emailSignatureURL?: string | null;
  companyProfile?: CompanyProfile | null;
  permissions: UserPermissions;
}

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

export interface PhoneLineDetails {
  autoReply?: Partial<Record<AutoReplyType, AutoReply>> | null;
  businessHours?: BusinessHoursSegment[] | null;
  businessHoursType?: string | null;
  callForwardNumber?: string | null;
  callForwardingNumbers?: CallForwardingNumber[] | null;
  voicemailGreetingId?: string | null;
  nightlySnooze?: NightlySnooze | null;
  snoozeEndTime?: string | null;
  trustHub?: { businessProfiles?: Record<string, unknown> | null; shakenStir?: Record<string, unknown> | null } | null;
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

export interface VerificationForm {
  carrier?: string | null;
}

export interface VettedUser {
  passed?: boolean | null;
  reasons?: Partial<Record<'ip' | 'email' | 'geolocation' | 'activity' | 'community', unknown>> | null;
}

export interface ReconsiderForm {
  carrier?: string | null;
  feature?: string;
  product?: string;
  website?: string;
}

export interface ReconsideredUser {
  status?: string | null;
}

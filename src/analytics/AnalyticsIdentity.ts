/*
 * Tells the analytics services who the user is and what is known about them. identify looks up its
 * type in PROPERTY_OF and sends the value to product analytics under the property name found
 * there, while setFullStoryIdentity gives the session recording a whole user object at once, less
 * the withheld fields.
 */
import { FullStoryService } from './FullStoryService';
import { productAnalytics } from './productAnalytics';

/** The user properties by the names under which the analytics service keeps them. */
export const UserProperty = Object.freeze({
  appId: 'appId',
  attribution: 'attribution',
  casId: 'casId',
  companyName: 'companyName',
  contacts: 'contacts',
  edition: 'edition',
  email: 'email',
  experimentVariant: 'experimentVariant',
  localConversationCount: 'Local conversations',
  localConversationElementCount: 'Local conversation elements',
  missedCallAutoReplyActive: 'Missed Call Auto Reply Active',
  oblUser: 'oblUser',
  permissions: 'permissions',
  profileSegment: 'profileSegment',
  profileType: 'Profile Type',
  sendYourselfAMessage: 'Send yourself a message',
  tagsCount: 'tagsCount',
  userCount: 'userCount',
});

/** What `identify` writes for each kind; null: the kind exists, but nothing is sent for it. */
const PROPERTY_OF = {
  APP_ID: UserProperty.appId,
  APPOINTMENT_TYPES_COUNT: null,
  ATTRIBUTION: UserProperty.attribution,
  CAS_ID: UserProperty.casId,
  COMPANY_INFO: null,
  COMPANY_NAME: UserProperty.companyName,
  CONTACTS_COUNT: UserProperty.contacts,
  CONVERSATION_COUNT: UserProperty.localConversationCount,
  CONVERSATION_ELEMENT_COUNT: UserProperty.localConversationElementCount,
  DEVICE_PERMISSIONS: UserProperty.permissions,
  EDITION: UserProperty.edition,
  EMAIL: UserProperty.email,
  EXPERIMENT_VARIANT: UserProperty.experimentVariant,
  ID: null,
  OBL_USER: UserProperty.oblUser,
  MISSED_CALL_AUTO_REPLY_ACTIVE: UserProperty.missedCallAutoReplyActive,
  NAME: null,
  OTHER: null,
  PROFILE_TYPE: UserProperty.profileType,
  PROFILE_SEGMENT: UserProperty.profileSegment,
  SEND_YOURSELF_A_MESSAGE: UserProperty.sendYourselfAMessage,
  TAGS_COUNT: UserProperty.tagsCount,
  USER_COUNT: UserProperty.userCount,
} as const;

/**
 * Follows the keys of PROPERTY_OF, so a new kind is added there alone and then exists both as a
 * type and as a value.
 */
export type IdentityType = keyof typeof PROPERTY_OF;

/**
 * Maps each key to itself, so IdentityType.EMAIL is 'EMAIL'. The cast restores the key names,
 * which Object.fromEntries loses.
 */
export const IdentityType = Object.freeze(
  Object.fromEntries(Object.keys(PROPERTY_OF).map((type) => [type, type])),
) as { readonly [Type in IdentityType]: Type };

/** Profile fields that are not sent to the session recording. */
const KEPT_FROM_RECORDING = [
  'companyProfile',
  'emailSignatureURL',
  'profilePhoto',
  'profilePhotoData',
  'profilePhotoFileType',
  'userRole',
];

export const AnalyticsIdentity = {
  identify(type: IdentityType, value: unknown): void {
    // ID sets the user id itself; its null in PROPERTY_OF then keeps it from also being written as
    // a property.
    if (type === 'ID') productAnalytics.setUserId(String(value));
    const property = PROPERTY_OF[type];
    // identify('CONVERSATION_COUNT', 12) sets 'Local conversations' to 12.
    if (property) AnalyticsIdentity.setAmplitudeUserProperty(property, value);
  },

  setAmplitudeUserProperty(name: string, value: unknown): void {
    productAnalytics.identify({ set: { [name]: value } });
  },

  setFullStoryIdentity(uid: string | undefined, user: object): void {
    // A field that isn't listed is sent, so a new profile field to be withheld must be added to
    // the list. Only top-level keys are compared.
    const kept = Object.entries(user).filter(([key]) => !KEPT_FROM_RECORDING.includes(key));
    void FullStoryService.identify(uid, Object.fromEntries(kept));
  },
};

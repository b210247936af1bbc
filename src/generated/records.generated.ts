// Written by `npm run graphql`. Do not edit.
export type Maybe<T> = T | null;
export type InputMaybe<T> = Maybe<T>;
/** All built-in and custom scalars, mapped to their actual values */
export type Scalars = {
  ID: { input: string; output: string; }
  String: { input: string; output: string; }
  Boolean: { input: boolean; output: boolean; }
  Int: { input: number; output: number; }
  Float: { input: number; output: number; }
  /** An ISO 8601 date and time. */
  DateTime: { input: string; output: string; }
};

export type Query = {
  /** All tasks of the account. */
  taskList?: Maybe<TaskList>;
  tagList?: Maybe<TagList>;
  contactTagList?: Maybe<TagList>;
  countryList?: Maybe<CountryList>;
  provinceList?: Maybe<ProvinceList>;
  /**
   * One page of contacts. The first page is asked for by offset; each answer names the token of the next.
   * With updatedSince only contacts changed since then come, and of contactIds those that are gone.
   */
  ContactListV2?: Maybe<ContactPage>;
  companyList?: Maybe<CompanyList>;
  /** The account's definitions; with a contact, that contact's values beside them. */
  customFieldList?: Maybe<CustomFieldList>;
  /** What happened with the contact, one entry for each kind of activity. */
  activityFeedSummary?: Maybe<ActivityFeedSummary>;
  /** The accounts that the signed-in user belongs to. */
  accountList?: Maybe<AccountList>;
  /** The open account, which the header X-VT-App-Name names. */
  accountDetails?: Maybe<AccountDetails>;
  googleApiInfo?: Maybe<GoogleApiInfo>;
  appConfig?: Maybe<Array<ConfigEntry>>;
  userList?: Maybe<UserList>;
  currentlyLoggedInUser?: Maybe<CurrentUser>;
};


export type QuerycontactTagListArgs = {
  contactId: Scalars['Int']['input'];
};


export type QueryprovinceListArgs = {
  countryCode: Scalars['String']['input'];
};


export type QueryContactListV2Args = {
  limit?: InputMaybe<Scalars['Int']['input']>;
  offset?: InputMaybe<Scalars['Int']['input']>;
  pageToken?: InputMaybe<Scalars['String']['input']>;
  updatedSince?: InputMaybe<Scalars['DateTime']['input']>;
  contactIds?: InputMaybe<Array<InputMaybe<Scalars['Int']['input']>>>;
};


export type QuerycustomFieldListArgs = {
  contactId?: InputMaybe<Scalars['Int']['input']>;
};


export type QueryactivityFeedSummaryArgs = {
  contactId?: InputMaybe<Scalars['Int']['input']>;
  featureFlags?: InputMaybe<Array<InputMaybe<Scalars['String']['input']>>>;
};

export type Mutation = {
  /**
   * A contact or a reminder that the task lacks is taken off the stored one only when its flag says so. Null when
   * there is no task with the id any more.
   */
  updateOrCreateTask?: Maybe<Task>;
  deleteTask?: Maybe<Scalars['Boolean']['output']>;
  updateOrCreateTag?: Maybe<Tag>;
  /** Gives the contact exactly these tags. */
  updateContactTags?: Maybe<Scalars['Boolean']['output']>;
  deleteTags?: Maybe<Scalars['Boolean']['output']>;
  registerDevice?: Maybe<NotificationDevice>;
  removeDevice?: Maybe<NotificationDevice>;
  updateOrCreateContactV2?: Maybe<Contact>;
  deleteContacts?: Maybe<Scalars['Boolean']['output']>;
  updateOrCreateCompany?: Maybe<Company>;
  acceptTermsAndConditions?: Maybe<Success>;
  updateUserProfile?: Maybe<Scalars['Boolean']['output']>;
  verifyUser?: Maybe<UserVerification>;
  reconsiderUser?: Maybe<Reconsideration>;
};


export type MutationupdateOrCreateTaskArgs = {
  task: TaskInput;
  isUnassigningContact?: InputMaybe<Scalars['Boolean']['input']>;
  isUnassigningReminder?: InputMaybe<Scalars['Boolean']['input']>;
};


export type MutationdeleteTaskArgs = {
  id: Scalars['Int']['input'];
};


export type MutationupdateOrCreateTagArgs = {
  tag?: InputMaybe<TagInput>;
};


export type MutationupdateContactTagsArgs = {
  contactId?: InputMaybe<Scalars['Int']['input']>;
  tagIds?: InputMaybe<Array<InputMaybe<Scalars['Int']['input']>>>;
};


export type MutationdeleteTagsArgs = {
  tagIds?: InputMaybe<Array<InputMaybe<Scalars['Int']['input']>>>;
};


export type MutationregisterDeviceArgs = {
  device: NotificationDeviceRegisterInput;
};


export type MutationremoveDeviceArgs = {
  device: NotificationDeviceRemoveInput;
};


export type MutationupdateOrCreateContactV2Args = {
  contact: ContactInput;
};


export type MutationdeleteContactsArgs = {
  contactIds?: InputMaybe<Array<InputMaybe<Scalars['Int']['input']>>>;
};


export type MutationupdateOrCreateCompanyArgs = {
  company: CompanyInput;
};


export type MutationacceptTermsAndConditionsArgs = {
  isAccepted: Scalars['Boolean']['input'];
  versionAccepted: Scalars['String']['input'];
};


export type MutationupdateUserProfileArgs = {
  userProfile: UserInput;
};


export type MutationverifyUserArgs = {
  userInfo: UserVerificationInput;
};


export type MutationreconsiderUserArgs = {
  reconsiderForm: ReconsiderFormInput;
};

export type Subscription = {
  /** Each contact of the open account that anybody writes. */
  contactUpdated?: Maybe<Contact>;
};

export type Success = {
  success: Scalars['Boolean']['output'];
};

export type TaskList = {
  count?: Maybe<Scalars['Int']['output']>;
  tasks?: Maybe<Array<Task>>;
};

export type Task = {
  id: Scalars['Int']['output'];
  title?: Maybe<Scalars['String']['output']>;
  description?: Maybe<Scalars['String']['output']>;
  type?: Maybe<Scalars['String']['output']>;
  url?: Maybe<Scalars['String']['output']>;
  priority?: Maybe<Scalars['Int']['output']>;
  completed?: Maybe<Scalars['Boolean']['output']>;
  completionDate?: Maybe<Scalars['DateTime']['output']>;
  creationDate?: Maybe<Scalars['DateTime']['output']>;
  modificationDate?: Maybe<Scalars['DateTime']['output']>;
  dueDate?: Maybe<Scalars['DateTime']['output']>;
  /** Minutes before the due time. 0 is the due time itself, null no reminder. */
  remindTime?: Maybe<Scalars['Int']['output']>;
  /** The user to whom the task is assigned. */
  userId?: Maybe<Scalars['Int']['output']>;
  contact?: Maybe<TaskContact>;
};

export type TaskContact = {
  id: Scalars['Int']['output'];
  firstName?: Maybe<Scalars['String']['output']>;
  lastName?: Maybe<Scalars['String']['output']>;
  email?: Maybe<Scalars['String']['output']>;
};

export type TaskInput = {
  /** Absent for a task that the service does not have yet. */
  id?: InputMaybe<Scalars['Int']['input']>;
  title?: InputMaybe<Scalars['String']['input']>;
  description?: InputMaybe<Scalars['String']['input']>;
  type?: InputMaybe<Scalars['String']['input']>;
  url?: InputMaybe<Scalars['String']['input']>;
  priority?: InputMaybe<Scalars['Int']['input']>;
  completed?: InputMaybe<Scalars['Boolean']['input']>;
  completionDate?: InputMaybe<Scalars['DateTime']['input']>;
  dueDate?: InputMaybe<Scalars['DateTime']['input']>;
  remindTime?: InputMaybe<Scalars['Int']['input']>;
  userId?: InputMaybe<Scalars['Int']['input']>;
  contact?: InputMaybe<TaskContactInput>;
};

export type TaskContactInput = {
  id?: InputMaybe<Scalars['Int']['input']>;
};

export type TagList = {
  tags: Array<Tag>;
};

export type Tag = {
  id: Scalars['Int']['output'];
  name?: Maybe<Scalars['String']['output']>;
  description?: Maybe<Scalars['String']['output']>;
  categoryId?: Maybe<Scalars['Int']['output']>;
  categoryName?: Maybe<Scalars['String']['output']>;
  categoryDescription?: Maybe<Scalars['String']['output']>;
  contactIds?: Maybe<Array<Scalars['Int']['output']>>;
};

export type TagInput = {
  id?: InputMaybe<Scalars['Int']['input']>;
  name?: InputMaybe<Scalars['String']['input']>;
  description?: InputMaybe<Scalars['String']['input']>;
  categoryId?: InputMaybe<Scalars['Int']['input']>;
  categoryName?: InputMaybe<Scalars['String']['input']>;
  categoryDescription?: InputMaybe<Scalars['String']['input']>;
};

export type CountryList = {
  countries?: Maybe<Array<Country>>;
};

export type Country = {
  countryCode: Scalars['String']['output'];
  name: Scalars['String']['output'];
};

export type ProvinceList = {
  provinces?: Maybe<Array<Province>>;
};

export type Province = {
  provinceCode: Scalars['String']['output'];
  name: Scalars['String']['output'];
};

export type NotificationDeviceRegisterInput = {
  apns_token?: InputMaybe<Scalars['String']['input']>;
  bundle?: InputMaybe<Scalars['String']['input']>;
  fcm_token: Scalars['String']['input'];
  platform?: InputMaybe<Scalars['String']['input']>;
  /** Minutes ahead of UTC. */
  utc_offset?: InputMaybe<Scalars['Int']['input']>;
};

export type NotificationDeviceRemoveInput = {
  fcm_token: Scalars['String']['input'];
};

export type NotificationDevice = {
  fcm_token?: Maybe<Scalars['String']['output']>;
};

export type ContactPage = {
  /** How many contacts this page holds. */
  count?: Maybe<Scalars['Int']['output']>;
  /** How many contacts the account holds, whatever was asked for. */
  totalCount?: Maybe<Scalars['Int']['output']>;
  contacts?: Maybe<Array<Contact>>;
  /** Ids of contacts that are gone. */
  deleted?: Maybe<Array<Scalars['Int']['output']>>;
  pageInfo?: Maybe<PageInfo>;
};

export type PageInfo = {
  /** Where the next page begins. */
  offset?: Maybe<Scalars['Int']['output']>;
  hasNextPage?: Maybe<Scalars['Boolean']['output']>;
  nextPageToken?: Maybe<Scalars['String']['output']>;
};

export type Contact = {
  id: Scalars['Int']['output'];
  givenName?: Maybe<Scalars['String']['output']>;
  familyName?: Maybe<Scalars['String']['output']>;
  middleName?: Maybe<Scalars['String']['output']>;
  emailAddresses?: Maybe<Array<EmailAddress>>;
  dateCreated?: Maybe<Scalars['DateTime']['output']>;
  lastUpdated?: Maybe<Scalars['DateTime']['output']>;
  ownerId?: Maybe<Scalars['Int']['output']>;
  userId?: Maybe<Scalars['Int']['output']>;
  jobTitle?: Maybe<Scalars['String']['output']>;
  company?: Maybe<Company>;
  phoneNumbers?: Maybe<Array<PhoneNumber>>;
  addresses?: Maybe<Array<Address>>;
  faxNumbers?: Maybe<Array<PhoneNumber>>;
  website?: Maybe<Scalars['String']['output']>;
  socialAccounts?: Maybe<Array<SocialAccount>>;
  spouseName?: Maybe<Scalars['String']['output']>;
  prefix?: Maybe<Scalars['String']['output']>;
  suffix?: Maybe<Scalars['String']['output']>;
  preferredName?: Maybe<Scalars['String']['output']>;
  birthday?: Maybe<Scalars['String']['output']>;
  contactType?: Maybe<Scalars['String']['output']>;
  fromBusinessCardScanner?: Maybe<Scalars['Boolean']['output']>;
};

export type EmailAddress = {
  email?: Maybe<Scalars['String']['output']>;
  field?: Maybe<Scalars['String']['output']>;
};

export type Company = {
  id?: Maybe<Scalars['Int']['output']>;
  companyName?: Maybe<Scalars['String']['output']>;
};

export type PhoneNumber = {
  number?: Maybe<Scalars['String']['output']>;
  field?: Maybe<Scalars['String']['output']>;
  type?: Maybe<Scalars['String']['output']>;
};

export type Address = {
  line1?: Maybe<Scalars['String']['output']>;
  line2?: Maybe<Scalars['String']['output']>;
  locality?: Maybe<Scalars['String']['output']>;
  region?: Maybe<Scalars['String']['output']>;
  field?: Maybe<Scalars['String']['output']>;
  postalCode?: Maybe<Scalars['String']['output']>;
  zipCode?: Maybe<Scalars['String']['output']>;
  countryCode?: Maybe<Scalars['String']['output']>;
};

export type SocialAccount = {
  name?: Maybe<Scalars['String']['output']>;
  type?: Maybe<Scalars['String']['output']>;
};

export type ContactInput = {
  /** Absent for a contact that the service does not have yet. */
  id?: InputMaybe<Scalars['Int']['input']>;
  givenName?: InputMaybe<Scalars['String']['input']>;
  familyName?: InputMaybe<Scalars['String']['input']>;
  middleName?: InputMaybe<Scalars['String']['input']>;
  preferredName?: InputMaybe<Scalars['String']['input']>;
  prefix?: InputMaybe<Scalars['String']['input']>;
  suffix?: InputMaybe<Scalars['String']['input']>;
  spouseName?: InputMaybe<Scalars['String']['input']>;
  birthday?: InputMaybe<Scalars['String']['input']>;
  contactType?: InputMaybe<Scalars['String']['input']>;
  jobTitle?: InputMaybe<Scalars['String']['input']>;
  website?: InputMaybe<Scalars['String']['input']>;
  userId?: InputMaybe<Scalars['Int']['input']>;
  dateCreated?: InputMaybe<Scalars['DateTime']['input']>;
  company?: InputMaybe<CompanyInput>;
  customFields?: InputMaybe<Array<CustomFieldInput>>;
  emailAddresses?: InputMaybe<Array<EmailAddressInput>>;
  phoneNumbers?: InputMaybe<Array<PhoneNumberInput>>;
  faxNumbers?: InputMaybe<Array<PhoneNumberInput>>;
  addresses?: InputMaybe<Array<AddressInput>>;
};

export type CompanyInput = {
  id?: InputMaybe<Scalars['Int']['input']>;
  companyName?: InputMaybe<Scalars['String']['input']>;
};

export type CustomFieldInput = {
  id?: InputMaybe<Scalars['Int']['input']>;
  customFieldId?: InputMaybe<Scalars['Int']['input']>;
  name?: InputMaybe<Scalars['String']['input']>;
  type?: InputMaybe<Scalars['String']['input']>;
  value?: InputMaybe<Scalars['String']['input']>;
  values?: InputMaybe<Scalars['String']['input']>;
};

export type EmailAddressInput = {
  email?: InputMaybe<Scalars['String']['input']>;
  field?: InputMaybe<Scalars['String']['input']>;
};

export type PhoneNumberInput = {
  number?: InputMaybe<Scalars['String']['input']>;
  extension?: InputMaybe<Scalars['String']['input']>;
  field?: InputMaybe<Scalars['String']['input']>;
  type?: InputMaybe<Scalars['String']['input']>;
};

export type AddressInput = {
  line1?: InputMaybe<Scalars['String']['input']>;
  line2?: InputMaybe<Scalars['String']['input']>;
  locality?: InputMaybe<Scalars['String']['input']>;
  region?: InputMaybe<Scalars['String']['input']>;
  field?: InputMaybe<Scalars['String']['input']>;
  postalCode?: InputMaybe<Scalars['String']['input']>;
  zipCode?: InputMaybe<Scalars['String']['input']>;
  countryCode?: InputMaybe<Scalars['String']['input']>;
};

export type CompanyList = {
  companies: Array<Company>;
};

export type CustomFieldList = {
  customFields: Array<CustomField>;
};

export type CustomField = {
  id: Scalars['Int']['output'];
  customFieldId: Scalars['Int']['output'];
  name?: Maybe<Scalars['String']['output']>;
  type?: Maybe<Scalars['String']['output']>;
  /** The contact's value. */
  value?: Maybe<Scalars['String']['output']>;
  /** The options, separated by commas. */
  values?: Maybe<Scalars['String']['output']>;
  defaultToFirstOption?: Maybe<Scalars['Boolean']['output']>;
};

export type ActivityFeedSummary = {
  activities?: Maybe<Array<Activity>>;
};

export type Activity = {
  /** APPOINTMENTS, CALLS, CAMPAIGNS, EMAILS, MESSAGES, MONEY, NOTES, TASKS or TAGS. */
  type?: Maybe<Scalars['String']['output']>;
  body?: Maybe<Scalars['String']['output']>;
  upcoming?: Maybe<Scalars['Int']['output']>;
  completed?: Maybe<Scalars['Int']['output']>;
  metadata?: Maybe<Scalars['String']['output']>;
  phoneNumber?: Maybe<Scalars['String']['output']>;
  priority?: Maybe<Scalars['Int']['output']>;
  referenceId?: Maybe<Scalars['String']['output']>;
  referenceTime?: Maybe<Scalars['String']['output']>;
  status?: Maybe<Scalars['String']['output']>;
  updateTime?: Maybe<Scalars['String']['output']>;
  userId?: Maybe<Scalars['Int']['output']>;
};

export type AccountList = {
  accounts: Array<Account>;
};

export type Account = {
  /** The account's app id, its identity everywhere. */
  legacyId: Scalars['String']['output'];
  name?: Maybe<Scalars['String']['output']>;
  type?: Maybe<Scalars['String']['output']>;
};

export type AccountDetails = {
  buildNumber?: Maybe<Scalars['String']['output']>;
  appName?: Maybe<Scalars['String']['output']>;
  /** The service's id of the signed-in user in this account. */
  casId?: Maybe<Scalars['String']['output']>;
  accountConfig?: Maybe<AccountConfig>;
  companyProfile?: Maybe<CompanyProfile>;
  /** The account may use the app without the access flag. */
  isSpaApp?: Maybe<Scalars['Boolean']['output']>;
  featureFlags?: Maybe<Array<Scalars['String']['output']>>;
  appCurrencyCode?: Maybe<Scalars['String']['output']>;
  appCountryCode?: Maybe<Scalars['String']['output']>;
  paymentSettings?: Maybe<PaymentSettings>;
};

export type AccountConfig = {
  contactLimit?: Maybe<Scalars['Int']['output']>;
  editionName?: Maybe<Scalars['String']['output']>;
  features?: Maybe<Array<Scalars['String']['output']>>;
  userLimit?: Maybe<Scalars['Int']['output']>;
};

export type PaymentSettings = {
  merchantSetUp?: Maybe<Scalars['Boolean']['output']>;
  paypalPaymentsReceivable?: Maybe<Scalars['Boolean']['output']>;
  paypalSetUp?: Maybe<Scalars['Boolean']['output']>;
};

export type GoogleApiInfo = {
  placesApiKey?: Maybe<Scalars['String']['output']>;
};

export type ConfigEntry = {
  key: Scalars['String']['output'];
  value?: Maybe<Scalars['String']['output']>;
};

export type UserList = {
  users: Array<User>;
};

export type User = {
  id: Scalars['ID']['output'];
  email?: Maybe<Scalars['String']['output']>;
  givenName?: Maybe<Scalars['String']['output']>;
  familyName?: Maybe<Scalars['String']['output']>;
  phone?: Maybe<Scalars['String']['output']>;
  casId?: Maybe<Scalars['String']['output']>;
};

export type CurrentUser = {
  id: Scalars['ID']['output'];
  casId?: Maybe<Scalars['String']['output']>;
  casUsername?: Maybe<Scalars['String']['output']>;
  company?: Maybe<Scalars['String']['output']>;
  email?: Maybe<Scalars['String']['output']>;
  emailSignatureURL?: Maybe<Scalars['String']['output']>;
  familyName?: Maybe<Scalars['String']['output']>;
  givenName?: Maybe<Scalars['String']['output']>;
  isPartner?: Maybe<Scalars['Boolean']['output']>;
  phone?: Maybe<Scalars['String']['output']>;
  phoneType?: Maybe<Scalars['String']['output']>;
  phone2?: Maybe<Scalars['String']['output']>;
  phone2Type?: Maybe<Scalars['String']['output']>;
  /** The picture as Base64 text. */
  profilePhotoData?: Maybe<Scalars['String']['output']>;
  profilePhotoFileType?: Maybe<Scalars['String']['output']>;
  title?: Maybe<Scalars['String']['output']>;
  /** "ADMIN" for an administrator. */
  userRole?: Maybe<Scalars['String']['output']>;
  companyProfile?: Maybe<CompanyProfile>;
  permissions?: Maybe<Permissions>;
};

export type CompanyProfile = {
  companyName?: Maybe<Scalars['String']['output']>;
  email?: Maybe<Scalars['String']['output']>;
  address1?: Maybe<Scalars['String']['output']>;
  address2?: Maybe<Scalars['String']['output']>;
  locality?: Maybe<Scalars['String']['output']>;
  postalCode?: Maybe<Scalars['String']['output']>;
  region?: Maybe<Scalars['String']['output']>;
  regionLabel?: Maybe<Scalars['String']['output']>;
  country?: Maybe<Scalars['String']['output']>;
  website?: Maybe<Scalars['String']['output']>;
  phone?: Maybe<Scalars['String']['output']>;
  businessType?: Maybe<Scalars['String']['output']>;
  goals?: Maybe<Scalars['String']['output']>;
  primaryColor?: Maybe<Scalars['String']['output']>;
  secondaryColor?: Maybe<Scalars['String']['output']>;
  logoUrl?: Maybe<Scalars['String']['output']>;
};

export type Permissions = {
  calendar?: Maybe<CalendarPermissions>;
  contact?: Maybe<ContactPermissions>;
  general?: Maybe<GeneralPermissions>;
};

export type CalendarPermissions = {
  canAdd?: Maybe<Scalars['Boolean']['output']>;
  canAssignOwner?: Maybe<Scalars['Boolean']['output']>;
  canDelete?: Maybe<Scalars['Boolean']['output']>;
  canEditAll?: Maybe<Scalars['Boolean']['output']>;
  canEditUnassigned?: Maybe<Scalars['Boolean']['output']>;
};

export type ContactPermissions = {
  canAddContact?: Maybe<Scalars['Boolean']['output']>;
  canAssignOwner?: Maybe<Scalars['Boolean']['output']>;
  canDeleteContact?: Maybe<Scalars['Boolean']['output']>;
  canEditAllContacts?: Maybe<Scalars['Boolean']['output']>;
  canEditUnassignedContact?: Maybe<Scalars['Boolean']['output']>;
};

export type GeneralPermissions = {
  canAccessMobileApp?: Maybe<Scalars['Boolean']['output']>;
  isAdmin?: Maybe<Scalars['Boolean']['output']>;
};

export type UserInput = {
  id?: InputMaybe<Scalars['ID']['input']>;
  casId?: InputMaybe<Scalars['String']['input']>;
  casUsername?: InputMaybe<Scalars['String']['input']>;
  givenName?: InputMaybe<Scalars['String']['input']>;
  familyName?: InputMaybe<Scalars['String']['input']>;
  email?: InputMaybe<Scalars['String']['input']>;
  phone?: InputMaybe<Scalars['String']['input']>;
  phoneType?: InputMaybe<Scalars['String']['input']>;
  /** The new picture as Base64 text. */
  profilePhoto?: InputMaybe<Scalars['String']['input']>;
  phone2?: InputMaybe<Scalars['String']['input']>;
  phone2Type?: InputMaybe<Scalars['String']['input']>;
  title?: InputMaybe<Scalars['String']['input']>;
  isPartner?: InputMaybe<Scalars['Boolean']['input']>;
  companyProfile?: InputMaybe<CompanyProfileInput>;
};

export type CompanyProfileInput = {
  companyName?: InputMaybe<Scalars['String']['input']>;
  email?: InputMaybe<Scalars['String']['input']>;
  website?: InputMaybe<Scalars['String']['input']>;
  phone?: InputMaybe<Scalars['String']['input']>;
  address1?: InputMaybe<Scalars['String']['input']>;
  address2?: InputMaybe<Scalars['String']['input']>;
  locality?: InputMaybe<Scalars['String']['input']>;
  postalCode?: InputMaybe<Scalars['String']['input']>;
  region?: InputMaybe<Scalars['String']['input']>;
  regionLabel?: InputMaybe<Scalars['String']['input']>;
  country?: InputMaybe<Scalars['String']['input']>;
  businessType?: InputMaybe<Scalars['String']['input']>;
  goals?: InputMaybe<Scalars['String']['input']>;
  primaryColor?: InputMaybe<Scalars['String']['input']>;
  secondaryColor?: InputMaybe<Scalars['String']['input']>;
  logoUrl?: InputMaybe<Scalars['String']['input']>;
};

export type UserVerificationInput = {
  carrier?: InputMaybe<Scalars['String']['input']>;
};

export type UserVerification = {
  passed?: Maybe<Scalars['Boolean']['output']>;
  reasons?: Maybe<VerificationReasons>;
};

export type VerificationReasons = {
  ip?: Maybe<Scalars['String']['output']>;
  email?: Maybe<Scalars['String']['output']>;
  geolocation?: Maybe<Scalars['String']['output']>;
  activity?: Maybe<Scalars['String']['output']>;
  community?: Maybe<Scalars['String']['output']>;
};

export type ReconsiderFormInput = {
  carrier?: InputMaybe<Scalars['String']['input']>;
  feature?: InputMaybe<Scalars['String']['input']>;
  product?: InputMaybe<Scalars['String']['input']>;
  website?: InputMaybe<Scalars['String']['input']>;
};

export type Reconsideration = {
  status?: Maybe<Scalars['String']['output']>;
};

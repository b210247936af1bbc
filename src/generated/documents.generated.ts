// Written by `npm run graphql`. Do not edit.
/** Internal type. DO NOT USE DIRECTLY. */
type Exact<T extends { [key: string]: unknown }> = { [K in keyof T]: T[K] };
/** Internal type. DO NOT USE DIRECTLY. */
export type Incremental<T> = T | { [P in keyof T]?: P extends ' $fragmentName' | '__typename' ? T[P] : never };
export type TaskInput = {
  /** Absent for a task that the service does not have yet. */
  id?: number | null | undefined;
  title?: string | null | undefined;
  description?: string | null | undefined;
  type?: string | null | undefined;
  url?: string | null | undefined;
  priority?: number | null | undefined;
  completed?: boolean | null | undefined;
  completionDate?: string | null | undefined;
  dueDate?: string | null | undefined;
  remindTime?: number | null | undefined;
  userId?: number | null | undefined;
  contact?: TaskContactInput | null | undefined;
};

export type TaskContactInput = {
  id?: number | null | undefined;
};

export type NotificationDeviceRegisterInput = {
  apns_token?: string | null | undefined;
  bundle?: string | null | undefined;
  fcm_token: string;
  platform?: string | null | undefined;
  /** Minutes ahead of UTC. */
  utc_offset?: number | null | undefined;
};

export type NotificationDeviceRemoveInput = {
  fcm_token: string;
};

export type ContactInput = {
  /** Absent for a contact that the service does not have yet. */
  id?: number | null | undefined;
  givenName?: string | null | undefined;
  familyName?: string | null | undefined;
  middleName?: string | null | undefined;
  preferredName?: string | null | undefined;
  prefix?: string | null | undefined;
  suffix?: string | null | undefined;
  spouseName?: string | null | undefined;
  birthday?: string | null | undefined;
  contactType?: string | null | undefined;
  jobTitle?: string | null | undefined;
  website?: string | null | undefined;
  userId?: number | null | undefined;
  dateCreated?: string | null | undefined;
  company?: CompanyInput | null | undefined;
  customFields?: Array<CustomFieldInput> | null | undefined;
  emailAddresses?: Array<EmailAddressInput> | null | undefined;
  phoneNumbers?: Array<PhoneNumberInput> | null | undefined;
  faxNumbers?: Array<PhoneNumberInput> | null | undefined;
  addresses?: Array<AddressInput> | null | undefined;
};

export type CompanyInput = {
  id?: number | null | undefined;
  companyName?: string | null | undefined;
};

export type CustomFieldInput = {
  id?: number | null | undefined;
  customFieldId?: number | null | undefined;
  name?: string | null | undefined;
  type?: string | null | undefined;
  value?: string | null | undefined;
  values?: string | null | undefined;
};

export type EmailAddressInput = {
  email?: string | null | undefined;
  field?: string | null | undefined;
};

export type PhoneNumberInput = {
  number?: string | null | undefined;
  extension?: string | null | undefined;
  field?: string | null | undefined;
  type?: string | null | undefined;
};

export type AddressInput = {
  line1?: string | null | undefined;
  line2?: string | null | undefined;
  locality?: string | null | undefined;
  region?: string | null | undefined;
  field?: string | null | undefined;
  postalCode?: string | null | undefined;
  zipCode?: string | null | undefined;
  countryCode?: string | null | undefined;
};

export type UserInput = {
  id?: string | null | undefined;
  casId?: string | null | undefined;
  casUsername?: string | null | undefined;
  givenName?: string | null | undefined;
  familyName?: string | null | undefined;
  email?: string | null | undefined;
  phone?: string | null | undefined;
  phoneType?: string | null | undefined;
  /** The new picture as Base64 text. */
  profilePhoto?: string | null | undefined;
  phone2?: string | null | undefined;
  phone2Type?: string | null | undefined;
  title?: string | null | undefined;
  isPartner?: boolean | null | undefined;
  companyProfile?: CompanyProfileInput | null | undefined;
};

export type CompanyProfileInput = {
  companyName?: string | null | undefined;
  email?: string | null | undefined;
  website?: string | null | undefined;
  phone?: string | null | undefined;
  address1?: string | null | undefined;
  address2?: string | null | undefined;
  locality?: string | null | undefined;
  postalCode?: string | null | undefined;
  region?: string | null | undefined;
  regionLabel?: string | null | undefined;
  country?: string | null | undefined;
  businessType?: string | null | undefined;
  goals?: string | null | undefined;
  primaryColor?: string | null | undefined;
  secondaryColor?: string | null | undefined;
  logoUrl?: string | null | undefined;
};

export type UserVerificationInput = {
  carrier?: string | null | undefined;
};

export type ReconsiderFormInput = {
  carrier?: string | null | undefined;
  feature?: string | null | undefined;
  product?: string | null | undefined;
  website?: string | null | undefined;
};

export type activitySummaryQueryVariables = Exact<{
  contactId?: number | null | undefined;
  featureFlags?: Array<string | null | undefined> | string | null | undefined;
}>;


export type activitySummaryQuery = { activityFeedSummary: { activities: Array<{ type: string | null, body: string | null, upcoming: number | null, completed: number | null, metadata: string | null, phoneNumber: string | null, priority: number | null, referenceId: string | null, referenceTime: string | null, status: string | null, updateTime: string | null, userId: number | null }> | null } | null };

export type companyListQueryVariables = Exact<{ [key: string]: never; }>;


export type companyListQuery = { companyList: { companies: Array<{ id: number | null, companyName: string | null }> } | null };

export type contactListQueryVariables = Exact<{
  limit?: number | null | undefined;
  offset?: number | null | undefined;
  updatedSince?: string | null | undefined;
  contactIds?: Array<number | null | undefined> | number | null | undefined;
}>;


export type contactListQuery = { ContactListV2: { count: number | null, totalCount: number | null, deleted: Array<number> | null, contacts: Array<{ lastUpdated: string | null, ownerId: number | null, id: number, givenName: string | null, familyName: string | null, middleName: string | null, dateCreated: string | null, userId: number | null, jobTitle: string | null, website: string | null, spouseName: string | null, prefix: string | null, suffix: string | null, preferredName: string | null, birthday: string | null, contactType: string | null, emailAddresses: Array<{ email: string | null, field: string | null }> | null, company: { id: number | null, companyName: string | null } | null, phoneNumbers: Array<{ number: string | null, field: string | null, type: string | null }> | null, addresses: Array<{ line1: string | null, line2: string | null, locality: string | null, region: string | null, field: string | null, postalCode: string | null, zipCode: string | null, countryCode: string | null }> | null, faxNumbers: Array<{ number: string | null, field: string | null, type: string | null }> | null, socialAccounts: Array<{ name: string | null, type: string | null }> | null }> | null, pageInfo: { offset: number | null, hasNextPage: boolean | null, nextPageToken: string | null } | null } | null };

export type ContactFields = { id: number, givenName: string | null, familyName: string | null, middleName: string | null, dateCreated: string | null, userId: number | null, jobTitle: string | null, website: string | null, spouseName: string | null, prefix: string | null, suffix: string | null, preferredName: string | null, birthday: string | null, contactType: string | null, emailAddresses: Array<{ email: string | null, field: string | null }> | null, company: { id: number | null, companyName: string | null } | null, phoneNumbers: Array<{ number: string | null, field: string | null, type: string | null }> | null, addresses: Array<{ line1: string | null, line2: string | null, locality: string | null, region: string | null, field: string | null, postalCode: string | null, zipCode: string | null, countryCode: string | null }> | null, faxNumbers: Array<{ number: string | null, field: string | null, type: string | null }> | null, socialAccounts: Array<{ name: string | null, type: string | null }> | null };

export type contactsApiContactListQueryVariables = Exact<{
  limit?: number | null | undefined;
  offset?: number | null | undefined;
  pageToken?: string | null | undefined;
  updatedSince?: string | null | undefined;
  contactIds?: Array<number | null | undefined> | number | null | undefined;
}>;


export type contactsApiContactListQuery = { ContactListV2: { count: number | null, deleted: Array<number> | null, contacts: Array<{ lastUpdated: string | null, ownerId: number | null, id: number, givenName: string | null, familyName: string | null, middleName: string | null, dateCreated: string | null, userId: number | null, jobTitle: string | null, website: string | null, spouseName: string | null, prefix: string | null, suffix: string | null, preferredName: string | null, birthday: string | null, contactType: string | null, emailAddresses: Array<{ email: string | null, field: string | null }> | null, company: { id: number | null, companyName: string | null } | null, phoneNumbers: Array<{ number: string | null, field: string | null, type: string | null }> | null, addresses: Array<{ line1: string | null, line2: string | null, locality: string | null, region: string | null, field: string | null, postalCode: string | null, zipCode: string | null, countryCode: string | null }> | null, faxNumbers: Array<{ number: string | null, field: string | null, type: string | null }> | null, socialAccounts: Array<{ name: string | null, type: string | null }> | null }> | null, pageInfo: { nextPageToken: string | null } | null } | null };

export type customFieldListQueryVariables = Exact<{
  contactId?: number | null | undefined;
}>;


export type customFieldListQuery = { customFieldList: { customFields: Array<{ id: number, customFieldId: number, name: string | null, value: string | null, type: string | null, values: string | null, defaultToFirstOption: boolean | null }> } | null };

export type deleteContactsMutationVariables = Exact<{
  contactIds?: Array<number | null | undefined> | number | null | undefined;
}>;


export type deleteContactsMutation = { deleteContacts: boolean | null };

export type updateOrCreateCompanyMutationVariables = Exact<{
  company: CompanyInput;
}>;


export type updateOrCreateCompanyMutation = { updateOrCreateCompany: { id: number | null, companyName: string | null } | null };

export type updateOrCreateContactMutationVariables = Exact<{
  contact: ContactInput;
}>;


export type updateOrCreateContactMutation = { updateOrCreateContactV2: { fromBusinessCardScanner: boolean | null, id: number, givenName: string | null, familyName: string | null, middleName: string | null, dateCreated: string | null, userId: number | null, jobTitle: string | null, website: string | null, spouseName: string | null, prefix: string | null, suffix: string | null, preferredName: string | null, birthday: string | null, contactType: string | null, emailAddresses: Array<{ email: string | null, field: string | null }> | null, company: { id: number | null, companyName: string | null } | null, phoneNumbers: Array<{ number: string | null, field: string | null, type: string | null }> | null, addresses: Array<{ line1: string | null, line2: string | null, locality: string | null, region: string | null, field: string | null, postalCode: string | null, zipCode: string | null, countryCode: string | null }> | null, faxNumbers: Array<{ number: string | null, field: string | null, type: string | null }> | null, socialAccounts: Array<{ name: string | null, type: string | null }> | null } | null };

export type countryListQueryVariables = Exact<{ [key: string]: never; }>;


export type countryListQuery = { countryList: { countries: Array<{ countryCode: string, name: string }> | null } | null };

export type provinceListQueryVariables = Exact<{
  countryCode: string;
}>;


export type provinceListQuery = { provinceList: { provinces: Array<{ provinceCode: string, name: string }> | null } | null };

export type registerDeviceMutationVariables = Exact<{
  device: NotificationDeviceRegisterInput;
}>;


export type registerDeviceMutation = { registerDevice: { fcm_token: string | null } | null };

export type removeDeviceMutationVariables = Exact<{
  device: NotificationDeviceRemoveInput;
}>;


export type removeDeviceMutation = { removeDevice: { fcm_token: string | null } | null };

export type acceptTermsAndConditionsMutationVariables = Exact<{
  isAccepted: boolean;
  versionAccepted: string;
}>;


export type acceptTermsAndConditionsMutation = { acceptTermsAndConditions: { success: boolean } | null };

export type accountDetailsQueryVariables = Exact<{ [key: string]: never; }>;


export type accountDetailsQuery = { accountDetails: { buildNumber: string | null, appName: string | null, casId: string | null, isSpaApp: boolean | null, featureFlags: Array<string> | null, appCurrencyCode: string | null, appCountryCode: string | null, accountConfig: { contactLimit: number | null, editionName: string | null, features: Array<string> | null, userLimit: number | null } | null, companyProfile: { companyName: string | null } | null, paymentSettings: { merchantSetUp: boolean | null, paypalPaymentsReceivable: boolean | null, paypalSetUp: boolean | null } | null } | null };

export type accountListQueryVariables = Exact<{ [key: string]: never; }>;


export type accountListQuery = { accountList: { accounts: Array<{ legacyId: string, name: string | null, type: string | null }> } | null };

export type appConfigQueryVariables = Exact<{ [key: string]: never; }>;


export type appConfigQuery = { appConfig: Array<{ key: string, value: string | null }> | null };

export type getGoogleApiInfoQueryVariables = Exact<{ [key: string]: never; }>;


export type getGoogleApiInfoQuery = { googleApiInfo: { placesApiKey: string | null } | null };

export type getCurrentlyLoggedInUserQueryVariables = Exact<{ [key: string]: never; }>;


export type getCurrentlyLoggedInUserQuery = { currentlyLoggedInUser: { id: string, casId: string | null, casUsername: string | null, company: string | null, email: string | null, emailSignatureURL: string | null, familyName: string | null, givenName: string | null, isPartner: boolean | null, phone: string | null, phoneType: string | null, phone2: string | null, phone2Type: string | null, profilePhotoData: string | null, profilePhotoFileType: string | null, title: string | null, userRole: string | null, companyProfile: { companyName: string | null, email: string | null, address1: string | null, address2: string | null, locality: string | null, postalCode: string | null, region: string | null, regionLabel: string | null, country: string | null, website: string | null, phone: string | null, businessType: string | null, goals: string | null, primaryColor: string | null, secondaryColor: string | null, logoUrl: string | null } | null, permissions: { calendar: { canAdd: boolean | null, canAssignOwner: boolean | null, canDelete: boolean | null, canEditAll: boolean | null, canEditUnassigned: boolean | null } | null, contact: { canAddContact: boolean | null, canAssignOwner: boolean | null, canDeleteContact: boolean | null, canEditAllContacts: boolean | null, canEditUnassignedContact: boolean | null } | null, general: { canAccessMobileApp: boolean | null, isAdmin: boolean | null } | null } | null } | null };

export type reconsiderUserMutationVariables = Exact<{
  reconsiderForm: ReconsiderFormInput;
}>;


export type reconsiderUserMutation = { reconsiderUser: { status: string | null } | null };

export type updateUserProfileMutationVariables = Exact<{
  userProfile: UserInput;
}>;


export type updateUserProfileMutation = { updateUserProfile: boolean | null };

export type userListQueryVariables = Exact<{ [key: string]: never; }>;


export type userListQuery = { userList: { users: Array<{ email: string | null, familyName: string | null, givenName: string | null, id: string, phone: string | null, casId: string | null }> } | null };

export type verifyUserMutationVariables = Exact<{
  userInfo: UserVerificationInput;
}>;


export type verifyUserMutation = { verifyUser: { passed: boolean | null, reasons: { ip: string | null, email: string | null, geolocation: string | null, activity: string | null, community: string | null } | null } | null };

export type deleteTaskMutationVariables = Exact<{
  id: number;
}>;


export type deleteTaskMutation = { deleteTask: boolean | null };

export type taskListQueryVariables = Exact<{ [key: string]: never; }>;


export type taskListQuery = { taskList: { count: number | null, tasks: Array<{ id: number, title: string | null, description: string | null, type: string | null, url: string | null, priority: number | null, completed: boolean | null, completionDate: string | null, creationDate: string | null, modificationDate: string | null, dueDate: string | null, remindTime: number | null, userId: number | null, contact: { id: number, firstName: string | null, lastName: string | null, email: string | null } | null }> | null } | null };

export type TaskFields = { id: number, title: string | null, description: string | null, type: string | null, url: string | null, priority: number | null, completed: boolean | null, completionDate: string | null, creationDate: string | null, modificationDate: string | null, dueDate: string | null, remindTime: number | null, userId: number | null, contact: { id: number, firstName: string | null, lastName: string | null, email: string | null } | null };

export type updateOrCreateTaskMutationVariables = Exact<{
  task: TaskInput;
  isUnassigningContact?: boolean | null | undefined;
  isUnassigningReminder?: boolean | null | undefined;
}>;


export type updateOrCreateTaskMutation = { updateOrCreateTask: { id: number, title: string | null, description: string | null, type: string | null, url: string | null, priority: number | null, completed: boolean | null, completionDate: string | null, creationDate: string | null, modificationDate: string | null, dueDate: string | null, remindTime: number | null, userId: number | null, contact: { id: number, firstName: string | null, lastName: string | null, email: string | null } | null } | null };

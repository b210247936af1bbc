// Written by `npm run graphql` from service/schema.graphql and the files *.graphql.ts. Not to be edited.
import type { TypedDocumentNode } from '@apollo/client';

/** The service's records and inputs. */
export interface Schema {
  /**
   * Entries are looked up by name, as in `Schema['Account']`, so renaming a key breaks each lookup
   * of it at compile time. A field without `?` must be present, while `?: T | null` lets it be
   * absent, undefined or null. These are types only: at run time nothing here checks a response,
   * so a service that drifts from them goes unnoticed until a value is used.
   */
  Success: {
    success: boolean;
  };
  AccountList: {
    /**
     * The list itself can't be null, so an account-less answer is an empty array. The wrapper
     * around it is nullable in the query result, and that is where a caller has to guard.
     */
    accounts: Schema['Account'][];
  };
  Account: {
    legacyId: string;
    name?: string | null;
    type?: string | null;
  };
  AccountDetails: {
    buildNumber?: string | null;
    appName?: string | null;
    casId?: string | null;
    accountConfig?: Schema['AccountConfig'] | null;
    companyProfile?: Schema['CompanyProfile'] | null;
    isSpaApp?: boolean | null;
    /**
     * Null and an empty list are different values here, though both mean that no flag can be
     * found. `featureFlags?.includes(x)` gives undefined for the first and false for the second,
     * so compare with `=== true` where the difference matters.
     */
    featureFlags?: string[] | null;
    appCurrencyCode?: string | null;
    appCountryCode?: string | null;
    paymentSettings?: Schema['PaymentSettings'] | null;
  };
  AccountConfig: {
    contactLimit?: number | null;
    editionName?: string | null;
    features?: string[] | null;
    userLimit?: number | null;
  };
  PaymentSettings: {
    /**
     * The three flags are independent and each has three states. Treat null as unknown rather than
     * as false when the two would lead to different screens.
     */
    merchantSetUp?: boolean | null;
    paypalPaymentsReceivable?: boolean | null;
    paypalSetUp?: boolean | null;
  };
  GoogleApiInfo: {
    placesApiKey?: string | null;
  };
  ConfigEntry: {
    key: string;
    value?: string | null;
  };
  UserList: {
    users: Schema['User'][];
  };
  User: {
    /**
     * A string, whereas `userId` on contacts, tasks and activities is a number. Convert before
     * comparing the two kinds: `'42' === 42` is false, and TypeScript rejects the comparison
     * outright.
     */
    id: string;
    email?: string | null;
    givenName?: string | null;
    familyName?: string | null;
    phone?: string | null;
    casId?: string | null;
  };
  CurrentUser: {
    id: string;
    casId?: string | null;
    casUsername?: string | null;
    /**
     * Plain text here, unlike `Contact.company`, which is an object with an id and a name. The
     * nested `companyProfile` carries its own `companyName`, and nothing in the types keeps the
     * two in step.
     */
    company?: string | null;
    email?: string | null;
    emailSignatureURL?: string | null;
    familyName?: string | null;
    givenName?: string | null;
    isPartner?: boolean | null;
    phone?: string | null;
    phoneType?: string | null;
    phone2?: string | null;
    phone2Type?: string | null;
    profilePhotoData?: string | null;
    profilePhotoFileType?: string | null;
    title?: string | null;
    userRole?: string | null;
    companyProfile?: Schema['CompanyProfile'] | null;
    permissions?: Schema['Permissions'] | null;
  };
  CompanyProfile: {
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
  };
  Permissions: {
    /**
     * Any of the three groups can be null, and so can each flag within one. A check such as
     * `permissions?.calendar?.canAdd === true` denies by default when any level is missing.
     */
    calendar?: Schema['CalendarPermissions'] | null;
    contact?: Schema['ContactPermissions'] | null;
    general?: Schema['GeneralPermissions'] | null;
  };
  CalendarPermissions: {
    /**
     * The calendar flags use short names while the contact group spells out its subject, for
     * example `canAdd` against `canAddContact`. Only `canAssignOwner` is shared, so one helper
     * can't read both groups by the same set of keys.
     */
    canAdd?: boolean | null;
    canAssignOwner?: boolean | null;
    canDelete?: boolean | null;
    canEditAll?: boolean | null;
    canEditUnassigned?: boolean | null;
  };
  ContactPermissions: {
    canAddContact?: boolean | null;
    canAssignOwner?: boolean | null;
    canDeleteContact?: boolean | null;
    canEditAllContacts?: boolean | null;
    canEditUnassignedContact?: boolean | null;
  };
  GeneralPermissions: {
    canAccessMobileApp?: boolean | null;
    isAdmin?: boolean | null;
  };
  UserInput: {
    /**
     * With `?: T | null` in an input, leaving a field out and sending null are different requests.
     * JSON serialisation drops undefined but keeps null, so `{ phone: undefined }` goes out as
     * `{}` and `{ phone: null }` goes out with the key. Build the object with that in mind when a
     * field should be left alone.
     */
    id?: string | null;
    casId?: string | null;
    casUsername?: string | null;
    givenName?: string | null;
    familyName?: string | null;
    email?: string | null;
    phone?: string | null;
    phoneType?: string | null;
    /**
     * One string for the photo, where `CurrentUser` splits it into `profilePhotoData` and
     * `profilePhotoFileType`. A fetched user therefore can't be sent back as it stands; map the
     * photo explicitly.
     */
    profilePhoto?: string | null;
    phone2?: string | null;
    phone2Type?: string | null;
    title?: string | null;
    isPartner?: boolean | null;
    companyProfile?: Schema['CompanyProfileInput'] | null;
  };
  CompanyProfileInput: {
    /**
     * Holds the same fields as `CompanyProfile`, so a fetched profile passes the type check as
     * input. Copy the fields by name all the same: Apollo's cache adds `__typename` to results by
     * default, and GraphQL rejects input fields that its schema doesn't define.
     */
    companyName?: string | null;
    email?: string | null;
    website?: string | null;
    phone?: string | null;
    address1?: string | null;
    address2?: string | null;
    locality?: string | null;
    postalCode?: string | null;
    region?: string | null;
    regionLabel?: string | null;
    country?: string | null;
    businessType?: string | null;
    goals?: string | null;
    primaryColor?: string | null;
    secondaryColor?: string | null;
    logoUrl?: string | null;
  };
  UserVerificationInput: {
    carrier?: string | null;
  };
  UserVerification: {
    /**
     * Null is neither a pass nor a failure. Test for `=== true` or `=== false` rather than relying
     * on truthiness if the three cases are shown differently.
     */
    passed?: boolean | null;
    reasons?: Schema['VerificationReasons'] | null;
  };
  VerificationReasons: {
    ip?: string | null;
    email?: string | null;
    geolocation?: string | null;
    activity?: string | null;
    community?: string | null;
  };
  ReconsiderFormInput: {
    carrier?: string | null;
    feature?: string | null;
    product?: string | null;
    website?: string | null;
  };
  Reconsideration: {
    status?: string | null;
  };
  ContactPage: {
    /**
     * `count` and `totalCount` are separate nullable numbers, and neither is tied by the types to
     * `contacts.length`. Don't use them to index the list.
     */
    count?: number | null;
    totalCount?: number | null;
    contacts?: Schema['Contact'][] | null;
    /**
     * Bare numbers, the same type as `Contact.id`, and not contact records. The list is nullable
     * independently of `contacts`, so a page can carry one without the other and code that merges
     * pages must handle both.
     */
    deleted?: number[] | null;
    pageInfo?: Schema['PageInfo'] | null;
  };
  PageInfo: {
    offset?: number | null;
    hasNextPage?: boolean | null;
    nextPageToken?: string | null;
  };
  Contact: {
    id: number;
    givenName?: string | null;
    familyName?: string | null;
    middleName?: string | null;
    emailAddresses?: Schema['EmailAddress'][] | null;
    /**
     * Dates travel as strings throughout these records; nothing turns them into `Date` objects.
     * Parse them where they are used, and allow for null first, since `new Date(null)` yields the
     * epoch and not an invalid date.
     */
    dateCreated?: string | null;
    lastUpdated?: string | null;
    ownerId?: number | null;
    userId?: number | null;
    jobTitle?: string | null;
    company?: Schema['Company'] | null;
    phoneNumbers?: Schema['PhoneNumber'][] | null;
    addresses?: Schema['Address'][] | null;
    /**
     * Reuses the `PhoneNumber` shape, so formatting code written for phone numbers also accepts
     * fax numbers.
     */
    faxNumbers?: Schema['PhoneNumber'][] | null;
    website?: string | null;
    socialAccounts?: Schema['SocialAccount'][] | null;
    spouseName?: string | null;
    prefix?: string | null;
    suffix?: string | null;
    preferredName?: string | null;
    birthday?: string | null;
    contactType?: string | null;
    fromBusinessCardScanner?: boolean | null;
  };
  EmailAddress: {
    email?: string | null;
    field?: string | null;
  };
  Company: {
    id?: number | null;
    companyName?: string | null;
  };
  PhoneNumber: {
    number?: string | null;
    field?: string | null;
    type?: string | null;
  };
  Address: {
    line1?: string | null;
    line2?: string | null;
    locality?: string | null;
    region?: string | null;
    field?: string | null;
    /**
     * `postalCode` and `zipCode` are separate nullable fields, and a value in one says nothing
     * about the other. Code that shows or edits an address has to decide which one it reads and
     * writes.
     */
    postalCode?: string | null;
    zipCode?: string | null;
    countryCode?: string | null;
  };
  SocialAccount: {
    name?: string | null;
    type?: string | null;
  };
  ContactInput: {
    /**
     * The id is optional because the same input serves both creating and updating. Keep it when
     * editing an existing contact; a form that loses it still type-checks.
     */
    id?: number | null;
    givenName?: string | null;
    familyName?: string | null;
    middleName?: string | null;
    preferredName?: string | null;
    prefix?: string | null;
    suffix?: string | null;
    spouseName?: string | null;
    birthday?: string | null;
    contactType?: string | null;
    jobTitle?: string | null;
    website?: string | null;
    /**
     * Only `userId` can be sent. `ownerId`, `socialAccounts` and `lastUpdated` exist on `Contact`
     * but have no place in this input, so edits to them can't be saved through it.
     */
    userId?: number | null;
    dateCreated?: string | null;
    company?: Schema['CompanyInput'] | null;
    /**
     * Custom fields are written together with the contact, but `Contact` has no matching field.
     * Reading them back takes `customFieldListQuery` with the contact's id.
     */
    customFields?: Schema['CustomFieldInput'][] | null;
    emailAddresses?: Schema['EmailAddressInput'][] | null;
    phoneNumbers?: Schema['PhoneNumberInput'][] | null;
    faxNumbers?: Schema['PhoneNumberInput'][] | null;
    addresses?: Schema['AddressInput'][] | null;
  };
  NotificationDeviceRegisterInput: {
    apns_token?: string | null;
    bundle?: string | null;
    /**
     * The one required field, and the one that `NotificationDeviceRemoveInput` asks for too. Keep
     * the token that was registered, since removal has nothing else to identify the device by. The
     * snake_case names go over the wire unchanged, so they can't be restyled here alone.
     */
    fcm_token: string;
    platform?: string | null;
    utc_offset?: number | null;
  };
  NotificationDeviceRemoveInput: {
    fcm_token: string;
  };
  NotificationDevice: {
    fcm_token?: string | null;
  };
  CompanyInput: {
    id?: number | null;
    companyName?: string | null;
  };
  CustomFieldInput: {
    id?: number | null;
    customFieldId?: number | null;
    name?: string | null;
    type?: string | null;
    value?: string | null;
    values?: string | null;
  };
  EmailAddressInput: {
    email?: string | null;
    field?: string | null;
  };
  PhoneNumberInput: {
    number?: string | null;
    /**
     * Exists on the input only. `PhoneNumber` has no `extension`, so a value sent here can't be
     * read back from the contact's phone numbers and would be lost from a form refilled from a
     * fetched contact.
     */
    extension?: string | null;
    field?: string | null;
    type?: string | null;
  };
  AddressInput: {
    line1?: string | null;
    line2?: string | null;
    locality?: string | null;
    region?: string | null;
    field?: string | null;
    postalCode?: string | null;
    zipCode?: string | null;
    countryCode?: string | null;
  };
  CountryList: {
    countries?: Schema['Country'][] | null;
  };
  Country: {
    countryCode: string;
    name: string;
  };
  ProvinceList: {
    provinces?: Schema['Province'][] | null;
  };
  Province: {
    provinceCode: string;
    name: string;
  };
  CompanyList: {
    companies: Schema['Company'][];
  };
  CustomFieldList: {
    customFields: Schema['CustomField'][];
  };
  CustomField: {
    /**
     * `id` and `customFieldId` are two separate numbers, both required here and both optional in
     * `CustomFieldInput`. They have the same type, so the compiler won't notice if they are
     * swapped.
     */
    id: number;
    customFieldId: number;
    name?: string | null;
    type?: string | null;
    value?: string | null;
    /**
     * A single string in spite of the plural, so array methods such as `map` don't apply. The type
     * doesn't state how several values are laid out in it.
     */
    values?: string | null;
    defaultToFirstOption?: boolean | null;
  };
  ActivityFeedSummary: {
    activities?: Schema['Activity'][] | null;
  };
  Activity: {
    type?: string | null;
    body?: string | null;
    /**
     * `upcoming` and `completed` are numbers, unlike the boolean `completed` of a task. Compare
     * them with null when zero is to count as a value: `if (upcoming)` skips 0 as well as null.
     */
    upcoming?: number | null;
    completed?: number | null;
    metadata?: string | null;
    phoneNumber?: string | null;
    priority?: number | null;
    referenceId?: string | null;
    referenceTime?: string | null;
    status?: string | null;
    updateTime?: string | null;
    userId?: number | null;
  };
  TagList: {
    tags: Schema['Tag'][];
  };
  Tag: {
    id: number;
    name?: string | null;
    description?: string | null;
    categoryId?: number | null;
    categoryName?: string | null;
    categoryDescription?: string | null;
    contactIds?: number[] | null;
  };
  TagInput: {
    id?: number | null;
    name?: string | null;
    description?: string | null;
    categoryId?: number | null;
    categoryName?: string | null;
    categoryDescription?: string | null;
  };
  TaskList: {
    count?: number | null;
    tasks?: Schema['Task'][] | null;
  };
  Task: {
    id: number;
    title?: string | null;
    description?: string | null;
    type?: string | null;
    url?: string | null;
    priority?: number | null;
    completed?: boolean | null;
    completionDate?: string | null;
    creationDate?: string | null;
    modificationDate?: string | null;
    dueDate?: string | null;
    /**
     * A number, whereas the due, completion, creation and modification dates beside it are
     * strings. Don't hand it to the code that parses those.
     */
    remindTime?: number | null;
    userId?: number | null;
    contact?: Schema['TaskContact'] | null;
  };
  TaskContact: {
    /**
     * A cut-down contact with its own naming: `firstName` and `lastName` in place of `givenName`
     * and `familyName`, and one `email` in place of a list. It can't stand in for a `Contact`.
     */
    id: number;
    firstName?: string | null;
    lastName?: string | null;
    email?: string | null;
  };
  TaskInput: {
    id?: number | null;
    title?: string | null;
    description?: string | null;
    type?: string | null;
    url?: string | null;
    priority?: number | null;
    /**
     * `completed` and `completionDate` aren't linked by the type. A caller that ticks or reopens a
     * task decides about each of them separately.
     */
    completed?: boolean | null;
    completionDate?: string | null;
    dueDate?: string | null;
    remindTime?: number | null;
    userId?: number | null;
    contact?: Schema['TaskContactInput'] | null;
  };
  TaskContactInput: {
    /**
     * A task refers to its contact by id alone. Names and email shown with a task can't be changed
     * through the task; that takes the contact mutation.
     */
    id?: number | null;
  };
}

/** The client's operations by the name under which they are exported. */
export interface Documents {
  /**
   * The first type argument is the result, the second the variables, and Apollo's hooks infer both
   * from the document passed in. Results are spelled out per operation rather than taken from
   * `Schema`, since they list just the fields selected. A selected field is present but may be
   * null, so it has no `?`. Every operation's root field is nullable and needs a guard before
   * anything below it is read.
   */
  activitySummaryQuery: TypedDocumentNode<
    {
      activityFeedSummary: {
        activities: Array<{
          type: string | null;
          body: string | null;
          upcoming: number | null;
          completed: number | null;
          metadata: string | null;
          phoneNumber: string | null;
          priority: number | null;
          referenceId: string | null;
          referenceTime: string | null;
          status: string | null;
          updateTime: string | null;
          userId: number | null;
        }> | null;
      } | null;
    },
    {
      contactId?: number | null;
      /**
       * List items may be null as well, which makes this wider than the `string[] | null` in the
       * account details. Those flags can be passed on directly without filtering.
       */
      featureFlags?: Array<string | null> | null;
    }
  >;
  /**
   * `Record<string, never>` marks an operation without variables: passing any named variable is a
   * type error. Since `companies` can't be null, `data.companyList?.companies ?? []` only has to
   * cover the missing wrapper.
   */
  companyListQuery: TypedDocumentNode<
    {
      companyList: {
        companies: Array<{
          id: number | null;
          companyName: string | null;
        }>;
      } | null;
    },
    Record<string, never>
  >;
  contactListQuery: TypedDocumentNode<
    {
      /**
       * The result key is `ContactListV2`, with a capital, and differs from the exported name.
       * Property access is case-sensitive, so `data.contactListV2` is undefined at run time.
       */
      ContactListV2: {
        count: number | null;
        totalCount: number | null;
        contacts: Array<{
          id: number;
          givenName: string | null;
          familyName: string | null;
          middleName: string | null;
          emailAddresses: Array<{
            email: string | null;
            field: string | null;
          }> | null;
          dateCreated: string | null;
          userId: number | null;
          jobTitle: string | null;
          company: {
            id: number | null;
            companyName: string | null;
          } | null;
          phoneNumbers: Array<{
            number: string | null;
            field: string | null;
            type: string | null;
          }> | null;
          addresses: Array<{
            line1: string | null;
            line2: string | null;
            locality: string | null;
            region: string | null;
            field: string | null;
            postalCode: string | null;
            zipCode: string | null;
            countryCode: string | null;
          }> | null;
          faxNumbers: Array<{
            number: string | null;
            field: string | null;
            type: string | null;
          }> | null;
          website: string | null;
          socialAccounts: Array<{
            name: string | null;
            type: string | null;
          }> | null;
          spouseName: string | null;
          prefix: string | null;
          suffix: string | null;
          preferredName: string | null;
          birthday: string | null;
          contactType: string | null;
          lastUpdated: string | null;
          ownerId: number | null;
        }> | null;
        deleted: number[] | null;
        /**
         * Pages are requested by `limit` and `offset` here. There is no `pageToken` variable, so a
         * `nextPageToken` read from this result can't be fed back into the same operation.
         */
        pageInfo: {
          offset: number | null;
          hasNextPage: boolean | null;
          nextPageToken: string | null;
        } | null;
      } | null;
    },
    {
      limit?: number | null;
      offset?: number | null;
      updatedSince?: string | null;
      contactIds?: Array<number | null> | null;
    }
  >;
  contactsApiContactListQuery: TypedDocumentNode<
    {
      ContactListV2: {
        count: number | null;
        contacts: Array<{
          id: number;
          givenName: string | null;
          familyName: string | null;
          middleName: string | null;
          emailAddresses: Array<{
            email: string | null;
            field: string | null;
          }> | null;
          dateCreated: string | null;
          userId: number | null;
          jobTitle: string | null;
          company: {
            id: number | null;
            companyName: string | null;
          } | null;
          phoneNumbers: Array<{
            number: string | null;
            field: string | null;
            type: string | null;
          }> | null;
          addresses: Array<{
            line1: string | null;
            line2: string | null;
            locality: string | null;
            region: string | null;
            field: string | null;
            postalCode: string | null;
            zipCode: string | null;
            countryCode: string | null;
          }> | null;
          faxNumbers: Array<{
            number: string | null;
            field: string | null;
            type: string | null;
          }> | null;
          website: string | null;
          socialAccounts: Array<{
            name: string | null;
            type: string | null;
          }> | null;
          spouseName: string | null;
          prefix: string | null;
          suffix: string | null;
          preferredName: string | null;
          birthday: string | null;
          contactType: string | null;
          lastUpdated: string | null;
          ownerId: number | null;
        }> | null;
        deleted: number[] | null;
        /**
         * Only the token is selected, with neither `offset` nor `hasNextPage`, and `totalCount` is
         * absent too. A caller pages by passing `nextPageToken` back as `pageToken` and has to
         * stop on a null or empty token, because no other end marker is available.
         */
        pageInfo: {
          nextPageToken: string | null;
        } | null;
      } | null;
    },
    {
      limit?: number | null;
      offset?: number | null;
      pageToken?: string | null;
      updatedSince?: string | null;
      contactIds?: Array<number | null> | null;
    }
  >;
  customFieldListQuery: TypedDocumentNode<
    {
      customFieldList: {
        customFields: Array<{
          id: number;
          customFieldId: number;
          name: string | null;
          value: string | null;
          type: string | null;
          values: string | null;
          defaultToFirstOption: boolean | null;
        }>;
      } | null;
    },
    {
      /**
       * Optional, so the query type-checks without a contact. If the fields of one contact are
       * wanted, make sure its id is known before running this, as an undefined id raises no error
       * here.
       */
      contactId?: number | null;
    }
  >;
  deleteContactsMutation: TypedDocumentNode<
    {
      /**
       * A nullable boolean for the whole batch, not a list of ids. With `contactIds` of `[1, 2,
       * 3]`, the result can't tell which of the three were removed, so a caller can't update its
       * list contact by contact from it.
       */
      deleteContacts: boolean | null;
    },
    {
      contactIds?: Array<number | null> | null;
    }
  >;
  updateOrCreateCompanyMutation: TypedDocumentNode<
    {
      updateOrCreateCompany: {
        /**
         * Nullable even after a save. Check the id before storing it as the link to a company, for
         * example in `ContactInput.company`.
         */
        id: number | null;
        companyName: string | null;
      } | null;
    },
    {
      company: Schema['CompanyInput'];
    }
  >;
  updateOrCreateContactMutation: TypedDocumentNode<
    {
      updateOrCreateContactV2: {
        id: number;
        givenName: string | null;
        familyName: string | null;
        middleName: string | null;
        emailAddresses: Array<{
          email: string | null;
          field: string | null;
        }> | null;
        dateCreated: string | null;
        userId: number | null;
        jobTitle: string | null;
        company: {
          id: number | null;
          companyName: string | null;
        } | null;
        phoneNumbers: Array<{
          number: string | null;
          field: string | null;
          type: string | null;
        }> | null;
        addresses: Array<{
          line1: string | null;
          line2: string | null;
          locality: string | null;
          region: string | null;
          field: string | null;
          postalCode: string | null;
          zipCode: string | null;
          countryCode: string | null;
        }> | null;
        faxNumbers: Array<{
          number: string | null;
          field: string | null;
          type: string | null;
        }> | null;
        website: string | null;
        socialAccounts: Array<{
          name: string | null;
          type: string | null;
        }> | null;
        spouseName: string | null;
        prefix: string | null;
        suffix: string | null;
        preferredName: string | null;
        birthday: string | null;
        contactType: string | null;
        /**
         * Selected here but by neither contact list query. In the other direction, the lists
         * return `lastUpdated` and `ownerId`, which this result lacks, so replacing a list row
         * with this object would drop both.
         */
        fromBusinessCardScanner: boolean | null;
      } | null;
    },
    {
      contact: Schema['ContactInput'];
    }
  >;
  countryListQuery: TypedDocumentNode<
    {
      countryList: {
        /**
         * Unlike `companies`, this list can be null inside a present wrapper, so
         * `data.countryList?.countries ?? []` covers two cases. `provinces` behaves the same way.
         */
        countries: Array<{
          countryCode: string;
          name: string;
        }> | null;
      } | null;
    },
    Record<string, never>
  >;
  provinceListQuery: TypedDocumentNode<
    {
      provinceList: {
        provinces: Array<{
          provinceCode: string;
          name: string;
        }> | null;
      } | null;
    },
    {
      /**
       * Required, so skip the query until a country has been chosen. The type does accept an empty
       * string, which means an unset form value has to be caught by the caller.
       */
      countryCode: string;
    }
  >;
  registerDeviceMutation: TypedDocumentNode<
    {
      registerDevice: {
        fcm_token: string | null;
      } | null;
    },
    {
      device: Schema['NotificationDeviceRegisterInput'];
    }
  >;
  removeDeviceMutation: TypedDocumentNode<
    {
      removeDevice: {
        fcm_token: string | null;
      } | null;
    },
    {
      device: Schema['NotificationDeviceRemoveInput'];
    }
  >;
  acceptTermsAndConditionsMutation: TypedDocumentNode<
    {
      acceptTermsAndConditions: {
        /**
         * `success` can't be null but its wrapper can, which leaves three outcomes: true, false
         * and no answer. Record the acceptance only on `data.acceptTermsAndConditions?.success ===
         * true`.
         */
        success: boolean;
      } | null;
    },
    {
      isAccepted: boolean;
      versionAccepted: string;
    }
  >;
  accountDetailsQuery: TypedDocumentNode<
    {
      accountDetails: {
        buildNumber: string | null;
        appName: string | null;
        casId: string | null;
        accountConfig: {
          contactLimit: number | null;
          editionName: string | null;
          features: string[] | null;
          userLimit: number | null;
        } | null;
        /**
         * Just the company name is selected. The address, colours and logo come with
         * `getCurrentlyLoggedInUserQuery`, so reading them from this result is a type error.
         */
        companyProfile: {
          companyName: string | null;
        } | null;
        isSpaApp: boolean | null;
        featureFlags: string[] | null;
        appCurrencyCode: string | null;
        appCountryCode: string | null;
        paymentSettings: {
          merchantSetUp: boolean | null;
          paypalPaymentsReceivable: boolean | null;
          paypalSetUp: boolean | null;
        } | null;
      } | null;
    },
    Record<string, never>
  >;
  accountListQuery: TypedDocumentNode<
    {
      accountList: {
        accounts: Array<{
          legacyId: string;
          name: string | null;
          type: string | null;
        }>;
      } | null;
    },
    Record<string, never>
  >;
  appConfigQuery: TypedDocumentNode<
    {
      /**
       * The root field is the list itself, with no wrapper object. Entries are key and value
       * pairs, so a setting is found by searching for its key, and both a missing entry and a null
       * value must be handled.
       */
      appConfig: Array<{
        key: string;
        value: string | null;
      }> | null;
    },
    Record<string, never>
  >;
  getGoogleApiInfoQuery: TypedDocumentNode<
    {
      googleApiInfo: {
        placesApiKey: string | null;
      } | null;
    },
    Record<string, never>
  >;
  getCurrentlyLoggedInUserQuery: TypedDocumentNode<
    {
      currentlyLoggedInUser: {
        id: string;
        casId: string | null;
        casUsername: string | null;
        company: string | null;
        email: string | null;
        emailSignatureURL: string | null;
        familyName: string | null;
        givenName: string | null;
        isPartner: boolean | null;
        phone: string | null;
        phoneType: string | null;
        phone2: string | null;
        phone2Type: string | null;
        profilePhotoData: string | null;
        profilePhotoFileType: string | null;
        title: string | null;
        userRole: string | null;
        companyProfile: {
          companyName: string | null;
          email: string | null;
          address1: string | null;
          address2: string | null;
          locality: string | null;
          postalCode: string | null;
          region: string | null;
          regionLabel: string | null;
          country: string | null;
          website: string | null;
          phone: string | null;
          businessType: string | null;
          goals: string | null;
          primaryColor: string | null;
          secondaryColor: string | null;
          logoUrl: string | null;
        } | null;
        permissions: {
          calendar: {
            canAdd: boolean | null;
            canAssignOwner: boolean | null;
            canDelete: boolean | null;
            canEditAll: boolean | null;
            canEditUnassigned: boolean | null;
          } | null;
          contact: {
            canAddContact: boolean | null;
            canAssignOwner: boolean | null;
            canDeleteContact: boolean | null;
            canEditAllContacts: boolean | null;
            canEditUnassignedContact: boolean | null;
          } | null;
          general: {
            canAccessMobileApp: boolean | null;
            isAdmin: boolean | null;
          } | null;
        } | null;
      } | null;
    },
    Record<string, never>
  >;
  reconsiderUserMutation: TypedDocumentNode<
    {
      reconsiderUser: {
        status: string | null;
      } | null;
    },
    {
      reconsiderForm: Schema['ReconsiderFormInput'];
    }
  >;
  updateUserProfileMutation: TypedDocumentNode<
    {
      /**
       * Gives back a boolean and not the profile. The result holds no new field values for the
       * cache, so screens showing the user need a refetch or an explicit cache update after a
       * save.
       */
      updateUserProfile: boolean | null;
    },
    {
      userProfile: Schema['UserInput'];
    }
  >;
  userListQuery: TypedDocumentNode<
    {
      userList: {
        /**
         * The id is the only field sure to be filled in. Names, email and phone can all be null,
         * so a label needs a fallback.
         */
        users: Array<{
          email: string | null;
          familyName: string | null;
          givenName: string | null;
          id: string;
          phone: string | null;
          casId: string | null;
        }>;
      } | null;
    },
    Record<string, never>
  >;
  verifyUserMutation: TypedDocumentNode<
    {
      verifyUser: {
        passed: boolean | null;
        reasons: {
          ip: string | null;
          email: string | null;
          geolocation: string | null;
          activity: string | null;
          community: string | null;
        } | null;
      } | null;
    },
    {
      userInfo: Schema['UserVerificationInput'];
    }
  >;
  deleteTaskMutation: TypedDocumentNode<
    {
      deleteTask: boolean | null;
    },
    {
      /**
       * A bare number and not a `TaskInput`. The result is a nullable boolean without the id, so
       * the caller must remember which task it asked to delete.
       */
      id: number;
    }
  >;
  taskListQuery: TypedDocumentNode<
    {
      taskList: {
        count: number | null;
        tasks: Array<{
          id: number;
          title: string | null;
          description: string | null;
          type: string | null;
          url: string | null;
          priority: number | null;
          completed: boolean | null;
          completionDate: string | null;
          creationDate: string | null;
          modificationDate: string | null;
          dueDate: string | null;
          remindTime: number | null;
          userId: number | null;
          contact: {
            id: number;
            firstName: string | null;
            lastName: string | null;
            email: string | null;
          } | null;
        }> | null;
      } | null;
    },
    Record<string, never>
  >;
  updateOrCreateTaskMutation: TypedDocumentNode<
    {
      updateOrCreateTask: {
        id: number;
        title: string | null;
        description: string | null;
        type: string | null;
        url: string | null;
        priority: number | null;
        completed: boolean | null;
        completionDate: string | null;
        creationDate: string | null;
        modificationDate: string | null;
        dueDate: string | null;
        remindTime: number | null;
        userId: number | null;
        contact: {
          id: number;
          firstName: string | null;
          lastName: string | null;
          email: string | null;
        } | null;
      } | null;
    },
    {
      task: Schema['TaskInput'];
      /**
       * The two flags are variables beside `task`, not fields of `TaskInput`, and putting them
       * inside the input object literal is a type error. Both are optional, so a form that clears
       * the contact or the reminder has to set the matching flag itself; nothing derives it from
       * the task.
       */
      isUnassigningContact?: boolean | null;
      isUnassigningReminder?: boolean | null;
    }
  >;
}

/*
 * Defines the GraphQL documents for contacts, their activities, custom fields and companies. Each
 * one is typed by its entry in `Documents`, so a change to a selection has to agree with the
 * generated types. The documents that return whole contacts share one fragment, which keeps a
 * listed contact and a saved one in the same shape.
 */
import { gql } from '@apollo/client';
import type { Documents } from '../generated/operations.generated';

/**
 * A document that spreads `ContactFields` must also interpolate this constant, or the spread would
 * refer to a fragment that the request doesn't define.
 */
const contactFields = gql`
  fragment ContactFields on Contact {
    id
    givenName
    familyName
    middleName
    emailAddresses {
      email
      field
    }
    dateCreated
    userId
    jobTitle
    company {
      id
      companyName
    }
    phoneNumbers {
      number
      field
      type
    }
    addresses {
      line1
      line2
      locality
      region
      field
      postalCode
      zipCode
      countryCode
    }
    faxNumbers {
      number
      field
      type
    }
    website
    socialAccounts {
      name
      type
    }
    spouseName
    prefix
    suffix
    preferredName
    birthday
    contactType
  }
`;

/**
 * Pages by `offset` and also asks for `totalCount`. `deleted` comes beside the contacts, so one
 * response can carry both changes and removals.
 */
export const contactListQuery: Documents['contactListQuery'] = gql`
  query ($limit: Int, $offset: Int, $updatedSince: DateTime, $contactIds: [Int]) {
    ContactListV2(limit: $limit, offset: $offset, updatedSince: $updatedSince, contactIds: $contactIds) {
      count
      totalCount
      contacts {
        ...ContactFields
        lastUpdated
        ownerId
      }
      deleted
      pageInfo {
        offset
        hasNextPage
        nextPageToken
      }
    }
  }
  ${contactFields}
`;

/**
 * Accepts a `pageToken` besides the offset and selects only `nextPageToken` to continue with,
 * without `totalCount` or `hasNextPage`.
 */
export const contactsApiContactListQuery: Documents['contactsApiContactListQuery'] = gql`
  query ($limit: Int, $offset: Int, $pageToken: String, $updatedSince: DateTime, $contactIds: [Int]) {
    ContactListV2(
      limit: $limit
      offset: $offset
      pageToken: $pageToken
      updatedSince: $updatedSince
      contactIds: $contactIds
    ) {
      count
      contacts {
        ...ContactFields
        lastUpdated
        ownerId
      }
      deleted
      pageInfo {
        nextPageToken
      }
    }
  }
  ${contactFields}
`;

/**
 * The upload stores the returned `id` as the contact's service id and keeps the whole response as
 * the base onto which later changes are applied. A field removed from the fragment would be
 * missing from that base too.
 */
export const updateOrCreateContactMutation: Documents['updateOrCreateContactMutation'] = gql`
  mutation UpdateOrCreateContactV2($contact: ContactInput!) {
    updateOrCreateContactV2(contact: $contact) {
      ...ContactFields
      fromBusinessCardScanner
    }
  }
  ${contactFields}
`;

/**
 * Nothing is selected from the result, so the caller judges success by the absence of errors
 * alone.
 */
export const deleteContactsMutation: Documents['deleteContactsMutation'] = gql`
  mutation DeleteContacts($contactIds: [Int]) {
    deleteContacts(contactIds: $contactIds)
  }
`;

export const activitySummaryQuery: Documents['activitySummaryQuery'] = gql`
  query ($contactId: Int, $featureFlags: [String]) {
    activityFeedSummary(contactId: $contactId, featureFlags: $featureFlags) {
      activities {
        type
        body
        upcoming
        completed
        metadata
        phoneNumber
        priority
        referenceId
        referenceTime
        status
        updateTime
        userId
      }
    }
  }
`;

/**
 * Without a `contactId` this gives the account's definitions, with one the values of that contact.
 * An upload that changes custom values also reads it first, because the service replaces the whole
 * list.
 */
export const customFieldListQuery: Documents['customFieldListQuery'] = gql`
  query ($contactId: Int) {
    customFieldList(contactId: $contactId) {
      customFields {
        id
        customFieldId
        name
        value
        type
        values
        defaultToFirstOption
      }
    }
  }
`;

export const companyListQuery: Documents['companyListQuery'] = gql`
  {
    companyList {
      companies {
        id
        companyName
      }
    }
  }
`;

/**
 * Returns the `id` along with the name, so that a company created here can be referred to
 * afterwards.
 */
export const updateOrCreateCompanyMutation: Documents['updateOrCreateCompanyMutation'] = gql`
  mutation UpdateOrCreateCompany($company: CompanyInput!) {
    updateOrCreateCompany(company: $company) {
      id
      companyName
    }
  }
`;

/*
 * Declares the GraphQL operations about users: two queries, for the list and for the signed-in
 * user, and three mutations, for a profile update, a verification and its reconsideration.
 * usersApi sends them and reads most answers by root field name, so a root field renamed here has
 * to be renamed there too. The Documents annotations give callers the types of variables and
 * results, but gql doesn't compare a selection with them, so the two must change together.
 */
import { gql } from '@apollo/client';
import type { Documents } from '../generated/operations.generated';

export const userListQuery: Documents['userListQuery'] = gql`
  {
    userList {
      users {
        email
        familyName
        givenName
        id
        phone
        casId
      }
    }
  }
`;

/**
 * profilePhoto isn't selected here, although apiUserFields lists it, so a profile gets one only
 * from the changes laid over it.
 */
export const getCurrentlyLoggedInUserQuery: Documents['getCurrentlyLoggedInUserQuery'] = gql`
  {
    currentlyLoggedInUser {
      id
      casId
      casUsername
      company
      email
      emailSignatureURL
      familyName
      givenName
      isPartner
      phone
      phoneType
      phone2
      phone2Type
      profilePhotoData
      profilePhotoFileType
      title
      userRole
      companyProfile {
        companyName
        email
        address1
        address2
        locality
        postalCode
        region
        regionLabel
        country
        website
        phone
        businessType
        goals
        primaryColor
        secondaryColor
        logoUrl
      }
      permissions {
        calendar {
          canAdd
          canAssignOwner
          canDelete
          canEditAll
          canEditUnassigned
        }
        contact {
          canAddContact
          canAssignOwner
          canDeleteContact
          canEditAllContacts
          canEditUnassignedContact
        }
        general {
          canAccessMobileApp
          isAdmin
        }
      }
    }
  }
`;

/**
 * The mutation selects no fields of the profile, so a caller that wants the saved values has to
 * fetch the user again.
 */
export const updateUserProfileMutation: Documents['updateUserProfileMutation'] = gql`
  mutation UpdateUserProfile($userProfile: UserInput!) {
    updateUserProfile(userProfile: $userProfile)
  }
`;

export const verifyUserMutation: Documents['verifyUserMutation'] = gql`
  mutation VerifyUser($userInfo: UserVerificationInput!) {
    verifyUser(userInfo: $userInfo) {
      passed
      reasons {
        ip
        email
        geolocation
        activity
        community
      }
    }
  }
`;

export const reconsiderUserMutation: Documents['reconsiderUserMutation'] = gql`
  mutation reconsiderUser($reconsiderForm: ReconsiderFormInput!) {
    reconsiderUser(reconsiderForm: $reconsiderForm) {
      status
    }
  }
`;

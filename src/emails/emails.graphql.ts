/*
 * Holds the GraphQL documents that emailApi sends for reading and sending e-mails and for handling
 * attachments.
 */
import { gql } from '@apollo/client';
import type { Documents } from '../generated/operations.generated';

/**
 * The bodies are left out of the list, so a text has to be requested by id.
 */
export const getEmailListQuery: Documents['getEmailListQuery'] = gql`
  query ($contactId: Int, $limit: Int) {
    emailList(contactId: $contactId, limit: $limit) {
      emails {
        subject
        sentDate
        sentFromAddress
        sentToAddress
        id
        receivedDate
        clickedDate
        openedDate
        contactId
      }
    }
  }
`;

/**
 * Adds both contents to the list's fields; emailApi decodes htmlContent from base64 when it
 * compares texts.
 */
export const getEmailQuery: Documents['getEmailQuery'] = gql`
  query ($id: Int) {
    email(emailId: $id) {
      subject
      sentDate
      sentFromAddress
      sentToAddress
      id
      receivedDate
      clickedDate
      openedDate
      contactId
      plainContent
      htmlContent
    }
  }
`;

export const sendEmailMutation: Documents['sendEmailMutation'] = gql`
  mutation ($email: SendEmailInput) {
    sendEmail(email: $email) {
      success
    }
  }
`;

/**
 * The id is needed later, to attach the file to an e-mail or to delete it.
 */
export const uploadFileMutation: Documents['uploadFileMutation'] = gql`
  mutation UploadFile($file: FileInput) {
    uploadFile(file: $file) {
      id
      contactId
      fileName
      dateCreated
      lastUpdated
    }
  }
`;

/**
 * The field has no selection set, and emailApi checks the response only for errors.
 */
export const deleteFileMutation: Documents['deleteFileMutation'] = gql`
  mutation DeleteFile($fileId: Int) {
    deleteFile(fileId: $fileId)
  }
`;

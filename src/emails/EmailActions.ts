/*
 * Builds the Redux actions for fetching and sending e-mails and for uploading and deleting files.
 * The creators return plain objects and start no work themselves. Action types and creators share
 * one exported object, so the code that dispatches and the code that matches types can use the
 * same import.
 */
import type { UnknownAction } from 'redux';
import type { Schema } from '../generated/operations.generated';
import type { EmailDraft } from './unsentEmails';

/**
 * "as const" keeps each value's literal type, by which a reducer can tell the actions apart. The
 * values are what is compared, not the keys: FETCH stands for 'FETCH_EMAILS'.
 */
const types = {
  FETCH: 'FETCH_EMAILS',
  FETCH_PENDING: 'FETCH_EMAILS_PENDING',
  FETCH_SUCCESS: 'FETCH_EMAILS_SUCCESS',
  FETCH_FAILURE: 'FETCH_EMAILS_FAILURE',
  FETCH_BY_ID: 'FETCH_EMAIL_BY_ID',
  FETCH_BY_ID_PENDING: 'FETCH_EMAIL_BY_ID_PENDING',
  FETCH_BY_ID_SUCCESS: 'FETCH_EMAIL_BY_ID_SUCCESS',
  FETCH_BY_ID_FAILURE: 'FETCH_EMAIL_BY_ID_FAILURE',
  SEND: 'EMAIL_SEND',
  SEND_PENDING: 'EMAIL_SEND_PENDING',
  SEND_SUCCESS: 'EMAIL_SEND_SUCCESS',
  SEND_FAILURE: 'EMAIL_SEND_FAILURE',
  SEND_RESET: 'EMAIL_SEND_RESET',
  COMPOSER_CLOSED: 'EMAIL_COMPOSER_CLOSED',
  UPLOAD_FILE: 'UPLOAD_FILE',
  UPLOAD_FILE_PENDING: 'UPLOAD_FILE_PENDING',
  UPLOAD_FILE_SUCCESS: 'UPLOAD_FILE_SUCCESS',
  UPLOAD_FILE_FAILURE: 'UPLOAD_FILE_FAILURE',
  DELETE_FILE: 'DELETE_FILE',
  DELETE_FILE_PENDING: 'DELETE_FILE_PENDING',
  DELETE_FILE_SUCCESS: 'DELETE_FILE_SUCCESS',
  DELETE_FILE_FAILURE: 'DELETE_FILE_FAILURE',
} as const;

interface Outcomes {
  /** Dispatched when the service has taken the e-mail. */
  onceSent?: UnknownAction[];
  /** What opens the composer on the same e-mail again until it is sent. */
  draft?: EmailDraft;
}

export const EmailActions = {
  ...types,
  fetch: (contactId: number) => ({ type: types.FETCH, contactId }),
  fetchById: (id: number) => ({ type: types.FETCH_BY_ID, id }),
  // The outcomes are spread, so onceSent and draft lie beside the e-mail in the action, not under
  // a field of their own. Without them the action has just a type and an e-mail.
  send: (email: Schema['SendEmailInput'], outcomes: Outcomes = {}) => ({
    type: types.SEND,
    email,
    ...outcomes,
  }),
  uploadFile: (file: Schema['FileInput']) => ({ type: types.UPLOAD_FILE, file }),
  deleteFile: (fileId: number) => ({ type: types.DELETE_FILE, fileId }),
};

/*
 * Tracks the progress of e-mail requests and the attachments of the message being written.
 * Handlers get the action's data and the current state and return just the fields that change, so
 * a list fetch leaves a send in progress alone. List, details, upload and delete share
 * emailsErrors, and a new pending request among them clears the error of an earlier one. Sending
 * keeps its errors apart in emailSendErrors.
 */
import type { Schema } from '../generated/operations.generated';
import { patchReducer } from '../state/patchReducer';
import { SessionActions } from '../state/SessionActions';
import { EmailActions } from './EmailActions';

/** The state of the requests; the e-mails themselves are in the database. */
export interface EmailsState {
  emailsLoading: boolean;
  emailsLoaded: boolean;
  /**
   * Null stands for no error. An empty array would count as a failure in the list and details
   * containers.
   */
  emailsErrors: string[] | null;
  emailLoading: boolean;
  emailLoaded: boolean;
  emailSending: boolean;
  emailSent: boolean;
  emailSendErrors: string[] | null;
  /** The uploaded files of the e-mail that is being written. */
  emailAttachments: Schema['UploadedFile'][];
  emailAttachmentUploading: boolean;
  emailAttachmentUploaded: boolean;
  /** Incremented when a composer closes, so that a late upload can be dropped. */
  closedComposers: number;
}

/**
 * Spread first in the send handlers, so that a single field is then overridden: SEND_SUCCESS gives
 * emailSending false, emailSent true and emailSendErrors null.
 */
const notSending = { emailSending: false, emailSent: false, emailSendErrors: null };
const notUploading = { emailAttachmentUploading: false, emailAttachmentUploaded: false };

const initialEmails: EmailsState = {
  ...notSending,
  ...notUploading,
  emailsLoading: false,
  emailsLoaded: false,
  emailsErrors: null,
  emailLoading: false,
  emailLoaded: false,
  emailAttachments: [],
  closedComposers: 0,
};

export const emailsReducer = patchReducer<EmailsState>(initialEmails, {
  [EmailActions.FETCH_PENDING]: () => ({ emailsLoading: true, emailsLoaded: false, emailsErrors: null }),
  [EmailActions.FETCH_SUCCESS]: () => ({ emailsLoading: false, emailsLoaded: true, emailsErrors: null }),
  [EmailActions.FETCH_FAILURE]: ({ errors }) => ({
    emailsLoading: false,
    emailsLoaded: false,
    emailsErrors: errors,
  }),
  [EmailActions.FETCH_BY_ID_PENDING]: () => ({ emailLoading: true, emailLoaded: false, emailsErrors: null }),
  [EmailActions.FETCH_BY_ID_SUCCESS]: () => ({ emailLoading: false, emailLoaded: true, emailsErrors: null }),
  [EmailActions.FETCH_BY_ID_FAILURE]: ({ errors }) => ({
    emailLoading: false,
    emailLoaded: false,
    emailsErrors: errors,
  }),
  // Attachments are cleared on send, so that the next composer starts without them.
  [EmailActions.SEND_PENDING]: () => ({ ...notSending, emailSending: true, emailAttachments: [] }),
  [EmailActions.SEND_SUCCESS]: () => ({ ...notSending, emailSent: true }),
  [EmailActions.SEND_FAILURE]: ({ errors }) => ({ ...notSending, emailSendErrors: errors }),
  [EmailActions.SEND_RESET]: () => notSending,
  // If the count goes from 2 to 3, an upload that noted 2 at its start can tell that its composer
  // has closed.
  [EmailActions.COMPOSER_CLOSED]: (_, { closedComposers }) => ({
    ...notUploading,
    closedComposers: closedComposers + 1,
  }),
  [EmailActions.UPLOAD_FILE_PENDING]: () => ({
    ...notUploading,
    emailAttachmentUploading: true,
    emailsErrors: null,
  }),
  // Appends the file without looking at closedComposers, so a late upload has to be dropped before
  // this action is dispatched.
  [EmailActions.UPLOAD_FILE_SUCCESS]: ({ file }, { emailAttachments }) => ({
    ...notUploading,
    emailAttachmentUploaded: true,
    emailAttachments: [...emailAttachments, file],
  }),
  [EmailActions.UPLOAD_FILE_FAILURE]: ({ errors }) => ({ ...notUploading, emailsErrors: errors }),
  // The file leaves the list before the service answers: with ids 4 and 7, deleting 4 leaves 7. A
  // failure reports its errors and leaves the list as it is.
  [EmailActions.DELETE_FILE_PENDING]: ({ fileId }, { emailAttachments }) => ({
    emailAttachments: emailAttachments.filter(({ id }) => id !== fileId),
    emailsErrors: null,
  }),
  [EmailActions.DELETE_FILE_SUCCESS]: () => ({ emailsErrors: null }),
  [EmailActions.DELETE_FILE_FAILURE]: ({ errors }) => ({ emailsErrors: errors }),
  [SessionActions.ACCOUNT_SET_SUCCESS]: () => initialEmails,
});

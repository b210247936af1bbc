/*
 * Carries out the e-mail actions: fetching, sending, and uploading or deleting attachments. Most
 * handlers wrap one API call in requestFlow, which gets the actions for its pending, success and
 * failure states. Sending goes through deliverEmail under an unsent id, and a failure leads to an
 * offer to reopen that e-mail in the composer. The same offer is repeated when the app has loaded
 * and after a connection outage. Attachments are tied to the open composer, so closing it discards
 * them.
 */
import type { Action } from 'redux';
import { all, call, put, take, takeEvery, takeLatest } from 'redux-saga/effects';
import { Analytics } from '../analytics/Analytics';
import { AnalyticsEvents } from '../analytics/AnalyticsEvents';
import { eventName } from '../analytics/eventName';
import { isOutcomeUnknown } from '../api/createOnce';
import { requestFlow } from '../api/requestFlow';
import { currentOwner, hasLeft } from '../api/requestOwner';
import { SnackbarUtil } from '../components/overlays/SnackbarUtil';
import { ActivitySummaryActions } from '../contacts/activity/ActivitySummaryActions';
import { randomUuid } from '../host/digest';
import { translate } from '../i18n/translate';
import { NavigationShortcuts } from '../navigation/NavigationShortcuts';
import { getState } from '../state/access';
import { AppActions } from '../state/AppActions';
import { SessionActions } from '../state/SessionActions';
import { offerRetry } from '../templates/offerRetry';
import { EmailActions } from './EmailActions';
import { deleteFile, getEmail, getEmailList, uploadFile } from './emailApi';
import { deliverEmail, findNewestUnsent, type EmailDraft } from './unsentEmails';

const fetchEmailsSaga = ({ contactId }: ReturnType<typeof EmailActions.fetch>) =>
  requestFlow('fetchEmailsSaga', {
    pending: { type: EmailActions.FETCH_PENDING },
    request: () => getEmailList(contactId),
    success: () => ({ type: EmailActions.FETCH_SUCCESS }),
    fail: { type: EmailActions.FETCH_FAILURE, contactId, errors: ['error fetching emails'] },
  });

const fetchEmailByIdSaga = ({ id }: ReturnType<typeof EmailActions.fetchById>) =>
  requestFlow('fetchEmailByIdSaga', {
    pending: { type: EmailActions.FETCH_BY_ID_PENDING },
    request: () => getEmail(id),
    success: () => ({ type: EmailActions.FETCH_BY_ID_SUCCESS }),
    fail: { type: EmailActions.FETCH_BY_ID_FAILURE, errors: ['error fetching email'] },
  });

/**
 * The route gets only the recipient and the unsentId; the composer looks up the text by them. The
 * owner is noted when the offer is made, so tapping it after that owner has left opens nothing.
 */
function offerUnsent({ displayName, emailAddress, id, unsentId }: EmailDraft): void {
  const owner = currentOwner();
  const open = () => NavigationShortcuts.showEmailModal({ displayName, emailAddress, id, unsentId });
  offerRetry(translate('email.notSent'), () => hasLeft(owner) || open());
}

/** The message about a failure is gone within seconds, maybe with the phone already in a pocket. */
function* remindOfUnsentSaga() {
  const draft: EmailDraft | undefined = yield call(findNewestUnsent);
  // Queued messages are compared by their translated text, so that the same offer does not appear
  // twice.
  const isShown = SnackbarUtil.queue.some(({ message }) => message === translate('email.notSent'));
  if (draft && !isShown) offerUnsent(draft);
}

const changesConnectionTo = (isNetworkConnected: boolean) => (action: Action) =>
  action.type === SessionActions.NETWORK_CONNECTION_CHANGED &&
  'isNetworkConnected' in action &&
  action.isNetworkConnected === isNetworkConnected;

/**
 * Both events are needed in this order: a "connected" without an earlier "disconnected" is passed
 * over, and disconnected, disconnected, connected gives one reminder.
 */
function* remindAfterOutagesSaga() {
  while (true) {
    yield take(changesConnectionTo(false));
    yield take(changesConnectionTo(true));
    yield call(remindOfUnsentSaga);
  }
}

/**
 * The owner is noted before the request, because the session may change while it runs. In that
 * case the result is dropped without a message, follow-up actions or reset.
 */
function* sendEmailSaga({ email, onceSent = [], draft = {} }: ReturnType<typeof EmailActions.send>) {
  const owner = currentOwner();
  // An e-mail sent without a draft gets an id here, so that it too can be offered again after a
  // failure.
  const { unsentId = randomUuid() } = draft;
  let mayHaveArrived = false;
  const isSent = yield* requestFlow('sendEmailSaga', {
    pending: { type: EmailActions.SEND_PENDING },
    request: () =>
      deliverEmail(unsentId, { draft: { ...draft, unsentId }, email }).catch((error) => {
        // The error is inspected here, as requestFlow's result only tells success from failure,
        // and then thrown again so that the flow still fails.
        mayHaveArrived = isOutcomeUnknown(error);
        throw error;
      }),
    success: () => ({ type: EmailActions.SEND_SUCCESS }),
    fail: { type: EmailActions.SEND_FAILURE, errors: ['error sending email'] },
  });
  if (hasLeft(owner)) return;
  const event = eventName(
    AnalyticsEvents.EMAIL,
    AnalyticsEvents.SENT,
    isSent ? AnalyticsEvents.SUCCESS : AnalyticsEvents.FAILURE,
  );
  Analytics.trackDev(event);
  if (isSent) {
    Analytics.trackScreen(event);
    SnackbarUtil.showSnackbar(translate('email.snackbarSent'), undefined, undefined, 'short');
    // These run only on confirmed success; for instance, an invoice is not marked as sent when its
    // e-mail failed.
    for (const action of onceSent) yield put(action);
    // A typed address can have the recipient -1 or null, and then there is no contact whose
    // e-mails and activity could be refreshed.
    if (email.recipient && email.recipient > 0) {
      yield put(EmailActions.fetch(email.recipient));
      yield put(ActivitySummaryActions.fetch(null, email.recipient));
    }
  } else {
    offerUnsent({ ...draft, unsentId });
    // An e-mail that has arrived after all may still need them.
    if (!mayHaveArrived) for (const id of email.attachmentIds ?? []) yield put(EmailActions.deleteFile(id));
  }
  yield put({ type: EmailActions.SEND_RESET });
}

/**
 * The count of closed composers is noted at the start. If it has changed when the upload ends, say
 * from 2 to 3, the composer that wanted the file is gone: the file is deleted instead of being
 * attached to the next e-mail, and a failure is not reported.
 */
function* uploadFileSaga({ file }: ReturnType<typeof EmailActions.uploadFile>) {
  const { closedComposers } = getState().emails;
  const isWanted = () => getState().emails.closedComposers === closedComposers;
  const isUploaded = yield* requestFlow('uploadFileSaga', {
    pending: { type: EmailActions.UPLOAD_FILE_PENDING },
    request: () => uploadFile(file),
    success: (uploaded) =>
      isWanted()
        ? { type: EmailActions.UPLOAD_FILE_SUCCESS, file: uploaded }
        : EmailActions.deleteFile(uploaded.id),
    fail: { type: EmailActions.UPLOAD_FILE_FAILURE, errors: ['error uploading email attachment'] },
  });
  if (!isUploaded && isWanted()) SnackbarUtil.showSnackbar(translate('email.notAttached'));
}

const deleteFileSaga = ({ fileId }: ReturnType<typeof EmailActions.deleteFile>) =>
  requestFlow('deleteFileSaga', {
    pending: { type: EmailActions.DELETE_FILE_PENDING, fileId },
    request: () => deleteFile(fileId),
    success: () => ({ type: EmailActions.DELETE_FILE_SUCCESS }),
    fail: { type: EmailActions.DELETE_FILE_FAILURE, errors: ['error deleting email attachment'] },
  });

function* discardAttachmentsSaga() {
  for (const { id } of getState().emails.emailAttachments) yield put(EmailActions.deleteFile(id));
}

/**
 * Only the list fetch uses takeLatest, so a newer one cancels the saga of an earlier one. Sends,
 * uploads and deletions each run to their end side by side.
 */
export function* emailSaga() {
  yield all([
    takeEvery(EmailActions.DELETE_FILE, deleteFileSaga),
    takeLatest(EmailActions.FETCH, fetchEmailsSaga),
    takeEvery(EmailActions.FETCH_BY_ID, fetchEmailByIdSaga),
    takeEvery(EmailActions.SEND, sendEmailSaga),
    takeEvery(EmailActions.UPLOAD_FILE, uploadFileSaga),
    takeEvery(EmailActions.COMPOSER_CLOSED, discardAttachmentsSaga),
    takeEvery(AppActions.LOADED, remindOfUnsentSaga),
    remindAfterOutagesSaga(),
  ]);
}

/*
 * Carries out the tag actions against the service: each worker runs a request from `tagsGql`
 * through `requestFlow` and ends in a success or failure action. The success actions carry no
 * tags, only the news that something has changed. Fetches hand their pending action to
 * `requestFlow`. The workers that change something dispatch it themselves, since they then check
 * the connection and send nothing without one.
 */
import { all, put, select, take, takeEvery, takeLatest } from 'redux-saga/effects';
import { AnalyticsIdentity, IdentityType } from '../analytics/AnalyticsIdentity';
import { requestFlow } from '../api/requestFlow';
import { SnackbarUtil } from '../components/overlays/SnackbarUtil';
import { ContactActions } from '../contacts/ContactActions';
import { translate } from '../i18n/translate';
import { getIsNetworkConnected } from '../session/sessionSelectors';
import type { RootState } from '../state/access';
import { TagActions } from './TagActions';
import {
  deleteTags,
  getRemoteContactTags,
  getRemoteTags,
  updateContactTags,
  updateOrCreateTag,
} from './tagsGql';

export function* fetchTagsSaga() {
  // The tags are linked to the contacts, so the end of their first fetch starts this flow again.
  const isFirstFetch: boolean = yield select(
    ({ contacts }: RootState) => contacts.isLoading && !contacts.sync.lastFullSync,
  );
  // Leaves before `LIST_PENDING` is dispatched, so the loading state of the tags stays untouched
  // while the contacts come in.
  if (isFirstFetch) return;
  yield* requestFlow('fetchTagsSaga', {
    pending: { type: TagActions.LIST_PENDING },
    request: getRemoteTags,
    success: (tags) => {
      AnalyticsIdentity.identify(IdentityType.TAGS_COUNT, tags.length);
      return { type: TagActions.FETCH_REMOTE_SUCCESS };
    },
    fail: { type: TagActions.LIST_FAIL, errors: ['error fetching tags from GraphQL'] },
  });
}

/** Other fetches of changed contacts don't ask for all tags, which takes long in a large account. */
function* refreshTagsSaga() {
  // The tags are asked for only once changed contacts have arrived. `takeLatest` restarts this
  // wait on a second refresh, so two quick refreshes lead to one fetch of the tags.
  yield take(ContactActions.FETCH_REMOTE_SUCCESS);
  yield put(TagActions.fetch());
}

export function* fetchContactTagsSaga({ contact }: ReturnType<typeof TagActions.fetchContact>) {
  yield* requestFlow('fetchContactTagsSaga', {
    pending: { type: TagActions.LIST_PENDING },
    request: () => getRemoteContactTags(contact),
    success: () => ({ type: TagActions.FETCH_REMOTE_SUCCESS }),
    fail: { type: TagActions.LIST_FAIL, errors: ['error fetching contact tags from GraphQL'] },
  });
}

export function* updateContactTagsSaga({
  updatedContact,
  updateFeed,
}: ReturnType<typeof TagActions.updateContact>) {
  yield put({ type: TagActions.UPDATE_CONTACT_TAGS_PENDING });
  const isConnected: boolean | null = yield select(getIsNetworkConnected);
  // `null` counts as offline too.
  if (!isConnected) return;
  yield* requestFlow('updateContactTagsSaga', {
    request: () => updateContactTags(updatedContact, updateFeed),
    // The contact's row holds a copy of its tags, so a change of its links is reported as a change
    // of the contacts.
    success: () => ({ type: ContactActions.LIST_LOCAL_SUCCESS }),
    fail: { type: TagActions.UPDATE_CONTACT_TAGS_FAIL, errors: ['error updating contact tags'] },
  });
}

export function* updateTagsSaga({ updatedTag, onOutcome }: ReturnType<typeof TagActions.updateTag>) {
  yield put({ type: TagActions.UPDATE_TAGS_PENDING });
  const isConnected: boolean | null = yield select(getIsNetworkConnected);
  // A caller that passes `onOutcome` hears of this way out as well; offline it gets false without
  // any request.
  if (!isConnected) return onOutcome?.(false);
  const isSaved = yield* requestFlow('updateTagsSaga', {
    request: () => updateOrCreateTag(updatedTag),
    success: () => ({ type: TagActions.LIST_LOCAL_SUCCESS }),
    fail: { type: TagActions.UPDATE_TAGS_FAIL, errors: ['error updating tags'] },
  });
  onOutcome?.(isSaved);
}

export function* deleteTagSaga({ tagIds }: ReturnType<typeof TagActions.delete>) {
  yield put({ type: TagActions.DELETE_PENDING });
  const isConnected: boolean | null = yield select(getIsNetworkConnected);
  if (!isConnected) return;
  yield* requestFlow('deleteTagSaga', {
    request: () => deleteTags(tagIds),
    success: () => ({ type: TagActions.LIST_LOCAL_SUCCESS }),
    fail: { type: TagActions.DELETE_FAIL, errors: ['error deleting tag(s)'] },
  });
}

export function* tagsSaga() {
  // A newer fetch replaces one that is still running, as only the latest list matters. Changes use
  // `takeEvery`, because each one has to reach the service: two tags removed in quick succession
  // are two workers that both run to their end. `LIST_FAIL` is not among the failures that show a
  // snackbar, so a failed fetch shows none from here.
  yield all([
    takeEvery(TagActions.DELETE, deleteTagSaga),
    takeLatest([ContactActions.FETCH_FULL_CONTACTS_SUCCESS, TagActions.FETCH], fetchTagsSaga),
    takeLatest(ContactActions.REFRESH, refreshTagsSaga),
    takeLatest(TagActions.FETCH_CONTACT_TAGS, fetchContactTagsSaga),
    takeEvery(TagActions.UPDATE_CONTACT_TAGS, updateContactTagsSaga),
    takeEvery(
      [TagActions.DELETE_FAIL, TagActions.UPDATE_CONTACT_TAGS_FAIL, TagActions.UPDATE_TAGS_FAIL],
      () => SnackbarUtil.showSnackbar(translate('errors.generic')),
    ),
    takeEvery(TagActions.UPDATE_TAGS, updateTagsSaga),
  ]);
}

import { call, delay, put, select, spawn } from 'redux-saga/effects';
import { AnalyticsIdentity, IdentityType } from '../analytics/AnalyticsIdentity';
import { FeatureFlagActions } from '../analytics/FeatureFlagActions';
import { requestFlow } from '../api/requestFlow';
import { currentOwner, hasSignedOut, type Owner } from '../api/requestOwner';
import { PhoneAccountActions } from '../businessLine/PhoneAccountActions';
import { announceReset, getRecordsOwner, resetRecords, setRecordsOwner } from '../database/resetRecords';
import { RetryRecords } from '../database/RetryRecords';
import { FeatureFlags } from '../flags/featureFlags';
import { showAlert } from '../host/alert';
import { translate } from '../i18n/translate';
import { NavigationService } from '../navigation/NavigationService';
import { NavigationShortcuts } from '../navigation/NavigationShortcuts';
import { RouteNames } from '../navigation/routes';
import type { RootState } from '../state/access';
import { SessionActions } from '../state/SessionActions';
import { SyncActions } from '../sync/SyncActions';
import { logError } from '../utils/logError';
import { AccountDetailsActions } from './AccountDetailsActions';
import { changeUser } from './changeUser';
import { clearAccountLeftovers } from './clearAccountLeftovers';
import { getAccountDetails } from './sessionApi';
import { getOpenAccountId } from './sessionSelectors';
import { mayReplaceRecords } from './unsentRecords';

const ACCOUNT_CHECK_MS = 250;

/** Empties the phone of an account's data. After `announceReset`, the next start finishes an interrupted reset. */
export function* removeAccountData() {
  yield put({ type: SyncActions.RESET_ALL });
  yield call(resetRecords);
  // Queued retries belong to the former account.
  yield call(RetryRecords.reset);
  yield spawn(clearAccountLeftovers);
}

export function* setAccountSaga({ account }: ReturnType<typeof SessionActions.setAccount>) {
  try {
    const knownId: string | undefined = yield select(({ app }: RootState) => app.storedSessionInfo?.appId);
    const storedId: string | undefined = knownId ?? (yield call(getRecordsOwner));
    const isNewAccount = storedId !== account.legacyId;
    const mayGoOn: boolean = isNewAccount ? yield call(mayReplaceRecords) : true;
    if (!mayGoOn) {
      yield put(SessionActions.logout());
      return;
    }
    yield put(PhoneAccountActions.clearErrors());
    if (isNewAccount) yield call(announceReset);
    NavigationService.navigate(RouteNames.ORVA_LOADING);
    yield put({ type: SessionActions.ACCOUNT_SET_SUCCESS, account, isNewAccount });
    if (isNewAccount) yield call(removeAccountData);
    yield call(setRecordsOwner, account.legacyId);
    // The user may have signed out during the reset.
    const openId: string | undefined = yield select(getOpenAccountId);
    // Also for the same account, since the sign-in has cleared its details.
    if (openId === account.legacyId) yield put(AccountDetailsActions.load());
  } catch (error) {
    yield call(logError, 'setAccountSaga', error);
    // The former account's records may remain; they are wiped before the next account opens.
    yield put({ type: SessionActions.FLIP_RECORDS });
    yield put(SessionActions.logout());
    yield call(showAlert, translate('login.unsuccessful'), translate('login.errorLoadingAccount'));
  }
}

let opening: Owner | undefined;

/**
 * A double tap, or a sign-up overtaken by its account list, would reset the new account a second time. Another session's
 * choice counts, even while the reset for the former one is still running.
 */
export function* openAccountSaga(choice: ReturnType<typeof SessionActions.setAccount>) {
  if (opening && !hasSignedOut(opening)) return;
  const owner = currentOwner();
  opening = owner;
  yield call(setAccountSaga, choice);
  if (opening === owner) opening = undefined;
}

type FetchedDetails = Awaited<ReturnType<typeof getAccountDetails>>;

const detailsFailed = { type: AccountDetailsActions.FAILURE, errors: ['error fetching account details'] };

function acceptDetails(accountDetails: FetchedDetails) {
  if (!accountDetails?.casId) return { ...detailsFailed, errors: ['account details not available'] };
  const { featureFlags, isSpaApp } = accountDetails;
  if (!featureFlags) throw new Error('The account details hold no feature flags');
  if (featureFlags.includes(FeatureFlags.VANTOREL_ACCESS_ENABLED) || isSpaApp)
    return { type: AccountDetailsActions.SUCCESS, accountDetails };
  NavigationShortcuts.showHeritageModal();
  return detailsFailed;
}

export function* accountDetailsSaga() {
  yield* requestFlow<FetchedDetails>('accountDetailsSaga', {
    pending: { type: AccountDetailsActions.PENDING },
    *request() {
      const details = (yield call(getAccountDetails)) as FetchedDetails;
      if (details?.casId) yield* changeUser(details.casId);
      return details;
    },
    success: acceptDetails,
    fail: detailsFailed,
  });
}

/** No request is made: the sign-in page reports whether an address has an account. */
export function* checkAccountSaga({ username }: ReturnType<typeof AccountDetailsActions.checkAccount>) {
  try {
    yield put({ type: AccountDetailsActions.CHECK_ACCOUNT_PENDING });
    yield delay(ACCOUNT_CHECK_MS);
    yield put({ type: AccountDetailsActions.CHECK_ACCOUNT_SUCCESS, hasAccount: true });
    yield call(AnalyticsIdentity.identify, IdentityType.EMAIL, username);
  } catch (error) {
    yield call(logError, 'checkAccountSaga', error);
    yield put({
      type: AccountDetailsActions.CHECK_ACCOUNT_FAIL,
      errors: ['error retrieving account status'],
    });
  }
}

const getFlags = ({ accountDetails }: RootState) => accountDetails.featureFlags;

/** The reducer has already added the flag; this marks the list as manually set. */
export function* updateFeatureFlagsSaga({ featureFlag }: ReturnType<typeof FeatureFlagActions.update>) {
  const flags: string[] | null = yield select(getFlags);
  yield put({ type: FeatureFlagActions.UPDATE_SUCCESS, featureFlags: [...(flags ?? []), featureFlag] });
}

export function* removeFeatureFlagSaga({ featureFlag }: ReturnType<typeof FeatureFlagActions.remove>) {
  const flags: string[] | null = yield select(getFlags);
  if (flags)
    yield put({
      type: FeatureFlagActions.UPDATE_SUCCESS,
      featureFlags: flags.filter((flag) => flag !== featureFlag),
    });
  else yield put({ type: FeatureFlagActions.UPDATE_FAILURE });
}

import { all, call, put, select, takeEvery, takeLatest } from 'redux-saga/effects';
import type { Company } from '../../database/models/Company';
import type { RootState } from '../../state/access';
import { logError } from '../../utils/logError';
import type { CompanyEntry } from '../contactEntries';
import { getLocalCompanies, getRemoteCompanies, updateOrCreateCompany } from './companiesGql';
import { CompanyActions } from './CompanyActions';

export function* fetchCompaniesSaga() {
  yield put({ type: CompanyActions.LIST_PENDING });
  try {
    const companies: CompanyEntry[] | undefined = yield call(getRemoteCompanies);
    yield put({ type: CompanyActions.LIST_REMOTE_SUCCESS, companies });
  } catch (error) {
    yield call(logError, 'fetchCompaniesSaga', error);
    yield put({ type: CompanyActions.LIST_FAIL, errors: ['error fetching companies from GraphQL'] });
  }
}

export function* listCompaniesSaga() {
  yield put({ type: CompanyActions.LIST_PENDING });
  const isLaunched: boolean = yield select(({ app }: RootState) => app.isLaunched);
  if (isLaunched) {
    try {
      const companies: Company[] = yield call(getLocalCompanies);
      yield put({ type: CompanyActions.LIST_LOCAL_SUCCESS, companies });
    } catch (error) {
      yield call(logError, 'listCompaniesSaga', error);
      yield put({ type: CompanyActions.LIST_FAIL, errors: ['error fetching companies'] });
    }
  }
  yield put(CompanyActions.fetch());
}

export function* updateCompanySaga({ company }: ReturnType<typeof CompanyActions.update>) {
  yield put({ type: CompanyActions.UPDATE_PENDING, company });
  try {
    const updatedCompany: CompanyEntry = yield call(updateOrCreateCompany, company);
    const companies: Company[] = yield call(getLocalCompanies);
    yield put({ type: CompanyActions.UPDATE_SUCCESS, updatedCompany, companies });
    yield put(CompanyActions.list());
  } catch (error) {
    yield call(logError, 'updateCompanySaga', error);
    yield put({ type: CompanyActions.UPDATE_FAIL, errors: ['error updating company'] });
  }
}

export function* companiesSaga() {
  yield all([
    takeLatest(CompanyActions.FETCH, fetchCompaniesSaga),
    takeEvery(CompanyActions.LIST, listCompaniesSaga),
    takeEvery(CompanyActions.UPDATE, updateCompanySaga),
  ]);
}

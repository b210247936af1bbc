/*
 * Runs the listing and updating of companies in answer to actions. Listing reads the local table
 * and then asks for a fetch from the service, which writes to that table; a successful update ends
 * by asking for a new listing. One update can thus lead through all three workers.
 */
import { all, put, select, takeEvery, takeLatest } from 'redux-saga/effects';
import { requestFlow } from '../../api/requestFlow';
import type { RootState } from '../../state/access';
import { getLocalCompanies, getRemoteCompanies, updateOrCreateCompany } from './companiesGql';
import { CompanyActions } from './CompanyActions';

export function* fetchCompaniesSaga() {
  yield* requestFlow('fetchCompaniesSaga', {
    pending: { type: CompanyActions.LIST_PENDING },
    request: getRemoteCompanies,
    success: (companies) => ({ type: CompanyActions.LIST_REMOTE_SUCCESS, companies }),
    fail: { type: CompanyActions.LIST_FAIL, errors: ['error fetching companies from GraphQL'] },
  });
}

export function* listCompaniesSaga() {
  yield put({ type: CompanyActions.LIST_PENDING });
  // Before launch the local read is skipped, and the list comes from the fetch alone.
  const isLaunched: boolean = yield select(({ app }: RootState) => app.isLaunched);
  if (isLaunched) {
    yield* requestFlow('listCompaniesSaga', {
      request: getLocalCompanies,
      success: (companies) => ({ type: CompanyActions.LIST_LOCAL_SUCCESS, companies }),
      fail: { type: CompanyActions.LIST_FAIL, errors: ['error fetching companies'] },
    });
  }
  // Follows with or without the local read, because a local success leaves the loading flag set.
  yield put(CompanyActions.fetch());
}

export function* updateCompanySaga({ company }: ReturnType<typeof CompanyActions.update>) {
  yield* requestFlow('updateCompanySaga', {
    pending: { type: CompanyActions.UPDATE_PENDING, company },
    // The order matters: the list is read after the attempt to store the company, so it can
    // contain the new row.
    request: async () => ({
      updatedCompany: await updateOrCreateCompany(company),
      companies: await getLocalCompanies(),
    }),
    success: (saved) => [{ type: CompanyActions.UPDATE_SUCCESS, ...saved }, CompanyActions.list()],
    fail: { type: CompanyActions.UPDATE_FAIL, errors: ['error updating company'] },
  });
}

export function* companiesSaga() {
  // A newer fetch cancels the saga of the running one, so an older response does not replace a
  // newer list. Updates do not cancel each other, since each carries its own company.
  yield all([
    takeLatest(CompanyActions.FETCH, fetchCompaniesSaga),
    takeEvery(CompanyActions.LIST, listCompaniesSaga),
    takeEvery(CompanyActions.UPDATE, updateCompanySaga),
  ]);
}

/*
 * Defines the action types for companies and, on the same object, creators for the three actions
 * that start work; the other types report progress and outcomes, so sagas and reducer share one
 * set of names.
 */
import type { CompanyEntry } from '../contactEntries';

const types = {
  FETCH: 'FETCH_COMPANIES',
  LIST: 'LIST_COMPANIES',
  LIST_FAIL: 'LIST_COMPANIES_FAIL',
  LIST_LOCAL_SUCCESS: 'LIST_COMPANIES_LOCAL_SUCCESS',
  LIST_PENDING: 'LIST_COMPANIES_PENDING',
  LIST_REMOTE_SUCCESS: 'LIST_COMPANIES_REMOTE_SUCCESS',
  UPDATE: 'UPDATE_COMPANY',
  UPDATE_FAIL: 'UPDATE_COMPANY_FAIL',
  UPDATE_PENDING: 'UPDATE_COMPANIES_PENDING',
  UPDATE_SUCCESS: 'UPDATE_COMPANIES_SUCCESS',
} as const;

export const CompanyActions = {
  ...types,
  fetch: () => ({ type: types.FETCH }),
  list: () => ({ type: types.LIST }),
  update: (company: CompanyEntry) => ({ type: types.UPDATE, company }),
};

/*
 * Holds the company list and the outcome of the last company update, with separate status fields
 * for each. Listing can pass through two stages: local rows may arrive first and can be shown
 * while the service is still being asked, then the remote list replaces them and ends the loading.
 */
import { patchReducer } from '../../state/patchReducer';
import type { CompanyEntry } from '../contactEntries';
import { CompanyActions } from './CompanyActions';

export interface CompaniesState {
  /**
   * Null before the first list and after a failed one; undefined if the service answered without a
   * list.
   */
  companies?: CompanyEntry[] | null;
  companiesLoading: boolean;
  companiesLoaded: boolean;
  companiesErrors: string[] | null;
  updateCompaniesLoading: boolean;
  updateCompaniesLoaded: boolean;
  updateCompaniesErrors: string[] | null;
  updatedCompany?: CompanyEntry | null;
}

const initialCompanies: CompaniesState = {
  companies: null,
  companiesLoading: false,
  companiesLoaded: false,
  companiesErrors: null,
  updateCompaniesLoading: false,
  updateCompaniesLoaded: false,
  updateCompaniesErrors: null,
  updatedCompany: null,
};

type Failed = { errors: string[] };
type Listed = Pick<CompaniesState, 'companies'>;

export const companiesReducer = patchReducer<CompaniesState>(initialCompanies, {
  [CompanyActions.LIST_PENDING]: () => ({
    companiesErrors: null,
    companiesLoaded: false,
    companiesLoading: true,
  }),
  // Also drops rows that a local read had already delivered.
  [CompanyActions.LIST_FAIL]: ({ errors }: Failed) => ({
    companies: null,
    companiesErrors: errors,
    companiesLoaded: false,
    companiesLoading: false,
  }),
  [CompanyActions.LIST_REMOTE_SUCCESS]: ({ companies }: Listed) => ({
    companies,
    companiesErrors: null,
    companiesLoaded: true,
    companiesLoading: false,
  }),
  // A refetch follows, so the list stays loading.
  [CompanyActions.LIST_LOCAL_SUCCESS]: ({ companies }: Listed) => ({
    companies,
    companiesErrors: null,
    companiesLoaded: true,
  }),
  [CompanyActions.UPDATE_PENDING]: () => ({ updateCompaniesLoading: true, updateCompaniesLoaded: false }),
  [CompanyActions.UPDATE_FAIL]: ({ errors }: Failed) => ({
    updateCompaniesLoading: false,
    updateCompaniesLoaded: false,
    updateCompaniesErrors: errors,
  }),
  // The list is replaced together with the saved company, but its own status fields stay as they
  // are; the listing that follows an update sets those.
  [CompanyActions.UPDATE_SUCCESS]: ({ companies, updatedCompany }: Partial<CompaniesState>) => ({
    companies,
    updatedCompany,
    updateCompaniesLoading: false,
    updateCompaniesLoaded: true,
  }),
});

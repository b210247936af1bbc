/*
 * Reads and writes companies through the service and mirrors the results in the local table. A
 * list from the service is stored before it is handed on, and a saved company is stored in the
 * form the service returned.
 */
import { createOnce } from '../../api/createOnce';
import { requireField } from '../../api/requireField';
import { VTGraphQL } from '../../api/VTGraphQL';
import type { Schema } from '../../generated/operations.generated';
import type { CompanyEntry } from '../contactEntries';
import { companyListQuery, updateOrCreateCompanyMutation } from '../contacts.graphql';
import { createOrUpdateCompanies, getCompanies, getCompanyById } from './companiesWriter';

export const getLocalCompanies = async () => getCompanies().fetch();

/** Undefined if the response has no list. */
async function requestCompanies() {
  const { data } = await VTGraphQL.query({ query: companyListQuery, fetchPolicy: 'no-cache' });
  return data?.companyList?.companies;
}

/**
 * Gives the service's entries, not the stored rows. An empty list is still passed to the writer; a
 * missing one leaves the table alone.
 */
export async function getRemoteCompanies(): Promise<CompanyEntry[] | undefined> {
  const companies = await requestCompanies();
  if (companies) await createOrUpdateCompanies(companies);
  return companies;
}

async function sendCompany(company: Schema['CompanyInput']): Promise<Schema['Company']> {
  const response = await VTGraphQL.mutate({
    mutation: updateOrCreateCompanyMutation,
    variables: { company },
  });
  return requireField(response, 'updateOrCreateCompany');
}

/**
 * The name stands in for the id that is still lacking: it makes the key and finds the company in a
 * fresh list, by exact spelling.
 */
const createCompany = (company: Schema['CompanyInput']): Promise<CompanyEntry> =>
  createOnce<CompanyEntry>({
    key: `company ${company.companyName}`,
    // A company that has already arrived is returned as it is, and no mutation is sent for it.
    create: async (arrived) => arrived ?? sendCompany(company),
    find: async () =>
      (await requestCompanies())?.find(({ companyName }) => companyName === company.companyName),
  });

/**
 * A company without an id is created. With `returnLocal` the result is its stored row, to which contacts can be
 * linked.
 */
export async function updateOrCreateCompany(
  company: CompanyEntry,
  returnLocal = false,
): Promise<CompanyEntry> {
  const { companyId, id, companyName } = company;
  // A text id is a local one and must not go to the service. `{ id: 'abc' }` gives no id and leads
  // to a create, `{ id: 5 }` updates company 5, and a `companyId` goes before either.
  const input = { id: companyId ?? (typeof id === 'number' ? id : undefined), companyName };
  const saved = await (input.id ? sendCompany(input) : createCompany(input));
  const [localId] = await createOrUpdateCompanies([saved]);
  // The writer gives an empty list when storing fails, so `localId` can be missing; the service's
  // company is then returned even with `returnLocal`.
  const stored = returnLocal && localId ? await getCompanyById({ id: localId }) : null;
  return stored ? { id: stored.id, companyId: stored.companyId, companyName: stored.companyName } : saved;
}

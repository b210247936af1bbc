import { requireField } from '../../api/requireField';
import { VTGraphQL } from '../../api/VTGraphQL';
import type { CompanyEntry } from '../contactEntries';
import { companyListQuery, updateOrCreateCompanyMutation } from '../contacts.graphql';
import { createOrUpdateCompanies, getCompanies, getCompanyById } from './companiesWriter';

export const getLocalCompanies = async () => getCompanies().fetch();

/** Undefined if the response has no list. */
export async function getRemoteCompanies(): Promise<CompanyEntry[] | undefined> {
  const { data } = await VTGraphQL.query({ query: companyListQuery, fetchPolicy: 'no-cache' });
  const companies = data?.companyList?.companies;
  if (companies) await createOrUpdateCompanies(companies);
  return companies;
}

/**
 * A company without an id is created. With `returnLocal` the result is its stored row, to which contacts can be
 * linked.
 */
export async function updateOrCreateCompany(
  company: CompanyEntry,
  returnLocal = false,
): Promise<CompanyEntry> {
  const { companyId, id, companyName } = company;
  const input = { id: companyId ?? (typeof id === 'number' ? id : undefined), companyName };
  const answer = await VTGraphQL.mutate({
    mutation: updateOrCreateCompanyMutation,
    variables: { company: input },
  });
  const saved = requireField(answer, 'updateOrCreateCompany');
  const [localId] = await createOrUpdateCompanies([saved]);
  const stored = returnLocal && localId ? await getCompanyById({ id: localId }) : null;
  return stored ? { id: stored.id, companyId: stored.companyId, companyName: stored.companyName } : saved;
}

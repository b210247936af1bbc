/*
 * Fetches a contact's quotes, or one quote, past the GraphQL cache and passes them to the local
 * writer. Callers get no data back and read the stored records instead.
 */
import { requireField } from '../api/requireField';
import { VTGraphQL } from '../api/VTGraphQL';
import { quoteByIdQuery, quoteListQuery } from './money.graphql';
import type { ContactKeys } from './moneyTypes';
import { createOrUpdateQuotes } from './moneyWriter';

/** The list carries no items, notes or terms, and removes no stored quote. */
export async function getRemoteQuotes({ contactId }: ContactKeys): Promise<void> {
  // A contact without a service id has nothing to ask for, so the call resolves quietly.
  if (!contactId) return;
  const response = await VTGraphQL.query({
    query: quoteListQuery,
    variables: { contactId },
    fetchPolicy: 'no-cache',
  });
  // Wrapping the inner result as `data` lets the same helper take the second level.
  await createOrUpdateQuotes(requireField({ data: requireField(response, 'quoteList') }, 'quotes'));
}

export async function getQuoteById(quoteId: number): Promise<void> {
  const response = await VTGraphQL.query({
    query: quoteByIdQuery,
    variables: { quoteId },
    fetchPolicy: 'no-cache',
  });
  await createOrUpdateQuotes([requireField(response, 'quote')]);
}

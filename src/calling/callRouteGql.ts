/*
 * Requests an outbound call route and resolves to it, or to null when the reply carries none, so
 * callers must check before using the routingNumber.
 */
import { VTGraphQL } from '../api/VTGraphQL';
import { createOutboundCallRouteMutation } from './callRoute.graphql';

export async function createOutboundCallRoute(
  outboundNumber: string,
  contactId: number,
  firstName?: string,
  lastName?: string,
) {
  const variables = { outboundNumber, contactId, firstName, lastName };
  const { data } = await VTGraphQL.mutate({ mutation: createOutboundCallRouteMutation, variables });
  return data?.createOutboundCallRoute ?? null;
}

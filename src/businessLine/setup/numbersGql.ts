/*
 * Sends the number searches and the claim through VTGraphQL and hands callers the bare result
 * field instead of the whole response. The searches unwrap it with requireField, so the name
 * passed there has to match the field in the document, while provisionNumber turns a missing field
 * into null. A rejected claim request is passed on, and registerPhoneNumber catches it.
 */
import { requireField } from '../../api/requireField';
import { VTGraphQL } from '../../api/VTGraphQL';
import type { Schema } from '../../generated/operations.generated';
import { availableAreaCodesQuery, availableNumbersQuery, provisionNumberMutation } from './numbers.graphql';

export type AvailableNumber = Schema['AvailableNumber'];
export type AvailableAreaCode = Schema['AvailableAreaCode'];

/** How many entries every search requests. */
export const SEARCH_LIMIT = 30;

/** The requested area code first, then nearby ones. */
export async function getAvailableAreaCodes(
  areaCode: string,
  limit: number,
  prioritizeRepetition: boolean,
): Promise<AvailableAreaCode[]> {
  const variables = { areaCode, includeFromPool: true, limit, prioritizeRepetition };
  return requireField(
    await VTGraphQL.query({ query: availableAreaCodesQuery, variables }),
    'availableAreaCodes',
  );
}

export async function getAvailableNumbers(
  areaCode: string,
  limit: number,
  prioritizeRepetition: boolean,
  vanityQuery?: string,
): Promise<AvailableNumber[]> {
  // vanityQuery stays undefined in a plain search; useNumberSearch sets it only for a vanity term.
  const variables = { areaCode, includeFromPool: true, limit, prioritizeRepetition, vanityQuery };
  return requireField(await VTGraphQL.query({ query: availableNumbersQuery, variables }), 'availableNumbers');
}

/** Claims the number for the account. Resolves with null when the service refuses. */
export async function provisionNumber(
  phoneNumber: string,
  isAccepted?: boolean,
  isFromPool = false,
  versionAccepted?: string,
  vanityName?: string | null,
) {
  // An empty or null vanityName is left out of the variables altogether.
  const variables = {
    isAccepted,
    isFromPool,
    phoneNumber,
    versionAccepted,
    ...(vanityName && { vanityName }),
  };
  const { data } = await VTGraphQL.mutate({ mutation: provisionNumberMutation, variables });
  return data?.provisionNumber ?? null;
}

import { currentOwner, hasLeft } from '../api/requestOwner';
import { VTGraphQL } from '../api/VTGraphQL';
import { deleteAllTimelinesAndElements } from '../conversations/TimelinesTable';
import type { AutoReplyType, PhoneAccount } from '../state/sessionTypes';
import { logError } from '../utils/logError';
import {
  createCallForwardingNumberMutation,
  deleteCallForwardingNumberMutation,
  deletePhoneAccountMutation,
  disableAutoReplyMutation,
  enableAutoReplyMutation,
  phoneAccountQuery,
  updateCallForwardingNumberMutation,
  updatePhoneAccountDetailsMutation,
} from './phoneAccount.graphql';

const AUTO_REPLY_TYPES = {
  fromCall: 'FROM_CALL',
  fromSms: 'FROM_SMS',
  snooze: 'SNOOZE',
  nightlySnooze: 'NIGHTLY_SNOOZE',
} as const;

/** The account's line, or null when the response holds none. */
export async function getPhoneAccount(): Promise<PhoneAccount | null> {
  const owner = currentOwner();
  try {
    const { data } = await VTGraphQL.query({
      query: phoneAccountQuery,
      fetchPolicy: 'network-only',
      // A reload after a change must not share the response of a request that was sent before it.
      context: { queryDeduplication: false },
    });
    const account = data?.phoneNumberAccount ?? null;
    const trustHub = account?.details?.trustHub;
    if (trustHub?.businessProfiles) trustHub.businessProfiles = JSON.parse(trustHub.businessProfiles);
    return account as PhoneAccount | null;
  } catch (error) {
    // A parser's message quotes the text, which holds business data.
    if (!hasLeft(owner))
      logError('Error fetching phone account from api', error instanceof SyntaxError ? error.name : error);
    throw error instanceof SyntaxError ? new Error('The business profiles are not valid JSON') : error;
  }
}

export async function updatePhoneAccountDetails(email?: string, firstName?: string, lastName?: string) {
  const variables = { email, firstName, lastName };
  const { data } = await VTGraphQL.mutate({ mutation: updatePhoneAccountDetailsMutation, variables });
  return data?.updatePhoneAccountDetails ?? null;
}

// The mutations below reject when the request fails, and otherwise resolve with whether the service made the change.

export async function enableAutoReply(type: AutoReplyType, body?: string): Promise<boolean> {
  const variables = { autoReplyType: AUTO_REPLY_TYPES[type], body };
  const { data } = await VTGraphQL.mutate({ mutation: enableAutoReplyMutation, variables });
  return data?.enableAutoReply?.success === true;
}

export async function disableAutoReply(type: AutoReplyType): Promise<boolean> {
  const variables = { autoReplyType: AUTO_REPLY_TYPES[type] };
  const { data } = await VTGraphQL.mutate({ mutation: disableAutoReplyMutation, variables });
  return data?.disableAutoReply?.success === true;
}

/** Releases the number and deletes the local conversations. */
export async function deletePhoneAccount(): Promise<boolean> {
  const { data } = await VTGraphQL.mutate({ mutation: deletePhoneAccountMutation });
  if (!data?.deletePhoneAccount?.success) return false;
  // The number is gone either way, and the user must be able to go on to a new one.
  await deleteAllTimelinesAndElements().catch((error) => logError('Error removing conversations', error));
  return true;
}

export async function createCallForwardingNumber(name?: string, phoneNumber?: string): Promise<boolean> {
  const variables = { name, phoneNumber };
  const { data } = await VTGraphQL.mutate({ mutation: createCallForwardingNumberMutation, variables });
  return data?.createCallForwardingNumber?.success === true;
}

export async function updateCallForwardingNumber(
  id: string,
  name?: string | null,
  phoneNumber?: string,
  enabled?: boolean,
  priority?: number,
): Promise<boolean> {
  const variables = { id, name, phoneNumber, enabled, priority };
  const { data } = await VTGraphQL.mutate({ mutation: updateCallForwardingNumberMutation, variables });
  return data?.updateCallForwardingNumber?.success === true;
}

export async function deleteCallForwardingNumber(id: string): Promise<boolean> {
  const { data } = await VTGraphQL.mutate({
    mutation: deleteCallForwardingNumberMutation,
    variables: { id },
  });
  return data?.deleteCallForwardingNumber?.success === true;
}

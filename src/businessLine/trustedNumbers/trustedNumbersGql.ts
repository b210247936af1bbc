/*
 * Runs the trusted number mutations and reduces each answer to a plain result. Adding and deleting
 * report an unsuccessful answer by their value, verifying and renaming by throwing. A request that
 * itself rejects passes through all of them, so callers need to handle that too.
 */
import { VTGraphQL } from '../../api/VTGraphQL';
import {
  addTrustedNumberMutation,
  deleteTrustedNumberMutation,
  updateTrustedNumberNameMutation,
  verifyTrustedNumberMutation,
} from './trustedNumbers.graphql';

/** Adds the number unconfirmed and texts a code to it. Adding it again is the only way to resend the code. */
export async function addTrustedNumber(trustedNumber: string, name?: string, addedByCasId?: string | null) {
  const variables = { trustedNumber, name, addedByCasId };
  const { data } = await VTGraphQL.mutate({ mutation: addTrustedNumberMutation, variables });
  // An answer without the entry becomes null, which sendCode treats like a rejection.
  return data?.addTrustedNumber ?? null;
}

/** Rejects unless the service accepts the code. */
export async function verifyTrustedNumberCode(trustedNumber: string, code: string): Promise<true> {
  const variables = { trustedNumber, code };
  const { data } = await VTGraphQL.mutate({ mutation: verifyTrustedNumberMutation, variables });
  // verifyNumber catches this and then looks the number up on the line.
  if (!data?.verifyTrustedNumber?.success) throw new Error('Unable to verify code');
  return true;
}

export async function deleteTrustedNumber(trustedNumber: string): Promise<boolean> {
  const variables = { trustedNumber };
  const { data } = await VTGraphQL.mutate({ mutation: deleteTrustedNumberMutation, variables });
  // A missing answer counts as false.
  return data?.deleteTrustedNumber?.success === true;
}

type Rename = { name: string; trustedNumber: string; updateOnly?: boolean };

/**
 * An omitted or undefined `updateOnly` becomes true; an explicit false is kept.
 */
export async function updateTrustedNumberName({ updateOnly = true, ...rename }: Rename): Promise<true> {
  const variables = { ...rename, updateOnly };
  const { data } = await VTGraphQL.mutate({ mutation: updateTrustedNumberNameMutation, variables });
  if (!data?.updateTrustedNumberName?.success) throw new Error('Unable to update trusted number name');
  return true;
}

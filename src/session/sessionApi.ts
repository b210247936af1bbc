import { requireField } from '../api/requireField';
import { VTGraphQL } from '../api/VTGraphQL';
import { logError } from '../utils/logError';
import {
  acceptTermsAndConditionsMutation,
  accountDetailsQuery,
  accountListQuery,
  appConfigQuery,
  getGoogleApiInfoQuery,
} from './session.graphql';

export const listAccounts = async () =>
  requireField(await VTGraphQL.query({ query: accountListQuery }), 'accountList').accounts;

/** Undefined if the response has none, which the flow reports with its own text. */
export const getAccountDetails = async () =>
  (await VTGraphQL.query({ query: accountDetailsQuery })).data?.accountDetails;

export const getGoogleApiInfo = async () =>
  requireField(await VTGraphQL.query({ query: getGoogleApiInfoQuery }), 'googleApiInfo');

export const getAppConfig = async () =>
  requireField(await VTGraphQL.query({ query: appConfigQuery }), 'appConfig');

/** Records the user's answer to the legal terms. Never rejects; null when it did not arrive. */
export async function acceptTermsAndConditions(isAccepted: boolean, versionAccepted: string) {
  try {
    const variables = { isAccepted, versionAccepted };
    const { data } = await VTGraphQL.mutate({ mutation: acceptTermsAndConditionsMutation, variables });
    return data?.acceptTermsAndConditions ?? null;
  } catch (error) {
    logError('Unable to accept terms and conditions', error);
    return null;
  }
}

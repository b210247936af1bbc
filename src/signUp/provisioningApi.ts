/*
 * Talks to the service for the sign-up: it requests the account, records milestones and sends
 * analytics events. An account request ends as a `finish` or `fail` action even when the
 * connection breaks, so the saga has one kind of result to put. Milestones and events are side
 * reports whose failures are logged while the sign-up goes on.
 */
import { HoneycombClient } from '../analytics/HoneycombClient';
import { InAppLogger } from '../analytics/InAppLogger';
import { getApiBase } from '../api/environments';
import { UNCACHED_JSON, fetchWithin, readData } from '../api/fetchWithin';
import { requireNoErrors } from '../api/requireField';
import { VTGraphQL } from '../api/VTGraphQL';
import { getState } from '../state/access';
import { logError } from '../utils/logError';
import { appProvisioningActions, type SignUpData } from './appProvisioningActions';
import { setMilestoneMutation } from './signUp.graphql';

const PROVISION_LIMIT_MS = 60_000;

export type ProvisionRequest = Omit<SignUpData, 'profileType'> & { countryCode: string; fcmToken: string };
type Outcome = ReturnType<typeof appProvisioningActions.finish | typeof appProvisioningActions.fail>;

/**
 * Success takes a 200 with both `appID` and `jwt`. If either is missing, the body's `error`
 * becomes the failure, and it may be undefined.
 */
async function readOutcome(response: Response): Promise<Outcome> {
  if (response.status === 200) {
    const { appID, jwt, error } =
      (await readData<{ appID?: string; jwt?: string; error?: string }>(response)) ?? {};
    return appID && jwt ? appProvisioningActions.finish(appID, jwt) : appProvisioningActions.fail(error);
  }
  // A 500 or a 204 fails without a reason; only a 4xx body is read as text and passed on.
  if (response.status < 400 || response.status > 499) return appProvisioningActions.fail();
  const text = await response.text();
  InAppLogger.warn('Provision response non json: ', { text });
  return appProvisioningActions.fail(text);
}

/** Requests the new account, and resolves with the action that reports the outcome. The body holds the password. */
export function provision(body: ProvisionRequest): Promise<Outcome> {
  const request = { ...UNCACHED_JSON, method: 'POST', body: JSON.stringify(body) };
  // `fail` receives the rejection reason as its argument, so the saga's `call` returns an action
  // instead of throwing.
  return fetchWithin(PROVISION_LIMIT_MS, `${getApiBase()}/provision`, request, readOutcome).catch(
    appProvisioningActions.fail,
  );
}

/** Tells the service how far the sign-up has come. Never rejects. */
export async function setMilestone(milestone: string): Promise<void> {
  if (!getState().session.token) return;
  try {
    requireNoErrors(await VTGraphQL.mutate({ mutation: setMilestoneMutation, variables: { milestone } }));
  } catch (error) {
    logError('Unable to set milestone', error);
  }
}

/**
 * `fields` is spread last, so a `type` or `name` in it replaces the default.
 */
export function sendProvisionHoneycombEvent(name: string, fields?: Record<string, unknown>): void {
  const event = { time: new Date().toUTCString(), data: { type: 'Generic', name, ...fields } };
  HoneycombClient.sendHoneycombEvents([event]).catch((error) =>
    logError('Unable to report bad sync event to Honeycomb', error),
  );
}

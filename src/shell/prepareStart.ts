import ExperimentService from '../analytics/experiments/ExperimentService';
import { loadFonts } from '../host/fonts';
import { untilRehydrated } from '../state/untilState';
import { logError } from '../utils/logError';
import { withTimeLimit } from '../utils/timing';
import { decideAhead, getServiceWaitMs } from './firstRoute';

async function prepare(): Promise<void> {
  await untilRehydrated();
  decideAhead();
  // Falls back to the built-in experiments if the request fails or is slow.
  const experiments = ExperimentService.getConfig().catch((error) =>
    logError('Unable to set up the experiments', error),
  );
  await Promise.allSettled([withTimeLimit(experiments, await getServiceWaitMs(), () => null), loadFonts()]);
}

let preparation: Promise<void> | null = null;

/**
 * What the first screen waits for. A process that a push has started shows none, and must not renew the session: it
 * may end before the new refresh token is stored.
 */
export const prepareStart = (): Promise<void> => (preparation ??= prepare());

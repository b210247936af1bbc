import { ExperimentService } from '../analytics/experiments/ExperimentService';
import { logError } from '../analytics/logError';
import { loadFonts } from '../host/fonts';
import { decideAhead } from './firstRoute';

const LIMIT = 5000;

let preparation: Promise<void> | null = null;

async function prepare(): Promise<void> {
  decideAhead();
  const experiments = ExperimentService.init().catch((error) =>
    logError('Unable to set up the experiments', error),
  );
  const limit = new Promise((resolve) => setTimeout(resolve, LIMIT));
  await Promise.race([Promise.allSettled([experiments, loadFonts()]), limit]);
}

/**
 * What the first screen waits for, but neither for long nor in vain: texts' faces and the experiments, without
 * which the built-in ones hold. The entry begins it, so that the answers come while the host sets up the drawing.
 */
export const prepareStart = (): Promise<void> => (preparation ??= prepare());

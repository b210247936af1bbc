import { ExperimentService } from '../analytics/experiments/ExperimentService';
import { loadFonts } from '../host/fonts';
import { getState, subscribe } from '../state/access';
import { logError } from '../utils/logError';
import { decideAhead } from './firstRoute';
import { beginResuming, canResume, finishResuming } from './resume';

const LIMIT = 5000;

const untilRehydrated = (): Promise<void> =>
  new Promise((resolve) => {
    const check = () => {
      if (!getState()._persist?.rehydrated) return;
      stop();
      resolve();
    };
    const stop = subscribe(check);
    check();
  });

/** Without an answer the built-in ones hold. */
const setUpExperiments = (): Promise<unknown> =>
  ExperimentService.getConfig().catch((error) => logError('Unable to set up the experiments', error));

async function prepare(): Promise<void> {
  await untilRehydrated();
  if (await canResume()) return beginResuming();
  decideAhead();
  const limit = new Promise((resolve) => setTimeout(resolve, LIMIT));
  await Promise.race([Promise.allSettled([setUpExperiments(), loadFonts()]), limit]);
}

let preparation: Promise<void> | null = null;

/**
 * What the first screen waits for, but neither for long nor in vain. The entry begins it, so that the answers come
 * while the host sets up the drawing. A session that is resumed waits for nothing but the phone's own storage.
 */
export const prepareStart = (): Promise<void> => (preparation ??= prepare());

/** For the root navigator, once it is ready: a resumed session makes up for what it did not wait for. */
export function completeStart(): void {
  if (!getState().app.isResuming) return;
  requestAnimationFrame(() => {
    finishResuming().catch((error) => logError('Unable to start', error));
    void setUpExperiments();
  });
}

/*
 * Keeps one app state for the page and tells listeners when it changes, whether through page
 * visibility or `setAppState`.
 */
import type { AppStateStatus } from 'react-native';
import { exposeControls } from './controls';

export type { AppStateStatus };

const listeners = new Set<(state: AppStateStatus) => void>();
let current: AppStateStatus = 'active';

/** For stand-ins of the system that cover the app, as its settings do. */
export function setAppState(state: AppStateStatus): void {
  // A repeated state is dropped, so listeners hear only changes.
  if (state === current) return;
  // Set first, so a listener that calls `getAppState` gets the new state.
  current = state;
  listeners.forEach((listener) => listener(state));
}

document.addEventListener('visibilitychange', () => setAppState(document.hidden ? 'background' : 'active'));
exposeControls('appState', { set: setAppState });

export const getAppState = (): AppStateStatus => current;

export function onAppState(listener: (state: AppStateStatus) => void): () => void {
  listeners.add(listener);
  return () => listeners.delete(listener);
}

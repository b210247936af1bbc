import type { AppStateStatus } from 'react-native';
import { exposeControls } from './controls';

export type { AppStateStatus };

const listeners = new Set<(state: AppStateStatus) => void>();
let current: AppStateStatus = 'active';

function setState(state: AppStateStatus): void {
  if (state === current) return;
  current = state;
  listeners.forEach((listener) => listener(state));
}

document.addEventListener('visibilitychange', () => setState(document.hidden ? 'background' : 'active'));
exposeControls('appState', { set: setState });

export const getAppState = (): AppStateStatus => current;

export function onAppState(listener: (state: AppStateStatus) => void): () => void {
  listeners.add(listener);
  return () => listeners.delete(listener);
}

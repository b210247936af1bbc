import { AppState, type AppStateStatus } from 'react-native';

export type { AppStateStatus };

export const getAppState = (): AppStateStatus => (AppState.currentState ?? 'active') as AppStateStatus;

/** Subscribes to foreground and background changes. Returns the unsubscribe function. */
export function onAppState(listener: (state: AppStateStatus) => void): () => void {
  const subscription = AppState.addEventListener('change', listener);
  return () => subscription.remove();
}

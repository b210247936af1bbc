import { AppState, type AppStateStatus } from 'react-native';

export type { AppStateStatus };

export const getAppState = (): AppStateStatus => (AppState.currentState ?? 'active') as AppStateStatus;

/** Tells when the app goes to the background or comes back; gives the function that ends it. */
export function onAppState(listener: (state: AppStateStatus) => void): () => void {
  const subscription = AppState.addEventListener('change', listener);
  return () => subscription.remove();
}

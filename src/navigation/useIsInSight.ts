import { useIsFocused } from '@react-navigation/native';
import { useSyncExternalStore } from 'react';
import { getAppState, onAppState } from '../host/appState';

/** Whether the user sees the screen: no other one covers it, and the app is in the foreground. */
export function useIsInSight(): boolean {
  const isAppActive = useSyncExternalStore(onAppState, () => getAppState() === 'active');
  return useIsFocused() && isAppActive;
}

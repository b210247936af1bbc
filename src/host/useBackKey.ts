import { useEffect, useEffectEvent } from 'react';
import { takeBackKey } from './backKey';

/** While active, the back key calls `onPress` instead of navigating. Of several, the last one activated gets it. */
export function useBackKey(isActive: boolean, onPress: () => void): void {
  const press = useEffectEvent(onPress);
  useEffect(() => (isActive ? takeBackKey(() => press()) : undefined), [isActive]);
}

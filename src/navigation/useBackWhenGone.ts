import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { NavigationService } from './NavigationService';

/** Leaves a screen whose record has been deleted, as soon as it is the one on top. */
export function useBackWhenGone(isGone: boolean): void {
  const isFocused = useIsFocused();
  useEffect(() => {
    if (isGone && isFocused) NavigationService.back();
  }, [isFocused, isGone]);
}

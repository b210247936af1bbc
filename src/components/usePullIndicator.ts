import { useState } from 'react';

/** True from the pull until the refresh has finished. */
export function usePullIndicator(isRefreshing: boolean) {
  const [isPulled, setIsPulled] = useState(false);
  const [wasRefreshing, setWasRefreshing] = useState(isRefreshing);
  if (wasRefreshing !== isRefreshing) {
    setWasRefreshing(isRefreshing);
    if (!isRefreshing) setIsPulled(false);
  }
  return [isPulled, setIsPulled] as const;
}

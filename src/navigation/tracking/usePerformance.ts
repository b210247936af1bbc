import { useCallback, useEffect, useLayoutEffect, useRef, type RefObject } from 'react';
import { Performance } from './Performance';

export interface PerformanceHandles {
  /** The screen sets it once its data is shown. */
  isComponentReady: RefObject<boolean>;
  isFromCache: RefObject<boolean>;
  reportInteractiveRender: () => void;
}

/** Reports a screen's two timing phases; the second once per mount, when the screen is ready. */
export function usePerformance(screen: string, isReady = true): PerformanceHandles {
  const isComponentReady = useRef(isReady);
  const isFromCache = useRef(false);
  const isReported = useRef(false);

  const reportInteractiveRender = useCallback(() => {
    if (isReported.current || !isComponentReady.current) return;
    isReported.current = true;
    Performance.markScreenInteractiveRender(screen, isFromCache.current);
  }, [screen]);

  useEffect(() => Performance.markScreenInitialRender(screen), [screen]);
  useEffect(reportInteractiveRender);

  return { isComponentReady, isFromCache, reportInteractiveRender };
}

/** Times a screen that knows during its render whether it is ready. */
export function useReadiness(screen: string, isReady: boolean, isFromCache = false): void {
  const { isComponentReady: readyRef, isFromCache: fromCacheRef } = usePerformance(screen, isReady);
  // A layout effect runs before the effects that report.
  useLayoutEffect(() => {
    readyRef.current = isReady;
    fromCacheRef.current = isFromCache;
  });
}

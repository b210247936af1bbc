import { useCallback, useEffect, useRef, type RefObject } from 'react';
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

import { useEffect } from 'react';
import { usePerformance } from '../navigation/tracking/usePerformance';

/** Reports a screen as interactive the first time that it is ready. */
export function useReadiness(screen: string, isReady: boolean): void {
  const { isComponentReady: readyRef, reportInteractiveRender } = usePerformance(screen, isReady);
  useEffect(() => {
    readyRef.current = isReady;
    reportInteractiveRender();
  }, [isReady, readyRef, reportInteractiveRender]);
}

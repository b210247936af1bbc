/*
 * Wraps a screen component so that its first render and the moment its data is shown are both
 * marked on the shared timer. The wrapped screen registers an object that can tell whether it is
 * ready, and may also trigger the check itself through `onReadySync`.
 */
import { useEffect, useRef, type ComponentType } from 'react';
import { Performance } from './Performance';

export interface TimedScreen {
  isComponentReady?: () => { isReady: boolean; fromCache?: boolean };
}

export interface TimedScreenProps {
  testID: string;
  /** The screen registers itself here, so that it can be asked whether it is ready. */
  perfRef: (screen: TimedScreen | null) => void;
  onReadySync: () => void;
}

/** Wraps a screen that can say by itself whether its data is shown. */
export function performance(screen: string) {
  return function wrap<Props extends object>(Screen: ComponentType<Props & TimedScreenProps>) {
    function Timed(props: Props) {
      const registered = useRef<TimedScreen | null>(null);
      const isReported = useRef(false);
      const report = () => {
        if (isReported.current) return;
        // A screen that registered nothing, or has no `isComponentReady`, counts as ready.
        const { isReady, fromCache } = registered.current?.isComponentReady?.() ?? { isReady: true };
        if (!isReady) return;
        isReported.current = true;
        Performance.markScreenInteractiveRender(screen, fromCache);
      };
      useEffect(() => Performance.markScreenInitialRender(screen), []);
      // Without a dependency list this asks again after every render, until `isReported` stops it.
      useEffect(report);
      const own: TimedScreenProps = {
        testID: 'perfWrappedComponent',
        perfRef: (component) => {
          registered.current = component;
        },
        onReadySync: report,
      };
      // The caller's props come last, so a `testID` from outside replaces the default.
      return <Screen {...own} {...props} />;
    }
    return Object.assign(Timed, Screen, { displayName: `Timed(${Screen.displayName ?? Screen.name})` });
  };
}

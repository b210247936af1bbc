/*
 * Measures how long a screen takes from its start mark to two later moments, and sends one
 * performance event for each. A start mark opens a fresh record for the screen; the render and
 * interactive marks look that record up, work out the elapsed time and pass it on if reporting is
 * enabled. The instance exported at the end is shared, because marks made in different modules
 * must meet in the same map.
 */
import { PerfEventNames } from '../../analytics/PerfEventNames';
import { createPerfEvent } from '../../analytics/perfEvents';
import { getState } from '../../state/access';
import { logError } from '../../utils/logError';
import { Modals, RouteNames } from '../routes';

type Phase = 'timeToInteract' | 'timeToRender';

interface PhaseTiming {
  startTime: number;
  endTime?: number;
  totalTime?: number;
  fromCache?: boolean;
}

type ScreenTiming = Record<Phase, PhaseTiming>;

const performanceScreenNames: Readonly<Record<string, string>> = {
  [Modals.CONVERSATION]: 'vantorel.screen.Conversation',
  [RouteNames.COMMUNICATION]: 'vantorel.screen.Communication',
  [RouteNames.CONTACT_RECORD]: 'vantorel.screen.ContactRecord',
  [RouteNames.CONTACTS]: 'vantorel.screen.ContactList',
  [RouteNames.MORE]: 'vantorel.screen.More',
  [RouteNames.TASKS]: 'vantorel.screen.Tasks',
};

const EVENT_KEYS: Record<Phase, string> = {
  timeToRender: PerfEventNames.TimingScreen.RENDER,
  timeToInteract: PerfEventNames.TimingScreen.INTERACT,
};

/** Measures the time from a navigation to the screen's first render, and to its data being shown. */
export class ScreenTimer {
  private screens = new Map<string, ScreenTiming>();
  private isReportingEnabled = false;

  constructor(private readonly now: () => number = Date.now) {}

  markScreenStart(screen: string): void {
    if (!screen) return;
    const startTime = this.now();
    // Each phase gets its own object, since a mark writes its end and total into it. Both count
    // from the same start, so the interactive time includes the render time.
    this.screens.set(screen, { timeToRender: { startTime }, timeToInteract: { startTime } });
  }

  markScreenInitialRender(screen: string): void {
    this.markAndReport(screen, 'timeToRender');
  }

  markScreenInteractiveRender(screen: string, fromCache = false): void {
    this.markAndReport(screen, 'timeToInteract', fromCache);
  }

  reset(): void {
    this.screens.clear();
  }

  /** Marks made before are measured, but never reported. */
  enableReporting(): void {
    this.isReportingEnabled = true;
  }

  private markAndReport(screen: string, phase: Phase, fromCache?: boolean): void {
    const timing = this.screens.get(screen)?.[phase];
    // No start mark, or a reset since then, means there is nothing to measure from. The record
    // stays after a mark, so a repeated mark reports again; callers that want one report keep
    // their own flag.
    if (!timing) return;
    timing.endTime = this.now();
    timing.totalTime = timing.endTime - timing.startTime;
    if (fromCache !== undefined) timing.fromCache = fromCache;
    if (this.isReportingEnabled) this.report(screen, phase, timing);
  }

  private report(screen: string, phase: Phase, { fromCache, totalTime }: PhaseTiming): void {
    try {
      const data = {
        screen: performanceScreenNames[screen] ?? screen,
        [EVENT_KEYS[phase]]: totalTime,
        version: getState().app.version,
        ...(fromCache === undefined ? {} : { cached: fromCache }),
      };
      // The promise is not awaited, so the surrounding `try` cannot see its rejection; it needs
      // this `catch` of its own.
      createPerfEvent(data).catch((error) => logError('Performance', error));
    } catch (error) {
      logError('Performance', error);
    }
  }
}

export const Performance = new ScreenTimer();

/*
 * Turns reported scroll offsets into "HIDE" and "SHOW" events for listeners. Each report updates
 * the last two offsets and directions, from these the place where the direction turned, and then
 * compares the offset with that place. The emitted flags are kept per list, but the history and
 * the turning point are shared by all lists, so a list should call `reset` to start afresh. Short
 * lists and overscroll bypass the history and can only lead to "SHOW".
 */
import { ScrollListNames } from './ScrollListNames';

type ScrollEvent = 'HIDE' | 'SHOW';
type Direction = 'UP' | 'DOWN';
type Listener = (listName: string) => void;

const { CALLS_SPLIT_COMMS, CONTACT_LIST, MESSAGES_SPLIT_COMMS, TASKS, UNIFIED_COMMS } = ScrollListNames;

const noneEmitted = (): Record<string, boolean> =>
  Object.fromEntries(
    [CALLS_SPLIT_COMMS, CONTACT_LIST, MESSAGES_SPLIT_COMMS, TASKS, UNIFIED_COMMS].map((name) => [
      name,
      false,
    ]),
  );

/** Keeps the last two entries. */
function remember<T>(history: T[], entry: T): T | undefined {
  // The dropped entry is returned because `setScrollHistory` may still need it as a starting
  // point.
  const removed = history.length === 2 ? history.shift() : undefined;
  history.push(entry);
  return removed;
}

/**
 * Emits "HIDE" and "SHOW" from the scroll positions that lists report. Listeners hide or show the controls around the
 * list.
 */
class ScrollEvents {
  state = {
    minimumListItems: 15,
    hideEmitValue: 'HIDE' as const,
    showEmitValue: 'SHOW' as const,
    hideThreshold: 250,
    showThreshold: 100,
    calledFrom: undefined as string | undefined,
    hideEmitted: noneEmitted(),
    showEmitted: noneEmitted(),
    /** Where the direction last changed; the thresholds count from here. */
    lastScrollYValue: undefined as number | undefined,
    scrollYHistory: [] as number[],
    scrollDirectionHistory: [] as Direction[],
  };

  private listeners: Record<ScrollEvent, Listener[]> = { HIDE: [], SHOW: [] };

  addListener(event: ScrollEvent, listener: Listener): { remove: () => void } {
    // Builds a new array instead of changing the old one, so adding or removing a listener during
    // an event does not disturb the loop in `announce`.
    this.listeners[event] = [...this.listeners[event], listener];
    return { remove: () => this.removeListener(event, listener) };
  }

  removeListener(event: ScrollEvent, listener: Listener): void {
    // Compares by identity: the caller must pass the same function, and one that was added twice
    // is removed altogether.
    this.listeners[event] = this.listeners[event].filter((other) => other !== listener);
  }

  /** A list whose `itemCount` is unknown counts as a long one. */
  trackScrollEvent(offset: number, itemCount: number | undefined, listName: string | undefined): void {
    if (!listName) return;
    this.state.calledFrom = listName;
    const isShort = itemCount !== undefined && itemCount < this.state.minimumListItems;
    // Controls must not stay hidden here, so "SHOW" goes out unless it was this list's last event.
    // The offset is not recorded.
    if (isShort || offset < 0) {
      if (!this.state.showEmitted[listName]) this.announce('SHOW', listName);
      return;
    }
    // The order matters: the direction is read from the offsets just stored, the turning point
    // from the directions, and the decision uses the turning point.
    this.setScrollHistory(offset);
    this.getScrollDirection();
    this.compareScrollHistory();
    this.emitDecision(offset);
  }

  reset(listName: string): void {
    // Sets the flags without telling the listeners, so the next event of this list can be "HIDE"
    // but not "SHOW".
    this.markEmitted('SHOW', listName);
    this.state.lastScrollYValue = undefined;
    this.state.scrollYHistory = [];
    this.state.scrollDirectionHistory = [];
  }

  setScrollHistory(offset: number): void {
    const removed = remember(this.state.scrollYHistory, Math.round(offset));
    // Covers a series that never turned. The first report counts as 'UP', so 500, 400, 300 shows
    // no change of direction; at 300 the dropped 500 becomes the reference, and 300 < 500 - 100
    // allows "SHOW".
    if (removed !== undefined && !this.state.lastScrollYValue) this.state.lastScrollYValue = removed;
  }

  getScrollDirection(): void {
    const [older, newer] = this.state.scrollYHistory;
    // With a single offset `newer` is undefined and the comparison is false, so the result is
    // 'UP'; two equal offsets give 'UP' as well.
    this.setScrollDirectionHistory(newer > older ? 'DOWN' : 'UP');
  }

  setScrollDirectionHistory(direction: Direction): void {
    remember(this.state.scrollDirectionHistory, direction);
  }

  compareScrollHistory(): void {
    const [older, newer] = this.state.scrollDirectionHistory;
    // Takes the newest offset, not the one before the turn: after 0 and 100 the reference is 100.
    if (newer && newer !== older) this.state.lastScrollYValue = this.state.scrollYHistory.at(-1);
  }

  emitDecision(offset: number): void {
    const {
      calledFrom,
      hideEmitted,
      hideThreshold,
      showEmitted,
      showThreshold,
      lastScrollYValue = 0,
    } = this.state;
    if (!calledFrom || offset <= 0) return;
    // Both comparisons are strict. Without a turning point the reference is 0, so a first report
    // of 300 hides at once.
    if (!hideEmitted[calledFrom] && offset > lastScrollYValue + hideThreshold)
      this.announce('HIDE', calledFrom);
    else if (!showEmitted[calledFrom] && offset < lastScrollYValue - showThreshold)
      this.announce('SHOW', calledFrom);
  }

  private announce(event: ScrollEvent, listName: string): void {
    // Flags change before the listeners run, so a listener that reports a scroll itself meets the
    // new state.
    this.markEmitted(event, listName);
    this.listeners[event].forEach((listener) => listener(listName));
  }

  private markEmitted(event: ScrollEvent, listName: string): void {
    // One flag always clears the other, so a list's events alternate and neither is repeated.
    this.state.hideEmitted[listName] = event === 'HIDE';
    this.state.showEmitted[listName] = event === 'SHOW';
  }
}

export const ScrollEventsService = new ScrollEvents();

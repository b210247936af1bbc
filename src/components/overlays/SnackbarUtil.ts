import { dispatch } from '../../state/access';
import { overlayTimings } from './overlayTimings';
import { SnackbarActions, type SnackbarDuration, type SnackbarEntry } from './SnackbarActions';

const durations: Record<SnackbarDuration, number> = { default: 3000, long: 3500, short: 2500, shortest: 500 };

/** Shows one message at a time, in the order of the requests. */
class SnackbarQueue {
  /** The first entry is the one on the screen. */
  queue: SnackbarEntry[] = [];

  /** The duration of the latest request. */
  duration: SnackbarDuration = 'default';

  get activeSnackbar(): SnackbarEntry | undefined {
    return this.queue[0];
  }

  get currentDuration(): number {
    return durations[this.duration];
  }

  showSnackbar(
    message: string,
    callback?: () => void,
    payload?: unknown,
    duration: SnackbarDuration = 'default',
    actionText = '',
  ): void {
    this.duration = duration;
    this.push({ message, callback, payload, duration, actionText });
  }

  push(entry: SnackbarEntry): void {
    if (this.queue.length === 0) this.dispatchSnackbar(entry);
    this.queue.push(entry);
  }

  dispatchSnackbar(entry: SnackbarEntry): void {
    dispatch(SnackbarActions.show(entry));
    setTimeout(() => this.shift(), durations[entry.duration ?? 'default']);
  }

  shift(): void {
    this.queue.shift();
    // Only pause if an entry is waiting: a later request shows itself and must not be shown twice.
    if (this.queue.length === 0) this.closeSnackbar();
    else setTimeout(() => this.dispatchSnackbar(this.queue[0]), overlayTimings.nextMessage);
  }

  /** Hides the message without advancing the queue. */
  closeSnackbar(): void {
    dispatch(SnackbarActions.clear());
  }

  clearSnackbarMessage(): void {
    this.closeSnackbar();
  }
}

export const SnackbarUtil = new SnackbarQueue();

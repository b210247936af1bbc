import { setTimeout as sleep } from 'node:timers/promises';
import { FRAME_MS } from '../runtime/Runtime.ts';
import type { View } from '../runtime/View.ts';
import type { AppProcess } from './AppProcess.ts';
import type { Problems } from './Problems.ts';

const TIMEOUT_MS = 30_000;
const QUIET_FRAMES = 3;
const LONG_PRESS_MS = 700;

/** A whole text, test id, accessibility label or placeholder; a pattern for one of them; or a test of the view. */
export type Target = string | RegExp | ((view: View) => unknown);

type Falsy = false | 0 | '' | null | undefined;

/** How many ancestors may lie between a label and its field. */
const LABEL_DEPTH = 5;

const nearestInput = ({ path }: View): View | undefined =>
  path
    .slice(0, LABEL_DEPTH)
    .flatMap((view) => view.shown())
    .find(({ name, props }) => name === 'AndroidTextInput' && props.editable !== false);

function matches(view: View, target: Target): boolean {
  if (typeof target === 'function') return Boolean(target(view));
  const { testID, accessibilityLabel, placeholder, text } = view.props;
  const labels = [testID, accessibilityLabel, placeholder, view.name.endsWith('Text') ? view.text : text];
  return labels.some(
    (label) =>
      typeof label === 'string' && (typeof target === 'string' ? label === target : target.test(label)),
  );
}

const takesTouches = (view: View): boolean =>
  view.path.every(({ props, animatedProps }) => {
    const { pointerEvents, accessibilityState } = { ...props, ...animatedProps };
    return pointerEvents !== 'none' && !(accessibilityState as { disabled?: boolean } | undefined)?.disabled;
  });

/** What a user sees and does. Every step waits for its target, and fails as soon as the app reports a problem. */
export abstract class Screen {
  protected abstract readonly problems: Problems;
  protected abstract process: AppProcess;
  #eventCount = 0;

  /** Resolves with the first truthy result. */
  async until<Result>(what: string, check: () => Result | Falsy | Promise<Result | Falsy>): Promise<Result> {
    for (const end = Date.now() + TIMEOUT_MS; Date.now() < end; await sleep(FRAME_MS)) {
      this.problems.throwIfAny();
      const result = await check();
      if (result) return result;
    }
    throw new Error(`Timed out waiting for ${what}. On the screen: ${this.texts().join(' | ')}`);
  }

  /** Waits until no request or native call has been pending for a few frames. */
  async idle(): Promise<void> {
    let quietFrames = 0;
    await this.until('the app to become idle', () => {
      quietFrames = this.process.android.runtime.isBusy ? 0 : quietFrames + 1;
      return quietFrames > QUIET_FRAMES;
    });
  }

  texts(): string[] {
    // Icons are characters of the private use area.
    const drawn = this.findAll(({ name }) => name === 'RCTText').map(({ text }) =>
      text.replace(/\p{Co}/gu, ''),
    );
    return [...drawn.filter(Boolean), ...this.process.device.dialogs.alertTexts];
  }

  /** The views that match now, in drawing order. Covered screens and other tabs don't count. */
  findAll(target: Target): View[] {
    return this.process.android.views.shown().filter((view) => matches(view, target));
  }

  /** Waits for a match, and returns the topmost. */
  find(target: Target): Promise<View> {
    return this.until(String(target), () => this.findAll(target).at(-1));
  }

  async gone(target: Target): Promise<void> {
    await this.until(`${String(target)} to disappear`, () => this.findAll(target).length === 0);
  }

  /** Presses a control, a switch or the button of an alert, as soon as it takes presses. */
  async tap(target: Target): Promise<void> {
    await this.#press(target, 0);
  }

  async longPress(target: Target): Promise<void> {
    await this.#press(target, LONG_PRESS_MS);
  }

  /** Replaces the text of an input: the target itself, one inside it, or the one nearest to its label. */
  async type(target: Target, text: string): Promise<View> {
    const input = await this.until(`the input ${String(target)}`, () =>
      this.findAll(target).map(nearestInput).findLast(Boolean),
    );
    this.process.device.keyboard.focus(input);
    await this.idle();
    const typed = text.slice(0, (input.props.maxLength as number | null) ?? undefined);
    this.send(input, 'topChange', { text: typed, eventCount: (this.#eventCount += 1) });
    await this.idle();
    return input;
  }

  async pressBack(): Promise<void> {
    this.process.device.lifecycle.pressBack();
    await this.idle();
  }

  /** Sends a view's event by its native name, such as `topSubmitEditing`, `topRefresh` or `topScroll`. */
  send(view: View, type: string, payload?: object): void {
    this.process.android.views.send(view, type, payload);
  }

  async #press(target: Target, holdMs: number): Promise<void> {
    await this.until(`${String(target)} to take a press`, async () => {
      const { dialogs } = this.process.device;
      if (dialogs.alertTexts.length > 0)
        return typeof target === 'string' && dialogs.pressAlertButton(target);
      for (const view of this.findAll(target).filter(takesTouches).reverse())
        if (await this.#touch(view, holdMs)) return true;
      return false;
    });
    await this.idle();
  }

  /** Returns false when nothing took the touch. */
  async #touch(touched: View, holdMs: number): Promise<boolean> {
    const view = (touched.name === 'RCTRawText' && touched.parent) || touched;
    if (view.name === 'AndroidSwitch') {
      if (view.props.enabled === false) return false;
      this.send(view, 'topChange', { value: !view.props.on });
      return true;
    }
    const { views } = this.process.android;
    const touch = { identifier: 0, target: view.tag, pageX: 5, pageY: 5, locationX: 5, locationY: 5 };
    const send = (type: string, isDown: boolean) => {
      const changed = { ...touch, timestamp: performance.now() };
      this.send(view, type, { ...changed, changedTouches: [changed], touches: isDown ? [changed] : [] });
    };
    send('topTouchStart', true);
    const isTaken = views.responder !== null;
    if (isTaken) await sleep(holdMs);
    send('topTouchEnd', false);
    return isTaken;
  }
}

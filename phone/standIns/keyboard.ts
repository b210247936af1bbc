/*
 * Tracks which text input has focus and how high the keyboard stands. Mounting with `autoFocus`,
 * view commands, the controller module and the returned controls all lead to `focus` or `move`.
 * `focus` tells the inputs and then calls `move`, which tells the app about the keyboard.
 */
import type { Android } from '../runtime/Android.ts';
import { WINDOW, type View } from '../runtime/View.ts';

const HEIGHT = 300;

/** Focus, and the keyboard that follows it, as React Native and react-native-keyboard-controller report them. */
export function installKeyboard(android: Android) {
  const { modules, views } = android;
  let focused: View | null = null;
  let height = 0;

  function move(next: number): void {
    // Going from one input to another with the keyboard up sends focus events but no keyboard
    // events.
    if (next === height) return;
    height = next;
    const change = height > 0 ? 'Show' : 'Hide';
    // `focus` has already changed `focused` by now, so hiding by blur reports -1, while `dismiss`
    // with kept focus still names the input.
    const target = focused?.tag ?? -1;
    const state = {
      height,
      target,
      duration: 0,
      timestamp: Date.now(),
      type: 'default',
      appearance: 'light',
    };
    android.emit(`KeyboardController::keyboardWill${change}`, state);
    // Progress is 1 when shown (300 / 300) and 0 when hidden. These events fall between "will" and
    // "did".
    for (const view of views.shown().filter(({ name }) => name === 'KeyboardControllerView'))
      for (const type of ['topKeyboardMoveStart', 'topKeyboardMove', 'topKeyboardMoveEnd'])
        views.send(view, type, { height, target, duration: 0, progress: height / HEIGHT });
    android.emit(`KeyboardController::keyboardDid${change}`, state);
    const endCoordinates = { screenX: 0, screenY: WINDOW.height - height, width: WINDOW.width, height };
    android.emit(`keyboardDid${change}`, { endCoordinates, duration: 0, easing: 'keyboard' });
  }

  function focus(input: View | null): void {
    const previous = focused;
    focused = input;
    // The old input is blurred before the new one hears of its focus.
    if (previous && previous !== input) {
      views.send(previous, 'topBlur');
      views.send(previous, 'topEndEditing', { text: previous.props.text ?? '' });
    }
    if (input && previous !== input) views.send(input, 'topFocus');
    move(input && input.props.showSoftInputOnFocus !== false ? HEIGHT : 0);
  }

  views.onMount('AndroidTextInput', (input) => input.props.autoFocus && focus(input));
  views.on('command', (view, name) => {
    if (view.name !== 'AndroidTextInput') return;
    if (name === 'focus') focus(view);
    // A blur that arrives after another input took the focus is ignored; otherwise it would close
    // that input's keyboard.
    if (name === 'blur' && view === focused) focus(null);
  });

  modules.turbo('KeyboardController', {
    dismiss: (keepsFocus: boolean) => android.runtime.later(() => (keepsFocus ? move(0) : focus(null))),
    viewPositionInWindow: () => WINDOW,
  });
  modules.turbo('StatusBarManagerCompat');

  return {
    get height() {
      return height;
    },
    focus,
    hide: () => focus(null),
  };
}

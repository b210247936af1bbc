/**
 * Builds modal dialogs straight from DOM elements with inline styles. `makeDialog` returns a
 * detached, empty element: its user has to fill it, append it to the body and call `showModal`.
 * `askInSystemDialog` takes these steps in that order and settles its promise with the key of the
 * pressed button.
 */
const LAYER =
  'position:fixed;inset:0;z-index:99999;display:flex;align-items:center;justify-content:center;background:rgba(0,0,0,.5)';
export const CARD =
  'width:280px;padding:24px;border-radius:28px;background:#fff;color:#1f1f1f;font:16px/1.4 sans-serif;text-align:center;white-space:pre-line;overflow-wrap:anywhere';
export const CHOICE =
  'display:block;width:100%;margin-top:12px;padding:12px;border:0;border-radius:20px;background:#d7e3ff;font:inherit;cursor:pointer';

export function appendElement(parent: Element, tag: string, style: string, text = ''): HTMLElement {
  const element = parent.appendChild(document.createElement(tag));
  element.style.cssText = style;
  // Setting the text replaces an element's children, so it has to come before anything is
  // appended. Markup in the text is shown as plain characters.
  element.textContent = text;
  return element;
}

export function appendButton(
  parent: Element,
  text: string,
  onPress: () => void,
  style = CHOICE,
): HTMLElement {
  const button = appendElement(parent, 'button', style, text);
  button.onclick = onPress;
  return button;
}

/** An empty dialog over everything. While it is open, the keyboard reaches nothing else. */
export function makeDialog(label: string): HTMLDialogElement {
  const dialog = document.createElement('dialog');
  // These resets follow `LAYER` because a browser gives a dialog a border, padding and size limits
  // of its own.
  dialog.style.cssText = `${LAYER};width:100%;height:100%;max-width:none;max-height:none;padding:0;border:0`;
  dialog.setAttribute('aria-label', label);
  return dialog;
}

/** Emulates a system dialog, built without the app's components. */
export function askInSystemDialog<Answer extends string>(
  question: string,
  choices: Record<Answer, string>,
): Promise<Answer> {
  return new Promise((resolve) => {
    const dialog = makeDialog(question);
    dialog.setAttribute('role', 'alertdialog');
    // The dialog can only be closed through one of its buttons.
    dialog.onkeydown = (event) => {
      if (event.key === 'Escape') event.preventDefault();
    };
    const card = appendElement(dialog, 'div', CARD, question);
    for (const answer of Object.keys(choices) as Answer[]) {
      appendButton(card, choices[answer], () => {
        dialog.close();
        // The inline `display:flex` outranks the browser's rule that hides a closed dialog, so
        // `close` alone would leave it visible.
        dialog.remove();
        resolve(answer);
      });
    }
    document.body.append(dialog);
    dialog.showModal();
  });
}

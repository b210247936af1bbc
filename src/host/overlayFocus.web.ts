import type { HostInstance } from 'react-native';

const FOCUSABLE = 'a[href], button, input, select, textarea, [tabindex]:not([tabindex="-1"])';

/**
 * Gives the keyboard to an overlay: the focus moves into it and Tab cycles inside it. The returned function
 * restores the focus.
 */
export function holdFocus(instance: HostInstance): () => void {
  const overlay = instance as unknown as HTMLElement;
  const before = document.activeElement as HTMLElement | null;
  // The overlay is not a control, so it gets no focus ring.
  overlay.style.outline = 'none';
  overlay.focus({ preventScroll: true });

  const onKeyDown = (event: KeyboardEvent) => {
    // An open system dialog keeps the keyboard focus.
    if (document.querySelector('dialog[open]')) return;
    if (event.key !== 'Tab') return;
    event.preventDefault();
    const stops = [...overlay.querySelectorAll<HTMLElement>(FOCUSABLE)].filter((stop) => stop.offsetParent);
    const current = stops.indexOf(document.activeElement as HTMLElement);
    const previous = current > 0 ? current - 1 : stops.length - 1;
    stops[event.shiftKey ? previous : (current + 1) % stops.length]?.focus();
  };
  document.addEventListener('keydown', onKeyDown);
  return () => {
    document.removeEventListener('keydown', onKeyDown);
    // What the overlay has opened may hold the focus already, or cover the control from which the overlay was opened.
    const { activeElement } = document;
    const isFree = !activeElement || activeElement === document.body || overlay.contains(activeElement);
    if (isFree && !before?.closest('[aria-hidden=true]')) before?.focus({ preventScroll: true });
  };
}

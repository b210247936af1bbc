import { exposeControls } from './controls';

// Reading the real clipboard needs a permission prompt, so the emulated one is kept here.
let clipboard = '';

exposeControls('clipboard', { get: () => clipboard, set: (text: string) => (clipboard = text) });

export const getClipboardText = async (): Promise<string> => clipboard;

export async function setClipboardText(text: string): Promise<void> {
  clipboard = text;
  // Where the browser allows it, other windows can paste the text too.
  await navigator.clipboard?.writeText(text).catch(() => {});
}

import { exposeControls } from './controls';
import { takeLaunchParameter } from './launchParameter';
import type { ShortcutItem } from './quickActions';
import { askInSystemDialog } from './systemDialog';

export type { ShortcutItem };

const listeners = new Set<(item: ShortcutItem) => void>();

/** A shortcut pinned to the home screen still works after the app has stopped publishing it. */
const findItem = (type: string): ShortcutItem =>
  launcher.items.find((item) => item.type === type) ?? { type, title: type };

const launcher = {
  items: [] as ShortcutItem[],
  /** Picks a shortcut while the app runs. `?quickAction=TYPE` stands for one that launched it. */
  pick: (type: string): void => listeners.forEach((listener) => listener(findItem(type))),
  /** A long press on the app's icon. */
  showMenu: async (): Promise<void> => {
    const choices = Object.fromEntries(launcher.items.map(({ type, title }) => [type, title]));
    const type = await askInSystemDialog('Shortcuts of Orva', { ...choices, close: 'Close' });
    if (type !== 'close') launcher.pick(type);
  },
};
exposeControls('quickActions', launcher);

export async function popInitialAction(): Promise<ShortcutItem | null> {
  const type = takeLaunchParameter('quickAction');
  return type ? findItem(type) : null;
}

export async function setShortcutItems(items: ShortcutItem[]): Promise<void> {
  launcher.items = items;
}

export const clearShortcutItems = (): Promise<void> => setShortcutItems([]);

export function onShortcut(listener: (item: ShortcutItem) => void): () => void {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

import { addListener, initial, setItems, type Action } from 'expo-quick-actions';

/** An entry of the menu that a long press on the app's icon opens. */
export interface ShortcutItem {
  type: string;
  title: string;
  icon?: string;
  userInfo?: Action['params'];
}

const toItem = ({ id, title, icon, params }: Action): ShortcutItem => ({
  type: id,
  title,
  icon: icon ?? undefined,
  userInfo: params,
});

let isInitialTaken = false;

/** The shortcut that launched the app, once. */
export async function popInitialAction(): Promise<ShortcutItem | null> {
  if (isInitialTaken || !initial) return null;
  isInitialTaken = true;
  return toItem(initial);
}

export const setShortcutItems = (items: ShortcutItem[]): Promise<void> =>
  setItems(items.map(({ type, title, icon, userInfo }) => ({ id: type, title, icon, params: userInfo })));

export const clearShortcutItems = (): Promise<void> => setItems([]);

/** Reports shortcuts picked while the app runs. Returns the function that unsubscribes. */
export function onShortcut(listener: (item: ShortcutItem) => void): () => void {
  const subscription = addListener((action) => listener(toItem(action)));
  return () => subscription.remove();
}

import type { StackComponent } from './createStack';
import type { TabName } from './routes';
import type { ScreenEntry } from './screenEntry.component';

/** Everything that the navigators show. They import no screen; the shell hands them this table at start. */
export interface AppScreens {
  /** The root stack until the app is loaded. It starts at, and falls back to, the first entry. */
  startUp: ScreenEntry[];
  /** In the root stack before and after loading. */
  alwaysAtRoot: ScreenEntry[];
  preLogin: ScreenEntry[];
  tabs: Record<TabName, StackComponent>;
  modals: ScreenEntry[];
  presentationModals: ScreenEntry[];
}

let current: AppScreens | null = null;

export function connectScreens(screens: AppScreens): void {
  current = screens;
}

export function getScreens(): AppScreens {
  if (!current) throw new Error('Navigation was used before it was given its screens');
  return current;
}

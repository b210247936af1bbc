import { getScreens } from './appScreens';
import { RouteNames, Tabs, TABS_SCREEN } from './routes';
import type { ScreenEntry } from './screenEntry.component';

const TABS = [RouteNames.ORVA_APP, TABS_SCREEN];
const SETTINGS_TABS: string[] = [Tabs.MORE, Tabs.NEWNAVMORE];

export const isTab = (name: string): boolean => Object.values<string>(Tabs).includes(name);

/** The screens of a start and of a sign-out. Once left, none of them may come back with the back key. */
export const FIRST_SCREENS: string[] = [
  RouteNames.ORVA_BOOTSTRAP,
  RouteNames.ORVA_LOADING,
  RouteNames.ORVA_STANDALONE_AUTH,
  RouteNames.WELCOME,
];

/** The paths from the root stack to a route, best first. An account has only one of the two settings tabs. */
export function pathsTo(name: string): string[][] {
  if (isTab(name)) {
    const others = SETTINGS_TABS.includes(name) ? SETTINGS_TABS.filter((tab) => tab !== name) : [];
    return [name, ...others].map((tab) => [...TABS, tab]);
  }
  const { tabs, preLogin } = getScreens();
  const holds = (entries: ScreenEntry[]) => entries.some((entry) => entry.name === name);
  const paths = Object.entries(tabs)
    .filter(([, stack]) => holds(stack.screens))
    .map(([tab]) => [...TABS, tab, name]);
  if (holds(preLogin)) paths.push([RouteNames.ORVA_STANDALONE_AUTH, name]);
  return [...paths, [RouteNames.ORVA_APP, name]];
}

/*
 * Calls every navigation shortcut with navigation mocked and checks that its target is registered,
 * once for each of the two settings tabs. The tab that is absent in a run doesn't count as a place
 * for screens.
 */
import { NavigationService } from '../../navigation/NavigationService';
import { NavigationShortcuts } from '../../navigation/NavigationShortcuts';
import { Tabs, type TabName } from '../../navigation/routes';
import type { ScreenEntry } from '../../navigation/screenEntry.component';
import { screens } from './screens';

const { alwaysAtRoot, modals, preLogin, presentationModals, startUp, tabs } = screens;
const namesOf = (...lists: ScreenEntry[][]): string[] => lists.flat().map(({ name }) => name);

test.each([
  [Tabs.MORE, Tabs.NEWNAVMORE],
  [Tabs.NEWNAVMORE, Tabs.MORE],
])('every shortcut opens a registered screen with the tab %s', (settingsTab, absentTab) => {
  const stacks = Object.entries(tabs).flatMap(([tab, stack]) => (tab === absentTab ? [] : stack.screens));
  const registered = namesOf(startUp, alwaysAtRoot, preLogin, modals, presentationModals, stacks);
  const navigate = jest.spyOn(NavigationService, 'navigate').mockImplementation(() => {});

  const deadEnds = Object.entries(NavigationShortcuts).filter(([, shortcut]) => {
    navigate.mockClear();
    (shortcut as (params: object) => void)({ contact: { id: 'a' } });
    const [route, params] = navigate.mock.calls[0] as [string, { screen: string }];
    // A shortcut may name the settings tab that this run lacks; the present one then stands in for
    // it and must hold the same screen. Outside the tabs, the route itself must be registered.
    const tab = tabs[(route === absentTab ? settingsTab : route) as TabName];
    return !(tab ? namesOf(tab.screens).includes(params.screen) : registered.includes(route));
  });
  expect(deadEnds.map(([name]) => name)).toEqual([]);
});

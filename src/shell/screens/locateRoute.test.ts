/*
 * Checks which list of route names locateRoute returns for a target, given a hand-built snapshot
 * of the navigation state. The snapshots show either the loaded app, with its tabs and perhaps a
 * modal, or the start-up stack before loading. An expected list starts at the navigator that has
 * to act and ends at the target, and null means that no way leads there.
 */
import { connectScreens } from '../../navigation/appScreens';
import { locateRoute, type Level } from '../../navigation/locateRoute';
import { Modals, RouteNames, Tabs, TABS_SCREEN } from '../../navigation/routes';
import { screens } from './screens';

// The snapshots hold no screens for a tab that was never opened, so a way such as MORE to ABOUT
// can only be found through this registry.
connectScreens(screens);

const ROOT_APP = [RouteNames.ORVA_APP, RouteNames.PERMISSIONS, RouteNames.UNSUPPORTED_VERSION];
const MODAL_STACK = [TABS_SCREEN, Modals.EDIT_TASK, Modals.CONVERSATION, Modals.ACCOUNT_LIST];

/**
 * `routeNames` is what a navigator can show, `routes` what it has open. The last open route has
 * the focus: two routes give index 1.
 */
const level = (routeNames: string[], ...routes: Level['routes']): Level => ({
  routeNames,
  routes,
  index: routes.length - 1,
});

/** The loaded app with one tab open, and perhaps a modal over it. */
function loadedApp({
  tabs = [Tabs.CONTACTS, Tabs.TASKS, Tabs.MORE] as string[],
  modal,
}: { tabs?: string[]; modal?: string } = {}): Level {
  const contactStack = level([RouteNames.CONTACTS, RouteNames.CONTACT_RECORD], { name: RouteNames.CONTACTS });
  const tabRoutes = tabs.map((name) => ({ name, state: name === Tabs.CONTACTS ? contactStack : undefined }));
  // Built without `level`, because a tab navigator holds all its tabs as routes from the start.
  // `level` would put the focus on the last tab instead of the first.
  const tabNavigator = { routeNames: tabs, routes: tabRoutes, index: 0 };
  const over = modal ? [{ name: modal }] : [];
  return level(ROOT_APP, {
    name: RouteNames.ORVA_APP,
    state: level(MODAL_STACK, { name: TABS_SCREEN, state: tabNavigator }, ...over),
  });
}

const beforeLoading = level(
  [
    RouteNames.ORVA_BOOTSTRAP,
    RouteNames.ORVA_LOADING,
    RouteNames.ORVA_STANDALONE_AUTH,
    RouteNames.PERMISSIONS,
  ],
  { name: RouteNames.ORVA_BOOTSTRAP },
  { name: RouteNames.ORVA_LOADING },
);

test.each<[string, Level, string, string[] | null]>([
  ['a screen of the open stack', loadedApp(), RouteNames.CONTACT_RECORD, [RouteNames.CONTACT_RECORD]],
  ['a modal', loadedApp(), Modals.EDIT_TASK, [Modals.EDIT_TASK]],
  ['a screen of a tab that was never open', loadedApp(), RouteNames.ABOUT, [Tabs.MORE, RouteNames.ABOUT]],
  [
    'a tab screen from a modal, which closes',
    loadedApp({ modal: Modals.EDIT_TASK }),
    RouteNames.CONTACT_RECORD,
    [TABS_SCREEN, Tabs.CONTACTS, RouteNames.CONTACT_RECORD],
  ],
  [
    'the old settings tab with the new navigation',
    loadedApp({ tabs: [Tabs.CONTACTS, Tabs.NEWNAVMORE] }),
    Tabs.MORE,
    [Tabs.NEWNAVMORE],
  ],
  ['the new settings tab with the old navigation', loadedApp(), Tabs.NEWNAVMORE, [Tabs.MORE]],
  ['a tab that this account lacks', loadedApp(), Tabs.DIALER, null],
  [
    'a sign-up screen while loading',
    beforeLoading,
    RouteNames.WELCOME,
    [RouteNames.ORVA_STANDALONE_AUTH, RouteNames.WELCOME],
  ],
  ['a modal before the app is loaded', beforeLoading, Modals.EDIT_TASK, null],
  [
    'a modal that the stack before sign-in holds too',
    beforeLoading,
    Modals.ACCOUNT_LIST,
    [RouteNames.ORVA_STANDALONE_AUTH, Modals.ACCOUNT_LIST],
  ],
  ['a name that nothing holds', loadedApp(), RouteNames.TEST_LINK, null],
])('%s', (_name, root, target, way) => {
  expect(locateRoute(root, target)).toEqual(way);
});

import { CommonActions, StackActions, type NavigationAction } from '@react-navigation/native';
import { getAppState } from '../host/appState';
import { restartApp } from '../host/restart';
import { logError } from '../utils/logError';
import { isFocused, levelOf, locateRoute, type Level } from './locateRoute';
import type { ParamsOf } from './routeParams';
import { FIRST_SCREENS, isTab } from './routePaths';
import { RouteNames, Tabs, type RouteName } from './routes';
import { Performance } from './tracking/Performance';

export interface TopLevelNavigator {
  dispatch: (action: NavigationAction) => void;
  getRootState: () => Level | undefined;
  getCurrentRoute: () => { name: string } | undefined;
}

/** A tab's visit is timed under the name of its first screen. */
const timedNames: Record<string, string> = {
  [Tabs.APPOINTMENTS]: RouteNames.APPOINTMENTS,
  [Tabs.CONTACTS]: RouteNames.CONTACTS,
  [Tabs.DIALER]: RouteNames.DIALER,
  [Tabs.TASKS]: RouteNames.TASKS,
  [Tabs.COMMUNICATION]: RouteNames.COMMUNICATION,
  [Tabs.MORE]: RouteNames.MORE,
};

const isReadyRef: { current?: boolean } = {};
let topLevelNavigator: TopLevelNavigator | null = null;

function restartWithoutNavigator(): boolean {
  if (topLevelNavigator) return false;
  // A background process started by a push has no navigator and must not restart.
  if (getAppState() === 'background') return true;
  logError('RNav - Restarting bundle', 'Restarting bundle due to null navigator ref');
  restartApp();
  return true;
}

/** Actions are dropped until the container is ready; after that they run in the next frame, in order. */
function schedule(makeAction: (root: Level) => NavigationAction | null): void {
  const navigator = topLevelNavigator;
  if (!isReadyRef.current || !navigator) return;
  requestAnimationFrame(() => {
    const root = navigator.getRootState();
    const action = root && makeAction(root);
    if (action) navigator.dispatch(action);
  });
}

/** These hold a stack of their own, whose screens are their parameters. */
const holdsStack = (name: RouteName): boolean => isTab(name) || name === RouteNames.ORVA_STANDALONE_AUTH;

/** The parameters with which the first screen of a path leads on to its last one, the route, which gets those given. */
function leadTo(name: RouteName, [first, ...inner]: string[], params?: object): object | undefined {
  const own = params && holdsStack(name) ? { ...params, pop: true } : params;
  // The sign-in's stack starts with the screen that it is opened for.
  const initial = first === RouteNames.ORVA_STANDALONE_AUTH;
  // Without new parameters an open screen keeps the ones it has.
  const merge = !params;
  return inner.reduceRight<object | undefined>(
    (deeper, screen) => ({ screen, params: deeper, initial, pop: true, merge }),
    own,
  );
}

/** Leaves nothing beneath the screen, so that the back key leaves the app there. */
function showAlone({ key, routes }: Level, name: string, params?: object): NavigationAction {
  const route = { name, ...routes.find((open) => open.name === name), ...(params && { params }) };
  return { ...CommonActions.reset({ index: 0, routes: [route] }), target: key };
}

/** Navigates to the route. If it is already open, pops back to it. */
function navigateAction(root: Level, name: RouteName, params?: object): NavigationAction | null {
  const path = locateRoute(root, name);
  if (!path) {
    logError(`No navigator holds the route "${name}"`);
    return null;
  }
  // Navigating to the focused stack without parameters would clear the nested screen it was just given.
  if (!params && holdsStack(name) && isFocused(root, name)) return null;

  const [first] = path;
  const nested = leadTo(name, path, params);
  const level = levelOf(root, first);
  const isAlone = level?.routes.length === 1 && level.routes[0].name === first;
  if (level && !isAlone && FIRST_SCREENS.includes(first)) return showAlone(level, first, nested);
  return CommonActions.navigate(first, nested, { pop: true, merge: !params });
}

function analyzeRoutePerformance(name: string): void {
  Performance.markScreenStart(timedNames[name] ?? name);
}

function scheduleOrRestart(makeAction: () => NavigationAction): void {
  if (!restartWithoutNavigator()) schedule(makeAction);
}

const popToTop = (): void => scheduleOrRestart(() => StackActions.popToTop());

/** How everything outside the navigators moves between screens. */
export const NavigationService = {
  isReadyRef,

  setTopLevelNavigator: (navigator: TopLevelNavigator | null | undefined): void => {
    if (navigator) topLevelNavigator = navigator;
  },
  getTopLevelNavigator: (): TopLevelNavigator | null => topLevelNavigator,
  analyzeRoutePerformance,
  navigate: <N extends RouteName>(name: N, params?: ParamsOf<N>): void => {
    if (restartWithoutNavigator()) return;
    analyzeRoutePerformance(name);
    schedule((root) => navigateAction(root, name, params));
  },
  back: (): void => scheduleOrRestart(() => CommonActions.goBack()),
  popTo: (count: number): void => scheduleOrRestart(() => StackActions.pop(count)),
  popToTop,
  dismissModalStack: popToTop,
  /** Closes screens of the focused stack beneath the top one, so that the back key passes them by. */
  removeFromHistory: (names: RouteName[]): void =>
    schedule((root) => {
      const level = levelOf(root, names[0]);
      const routes = level?.routes.filter(
        ({ name }, index, { length }) => index === length - 1 || !names.some((removed) => removed === name),
      );
      if (!level || !routes || routes.length === level.routes.length) return null;
      return { ...CommonActions.reset({ index: routes.length - 1, routes }), target: level.key };
    }),
  replaceTop: <N extends RouteName>(name: N, params?: ParamsOf<N>): void =>
    schedule(() => StackActions.replace(name, params)),
};

import { globSync } from 'node:fs';
import { join } from 'node:path';
import { pathToFileURL } from 'node:url';
import { ROOT } from '../../scripts/build.ts';
import type { Service } from '../../service/index.ts';
import type { RecordOf, TableName } from '../../src/database/recordTypes.ts';
import { EditionName, FeatureFlags } from '../../src/flags/featureFlags.ts';
import type { AppScreens } from '../../src/navigation/appScreens.ts';
import type { Level } from '../../src/navigation/locateRoute.ts';
import type { ParamsOf } from '../../src/navigation/routeParams.ts';
import { RouteNames, TABS_SCREEN, type RouteName } from '../../src/navigation/routes.ts';

// What the walks through all routes share: phone/routes.test.ts on Android, e2e/routes.test.ts in the browser.

export type RowOf<Table extends TableName> = RecordOf<Table>['_raw'];

/** What a table of parameters may ask of the app, wherever that runs. */
export interface RunningApp {
  readonly service: Service;
  dispatch(action: { type: string; [field: string]: unknown }): Promise<unknown>;
  /** Waits until the app's database holds such a row. */
  row<Table extends TableName>(
    table: Table,
    isWanted?: (row: RowOf<Table>) => unknown,
  ): Promise<RowOf<Table>>;
  /** The address of a photo that the app can read. */
  addPhoto(): string;
}

/** For a screen that only a flow can reach, or that leaves at once. The capability's own test opens it. */
export const OWN_TEST = 'opened by its own test';

/** The parameters with which the walks open a screen. A function may also prepare the app. */
export type RouteParams = {
  [Name in RouteName]?: typeof OWN_TEST | ((app: RunningApp) => ParamsOf<Name> | Promise<ParamsOf<Name>>);
};

/** Gathers `routeParams` from every `phone/<capability>.params.ts`. */
export async function collectRouteParams(): Promise<RouteParams> {
  const files = globSync(join(ROOT, 'phone', '*.params.ts'));
  const modules = await Promise.all(
    files.map((file) => import(pathToFileURL(file).href) as Promise<{ routeParams: RouteParams }>),
  );
  return Object.assign({}, ...modules.map(({ routeParams }) => routeParams)) as RouteParams;
}

export interface Setup {
  /** Null stays signed out. */
  account?: null;
  flags?: string[];
  edition?: string;
  /** Opens only the first screen of each tab. */
  tabsOnly?: boolean;
}

/** Between them these have every stack. */
export const SETUPS: Record<string, Setup> = {
  'the old navigation': {},
  'the new navigation with every flag on': { flags: Object.values(FeatureFlags) },
  'the tabs of the mobile edition': { edition: EditionName.MobileOnly, tabsOnly: true },
  'the sign-in': { account: null },
};

/** The route names in each stack; a tab's stack has the name of the tab. */
export type Stacks = Record<string, RouteName[]>;

/** Also runs inside the browser's page, so it uses nothing from this module. */
export function listStacks({ tabs, alwaysAtRoot, modals, presentationModals, preLogin }: AppScreens): Stacks {
  const stacks = [
    ...Object.entries(tabs).map(([tab, { screens }]) => [tab, screens] as const),
    ...Object.entries({ overTabs: [...modals, ...presentationModals, ...alwaysAtRoot], preLogin }),
  ];
  return Object.fromEntries(stacks.map(([stack, screens]) => [stack, screens.map(({ name }) => name)]));
}

const wanted = new RegExp(process.env.ORVA_ROUTES ?? '');
const distinctWanted = (names: RouteName[]) => [...new Set(names)].filter((name) => wanted.test(name));

const levelOf = (level: Level | undefined, name: string) =>
  level?.routes.find((route) => route.name === name)?.state;

export const allRoutes = (stacks: Stacks): RouteName[] => distinctWanted(Object.values(stacks).flat());

/** The routes that the set-up opens, given the app's navigation state. */
export function routesToOpen(stacks: Stacks, root: Level, { tabsOnly }: Setup): RouteName[] {
  const tabs = levelOf(levelOf(root, RouteNames.ORVA_APP), TABS_SCREEN)?.routeNames;
  if (!tabs) return distinctWanted(stacks.preLogin);
  if (tabsOnly) return distinctWanted(tabs.map((tab) => stacks[tab][0]));
  return distinctWanted([...tabs.flatMap((tab) => stacks[tab]), ...stacks.overTabs]);
}

import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { NavigationState } from '@react-navigation/native';
import type * as AppScreens from '../src/navigation/appScreens.ts';
import type { Level } from '../src/navigation/locateRoute.ts';
import { RouteNames, TABS_SCREEN, type RouteName, type TabName } from '../src/navigation/routes.ts';
import type { Phone } from './harness/Phone.ts';
import { phoneTest, type PhoneOptions } from './harness/phoneTest.ts';
import { collectRouteParams, OWN_TEST } from './harness/routeParams.ts';
const routeParams = await collectRouteParams();
const wanted = new RegExp(process.env.ORVA_ROUTES ?? '');

/** Between them these accounts have every tab. */
const SETUPS: Record<string, PhoneOptions> = {
  'the sample account': {},
  'an account with the new navigation and pipelines': {
    flags: ['omob.8809.new.bottom.nav', 'omob.8772.pipeline.webview'],
  },
  'an account of the mobile edition': { edition: 'Orva Mobile Edition' },
  'the sign-in': { account: null },
};

const registered = new Set<RouteName>();
const visited = new Set<RouteName>();

const rootState = (phone: Phone) => phone.navigation.getTopLevelNavigator()?.getRootState() as Level;
const levelOf = (level: Level | undefined, name: string) =>
  level?.routes.find((route) => route.name === name)?.state;

/** The screens that can be opened in the app's present state. */
function availableRoutes(phone: Phone): RouteName[] {
  const { tabs, modals, presentationModals, preLogin } = phone
    .load<typeof AppScreens>('src/navigation/appScreens.ts')
    .getScreens();
  const overTabs = [...modals, ...presentationModals];
  for (const { name } of [...Object.values(tabs).flatMap(({ screens }) => screens), ...overTabs, ...preLogin])
    registered.add(name);

  const tabNames = levelOf(levelOf(rootState(phone), RouteNames.ORVA_APP), TABS_SCREEN)?.routeNames;
  const entries = tabNames
    ? [...tabNames.flatMap((tab) => tabs[tab as TabName].screens), ...overTabs]
    : preLogin;
  return entries.map(({ name }) => name);
}

async function visit(phone: Phone, name: RouteName): Promise<void> {
  const getParams = routeParams[name];
  if (getParams === OWN_TEST) return;
  const start = rootState(phone) as NavigationState;
  await phone.open(name, await getParams?.(phone));
  phone.navigation.getTopLevelNavigator()?.dispatch({ type: 'RESET', payload: start, target: start.key });
  await phone.idle();
}

for (const [setup, options] of Object.entries(SETUPS)) {
  phoneTest(`every screen of ${setup} opens and closes`, options, async (phone) => {
    const firstScreen = options.account === null ? 'log-in-button' : 'testid-tasks-tab-id';
    await phone.find(firstScreen);
    const failures: string[] = [];
    for (const name of availableRoutes(phone)) {
      if (visited.has(name) || !wanted.test(name)) continue;
      visited.add(name);
      try {
        await visit(phone, name);
      } catch (error) {
        failures.push(`${name}: ${(error as Error).message}`);
        phone.start();
        await phone.until(
          'the restart',
          () => phone.findAll(firstScreen).length > 0 || phone.route === RouteNames.SIGNING,
        );
      }
    }
    assert.ok(failures.length === 0, failures.join('\n\n'));
  });
}

test('the walk has left out no screen', (context) => {
  context.diagnostic(`${visited.size} screens`);
  assert.deepEqual(
    [...registered].filter((name) => wanted.test(name) && !visited.has(name)),
    [],
  );
});

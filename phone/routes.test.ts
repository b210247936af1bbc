/*
 * Walks through the app's screens once per setup, opening each route with its collected parameters
 * and then restoring the earlier navigation state. The walks share `visited` and `stacks`, which
 * the last test compares, so that test must run after them.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { NavigationState } from '@react-navigation/native';
import type * as AppScreens from '../src/navigation/appScreens.ts';
import type { Level } from '../src/navigation/locateRoute.ts';
import { RouteNames, type RouteName } from '../src/navigation/routes.ts';
import type { Phone } from './harness/Phone.ts';
import { phoneTest } from './harness/phoneTest.ts';
import {
  allRoutes,
  collectRouteParams,
  listStacks,
  OWN_TEST,
  routesToOpen,
  SETUPS,
  type Stacks,
} from './harness/routeWalk.ts';

const routeParams = await collectRouteParams();

/**
 * Overwritten by each walk; the last test sees what the final one left.
 */
let stacks: Stacks = {};
const visited = new Set<RouteName>();

const rootState = (phone: Phone) => phone.navigation.getTopLevelNavigator()?.getRootState() as Level;

async function visit(phone: Phone, name: RouteName): Promise<void> {
  const getParams = routeParams[name];
  if (getParams === OWN_TEST) return;
  const start = rootState(phone) as NavigationState;
  await phone.open(name, await getParams?.(phone));
  // Puts back the state saved before opening, so that the next route does not start on top of this
  // one.
  phone.navigation.getTopLevelNavigator()?.dispatch({ type: 'RESET', payload: start, target: start.key });
  // The e-mail composer asks before it closes.
  phone.device.dialogs.pressAlertButton('Cancel and Delete');
  await phone.idle();
}

for (const [title, setup] of Object.entries(SETUPS)) {
  phoneTest(`every screen of ${title} opens and closes`, setup, async (phone) => {
    const firstScreen = setup.account === null ? 'log-in-button' : 'testid-tasks-tab-id';
    await phone.find(firstScreen);
    stacks = listStacks(phone.load<typeof AppScreens>('src/navigation/appScreens.ts').getScreens());
    const failures: string[] = [];
    for (const name of routesToOpen(stacks, rootState(phone), setup)) {
      // Added before the visit, so a route that fails or has its own test still counts as covered.
      visited.add(name);
      try {
        await visit(phone, name);
      } catch (error) {
        // One broken screen must not end the walk: its message is kept for the final assertion,
        // and the app restarts from a known screen.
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
    allRoutes(stacks).filter((name) => !visited.has(name)),
    [],
  );
});

import type { NavigationState } from '@react-navigation/native';
import type { Page, Request } from 'playwright-core';
import {
  listStacks,
  routesToOpen,
  type RowOf,
  type RunningApp,
  type Setup,
} from '../phone/harness/routeWalk.ts';
import type { TableName } from '../src/database/recordTypes.ts';
import type { AppScreens } from '../src/navigation/appScreens.ts';
import type { TopLevelNavigator } from '../src/navigation/NavigationService.ts';
import type { RouteName } from '../src/navigation/routes.ts';
import type { Session } from './harness.ts';
import { dispatch, drive, readRows, until, untilStill } from './steps.ts';

type Host = { orvaHost: { navigation: { getScreens(): AppScreens; getNavigator(): TopLevelNavigator } } };

const LIMIT_MS = 60_000;
/** Long enough for a screen to send the request that it sends on opening. */
const QUIET_MS = 100;

export const appOf = ({ page, service }: Session): RunningApp => ({
  service,
  dispatch: (action) => dispatch(page, action),
  row: <Table extends TableName>(table: Table, isWanted: (row: RowOf<Table>) => unknown = () => true) =>
    until(`A row in ${table}`, async () => ((await readRows(page, table)) as RowOf<Table>[]).find(isWanted)),
  addPhoto: () => `${service.url}/media/business-card.jpg`,
});

/** Whether nothing is added or removed for a moment, and no spinner or skeleton shows. Transitions may go on. */
const staysLoaded = (page: Page): Promise<boolean> =>
  page.evaluate(async (quietMs) => {
    let hasChanged = false;
    const observer = new MutationObserver(() => (hasChanged = true));
    observer.observe(document, { childList: true, subtree: true });
    await new Promise((resolve) => setTimeout(resolve, quietMs));
    observer.disconnect();
    const isLoading = [
      ...document.querySelectorAll('[aria-busy=true], [role=progressbar]:not([aria-valuenow]) svg'),
    ].some(
      (sign) => sign.checkVisibility({ visibilityProperty: true }) && !sign.closest('[aria-hidden=true]'),
    );
    return !hasChanged && !isLoading;
  }, QUIET_MS);

/** Opens one route after the other, each from the navigation state that the app has now. */
export async function startWalk({ page }: Session, setup: Setup) {
  const pending = new Set<Request>();
  page.on('request', (request) => request.url().endsWith('/graphql') && pending.add(request));
  page.on('requestfinished', (request) => pending.delete(request));
  page.on('requestfailed', (request) => pending.delete(request));

  await untilStill(page);
  const navigation = await page.evaluateHandle(() => (globalThis as unknown as Host).orvaHost.navigation);
  const screens = await navigation.evaluateHandle(({ getScreens }) => getScreens());
  // The state stays in the page, because its parameters hold functions.
  const start = await navigation.evaluateHandle(({ getNavigator }) => getNavigator().getRootState()!);
  const stacks = await screens.evaluate(listStacks);

  const getFocusedRoutes = () =>
    navigation.evaluate(({ getNavigator }) => {
      const names: string[] = [];
      for (let level = getNavigator().getRootState(); level;) {
        const { name, state } = level.routes[level.index ?? level.routes.length - 1];
        names.push(name);
        level = state;
      }
      return names;
    });

  return {
    stacks,
    routes: routesToOpen(stacks, await start.jsonValue(), setup),

    async open(name: RouteName, params?: object): Promise<void> {
      await drive(page, 'navigation', 'navigate', name, params);
      // The navigation happens in the next frame.
      await page.evaluate(() => new Promise(requestAnimationFrame));
      await until(`The route ${name}`, async () => (await getFocusedRoutes()).includes(name), LIMIT_MS);
    },

    /** Waits until the screen has rendered the responses to its requests. */
    async untilLoaded(): Promise<void> {
      const isLoaded = async () => {
        if (pending.size > 0) return false;
        // The database works in order, so this returns after the screen's own queries.
        await readRows(page, 'Users');
        return (await staysLoaded(page)) && pending.size === 0;
      };
      await until('The end of loading', isLoaded, LIMIT_MS);
    },

    async reset(): Promise<void> {
      await navigation.evaluate(async ({ getNavigator }, state) => {
        getNavigator().dispatch({ type: 'RESET', payload: state, target: (state as NavigationState).key });
        await new Promise(requestAnimationFrame);
      }, start);
      // The e-mail composer asks before it closes. Its last button discards.
      const discard = page.getByRole('alertdialog').getByRole('button').last();
      if (await discard.isVisible()) await discard.click();
    },
  };
}

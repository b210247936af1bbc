import { globSync } from 'node:fs';
import { join } from 'node:path';
import { pathToFileURL } from 'node:url';
import { ROOT } from '../../scripts/build.ts';
import type { ParamsOf } from '../../src/navigation/routeParams.ts';
import type { RouteName } from '../../src/navigation/routes.ts';
import type { Phone } from './Phone.ts';

/** For a screen that only a flow can reach, or that leaves at once. The capability's own test opens it. */
export const OWN_TEST = 'opened by its own test';

/** The parameters with which the walk through all routes opens a screen. A function may also prepare the app. */
export type RouteParams = {
  [Name in RouteName]?: typeof OWN_TEST | ((phone: Phone) => ParamsOf<Name> | Promise<ParamsOf<Name>>);
};

/** Gathers `routeParams` from every `phone/<capability>.params.ts`. */
export async function collectRouteParams(): Promise<RouteParams> {
  const files = globSync(join(ROOT, 'phone', '*.params.ts'));
  const modules = await Promise.all(
    files.map((file) => import(pathToFileURL(file).href) as Promise<{ routeParams: RouteParams }>),
  );
  return Object.assign({}, ...modules.map(({ routeParams }) => routeParams)) as RouteParams;
}

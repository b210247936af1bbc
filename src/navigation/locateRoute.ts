import { pathsTo } from './routePaths';

/** The relevant part of a navigator's state. A navigator that never mounted has none. */
export interface Level {
  key?: string;
  index?: number;
  routeNames?: string[];
  routes: { name: string; params?: object; state?: Level }[];
}

const focusedRoute = (level: Level) => level.routes[level.index ?? level.routes.length - 1];

function focusedLevels(root: Level): Level[] {
  const levels: Level[] = [];
  for (let level: Level | undefined = root; level; level = focusedRoute(level)?.state) levels.push(level);
  return levels;
}

/** The focused navigator that has the route. */
export const levelOf = (root: Level, name: string): Level | undefined =>
  focusedLevels(root).find(({ routeNames }) => routeNames?.includes(name));

/** Whether a route is focused or contains the focused route. */
export const isFocused = (root: Level, name: string): boolean =>
  focusedLevels(root).some((level) => focusedRoute(level).name === name);

/** A navigator that never mounted has no route names, so they come from the screen table. */
function exists(root: Level, path: string[], isListed: boolean): boolean {
  let level: Level | undefined = root;
  for (const name of path) {
    if (!level) return isListed;
    if (!level.routeNames?.includes(name)) return false;
    level = level.routes.find((route) => route.name === name)?.state;
  }
  return true;
}

/**
 * The path to a route: just its name if a focused navigator has it, otherwise the names from the nearest focused
 * navigator down to it. Null if no navigator has it.
 */
export function locateRoute(root: Level, name: string): string[] | null {
  const reachable = new Set(focusedLevels(root).flatMap((level) => level.routeNames ?? []));
  if (reachable.has(name)) return [name];
  const paths = pathsTo(name);
  // Fall back to the modal stack, whose route names are known once it mounts.
  const path = paths.find((candidate, index) => exists(root, candidate, index < paths.length - 1));
  return path ? path.slice(path.findLastIndex((step) => reachable.has(step))) : null;
}

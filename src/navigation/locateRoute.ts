import { homesOf } from './routeHomes';

/** What a navigator's state tells about where it stands; a container that was never shown has none. */
export interface Level {
  index?: number;
  routeNames?: string[];
  routes: { name: string; state?: Level }[];
}

const focusedRoute = (level: Level) => level.routes[level.index ?? level.routes.length - 1];

function focusedLevels(root: Level): Level[] {
  const levels: Level[] = [];
  for (let level: Level | undefined = root; level; level = focusedRoute(level)?.state) levels.push(level);
  return levels;
}

/** Whether a target is what the user sees, or holds it. */
export const isFocused = (root: Level, name: string): boolean =>
  focusedLevels(root).some((level) => focusedRoute(level).name === name);

/** A container that was never shown tells no names; it is taken to hold the screens that the table gives it. */
function isThere(root: Level, way: string[], isListed: boolean): boolean {
  let level: Level | undefined = root;
  for (const name of way) {
    if (!level) return isListed;
    if (!level.routeNames?.includes(name)) return false;
    level = level.routes.find((route) => route.name === name)?.state;
  }
  return true;
}

/**
 * The way to a target: its name alone when the focused screen's navigators hold it, else the names from
 * the nearest of them down to it; null when no navigator holds it.
 */
export function locateRoute(root: Level, name: string): string[] | null {
  const reachable = new Set(focusedLevels(root).flatMap((level) => level.routeNames ?? []));
  if (reachable.has(name)) return [name];
  const homes = homesOf(name);
  // The last home is the modal stack: it tells its names as soon as it is there.
  const way = homes.find((home, position) => isThere(root, home, position < homes.length - 1));
  return way ? way.slice(way.findLastIndex((step) => reachable.has(step))) : null;
}

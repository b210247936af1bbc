/*
 * Opens the app's routes one after the other, for each setup on each kind of phone, and gathers
 * the faults of a whole walk into one failure message. A session is first brought to its account,
 * edition and language; then each route is opened, awaited, examined and reset. The walks share
 * the record of visited routes, which the last test compares with the full list, so its result
 * depends on the walks before it.
 */
import assert from 'node:assert/strict';
import { describe, test } from 'node:test';
import type { Page } from 'playwright-core';
import {
  allRoutes,
  collectRouteParams,
  OWN_TEST,
  SETUPS,
  type Setup,
  type Stacks,
} from '../phone/harness/routeWalk.ts';
import { concurrency } from '../scripts/chromium.ts';
import type { RouteName } from '../src/navigation/routes.ts';
import { bakeryOf, open, type Session } from './harness.ts';
import { appOf, startWalk } from './routeWalk.ts';
import { findScreenFaults } from './screenFaults.ts';
import { enterApp, setLanguage, untilStill } from './steps.ts';

/** Phones on which the longest texts have to fit: French ones, on a small screen or with the system's large type. */
const PHONES = {
  'at 320': { width: 320, textSize: 1 },
  'with large type': { width: 360, textSize: 1.3 },
};

/**
 * An entry can be a function that gets the parameters from the running app, the OWN_TEST mark, or
 * absent for a route that is opened without parameters.
 */
const routeParams = await collectRouteParams();

let stacks: Stacks = {};
/**
 * Shared by all walks: a route counts as soon as one setup has listed it.
 */
const visited = new Set<RouteName>();

async function enter({ page, service }: Session, { account, edition }: Setup): Promise<void> {
  // Set before the app is entered, so that the account already has this edition when the app asks
  // for it.
  if (edition) bakeryOf(service).details.accountConfig!.editionName = edition;
  if (account !== null) await enterApp(page);
  await setLanguage(page, 'fr-FR');
  // Neither sign of readiness depends on a text, since the language has just changed.
  await (account === null ? page.getByTestId('log-in-button') : page.getByRole('tab').first()).waitFor();
}

/** A part that is sliding in crosses the window's side, so a fault counts only if it lasts. */
async function lastingFaults(page: Page): Promise<string[]> {
  // A fault's description holds its position, so a moving part gives a new string at each look.
  // Findings A, then B, call for a third look; A, then A and C, end the loop and return both. An
  // empty look ends it too.
  let earlier: string[] = [];
  let faults = await findScreenFaults(page);
  while (faults.length > 0 && !faults.some((fault) => earlier.includes(fault))) {
    await untilStill(page);
    [earlier, faults] = [faults, await findScreenFaults(page)];
  }
  return faults;
}

async function walkThrough(session: Session, setup: Setup): Promise<string[]> {
  const walk = await startWalk(session, setup);
  stacks = walk.stacks;
  const failures: string[] = [];
  for (const name of walk.routes) {
    // Marked before the skip below, so a route with its own test isn't reported as left out.
    visited.add(name);
    const getParams = routeParams[name];
    if (getParams === OWN_TEST) continue;
    const faults: string[] = [];
    try {
      await walk.open(name, await getParams?.(appOf(session)));
      await walk.untilLoaded();
      faults.push(...(await lastingFaults(session.page)));
    } catch (error) {
      // A route that fails to open becomes a fault of its own, and the walk goes on.
      faults.push((error as Error).message);
    }
    failures.push(...[...faults, ...session.pageErrors].map((fault) => `${name}: ${fault}`));
    // An uncaught error can unmount the app, and every later route would only time out.
    if (session.pageErrors.length > 0) break;
    await walk.reset();
  }
  return failures;
}

describe('every screen opens, fits a small phone and names its controls', { concurrency }, () => {
  for (const [phone, { width, textSize }] of Object.entries(PHONES))
    for (const [title, setup] of Object.entries(SETUPS)) {
      test(`${title}, ${phone}`, async (context) => {
        const window = { viewport: { width, height: 640 }, deviceScaleFactor: 1 };
        const session = await open({ flags: setup.flags, size: 30, context: window, textSize });
        // Registered at once, so the session is closed even when entering or walking throws.
        context.after(session.close);
        await enter(session, setup);
        const failures = await walkThrough(session, setup);
        assert.ok(failures.length === 0, failures.join('\n'));
      });
    }
});

test('the walk has left out no screen', (context) => {
  context.diagnostic(`${visited.size} screens`);
  // Comparing with an empty list makes the failure show the names of the missing routes.
  assert.deepEqual(
    allRoutes(stacks).filter((name) => !visited.has(name)),
    [],
  );
});

/*
 * Checks the behaviour of the app as a whole: its tabs, restarts, signing out, the back key,
 * background timers and the loading of its modules. The tests act through a `Phone` and wait for
 * what it shows. Some call `phone.start` midway to see what holds in a new process.
 */
import assert from 'node:assert/strict';
import { RouteNames } from '../src/navigation/routes.ts';
import { bundle } from './harness/AppProcess.ts';
import type { Phone } from './harness/Phone.ts';
import { phoneTest } from './harness/phoneTest.ts';

async function timerFires(phone: Phone): Promise<void> {
  let hasFired = false;
  // Uses the app's own `setTimeout`, not Node's, since the app's timers are what is being tested.
  phone.globals.setTimeout(() => (hasFired = true), 10);
  await phone.until('the timer to fire', () => hasFired);
}

phoneTest('the tabs open, a warm start needs no service, and signing out lasts', async (phone) => {
  await phone.tap('testid-tasks-tab-id');
  await phone.find('Email the tasting menu');
  await phone.tap('contacts bottom tab');
  await phone.find(/^Adele /);

  // Set before the start, so the tasks tab must appear while the service is failing. It is cleared
  // before the contacts are opened.
  phone.service.control.fail({ delayMs: 1000 });
  phone.start();
  await phone.find('testid-tasks-tab-id');
  phone.service.control.clear();
  await phone.tap('contacts bottom tab');
  await phone.find(/^Adele /);

  await phone.tap('testid-more-tab-id');
  await phone.tap('Sign out');
  await phone.find('log-in-button');
  // Lets the sign-out finish, or the new process could start from a half-completed one.
  await phone.idle();
  phone.start();
  await phone.until(
    'the sign-in',
    () => phone.route === RouteNames.WELCOME || phone.route === RouteNames.SIGNING,
  );
});

phoneTest('the back key closes a sheet and leaves the screen behind it', async (phone) => {
  await phone.tap('testid-tasks-tab-id');
  await phone.reach(RouteNames.TASKS);
  await phone.tap('Fab');
  await phone.find('Add a task');
  await phone.pressBack();
  await phone.gone('Add a task');
  assert.equal(phone.route, RouteNames.TASKS);
});

phoneTest(
  'timers run in the background, also in a process that starts there',
  { account: null },
  async (phone) => {
    await phone.find('log-in-button');
    phone.device.lifecycle.setState('background');
    await timerFires(phone);

    // The state is set in the callback given to `start`, so that this process begins in the
    // background instead of moving there.
    phone.start(({ lifecycle }) => lifecycle.setState('background'));
    await timerFires(phone);
  },
);

phoneTest('every module of the app loads', { account: null }, async (phone) => {
  await phone.find('log-in-button');
  const paths = Object.keys(bundle.moduleIds).filter((path) => path.startsWith('src/'));
  // Guards the loop below: with an empty or wrongly keyed table it would load nothing and still
  // pass.
  assert.ok(paths.includes('src/shell/Orva.tsx'));
  paths.forEach((path) => phone.load(path));
});

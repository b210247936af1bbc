/*
 * Checks that a push handled without a screen renews the access token once, and that a normal
 * start afterwards still reaches the tasks tab.
 */
import assert from 'node:assert/strict';
import { setTimeout as sleep } from 'node:timers/promises';
import { phoneTest } from './harness/phoneTest.ts';

/** Android ends the script engine of a process without a screen this long after its last task. */
const ENGINE_LIFE_MS = 2000;

phoneTest('a push that starts the process leaves a session that lasts', async (phone) => {
  const renewals = () => phone.service.control.requests.filter(({ path }) => path === '/access-token').length;
  const finishedTasks = () => phone.calls('ExpoTaskManager.notifyTaskFinishedAsync').length;
  // Forgets earlier requests, so that the counts start at zero.
  phone.service.control.clear();
  phone.start(({ lifecycle }) => lifecycle.setState('background'));
  await sleep(ENGINE_LIFE_MS);
  assert.equal(renewals(), 0, 'nothing needed a token');

  // The renewal takes 2 * 2000 = 4000 ms, longer than the engine lives after its last task. The
  // task therefore has to stay open until the token has arrived.
  phone.service.control.fail({ path: '/access-token', delayMs: 2 * ENGINE_LIFE_MS, times: 1 });
  const sms = JSON.stringify({ contact_number: '+15035550110' });
  phone.device.notifications.receivePush({ data: { type: 'smsMessage', sms } });
  await phone.until('the end of the task', finishedTasks);
  assert.equal(renewals(), 1);
  await sleep(ENGINE_LIFE_MS);

  phone.start();
  await phone.find('testid-tasks-tab-id');
});

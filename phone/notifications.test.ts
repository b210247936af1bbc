/*
 * Checks that triggers from outside the app lead to the right screen: a pressed notification and
 * an opened link. The running app gets them directly, while a cold start gets them through the
 * callback of `phone.start`.
 */
import assert from 'node:assert/strict';
import { Modals, RouteNames } from '../src/navigation/routes.ts';
import { phoneTest } from './harness/phoneTest.ts';

phoneTest(
  'a push is shown while the app is open, and its press starts the closed app on the record',
  async (phone) => {
    // The contact travels as JSON text inside the push data, not as an object.
    const contact = JSON.stringify({ id: 1003, givenName: 'Nora' });
    phone.device.notifications.receivePush({
      data: { type: 'leadCaptured', contact },
      notification: { title: 'New lead', body: 'Nora' },
    });
    const notification = await phone.until('the notification', () => phone.device.notifications.shown[0]);
    phone.start(({ notifications }) => notifications.press(notification));
    await phone.reach(RouteNames.CONTACT_RECORD);
  },
);

phoneTest('a link opens its screen in the running app and, once, at a cold start', async (phone) => {
  phone.device.lifecycle.openLink('vantorel://tasks/new');
  await phone.reach(Modals.EDIT_TASK);
  phone.start(({ lifecycle }) => lifecycle.launchWithLink('orva://more/notifications'));
  await phone.reach(RouteNames.NOTIFICATION_PREFERENCES);
  // The start must have used up the launch link.
  assert.equal(phone.device.lifecycle.launchLink, null);
});

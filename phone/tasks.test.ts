/*
 * Follows a task from typing to the service, and checks what links, the back key and a sign-out do
 * to the screens beneath. The tests drive the app by its labels and wait for each route before the
 * next step.
 */
import { Modals, RouteNames } from '../src/navigation/routes.ts';
import { phoneTest } from './harness/phoneTest.ts';

phoneTest('a task is added and reaches the service', async (phone) => {
  // Looks in the service's own state, not the app's, and gives undefined until the task arrives,
  // which keeps `until` waiting.
  const atService = (title: string) =>
    [...phone.service.state.accounts.get('harborbakery')!.tasks.values()].find(
      (task) => task.title === title,
    );

  await phone.tap('testid-tasks-tab-id');
  await phone.find('Email the tasting menu');
  await phone.tap('Fab');
  await phone.tap('Add a task');
  await phone.reach(Modals.EDIT_TASK);
  await phone.type('Task', 'Buy flour');
  await phone.tap('Save');
  await phone.reach(RouteNames.TASKS);
  await phone.until('the task to reach the service', () => atService('Buy flour'));
});

phoneTest(
  'a link asks before it discards a typed task; the back key and a sign-out do not',
  async (phone) => {
    const typeTask = async () => {
      await phone.open(Modals.EDIT_TASK, {});
      await phone.type('Task', 'Buy flour');
    };
    await typeTask();
    // The order matters: "Go back" keeps the editor and its text, so the second link finds the
    // same unsaved task to discard.
    for (const [answer, route] of [
      ['Go back', Modals.EDIT_TASK],
      ['Leave and discard', RouteNames.CONTACT_RECORD],
    ]) {
      phone.device.lifecycle.openLink('orva://contacts/1001');
      await phone.tap(answer);
      await phone.reach(route);
    }
    // The draft is gone after the discard, and again after the back key, so each case types its
    // own.
    await typeTask();
    await phone.pressBack();
    await phone.reach(RouteNames.CONTACT_RECORD);
    await typeTask();
    await phone.dispatch({ type: 'SESSION_LOGOUT' });
    await phone.find('log-in-button');
  },
);

// The link opens a contact over the tasks tab, so the list of contacts appears on the way back
// although the user never visited it.
phoneTest('going back from a contact leads through the list of contacts to the tab before', async (phone) => {
  await phone.tap('testid-tasks-tab-id');
  await phone.reach(RouteNames.TASKS);
  phone.device.lifecycle.openLink('orva://contacts/1001');
  await phone.reach(RouteNames.CONTACT_RECORD);
  await phone.pressBack();
  await phone.reach(RouteNames.CONTACTS);
  await phone.pressBack();
  await phone.reach(RouteNames.TASKS);
});

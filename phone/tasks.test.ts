import { Modals, RouteNames } from '../src/navigation/routes.ts';
import { phoneTest } from './harness/phoneTest.ts';

phoneTest('a task is added and reaches the service', async (phone) => {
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

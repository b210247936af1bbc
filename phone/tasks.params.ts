import type { Task } from '../src/database/models/Task.ts';
import { Modals, RouteNames } from '../src/navigation/routes.ts';
import type { Phone } from './harness/Phone.ts';
import type { RouteParams } from './harness/routeParams.ts';

const taskOfContact = (phone: Phone) => phone.record<Task>('Tasks', ({ contactId }) => contactId);

export const routeParams: RouteParams = {
  [RouteNames.CONTACT_TASKS]: async (phone) => ({ contactId: (await taskOfContact(phone)).contactId }),
  [Modals.EDIT_TASK]: async (phone) => ({ id: (await taskOfContact(phone)).id }),
};

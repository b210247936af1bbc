/*
 * Supplies parameters for the task routes. Both start from a task that has a contact, which makes
 * the non-null assertion below hold.
 */
import { Modals, RouteNames } from '../src/navigation/routes.ts';
import type { RouteParams, RunningApp } from './harness/routeWalk.ts';

const taskOfContact = (app: RunningApp) => app.row('Tasks', ({ contact }) => contact);

export const routeParams: RouteParams = {
  [RouteNames.CONTACT_TASKS]: async (app) => ({ contactId: (await taskOfContact(app)).contact! }),
  [Modals.EDIT_TASK]: async (app) => ({ id: (await taskOfContact(app)).id }),
};

/*
 * Gives five contact routes the same parameter, `kid`: the id of a contact record whose cached
 * company name is not empty, looked up when asked for.
 */
import { Modals, RouteNames } from '../src/navigation/routes.ts';
import type { RouteParams, RunningApp } from './harness/routeWalk.ts';

const ofContact = async (app: RunningApp) => ({
  kid: (await app.row('Contacts', ({ cache_companyName }) => cache_companyName)).id,
});

export const routeParams: RouteParams = {
  [RouteNames.CONTACT_RECORD]: ofContact,
  [RouteNames.CONTACT_DETAILS]: ofContact,
  [Modals.EDIT_CONTACT_DETAILS]: ofContact,
  [RouteNames.ADD_CONTACT_DONE]: ofContact,
  [RouteNames.SNAP_ADD_CONTACT_DONE]: ofContact,
};

/*
 * Supplies parameters for the routes about tags, taken from the running app's rows. The contact is
 * one with cached tags, so its screen has something to show.
 */
import { Modals, RouteNames } from '../src/navigation/routes.ts';
import type { RouteParams } from './harness/routeWalk.ts';

export const routeParams: RouteParams = {
  [RouteNames.CONTACT_TAGS]: async (app) => {
    const { id, givenName } = await app.row('Contacts', ({ cache_tags }) => cache_tags);
    return { contactId: id, givenName };
  },
  [Modals.TAGS_DETAIL]: async (app) => ({ tagId: (await app.row('Tags')).id }),
  [RouteNames.SHOW_SNAP_CONTACT]: async (app) => ({ cropUri: app.addPhoto() }),
};

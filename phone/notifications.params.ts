/*
 * Gives two routes their parameters: a fixed sound name, and a stored contact's id turned into a
 * string.
 */
import { RouteNames } from '../src/navigation/routes.ts';
import type { RouteParams } from './harness/routeWalk.ts';

export const routeParams: RouteParams = {
  [RouteNames.NOTIFICATION_SOUNDS]: async () => ({ sound: 'complete' }),
  [RouteNames.CAMPAIGN_WEB_VIEW]: async (app) => ({
    contactId: String((await app.row('Contacts', ({ contactId }) => contactId)).contactId),
  }),
};

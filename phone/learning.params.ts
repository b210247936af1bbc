/*
 * Supplies constant parameters for two screens of the route walk, without preparing anything in
 * the app.
 */
import { Modals, RouteNames } from '../src/navigation/routes.ts';
import type { RouteParams } from './harness/routeWalk.ts';

export const routeParams: RouteParams = {
  [Modals.LEARN_BASICS_CARD_MODAL]: async () => ({ id: 'shareNumber', trackSource: 'Contacts' }),
  [RouteNames.APP_PREVIEW_CALLING]: async () => ({ index: 6 }),
};

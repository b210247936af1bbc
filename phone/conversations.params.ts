/*
 * Builds the parameters of the conversation routes from rows of the Timelines table, found at the
 * time of the call: one with starred messages or one with a name.
 */
import { Modals, RouteNames } from '../src/navigation/routes.ts';
import type { RouteParams, RunningApp } from './harness/routeWalk.ts';

const starred = (app: RunningApp) => app.row('Timelines', ({ starredCount }) => starredCount);
const group = (app: RunningApp) => app.row('Timelines', ({ name }) => name);

export const routeParams: RouteParams = {
  // `timeline_id` takes the row's `id`; the `timelineId` column is a separate value.
  [Modals.CONVERSATION]: async (app) => ({ timeline_id: (await starred(app)).id }),
  [Modals.CONVERSATION_DETAILS]: async (app) => ({ timeline: await group(app) }),
  [Modals.EDIT_CONVERSATION_DETAILS]: async (app) => ({ timelineId: (await group(app)).timelineId }),
  [Modals.STARRED_CONVERSATION]: async (app) => {
    const { id, timelineId } = await starred(app);
    return { timeline_id: id, timelineId };
  },
  [RouteNames.CONTACT_COMMS]: async (app) => ({ phoneNumbers: [(await starred(app)).timelineId] }),
};

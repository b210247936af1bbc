import type { Timeline } from '../src/database/models/Timeline.ts';
import { Modals, RouteNames } from '../src/navigation/routes.ts';
import type { Phone } from './harness/Phone.ts';
import type { RouteParams } from './harness/routeParams.ts';

const starred = (phone: Phone) => phone.record<Timeline>('Timelines', ({ starredCount }) => starredCount);
const group = (phone: Phone) => phone.record<Timeline>('Timelines', ({ name }) => name);

export const routeParams: RouteParams = {
  [Modals.CONVERSATION]: async (phone) => ({ timeline_id: (await starred(phone)).id }),
  [Modals.CONVERSATION_DETAILS]: async (phone) => ({ timeline: await group(phone) }),
  [Modals.EDIT_CONVERSATION_DETAILS]: async (phone) => ({ timelineId: (await group(phone)).timelineId }),
  [Modals.STARRED_CONVERSATION]: async (phone) => {
    const { id, timelineId } = await starred(phone);
    return { timeline_id: id, timelineId };
  },
  [RouteNames.CONTACT_COMMS]: async (phone) => ({ phoneNumbers: [(await starred(phone)).timelineId] }),
};

/*
 * Looks up contacts and calls in the sample data and turns them into params for the call screens.
 * The helpers are exported because the calling tests start from the same data.
 */
import { findConversation, ownersOf } from '../service/modules/conversations/conversations.ts';
import { Modals, RouteNames } from '../src/navigation/routes.ts';
import type { RouteParams, RunningApp } from './harness/routeWalk.ts';

export const bakeryOf = (app: RunningApp) => app.service.state.accounts.get('harborbakery')!;

/** A stored contact with whom there has been a call. */
export async function calledContact(app: RunningApp) {
  const bakery = bakeryOf(app);
  const hasCall = (number: string) =>
    findConversation(bakery, number)?.elements.some(({ type }) => type === 'call_log');
  // Takes the first number whose conversation contains a call. The assertion relies on the sample
  // data having one.
  const [phoneNumber, owner] = [...ownersOf(bakery)].find(([number]) => hasCall(number))!;
  // `owner.id` is the service's id, which the app keeps as `contactId`. The row's own `id` is what
  // becomes `kid`.
  const contact = await app.row('Contacts', ({ contactId }) => contactId === owner.id);
  return { contact, kid: contact.id, phoneNumber };
}

export async function voicemail(app: RunningApp) {
  await app.dispatch({ type: 'FETCH_TIMELINES' });
  // A timeline has to be found first, since its id is needed to fetch its elements.
  const { timelineId } = await app.row('Timelines', ({ lastElement }) =>
    lastElement?.includes('"voicemail"'),
  );
  await app.dispatch({ type: 'FETCH_TIMELINE_ELEMENTS', timelineId });
  return {
    callLogId: (await app.row('TimelineElements', ({ voicemailUrl }) => voicemailUrl)).id,
  };
}

export const routeParams: RouteParams = {
  [RouteNames.CALL_DETAILS]: voicemail,
  [RouteNames.CONTACT_CALL_DETAILS]: voicemail,
  [RouteNames.CONTACT_CALLS]: calledContact,
  [Modals.CALL_FTU]: calledContact,
  [Modals.POST_CALL]: calledContact,
};

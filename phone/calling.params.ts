import type { Contact } from '../src/database/models/Contact.ts';
import type { Timeline } from '../src/database/models/Timeline.ts';
import type { TimelineElement } from '../src/database/models/TimelineElement.ts';
import { findConversation, ownersOf } from '../service/modules/conversations/conversations.ts';
import { Modals, RouteNames } from '../src/navigation/routes.ts';
import type { Phone } from './harness/Phone.ts';
import type { RouteParams } from './harness/routeParams.ts';

export const bakeryOf = (phone: Phone) => phone.service.state.accounts.get('harborbakery')!;

/** A stored contact with whom there has been a call. */
export async function calledContact(phone: Phone) {
  const bakery = bakeryOf(phone);
  const hasCall = (number: string) =>
    findConversation(bakery, number)?.elements.some(({ type }) => type === 'call_log');
  const [phoneNumber, owner] = [...ownersOf(bakery)].find(([number]) => hasCall(number))!;
  const contact = await phone.record<Contact>('Contacts', ({ contactId }) => contactId === owner.id);
  return { contact, kid: contact.id, phoneNumber };
}

export async function voicemail(phone: Phone) {
  phone.store.dispatch({ type: 'FETCH_TIMELINES' });
  const { timelineId } = await phone.record<Timeline>('Timelines', ({ lastElement }) =>
    lastElement?.includes('"voicemail"'),
  );
  phone.store.dispatch({ type: 'FETCH_TIMELINE_ELEMENTS', timelineId });
  return {
    callLogId: (await phone.record<TimelineElement>('TimelineElements', ({ voicemailUrl }) => voicemailUrl))
      .id,
  };
}

export const routeParams: RouteParams = {
  [RouteNames.CALL_DETAILS]: voicemail,
  [RouteNames.CONTACT_CALL_DETAILS]: voicemail,
  [RouteNames.CONTACT_CALLS]: calledContact,
  [Modals.CALL_FTU]: calledContact,
  [Modals.POST_CALL]: calledContact,
};

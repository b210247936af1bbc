/*
 * Runs the contact, timeline and draft code together against a test service, to check that
 * conversations keep up with contacts and numbers. Each test starts an app on its own service and
 * loads the modules through that app, so that they work on the same data. It then writes records
 * and reads the stored result back. The phone number is the link between a contact and a
 * participant.
 */
import { startApp } from '../../jest/startApp';
import type { Service } from '../../service/index.ts';
import { startForTests } from '../../service/testClient.ts';
import type * as ContactsWriter from '../contacts/contactsWriter';
import { asTransactionalNumber as idOf } from '../formatting/transactionalNumber';
import type * as Drafts from './compose/drafts';
import { getMessageInput } from './conversationScreensReducer';
import { getParsedParticipants } from './participants';
import type * as Lookups from './timelineLookups';
import type * as Timelines from './TimelinesTable';

const [FORMER, NEXT, OTHER] = ['15035550100', '15035550101', '15035550102'];
/**
 * The third id is a group: its two numbers are joined by a comma, and the participants are later
 * split from the id in the same way.
 */
const IDS = [FORMER, NEXT, `${FORMER},${OTHER}`];

let service: Service;
beforeEach(async () => {
  service = await startForTests();
});
afterEach(() => service.close());

test('conversations follow the names and the numbers of the contacts', async () => {
  const app = await startApp(service);
  const { createOrUpdateContacts, softDeleteContacts } =
    app.load<typeof ContactsWriter>('contacts/contactsWriter');
  const { findTimeline } = app.load<typeof Lookups>('conversations/timelineLookups');
  await app
    .load<typeof Timelines>('conversations/TimelinesTable')
    .createOrUpdateTimelines(
      IDS.map((id) => ({ id, participants: id.split(',').map((phoneNumber) => ({ phoneNumber })) })),
    );
  // The contact id is 7 each time, so a later save changes the same contact instead of adding
  // another.
  const save = (givenName: string, number: string) =>
    createOrUpdateContacts([{ id: 7, givenName, phoneNumbers: [{ number, field: 'PHONE1' }] }], 'remote');
  // Only the first participant is read. For the group that is FORMER, so the group is expected to
  // gain and lose the name along with the single conversation.
  const firstIn = async (id: string) => getParsedParticipants(await findTimeline(idOf(id)))[0];
  const named = () =>
    Promise.all(
      IDS.map(async (id) => {
        const { contactId, firstName } = await firstIn(id);
        // The searchable string begins with the number part, as long as the id: cutting 11
        // characters for FORMER, or 23 for the group, leaves just the name, such as "ann".
        return [contactId, firstName, (await findTimeline(idOf(id)))?.searchableString?.slice(id.length)];
      }),
    );

  const nobody = [undefined, undefined, ''];
  await save('Ann', FORMER);
  expect(await named()).toEqual([[7, 'Ann', 'ann'], nobody, [7, 'Ann', 'ann']]);
  await save('Anna', FORMER);
  expect(await named()).toEqual([[7, 'Anna', 'anna'], nobody, [7, 'Anna', 'anna']]);
  // Saving the contact with NEXT takes FORMER away from it, so both conversations with FORMER must
  // lose the name while NEXT gains it.
  await save('Anna', NEXT);
  expect(await named()).toEqual([nobody, [7, 'Anna', 'anna'], nobody]);

  // The local contact id is read now, while the participant still names the contact; after the
  // deletion it could not be found this way.
  const ids = [(await firstIn(NEXT)).id!];
  jest.spyOn(console, 'error').mockImplementation(() => undefined);
  // The service refuses the deletion once, and the name must survive that failure. The direct call
  // to softDeleteContacts afterwards does clear it.
  service.control.fail({ contains: 'DeleteContacts', status: 403, times: 1 });
  app.setConnected(true);
  await app.run({ type: 'SOFT_DELETE_CONTACT', ids }, 'DELETE_CONTACT_FAIL');
  expect(await named()).toEqual([nobody, [7, 'Anna', 'anna'], nobody]);
  await softDeleteContacts({ ids });
  expect(await named()).toEqual([nobody, nobody, nobody]);
});

test('a fetched conversation names its contact, unless the number was taken from the contact here and not yet at the service', async () => {
  const app = await startApp(service);
  const { createOrUpdateContacts, softDeleteContacts } =
    app.load<typeof ContactsWriter>('contacts/contactsWriter');
  const { findTimeline } = app.load<typeof Lookups>('conversations/timelineLookups');
  const { createOrUpdateTimelines } = app.load<typeof Timelines>('conversations/TimelinesTable');
  const save = (id: number, number: string) =>
    createOrUpdateContacts([{ id, givenName: 'Ann', phoneNumbers: [{ number, field: 'PHONE1' }] }], 'remote');
  // Four situations: a number changed only locally, a contact deleted only locally, a stored
  // contact whose number differs from the fetched one, and a contact that is not stored at all.
  const [CHANGED, DELETED, KNOWN, UNKNOWN] = [7, 8, 9, 10];
  await save(CHANGED, FORMER);
  await createOrUpdateContacts(
    [{ contactId: CHANGED, phoneNumbers: [{ number: NEXT, field: 'PHONE1' }] }],
    'local',
  );
  await save(DELETED, OTHER);
  const { getContactById } = app.load<typeof ContactsWriter>('contacts/contactsWriter');
  await softDeleteContacts({ ids: [(await getContactById({ id: DELETED, idField: 'contactId' }))!.id] });
  await save(KNOWN, '15035550105');

  const numbers = { [CHANGED]: FORMER, [DELETED]: OTHER, [KNOWN]: '15035550103', [UNKNOWN]: '15035550104' };
  // Object keys that look like integers are listed in ascending order and come back as strings.
  // The results therefore follow 7, 8, 9, 10, and the id is turned into a number again.
  const fetched = Object.entries(numbers).map(([contactId, phoneNumber]) => ({
    id: phoneNumber,
    participants: [{ phoneNumber, contactId: Number(contactId), firstName: 'Ann', lastName: 'Lee' }],
  }));
  await createOrUpdateTimelines(fetched);
  const named = await Promise.all(
    fetched.map(async ({ id }) => getParsedParticipants(await findTimeline(idOf(id)))[0].contactId),
  );
  // The local change and the local deletion outweigh the fetched contact. KNOWN keeps its link
  // although its numbers differ, because its stored number came from the service.
  expect(named).toEqual([undefined, undefined, KNOWN, UNKNOWN]);
});

test('a text that waits under a number follows its correction, unless it belongs to a conversation', async () => {
  const app = await startApp(service);
  const { changeDraft, moveWaitingText } = app.load<typeof Drafts>('conversations/compose/drafts');
  const { createOrUpdateTimelines } = app.load<typeof Timelines>('conversations/TimelinesTable');
  // Only OTHER gets a conversation, which is why its text has to stay in place while the one under
  // FORMER moves to NEXT.
  await createOrUpdateTimelines([{ id: OTHER }]);
  for (const number of [FORMER, OTHER]) {
    changeDraft(idOf(number), { body: 'Ready' });
    await moveWaitingText(number, NEXT);
  }
  const texts = [FORMER, NEXT, OTHER].map((number) => getMessageInput(app.getState(), idOf(number)).body);
  expect(texts).toEqual([undefined, 'Ready', 'Ready']);
});

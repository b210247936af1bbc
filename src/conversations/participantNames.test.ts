import { startApp } from '../../jest/startApp';
import { startForTests } from '../../service/testClient.ts';
import type * as ContactsWriter from '../contacts/contactsWriter';
import { asTransactionalNumber as idOf } from '../formatting/transactionalNumber';
import { getParsedParticipants } from './participants';
import type * as Lookups from './timelineLookups';
import type * as Timelines from './TimelinesTable';

const [FORMER, NEXT, OTHER] = ['15035550100', '15035550101', '15035550102'];
const IDS = [FORMER, NEXT, `${FORMER},${OTHER}`];

test('conversations follow the names and the numbers of the contacts', async () => {
  const service = await startForTests();
  const app = await startApp(service);
  const { createOrUpdateContacts, softDeleteContacts } =
    app.load<typeof ContactsWriter>('contacts/contactsWriter');
  const { findTimeline } = app.load<typeof Lookups>('conversations/timelineLookups');
  await app
    .load<typeof Timelines>('conversations/TimelinesTable')
    .createOrUpdateTimelines(
      IDS.map((id) => ({ id, participants: id.split(',').map((phoneNumber) => ({ phoneNumber })) })),
    );
  const save = (givenName: string, number: string) =>
    createOrUpdateContacts([{ id: 7, givenName, phoneNumbers: [{ number, field: 'PHONE1' }] }], 'remote');
  const firstIn = async (id: string) => getParsedParticipants(await findTimeline(idOf(id)))[0];
  const named = () =>
    Promise.all(
      IDS.map(async (id) => {
        const { contactId, firstName } = await firstIn(id);
        return [contactId, firstName, (await findTimeline(idOf(id)))?.searchableString?.slice(id.length)];
      }),
    );

  const nobody = [undefined, undefined, ''];
  await save('Ann', FORMER);
  expect(await named()).toEqual([[7, 'Ann', 'ann'], nobody, [7, 'Ann', 'ann']]);
  await save('Anna', FORMER);
  expect(await named()).toEqual([[7, 'Anna', 'anna'], nobody, [7, 'Anna', 'anna']]);
  await save('Anna', NEXT);
  expect(await named()).toEqual([nobody, [7, 'Anna', 'anna'], nobody]);

  const ids = [(await firstIn(NEXT)).id!];
  jest.spyOn(console, 'error').mockImplementation(() => undefined);
  service.control.fail({ contains: 'DeleteContacts', status: 403, times: 1 });
  app.setConnected(true);
  await app.run({ type: 'SOFT_DELETE_CONTACT', ids }, 'DELETE_CONTACT_FAIL');
  expect(await named()).toEqual([nobody, [7, 'Anna', 'anna'], nobody]);
  await softDeleteContacts({ ids });
  expect(await named()).toEqual([nobody, nobody, nobody]);
  await service.close();
});

/*
 * Checks the tags from the dispatched action down to the rows of the local database, with the app
 * talking to a test service whose state and failures the tests control. One service serves all
 * tests, while each test starts its own app with contact 1001 stored. Tag names are kept in two
 * places, the links and the `cache_tags` column of the contact, so `tagsOf` reads both and the
 * tests expect them to agree.
 */
import { startApp, type TestApp } from '../../jest/startApp';
import type { Service } from '../../service/index.ts';
import { startForTests } from '../../service/testClient.ts';
import type * as Graph from '../api/VTGraphQL';
import type * as Contacts from '../contacts/contactsWriter';
import type * as Database from '../database/localDatabase';
import { sleep } from '../utils/timing';
import type * as Gql from './tagsGql';
import type * as Writer from './tagsWriter';

let service: Service;
let app: TestApp;
let writer: typeof Writer;
let contacts: typeof Contacts;

const storeContact = (id: number) => contacts.mergeContacts([{ id, givenName: `Contact ${id}` }], 'remote');

/** The names of the linked tags, and those in the row's copy for the search. */
async function tagsOf(id: number) {
  const contact = (await contacts.getContactById({ id, idField: 'contactId' }))!;
  const lists: { name: string | null }[][] = [
    await contact.tags.fetch(),
    JSON.parse(contact.cache_tags ?? '[]'),
  ];
  // Sorting makes the result independent of the order of the rows. A contact without tags gives an
  // empty text in both lists, because its `cache_tags` is null and is read as an empty array.
  return lists.map((tags) =>
    tags
      .map(({ name }) => name)
      .sort()
      .join(),
  );
}

beforeAll(async () => {
  service = await startForTests({ size: 10 });
});
beforeEach(async () => {
  // Some tests provoke failures on purpose, and their error output would clutter the run.
  jest.spyOn(console, 'error').mockImplementation(() => undefined);
  app = await startApp(service);
  // The writers come from the app that was just started, so they are replaced together with it
  // before each test. That is why the modules are imported above as types only.
  writer = app.load('tags/tagsWriter');
  contacts = app.load('contacts/contactsWriter');
  app.setConnected(true);
  await storeContact(1001);
});
afterEach(() => jest.restoreAllMocks());
afterAll(() => service.close());

// All three start from VIP linked to 1001. A missing `contactIds` means that nothing is known
// about the links, so they stay; an empty list means that there are none. `[1001, 1001]` becomes a
// set equal to the stored one, so no link is written at all.
test.each([
  ['without a list keeps its contacts', { name: 'Gold' }, 'Gold'],
  ['with an empty list loses them', { name: 'VIP', contactIds: [] }, ''],
  ['with a contact named twice links it once', { name: 'VIP', contactIds: [1001, 1001] }, 'VIP'],
])('a tag that arrives %s', async (_name, tag, names) => {
  await writer.createOrUpdateTags([{ id: 1, name: 'VIP', contactIds: [1001] }]);
  await writer.createOrUpdateTags([{ id: 1, ...tag }]);
  expect(await tagsOf(1001)).toEqual([names, names]);
});

test('a tag waits for a contact that is not stored yet', async () => {
  await writer.createOrUpdateTags([{ id: 1, name: 'VIP', contactIds: [1001, 1002] }]);
  // Contact 1001 is stored, but the tag is held back as a whole instead of being linked to that
  // contact alone.
  expect(await writer.getTags().fetchCount()).toBe(0);
  await storeContact(1002);
  // Nobody sends the tag again: the arrival of 1002 is enough to store it with both links.
  expect([await tagsOf(1001), await tagsOf(1002)].flat()).toEqual(['VIP', 'VIP', 'VIP', 'VIP']);
});

test('a contact whose tags were linked just before the app was killed is found by them after the next fetch', async () => {
  const fetched = [{ id: 1, name: 'VIP', contactIds: [1001] }];
  await writer.createOrUpdateTags(fetched);
  const contact = (await contacts.getContactById({ id: 1001, idField: 'contactId' }))!;
  const { default: localDatabase } = app.load<typeof Database>('database/localDatabase');
  // Clears the copy but leaves the link, which is the state between `mergePage` and
  // `refreshCachedTags`.
  await localDatabase.write(() => contact.update((row) => void (row.cache_tags = null)), 'test');
  // Neither the name nor the links differ this time, so the tag itself gives no reason to rewrite
  // the row. Only the search for linked contacts without a copy finds it.
  await writer.createOrUpdateTags(fetched);
  expect(await tagsOf(1001)).toEqual(['VIP', 'VIP']);
});

test('a list that was under way does not bring a deleted tag back', async () => {
  const { VTGraphQL } = app.load<typeof Graph>('api/VTGraphQL');
  const { deleteTags, getRemoteTags } = app.load<typeof Gql>('tags/tagsGql');
  // This answer still names tag 9 and is held back for 300 ms, so that the deletion can overtake
  // it.
  const slowList = sleep(300).then(() => ({ data: { tagList: { tags: [{ id: 9, name: 'Fair' }] } } }));
  jest.spyOn(VTGraphQL, 'query').mockReturnValueOnce(slowList);
  await Promise.all([getRemoteTags(), deleteTags([9])]);
  expect(await writer.getTags().fetchCount()).toBe(0);
});

test('a tag that a colleague has deleted goes with the next list, but not one that came during the request', async () => {
  const { VTGraphQL } = app.load<typeof Graph>('api/VTGraphQL');
  const { getRemoteTags } = app.load<typeof Gql>('tags/tagsGql');
  const [kept, gone] = [
    { id: 8, name: 'Kept', contactIds: [1001] },
    { id: 9, name: 'Gone', contactIds: [1001] },
  ];
  await writer.createOrUpdateTags([kept, gone]);
  // Tag 10 is stored while the list is being requested, so the answer can't know it. Tag 9 is
  // missing from the answer too, but it was stored before the request began, and that is what
  // marks it as deleted.
  jest.spyOn(VTGraphQL, 'query').mockImplementationOnce(async () => {
    await contacts.mergeContacts([{ id: 1002, givenName: 'Ann', tags: [{ id: 10, name: 'New' }] }], 'remote');
    return { data: { tagList: { tags: [kept] } } };
  });
  await getRemoteTags();
  expect((await writer.getTags().fetch()).map(({ name }) => name).sort()).toEqual(['Kept', 'New']);
  expect([await tagsOf(1001), await tagsOf(1002)].flat()).toEqual(['Kept', 'Kept', 'New', 'New']);
});

test('two quick removals both hold', async () => {
  const tags = [
    { id: 403, name: 'A' },
    { id: 404, name: 'B' },
    { id: 405, name: 'C' },
  ];
  // A plain array is the complete set of the contact's tags, unlike the added and removed lists
  // used below.
  await app.run(
    { type: 'UPDATE_CONTACT_TAGS', updatedContact: { id: 1001, tags } },
    'LIST_CONTACTS_LOCAL_SUCCESS',
  );
  // `updateFeed` is the promise's own `resolve`, so each removal is awaited by itself. Waiting for
  // a success action could not tell the two apart.
  const remove = (tag: object) =>
    new Promise((updateFeed) =>
      app.dispatch({
        type: 'UPDATE_CONTACT_TAGS',
        updatedContact: { id: 1001, tags: { added: [], removed: [tag] } },
        updateFeed,
      }),
    );
  // Both removals start before either has ended. If each sent a full list worked out from A, B and
  // C, the first would send B and C, the second A and C, and the later one would bring back a
  // removed tag.
  await Promise.all(tags.slice(0, 2).map(remove));
  // Only tag 405 is left. It was sent as C, so the expected name does not come from the list
  // above.
  expect(await tagsOf(1001)).toEqual(['Regular', 'Regular']);
});

test('a typed tag is created and linked, and a deleted one leaves its contacts', async () => {
  // Fair has no id and must be created first, whereas 401 is linked by the id it has.
  const updatedContact = { id: 1001, tags: [{ name: 'Fair' }, { id: 401, name: 'Kept' }] };
  await app.run({ type: 'UPDATE_CONTACT_TAGS', updatedContact }, 'LIST_CONTACTS_LOCAL_SUCCESS');
  expect(await tagsOf(1001)).toEqual(['Fair,Kept', 'Fair,Kept']);
  await app.run({ type: 'DELETE_TAG', tagIds: [401] }, 'LIST_TAGS_LOCAL_SUCCESS');
  expect(await tagsOf(1001)).toEqual(['Fair', 'Fair']);
});

test('a new tag whose response is lost is created once', async () => {
  // The service creates the tag, but the app never hears of it. Simply sending the request again
  // would make a second Market.
  service.control.fail({ contains: 'UpdateOrCreateTag', loseAnswer: true, times: 1 });
  await app.run({ type: 'UPDATE_TAGS', updatedTag: { name: 'Market' } }, 'LIST_TAGS_LOCAL_SUCCESS');
  const { tags } = service.state.accounts.get('harborbakery')!;
  expect(tags.filter(({ name }) => name === 'Market')).toHaveLength(1);
});

test('a description that was corrected after a lost response is the one that the service has', async () => {
  const { updateOrCreateTag } = app.load<typeof Gql>('tags/tagsGql');
  const create = (description: string) => updateOrCreateTag({ name: 'Festival', description });
  // The first call loses the answer to its creation, and the `tagList` request is dropped as well.
  // It can't find out that the tag exists, so it rejects.
  service.control.fail(
    { contains: 'UpdateOrCreateTag', loseAnswer: true, times: 1 },
    { contains: 'tagList', drop: true, times: 1 },
  );
  await expect(create('In Mai')).rejects.toThrow();
  // The second call must find the Festival that the first one left behind and change its text, not
  // add another.
  await create('In May');
  const { tags } = service.state.accounts.get('harborbakery')!;
  expect(tags.filter(({ name }) => name === 'Festival')).toMatchObject([{ description: 'In May' }]);
});

test('a new name leaves the description that a colleague has changed', async () => {
  // This is the service's own object, so the assignment acts as the colleague's change, and the
  // same reference shows the outcome after the update.
  const tag = service.state.accounts.get('harborbakery')!.tags.find(({ id }) => id === 406)!;
  tag.description = 'Until the new year';
  // The action names only the id and the new name. Fields that it lacks must not be overwritten
  // with older local values.
  await app.run({ type: 'UPDATE_TAGS', updatedTag: { id: 406, name: 'Advent' } }, 'LIST_TAGS_LOCAL_SUCCESS');
  expect(tag).toMatchObject({ name: 'Advent', description: 'Until the new year', categoryId: 2 });
});

// Each row holds the action, a text that picks the request to refuse, and the failure action to
// wait for.
test.each([
  [{ type: 'FETCH_TAGS' }, 'tagList', 'LIST_TAGS_FAIL'],
  [{ type: 'UPDATE_TAGS', updatedTag: { name: 'New' } }, 'UpdateOrCreateTag', 'UPDATE_TAGS_FAIL'],
  [{ type: 'DELETE_TAG', tagIds: [402] }, 'DeleteTags', 'DELETE_TAG_FAIL'],
  [
    { type: 'UPDATE_CONTACT_TAGS', updatedContact: { id: 1001, tags: [] } },
    'UpdateContactTags',
    'UPDATE_CONTACT_TAGS_FAIL',
  ],
])('%j fails when the service refuses', async (action, contains, failure) => {
  service.control.fail({ contains, errorStatus: 500 });
  await app.run(action, failure);
  // A refused request must not be reported as a success as well. The filter passes over successes
  // that concern neither a list nor tags.
  expect(app.log('SUCCESS').filter((type) => type.includes('LIST') || type.includes('TAGS'))).toEqual([]);
});

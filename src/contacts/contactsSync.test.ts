/*
 * Tests the contact sync end to end, with the app's store and database talking to a local test
 * service. A test dispatches actions, waits for the action that ends the flow, and then compares
 * the rows on the phone with the contacts at the service. Failures, delays and lost answers are
 * set up through the service's control, and time passes by moving a variable behind Date.now. The
 * first tests cover fetching, the large group in the middle covers uploading a new contact, and
 * the rest cover data that one side has and the other doesn't.
 */
import type { UnknownAction } from 'redux';
import { startApp } from '../../jest/startApp';
import type { Service } from '../../service/index.ts';
import { startForTests, untilQuiet } from '../../service/testClient.ts';
import type * as Graph from '../api/VTGraphQL';
import type * as Snackbar from '../components/overlays/SnackbarUtil';
import type * as Database from '../database/localDatabase';
import type * as Records from '../database/recordHelpers';
import type * as Reset from '../database/resetRecords';
import type * as Writer from './contactsWriter';
import type * as Pending from './pendingContactUploads';

const MINUTE = 60_000;

let service: Service;
let now: number;

/**
 * Read anew on each call, so a test sees the account's present state.
 */
const bakery = () => service.state.accounts.get('harborbakery')!;

/** The flows on a real store, database and service, as after the start of the process. */
async function start() {
  // The app's modules are imported above as types only. Their code comes through load, so that the
  // tests use the same instances as the started app.
  const app = await startApp(service);
  const { load } = app;
  const { getRecords } = load<typeof Records>('database/recordHelpers');

  return {
    ...load<typeof Writer>('contacts/contactsWriter'),
    ...app,
    sync: () => app.getState().contacts.sync,
    rows: async () => getRecords({ tableName: 'Contacts' }).fetch(),
  };
}

type Client = Awaited<ReturnType<typeof start>>;

/**
 * Waits for whichever end comes first. After a success the custom fields are fetched too, and
 * their update is the last step; a failure and a fresh cache end the flow earlier.
 */
const fetchAll = (client: Client) =>
  client.run(
    { type: 'FETCH_CONTACTS' },
    'UPDATE_CUSTOM_FIELDS_MODEL',
    'LIST_CONTACTS_FAIL',
    'LIST_CONTACTS_REMOTE_CACHE',
  );

const settled = () => untilQuiet(service);

/** The variables of the requests that hold a text. */
const asked = (text: string) =>
  service.control.requests.flatMap(({ body }) =>
    body.includes(text) ? [JSON.parse(body)].flat().map(({ variables }) => variables) : [],
  );

// One service serves the whole file, so changes to its accounts can outlast a test. Later tests
// therefore compare with the present size of the account instead of 150.
beforeAll(async () => {
  service = await startForTests({ size: 150 });
});
beforeEach(() => {
  now = Date.now();
  // This moves Date.now but not new Date() without arguments, which keeps reading the real clock.
  // Times stored by the reducer thus stay real, while the checks of their age see the moved time.
  // Timers run in real time as well.
  jest.spyOn(Date, 'now').mockImplementation(() => now);
  jest.spyOn(console, 'error').mockImplementation(() => undefined);
});
afterEach(() => jest.restoreAllMocks());
afterAll(() => service.close());

test('all contacts come once page by page, then only what has changed', async () => {
  const client = await start();
  await fetchAll(client);
  // The limit doubles from page to page: 20, 40 and 80 make 140 contacts, and the page of 160
  // brings the last ten. The first request uses an offset, the others the token from the page
  // before.
  expect(asked('ContactListV2')).toEqual([
    { limit: 20, offset: 0 },
    { limit: 40, pageToken: expect.any(String) },
    { limit: 80, pageToken: expect.any(String) },
    { limit: 160, pageToken: expect.any(String) },
  ]);
  expect(await client.getContactsCount()).toBe(150);
  // No time has passed since the first fetch, so the data counts as fresh.
  await fetchAll(client);
  expect(client.log()).toContain('LIST_CONTACTS_REMOTE_CACHE');

  // One minute more than the ten for which a fetch counts as fresh.
  now += 11 * MINUTE;
  const [gone, changed] = [...bakery().contacts.keys()];
  bakery().contacts.delete(gone);
  Object.assign(bakery().contacts.get(changed)!, {
    givenName: 'Changed',
    lastUpdated: new Date(now).toISOString(),
  });
  service.control.clear();
  await fetchAll(client);
  // A single small request with updatedSince shows that this was no full fetch. The deletion has
  // to arrive all the same, hence the count of 149.
  expect(asked('ContactListV2')).toMatchObject([{ limit: 20, updatedSince: expect.any(String) }]);
  expect(await client.getContactsCount()).toBe(149);
  expect((await client.getContactById({ id: changed, idField: 'contactId' }))?.givenName).toBe('Changed');
});

test('neither a deletion nor a clock that runs ahead costs a full fetch or a change', async () => {
  const client = await start();
  client.setConnected(true);
  await fetchAll(client);
  const [deleted, changed] = await client.rows();
  // The local count falls by one here. Unless the remembered remote count falls with it, the next
  // fetch finds a contact missing and asks for all of them.
  await client.run({ type: 'SOFT_DELETE_CONTACT', ids: [deleted.id] }, 'UPDATE_CONTACT_SUCCESS');
  // The service's clock is half an hour behind the phone's.
  Object.assign(bakery().contacts.get(changed.contactId!)!, {
    givenName: 'Changed',
    lastUpdated: new Date(now - 30 * MINUTE).toISOString(),
  });
  now += 11 * MINUTE;
  await fetchAll(client);
  // The row read earlier is a live record and shows the new name without another query. The log
  // covers the latest run, as the first fetch, a full one, no longer appears in it.
  expect([changed.givenName, client.log('FULL')]).toEqual(['Changed', []]);

  // It was ahead by days, and is right again.
  now -= 3 * 24 * 60 * MINUTE;
  // The stored time of the last fetch now lies about three days ahead of Date.now. That is more
  // than the overlap allows, so a full fetch is due.
  await fetchAll(client);
  expect(client.log('FULL')).toEqual(['FETCH_FULL_CONTACTS_SUCCESS']);
});

test('a deletion during a full fetch does not cause another one', async () => {
  const client = await start();
  client.setConnected(true);
  // Holding back the second page leaves a gap in which the deletion can happen after the first
  // page is stored.
  service.control.fail({ contains: '"limit":40', delayMs: 300, times: 1 });
  await client.run({ type: 'FETCH_CONTACTS' }, 'LIST_CONTACTS_REMOTE_UPDATE');
  const [deleted] = await client.rows();
  await client.run({ type: 'SOFT_DELETE_CONTACT', ids: [deleted.id] }, 'FETCH_FULL_CONTACTS_SUCCESS');
  await settled();
  now += 11 * MINUTE;
  // A stored cursor sets the remote count to the service's total again. A page counted before the
  // deletion could thus undo the subtraction, and this fetch would be a full one.
  await fetchAll(client);
  expect(client.log('FULL')).toEqual([]);
});

test('an edit during the first fetch asks only for what has changed since that began', async () => {
  const client = await start();
  client.setConnected(true);
  service.control.fail({ contains: '"limit":40', delayMs: 500, times: 1 });
  await client.run({ type: 'FETCH_CONTACTS' }, 'LIST_CONTACTS_REMOTE_UPDATE');
  // The edit comes a minute after the fetch began, while the second page is still delayed.
  now += MINUTE;
  const [first] = await client.rows();
  const edit = { type: 'CREATE_OR_UPDATE_CONTACTS', contacts: [{ id: first.id, jobTitle: 'Chef' }] };
  await client.run(edit, 'UPDATE_CONTACT_SUCCESS');
  const [changes] = asked('"limit":1000');
  // Two hours leave room for the overlap, but not for a request that goes back to the beginning. A
  // missing or null updatedSince parses to NaN, which fails the comparison too.
  expect(now - Date.parse(changes.updatedSince)).toBeLessThan(2 * 60 * MINUTE);
  await client.until('FETCH_FULL_CONTACTS_SUCCESS');
  await settled();
});

test('a fetch that breaks off goes on where it stopped, and what changed meanwhile comes next time', async () => {
  const client = await start();
  // Without a number of times, the failure lasts until the control is cleared. The pages of 20 and
  // 40 get through and the third breaks off.
  service.control.fail({ contains: '"limit":80', drop: true });
  await fetchAll(client);
  expect(client.log('FAIL')).toEqual(['LIST_CONTACTS_FAIL']);
  const place = client.sync().pagination;
  // Pages count from 0, so 2 is the index of the page that failed and has to come next.
  expect(place).toMatchObject({ page: 2 });

  service.control.clear();
  const [changed] = [...bakery().contacts.keys()];
  Object.assign(bakery().contacts.get(changed)!, {
    givenName: 'Late',
    lastUpdated: new Date().toISOString(),
  });
  // The fetch isn't skipped as fresh, because a failed one sets no lastUpdated.
  await fetchAll(client);
  expect(asked('ContactListV2')[0]).toEqual({ limit: 80, pageToken: place?.pageToken });
  expect(client.log('FULL')).toEqual(['FETCH_FULL_CONTACTS_SUCCESS']);
  expect(await client.getContactsCount()).toBe(bakery().contacts.size);

  now += 11 * MINUTE;
  // The resumed fetch keeps the start time of the first attempt as lastUpdated. The change was
  // made after that, so this fetch for changes includes it.
  await fetchAll(client);
  expect((await client.getContactById({ id: changed, idField: 'contactId' }))?.givenName).toBe('Late');
});

test('a place that the service no longer knows is given up', async () => {
  const client = await start();
  // Matches requests that send a page token, so the very first page still gets through.
  service.control.fail({ contains: 'pageToken: $pageToken', errorStatus: 400, times: 2 });
  // The first refusal keeps the cursor at page 1, in case it was a passing failure. The second one
  // for the same place empties it, and the fetch after the loop starts from the beginning.
  for (const page of [1, undefined]) {
    await fetchAll(client);
    expect(client.sync().pagination?.page).toBe(page);
  }
  await fetchAll(client);
  expect(await client.getContactsCount()).toBe(bakery().contacts.size);
});

test('pages of the former account do not reach the next one', async () => {
  const client = await start();
  service.control.fail({ contains: 'ContactListV2', delayMs: 100, times: 1 });
  client.dispatch({ type: 'FETCH_CONTACTS' });
  // The switch falls in the middle of the 100 ms delay, so the answer for the former account
  // arrives when the next one is already set.
  await new Promise((resolve) => setTimeout(resolve, 50));
  client.dispatch({
    type: 'SESSION_ACCOUNT_SET_SUCCESS',
    account: { legacyId: 'harborcatering' },
    isNewAccount: true,
  });
  await fetchAll(client);
  await settled();
  // Any row from the bakery's page would make the number too high.
  expect(await client.rows()).toHaveLength(service.state.accounts.get('harborcatering')!.contacts.size);
});

const eve = {
  givenName: 'Eve',
  familyName: 'Stone',
  phoneNumbers: [{ number: '415 555 0199', field: 'PHONE1' }],
};
const evesAtService = () =>
  [...bakery().contacts.values()].filter(({ familyName }) => familyName === 'Stone');
const save = (client: Client, contact: object, ...ends: string[]) =>
  client.run({ type: 'CREATE_OR_UPDATE_CONTACTS', contacts: [contact] }, ...ends);
/**
 * An empty list writes no contact, but the saga still pushes what is waiting in the database.
 */
const push = (client: Client) => client.dispatch({ type: 'CREATE_OR_UPDATE_CONTACTS', contacts: [] });
const status = async (client: Client) =>
  (await client.rows()).map((row) => [row.givenName, row.offlineSyncStatus]);

describe('a new contact', () => {
  let client: Client;
  beforeEach(async () => {
    // Removes the Stones left by former tests, since the service is shared and the tests below
    // count them.
    for (const { id } of evesAtService()) bakery().contacts.delete(id);
    client = await start();
    client.dispatch({ type: 'NETWORK_CONNECTION_CHANGED', isNetworkConnected: true });
  });

  test('waits for the network and then reaches the service once, however often it is pushed', async () => {
    client.dispatch({ type: 'NETWORK_CONNECTION_CHANGED', isNetworkConnected: false });
    await save(client, eve, 'UPDATE_CONTACT_PENDING');
    await settled();
    // Offline, the row exists on the phone with the status CREATED, and the service has nothing
    // yet.
    expect([evesAtService().length, await status(client)]).toEqual([0, [['Eve', 'CREATED']]]);
    client.dispatch({ type: 'NETWORK_CONNECTION_CHANGED', isNetworkConnected: true });
    // Three pushes follow one another without waiting. If they didn't share one upload, the
    // service would end up with several Eves.
    push(client);
    push(client);
    await client.run({ type: 'CREATE_OR_UPDATE_CONTACTS', contacts: [] }, 'UPDATE_CONTACT_SUCCESS');
    await settled();
    expect(evesAtService()).toMatchObject([{ givenName: 'Eve' }]);
    expect(await status(client)).toEqual([['Eve', 'SYNCED']]);
  });

  // Returns while the chosen request is on its way: the service holds it for 200 ms, and the wait
  // takes 50. The id belongs to the local row, as no answer has come yet.
  const begin = async (contact: object = eve, slow = 'UpdateOrCreateContactV2') => {
    service.control.fail({ contains: slow, delayMs: 200, times: 1 });
    await save(client, contact, 'UPDATE_CONTACT_PENDING');
    await new Promise((resolve) => setTimeout(resolve, 50));
    return (await client.rows())[0].id;
  };

  test('that is changed while it is sent goes a second time, as the same one', async () => {
    const id = await begin();
    await save(client, { id, givenName: 'Eva' }, 'UPDATE_CONTACT_SUCCESS');
    await settled();
    // A single contact with the new name shows that the second upload updated the first one's
    // contact instead of creating another.
    expect(evesAtService()).toMatchObject([{ givenName: 'Eva' }]);
    expect(await status(client)).toEqual([['Eva', 'SYNCED']]);
  });

  test.each([
    ['it is sent', eve, undefined],
    [
      'its custom fields are looked up',
      { ...eve, customFields: [{ customFieldId: 301, value: 'Plum' }] },
      'customFieldList',
    ],
  ])('that is deleted while %s is not kept there', async (_name, contact, slow) => {
    // In the first case slow is undefined, so the default applies and the upload itself is
    // delayed.
    const id = await begin(contact, slow);
    client.dispatch({ type: 'SOFT_DELETE_CONTACT', ids: [id] });
    await settled();
    // The second wait leaves time for requests that follow the first quiet spell, such as the
    // deletion of a contact that was created after all.
    await settled();
    expect([evesAtService(), await status(client)]).toEqual([[], []]);
  });

  // The table is built before beforeEach has set client. As a function, the second step reads it
  // when the test calls it.
  test.each([
    ['alone', async () => undefined],
    ['after a fetch has brought the service’s copy', () => fetchAll(client)],
  ])('whose response was lost is found at the service again, %s', async (_name, meanwhile) => {
    service.control.fail({ contains: 'UpdateOrCreateContactV2', loseAnswer: true, times: 1 });
    await save(client, eve, 'UPDATE_CONTACT_FAIL');
    // The service has stored the contact, but the phone doesn't know that and still holds it as
    // CREATED.
    expect([evesAtService().length, await status(client)]).toEqual([1, [['Eve', 'CREATED']]]);
    await meanwhile();
    await save(
      client,
      { id: (await client.getUnsyncedContacts())[0].id, jobTitle: 'Smith' },
      'UPDATE_CONTACT_SUCCESS',
    );
    await settled();
    // One Eve with the job title proves that the edit went to the stored copy. A plain repetition
    // of the upload would have created a second.
    expect(evesAtService()).toMatchObject([{ givenName: 'Eve', jobTitle: 'Smith' }]);
    expect((await status(client)).filter(([name]) => name === 'Eve')).toEqual([['Eve', 'SYNCED']]);
  });

  test.each([
    ['may still arrive', eve],
    ['has arrived and a colleague has changed it', { ...eve, jobTitle: 'Buyer' }],
  ])('that a former process was sending is not sent again while it %s', async (_name, arrived) => {
    client.setConnected(false);
    await save(client, eve, 'UPDATE_CONTACT_PENDING');
    const [{ id }] = await client.rows();
    const { pendingContactUploads } = client.load<typeof Pending>('contacts/pendingContactUploads');
    // Leaves the record that a process would have written before sending, without sending
    // anything.
    await pendingContactUploads.write(id, eve);
    // Two seconds are left of the request's time limit.
    now += MINUTE - 2000;
    client.setConnected(true);
    // Not awaited here, because the push has to be waiting while the test lets the contact arrive.
    const ended = client.run({ type: 'CREATE_OR_UPDATE_CONTACTS', contacts: [] }, 'UPDATE_CONTACT_SUCCESS');
    await settled();
    // Nothing may be sent before the former request's time is up, as it could still create the
    // contact.
    expect(evesAtService()).toEqual([]);
    const time = new Date().toISOString();
    // Plays the late arrival of the former request by putting the contact into the account
    // directly. In the second case its job title differs from what was sent, and it still has to
    // be recognised.
    bakery().contacts.set(1, { ...arrived, id: 1, dateCreated: time, lastUpdated: time });
    await ended;
    const eves = (await status(client)).filter(([name]) => name === 'Eve');
    expect([evesAtService().length, eves]).toEqual([1, [['Eve', 'SYNCED']]]);
  });

  test('is not taken for an older one of the same name when its request was lost', async () => {
    await save(client, eve, 'UPDATE_CONTACT_SUCCESS');
    const [original] = evesAtService();
    // A dropped request doesn't reach the service, so unlike after a lost answer there is no copy
    // to be found.
    service.control.fail({ contains: 'UpdateOrCreateContactV2', drop: true, times: 1 });
    await save(client, eve, 'UPDATE_CONTACT_FAIL');
    const [double] = await client.getUnsyncedContacts();
    // If the second Eve had been taken for the first, deleting her here would remove the original
    // at the service.
    await client.run({ type: 'SOFT_DELETE_CONTACT', ids: [double.id] }, 'UPDATE_CONTACT_SUCCESS');
    const eves = (await status(client)).filter(([name]) => name === 'Eve');
    expect([evesAtService(), eves]).toEqual([[original], [['Eve', 'SYNCED']]]);
  });

  test('keeps a typed tag until the service has taken it', async () => {
    // The contact itself gets through and just its tags fail, so the upload as a whole has to
    // count as failed and go again.
    service.control.fail({ contains: 'UpdateContactTags', drop: true, times: 1 });
    await save(client, { ...eve, tags: [{ name: 'Trade show' }] }, 'UPDATE_CONTACT_FAIL');
    await client.run({ type: 'CREATE_OR_UPDATE_CONTACTS', contacts: [] }, 'UPDATE_CONTACT_SUCCESS');
    const contactIds = evesAtService().map(({ id }) => id);
    // The tag exists once and holds the ids of all Stones at the service. The check below makes
    // sure that this is a single contact.
    expect(bakery().tags.filter(({ name }) => name === 'Trade show')).toMatchObject([{ contactIds }]);
    const eves = (await status(client)).filter(([name]) => name === 'Eve');
    expect([contactIds.length, eves]).toEqual([1, [['Eve', 'SYNCED']]]);
  });

  test('waits for the next sign-in when nobody is signed in', async () => {
    client.dispatch({ type: 'NETWORK_CONNECTION_CHANGED', isNetworkConnected: false });
    await save(client, eve, 'UPDATE_CONTACT_PENDING');
    client.dispatch({ type: 'NETWORK_CONNECTION_CHANGED', isNetworkConnected: true });
    client.dispatch({ type: 'SESSION_LOGOUT_SUCCESS' });
    push(client);
    await settled();
    // The network is there, so the missing session alone has to hold the upload back, and the row
    // keeps its status for later.
    expect([asked('UpdateOrCreateContactV2'), await status(client)]).toEqual([[], [['Eve', 'CREATED']]]);
  });

  test('does not reach the account that is opened while it waits', async () => {
    client.dispatch({ type: 'NETWORK_CONNECTION_CHANGED', isNetworkConnected: false });
    await save(client, eve, 'UPDATE_CONTACT_PENDING');
    client.dispatch({ type: 'NETWORK_CONNECTION_CHANGED', isNetworkConnected: true });
    // The tables can only be emptied when this write has ended.
    let end: () => void;
    const { default: database } = client.load<typeof Database>('database/localDatabase');
    // This write stays open until end is called, and the reset has to queue behind it. Eve's row
    // is therefore still stored when the next account is already set.
    void database.write(() => new Promise<void>((resolve) => (end = resolve)));
    const account = { legacyId: 'harborcatering' };
    client.dispatch({ type: 'SESSION_ACCOUNT_SET_SUCCESS', account, isNewAccount: true });
    const reset = client.load<typeof Reset>('database/resetRecords').resetRecords();
    push(client);
    await settled();
    // Released after the push has had its chance, so the check below covers both the time before
    // the reset and the time after it.
    end!();
    await reset;
    await settled();
    expect(asked('UpdateOrCreateContactV2')).toEqual([]);
  });

  test.each<[string, string, UnknownAction, string]>([
    ['page', 'Stone', { type: 'FETCH_CONTACTS', force: true }, 'UPDATE_CUSTOM_FIELDS_MODEL'],
    ['custom field', 'Plum', { type: 'FETCH_CUSTOM_FIELDS' }, 'UPDATE_CONTACT_SUCCESS'],
  ])('is not taken back by a %s that is older than its last edit', async (_name, known, fetch, end) => {
    const customFields = (value: string) => [{ customFieldId: 301, name: 'Cake', type: 'Text', value }];
    await save(client, { ...eve, customFields: customFields('Plum') }, 'UPDATE_CONTACT_SUCCESS');
    const [{ id, contactId }] = await client.rows();
    const { VTGraphQL } = client.load<typeof Graph>('api/VTGraphQL');
    // Bound before the method is replaced, so that the mock calls the real query and not itself.
    const query = VTGraphQL.query.bind(VTGraphQL);
    const edit = jest.fn(async () => {
      const changed = { id, givenName: 'Eva', customFields: customFields('Pear') };
      await save(client, changed, 'UPDATE_CONTACT_SUCCESS');
    });
    jest.spyOn(VTGraphQL, 'query').mockImplementation(async (options) => {
      const answer = await query(options);
      // The edit runs when the service's answer is ready but the app hasn't received it, which
      // makes the answer older than the edit. The known text picks out an answer that contains the
      // contact. The edit sends queries through this mock too, and the check of its calls keeps it
      // from starting again.
      if (JSON.stringify(answer).includes(known) && edit.mock.calls.length === 0) await edit();
      return answer;
    });
    await client.run({ ...fetch, contact: { id: contactId } }, end);
    await settled();
    await settled();
    // Without this, the test would also pass if no answer had contained the text and the two had
    // not overlapped.
    expect(edit).toHaveBeenCalled();
    const [contact] = (await client.rows()).filter((row) => row.id === id);
    const values = await contact.customFieldRelations.fetch();
    expect([contact.givenName, values.map(({ value }) => value)]).toEqual(['Eva', ['Pear']]);
  });

  test('keeps what the service does not give back', async () => {
    // Both phones have the same number and differ in extension and field, so matching them by
    // number alone would mix them up.
    const phoneNumbers = ['12', '34'].map((extension, index) => ({
      number: '(415) 555-0199',
      extension,
      field: `PHONE${index + 1}`,
    }));
    await save(
      client,
      { ...eve, phoneNumbers, socialAccounts: [{ name: 'eve', type: 'LinkedIn' }] },
      'UPDATE_CONTACT_SUCCESS',
    );
    await fetchAll(client);
    const [contact] = (await client.rows()).filter(({ givenName }) => givenName === 'Eve');
    // The fetch has brought the contact back, and still both extensions have to be there, in their
    // order.
    expect((await contact.phoneNumbers.fetch()).map(({ extension }) => extension)).toEqual(['12', '34']);
    expect((await contact.socialAccounts.fetch()).map(({ name }) => name)).toEqual(['eve']);
  });

  test('is one of a whole import that goes up at once, each of them once', async () => {
    const contacts = Array.from({ length: 120 }, (_, index) => ({
      givenName: `${index}`,
      familyName: 'Stone',
    }));
    client.dispatch({ type: 'CREATE_OR_UPDATE_CONTACTS', contacts });
    // One quiet spell may come before the whole import is up, so the wait repeats until no row is
    // unsynced.
    do await settled();
    while ((await client.getUnsyncedContacts()).length > 0);
    // The two checks complement each other: 120 different names mean that none is missing, and 120
    // contacts mean that none was sent twice.
    expect(new Set(evesAtService().map(({ givenName }) => givenName)).size).toBe(120);
    expect(evesAtService()).toHaveLength(120);
  });

  test('that the service does not accept stays here, and the user is told once', async () => {
    const { SnackbarUtil } = client.load<typeof Snackbar>('components/overlays/SnackbarUtil');
    const show = jest.spyOn(SnackbarUtil, 'showSnackbar').mockImplementation(() => undefined);
    // Without a number of times, both pushes below are refused.
    service.control.fail({ contains: 'UpdateOrCreateContactV2', errorStatus: 400 });
    await save(client, eve, 'UPDATE_CONTACT_FAIL');
    await client.run({ type: 'CREATE_OR_UPDATE_CONTACTS', contacts: [] }, 'UPDATE_CONTACT_FAIL');
    // Two failed pushes give one message, which contains the contact's name.
    expect(show.mock.calls).toEqual([[expect.stringContaining('Eve Stone')]]);
    expect(await client.getUnsyncedContacts()).toHaveLength(1);
  });

  test('that the service refuses is no success and goes again', async () => {
    service.control.fail({ contains: 'UpdateOrCreateContactV2', errorStatus: 500, times: 1 });
    // Waits for either end, so that a wrong success fails the comparison below instead of running
    // into a timeout.
    await save(client, eve, 'UPDATE_CONTACT_FAIL', 'UPDATE_CONTACT_SUCCESS');
    expect([client.log('CONTACT_SUCCESS'), await status(client)]).toEqual([[], [['Eve', 'CREATED']]]);
    await client.run({ type: 'CREATE_OR_UPDATE_CONTACTS', contacts: [] }, 'UPDATE_CONTACT_SUCCESS');
    expect(evesAtService()).toHaveLength(1);
  });
});

describe('a contact whose custom values and tags the phone has never read', () => {
  const id = 1010;
  // Leaves out fields with an empty value, so a cleared field counts the same as one that was not
  // set.
  const atService = () => ({
    values: [...bakery().customValues.get(id)!].filter(([, value]) => value),
    tags: bakery().tags.flatMap((tag) => (tag.contactIds?.includes(id) ? [tag.id] : [])),
  });

  // The expected state is what the service had plus the change: saving tag 402 gives 401 and 402,
  // and saving field 303 leaves 301 in place.
  test.each([
    ['type', { contactType: 'Other' }, { values: [[301, 'Plum']], tags: [401] }],
    [
      'custom value',
      { customFields: [{ customFieldId: 303, value: '5' }] },
      {
        values: [
          [301, 'Plum'],
          [303, '5'],
        ],
        tags: [401],
      },
    ],
    ['tag', { tags: [{ tagId: 402 }] }, { values: [[301, 'Plum']], tags: [401, 402] }],
  ])('keeps them when its %s is saved', async (_name, change, expected) => {
    bakery().customValues.set(id, new Map([[301, 'Plum']]));
    for (const tag of bakery().tags) tag.contactIds = tag.id === 401 ? [id] : [];
    const client = await start();
    client.setConnected(true);
    // Merges the contact alone rather than fetching, so its custom values and tags at the service
    // stay unknown to the phone.
    await client.mergeContacts([bakery().contacts.get(id)!], 'remote');
    await save(client, { contactId: id, ...change }, 'UPDATE_CONTACT_SUCCESS');
    expect(atService()).toEqual(expected);
  });
});

test('a social account that was removed on the web goes', async () => {
  const client = await start();
  const remote = bakery().contacts.get(1011)!;
  const accountsAfterFetch = async (socialAccounts: { name: string; type: string }[]) => {
    // Each round passes the ten fresh minutes, and the contact gets the same new time, so that the
    // fetch for changes includes it.
    now += 11 * MINUTE;
    Object.assign(remote, { socialAccounts, lastUpdated: new Date(now).toISOString() });
    await fetchAll(client);
    return (
      await client.getContactById({ id: remote.id, idField: 'contactId' })
    )?.socialAccounts.fetchCount();
  };
  expect(await accountsAfterFetch([{ name: 'ann', type: 'Twitter' }])).toBe(1);
  // An empty list from the service has to remove the stored account, unlike a list that is missing
  // from the entry.
  expect(await accountsAfterFetch([])).toBe(0);
});

test('a refresh also brings what colleagues have changed in the tags', async () => {
  const client = await start();
  await fetchAll(client);
  await settled();
  bakery().tags[0].name = 'Renamed';
  // No time has to pass here, because a refresh forces the fetch. The wait is for the tags, which
  // are fetched separately from the contacts.
  await client.run({ type: 'REFRESH_CONTACTS' }, 'FETCH_TAGS_REMOTE_SUCCESS');
  const { getRecords } = client.load<typeof Records>('database/recordHelpers');
  const tags = await getRecords({ tableName: 'Tags' }).fetch();
  expect(tags.map(({ name }) => name)).toContain('Renamed');
});

/*
 * Runs the app's contact sync against a test service and compares what both hold after offline
 * edits, lost responses, refusals and wrong clocks. The openPhone helper starts an app and fetches
 * once, so the phone knows the contact as it was then. Writing into the service's state plays the
 * colleague, and save or openForm plays the user. The settle helper then connects, sends what
 * waits and reads the result. All tests share one service, so the common contact is reset before
 * each test, and tests that create contacts delete them at the end.
 */
import { startApp } from '../../jest/startApp';
import type { Service } from '../../service/index.ts';
import { setClockAhead, startForTests, untilQuiet } from '../../service/testClient.ts';
import type * as Database from '../database/localDatabase';
import type * as Records from '../database/recordHelpers';
import type { ContactEntry } from './contactEntries';
import type * as Writer from './contactsWriter';
import type * as FormState from './edit/editContactFormState';
import type { FormContact } from './edit/formContact';

const id = 1001;
const DAY = 24 * 60 * 60_000;
let service: Service;

const bakery = () => service.state.accounts.get('harborbakery')!;
const atService = () => bakery().contacts.get(id)!;
/**
 * The current time is assigned first, so a test can pass its own lastUpdated to make the change
 * look older.
 */
const changeAtService = (changes: ContactEntry) =>
  void Object.assign(atService(), { lastUpdated: new Date().toISOString() }, changes);

/** A phone of the account, with the contact stored. */
async function openPhone(email?: string) {
  const app = await startApp(service, { email });
  // The imports at the top are types only. The running modules come from this app's own load.
  const { load, run, setConnected } = app;
  const { getContactById, getContactsCount, getUnsyncedContacts, mergeContacts } =
    load<typeof Writer>('contacts/contactsWriter');
  const form = load<typeof FormState>('contacts/edit/editContactFormState');
  // Looks the contact up by the service's id, not by the phone's row id. The result is null once
  // the row is gone, despite the assertion.
  const stored = async () => (await getContactById({ id, idField: 'contactId' }))!;
  const fetch = () => run({ type: 'FETCH_CONTACTS', force: true }, 'UPDATE_CUSTOM_FIELDS_MODEL');
  const saveContact = (contact: ContactEntry, ...ends: string[]) =>
    run({ type: 'CREATE_OR_UPDATE_CONTACTS', contacts: [contact] }, ...ends);
  setConnected(true);
  await fetch();
  return {
    ...app,
    fetch,
    getContactsCount,
    getUnsyncedContacts,
    mergeContacts,
    save: saveContact,
    stored,
    /** Opens the form. The result saves it after a change. */
    openForm: async () => {
      // The form's content is read once, on opening. The returned function lays the change over
      // that snapshot and hands both to editToSave, so whatever reaches the phone in between is
      // not part of what the user saw.
      const opened = form.generateFormContact((await form.readContactRecords((await stored()).id))!);
      return (change: Partial<FormContact>) =>
        saveContact(form.editToSave(opened, { ...opened, ...change }), 'UPDATE_CONTACT_PENDING');
    },
    /** Sends what waits, and reads the contact again. */
    async settle() {
      setConnected(true);
      // An empty list adds no edit of its own and only gets the waiting ones sent. The fetch must
      // come after the service is quiet, or the phone could read the contact as it was before the
      // upload.
      app.dispatch({ type: 'CREATE_OR_UPDATE_CONTACTS', contacts: [] });
      await untilQuiet(service);
      await fetch();
      const contact = await stored();
      const phoneNumbers = (await contact.phoneNumbers.fetch()).map(({ number }) => number);
      return { jobTitle: contact.jobTitle, status: contact.offlineSyncStatus, phoneNumbers };
    },
  };
}

/**
 * The slot makes the field, so phone(NEW, 2) is a work number in PHONE2.
 */
const phone = (number: string, slot = 1) => ({ number, field: `PHONE${slot}`, type: 'Work' });
const [OLD, NEW, SECOND] = ['(415) 555-0101', '(415) 555-0102', '(415) 555-0103'];

beforeAll(async () => {
  service = await startForTests({ size: 5 });
});
beforeEach(() => {
  jest.spyOn(console, 'error').mockImplementation(() => undefined);
  // Only these values and lastUpdated are put back. Other fields, tags and custom values keep what
  // an earlier test left, so tests that depend on them set them first.
  changeAtService({ contactType: 'Lead', jobTitle: 'Baker', phoneNumbers: [phone(OLD)] });
});
// Also undoes the spy on Date.now, so that a clock set back in one test does not reach the next.
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});
afterAll(() => service.close());

test('a change of one field leaves what the phone has outdated or does not store', async () => {
  const client = await openPhone();
  const changes = {
    jobTitle: 'Head buyer',
    phoneNumbers: [phone(NEW)],
    addresses: [{ field: 'BILLING', zipCode: '94107' }],
    emailAddresses: [{ email: 'ann@home.example', field: null }],
    faxNumbers: [phone(OLD), phone(NEW)].map(({ number }, index) => ({ number, field: `FAX${index + 1}` })),
  };
  // The phone fetched before this, so it still holds the title 'Baker' and the old number. Sending
  // its whole copy would overwrite the colleague's values, and the save below may change
  // contactType alone.
  changeAtService(changes);
  service.control.clear();
  await client.save({ contactId: id, contactType: 'Customer' }, 'UPDATE_CONTACT_SUCCESS');
  expect(atService()).toMatchObject({ ...changes, contactType: 'Customer' });
  // The ids of all contacts would be a large request in some accounts.
  expect(service.control.requests.map(({ body }) => body).join()).toContain(`"contactIds":[${id}]`);
});

test('codes that only the service stores survive an edit long after the last change', async () => {
  // The three addresses differ in their codes: zipCode alone, both codes equal, and a zipCode
  // longer than the postalCode. All must come back unchanged after an edit that does not touch
  // addresses.
  const addresses = [
    { field: 'BILLING', line1: '1 Pier Road', zipCode: '94107' },
    { field: 'SHIPPING', line1: '2 Pier Road', postalCode: '94107', zipCode: '94107' },
    { field: 'OTHER', line1: '3 Pier Road', postalCode: '94107', zipCode: '94107-0012' },
  ];
  changeAtService({ addresses, lastUpdated: '2026-01-05T10:00:00.000Z' });
  const client = await openPhone();
  await client.save({ contactId: id, contactType: 'Customer' }, 'UPDATE_CONTACT_SUCCESS');
  expect(atService()).toMatchObject({ addresses, contactType: 'Customer' });
});

test('a value that a colleague has cleared stays cleared', async () => {
  changeAtService({ website: 'https://old.example', lastUpdated: '2026-01-05T10:00:00.000Z' });
  const client = await openPhone();
  changeAtService({ jobTitle: null, website: null });
  await client.fetch();
  // Only the date moves here. The cleared values stay null.
  changeAtService({ lastUpdated: '2026-01-06T10:00:00.000Z' });
  // The stored title was 'Baker', so null shows that the fetch wrote the cleared value instead of
  // skipping it.
  expect((await client.stored()).jobTitle).toBeNull();
  await client.save({ contactId: id, contactType: 'Customer' }, 'UPDATE_CONTACT_SUCCESS');
  expect(atService()).toMatchObject({ contactType: 'Customer', jobTitle: null, website: null });
});

test('an edit after the phone’s clock was set back leaves what others have changed', async () => {
  // These are worked out before Date.now is replaced. The phone fetches at the real time, then its
  // clock goes back two days, and the colleague's change bears a date two days before that fetch.
  // Asking only for what changed since the fetch would miss the new title.
  const daysAgo = (days: number) => new Date(Date.now() - days * DAY).toISOString();
  const [created, changed, now] = [daysAgo(4), daysAgo(2), Date.now() - 2 * DAY];
  changeAtService({ lastUpdated: created });
  const client = await openPhone();
  jest.spyOn(Date, 'now').mockReturnValue(now);
  changeAtService({ jobTitle: 'Head buyer', lastUpdated: changed });
  await client.save({ contactId: id, contactType: 'Customer' }, 'UPDATE_CONTACT_SUCCESS');
  expect(atService()).toMatchObject({ jobTitle: 'Head buyer', contactType: 'Customer' });
});

test('nothing is sent while the service does not tell what it has', async () => {
  const client = await openPhone();
  changeAtService({ jobTitle: 'Head buyer' });
  // The contact list fails once, so the phone cannot learn of the new title before it sends. The
  // edit must then wait, which the unchanged 'Lead' shows. On the next try the list answers and
  // both changes end up at the service.
  service.control.fail({ contains: 'ContactListV2', errorStatus: 500, times: 1 });
  await client.save({ contactId: id, contactType: 'Customer' }, 'UPDATE_CONTACT_FAIL');
  expect(atService()).toMatchObject({ contactType: 'Lead' });
  expect(await client.settle()).toMatchObject({ jobTitle: 'Head buyer', status: 'SYNCED' });
  expect(atService()).toMatchObject({ jobTitle: 'Head buyer', contactType: 'Customer' });
});

test('a contact that a colleague deleted takes its unsent edit with it', async () => {
  const client = await openPhone();
  client.setConnected(false);
  await client.save({ contactId: id, jobTitle: 'Chef' }, 'UPDATE_CONTACT_PENDING');
  // Kept so that the shared contact can be put back for the tests that follow.
  const contact = atService();
  bakery().contacts.delete(id);
  client.setConnected(true);
  client.dispatch({ type: 'CREATE_OR_UPDATE_CONTACTS', contacts: [] });
  await untilQuiet(service);
  // The edit must not create the contact anew at the service, and the phone must drop its row.
  expect([bakery().contacts.has(id), await client.stored()]).toEqual([false, null]);
  bakery().contacts.set(id, contact);
});

test('a second edit leaves what the first has changed', async () => {
  const client = await openPhone();
  await client.save({ contactId: id, jobTitle: 'Chef' }, 'UPDATE_CONTACT_SUCCESS');
  await client.save({ contactId: id, contactType: 'Customer' }, 'UPDATE_CONTACT_SUCCESS');
  expect(atService()).toMatchObject({ jobTitle: 'Chef', contactType: 'Customer' });
});

test.each([
  ['before the phone fetches', async () => undefined],
  [
    'and the phone fetches before it sends',
    (client: Awaited<ReturnType<typeof openPhone>>) => client.fetch(),
  ],
])('an edit made offline and one at the service both survive, %s', async (_name, meanwhile) => {
  const client = await openPhone();
  client.setConnected(false);
  const save = await client.openForm();
  await save({ phoneNumbers: [phone(NEW)] });
  // The colleague's list still has the old number in the first slot and adds one in the second.
  // Merged with the user's correction of the first slot, it must give NEW and then SECOND.
  changeAtService({ jobTitle: 'Head buyer', phoneNumbers: [phone(OLD), phone(SECOND, 2)] });
  await meanwhile(client);
  // The user's number must still show on the phone, even if a fetch has just brought the old one.
  expect((await client.stored()).cache_phoneNumber).toBe(NEW);
  const expected = { jobTitle: 'Head buyer', phoneNumbers: [NEW, SECOND] };
  expect(await client.settle()).toEqual({ ...expected, status: 'SYNCED' });
  expect(atService().phoneNumbers?.map(({ number }) => number)).toEqual(expected.phoneNumbers);
});

test('two phones add a number and change a title, each without knowing of the other', async () => {
  const one = await openPhone();
  const saveOne = await one.openForm();
  const other = await openPhone();
  const saveOther = await other.openForm();
  // The first phone goes offline before saving, so the other one's upload reaches the service
  // first.
  one.setConnected(false);
  await saveOne({ phoneNumbers: [phone(OLD), phone(NEW, 2)] });
  await saveOther({ phoneNumbers: [phone(OLD), phone(SECOND, 2)], jobTitle: 'Chef' });
  await other.settle();
  // Both phones put their number in the second slot. SECOND arrived first and keeps it, so NEW
  // moves behind it instead of replacing it.
  const both = { jobTitle: 'Chef', phoneNumbers: [OLD, SECOND, NEW], status: 'SYNCED' };
  expect(await one.settle()).toEqual(both);
  // The other phone settled before NEW was uploaded, so it must settle once more to receive it.
  expect(await other.settle()).toEqual(both);
});

test('custom values and tags that arrive while the form is saved stay at the service', async () => {
  bakery().customValues.set(id, new Map([[301, 'Plum']]));
  // Tags are shared by all tests, so the contact is first taken off every tag but 401.
  for (const tag of bakery().tags) tag.contactIds = tag.id === 401 ? [id] : [];
  const client = await openPhone();
  const save = await client.openForm();
  const customFields = [{ customFieldId: 301, name: 'Cake', type: 'Text', value: 'Plum' }];
  // Comes after the form was opened, so the form's snapshot is older than these values. Saving the
  // form must not take what it lacks for something the user removed.
  await client.mergeContacts([{ id, customFields, tags: [{ id: 401, name: 'VIP' }] }], 'remote');
  await save({ jobTitle: 'Chef' });
  expect(await client.settle()).toMatchObject({ jobTitle: 'Chef' });
  expect(bakery().customValues.get(id)?.get(301)).toBe('Plum');
  expect(bakery().tags.find((tag) => tag.id === 401)?.contactIds).toEqual([id]);
});

test('an unsent contact of an earlier version is sent with all it has', async () => {
  const client = await openPhone();
  client.setConnected(false);
  const customFields = [{ customFieldId: 301, name: 'Cake', type: 'Text', value: 'Pear' }];
  await client.save(
    { contactId: id, jobTitle: 'Chef', customFields, tags: [{ id: 402 }] },
    'UPDATE_CONTACT_PENDING',
  );
  const { default: database } = client.load<typeof Database>('database/localDatabase');
  // Removes the stored note of what was changed, which is kept under the phone's row id. The
  // contact still waits to be sent, but nothing tells which fields were edited, so its title,
  // custom value and tag must all go.
  await database.localStorage.remove(`contact-changes-${(await client.stored()).id}`);
  expect(await client.settle()).toMatchObject({ jobTitle: 'Chef', status: 'SYNCED' });
  expect(bakery().customValues.get(id)?.get(301)).toBe('Pear');
  expect(bakery().tags.find((tag) => tag.id === 402)?.contactIds).toContain(id);
});

test('what colleagues change reaches a phone whose clock is ahead', async () => {
  // Read before the clock moves. The phone then fetches at a time three days later than this date,
  // yet a colleague's change that bears it must still arrive.
  const now = new Date().toISOString();
  setClockAhead(3 * DAY);
  const client = await openPhone();
  changeAtService({ jobTitle: 'Head buyer', lastUpdated: now });
  await client.fetch();
  expect((await client.stored()).jobTitle).toBe('Head buyer');
});

test('a colleague’s change of a new contact survives an edit before the first fetch has ended, too', async () => {
  const now = new Date().toISOString();
  setClockAhead(3 * DAY);
  const client = await openPhone();
  client.dispatch({ type: 'RESET_CONTACTS_SYNC' });
  await client.save({ givenName: 'Gus' }, 'UPDATE_CONTACT_SUCCESS');
  // A function, so that each use finds the service's record as it is at that moment.
  const gus = () => [...bakery().contacts.values()].find(({ givenName }) => givenName === 'Gus')!;
  Object.assign(gus(), { jobTitle: 'Cook', lastUpdated: now });
  await client.save({ contactId: gus().id, contactType: 'Customer' }, 'UPDATE_CONTACT_SUCCESS');
  expect(gus()).toMatchObject({ jobTitle: 'Cook', contactType: 'Customer' });
  bakery().contacts.delete(gus().id);
});

test.each([
  ['a clock that is ahead', () => setClockAhead(3 * DAY), [{ email: 'dan@mail.example', field: 'EMAIL1' }]],
  ['an emptied e-mail address', () => undefined, [{ email: '', field: 'EMAIL1' }]],
])(
  'a new contact whose response was lost is not sent again, with %s',
  async (_name, prepare, emailAddresses) => {
    const now = new Date().toISOString();
    prepare();
    const client = await openPhone();
    // The service creates the contact, but the phone sees a failed upload and still has the
    // contact waiting.
    service.control.fail({ contains: 'UpdateOrCreateContactV2', loseAnswer: true, times: 1 });
    await client.save({ givenName: 'Dan', emailAddresses }, 'UPDATE_CONTACT_FAIL');
    const dans = () => [...bakery().contacts.values()].filter(({ givenName }) => givenName === 'Dan');
    // The service keeps no empty addresses.
    const kept = emailAddresses.filter(({ email }) => email);
    // Gives the new contact the real time, which in the first case lies three days behind the
    // phone's clock. The phone has to recognise its own contact in spite of that, or settling
    // would create a second Dan.
    Object.assign(dans()[0], { dateCreated: now, lastUpdated: now, emailAddresses: kept });
    await client.settle();
    expect(dans()).toHaveLength(1);
    bakery().contacts.delete(dans()[0].id);
  },
);

// In the second case the phone sent no family name and the colleague added one, so the names no
// longer agree in full and the contact must still be recognised.
test.each([
  ['corrected', 'Reed'],
  ['corrected and named in full', null],
])(
  'a new contact whose response was lost stays as a colleague has %s it there',
  async (_what, familyName) => {
    const client = await openPhone();
    service.control.fail({ contains: 'UpdateOrCreateContactV2', loseAnswer: true, times: 1 });
    const typed = {
      givenName: 'Fay',
      familyName,
      jobTitle: 'Bker',
      phoneNumbers: [phone(OLD), phone(NEW, 2)],
    };
    await client.save(typed, 'UPDATE_CONTACT_FAIL');
    const fays = () => [...bakery().contacts.values()].filter(({ givenName }) => givenName === 'Fay');
    // The colleague put another number in the slot where the phone had sent NEW. The colleague's
    // number keeps PHONE2 and the user's moves to PHONE3, while 'Baker' stays over the mistyped
    // 'Bker'.
    const phoneNumbers = [phone(OLD), phone(SECOND, 2)];
    const corrected = { familyName: 'Reed', jobTitle: 'Baker' };
    Object.assign(fays()[0], { ...corrected, phoneNumbers, lastUpdated: new Date().toISOString() });
    await client.settle();
    expect(fays()).toMatchObject([{ ...corrected, phoneNumbers: [...phoneNumbers, phone(NEW, 3)] }]);
    bakery().contacts.delete(fays()[0].id);
  },
);

test('a new contact that was corrected before its response was lost has only what was corrected', async () => {
  const client = await openPhone();
  client.setConnected(false);
  const typed = (number: string, email: string, jobTitle: string) => ({
    jobTitle,
    emailAddresses: [{ email, field: 'EMAIL1' }],
    faxNumbers: [phone(OLD), phone(NEW)].map((fax, index) => ({ ...fax, field: `FAX${index + 1}` })),
    phoneNumbers: [phone(number)],
    socialAccounts: ['hal', 'hal.bakes'].map((name) => ({ name, type: 'Facebook' })),
  });
  await client.save(
    { givenName: 'Hal', ...typed(OLD, 'hal@mial.example', 'Bker') },
    'UPDATE_CONTACT_PENDING',
  );
  const [hal] = await client.getUnsyncedContacts();
  const corrected = typed(NEW, 'hal@mail.example', 'Baker');
  // The contact has no id from the service yet, so the correction names the phone's row.
  await client.save({ id: hal.id, ...corrected }, 'UPDATE_CONTACT_PENDING');
  service.control.fail({ contains: 'UpdateOrCreateContactV2', loseAnswer: true, times: 1 });
  client.setConnected(true);
  // Back online, saving another new contact also gets the waiting one sent.
  await client.save({ givenName: 'Ida' }, 'UPDATE_CONTACT_FAIL');
  const hals = () => [...bakery().contacts.values()].filter(({ givenName }) => givenName === 'Hal');
  Object.assign(hals()[0], { jobTitle: 'Cook', lastUpdated: new Date().toISOString() });
  await client.settle();
  const { socialAccounts, ...sent } = corrected;
  // One element means that no second Hal was made. The phone number and the address must be the
  // corrected ones, while the colleague's 'Cook' stands against the 'Baker' that was already sent.
  expect(hals()).toEqual([
    expect.objectContaining({
      ...sent,
      jobTitle: 'Cook',
      phoneNumbers: [expect.objectContaining(phone(NEW))],
    }),
  ]);
  expect(await hal.socialAccounts.fetch()).toMatchObject(socialAccounts);
  // A Map may lose entries while it is walked through, so deleting inside the loop skips none of
  // the others.
  for (const { id: added, givenName } of bakery().contacts.values())
    if (givenName === 'Hal' || givenName === 'Ida') bakery().contacts.delete(added);
});

test('a fetched contact whose upload got no response becomes the row that was sent', async () => {
  const client = await openPhone();
  service.control.fail({ contains: 'UpdateOrCreateContactV2', loseAnswer: true, times: 1 });
  await client.save({ givenName: 'Eve', phoneNumbers: [phone(SECOND)] }, 'UPDATE_CONTACT_FAIL');
  await client.fetch();
  const { getRecords } = client.load<typeof Records>('database/recordHelpers');
  const eves = (await getRecords({ tableName: 'Contacts' }).fetch()).filter(
    ({ givenName }) => givenName === 'Eve',
  );
  // Two rows would mean that the fetch added the contact beside the unsent one. A single row with
  // a numeric id shows that the waiting row took over the service's id.
  expect(eves.map(({ contactId }) => contactId)).toEqual([expect.any(Number)]);
});

test('what the user has no right to do is undone, and later changes come in again', async () => {
  changeAtService({ userId: 101, jobTitle: null });
  // Starting without custom values and tags makes the undone state plain to see: null for the tags
  // and 0 relations.
  bakery().customValues.delete(id);
  for (const tag of bakery().tags) tag.contactIds = [];
  const client = await openPhone('tom@harborbakery.example');
  const customFields = [{ customFieldId: 301, name: 'Cake', type: 'Text', value: 'Sponge' }];
  const change = { jobTitle: 'Chef', phoneNumbers: [phone(NEW)], customFields, tags: [{ name: 'Mine' }] };
  await client.save({ contactId: id, ...change }, 'UPDATE_CONTACT_FAIL');
  const contact = await client.stored();
  expect([contact.offlineSyncStatus, contact.jobTitle, contact.cache_phoneNumber]).toEqual([
    'SYNCED',
    null,
    OLD,
  ]);
  expect([contact.cache_tags, await contact.customFieldRelations.fetchCount()]).toEqual([null, 0]);

  const count = await client.getContactsCount();
  await client.run({ type: 'SOFT_DELETE_CONTACT', ids: [contact.id] }, 'DELETE_CONTACT_FAIL');
  // The refused deletion must leave the contact in the count and not waiting to be deleted.
  expect([contact.offlineSyncStatus, await client.getContactsCount()]).toEqual(['SYNCED', count]);
  // An edit still marked as unsent would hold on to 'Chef', so the new title arriving shows that
  // the refusal was fully undone.
  changeAtService({ jobTitle: 'Head buyer' });
  expect(await client.settle()).toMatchObject({ jobTitle: 'Head buyer' });
});

// Only 403 undoes the edit on the phone, back to 'Baker'. After 400 or 503 the user's 'Chef' is
// kept.
test.each([
  ['an HTTP status', { status: 403 }, 'Baker'],
  ['an HTTP status that only blames the content', { status: 400 }, 'Chef'],
  ['an outage', { status: 503 }, 'Chef'],
])('an edit that is refused by %s', async (_name, fault, jobTitle) => {
  const client = await openPhone();
  service.control.fail({ contains: 'UpdateOrCreateContactV2', ...fault, times: 1 });
  await client.save({ contactId: id, jobTitle: 'Chef' }, 'UPDATE_CONTACT_FAIL');
  expect((await client.stored()).jobTitle).toBe(jobTitle);
});

// A refusal brings the contact back as SYNCED. An outage leaves it marked DELETED on the phone,
// although the service still has it.
test.each([
  ['an HTTP status', { status: 403 }, 'SYNCED'],
  ['an outage', { status: 503 }, 'DELETED'],
])('a deletion that is refused by %s', async (_name, fault, status) => {
  const client = await openPhone();
  const contact = await client.stored();
  service.control.fail({ contains: 'DeleteContacts', ...fault, times: 1 });
  await client.run({ type: 'SOFT_DELETE_CONTACT', ids: [contact.id] }, 'DELETE_CONTACT_FAIL');
  expect([contact.offlineSyncStatus, bakery().contacts.has(id)]).toEqual([status, true]);
});

test('refused tags leave the phone, and the contact is not sent again', async () => {
  for (const tag of bakery().tags) tag.contactIds = tag.id === 401 ? [id] : [];
  const client = await openPhone();
  // Just the tags are refused here, so the title must stay and the contact must count as sent,
  // while the phone's tags return to 401.
  service.control.fail({ contains: 'UpdateContactTags', denies: true });
  await client.save(
    { contactId: id, jobTitle: 'Chef', tags: [{ id: 402, name: 'Lead' }] },
    'UPDATE_CONTACT_FAIL',
  );
  const contact = await client.stored();
  expect([contact.offlineSyncStatus, contact.jobTitle]).toEqual(['SYNCED', 'Chef']);
  expect((await contact.tags.fetch()).map(({ tagId }) => tagId)).toEqual([401]);
});

test('a change of a contact that a fetch has just removed writes nothing', async () => {
  const client = await openPhone();
  const { getRecords } = client.load<typeof Records>('database/recordHelpers');
  const before = await getRecords({ tableName: 'Contacts' }).fetchCount();
  // No row has this id. The count must stay the same, so the change may not be stored as a new
  // contact.
  await client.save({ id: 'gone', contactId: 999, contactType: 'Customer' }, 'UPDATE_USAGE_METADATA');
  await untilQuiet(service);
  expect(await getRecords({ tableName: 'Contacts' }).fetchCount()).toBe(before);
});

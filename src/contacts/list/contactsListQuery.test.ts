/*
 * Runs the list's queries against a real table filled with five contacts, chosen so that each
 * search finds a different mix of them. find goes the way the list does: it reads the keys, parses
 * them and then reads the contacts by id. The last test changes contact 4 for good, so tests that
 * rely on the original data have to come before it.
 */
import { resetRecords } from '../../database/resetRecords';
import type { ContactEntry } from '../contactEntries';
import { mergeContacts, softDeleteContacts } from '../contactsWriter';
import { parseContactKeys, readContactKeys, readContacts, type ContactsView } from './contactsListQuery';

/**
 * A higher id means a later date, so by date the contacts run 4, 3, 2, 1. The other fields are
 * spread last and can replace a default, as the null date of contact 5 does.
 */
const entry = (
  id: number,
  givenName: string,
  familyName: string,
  others: ContactEntry = {},
): ContactEntry => ({
  id,
  givenName,
  familyName,
  emailAddresses: [],
  phoneNumbers: [],
  dateCreated: `2024-01-${10 + id}T08:00:00.000Z`,
  ...others,
});

beforeAll(async () => {
  await resetRecords();
  await mergeContacts(
    [
      entry(1, 'Özlem', 'Kaya', { contactType: 'Lead' }),
      entry(2, 'Hannah', 'Berg', {
        middleName: 'Ängla-Maria',
        contactType: 'Customer',
        company: { id: 1, companyName: 'Mill' },
      }),
      entry(3, 'Bo', 'Lee', {
        company: { id: 2, companyName: 'Annex [1]' },
        tags: [{ id: 4, name: 'Früh-Kunde', description: 'Before "six"', categoryName: 'Habits' }],
      }),
      entry(4, '', '', {
        emailAddresses: [{ email: 'Joan@Example.com', field: 'EMAIL1' }],
        contactType: 'Other',
      }),
      entry(5, '4 Seasons', '', { dateCreated: null }),
    ],
    'remote',
  );
});

const anyone: ContactsView = { contactFilters: null, contactQuery: '', sortByField: 'NAME_A_TO_Z' };

/**
 * Gives each contact as its section letter and contactId, so "B3" is contact 3 under B. The keys
 * set the order, because readContacts promises none; the map brings the two together.
 */
async function find(view: Partial<ContactsView>, limit = 10): Promise<string> {
  const keys = parseContactKeys(await readContactKeys({ ...anyone, ...view }, limit));
  const contacts = new Map(
    (await readContacts(keys.map(({ id }) => id))).map((contact) => [contact.id, contact]),
  );
  return keys.map(({ id, section }) => section + contacts.get(id)!.contactId).join(' ');
}

// Some cases hold only because of a detail in the query. 'hannah erg' finds nobody although "Berg"
// contains "erg". 'name' is found in the JSON text of the tags, where it is a key, but in none of
// the parsed values, so the second check rejects it.
test.each<[string, Partial<ContactsView>, string]>([
  ['by name, with letters of their own after Z', {}, '#5 B3 H2 J4 #1'],
  ['backwards', { sortByField: 'NAME_Z_TO_A' }, '#1 J4 H2 B3 #5'],
  ['newest first, and without a date before all', { sortByField: 'DATE_CREATED' }, '#5 J4 B3 H2 #1'],
  ['one type', { contactFilters: ['Lead'] }, '#1'],
  ['two types', { contactFilters: ['Lead', 'Customer'] }, 'H2 #1'],
  ['no type chosen', { contactFilters: [] }, '#5 B3 H2 J4 #1'],
  ['a text in a name, a company or an address', { contactQuery: 'ANN' }, 'B3 H2'],
  ['an address', { contactQuery: 'joan@' }, 'J4'],
  ['a text across two names', { contactQuery: 'a b' }, 'H2'],
  ['a name without its middle one', { contactQuery: 'Hannah Berg ' }, 'H2'],
  ['names in another order', { contactQuery: 'maria berg ÄN' }, 'H2'],
  ['no name that lacks one of the words', { contactQuery: 'hannah erg' }, ''],
  ['a letter with a mark, in either case', { contactQuery: 'ÖZ' }, '#1'],
  ['the same in small letters', { contactQuery: 'özl' }, '#1'],
  ['a tag', { contactQuery: 'früh' }, 'B3'],
  ["a tag's description", { contactQuery: 'six' }, 'B3'],
  ['signs that are escaped in the stored form of tags', { contactQuery: 'e "six' }, 'B3'],
  ["a tag's category", { contactQuery: 'habit' }, 'B3'],
  ['what only the stored form of tags holds', { contactQuery: 'name' }, ''],
  ['signs that have a meaning in patterns', { contactQuery: '[1]' }, 'B3'],
  ['a sign that stands for any text in patterns', { contactQuery: '*' }, ''],
  ['a blank', { contactQuery: '  ' }, ''],
  ['both at once', { contactQuery: 'a', contactFilters: ['Other'] }, 'J4'],
])('finds %s', async (_name, view, found) => {
  expect(await find(view)).toBe(found);
});

// The limit has to apply after sorting: these are the first two of '#5 B3 H2 J4 #1'.
test('the first ones are those of the whole list', async () => {
  expect(await find({}, 2)).toBe('#5 B3');
});

test('a removed address neither shows nor matches, and a deleted contact is gone before the service knows', async () => {
  // The id is fetched while the address still exists, because the search for 'joan' finds nothing
  // once it is removed.
  const [{ id }] = parseContactKeys(await readContactKeys({ ...anyone, contactQuery: 'joan' }, 1));
  await mergeContacts([{ id: 4, emailAddresses: [] }], 'local');
  expect(await find({ contactQuery: 'joan' })).toBe('');
  expect((await readContacts([id]))[0].cache_emailAddress).toBeNull();
  await softDeleteContacts({ ids: [id] });
  // Contact 4 is the only one of type 'Other', so the result is empty as soon as it is no longer
  // listed.
  expect(await find({ contactFilters: ['Other'] })).toBe('');
});

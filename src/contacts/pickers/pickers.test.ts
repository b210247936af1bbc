/*
 * Covers the pickers at three levels: the keys of the rows built from given matches, the queue
 * that hands phone contacts on to be created, and the two searches, run on contacts that the
 * writers have stored first. The row cases need no storage, as the matches are passed in. The
 * search cases share the data of one setup and only read it, so their order does not matter.
 */
import { initialAccountDetails } from '../../session/accountDetailsReducer';
import { initialSession } from '../../session/sessionState';
import { connectStore, type RootState } from '../../state/access';
import { getContactById, mergeContacts, softDeleteContacts } from '../contactsWriter';
import { createOrUpdateNativeContacts } from '../device/nativeContactsWriter';
import { ImportQueue } from './ImportQueue';
import { readNativeContacts, readOwnContacts } from './pickerQueries';
import { buildPickerRows, type PickerProps } from './pickerRows';
import type { PickerContacts } from './usePickerContacts';

const ann = { id: 'a', givenName: 'Ann' };
const none = { query: '', contacts: [], count: 0 };
/**
 * The count is the total of matches and may exceed the contacts read so far, here 3 against 1.
 */
const phone = { query: '', contacts: [{ id: 'p' }], count: 3 };
const message = { type: 'message', addQueryAsPhoneNumberTitle: 'Message:' } as const;

// Each case names only what differs from the defaults, then the keys expected without and with the
// improved list. For "an" with a match only in the phone, the first list shows noResults and
// deviceCount, while the improved one shows p at once.
test.each<[string, Partial<PickerProps>, Partial<PickerContacts>, string, string]>([
  ['one character without a match', { query: '1' }, {}, '', ''],
  ['digits', { query: '12' }, { own: [ann] }, 'a message_filled', 'a message_filled'],
  ['a letter among digits', { query: '12a' }, {}, 'noResults', 'noResults'],
  ['only the phone has a match', { query: 'an' }, { device: phone }, 'noResults deviceCount', 'p'],
  [
    'the link was pressed',
    { query: 'an', showNativeContacts: true },
    { own: [ann], device: phone },
    'a header p',
    'a p',
  ],
  ['any text as an address', { query: 'an', addQueryAsEmail: 'New email' }, {}, '-1', '-1'],
  [
    'own contacts are still to be read',
    { query: '12' },
    { own: [ann], device: phone, hasMoreOwn: true },
    'a',
    'a',
  ],
])('the rows for %s', (_name, props, found, ...expected) => {
  // Joining the keys makes a case fail on a wrong order as well as on a missing row.
  const keysOf = (isImproved: boolean) =>
    buildPickerRows(
      { ...message, ...props },
      { own: [], device: none, hasMoreOwn: false, ...found },
      isImproved,
    )
      .map(({ key }) => key)
      .join(' ');
  expect([keysOf(false), keysOf(true)]).toEqual(expected);
});

// The second add of ann returns false after the flush, so the queue remembers what it has sent. No
// flush follows bob, yet create must have been called for it by the next line, in a batch of its
// own.
test('a contact of the phone is created once, also when it is added after the picker has closed', () => {
  const create = jest.fn(async () => undefined);
  const queue = new ImportQueue(create);
  const close = queue.open();
  queue.add({ sortingName: 'ann' });
  queue.flush();
  expect(queue.add({ sortingName: 'ann' })).toBe(false);
  close();
  queue.add({ sortingName: 'bob' });
  expect(create.mock.calls).toEqual([[[{ sortingName: 'ann' }]], [[{ sortingName: 'bob' }]]]);
});

describe('the search', () => {
  const numbers = (...list: string[]) => ({ phoneNumbers: list.map((number) => ({ number })) });

  beforeAll(async () => {
    const accountDetails = { ...initialAccountDetails, details: { appCountryCode: 'DE' } };
    const state = { session: initialSession, accountDetails } as RootState;
    connectStore({ getState: () => state, dispatch: (action) => action, subscribe: () => () => undefined });
    await mergeContacts(
      [
        {
          id: 1,
          givenName: 'Zoe',
          middleName: 'Maria',
          familyName: 'de la Cruz Ames',
          contactType: 'Lead',
          ...numbers('(415) 555-0101', '', '+43 664 123456'),
        },
        { id: 2, givenName: 'Amy', familyName: 'Élan', contactType: 'Customer', ...numbers() },
        { id: 3, givenName: 'Amos', ...numbers('415 555 0103') },
      ],
      'remote',
    );
    // The merged id 3 is looked up as contactId, because the deletion takes the id of the stored
    // record instead.
    await softDeleteContacts({ ids: [(await getContactById({ id: 3, idField: 'contactId' }))!.id] });
    await createOrUpdateNativeContacts([
      { id: 'line', givenName: 'orva phone call', ...numbers('415 555 0104') },
      { id: 'pat', givenName: 'Pat', ...numbers('415 555 0105') },
    ]);
  });

  // The number after the name counts phone numbers: Zoe is given three, one of them empty, and is
  // expected with 2. "555-01" must not find the deleted Amos, "zoe ruz" fails since a word has to
  // match from its start, and "%" is no wildcard. "am" also fits Zoe's Ames, but her type Lead
  // does not match "Cust".
  test.each([
    ['', [], ['Zoe 2', 'Amy 0']],
    ['amy É', [], ['Amy 0']],
    ['zoe cruz', [], ['Zoe 2']],
    ['de la Cruz', [], ['Zoe 2']],
    ['Ames, Zoe', [], ['Zoe 2']],
    ['zoe ruz', [], []],
    ['555-01', [], ['Zoe 2']],
    ['(415) 555-0101', [], ['Zoe 2']],
    ['0043 664 123456', [], ['Zoe 2']],
    ['0664 1234', [], ['Zoe 2']],
    ['%', [], []],
    ['-', [], []],
    ['am', ['Cust', ''], ['Amy 0']],
  ])('for "%s" among the types %j', async (query, filterTypes, expected) => {
    const found = await readOwnContacts({ query, filterTypes, limit: 10 });
    expect(found.map(({ givenName, phoneNumbers }) => `${givenName} ${phoneNumbers?.length}`)).toEqual(
      expected,
    );
  });

  // Both entries contain 555, so the count has to leave out the same entry as the list does.
  test('leaves out the address book’s entry for the business line', async () => {
    expect(await readNativeContacts({ query: '555', limit: 10 })).toMatchObject({
      count: 1,
      contacts: [{ givenName: 'Pat' }],
    });
  });
});

/*
 * Checks that one user's edits can be laid over a contact that others have changed meanwhile. Each
 * table row gives four states of a contact: the difference between the first two is applied to the
 * third and must produce the fourth, and applying it again must alter nothing. A last test covers
 * a stored contact whose earlier state is unknown, where the values it has win over those of the
 * service.
 */
import { initialAccountDetails } from '../session/accountDetailsReducer';
import { initialSession } from '../session/sessionState';
import { connectStore, type RootState } from '../state/access';
import { applyChanges, diffContacts, everythingOf } from './contactChanges';
import type { ContactEntry } from './contactEntries';

/**
 * Just these two slices exist; the cast hides that another one would read as undefined.
 */
const state = { session: initialSession, accountDetails: initialAccountDetails } as RootState;
connectStore({ getState: () => state, dispatch: (action) => action, subscribe: () => () => undefined });

/**
 * The position decides the slot, and null leaves its slot without an entry. `phones(null, B)`
 * gives a single entry, B in PHONE2, so a table row can remove A without moving B up. Where the
 * service holds B and A in swapped order by then, A is still the one removed, and `phones(B)`
 * remains.
 */
const phones = (...numbers: (string | null)[]) => ({
  phoneNumbers: numbers.flatMap((number, index) => (number ? { number, field: `PHONE${index + 1}` } : [])),
});
/**
 * Unlike `phones`, this keeps blank texts: `emails('')` has an entry for EMAIL1 with no address in
 * it, as a cleared field would.
 */
const emails = (...list: string[]) => ({
  emailAddresses: list.map((email, index) => ({ email, field: `EMAIL${index + 1}` })),
});
/**
 * With five slots taken by A, B, B, B and C, a new D goes to the second: it displaces a repeated
 * B, and no distinct number is lost.
 */
const [A, B, C, D] = ['4155550101', '4155550102', '4155550103', '4155550104'];
const lines = (line1: string, locality: string, postalCode: string | null) => ({
  addresses: [{ field: 'BILLING', line1, locality, postalCode, zipCode: postalCode }],
});
/**
 * Has no `zipCode` key and a null `postalCode`. Neither may count as a cleared code: a change of
 * `line1` must leave the service's 94107 in place.
 */
const billing = { field: 'BILLING', line1: '1 Pier Road', postalCode: null };

/** Opened, saved, and what the service holds by then; last what has to come out. */
test.each<[string, ContactEntry, ContactEntry, ContactEntry, ContactEntry]>([
  ['a second number that arrived stays', phones(A), phones(C), phones(A, B), phones(C, B)],
  ['two people add a number', phones(A), phones(A, C), phones(A, B), phones(A, B, C)],
  ['a removed number that someone else has replaced', phones(A, B), phones(A), phones(A, C), phones(A, C)],
  ['a removed number that has moved', phones(A, B), phones(null, B), phones(B, A), phones(B)],
  ['a changed number that someone else has removed', phones(A, B), phones(A, C), phones(A), phones(A, C)],
  [
    'a new number when all slots are taken',
    phones(A),
    phones(A, D),
    phones(A, B, B, B, C),
    phones(A, D, B, B, C),
  ],
  [
    'a number written in another way is the same one',
    phones(),
    phones(A),
    phones('(415) 555-0101'),
    phones('(415) 555-0101'),
  ],
  ['two numbers that changed places', phones(A, B), phones(B, A), phones(A, B), phones(B, A)],
  ['numbers that moved up', phones(A, B, C), phones(B, C), phones(A, B, C), phones(B, C)],
  [
    'a cleared address that someone else has corrected',
    emails('a@x.example'),
    emails(''),
    emails('b@x.example'),
    emails('b@x.example'),
  ],
  [
    'two extensions of one number',
    phones(`${A} x12`),
    phones(`${A} x12`, `${A} x34`),
    phones(`${A} x12`),
    phones(`${A} x12`, `${A} x34`),
  ],
  [
    'the type of a number that stands there twice',
    phones(A, A),
    {
      phoneNumbers: [
        { field: 'PHONE1', number: A, type: 'Home' },
        { field: 'PHONE2', number: A },
      ],
    },
    phones(A, A),
    {
      phoneNumbers: [
        { field: 'PHONE1', number: A, type: 'Home' },
        { field: 'PHONE2', number: A },
      ],
    },
  ],
  [
    'the type of a number that someone else corrected',
    { phoneNumbers: [{ field: 'PHONE1', number: A, type: 'Work' }] },
    { phoneNumbers: [{ field: 'PHONE1', number: A, type: 'Home' }] },
    { phoneNumbers: [{ field: 'PHONE1', number: B, type: 'Work' }] },
    { phoneNumbers: [{ field: 'PHONE1', number: B, type: 'Home' }] },
  ],
  [
    'an e-mail address without a slot',
    emails('a@x.example'),
    emails('c@x.example'),
    { emailAddresses: [...emails('a@x.example').emailAddresses, { email: 'b@x.example', field: null }] },
    { emailAddresses: [...emails('c@x.example').emailAddresses, { email: 'b@x.example', field: null }] },
  ],
  [
    'the postal code that the phone does not store',
    { addresses: [billing] },
    { addresses: [{ ...billing, line1: '2 Pier Road' }] },
    { addresses: [{ ...billing, zipCode: '94107' }] },
    { addresses: [{ ...billing, line1: '2 Pier Road', zipCode: '94107' }] },
  ],
  [
    'a corrected street of an address that someone else has replaced',
    lines('1 Peir Road', 'Salem', '97301'),
    lines('1 Pier Road', 'Salem', '97301'),
    lines('8 Elm Street', 'Bend', '97701'),
    lines('8 Elm Street', 'Bend', '97701'),
  ],
  [
    'a new address in place of one that someone else has corrected',
    lines('1 Peir Road', 'Salem', '97301'),
    lines('8 Elm Street', 'Bend', '97701'),
    lines('1 Peir Road', 'Salem', '97302'),
    lines('8 Elm Street', 'Bend', '97701'),
  ],
  [
    'two corrections of an address',
    lines('1 Peir Road', 'Salem', null),
    lines('1 Pier Road', 'Salem', null),
    lines('1 Peir Road', 'Salem', '97301'),
    lines('1 Pier Road', 'Salem', '97301'),
  ],
  [
    'values, custom values and tags that the user left alone',
    { jobTitle: 'Baker', website: 'a.example' },
    {
      jobTitle: 'Chef',
      website: 'a.example',
      customFields: [{ customFieldId: 1, value: 'Plum' }],
      tags: [{ id: 4 }],
    },
    {
      jobTitle: 'Cook',
      website: 'b.example',
      customFields: [{ customFieldId: 2, value: '5' }],
      tags: [{ id: 3 }],
    },
    {
      jobTitle: 'Chef',
      website: 'b.example',
      customFields: [
        { customFieldId: 2, value: '5' },
        { customFieldId: 1, value: 'Plum' },
      ],
      tags: [{ id: 3 }, { id: 4 }],
    },
  ],
  [
    'a company that was taken away',
    { company: { id: 'local', companyId: 5, companyName: 'Lee' } },
    { company: {} },
    { company: { id: 5, companyName: 'Lee' }, jobTitle: 'Chef' },
    { company: null, jobTitle: 'Chef' },
  ],
])('%s', (_name, opened, saved, atService, expected) => {
  // Computed without a look at the service's copy. In the company row the saved `{}` turns into a
  // null company, while the job title is absent from both states and so counts as unchanged; the
  // service's 'Chef' stays.
  const changes = diffContacts(opened, saved);
  const result = applyChanges(atService, [changes]);
  expect(result).toEqual(expected);
  // The response may be lost, and the changes are sent again.
  expect(applyChanges(result, [changes])).toEqual(expected);
});

// Without an earlier state an edit cannot be told from an old value, so each value present counts
// as changed.
test('a contact without recorded changes overwrites what it has a value for', () => {
  // The null `website` leaves 'b.example' in place, but the address goes over as a whole, so its
  // blank town and null postal code replace 'Bend' and '97701'.
  const stored = { ...phones(C), ...lines('1 Pier Road', '', null), jobTitle: 'Chef', website: null };
  const atService = {
    ...phones(A, B),
    ...lines('8 Elm Street', 'Bend', '97701'),
    jobTitle: 'Cook',
    website: 'b.example',
  };
  // C takes the slot of A, and B stays because the stored contact has nothing for PHONE2.
  expect(applyChanges(atService, [everythingOf(stored)])).toEqual({
    ...atService,
    ...phones(C, B),
    ...lines('1 Pier Road', '', null),
    jobTitle: 'Chef',
  });
});

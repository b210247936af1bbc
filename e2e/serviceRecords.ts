/*
 * Adds one known contact to an account's data and reads selected records back out of it. The
 * readers return plain arrays in stored order, empty when nothing matches, so a test can count or
 * compare them directly.
 */
import type { AccountData } from '../service/state.ts';

/** A contact with one number and one address, whose name is the first in the list. */
export const ABBY = { id: 9001, name: 'Abby Aaron', number: '15035550771', email: 'abby@aaron.example' };

/**
 * The record is keyed by its id, so a second call replaces it. Its phone number is ABBY.number
 * written nationally: 15035550771 becomes (503) 555-0771.
 */
export function addAbby({ contacts }: AccountData): void {
  contacts.set(ABBY.id, {
    id: ABBY.id,
    givenName: 'Abby',
    familyName: 'Aaron',
    contactType: 'Customer',
    dateCreated: '2024-03-05T12:00:00.000Z',
    lastUpdated: '2024-03-05T12:00:00.000Z',
    phoneNumbers: [{ number: '(503) 555-0771', field: 'PHONE1', type: 'MOBILE' }],
    emailAddresses: [{ email: ABBY.email, field: 'EMAIL1' }],
    faxNumbers: [],
    addresses: [],
    socialAccounts: [],
  });
}

/**
 * Compares the given name alone, so a full name finds nothing.
 */
export const contactsNamed = ({ contacts }: AccountData, name: string) =>
  [...contacts.values()].filter(({ givenName }) => givenName === name);

export const tasksTitled = ({ tasks }: AccountData, wanted: string) =>
  [...tasks.values()].filter(({ title }) => title === wanted);

export const notesOf = ({ notes }: AccountData, id: number) =>
  [...notes.values()].flatMap(({ body, contactId }) => (contactId === id ? [body] : []));

/**
 * A tag may have no list of contacts, which counts as not holding this one.
 */
export const tagsOf = ({ tags }: AccountData, id: number) =>
  tags.flatMap(({ name, contactIds }) => (contactIds?.includes(id) ? [name] : []));

/**
 * Leaves out incoming messages and other kinds of elements. An unknown number gives an empty list.
 */
export const textsSentTo = ({ conversations }: AccountData, number: string) =>
  (conversations.get(number)?.elements ?? []).flatMap(({ data, outgoing, type }) =>
    outgoing && type === 'message' ? [data.message] : [],
  );

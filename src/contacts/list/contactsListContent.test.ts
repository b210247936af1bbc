/*
 * Checks the two pure functions behind the contacts screen: which content a state leads to, and
 * which rows get a header. Each case of the table names just what differs from a settled, empty
 * account, so the order of the checks in chooseContent shows in the cases that set several things
 * at once.
 */
import { chooseContent, toEntries, type ListState } from './contactsListContent';

const settled: ListState = {
  contacts: [],
  deviceContacts: [],
  contactFilters: null,
  query: '',
  isSearchMode: false,
  isLoading: false,
  isRefreshing: false,
  isPreviouslySynced: true,
  isDisconnected: false,
  error: '',
};
const firstFetch = { isLoading: true, isPreviouslySynced: false };
const search = { isSearchMode: true, query: 'ann' };
/**
 * Only the number of contacts matters to chooseContent, so plain numbers will do.
 */
const some = (length: number) => Array.from({ length }, (_, id) => id);

// The first four cases surround the limits of a first fetch: 149 contacts are too few and 150 are
// enough, but during a refresh the limit falls to 1, so 3 are enough and 0 are not.
test.each<[string, Partial<ListState>, string]>([
  ['a first fetch with few contacts so far', { ...firstFetch, contacts: some(149) }, 'placeholders'],
  ['a first fetch with many', { ...firstFetch, contacts: some(150) }, 'list'],
  ['a first fetch that somebody asked for', { ...firstFetch, contacts: some(3), isRefreshing: true }, 'list'],
  ['the same without contacts so far', { ...firstFetch, isRefreshing: true }, 'placeholders'],
  ['a later fetch', { isLoading: true, contacts: some(3) }, 'list'],
  ['the moment before the database answers', { contacts: undefined }, 'placeholders'],
  ['the same in a search', { contacts: undefined, ...search }, 'placeholders'],
  ['a database that never answers', { contacts: undefined, error: 'Restart' }, 'error'],
  ['contacts in spite of an error', { contacts: some(1), error: 'Restart', isDisconnected: true }, 'list'],
  ['a search without a match', { ...search, error: 'Restart' }, 'noResults'],
  ['a search that only the phone answers', { ...search, deviceContacts: some(1) }, 'list'],
  ['a type that nobody has', { contactFilters: ['Lead'], isDisconnected: true }, 'noResults'],
  ['an error without contacts', { error: 'Restart', isDisconnected: true }, 'error'],
  ['no connection and no contacts', { isDisconnected: true, isSearchMode: true }, 'offline'],
  ['a search without contacts, before anything is typed', { isSearchMode: true }, 'searchHint'],
  ['a new account', {}, 'empty'],
])('%s', (_name, state, content) => {
  // An explicit undefined in a case replaces the empty array of settled, which is how "not
  // answered yet" differs from "no contacts".
  expect(chooseContent({ ...settled, ...state })).toBe(content);
});

/**
 * "#" stands at both ends because digits sort before the letters and characters such as "Ö" after
 * them.
 */
const contacts = ['#', 'A', 'A', 'B', '#'].map((section, index) => ({ id: String(index), section }));
const headers = (onlyHeader?: string) =>
  toEntries({ contacts, onlyHeader, deviceContacts: [] }).map((entry) =>
    entry.kind === 'contact' ? entry.header : null,
  );

test('every run of one letter has its header, and a list by date a single one', () => {
  expect(headers()).toEqual(['#', 'A', undefined, 'B', '#']);
  expect(headers('Recent')).toEqual(['Recent', undefined, undefined, undefined, undefined]);
});

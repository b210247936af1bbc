/*
 * Checks which fields of a listed contact become its title and subtitle. The store is connected
 * first with only the account details filled in, and each case then passes a partial contact
 * through describeContact.
 */
import { initialAccountDetails } from '../../session/accountDetailsReducer';
import { connectStore, type RootState } from '../../state/access';
import type { ListedContact } from './contactsListQuery';
import { describeContact } from './describeContact';

const state = { accountDetails: initialAccountDetails } as RootState;
connectStore({ getState: () => state, dispatch: (action) => action, subscribe: () => () => undefined });

const ann = { givenName: 'Ann' };
const email = { cache_emailAddress: 'ann@lee.example' };
const phone = { cache_phoneNumber: '+14155550117' };
const company = { cache_companyName: 'Lee & Co' };

// The first three cases drop the strongest remaining field each time, so the next one has to take
// over the subtitle. The last two have no name, so the only field moves up to the title and the
// subtitle must be empty.
test.each<[string, Partial<ListedContact>, string, string]>([
  ['the company says most', { ...ann, ...company, ...email, ...phone }, 'Ann', 'Lee & Co'],
  ['then the address', { ...ann, ...email, ...phone }, 'Ann', 'ann@lee.example'],
  ['then the number, as people write it', { ...ann, ...phone }, 'Ann', '(415) 555-0117'],
  ['an address alone stands once', email, 'ann@lee.example', ''],
  ['a number alone stands once', phone, '+1 (415) 555-0117', ''],
])('%s', (_name, contact, title, subtitle) => {
  expect(describeContact(contact as ListedContact)).toEqual({ title, subtitle });
});

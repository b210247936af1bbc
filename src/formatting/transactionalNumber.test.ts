import { connectStore, type RootState } from '../state/access';
import { formatTransactionalPhoneNumber } from './transactionalNumber';

function open(phoneNumber: string | null, appCountryCode: string | null): void {
  const state = {
    session: { phoneAccount: { phoneNumber } },
    accountDetails: { details: { appCountryCode } },
  };
  connectStore({
    getState: () => state as RootState,
    dispatch: (action) => action,
    subscribe: () => () => undefined,
  });
}

test.each<[unknown, string | null, string | null, string]>([
  ['(415) 555-0117', null, 'US', '14155550117'],
  ['(415) 555-0117', null, 'GB', '4155550117'],
  ['415.555.0117', '+1 (503) 555-0100', 'GB', '14155550117'],
  ['4155550117', '5035550100', 'US', '4155550117'],
  ['555-0117', '+1 (503) 555-0100', 'US', '15035550117'],
  ['555-0117', null, 'US', '5550117'],
  ['+1 415 555 0117', null, 'GB', '14155550117'],
  ['＊67*#', null, 'US', '＊67#'],
  ['Support', null, 'US', 'support'],
  [' support', null, 'US', ''],
  [4155550117, null, 'US', ''],
])('%s with the business number %s in %s', (number, businessNumber, country, expected) => {
  open(businessNumber, country);
  expect(formatTransactionalPhoneNumber(number)).toBe(expected);
});

/*
 * Tests the search container together with the sheet it renders, with fetch, logError and one
 * setting replaced. Each fetch is parked in requests with its own resolve and reject, so a test
 * decides when and in which order the answers arrive. The checks then read the screen, the
 * requested URLs or the mocked callbacks.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type * as Settings from '../../config/settings';
import { logError } from '../../utils/logError';
import { AddressAutoCompleteSelectContainer } from './AddressAutoCompleteSelect.container';

// Replaces placesUrl alone and keeps the other settings. The fetch stub parses each address with
// new URL, which throws on a relative one.
jest.mock('../../config/settings', () => {
  const { settings } = jest.requireActual<typeof Settings>('../../config/settings');
  return { settings: { ...settings, placesUrl: 'https://maps.test' } };
});
jest.mock('../../utils/logError');

type Answer = { url: URL; resolve: (body: unknown) => void; reject: (error: Error) => void };
/**
 * Filled in the order of the calls and emptied before each test, so requests[0] is the first fetch
 * of the running test.
 */
const requests: Answer[] = [];
const onAddressSelect = jest.fn();
const onQuery = jest.fn();

beforeEach(async () => {
  requests.length = 0;
  jest.spyOn(globalThis, 'fetch').mockImplementation(
    (url) =>
      new Promise((resolve, reject) => {
        const answer = (body: unknown) => resolve({ status: 200, json: async () => body } as Response);
        requests.push({ url: new URL(String(url)), resolve: answer, reject });
      }),
  );
  await render(
    <AddressAutoCompleteSelectContainer
      onAddressSelect={onAddressSelect}
      onCustomAddressSelect={() => {}}
      onQuery={onQuery}
      placesAutoCompleteKey="the key"
    />,
  );
});

const type = (text: string) => fireEvent.changeText(screen.getByLabelText('Search'), text);
/**
 * The name doubles as the place_id, which lets a test tell from the placeid of the next request
 * which row was pressed.
 */
const answer = (request: Answer, ...names: string[]) =>
  act(async () =>
    request.resolve({
      predictions: names.map((name) => ({ place_id: name, structured_formatting: { main_text: name } })),
    }),
  );

test('a search of three letters asks once, with the whole text, and one opening is one session', async () => {
  await type('Ma');
  expect(requests).toHaveLength(0);
  // Unencoded, the & and the # would cut the text short in a query string.
  await type('A & B #');
  await type('A & B #1');
  expect(requests.map(({ url }) => url.searchParams.get('input'))).toEqual(['A & B #', 'A & B #1']);
  expect(new Set(requests.map(({ url }) => url.searchParams.get('sessionToken'))).size).toBe(1);
});

test('late answers are dropped, also after the list was emptied', async () => {
  await type('Mill');
  await type('Mills');
  await answer(requests[1], 'new');
  await answer(requests[0], 'old');
  expect(screen.getByText('new')).toBeTruthy();
  expect(screen.queryByText('old')).toBeNull();

  await type('Mil');
  await type('');
  await answer(requests[2], 'late');
  // An empty query hides the list, so "late" would be missing in any case. Typing again brings the
  // list back and shows whether the late answer had been stored.
  await type('Oak');
  expect(screen.queryByText('late')).toBeNull();
});

test('a failed search keeps the list, and the log never sees the key', async () => {
  await type('Mill');
  await answer(requests[0], 'found');
  await type('Mills');
  // The message quotes the whole URL of the request, so a key in it would reach the log unless it
  // is removed on the way.
  await act(async () => requests[1].reject(new Error(`no route to ${requests[1].url}`)));
  expect(screen.getByText('found')).toBeTruthy();
  expect(logError).toHaveBeenCalledTimes(1);
  expect(JSON.stringify(jest.mocked(logError).mock.calls.map(([, error]) => String(error)))).not.toMatch(
    /key/,
  );
});

test('a picked place counts as typed until its details arrive, which change nothing once the sheet has gone', async () => {
  await type('Mill');
  await answer(requests[0], 'Mill Road');
  await fireEvent.press(screen.getByText(/Road/));
  expect(requests[1].url.searchParams.get('placeid')).toBe('Mill Road');
  expect(onQuery).toHaveBeenLastCalledWith('Mill Road');
  // Unmounting resets the pick to an empty string, which no longer equals "Mill Road" when the
  // details arrive.
  await screen.unmount();
  await act(async () => requests[1].resolve({ result: {} }));
  expect(onAddressSelect).not.toHaveBeenCalled();
});

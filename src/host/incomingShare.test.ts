/*
 * Checks that share links and ordinary links reach separate listeners, and that a share can be
 * taken once.
 */
import { Linking } from 'react-native';
import { onShareReceived, takeSharedText } from './incomingShare';
import { getLaunchLink, onLink } from './linking';

let mockPayloads: { mimeType: string; value: string }[] = [];
// Jest lifts this call above the imports and lets the factory use an outer variable only if its
// name starts with "mock".
jest.mock('expo-sharing', () => ({
  getSharedPayloads: () => mockPayloads,
  clearSharedPayloads: () => (mockPayloads = []),
}));

test('the link that announces a share never reaches the router', async () => {
  const [links, shares] = [jest.fn(), jest.fn()];
  const addListener = jest.spyOn(Linking, 'addEventListener');
  onLink(links);
  onShareReceived(shares);
  // Both listeners get both links, so each must ignore one.
  for (const url of ['orva://expo-sharing', 'orva://tasks'])
    addListener.mock.calls.forEach(([, listener]) => listener({ url }));
  expect(links.mock.calls).toEqual([['orva://tasks']]);
  expect(shares).toHaveBeenCalledTimes(1);

  jest.spyOn(Linking, 'getInitialURL').mockResolvedValue('orva://expo-sharing');
  expect(await getLaunchLink()).toBeNull();
});

test.each([
  ['text/plain', 'Hello', 'Hello'],
  ['text/plain', '', ''],
  ['image/png', 'content://media/1', null],
])('a share of %s "%s" is taken once', (mimeType, value, expected) => {
  mockPayloads = [{ mimeType, value }];
  // Taking a picture gives null but still clears it.
  expect([takeSharedText(), takeSharedText()]).toEqual([expected, null]);
});

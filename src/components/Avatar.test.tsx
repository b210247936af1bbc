/*
 * Checks which picture or initials an avatar shows while its image addresses are tried over the
 * network. A fake fetch leaves each request pending and files its resolver in `answers` under the
 * address, so a test decides when a reply arrives and with what status. `answer` sends that reply
 * inside `act`, and `picture` reads the result from the rendered tree. A test has to render before
 * it answers, because the component's own request is what creates the resolver.
 */
import { createHash } from 'node:crypto';
import { act, render, screen } from '@testing-library/react-native';
import Avatar from './Avatar.component';

jest.mock('../config/settings', () => {
  const { settings } = jest.requireActual('../config/settings');
  return { settings: { ...settings, avatarHost: 'avatars.test' } };
});

/**
 * The spaces around the given name must be trimmed for the initials to come out as AL. Bob has no
 * family name and so yields a single B.
 */
const ann = { id: 1, givenName: ' Ann ', familyName: 'Lee', avatarUri: 'https://pictures.test/ann' };
const bob = { id: 2, givenName: 'Bob', avatarUri: 'https://pictures.test/bob' };

/**
 * A repeated request for the same address replaces its resolver, so an answer goes to the latest
 * request.
 */
const answers: Record<string, (status: number) => void> = {};
beforeEach(() => {
  globalThis.fetch = jest.fn(
    (address) =>
      new Promise((resolve) => (answers[String(address)] = (status) => resolve({ status } as Response))),
  );
});

/**
 * An image source may be one object or an array; wrapping and flattening reads both alike. Without
 * an image the result is undefined.
 */
const picture = () =>
  screen.container
    .queryAll((node) => node.type === 'Image')
    .map(({ props }) => [props.source].flat()[0].uri)[0];

const answer = (address: string, status = 200) => act(async () => answers[address](status));

test('a recycled row shows the initials of its new contact, not the face of the last one', async () => {
  await render(<Avatar contact={ann} />);
  expect(screen.getByText('AL')).toBeOnTheScreen();
  await answer(ann.avatarUri);
  expect(picture()).toBe(ann.avatarUri);

  await screen.rerender(<Avatar contact={bob} />);
  expect(picture()).toBeUndefined();
  await answer(bob.avatarUri, 404);
  expect(picture()).toBeUndefined();
  expect(screen.getByText('B')).toBeOnTheScreen();
});

// The flower takes two UTF-16 units, so cutting the name after the first unit would leave half a
// character.
test('an emoji at the beginning of a name is shown whole', async () => {
  await render(<Avatar contact={{ id: 5, givenName: '🌸 Flower', familyName: 'Shop' }} singleInitial />);
  expect(screen.getByText('🌸')).toBeOnTheScreen();
});

// Bob's answer comes first and Ann's second, so a component that simply kept the last reply would
// show the wrong face.
test('a late answer for the last contact changes nothing', async () => {
  await render(<Avatar contact={ann} />);
  await screen.rerender(<Avatar contact={bob} />);
  await answer(bob.avatarUri);
  await answer(ann.avatarUri);
  expect(picture()).toBe(bob.avatarUri);
});

test.each([
  ['stays', false, 'https://pictures.test/1'],
  ['goes with hasDynamicUri', true, undefined],
])('the same contact’s picture %s when a new address has none', async (_name, hasDynamicUri, shown) => {
  const props = { contact: { id: 3 }, hasDynamicUri };
  await render(<Avatar {...props} uri="https://pictures.test/1" />);
  await answer('https://pictures.test/1');
  await screen.rerender(<Avatar {...props} uri="https://pictures.test/2" />);
  await answer('https://pictures.test/2', 500);
  expect(picture()).toBe(shown);
});

test('a contact with a picture of its own asks nobody', async () => {
  await render(<Avatar contact={{ ...ann, thumbnailPath: 'file:///ann.jpg' }} />);
  expect(fetch).not.toHaveBeenCalled();
});

test('the public service is asked by the digest of the plain lower-case address', async () => {
  await render(<Avatar contact={{ id: 4, cache_emailAddress: ' Ann.Lee@Shop.com ' }} size={40} />);
  const digest = createHash('md5').update('ann.lee@shop.com').digest('hex');
  expect(fetch).toHaveBeenCalledWith(`https://avatars.test/avatar/${digest}?s=40&d=404`);
});

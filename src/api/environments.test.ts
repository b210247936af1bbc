/*
 * Checks which name and address a stored environment choice leads to, unknown choices included,
 * and the form of the sign-in proof.
 */
import { connectStore, type StoreAccess } from '../state/access';
import { getChallenge, getCurrentApiUrl, getCurrentEnv, getVerifier } from './environments';

test.each([
  [null, 'prod', /prod.*\.invalid\/graphql$/],
  ['', 'prod', /prod/],
  ['elsewhere', 'prod', /prod/],
  ['stge', 'stage', /stage/],
  ['intg', 'intg', /intg/],
  ['local', 'local', /^http:\/\/localhost:3000\/graphql$/],
])('the environment %p is %s', (apiEnv, name, address) => {
  // The choice is read from the store at each call, so replacing the store is enough.
  connectStore({ getState: () => ({ session: { apiEnv } }) } as unknown as StoreAccess);
  expect(getCurrentEnv().name).toBe(name);
  expect(getCurrentApiUrl()).toMatch(address);
});

test('a verifier and its challenge fit the proof-key standard', async () => {
  // The UUID's 36 characters become 36 bytes, hence 48 Base64 characters without padding.
  expect(getVerifier()).toMatch(/^[\w-]{48}$/);
  // The example of RFC 7636, appendix B.
  expect(await getChallenge('dBjftJeZ4CVP-mB92K27uhbUJU1p1r_wW1gFWFOEjXk')).toBe(
    'E9Melhoa2OwvFrEMTJguCHaoeK1t8URWbuGJSstw-cM',
  );
});

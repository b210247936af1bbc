import { mkdirSync, mkdtempSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { startService, type Service, type ServiceOptions } from './index.ts';

let service: Service;
const start = async (options: ServiceOptions = {}) => {
  service = await startService({ port: 0, size: 30, ...options });
};
afterEach(() => service.close());

type Page = {
  contacts: { id: number }[];
  deleted: number[];
  totalCount: number;
  pageInfo: { nextPageToken: string | null };
};

async function ask(
  query: string,
  variables?: object,
): Promise<{ data: Record<string, unknown>; errors?: unknown[] }> {
  const { authToken } = service.tokens.issue('maya@harborbakery.example');
  const headers = { authorization: `Bearer ${authToken}`, 'X-VT-App-Name': 'harborbakery' };
  const answer = await fetch(`${service.url}/graphql`, {
    method: 'POST',
    headers,
    body: JSON.stringify({ query, variables }),
  });
  return (await answer.json()) as never;
}

const PAGE = `query ($pageToken: String, $updatedSince: DateTime, $contactIds: [Int]) {
  ContactListV2(limit: 12, pageToken: $pageToken, updatedSince: $updatedSince, contactIds: $contactIds) {
    contacts { id } deleted totalCount pageInfo { nextPageToken }
  }
}`;
const page = async (variables?: object) => (await ask(PAGE, variables)).data.ContactListV2 as Page;

test('paging meets each contact once while others write and delete', async () => {
  await start();
  const met: number[] = [];
  let pageToken: string | null = null;
  do {
    const { contacts, pageInfo }: Page = await page({ pageToken });
    met.push(...contacts.map(({ id }) => id));
    ({ nextPageToken: pageToken } = pageInfo);
    // Delete the last returned contact: an offset would now skip one.
    if (pageToken)
      await ask('mutation ($ids: [Int]) { deleteContacts(contactIds: $ids) }', { ids: [met.at(-1)] });
  } while (pageToken);
  expect(met).toHaveLength(30);
  expect(new Set(met).size).toBe(30);
});

test('a later fetch brings only what changed, and what is gone', async () => {
  await start();
  const { contacts } = await page();
  const [changed, gone] = contacts.map(({ id }) => id);
  const since = new Date(Date.now() - 1).toISOString();
  await ask(
    'mutation ($id: Int) { updateOrCreateContactV2(contact: { id: $id, givenName: "Ada" }) { id } }',
    { id: changed },
  );
  await ask('mutation ($ids: [Int]) { deleteContacts(contactIds: $ids) }', { ids: [gone] });
  expect(await page({ updatedSince: since, contactIds: [changed, gone, null] })).toMatchObject({
    contacts: [{ id: changed }],
    deleted: [gone],
    totalCount: 29,
  });
});

test('the account of another user stays closed', async () => {
  await start();
  const { authToken } = service.tokens.issue('tom@harborbakery.example');
  const answer = await fetch(`${service.url}/graphql`, {
    method: 'POST',
    headers: { authorization: `Bearer ${authToken}`, 'X-VT-App-Name': 'oldmill' },
    body: JSON.stringify({ query: '{ accountDetails { casId } }' }),
  });
  expect(await answer.json()).toMatchObject({ data: { accountDetails: null }, errors: [{ status: 403 }] });
});

test.each([
  ['maya@harborbakery.example', 'wrong', 'text-error'],
  ['nobody@harborbakery.example', 'Fresh-bread-1', 'text-error'],
  ['lena@harborbakery.example', 'Fresh-bread-3', '<title>This account has been locked.</title>'],
  ['raj@harborbakery.example', 'Fresh-bread-4', '<title>Your password has expired.</title>'],
  ['"><script>', 'wrong', 'value="&quot;&gt;&lt;script&gt;"'],
])('the sign-in page answers %s with %s by %s', async (username, password, expected) => {
  await start();
  const { data } = (await (await fetch(`${service.url}/authorize?challenge=${'c'.repeat(43)}`)).json()) as {
    data: { authorizationUrl: string };
  };
  const signIn = new URL(data.authorizationUrl).searchParams.get('signIn') ?? '';
  const answer = await fetch(`${service.url}/sign-in`, {
    method: 'POST',
    body: new URLSearchParams({ signIn, username, password }),
  });
  const text = await answer.text();
  expect(text).toContain(expected);
  expect(text).not.toContain('orva://auth');
});

test('the app is served with its types, and no file beside it', async () => {
  const root = mkdtempSync(join(tmpdir(), 'orva-'));
  const staticFolder = join(root, 'web');
  mkdirSync(staticFolder);
  writeFileSync(join(root, 'secret.txt'), 'secret');
  writeFileSync(join(staticFolder, 'index.html'), 'the app');
  writeFileSync(join(staticFolder, `sqlite.${'a1'.repeat(16)}.wasm`), 'code');
  await start({ staticFolder });
  const get = async (path: string) => {
    const answer = await fetch(service.url + path);
    return [
      answer.status,
      answer.headers.get('content-type'),
      /immutable/.test(answer.headers.get('cache-control') ?? ''),
    ];
  };
  expect(await get('/contacts/12')).toEqual([200, 'text/html; charset=utf-8', false]);
  expect(await get(`/sqlite.${'a1'.repeat(16)}.wasm`)).toEqual([200, 'application/wasm', true]);
  expect((await get('/..%2fsecret.txt'))[0]).toBe(404);
  expect((await get('/missing.js'))[0]).toBe(404);
});

test('other processes steer the service only where that is allowed', async () => {
  const steer = () =>
    fetch(`${service.url}/__control`, { method: 'POST', body: '{"path":"/experiments","status":503}' });
  await start();
  expect((await steer()).status).toBe(404);
  await service.close();
  await start({ allowControl: true });
  await steer();
  expect((await fetch(`${service.url}/experiments`)).status).toBe(503);
});

import { readFileSync } from 'node:fs';
import { startService, type Service } from './index.ts';

const clip = readFileSync('service/media/cake.mp4');
let service: Service;
beforeAll(async () => {
  service = await startService({ port: 0, size: 1 });
});
afterAll(() => service.close());

test.each([
  ['bytes=10-19', 206, clip.subarray(10, 20)],
  ['bytes=60000-', 206, clip.subarray(60_000)],
  ['bytes=60000-9999999', 206, clip.subarray(60_000)],
  ['bytes=9999999-', 200, clip],
  ['', 200, clip],
])('a request for the range "%s" gets status %d', async (range, status, content) => {
  const response = await fetch(`${service.url}/media/cake.mp4`, { headers: { range } });
  expect(response.status).toBe(status);
  expect(Buffer.from(await response.arrayBuffer()).equals(content)).toBe(true);
});

test.each(['missing.jpg', '..%2Findex.ts', ''])('/media/%s is not found', async (name) => {
  expect((await fetch(`${service.url}/media/${name}`)).status).toBe(404);
});

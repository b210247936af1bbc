/*
 * Runs the uploads of greetings, message pictures and porting documents against a test service,
 * with no mocked fetch in between. One service and one signed-in client serve the whole file,
 * apart from the expiry test, which signs in a client of its own. Requests recorded by one test
 * are therefore still there in the next until they are cleared.
 */
import type { Service } from '../../service/index.ts';
import { signedInClient, startForTests } from '../../service/testClient.ts';
import type * as Upload from './MultipartUpload';

let service: Service;
let upload: typeof Upload.MultipartUpload;

/**
 * Whatever type is given, the content is the five bytes of 'sound', hence the filesize of 5
 * expected below.
 */
const form = (part: string, name: string, type: string): FormData => {
  const data = new FormData();
  data.append(part, new Blob(['sound'], { type }), name);
  return data;
};

beforeAll(async () => {
  jest.spyOn(console, 'error').mockImplementation(() => undefined);
  service = await startForTests();
  upload = (await signedInClient(service)).load<typeof Upload>('api/MultipartUpload').MultipartUpload;
});
afterAll(() => service.close());

test('a greeting arrives under its exact name', async () => {
  const greeting = await upload.uploadVoicemailGreeting(
    'Tom & Maya: closed?',
    form('greeting', 'closed.aac', 'audio/x-aac'),
    12,
  );
  expect(greeting).toMatchObject({ id: expect.any(String), name: 'Tom & Maya: closed?', duration: 12 });
});

test('a picture of a message is stored and can be fetched', async () => {
  const media = await upload.uploadMMS(form('media', 'cake.png', 'image/png'));
  expect(media).toMatchObject({
    contentType: 'image/png',
    extension: 'png',
    filename: 'cake.png',
    filesize: 5,
  });
  expect(await (await fetch(media!.mediaUrl)).text()).toBe('sound');
});

test.each([
  ['', {}],
  [', even if the first renewal is lost', { path: '/access-token', drop: true, times: 1 }],
])('an expired token is renewed for an upload%s', async (_name, fault) => {
  const client = await signedInClient(service);
  // With the first renewal dropped, the upload goes out with the expired token and is answered
  // with 401. It can then succeed only through a second renewal and a repeated post.
  service.tokens.expireAccessTokens();
  service.control.fail(fault);
  const { MultipartUpload } = client.load<typeof Upload>('api/MultipartUpload');
  expect(await MultipartUpload.uploadMMS(form('media', 'cake.png', 'image/png'))).toMatchObject({
    filesize: 5,
  });
});

test.each([
  [299, 'resolves'],
  [300, 'rejects'],
])('status %i %s', async (status, outcome) => {
  // These are the two sides of the check for a status above 299 in send.
  service.control.fail({ status, times: 1 });
  const sent = upload.uploadPhonePortingAsset({
    formData: form('asset', 'bill.pdf', 'application/pdf'),
    phoneNumber: '+15035550110',
  });
  if (outcome === 'resolves') await expect(sent).resolves.toBeUndefined();
  else await expect(sent).rejects.toThrow('Failed to upload');
});

test('nothing is sent without a file', async () => {
  // Without this, the uploads of the earlier tests would still be in the list that has to be
  // empty.
  service.control.clear();
  expect(await upload.uploadMMS(undefined)).toBeNull();
  expect(await upload.uploadVoicemailGreeting('Closed', undefined, 3)).toBeUndefined();
  expect(service.control.requests).toEqual([]);
});

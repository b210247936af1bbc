/*
 * Tests the choice of photos and videos against a mocked picker, then the ratio and content type
 * helpers, which need no mock. The picker's answers are queued one by one, and the service's
 * result or rejection is compared with them.
 */
import * as picker from '../host/mediaPicker';
import type { PickedItem } from '../host/mediaPickerTypes';
import { calculateRatio, MediaSelectionService } from './MediaSelectionService';
import { getContentType, isSupportedVideoFormat } from './mediaContentType';

// Jest moves these calls above the imports, so the service already gets the mocked modules when it
// loads.
jest.mock('../host/mediaPicker');
jest.mock('../host/permissions');
const library = jest.mocked(picker.openLibrary);

const item: PickedItem = {
  fileName: 'a.jpg',
  height: 1080,
  width: 1920,
  type: 'image/jpeg',
  uri: 'file:///a.jpg',
  base64: 'AAAA',
};

test('a picked item with a duration is a video', async () => {
  library
    .mockResolvedValueOnce({ assets: [item] })
    .mockResolvedValueOnce({ assets: [{ ...item, duration: 3 }] });
  // The ratio is height by width, rounded to two places: 1080 / 1920 = 0.5625 becomes 0.56.
  expect(await MediaSelectionService.selectMedia()).toMatchObject({
    resolution: 'image-selected',
    ratio: 0.56,
    data: 'AAAA',
  });
  expect(await MediaSelectionService.selectMedia({ mediaType: 'mixed' })).toMatchObject({
    resolution: 'video-selected',
    duration: 3,
  });
  // Without options the service asks the picker for photos only; a given media type is passed on.
  expect(library.mock.calls.map(([options]) => options.mediaType)).toEqual(['photo', 'mixed']);
});

test("cancelling is an answer, a failure carries the picker's message", async () => {
  library.mockResolvedValueOnce({ didCancel: true });
  expect(await MediaSelectionService.selectMedia()).toEqual({ didCancel: true, resolution: 'cancel' });

  // Keeps what is logged about the expected failure out of the test's output until mockRestore.
  const log = jest.spyOn(console, 'error').mockImplementation(() => {});
  jest.mocked(picker.openCamera).mockResolvedValueOnce({ errorMessage: "Permissions weren't granted" });
  await expect(MediaSelectionService.takePhoto()).rejects.toThrow("Permissions weren't granted");
  log.mockRestore();
});

test('ratios', () => {
  expect([calculateRatio(1080, 1920), calculateRatio(0, 500), calculateRatio(undefined, 200)]).toEqual([
    0.56, 1, 0.01,
  ]);
});

// Only the last part of the path counts, without its query: the dot in "a.b" is passed over, and
// the folder "jpg" gives "readme" no type.
test.each([
  ['photo.JPG', 'image/jpeg'],
  ['https://media.example/a.b/clip.mov?size=1', 'video/quicktime'],
  ['card.vcf', 'text/vcard'],
  ['jpg/readme', ''],
  ['archive.unknown', ''],
  [undefined, ''],
])('%s has the type "%s"', (uri, type) => {
  expect(getContentType(uri)).toBe(type);
});

// The results hold for the Android list. The iOS list would refuse video/3gpp and accept
// video/quicktime.
test('formats that Android plays', () => {
  expect(['video/mp4', 'video/3gpp', 'video/quicktime', undefined].map(isSupportedVideoFormat)).toEqual([
    true,
    true,
    false,
    false,
  ]);
});

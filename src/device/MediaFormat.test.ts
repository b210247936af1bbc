/*
 * Runs the video preparation against a mocked host whose files live in one in-memory map, so a
 * copy, move or deletion shows up in its keys. Before each test the disk holds a single 9 MB
 * video, and the converter is a stub that writes 600,000 bytes to the temporary folder. Tests then
 * vary a size, a duration or a converter run and check the returned address, the conversion target
 * or the keys left on the disk. The module's locks and its table of running conversions live on
 * between tests, so each test awaits what it starts.
 */
import * as files from '../host/files';
import * as video from '../host/video';
import type { Conversion } from '../host/videoTypes';
import { MediaFormat } from './MediaFormat';

jest.mock('../host/files');
jest.mock('../host/video');

/** Size by address; addresses are "folder/name". */
let disk: Map<string, number>;
const run = jest.mocked(video.convertVideo);

beforeEach(() => {
  // This drops implementations as well as recorded calls, so the host functions below have to be
  // set up anew for each test.
  jest.resetAllMocks();
  jest.spyOn(console, 'error').mockImplementation(() => {});
  disk = new Map([['gallery/clip.mov', 9_000_000]]);
  const write = (address: string, folder: string, name: string) => {
    // An address that isn't on the disk is written with size 0 instead of failing; the naming test
    // relies on this.
    disk.set(`${folder}/${name}`, disk.get(address) ?? 0);
    return `${folder}/${name}`;
  };
  const disks = jest.mocked(files);
  disks.lastingAddress.mockImplementation((address) => address);
  disks.findFile.mockImplementation(async (folder, name) =>
    disk.has(`${folder}/${name}`) ? `${folder}/${name}` : null,
  );
  disks.getFileSize.mockImplementation(async (address) => disk.get(address) ?? null);
  disks.saveFile.mockImplementation(async (...copy) => write(...copy));
  disks.moveFile.mockImplementation(async (address, ...target) => {
    // The target is written before the source is deleted, because its size is read from the
    // source's entry.
    const moved = write(address, ...target);
    disk.delete(address);
    return moved;
  });
  disks.deleteFile.mockImplementation(async (address) => void disk.delete(address));
  jest
    .mocked(video.makeThumbnail)
    .mockResolvedValue({ uri: 'temporary/thumbnail.jpg', width: 1080, height: 1920 });
  jest.mocked(video.probeVideo).mockResolvedValue({ duration: 30 });
  // The file is the result that counts: after a run, the module looks for this name in the
  // temporary folder and fails if it is absent.
  run.mockImplementation(async ({ output }) => {
    disk.set(`temporary/${output}`, 600_000);
  });
});

const picked = { uri: 'gallery/clip.mov' };
const preview = { uri: 'gallery/clip.mov', duration: 30, ratio: 1.7778 };
const received = { filename: 'clip.3gp', mediaUrl: 'https://media.example/1/clip.3gp' };
const DOWNSIZE_FAILED = '[MediaFormat] Error occured attempting to downsize video';

// Both limits are inclusive: 60 seconds and 50,000,000 bytes pass, one more of either is refused.
// If both are exceeded, the duration is reported, as it is checked first. An unknown duration
// counts as 0.
test.each([
  [60, 50_000_000, undefined],
  [61, 1, 'media_duration_exceeded'],
  [30, 50_000_001, 'media_file_size_exceeded'],
  [61, 50_000_001, 'media_duration_exceeded'],
  [undefined, 1, undefined],
])('a video of %s seconds and %d bytes: %s', async (duration, size, refusal) => {
  disk.set(picked.uri, size);
  jest.mocked(video.probeVideo).mockResolvedValue({ duration });
  const prepared = MediaFormat.prepareMediaPreview(picked);
  if (refusal) {
    await expect(prepared).rejects.toThrow(refusal);
    // The limits are checked on the temporary copy, so a refusal has to delete that copy again.
    expect([...disk.keys()]).toEqual([picked.uri]);
  } else {
    expect(await prepared).toEqual({
      uri: 'temporary/clip.mov.mp4',
      thumbnail: 'temporary/thumbnail.jpg',
      ratio: 1920 / 1080,
    });
  }
});

// White space and colons are dropped. "100%" can't be decoded and is kept as it is, while an
// encoded path is decoded first, so that only the part after its last slash remains.
test.each([
  ['gallery/my clip 10:30.mov', 'myclip1030.mov.mp4'],
  ['gallery/100%.mov', '100%.mov.mp4'],
  ['content://media/primary%3AMovies%2F..%2Fclip.mov', 'clip.mov.mp4'],
])('the copy of %s is named %s', async (uri, name) => {
  expect(await MediaFormat.prepareMediaUri(uri)).toBe(`temporary/${name}`);
});

// The rate is 4,800,000 bits divided by the seconds, less 64,000 for audio: 96,000 for 30 seconds,
// 16,000 for 60. Without a duration the probe's 30 seconds are used.
test.each([
  [
    { ratio: 1.7778, duration: 30 },
    { width: 360, height: 640, videoRate: 96_000 },
  ],
  [
    { ratio: 0.5625, duration: 60 },
    { width: 640, height: 360, videoRate: 16_000 },
  ],
  [{ ratio: 1 }, { width: 640, height: 640, videoRate: 96_000 }],
])('%j is shrunk to %j', async (shape, target) => {
  await MediaFormat.downsizeVideo({ uri: picked.uri, ...shape });
  expect(run.mock.calls[0][0].target).toMatchObject(target);
});

// During a run, a call for the same output gets the promise of the first; afterwards the finished
// file is found in the documents folder.
test('a video is converted once: while it runs, and afterwards', async () => {
  const [first, second] = await Promise.all([
    MediaFormat.downsizeVideo(preview),
    MediaFormat.downsizeVideo(preview),
  ]);
  const third = await MediaFormat.downsizeVideo(preview);
  expect(first).toMatch(/^documents\/clip-\w+\.mp4$/);
  expect([second, third]).toEqual([first, first]);
  expect(run).toHaveBeenCalledTimes(1);
});

// The name contains a hash of the address and size of a picked video, or of the URL of a received
// one, so a single extra byte is enough for a new file.
test('another video of the same name gets a file of its own', async () => {
  const first = await MediaFormat.downsizeVideo(preview);
  disk.set(picked.uri, 9_000_001);
  const second = await MediaFormat.downsizeVideo(preview);
  const third = await MediaFormat.transcodeVideo(received);
  const fourth = await MediaFormat.transcodeVideo({
    ...received,
    mediaUrl: 'https://media.example/2/clip.3gp',
  });
  expect(new Set([first, second, third, fourth]).size).toBe(4);
});

test.each([
  [
    'ends with an error and half a file',
    async ({ output }: Conversion) => {
      disk.set(`temporary/${output}`, 5);
      throw new Error('out of memory');
    },
  ],
  ['writes nothing', async () => {}],
])('a run that %s fails, leaves nothing behind and can be repeated', async (_name, outcome) => {
  // Only the first run fails. The retry starts afresh because a failed conversion also leaves the
  // table of running ones.
  run.mockImplementationOnce(outcome);
  await expect(MediaFormat.downsizeVideo(preview)).rejects.toThrow(DOWNSIZE_FAILED);
  expect([...disk.keys()]).toEqual([picked.uri]);
  expect(await MediaFormat.downsizeVideo(preview)).toMatch(/^documents/);
});

test('runs come one after the other', async () => {
  let active = 0;
  run.mockImplementation(async ({ output }) => {
    active += 1;
    // If this fails, the run rejects, executeFFmpeg reports false, and the test fails through the
    // rejected downsizeVideo or transcodeVideo.
    expect(active).toBe(1);
    // Yields to the event loop while the run is active, which gives a second run the chance to
    // overlap if the lock didn't hold it back.
    await new Promise(setImmediate);
    active -= 1;
    disk.set(`temporary/${output}`, 5);
  });
  await Promise.all([MediaFormat.downsizeVideo(preview), MediaFormat.transcodeVideo(received)]);
});

test('only web addresses are converted, and nothing without a video', async () => {
  await expect(
    MediaFormat.transcodeVideo({ filename: 'clip.3gp', mediaUrl: 'file:///data/secret' }),
  ).rejects.toThrow('transcode');
  expect([
    await MediaFormat.transcodeVideo({ mediaUrl: received.mediaUrl }),
    await MediaFormat.downsizeVideo(null),
  ]).toEqual(['', '']);
  expect(run).not.toHaveBeenCalled();
});

// 600,000 bytes are exactly the 4,800,000 bits aimed at, so the original is returned; one byte
// more starts a conversion.
test.each([
  [600_000, preview.uri],
  [600_001, expect.stringMatching(/^documents/)],
])('a video of %d bytes is sent from %s', async (size, sent) => {
  disk.set(preview.uri, size);
  expect(await MediaFormat.downsizeVideo(preview)).toEqual(sent);
});

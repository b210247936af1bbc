import { baseName } from '../host/fileNames';
import {
  deleteFile,
  findFile,
  getFileSize,
  lastingAddress,
  listFiles,
  moveFile,
  saveFile,
} from '../host/files';
import { convertVideo, makeThumbnail, probeVideo } from '../host/video';
import type { Conversion } from '../host/videoTypes';
import { logError } from '../utils/logError';
import { Mutex } from '../utils/Mutex';

type VideoPreview = { uri: string; duration?: number; ratio?: number; thumbnail?: string };

const LONGEST_SECONDS = 60;
const LARGEST_BYTES = 50_000_000;
const SHRUNK_BITS = 4_800_000;
const AUDIO_RATE = 64_000;
const LONGER_SIDE = 640;

const ffmpegMutex = new Mutex();
const ffprobeMutex = new Mutex();
/** The conversions under way by the name of their output, so that a second call waits for the first. */
const running = new Map<string, Promise<string>>();

function decode(address: string): string {
  try {
    return decodeURIComponent(address);
  } catch {
    return address; // A stray "%" belongs to the name.
  }
}

const cleanName = (address: string): string => baseName(decode(address)).replace(/[\s:]/g, '');
const withoutExtension = (name: string): string => name.replace(/(.)\.[^.]*$/, '$1');

/** A short hash of the source, so that two videos with the same name get different files. */
function fingerprint(source: string): string {
  let hash = 0x811c9dc5;
  for (const character of source) hash = Math.imul(hash ^ (character.codePointAt(0) ?? 0), 0x01000193);
  return (hash >>> 0).toString(36);
}

/** Runs one conversion at a time, and resolves with whether it succeeded. */
async function executeFFmpeg(conversion: Conversion): Promise<boolean> {
  try {
    await ffmpegMutex.run(() => convertVideo(conversion));
    return true;
  } catch (error) {
    logError('executeFFmpeg', error);
    return false;
  }
}

/** Probes one video at a time. Resolves to undefined if the video can't be read. */
const executeFFprobe = (address: string): Promise<{ duration?: number } | undefined> =>
  ffprobeMutex.run(() => probeVideo(address)).catch(() => undefined);

/** Converts into the temporary folder first, so that the documents folder holds only finished videos. */
async function convert(conversion: Conversion, failure: string): Promise<string> {
  const { output } = conversion;
  const finished = await findFile('documents', output);
  if (finished) return finished;
  const hasSucceeded = await executeFFmpeg(conversion);
  const written = await findFile('temporary', output);
  if (hasSucceeded && written) return moveFile(written, 'documents', output);
  if (written) await deleteFile(written);
  throw new Error(failure);
}

function convertOnce(conversion: Conversion, failure: string): Promise<string> {
  const { output } = conversion;
  const started = running.get(output) ?? convert(conversion, failure).finally(() => running.delete(output));
  running.set(output, started);
  return started;
}

function frameSize(ratio = 1): { width: number; height: number } {
  const even = (side: number) => 2 * Math.round(side / 2);
  return ratio > 1
    ? { width: even(LONGER_SIDE / ratio), height: LONGER_SIDE }
    : { width: LONGER_SIDE, height: even(ratio * LONGER_SIDE) };
}

/** Copies a picked video to the temporary folder, because the picker's URI may expire. */
const prepareMediaUri = (uri: string): Promise<string> => saveFile(uri, 'temporary', `${cleanName(uri)}.mp4`);

/** The duration in seconds, if known, and the size in bytes. Undefined if the file is missing. */
async function getMediaProperties(uri: string): Promise<{ duration?: number; fileSize: number } | undefined> {
  const fileSize = await getFileSize(uri);
  if (fileSize === null) return undefined;
  return { duration: (await executeFFprobe(uri))?.duration, fileSize };
}

/** The error code of the exceeded limit. Unknown values pass. */
function limitExceeded({
  duration = 0,
  fileSize,
}: {
  duration?: number;
  fileSize: number;
}): string | undefined {
  if (duration > LONGEST_SECONDS) return 'media_duration_exceeded';
  return fileSize > LARGEST_BYTES ? 'media_file_size_exceeded' : undefined;
}

/** Makes a picked video ready for a message. Over a limit it fails with the limit's code as its message. */
async function prepareMediaPreview<Preview extends VideoPreview>(
  preview: Preview,
): Promise<Preview & { thumbnail: string; ratio: number }> {
  const thumbnail = await makeThumbnail(preview.uri);
  const uri = await prepareMediaUri(preview.uri);
  const properties = await getMediaProperties(uri);
  if (!properties) throw new Error('The video was not found');
  const refusal = limitExceeded(properties);
  if (refusal) {
    await deleteFile(uri);
    throw new Error(refusal);
  }
  return { ...preview, ratio: thumbnail.height / thumbnail.width, thumbnail: thumbnail.uri, uri };
}

/** A copy of about 600 kB, whatever the duration. A video that is already that small is returned as it is. */
async function downsizeVideo(preview?: VideoPreview | null): Promise<string> {
  if (!preview) return '';
  const { uri, ratio } = preview;
  const properties = await getMediaProperties(uri);
  if (properties && properties.fileSize * 8 <= SHRUNK_BITS) return uri;
  const rate = SHRUNK_BITS / (preview.duration || properties?.duration || LONGEST_SECONDS) - AUDIO_RATE;
  const source = fingerprint(`${lastingAddress(uri)} ${properties?.fileSize}`);
  return convertOnce(
    {
      input: uri,
      target: { ...frameSize(ratio), videoRate: rate, audioRate: AUDIO_RATE },
      output: `${withoutExtension(cleanName(uri))}-${source}.mp4`,
    },
    '[MediaFormat] Error occured attempting to downsize video',
  );
}

/** A copy of a received video that this device can play. */
async function transcodeVideo({
  filename,
  mediaUrl,
}: {
  filename?: string | null;
  mediaUrl?: string | null;
}): Promise<string> {
  if (!filename || !mediaUrl) return '';
  const failure = '[MediaFormat] Error occured attempting to transcode video';
  if (!/^https?:\/\//i.test(mediaUrl)) throw new Error(failure);
  const output = `${withoutExtension(cleanName(filename))}-${fingerprint(mediaUrl)}.mp4`;
  return convertOnce({ input: mediaUrl, output }, failure);
}

/** Deletes the videos in the documents folder, including those of drafts. */
async function removeConvertedVideos(): Promise<void> {
  for (const { name, address } of await listFiles('documents'))
    if (name.endsWith('.mp4')) await deleteFile(address);
}

/** Prepares videos for messages and received ones for the player. */
export const MediaFormat = {
  prepareMediaPreview,
  prepareMediaUri,
  getMediaProperties,
  downsizeVideo,
  transcodeVideo,
  executeFFmpeg,
  executeFFprobe,
  removeConvertedVideos,
};

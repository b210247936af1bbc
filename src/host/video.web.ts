/*
 * Converts videos and reads their length and first picture in the browser. `convertVideo` hands
 * the content to FFmpeg in a worker and keeps the result under the requested name. `makeThumbnail`
 * and `probeVideo` go through `withVideo`, which loads the file into a video element outside the
 * page, reads one result and gives up the file's object URL.
 */
import wasmAddress from '@ffmpeg/core/wasm';
import { keep, keepPicture, keyOf, readContent } from './browserFiles';
import type { Conversion, Thumbnail, VideoTarget } from './videoTypes';
import type { VideoAnswer, VideoJob } from './videoWorker';

/** One worker per run, so that its memory is freed afterwards. */
function runInWorker(job: VideoJob): Promise<VideoAnswer> {
  const worker = new Worker(new URL('./videoWorker', import.meta.url));
  return new Promise<VideoAnswer>((resolve, reject) => {
    worker.onmessage = ({ data }: MessageEvent<VideoAnswer>) => resolve(data);
    worker.onerror = ({ message }) => reject(new Error(message));
    worker.postMessage(job);
  }).finally(() => worker.terminate());
}

// Few browsers play H.265. Browser recordings claim 1000 frames a second: "vfr" keeps only the real frames.
const ENCODER = ['-fps_mode', 'vfr', '-c:v', 'libx264', '-preset', 'veryfast', '-pix_fmt', 'yuv420p'];

/**
 * A target of 640 by 360 at 800,000 gives `scale=640:360`, with 800,000 as both the average and
 * the highest video rate.
 */
const optionsFor = ({ width, height, videoRate, audioRate }: VideoTarget): string[] => [
  ...['-vf', `scale=${width}:${height}`],
  ...['-b:v', `${videoRate}`, '-maxrate:v', `${videoRate}`, '-bufsize:v', '240000', '-b:a', `${audioRate}`],
];

export async function convertVideo({ input, output, target }: Conversion): Promise<void> {
  // The address of the WebAssembly file is made absolute because a worker resolves relative ones
  // against its own script. Without a target the video is still encoded again, just without
  // options for size and rate.
  const { exitStatus, content } = await runInWorker({
    wasm: new URL(wasmAddress, location.href).href,
    video: await readContent(input),
    options: [...ENCODER, ...(target ? optionsFor(target) : [])],
  });
  // A run that reports success but delivers no content counts as failed too.
  if (exitStatus !== 0 || !content) throw new Error(`FFmpeg exited with status ${exitStatus}`);
  await keep(keyOf('temporary', output), new Blob([content], { type: 'video/mp4' }));
}

const READ_TIMEOUT_MS = 10_000;

/** Hands over a video element that has drawn the first picture. */
async function withVideo<Result>(
  address: string,
  read: (video: HTMLVideoElement) => Result,
): Promise<Result> {
  const source = URL.createObjectURL(await readContent(address));
  const video = document.createElement('video');
  let timeout: ReturnType<typeof setTimeout> | undefined;
  try {
    await new Promise<unknown>((resolve, reject) => {
      timeout = setTimeout(() => reject(new Error('The browser does not open this video')), READ_TIMEOUT_MS);
      // This event means that a picture is there to draw; the metadata alone would arrive earlier.
      video.onloadeddata = resolve;
      video.onerror = () => reject(new Error(video.error?.message || 'The browser can not play this video'));
      video.muted = true;
      video.preload = 'auto';
      video.src = source;
    });
    // `read` has to finish synchronously. The address is revoked right after it returns, even if
    // it returned a promise.
    return read(video);
  } finally {
    clearTimeout(timeout);
    URL.revokeObjectURL(source);
  }
}

export async function makeThumbnail(address: string): Promise<Thumbnail> {
  const canvas = document.createElement('canvas');
  await withVideo(address, (video) => {
    // The size comes first, because setting it clears a canvas.
    Object.assign(canvas, { width: video.videoWidth, height: video.videoHeight });
    canvas.getContext('2d')?.drawImage(video, 0, 0);
  });
  return { uri: await keepPicture(canvas, 'thumbnail'), width: canvas.width, height: canvas.height };
}

export async function probeVideo(address: string): Promise<{ duration?: number }> {
  const duration = await withVideo(address, (video) => video.duration);
  // A recording without a stored length can report `Infinity`; the result then has no duration.
  return Number.isFinite(duration) ? { duration } : {};
}

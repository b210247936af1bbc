import wasmAddress from '@ffmpeg/core/wasm';
import { keep, keyOf, readContent } from './browserFiles';
import type { Thumbnail, VideoConverter } from './videoTypes';
import type { VideoAnswer, VideoJob } from './videoWorker';

/** A worker a run: its memory, which grows with the video, is free again afterwards. */
function runInWorker(job: VideoJob): Promise<VideoAnswer> {
  const worker = new Worker(new URL('./videoWorker', import.meta.url));
  return new Promise<VideoAnswer>((resolve, reject) => {
    worker.onmessage = ({ data }: MessageEvent<VideoAnswer>) => resolve(data);
    worker.onerror = ({ message }) => reject(new Error(message));
    worker.postMessage(job);
  }).finally(() => worker.terminate());
}

export const converter: VideoConverter | null = {
  // Few browsers play H.265. Recordings of browsers name 1000 pictures a second: "vfr" keeps to those that they hold.
  encoder: ['-fps_mode', 'vfr', '-c:v', 'libx264', '-preset', 'veryfast', '-pix_fmt', 'yuv420p'],
  run: async ({ input, options, output }) => {
    const video = await readContent(input);
    const { exitStatus, content } = await runInWorker({
      wasm: new URL(wasmAddress, location.href).href,
      video,
      options,
    });
    if (content) await keep(keyOf('temporary', output), new Blob([content], { type: 'video/mp4' }));
    return exitStatus;
  },
};

const READS_WITHIN = 10_000;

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
      timeout = setTimeout(() => reject(new Error('The browser does not open this video')), READS_WITHIN);
      video.onloadeddata = resolve;
      video.onerror = () => reject(new Error(video.error?.message || 'The browser can not play this video'));
      video.muted = true;
      video.preload = 'auto';
      video.src = source;
    });
    return read(video);
  } finally {
    clearTimeout(timeout);
    URL.revokeObjectURL(source);
  }
}

export async function makeThumbnail(address: string): Promise<Thumbnail> {
  const canvas = document.createElement('canvas');
  await withVideo(address, (video) => {
    Object.assign(canvas, { width: video.videoWidth, height: video.videoHeight });
    canvas.getContext('2d')?.drawImage(video, 0, 0);
  });
  const { width, height } = canvas;
  const picture = await readContent(canvas.toDataURL('image/jpeg'));
  return { uri: await keep(keyOf('temporary', `${Date.now()}-thumbnail.jpg`), picture), width, height };
}

export async function probeVideo(address: string): Promise<{ duration?: number }> {
  const duration = await withVideo(address, (video) => video.duration);
  return Number.isFinite(duration) ? { duration } : {};
}

import { createReadStream } from 'node:fs';
import { stat } from 'node:fs/promises';
import type { IncomingMessage, ServerResponse } from 'node:http';
import { extname, join, normalize, sep } from 'node:path';
import { pipeline } from 'node:stream/promises';
import { HttpError } from './http.ts';

const TYPES: Record<string, string> = {
  '.css': 'text/css; charset=utf-8',
  '.gif': 'image/gif',
  '.html': 'text/html; charset=utf-8',
  '.ico': 'image/x-icon',
  '.jpg': 'image/jpeg',
  '.js': 'text/javascript; charset=utf-8',
  '.json': 'application/json; charset=utf-8',
  '.m4a': 'audio/mp4',
  '.map': 'application/json; charset=utf-8',
  '.mp3': 'audio/mpeg',
  '.mp4': 'video/mp4',
  '.vcf': 'text/vcard',
  '.otf': 'font/otf',
  '.png': 'image/png',
  '.svg': 'image/svg+xml',
  '.ttf': 'font/ttf',
  '.txt': 'text/plain; charset=utf-8',
  '.wasm': 'application/wasm',
  '.webp': 'image/webp',
  '.woff': 'font/woff',
  '.woff2': 'font/woff2',
};

// The bundler writes a hash of the content into these names, so that they never change.
const HASHED = /[.-][0-9a-f]{20,}\./;

async function fileSize(path: string): Promise<number | null> {
  const found = await stat(path).catch(() => null);
  return found?.isFile() ? found.size : null;
}

/** The requested byte range. Any other form of the header is ignored, which HTTP allows. */
function rangeOf({ headers }: IncomingMessage, size: number): { start: number; end: number } | undefined {
  const [, first, last] = /^bytes=(\d+)-(\d*)$/.exec(headers.range ?? '') ?? [];
  const [start, end] = [Number(first), Math.min(last ? Number(last) : size, size - 1)];
  return start <= end ? { start, end } : undefined;
}

/** Supports range requests, which a browser needs to seek in a video. */
export async function serveFile(
  file: string,
  request: IncomingMessage,
  response: ServerResponse,
): Promise<void> {
  const size = await fileSize(file);
  if (size === null) throw new HttpError(404, 'Not found');
  const range = rangeOf(request, size);
  response.writeHead(range ? 206 : 200, {
    'Accept-Ranges': 'bytes',
    'Content-Type': TYPES[extname(file)] ?? 'application/octet-stream',
    'Content-Length': range ? range.end - range.start + 1 : size,
    'Cache-Control': HASHED.test(file) ? 'public, max-age=31536000, immutable' : 'no-cache',
    ...(range && { 'Content-Range': `bytes ${range.start}-${range.end}/${size}` }),
  });
  if (request.method === 'HEAD') {
    response.end();
    return;
  }
  // A browser that leaves the page aborts its downloads, which is not an error.
  await pipeline(createReadStream(file, range), response).catch(() => response.destroy());
}

/** Serves the built app. Paths that match no file get index.html. */
export async function serveStatic(
  folder: string,
  request: IncomingMessage,
  response: ServerResponse,
): Promise<void> {
  if (request.method !== 'GET' && request.method !== 'HEAD')
    throw new HttpError(405, 'Only GET is served here');
  let path: string;
  try {
    path = decodeURIComponent(new URL(request.url ?? '/', 'http://host').pathname);
  } catch {
    throw new HttpError(400, 'The path is not readable');
  }
  let file = normalize(join(folder, path));
  if (path.includes('\0') || !file.startsWith(normalize(folder + sep))) throw new HttpError(404, 'Not found');
  if (!extname(path) && (await fileSize(file)) === null) {
    file = join(folder, 'index.html');
    if ((await fileSize(file)) === null) throw new HttpError(404, 'The app is not built');
  }
  await serveFile(file, request, response);
}

import { basename, join } from 'node:path';
import { fileURLToPath } from 'node:url';
import type { Routes } from './http.ts';
import { serveFile } from './staticFiles.ts';

const FOLDER = fileURLToPath(new URL('media', import.meta.url));

/** The pictures, recordings and video that sample records link to. Players request them without a token. */
export const sampleMediaRoutes: Routes = {
  'GET /media/': ({ request, response, url }) =>
    serveFile(join(FOLDER, basename(url.pathname)), request, response),
};

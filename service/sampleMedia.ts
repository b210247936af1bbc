import { basename, join } from 'node:path';
import { fileURLToPath } from 'node:url';
import type { Routes } from './http.ts';
import { serveFile } from './staticFiles.ts';

function serveFolder(relativePath: string): Routes[string] {
  const folder = fileURLToPath(new URL(relativePath, import.meta.url));
  return ({ request, response, url }) => serveFile(join(folder, basename(url.pathname)), request, response);
}

/** Files that are requested without a token: the media of sample records, and the look of the sign-in page. */
export const sampleMediaRoutes: Routes = {
  'GET /media/': serveFolder('media'),
  'GET /brand/fonts/': serveFolder('../assets/fonts'),
  'GET /brand/images/': serveFolder('../assets/images'),
};

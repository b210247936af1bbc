/*
 * Serves the component gallery on port 3001, after rebuilding its bundle if stale.
 */
import { buildBundle } from './build.ts';
import { serve } from './serve.ts';

const service = await serve(3001, { staticFolder: buildBundle('gallery') });
console.log(`The gallery of components is open at ${service.url}. Ctrl+C ends it.`);

import { startService } from '../service/index.ts';
import { buildBundle } from './build.ts';

const service = await startService({ port: Number(process.env.PORT ?? 3001), staticFolder: buildBundle('gallery') });
console.log(`The gallery of components is open at ${service.url}. Ctrl+C ends it.`);

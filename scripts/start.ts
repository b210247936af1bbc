import { buildBundle } from './build.ts';
import { serve } from './serve.ts';

const service = await serve(3000, {
  size: Number(process.env.ORVA_CONTACTS ?? 60),
  staticFolder: buildBundle('web'),
});
console.log(`Orva runs at ${service.url} (the README names the sample users). Ctrl+C ends it.`);

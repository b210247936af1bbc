import { startService } from '../service/index.ts';
import { buildBundle } from './build.ts';

const service = await startService({
  port: Number(process.env.PORT ?? 3000),
  size: Number(process.env.ORVA_CONTACTS ?? 60),
  staticFolder: buildBundle('web'),
});
console.log(`Orva runs at ${service.url} (the README names the sample users). Ctrl+C ends it.`);

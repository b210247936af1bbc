/*
 * Builds the web bundle, serves it together with the service on port 3000 unless `PORT` names
 * another, and prints a login.
 */
import { buildBundle } from './build.ts';
import { serve } from './serve.ts';

const service = await serve(3000, {
  size: Number(process.env.ORVA_CONTACTS ?? 60),
  staticFolder: buildBundle('web'),
});
const [{ email, password }] = service.state.users;
console.log(`Orva runs at ${service.url}. Log in as ${email} with the password ${password}.`);
console.log(`Play the outside world at ${service.url}/outside. Ctrl+C ends it.`);

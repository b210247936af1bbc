/*
 * Starts the local service on port 3000 and Metro next to it, and gives the service Metro's
 * address. The browser opens the service, and this process ends when Metro does.
 */
import { spawn } from 'node:child_process';
import { LOCAL_SETTINGS } from './localSettings.ts';
import { serve } from './serve.ts';

const METRO_PORT = Number(process.env.METRO_PORT ?? 8081);

const service = await serve(3000, {
  size: Number(process.env.ORVA_CONTACTS ?? 60),
  bundler: `http://localhost:${METRO_PORT}`,
  allowControl: true,
});

/**
 * Variables from the shell override the local settings, but not the three set last.
 */
const metro = spawn('expo', ['start', '--port', String(METRO_PORT)], {
  stdio: ['ignore', 'inherit', 'inherit'],
  env: {
    ...LOCAL_SETTINGS,
    ...process.env,
    BROWSER: 'none',
    EXPO_NO_TELEMETRY: '1',
    // It would rewrite tsconfig.json.
    EXPO_NO_TYPESCRIPT_SETUP: '1',
  },
});
metro.on('exit', (code) => process.exit(code ?? 1));
console.log(`Orva runs at ${service.url} and reloads when a file changes. Ctrl+C ends it.`);

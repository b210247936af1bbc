// The preset replaces these globals with versions that need native modules. Tests use Node's to reach the local
// service.
const NAMES = [
  'fetch',
  'Headers',
  'Request',
  'Response',
  'FormData',
  'URL',
  'URLSearchParams',
  'DOMException',
  'WebSocket',
];

globalThis.nodeGlobals = Object.fromEntries(NAMES.map((name) => [name, globalThis[name]]));

// The preset patches this class, so give it a copy.
globalThis.FormData = class extends FormData {};

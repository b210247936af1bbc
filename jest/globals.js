// The preset replaces these by ones that ask for native modules. Tests talk to the local service with Node's own.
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

// The preset also changes the methods of this class: let it have a copy.
globalThis.FormData = class extends FormData {};

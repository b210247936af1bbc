// The preset replaces these by ones that ask for native modules. Tests talk to the local service with Node's own.
const NAMES = ['fetch', 'Headers', 'Request', 'Response', 'FormData', 'URL', 'URLSearchParams', 'DOMException', 'WebSocket'];

globalThis.nodeGlobals = Object.fromEntries(NAMES.map((name) => [name, globalThis[name]]));

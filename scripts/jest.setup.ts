export {};

// See jest.globals.js.
Object.assign(globalThis, (globalThis as { nodeGlobals?: object }).nodeGlobals);

// These packages ask for native modules while they load, which a test process has not.
jest.mock('expo-notifications', () => ({}));
jest.mock('expo-audio', () => ({}));
jest.mock('@react-native-async-storage/async-storage', () => jest.requireActual('@react-native-async-storage/async-storage/jest/async-storage-mock'));

// Tests run on real SQLite too, the one that Node brings.
jest.mock('../src/host/sqlite', () => jest.requireActual('../src/host/sqlite.node'));

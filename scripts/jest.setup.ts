export {};

// These packages ask for native modules while they load, which a test process has not.
jest.mock('expo-notifications', () => ({}));
jest.mock('expo-audio', () => ({}));

// Tests run on real SQLite too, the one that Node brings.
jest.mock('../src/host/sqlite', () => jest.requireActual('../src/host/sqlite.node'));

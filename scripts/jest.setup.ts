export {};

// The package asks for native modules while it loads, which a test process has not.
jest.mock('expo-notifications', () => ({}));

// Tests run on real SQLite too, the one that Node brings.
jest.mock('../src/host/sqlite', () => jest.requireActual('../src/host/sqlite.node'));

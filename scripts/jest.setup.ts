export {};

// The package asks for native modules while it loads, which a test process has not.
jest.mock('expo-notifications', () => ({}));

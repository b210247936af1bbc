/*
 * Prepares each test file before its tests run: it puts Node's globals back and replaces modules
 * that depend on native code. Some replacements are empty objects, some are mocks that the
 * packages ship, and hashing, secure storage and SQLite get working versions. Jest hoists the
 * `jest.mock` calls above the other statements, so a factory has to build what it needs inside
 * itself.
 */
import type * as Crypto from 'node:crypto';
import 'react-native-gesture-handler/jestSetup';

// See globals.js. Expo would reinstall its own globals whenever a test resets its modules.
Object.assign(globalThis, (globalThis as { nodeGlobals?: object }).nodeGlobals);
jest.mock('expo/build/winter', () => ({}));

// These packages need native modules at import time.
jest.mock('expo-notifications', () => ({
  AndroidImportance: {},
  DEFAULT_ACTION_IDENTIFIER: 'expo.modules.notifications.actions.DEFAULT',
  addNotificationReceivedListener: jest.fn(),
  addNotificationResponseReceivedListener: jest.fn(),
  clearLastNotificationResponse: jest.fn(),
  dismissAllNotificationsAsync: jest.fn(async () => {}),
  dismissNotificationAsync: jest.fn(async () => {}),
  getLastNotificationResponse: jest.fn(() => null),
  registerTaskAsync: jest.fn(),
  scheduleNotificationAsync: jest.fn(),
  setBadgeCountAsync: jest.fn(),
  setNotificationCategoryAsync: jest.fn(),
  setNotificationHandler: jest.fn(),
}));
jest.mock('expo-task-manager', () => ({ defineTask: jest.fn() }));
jest.mock('expo-intent-launcher', () => ({ startActivityAsync: jest.fn() }));
// An empty list means that the app was not started by sharing something to it.
jest.mock('expo-sharing', () => ({ getSharedPayloads: jest.fn(() => []), clearSharedPayloads: jest.fn() }));
// An empty object is enough for an import. Code under test that reads a member of it gets
// undefined.
jest.mock('expo-audio', () => ({}));
jest.mock('expo-media-library', () => ({}));
jest.mock('expo-video', () => ({}));
jest.mock('react-native-compressor', () => ({}));
jest.mock('react-native-image-crop-picker', () => ({}));
jest.mock('react-native-vision-camera', () => ({}));
jest.mock('react-native-webview', () => ({}));
jest.mock('@react-native-community/datetimepicker', () => ({}));
jest.mock('expo-contacts', () => ({ Contact: {}, ContactField: {} }));
jest.mock('react-native-keyboard-controller', () =>
  jest.requireActual('react-native-keyboard-controller/jest'),
);
jest.mock('../src/host/cookies', () => ({ clearCookies: jest.fn() }));
jest.mock('react-native-worklets', () => jest.requireActual('react-native-worklets/src/mock'));
jest.mock('react-native-reanimated/src/initializers', () => ({ initializeReanimatedModule: () => {} }));
jest.mock('react-native-reanimated', () => jest.requireActual('react-native-reanimated/mock'));
jest.mock('@react-native-async-storage/async-storage', () =>
  jest.requireActual('@react-native-async-storage/async-storage/jest/async-storage-mock'),
);

jest.mock('expo-crypto', () => {
  const { createHash, randomUUID } = jest.requireActual<typeof Crypto>('node:crypto');
  // The algorithm is ignored and the digest is SHA-256 in hex, which agrees with the one algorithm
  // that the mock offers.
  const digestStringAsync = async (_algorithm: string, text: string) =>
    createHash('sha256').update(text).digest('hex');
  return { CryptoDigestAlgorithm: { SHA256: 'SHA-256' }, digestStringAsync, randomUUID };
});
jest.mock('expo-secure-store', () => {
  // The map belongs to one run of the factory, so entries are lost when a test resets its modules.
  // That is why `startApp` resets first and stores its refresh token afterwards.
  const entries = new Map<string, string>();
  return {
    // A missing key gives null, not the undefined of `Map.get`.
    getItemAsync: async (key: string) => entries.get(key) ?? null,
    setItemAsync: async (key: string, value: string) => void entries.set(key, value),
    deleteItemAsync: async (key: string) => void entries.delete(key),
  };
});

// Tests use Node's built-in SQLite.
jest.mock('../src/host/sqlite', () => jest.requireActual('../src/host/sqlite.node'));

const preset = require('jest-expo/android/jest-preset');

module.exports = {
  ...preset,
  setupFiles: ['<rootDir>/jest/globals.js', ...preset.setupFiles, 'react-native-gesture-handler/jestSetup'],
  // These packages ship only ES modules, so Babel has to transform them.
  transformIgnorePatterns: preset.transformIgnorePatterns.map((pattern) =>
    pattern.replace('@sentry/react-native', '@sentry|@shopify/flash-list'),
  ),
  // The first test that starts the app also compiles it, which takes long on a busy machine with an empty cache.
  testTimeout: 180_000,
  testMatch: ['<rootDir>/src/**/*.test.{ts,tsx}', '<rootDir>/service/**/*.test.ts'],
  setupFilesAfterEnv: ['<rootDir>/jest/setup.ts'],
};

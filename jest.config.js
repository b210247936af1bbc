const preset = require('jest-expo/android/jest-preset');

module.exports = {
  ...preset,
  setupFiles: ['<rootDir>/scripts/jest.globals.js', ...preset.setupFiles],
  testMatch: ['<rootDir>/src/**/*.test.{ts,tsx}', '<rootDir>/service/**/*.test.ts'],
  setupFilesAfterEnv: ['<rootDir>/scripts/jest.setup.ts'],
};

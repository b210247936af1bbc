module.exports = {
  preset: 'jest-expo/android',
  testMatch: ['<rootDir>/src/**/*.test.{ts,tsx}', '<rootDir>/service/**/*.test.ts'],
  setupFilesAfterEnv: ['<rootDir>/scripts/jest.setup.ts'],
};

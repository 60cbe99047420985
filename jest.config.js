const preset = require('jest-expo/android/jest-preset');

// Set before the workers start, so that they inherit it. Date rules are also run west of UTC.
process.env.TZ = process.env.TEST_TIME_ZONE ?? 'Europe/Madrid';
process.env.EXPO_PUBLIC_API_URL = 'https://api.example.com/api/v1';
process.env.EXPO_PUBLIC_WEB_ORIGIN = 'https://www.example.com';

/** @type {import('jest').Config} */
module.exports = {
  preset: 'jest-expo/android',
  roots: ['<rootDir>/src', '<rootDir>/test', '<rootDir>/demo-server'],
  moduleNameMapper: {
    '^@/(.*)$': '<rootDir>/src/$1',
    '^@test/(.*)$': '<rootDir>/test/$1',
    '^@assets/(.*)$': '<rootDir>/assets/$1',
  },
  setupFilesAfterEnv: ['<rootDir>/test/setup.ts'],
  transformIgnorePatterns: preset.transformIgnorePatterns.map((pattern) =>
    pattern.replace('(?!(', '(?!(hono|'),
  ),
  // The first test of a run pays for transforming the whole app.
  testTimeout: 180_000,
  workerIdleMemoryLimit: '1500MB',
  // A worker that has held the whole app needs more than the usual half second to wind down.
  workerGracefulExitTimeout: 10_000,
};

const { availableParallelism } = require('node:os');
const { transformIgnorePatterns } = require('jest-expo/android/jest-preset');

/** @type {import('jest').Config} */
module.exports = {
  preset: 'jest-expo/android',
  // These packages come as ES modules only.
  transformIgnorePatterns: transformIgnorePatterns.map((pattern) =>
    pattern.replace('(?!(', '(?!(d3-|@noble|@shopify|'),
  ),
  transform: { '\\.mjs$': 'babel-jest' },
  testEnvironment: '<rootDir>/tests/support/environment.js',
  setupFiles: ['<rootDir>/tests/support/globals.ts'],
  setupFilesAfterEnv: ['<rootDir>/tests/support/setup.ts'],
  moduleNameMapper: { '^@/(.*)$': '<rootDir>/src/$1' },
  testMatch: ['<rootDir>/{src,server,tests/support}/**/*.test.ts?(x)'],
  // For busy machines, and several waits of `tests/support/setup.ts`.
  testTimeout: 300_000,
  // By itself Jest leaves a core free, also where there are only two.
  maxWorkers: Math.max(2, availableParallelism() - 1),
  // What each file leaves behind adds up: after some fifty a worker holds more than 2 GB.
  workerIdleMemoryLimit: '1000MB',
};

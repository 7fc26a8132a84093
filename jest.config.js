const { transformIgnorePatterns } = require('jest-expo/jest-preset');

// Packages that ship modern syntax only. "Unexpected token 'export'" in a test: add the package here.
const modern = [
  'immer',
  'react-redux',
  '@reduxjs',
  '@preeternal',
  'firebase',
  '@firebase',
  'htmlparser2',
  'dom[a-z-]+/',
  'entities',
  'cookie/',
  'uuid',
];

module.exports = {
  preset: 'jest-expo',
  setupFiles: ['./jest.setup.js'],
  testEnvironment: './jest.environment.js',
  resolver: 'react-native-worklets/jest/resolver.js',
  testMatch: ['<rootDir>/**/*.test.{ts,tsx}'],
  // On a busy machine with an empty cache the first test of a file waits for the app's code to be translated.
  testTimeout: 30_000,
  // The type check is pointed at this package's declarations for phones, which the tests would load as code.
  moduleNameMapper: {
    '^@firebase/auth$': '<rootDir>/node_modules/@firebase/auth/dist/rn/index.js',
    // Its modern form loads a .mjs file, which the tests don't translate.
    '^@firebase/util$': '<rootDir>/node_modules/@firebase/util/dist/index.cjs.js',
  },
  modulePathIgnorePatterns: ['<rootDir>/dist', '<rootDir>/services/identity/node_modules'],
  transformIgnorePatterns: transformIgnorePatterns.map((pattern) => pattern.replace('(?!', `(?!${modern.join('|')}|`)),
};

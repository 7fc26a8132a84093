const { transformIgnorePatterns } = require('jest-expo/jest-preset');

// Packages that ship modern syntax only. "Unexpected token 'export'" in a test: add the package here.
const modern = ['immer', 'react-redux', '@reduxjs', 'firebase', '@firebase', 'htmlparser2', 'dom[a-z-]+/', 'entities', 'uuid'];

module.exports = {
  preset: 'jest-expo',
  setupFiles: ['./jest.setup.js'],
  resolver: 'react-native-worklets/jest/resolver.js',
  testMatch: ['<rootDir>/**/*.test.{ts,tsx}'],
  modulePathIgnorePatterns: ['<rootDir>/dist', '<rootDir>/services/identity/node_modules'],
  transformIgnorePatterns: transformIgnorePatterns.map((pattern) => pattern.replace('(?!', `(?!${modern.join('|')}|`)),
};

// Unit tests run on the browser build of React Native: it needs no phone and no native mocks.
const { transformIgnorePatterns } = require('jest-expo/web/jest-preset');

/** Packages that come as modern modules only, which the tests must translate, too. */
const modern = 'htmlparser2|domhandler|domutils|domelementtype|dom-serializer|entities';

module.exports = {
  preset: 'jest-expo/web',
  transformIgnorePatterns: transformIgnorePatterns.map((pattern) =>
    pattern.replace('(?!(', `(?!(${modern}|`),
  ),
  testMatch: ['<rootDir>/src/**/*.test.{ts,tsx}', '<rootDir>/backend/**/*.test.ts'],
  moduleNameMapper: {
    '^#/(.*)$': '<rootDir>/src/$1',
    '^#backend/(.*)$': '<rootDir>/backend/$1',
  },
};

// Unit tests run on the browser build of React Native: it needs no phone and no native mocks.
module.exports = {
  preset: 'jest-expo/web',
  testMatch: ['<rootDir>/src/**/*.test.{ts,tsx}', '<rootDir>/backend/**/*.test.ts'],
  moduleNameMapper: {
    '^#/(.*)$': '<rootDir>/src/$1',
    '^#backend/(.*)$': '<rootDir>/backend/$1',
  },
};

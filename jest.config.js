const { transformIgnorePatterns } = require('jest-expo/android/jest-preset');

// Tests, browser and backend share the schools' time, whatever clock this machine follows.
process.env.TZ = 'Asia/Singapore';

const app = {
  displayName: 'app',
  preset: 'jest-expo/android',
  // These packages offer modern modules only.
  transformIgnorePatterns: transformIgnorePatterns.map(pattern =>
    pattern.replace('(?!(', '(?!(@preeternal|d3-|internmap|react-redux|redux|'),
  ),
  transform: { '\\.mjs$': 'babel-jest' },
  testMatch: ['<rootDir>/{src,e2e}/**/*.test.ts?(x)'],
  setupFiles: ['<rootDir>/scripts/jest.setup.js'],
  moduleNameMapper: { '\\.(svg)$': '<rootDir>/scripts/jest.file.js' },
};

module.exports = {
  // The first test of a file also compiles what it imports, which takes a while on a busy machine.
  testTimeout: 30_000,
  // Somebody works on this machine meanwhile.
  ...(process.env.CI ? {} : { maxWorkers: '40%' }),
  projects: [
    app,
    // What the two kinds of phone do differently.
    {
      ...app,
      displayName: 'iphone',
      preset: 'jest-expo/ios',
      testMatch: ['<rootDir>/src/**/*.phones.test.ts?(x)'],
    },
    {
      displayName: 'backend',
      testEnvironment: 'node',
      testMatch: ['<rootDir>/backend/**/*.test.ts'],
      transform: { '\\.[jt]sx?$': 'babel-jest' },
    },
  ],
};

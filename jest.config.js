// These packages come as written, not as CommonJS.
const written = [
  '(jest-)?react-native',
  '@react-native',
  '@react-navigation',
  'expo',
  '@expo',
  'standard-navigation',
  'marked',
  'stringify-entities',
  'character-entities',
];

/** The phone's files (`.ts`, not `.web.ts`), with what a phone adds put in place by the set-up file. */
module.exports = {
  preset: 'jest-expo/android',
  testMatch: ['<rootDir>/src/**/*.test.ts?(x)', '<rootDir>/academy/**/*.test.ts?(x)'],
  moduleNameMapper: { '^@/(.*)$': '<rootDir>/src/$1' },
  transformIgnorePatterns: [`/node_modules/(?!(${written.join('|')}))`, '/node_modules/@react-native/babel-preset/'],
  setupFilesAfterEnv: ['<rootDir>/src/testing/setup.ts'],
  // A busy machine takes its time; a test that hangs is told all the same.
  testTimeout: 120000,
  maxWorkers: '50%',
};

const preset = require('jest-expo/jest-preset');
require('./scripts/make-icons');
require('./scripts/noon');

process.env.EXPO_PUBLIC_ENVIRONMENT = 'development';

// Packages that ship untranspiled source and are missing in the preset's own list.
const untranspiled = ['@native-html', 'stringify-entities', 'character-entities'];

const app = {
  preset: 'jest-expo',
  testMatch: ['<rootDir>/!(e2e|phone|backend)/**/*.test.ts?(x)'], // beside the code; journeys and roads are Playwright's
  // jest-expo takes the phone halves; of the kits we want the recording browser halves. So kits too name each other by
  // their whole path.
  moduleNameMapper: {
    '^@/platform/kits/(?!(?:recorded|listeners)$)(\\w+)$': '<rootDir>/platform/kits/$1/index.ts',
  },
  // Without this resolver, reanimated fails with "loadUnpackers".
  resolver: 'react-native-worklets/jest/resolver',
  setupFiles: [...preset.setupFiles, 'react-native-gesture-handler/jestSetup'],
  transformIgnorePatterns: preset.transformIgnorePatterns.map((pattern) =>
    pattern.replace('(?!(', `(?!(${untranspiled.join('|')}|`),
  ),
  setupFilesAfterEnv: ['<rootDir>/jest.setup.ts'],
};

// Plain Node: the preset above would replace fetch and friends with a phone's.
const backend = {
  testMatch: ['<rootDir>/backend/**/*.test.ts'],
  moduleNameMapper: { '^@/(.*)$': '<rootDir>/$1' },
};

module.exports = { projects: [app, backend], testTimeout: 20_000 };

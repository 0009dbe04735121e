const preset = require('jest-expo/jest-preset');
require('./scripts/make-icons');

process.env.EXPO_PUBLIC_ENVIRONMENT = 'development';

// Packages that ship untranspiled source and are missing in the preset's own list.
const untranspiled = ['@gorhom', '@native-html', 'stringify-entities', 'character-entities'];

module.exports = {
  preset: 'jest-expo',
  testMatch: ['<rootDir>/!(e2e)/**/*.test.ts?(x)'], // beside the code; journeys are Playwright's
  // jest-expo takes the phone halves; of the kits we want the recording browser halves.
  moduleNameMapper: { '^@/platform/kits/(?!recorded$)(\\w+)$': '<rootDir>/platform/kits/$1/index.ts' },
  // Without this resolver, reanimated fails with "loadUnpackers".
  resolver: 'react-native-worklets/jest/resolver',
  setupFiles: [...preset.setupFiles, 'react-native-gesture-handler/jestSetup'],
  transformIgnorePatterns: preset.transformIgnorePatterns.map((pattern) =>
    pattern.replace('(?!(', `(?!(${untranspiled.join('|')}|`),
  ),
  setupFilesAfterEnv: ['<rootDir>/jest.setup.ts'],
  testTimeout: 20_000,
};

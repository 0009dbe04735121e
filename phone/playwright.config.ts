import { defineConfig } from '@playwright/test';
import type { Options } from './support/test';

// Playwright only as a test runner, as for the journeys: no browser is started.
export default defineConfig<Options>({
  testMatch: '*.test.ts',
  outputDir: '../test-results/phone',
  fullyParallel: true,
  forbidOnly: !!process.env.CI,
  reporter: 'dot',
  timeout: 120_000,
  expect: { timeout: 20_000 },
  projects: [
    { name: 'android', use: { os: 'android' }, grepInvert: /@ios/ },
    { name: 'ios', use: { os: 'ios' }, grepInvert: /@android/ },
  ],
});

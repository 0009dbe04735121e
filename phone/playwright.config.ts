import { defineConfig } from '@playwright/test';
import '../scripts/noon.js';
import { PATIENCE_MS } from './support/screen';
import type { Options } from './support/test';

// Playwright only as a test runner, as for the journeys: no browser is started.
export default defineConfig<Options>({
  testMatch: '*.test.ts',
  outputDir: '../test-results/phone',
  fullyParallel: true,
  forbidOnly: !!process.env.CI,
  reporter: 'dot',
  timeout: 3 * PATIENCE_MS,
  expect: { timeout: PATIENCE_MS },
  projects: [
    { name: 'android', use: { os: 'android' }, grepInvert: /@ios/ },
    { name: 'ios', use: { os: 'ios' }, grepInvert: /@android/ },
  ],
});

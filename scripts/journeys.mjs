// npm run journeys -- [--no-build] [Playwright's arguments]
import { existsSync } from 'node:fs';
import { findChromium } from './chromium.mjs';
import { installIfNeeded } from './install.mjs';
import { exportForJourneys, handToPlaywright, stop } from './tools.mjs';

installIfNeeded();
const CHROMIUM_PATH = findChromium();
const args = process.argv.slice(2);

if (!args.includes('--no-build') || !existsSync('dist/development/index.html')) {
  const { code, output } = await exportForJourneys();
  if (code !== 0) stop(output);
}

handToPlaywright([], { CHROMIUM_PATH });

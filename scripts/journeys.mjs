// npm run journeys -- [--no-build] [Playwright's arguments]
import { spawnSync } from 'node:child_process';
import { existsSync } from 'node:fs';
import { findChromium } from './chromium.mjs';
import { installIfNeeded } from './install.mjs';
import { exportForJourneys, stop } from './tools.mjs';

installIfNeeded();
const CHROMIUM_PATH = findChromium();
const args = process.argv.slice(2);

if (!args.includes('--no-build') || !existsSync('dist/development/index.html')) {
  const { code, output } = await exportForJourneys();
  if (code !== 0) stop(output);
}

const { status } = spawnSync(
  'node_modules/.bin/playwright',
  ['test', ...args.filter((arg) => arg !== '--no-build')],
  { stdio: 'inherit', env: { ...process.env, CHROMIUM_PATH } },
);
process.exitCode = status ?? 1;

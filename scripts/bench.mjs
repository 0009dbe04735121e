// npm run bench -- [--no-build]: see bench/README.md
import { spawnSync } from 'node:child_process';
import { findChromium } from './chromium.mjs';
import { installIfNeeded } from './install.mjs';
import { announce, exportApp, exportForPhones, exportPhoneFloor } from './tools.mjs';

installIfNeeded();
const CHROMIUM_PATH = findChromium();
// A release build has its back end's address written into it.
const { API_PORT = '8797' } = process.env;

const exportFloor = (name) => exportApp('web', name, { EXPO_PUBLIC_FLOOR: name }, 'bench/floor');

if (!process.argv.includes('--no-build')) {
  const release = {
    EXPO_PUBLIC_ENVIRONMENT: 'production',
    EXPO_PUBLIC_API_URL: `http://127.0.0.1:${API_PORT}/`,
  };
  const built = await Promise.all([
    announce('release build', exportApp('web', 'bench', release)),
    announce('floor of the start', exportFloor('start')),
    announce('floor of the feed', exportFloor('feed')),
    announce('Android bundle', exportForPhones(['android'])),
    announce('its floor', exportPhoneFloor()),
  ]);
  if (built.includes(false)) process.exit(1);
}

const { status } = spawnSync('node_modules/.bin/tsx', ['bench/run.mts'], {
  stdio: 'inherit',
  env: { ...process.env, API_PORT, CHROMIUM_PATH },
});
process.exitCode = status ?? 1;

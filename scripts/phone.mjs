// npm run phone -- [--no-build] [Playwright's arguments]: see phone/README.md
import { spawnSync } from 'node:child_process';
import { existsSync } from 'node:fs';
import { installIfNeeded } from './install.mjs';
import { exportForPhones, stop } from './tools.mjs';

installIfNeeded();
const args = process.argv.slice(2);

if (!args.includes('--no-build') || !existsSync('dist/phone/metadata.json')) {
  const only = args.find((arg) => arg.startsWith('--project='))?.split('=')[1];
  const { code, output } = await exportForPhones(only && [only]);
  if (code !== 0) stop(output);
}

const { status } = spawnSync(
  'node_modules/.bin/playwright',
  ['test', '--config=phone', ...args.filter((arg) => arg !== '--no-build')],
  { stdio: 'inherit' },
);
process.exitCode = status ?? 1;

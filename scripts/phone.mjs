// npm run phone -- [--no-build] [Playwright's arguments]: see phone/README.md
import { spawnSync } from 'node:child_process';
import { existsSync } from 'node:fs';
import { installIfNeeded } from './install.mjs';
import { exportForPhones, stop } from './tools.mjs';

installIfNeeded();
const args = process.argv.slice(2);

const named = args.flatMap((arg) => /^--project=(.+)/.exec(arg)?.[1] ?? []);
const platforms = named.length > 0 ? named : ['android', 'ios'];
// The last export may have been for one platform only, as the benchmark's is.
const isExported = platforms.every((name) => existsSync(`dist/phone/_expo/static/js/${name}`));

if (!args.includes('--no-build') || !isExported) {
  const { code, output } = await exportForPhones(platforms);
  if (code !== 0) stop(output);
}

const { status } = spawnSync(
  'node_modules/.bin/playwright',
  ['test', '--config=phone', ...args.filter((arg) => arg !== '--no-build')],
  { stdio: 'inherit' },
);
process.exitCode = status ?? 1;

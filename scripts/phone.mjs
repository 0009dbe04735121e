// npm run phone -- [--no-build] [Playwright's arguments]: see phone/README.md
import { existsSync } from 'node:fs';
import { installIfNeeded } from './install.mjs';
import { exportForPhones, handToPlaywright, stop } from './tools.mjs';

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

handToPlaywright(['--config=phone']);

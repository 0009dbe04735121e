// Renders the artwork: assets/source/<name>.svg becomes assets/images/<name>.png. Both are in git.
//
//   npm run images             all of them
//   npm run images -- splash   only these
//
// The width and height of the <svg> are the PNG's pixels: take two or three times the size on screen. The ground
// stays transparent. Flat colours give small files, gradients large ones. Draw letters as paths, as fonts differ
// from machine to machine.
import { mkdirSync, readFileSync, readdirSync } from 'node:fs';
import { dirname } from 'node:path';
import { chromium } from '@playwright/test';
import { findChromium } from './chromium.mjs';

const everyName = () =>
  readdirSync('assets/source', { recursive: true, encoding: 'utf8' })
    .filter((file) => file.endsWith('.svg'))
    .map((file) => file.slice(0, -'.svg'.length));
const names = process.argv.length > 2 ? process.argv.slice(2) : everyName();

const browser = await chromium.launch({ executablePath: findChromium() });
try {
  const page = await browser.newPage();
  for (const name of names) {
    const path = `assets/images/${name}.png`;
    mkdirSync(dirname(path), { recursive: true });
    await page.setContent(`<body style="margin: 0">${readFileSync(`assets/source/${name}.svg`, 'utf8')}`);
    const image = await page.locator('body > svg').screenshot({ path, omitBackground: true });
    console.log(`${path} (${Math.ceil(image.length / 1024)} KiB)`);
  }
} finally {
  await browser.close();
}

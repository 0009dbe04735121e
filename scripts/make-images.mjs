// Renders the artwork: assets/source/<name>.svg becomes assets/images/<name>.png. Both are in git.
//
//   npm run images             all of them
//   npm run images -- splash   only these
//
// The width and height of the <svg> are the PNG's pixels: take two or three times the size on screen. The ground
// stays transparent. Flat colours give small files, gradients large ones. Draw letters as paths, as fonts differ
// from machine to machine. An <svg data-format="jpg"> becomes a JPEG, which suits a soft, opaque background.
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
    const svg = readFileSync(`assets/source/${name}.svg`, 'utf8');
    const isJpeg = svg.includes('data-format="jpg"');
    const path = `assets/images/${name}.${isJpeg ? 'jpg' : 'png'}`;
    mkdirSync(dirname(path), { recursive: true });
    await page.setContent(`<body style="margin: 0">${svg}`);
    const image = await page
      .locator('body > svg')
      .screenshot(isJpeg ? { path, quality: 92 } : { path, omitBackground: true });
    console.log(`${path} (${Math.ceil(image.length / 1024)} KiB)`);
  }
} finally {
  await browser.close();
}

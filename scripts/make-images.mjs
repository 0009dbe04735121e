// Renders the artwork: assets/source/<name>.svg becomes assets/images/<name>.png. Both are in git. The libraries
// carry their own pictures, which lie beside their sources.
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

const wanted = process.argv.slice(2);
const sources = ['assets/source', 'libs']
  .flatMap((folder) =>
    readdirSync(folder, { recursive: true, encoding: 'utf8' }).map((file) => `${folder}/${file}`),
  )
  .filter((path) => path.endsWith('.svg'))
  .filter((path) => wanted.length === 0 || wanted.some((name) => path.endsWith(`/${name}.svg`)));

const browser = await chromium.launch({ executablePath: findChromium() });
try {
  const page = await browser.newPage();
  for (const source of sources) {
    const svg = readFileSync(source, 'utf8');
    const isJpeg = svg.includes('data-format="jpg"');
    const path = source.replace(/^assets\/source/, 'assets/images').replace(/svg$/, isJpeg ? 'jpg' : 'png');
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

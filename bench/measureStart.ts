import type { Browser } from '@playwright/test';
import { heapOf } from './heap';
import { newPage, type Target } from './page';

const SLOWDOWN = 4;
/** Work this long after the first screen still counts. */
const SETTLE_MS = 2000;

declare const window: Window & { longTasks: number[]; firstScreen: Promise<number> };

function watch(marker: string) {
  window.longTasks = [];
  new PerformanceObserver((list) =>
    window.longTasks.push(...list.getEntries().map(({ duration }) => duration)),
  ).observe({
    type: 'longtask',
    buffered: true,
  });
  window.firstScreen = new Promise((resolve, reject) => {
    setTimeout(reject, 30_000, new Error(`No ${marker} within 30 s`));
    const text = marker.startsWith('text=') && marker.slice(5);
    const look = () => {
      const isThere = text ? document.body?.innerText.includes(text) : document.querySelector(marker);
      if (isThere)
        setTimeout(() => resolve(performance.now())); // after this frame's paint
      else requestAnimationFrame(look);
    };
    requestAnimationFrame(look);
  });
}

function scriptBytesUntil(time: number) {
  return (performance.getEntriesByType('resource') as PerformanceResourceTiming[])
    .filter(({ name, startTime }) => /\.js(\?|$)/.test(name) && startTime < time)
    .reduce((sum, { encodedBodySize }) => sum + encodedBodySize, 0);
}

/** A cold start on a slow processor, up to the marker: a CSS selector, or "text=" and a text. */
export async function measureStart(browser: Browser, target: Target, marker: string) {
  const { page, devTools, close } = await newPage(browser, target, SLOWDOWN);
  await page.addInitScript(watch, marker);
  await page.goto(target.url, { waitUntil: 'commit' });
  const firstScreen = await page.evaluate(() => window.firstScreen);
  const startJs = (await page.evaluate(scriptBytesUntil, firstScreen)) / 1000;
  await page.waitForTimeout(SETTLE_MS);
  const blocking = (await page.evaluate(() => window.longTasks)).reduce((sum, ms) => sum + ms - 50, 0);
  const heap = await heapOf(devTools);
  await close();
  return { startJs, firstScreen, blocking, heap };
}

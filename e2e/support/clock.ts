import { expect, type Page } from '@playwright/test';

/** From here on, time passes only when the test says so. Needs `page.clock.install()` before the app opens. */
export const stopClock = (page: Page, inMs = 60_000) =>
  // On a busy machine that moment can have passed by the time the page hears of it. The clock stands then, so the next try
  // is in time.
  expect(async () => page.clock.pauseAt((await page.evaluate(() => Date.now())) + inMs)).toPass();

/**
 * Asks again and again on a page whose clock stands, which goes on by `stepMs` before each look. For whatever starts only
 * when the browser has told of something, such as a scroll or a lost request: one leap may come before that.
 */
export const whileTimePasses = <Seen>(page: Page, stepMs: number, look: () => Promise<Seen>) =>
  expect.poll(() => page.clock.runFor(stepMs).then(look), { intervals: [250] });

import type { Page } from '@playwright/test';

/** From here on, time passes only when the test says so. Needs `page.clock.install()` before the app opens. */
export async function stopClock(page: Page, inMs = 60_000) {
  await page.clock.pauseAt((await page.evaluate(() => Date.now())) + inMs);
}

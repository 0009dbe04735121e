import type { Page } from '@playwright/test';

/** From here on, time passes only when the test says so. Needs `page.clock.install()` before the app opens. */
export async function stopClock(page: Page, inMs = 60_000) {
  await page.clock.pauseAt((await page.evaluate(() => Date.now())) + inMs);
}

/** For `test.use({ timezoneId })`: a zone in which it is about noon, so that "today" lasts the whole test. */
export function zoneAtNoon() {
  const hoursBehind = new Date().getUTCHours() - 12;
  return `Etc/GMT${hoursBehind < 0 ? '' : '+'}${hoursBehind}`;
}

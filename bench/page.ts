import type { Browser } from '@playwright/test';

export interface Target {
  url: string;
  /** What the browser has stored before the page opens. */
  stored?: { name: string; value: string }[];
}

/** A phone-sized page with nothing cached. Its times are processor time, which a busy machine disturbs least. */
export async function newPage(browser: Browser, { url, stored = [] }: Target, slowdown: number) {
  const context = await browser.newContext({
    viewport: { width: 412, height: 915 },
    storageState: { cookies: [], origins: [{ origin: url, localStorage: stored }] },
  });
  const page = await context.newPage();
  await page.addInitScript('globalThis.__name = (value) => value'); // tsx wraps the functions that we send over
  const devTools = await context.newCDPSession(page);
  await devTools.send('Performance.enable', { timeDomain: 'threadTicks' });
  await devTools.send('Emulation.setCPUThrottlingRate', { rate: slowdown });

  async function spentMs() {
    const { metrics } = await devTools.send('Performance.getMetrics');
    const ms = (wanted: string) => metrics.find(({ name }) => name === wanted)!.value * 1000;
    return { script: ms('ScriptDuration'), mainThread: ms('TaskDuration') };
  }

  return { page, devTools, spentMs, close: () => context.close() };
}

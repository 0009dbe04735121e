import type { Page } from '@playwright/test';

declare const window: Window & { commits: number; __REACT_DEVTOOLS_GLOBAL_HOOK__: object };

/** From the next load on, the page counts how often React changes what is drawn. */
export const countCommits = (page: Page) =>
  page.addInitScript(() => {
    window.commits = 0;
    window.__REACT_DEVTOOLS_GLOBAL_HOOK__ = {
      supportsFiber: true,
      inject: () => 1,
      onCommitFiberRoot: () => window.commits++,
    };
  });

export const readCommits = (page: Page) => page.evaluate(() => window.commits);

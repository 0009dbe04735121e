import { test as base, type BrowserContext, type Page } from '@playwright/test';
import { createBackend, type Backend } from '@/backend/createBackend';
import { createApp, type App, type OpenOptions } from './app';

export { expect } from '@playwright/test';
export { rejects, resolves } from './answers';
export type { App, Backend };

interface Fixtures {
  /** A world of its own for each test, with the controls that backend/README.md lists. */
  backend: Backend;
  app: App;
  /** Opens the app on one more device, against the same back end. */
  openAnother: (options: OpenOptions) => Promise<App>;
  /** Uncaught errors of all pages. Any that is left at the end fails the test. */
  pageErrors: Error[];
}

export const test = base.extend<Fixtures>({
  // oxlint-disable-next-line no-empty-pattern -- Playwright reads a fixture's needs from this pattern
  backend: async ({}, provide) => {
    const backend = await createBackend({ webDir: 'dist/development' });
    await provide(backend);
    await backend.close();
  },

  baseURL: ({ backend }, provide) => provide(backend.url),

  // oxlint-disable-next-line no-empty-pattern
  pageErrors: async ({}, provide) => {
    const errors: Error[] = [];
    await provide(errors);
    if (errors.length > 0) {
      throw new Error(
        `Uncaught in the page:\n${errors.map((error) => error.stack || error.message).join('\n')}`,
      );
    }
  },

  page: ({ page, pageErrors }, provide) => provide(watched(page, pageErrors)),

  app: ({ page, backend }, provide) => provide(createApp(page, backend)),

  openAnother: async ({ browser, backend, pageErrors }, provide) => {
    const devices: BrowserContext[] = [];
    await provide(async (options) => {
      const device = await browser.newContext();
      devices.push(device);
      const app = createApp(watched(await device.newPage(), pageErrors), backend);
      await app.open(options);
      return app;
    });
    await Promise.all(devices.map((device) => device.close()));
  },
});

const watched = (page: Page, errors: Error[]) => page.on('pageerror', (error) => errors.push(error));

import { test as base } from '@playwright/test';
import { createBackend, type Backend } from '@/backend/createBackend';
import { createPhone, type OpenOptions, type Phone } from './createPhone';
import type { Os } from './native/types';

export { expect } from '@playwright/test';
export type { Backend, OpenOptions, Phone };

export interface Options {
  os: Os;
}

export const test = base.extend<Options & { backend: Backend; phone: Phone }>({
  os: ['android', { option: true }],

  // oxlint-disable-next-line no-empty-pattern -- Playwright reads a fixture's needs from this pattern
  backend: async ({}, provide) => {
    const backend = await createBackend();
    await provide(backend);
    await backend.close();
  },

  // A rejection that nobody handles reaches Node, and Playwright fails the test for it.
  phone: async ({ os, backend }, provide) => {
    const phone = createPhone({ os, backend });
    await provide(phone);
    phone.stop();
    const faults = phone.faults();
    if (faults.length > 0) throw new Error(`The app went wrong:\n${faults.join('\n')}`);
  },
});

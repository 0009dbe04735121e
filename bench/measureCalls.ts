import type { Browser, Page } from '@playwright/test';
import type { Backend } from '@/backend/createBackend';
import { countCommits, readCommits } from './commits';
import { heapOf } from './heap';
import { newPage, type Target } from './page';

const CALLS = 20;
const TALK_MS = 10_000;

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name }).first();

/** A customer calls the same host again and again, by the buttons that people press. */
export async function measureCalls(browser: Browser, backend: Backend, customer: Target, host: Target) {
  const caller = await newPage(browser, customer, 1);
  const called = await newPage(browser, host, 1);
  await countCommits(caller.page);
  await Promise.all([caller.page.goto(customer.url), called.page.goto(host.url)]);
  while (!backend.isReachable('host') || !backend.isReachable('customer'))
    await caller.page.waitForTimeout(100);

  const heaps: number[] = [];
  let callCommits = 0;
  for (let call = 1; call <= CALLS; call++) {
    backend.change('customer', { wallet: { balance: 240 } });
    await button(caller.page, /^Audio call with Priya/).click();
    await button(called.page, 'Answer').click();
    await Promise.all([caller, called].map(({ page }) => button(page, 'Mute').waitFor()));

    if (call === 1) {
      await caller.page.waitForTimeout(3000); // the call settles down
      const before = await readCommits(caller.page);
      await caller.page.waitForTimeout(TALK_MS);
      callCommits = ((await readCommits(caller.page)) - before) / (TALK_MS / 1000);
    }

    await button(caller.page, 'Hang up').click();
    await caller.page.waitForTimeout(600); // the sheet rises
    await button(caller.page, 'End Call').click();
    await button(caller.page, 'Mute').waitFor({ state: 'hidden' });
    await caller.page.waitForTimeout(500);
    await caller.page.goBack({ waitUntil: 'commit' });
    await button(caller.page, /^Audio call with Priya/).waitFor();
    heaps.push(await heapOf(caller.devTools));
  }
  await Promise.all([caller.close(), called.close()]);
  return { callCommits, callHeapGrowth: heaps[CALLS - 1]! / heaps[1]! };
}

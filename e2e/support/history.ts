import { expect, type Locator, type Page } from '@playwright/test';
import { button } from './steps';

export const DAY_IN_MINUTES = 24 * 60;

/** The bottom bar's second tab, by a customer's or a host's name for it. */
export const historyTab = (page: Page) => page.getByRole('tab', { name: /^(Recent|Call Logs)/ });

/** Opens a row's menu, checks what it offers, and chooses. */
export async function chooseFromMenu(row: Locator, offered: string[], choice: string) {
  await button(row, 'More options').click();
  await expect(row.page().getByRole('menuitem')).toHaveText(offered);
  await row.page().getByRole('menuitem', { name: choice, exact: true }).click();
}

/** Scrolls the list that holds these rows to its end until something has come into view, or has come true. */
export const scrollUntil = (rows: Locator, target: Locator | (() => boolean)) =>
  expect(async () => {
    await rows.last().evaluate((row) => row.scrollIntoView({ inline: 'nearest' }));
    if (typeof target === 'function') await expect.poll(target, { timeout: 500 }).toBe(true);
    else await expect(target).toBeInViewport({ timeout: 500 });
  }).toPass();

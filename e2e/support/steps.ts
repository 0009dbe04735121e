import type { Page } from '@playwright/test';

export const button = (within: Pick<Page, 'getByRole'>, name: string) =>
  within.getByRole('button', { name, exact: true });

/** From the profile menu. */
export async function confirmLogOut(page: Page) {
  await button(page, 'Log Out').click();
  await button(page.getByRole('dialog'), 'Log Out').click();
}

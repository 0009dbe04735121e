import { expect, type Page } from '@playwright/test';
import type { App } from './app';

export const button = (within: Pick<Page, 'getByRole'>, name: string) =>
  within.getByRole('button', { name, exact: true });

export const sheet = (page: Page) => page.getByTestId('sheet');

/** By a tap on the shade above it. */
export const dismissSheet = (page: Page) => button(page, 'Dismiss').click({ position: { x: 20, y: 20 } });

/** On a busy machine a rising sheet seems to stand still, and then takes its button from under the click. */
export async function untilSheetIsUp(page: Page) {
  // One point may be left over from rounding.
  const hidden = () => sheet(page).evaluate((panel) => panel.scrollHeight - panel.clientHeight);
  await expect.poll(hidden).toBeLessThan(2);
}

/** A notice that replaces another has only what is left of its time, which can be too short to be seen. */
export const untilNoticeIsGone = (page: Page) => expect(page.getByRole('alert')).toBeHidden();

export const closeHint = (page: Page, text: string | RegExp) =>
  page.getByRole('tooltip', { name: text }).getByRole('button').click();

/** From the profile menu. */
export async function confirmLogOut(page: Page) {
  await button(page, 'Log Out').click();
  await button(page.getByRole('dialog'), 'Log Out').click();
}

/** Waits until the app has followed the link, or dropped it. */
export async function sendLink(app: App, screen: string) {
  const before = (await app.events('app_open_from_deep_link')).length;
  await app.emit('links.onLink', `mivo://mivo/${screen}`);
  await expect.poll(() => app.events('app_open_from_deep_link')).toHaveLength(before + 1);
  await expect.poll(() => app.page.evaluate(() => devTools.globalContext().triggeredDeeplink)).toBeNull();
}

export const numberField = (page: Page) => page.getByRole('textbox', { name: 'Mobile Number' });
export const codeField = (page: Page) => page.getByRole('textbox', { name: 'OTP' });

export async function askForCode(page: Page, mobile: string) {
  await numberField(page).fill(mobile);
  await numberField(page).press('Enter');
  await expect(codeField(page)).toBeFocused();
}

import { expect, type Locator, type Page } from '@playwright/test';
import type { Backend } from '@/backend/createBackend';
import type { App, OpenOptions } from './app';
import type { Point } from './touch';

export const button = (within: Pick<Page, 'getByRole'>, name: string) =>
  within.getByRole('button', { name, exact: true });

/** A double tap of which both arrive before anything is drawn, as on a busy phone. */
export async function tapTwice(target: Locator, position?: { x: number; y: number }) {
  await target.click({ trial: true, position }); // waits until it can be pressed
  await target.evaluate((element: HTMLElement) => [element.click(), element.click()]);
}

/** For what costs money: a button that has only just come to its place takes no tap, as nobody could have aimed at it. */
export async function tapUntilHeard({ events }: App, target: Locator, event: string) {
  const taps = async () => (await events(event)).length;
  const before = await taps();
  await expect(async () => {
    await target.click();
    expect(await taps()).toBeGreaterThan(before);
  }).toPass();
}

/** A video call has just come up at `place`, and the clock stands: a finger that aimed at what was there starts none. */
export async function expectDeafAtFirst({ page, events }: App, place: Point) {
  const tap = () => page.mouse.click(place.x + 20, place.y + 20);
  await tap();
  expect(await events('tap_video_call')).toEqual([]);
  await page.clock.runFor(1000);
  await tap();
  await expect.poll(() => events('tap_video_call')).toHaveLength(1);
}

export const ON_SHADE = { x: 20, y: 20 };

export const sheet = (page: Page) => page.getByTestId('sheet');

/** By a tap on the shade above it. */
export const dismissSheet = (page: Page) => button(page, 'Dismiss').click({ position: ON_SHADE });

/** On a busy machine a rising sheet seems to stand still, and then takes its button from under the click. */
export async function untilSheetIsUp(page: Page) {
  // One point may be left over from rounding.
  const hidden = () => sheet(page).evaluate((panel) => panel.scrollHeight - panel.clientHeight);
  await expect.poll(hidden).toBeLessThan(2);
}

/** A notice that replaces another has only what is left of its time, which is short for a busy machine. */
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

export async function signIn(page: Page, mobile: string) {
  await askForCode(page, mobile);
  await page.keyboard.type('123456');
}

/** A request like any other: by its answer the app learns that its login has expired, say. */
export const askServer = (page: Page) =>
  page.evaluate(() => devTools.apiClient.get('/mivo/profile/config/').catch(() => {}));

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

/** The customer's home, with its wallet, and with the feed's second load, which comes with its connection. */
export async function openFeed(app: App, backend: Backend, options?: OpenOptions) {
  await app.open({ as: 'customer', ...options });
  const loads = () => backend.requests('GET /mivo/experts/feed/').filter(({ status }) => status === 200);
  await expect.poll(loads).toHaveLength(2);
  await expect(app.page.getByTestId('host-card').first()).toBeVisible();
  await expect(app.page.getByRole('button', { name: /^Wallet: \d+ coins$/ })).toBeVisible();
}

export const scrollFeed = (page: Page, top: number) =>
  page.getByTestId('feed').evaluate((list, y) => void (list.scrollTop = y), top);

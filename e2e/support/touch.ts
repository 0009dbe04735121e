import type { Locator, Page } from '@playwright/test';

export interface Point {
  x: number;
  y: number;
}

const STEPS = 12;

/** Drags a finger, which a mouse can't stand in for: only touches scroll and pull lists. */
export async function drag(page: Page, from: Locator | Point, by: Partial<Point>) {
  const start = await placeOf(from);
  const browser = await page.context().newCDPSession(page);
  const at = (share: number) => [{ x: start.x + (by.x ?? 0) * share, y: start.y + (by.y ?? 0) * share }];

  await browser.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: at(0) });
  for (let step = 1; step <= STEPS; step++) {
    await browser.send('Input.dispatchTouchEvent', { type: 'touchMove', touchPoints: at(step / STEPS) });
  }
  await browser.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
  await browser.detach();
}

/** Puts a finger down, and gives the function that lifts it. */
export async function touch(page: Page, target: Locator | Point) {
  const browser = await page.context().newCDPSession(page);
  const send = (type: 'touchStart' | 'touchEnd', touchPoints: Point[]) =>
    browser.send('Input.dispatchTouchEvent', { type, touchPoints });
  await send('touchStart', [await placeOf(target)]);
  return () => send('touchEnd', []);
}

/** Of an element, its middle. */
export async function placeOf(target: Locator | Point): Promise<Point> {
  if ('x' in target) return target;
  await target.waitFor();
  const box = await target.boundingBox();
  if (!box) throw new Error('What was to be dragged has gone');
  return { x: box.x + box.width / 2, y: box.y + box.height / 2 };
}

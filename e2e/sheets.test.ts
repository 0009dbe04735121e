import type { Locator, Page } from '@playwright/test';
import { button } from './support/steps';
import { expect, test, type App } from './support/test';

const WINDOW_HEIGHT = 780;

const boxOf = async (locator: Locator) => (await locator.boundingBox())!;

/** How much of the sheet is in the window. */
const shownHeight = async (page: Page) =>
  Math.round(WINDOW_HEIGHT - (await boxOf(page.getByTestId('sheet'))).y);

/** Opens a sheet and waits until it stands and takes touches; gives its height. */
async function openSheet(page: Page, kind: string, clickCount = 1) {
  await button(page, `Open the ${kind} sheet`).click({ clickCount });
  await button(page, 'Dismiss').click({ trial: true, position: { x: 20, y: 20 } });
  if (kind === 'swipe-down') await expect.poll(() => shownHeight(page)).toBe(300);
  return shownHeight(page);
}

async function expectGalleryUntouched(app: App) {
  expect((await app.routes()).at(-1)).toBe('Gallery');
  expect(await app.events('tap_back')).toEqual([]);
}

test.beforeEach(async ({ app }) => {
  await app.open({ as: 'customer' });
  await app.navigate('Gallery');
});

for (const kind of ['swipe-down', 'fitted']) {
  test.describe(`the ${kind} sheet`, () => {
    test('closes by Back, Escape and its backdrop, and only then lets Back through', async ({
      app,
      page,
    }) => {
      const ways = [app.pressBack, () => page.keyboard.press('Escape'), () => page.touchscreen.tap(195, 100)];
      for (const close of ways) {
        await openSheet(page, kind);
        await close();
        await expect(page.getByTestId('sheet')).toHaveCount(0);
        await expectGalleryUntouched(app);
      }

      await app.pressBack();
      await expect.poll(app.routes).not.toContain('Gallery');
    });

    test('opens at a double tap too', async ({ page }) => {
      expect(await openSheet(page, kind, 2)).toBeGreaterThan(0);
    });

    test('follows the mouse down but not up, and returns from a short drag', async ({ page }) => {
      const height = await openSheet(page, kind);
      const grip = WINDOW_HEIGHT - height + 20;
      await page.mouse.move(195, grip);
      await page.mouse.down();

      await page.mouse.move(195, grip - 50, { steps: 3 });
      expect(await shownHeight(page)).toBe(height);
      await page.mouse.move(195, grip + 100, { steps: 3 });
      await expect.poll(() => shownHeight(page)).toBe(height - 100);

      await page.mouse.move(195, grip + 99);
      await page.mouse.up();
      await expect.poll(() => shownHeight(page)).toBe(height);
    });

    test('closes when a finger drags it past its threshold', async ({ app, page }) => {
      const height = await openSheet(page, kind);
      const threshold = kind === 'fitted' ? height / 2 : height / 3;
      await app.drag({ x: 195, y: WINDOW_HEIGHT - height + 20 }, { y: threshold + 2 });
      await expect(page.getByTestId('sheet')).toHaveCount(0);
    });

    test('grows with its content, and lies under an overlay notice', async ({ page }) => {
      const height = await openSheet(page, kind);
      await button(page, 'Add a row').tap();
      await expect.poll(() => shownHeight(page)).toBe(height + 60);

      await button(page, 'Show a notice above').click();
      // The notice ignores the pointer, so the browser would not name it as what lies in front.
      const isInFront = page.getByText('Above the sheet').evaluate((notice) => {
        notice.style.pointerEvents = 'auto';
        const { x, y } = notice.getBoundingClientRect();
        return document.elementFromPoint(x + 2, y + 2) === notice;
      });
      expect(await isInFront).toBe(true);
    });

    test('is used with the keyboard alone', async ({ page }) => {
      const opener = button(page, `Open the ${kind} sheet`);
      await opener.press('Enter');
      await expect(button(page, 'Dismiss')).toBeVisible();

      await page.keyboard.press('Tab');
      await page.keyboard.press('Tab');
      await page.keyboard.press('Enter');
      await expect(page.getByText('Row 1')).toBeVisible();

      await page.keyboard.press('Escape');
      await expect(opener).toBeFocused();
    });
  });
}

test('a list scrolls inside a sheet that opens at 60% and stays there', async ({ app, page }) => {
  expect(await openSheet(page, 'list')).toBe(0.6 * WINDOW_HEIGHT);

  await app.drag({ x: 195, y: 740 }, { y: -300 });
  await expect(page.getByText('Row 1', { exact: true })).not.toBeInViewport();
  await app.drag({ x: 195, y: 450 }, { y: 260 });

  await expect.poll(() => shownHeight(page)).toBe(0.6 * WINDOW_HEIGHT);
});

test('a hint takes the back press, and is remembered', async ({ app, page }) => {
  await button(page, 'Show the hint').click();
  await expect(page.getByRole('tooltip')).toHaveText('Get a call when your buddy is available!');

  await app.pressBack();

  await expect(page.getByRole('tooltip')).toHaveCount(0);
  await expectGalleryUntouched(app);
  await expect.poll(app.storage).toMatchObject({ tooltip_viewed: { REQUEST_CALL_HINT: true } });

  await button(page, 'Show the hint').click();
  await page.getByText('Get a call when').tap();
  await expect(page.getByRole('tooltip')).toHaveCount(0);
});

test('tabs mount a lazy scene at its first visit, keep hidden ones, and move their indicator', async ({
  page,
}) => {
  const tab = (name: string) => page.getByRole('tab', { name });
  const expectActive = async (name: string) => {
    await expect(tab(name)).toHaveAttribute('aria-selected', 'true');
    await expect(async () => {
      const [line, { x, width }] = await Promise.all([
        boxOf(page.getByTestId('tab-indicator')),
        boxOf(tab(name)),
      ]);
      expect(Math.abs(line.x - x) + Math.abs(line.width - width)).toBeLessThan(2);
    }).toPass();
  };
  const buddiesSwitch = page.getByRole('switch', { name: 'Buddies switch' });

  await expectActive('Buddies');
  await expect(page.getByLabel('Therapists switch')).toHaveCount(0);
  await buddiesSwitch.press('Space');

  await tab('Therapists').tap();
  await expectActive('Therapists');
  await expect(page.getByLabel('Therapists switch')).toBeVisible();
  await expect(buddiesSwitch).toBeHidden();

  await tab('Buddies').press('Space');
  await expectActive('Buddies');
  await expect(buddiesSwitch).toBeChecked();
});

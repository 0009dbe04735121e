import { Strings } from '@/constants/strings';
import { stopClock } from './support/clock';
import { button } from './support/steps';
import { expect, test } from './support/test';

test.beforeEach(async ({ app, page }) => {
  await page.clock.install();
  await app.open({ storage: { initial_route_name: 'LoginScreen' } });
  await app.navigate('Gallery');
  await expect(page.getByRole('heading', { name: 'Buttons', exact: true })).toBeVisible();
});

test('buttons answer mouse, finger and keyboard, but not while disabled or busy', async ({ page }) => {
  for (const kind of ['Themed', 'Tavun']) {
    await expect(button(page, `${kind} busy`)).toHaveAttribute('aria-busy', 'true');
    await expect(button(page, `${kind} busy`)).toHaveText('');
    for (const blocked of [button(page, `${kind} off`), button(page, `${kind} busy`)]) {
      await expect(blocked).toBeDisabled();
      await blocked.click({ force: true });
    }
    await button(page, kind).click();
    await button(page, kind).tap();
    await button(page, kind).press('Enter');
  }
  await expect(page.getByText('Presses: 6', { exact: true })).toBeVisible();
});

test('a field takes 30 characters, and tells of an error until it is mended', async ({ page }) => {
  const name = page.getByRole('textbox', { name: 'Your name' });
  await name.fill('a'.repeat(35));
  await expect(name).toHaveValue('a'.repeat(30));
  await button(page, 'Clear the name').click();
  await expect(name).toHaveValue('');

  const upi = page.getByRole('textbox', { name: Strings.UPI_ID });
  await expect(upi).toHaveAttribute('aria-invalid', 'true');
  await expect(upi).toHaveAccessibleDescription(Strings.INVALID_UPI);
  await expect(page.getByText(Strings.INVALID_UPI)).toHaveCSS('color', 'rgb(240, 53, 53)');
  await upi.fill('asha@bank');
  await expect(upi).toHaveAttribute('aria-invalid', 'false');
  await expect(page.getByText(Strings.INVALID_UPI)).toBeHidden();
});

test('a second notice gets what is left of the five seconds, or two; after hiding, they start anew', async ({
  page,
}) => {
  const notice = page.getByRole('alert');
  await stopClock(page);
  await button(page, 'Tell of success').click();
  await expect(notice).toHaveText(Strings.LANGUAGE_UPDATE_SUCCESS);
  await page.clock.runFor(3000);
  await button(page, 'Hide the notice').click();
  await expect(notice).toHaveCount(0);

  await button(page, 'Tell of success').click();
  await expect(notice).toHaveCount(1);
  await page.clock.runFor(3000);
  await button(page, 'Tell of failure').click();
  await expect(notice).toHaveText(Strings.INVALID_OTP_ERROR);
  await page.clock.runFor(1900);
  await expect(notice).toHaveCSS('opacity', '1');
  expect(await notice.boundingBox()).toEqual({ x: 16, y: 780 - 96 - 40, width: 390 - 32, height: 40 });
  await page.clock.runFor(700);
  await expect(notice).toHaveCount(0);

  await button(page, 'Tell of success').click();
  await page.clock.runFor(5200);
  await button(page, 'Tell of failure').click();
  await page.clock.runFor(1900);
  await expect(notice).toHaveText(Strings.INVALID_OTP_ERROR);
  await expect(notice).toHaveCSS('opacity', '1');
});

test('an overlay notice is gone five seconds later, without fading', async ({ page }) => {
  const notice = page.getByRole('alert');
  await stopClock(page);
  await button(page, 'Tell above all').click();
  await expect(notice).toHaveText(Strings.MAX_ATTACHMENTS(3));
  await page.clock.runFor(4900);
  await expect(notice).toHaveCSS('opacity', '1');
  await page.clock.runFor(150);
  await expect(notice).toHaveCount(0);
});

test('a pager follows finger, mouse and its owner, and stops at its end', async ({ app, page }) => {
  const slide = (number: number) => page.getByText(`Slide ${number}`, { exact: true });
  const restsAt = async (number: number) => {
    await expect(page.getByText(`at slide ${number}`)).toBeVisible();
    await expect
      .poll(async () => {
        const box = (await slide(number).boundingBox())!;
        return Math.round(box.x + box.width / 2);
      })
      .toBe(390 / 2);
  };

  await button(page, 'Next slide').click();
  await restsAt(2);
  await app.drag(slide(2), { x: -210 });
  await restsAt(3);
  await button(page, 'Next slide').click();
  await restsAt(3);

  await slide(3).hover();
  await page.mouse.down();
  await page.mouse.move(300, (await slide(3).boundingBox())!.y, { steps: 5 });
  await page.mouse.up();
  await restsAt(2);
});

test('a looping pager turns by itself, and past its last page', async ({ page }) => {
  const caption = page.getByText('Going round, at banner');
  await caption.scrollIntoViewIfNeeded();
  await stopClock(page);
  const shown = async () => Number((await caption.textContent())!.at(-1));

  const seen = [await shown()];
  await expect(async () => {
    await page.clock.runFor(500);
    const banner = await shown();
    if (banner !== seen.at(-1)) seen.push(banner);
    expect(seen.join('')).toContain('312');
  }).toPass({ intervals: [100] });
});

test("icons that the app doesn't carry are fetched; an unknown name draws nothing", async ({ page }) => {
  const icons = page.getByTestId('icons-by-name');
  await expect(icons.locator('path[d]')).toHaveCount(2);
  await expect(icons.locator('svg')).toHaveCount(2);
});

test('each font file is fetched once, and a family has real faces for its weights', async ({ page }) => {
  const { files, weights } = await page.evaluate(() => ({
    files: performance
      .getEntriesByType('resource')
      .map(({ name }) => name)
      .filter((name) => name.includes('.ttf')),
    weights: [...document.fonts]
      .filter((face) => face.family.includes('Plus Jakarta Sans') && face.status === 'loaded')
      .map((face) => face.weight),
  }));
  expect(files).toEqual([...new Set(files)]);
  expect(weights).toEqual(['400', '600', '700']);
  await expect(page.getByRole('heading', { name: 'Inputs' })).toHaveCSS('font-family', /Fraunces/);
});

import type { Route } from '@playwright/test';
import { closeHint, dismissSheet } from './support/steps';
import { expect, test } from './support/test';

const NEXT_DAY_MS = 25 * 3_600_000;

test('guidelines, offer, username sheet and hints take turns; the sheet returns the next day', async ({
  app,
  page,
  backend,
}) => {
  const guidelines = page.getByText('Welcome to Mivo');
  const offer = page.getByText('Flat 50% off');
  const username = page.getByRole('heading', { name: 'Enter your username' });
  const profileHint = page.getByText('You can edit your profile details here');
  const walletHint = page.getByText('Your current wallet balance is indicated here');
  backend.change('newCustomer', { gender: 0, languageIds: [1] });
  await app.open({ as: 'newCustomer', hints: 'fresh' });

  await expect(guidelines).toBeVisible();
  await expect(page.getByTestId('host-card').first()).toBeAttached();
  await expect(offer.or(username).or(walletHint)).toBeHidden();
  await page.getByRole('button', { name: 'I agree' }).click();

  await expect(offer).toBeVisible();
  await expect(guidelines.or(username)).toBeHidden();
  await page.getByRole('button', { name: 'Close offer' }).click();
  await expect(page.getByText('Talk longer')).toBeVisible();
  await expect(username).toBeHidden();
  await dismissSheet(page);

  await expect(username).toBeVisible();
  await expect(offer.or(walletHint).or(profileHint)).toBeHidden();
  await dismissSheet(page);
  await closeHint(page, 'Your current wallet balance is indicated here');
  await expect(profileHint).toBeVisible();
  await expect.poll(async () => (await app.storage()).daily_show_count_home_screen).toBe(1);

  backend.change('newCustomer', { offers: { pending: false } });
  await page.reload();
  await expect.poll(() => app.events('card_impression')).not.toEqual([]);
  await expect(username.or(guidelines)).toBeHidden();

  await page.clock.setSystemTime(Date.now() + NEXT_DAY_MS);
  await page.reload();
  await expect(username).toBeVisible();
});

test('hints that run out by themselves wait until no pop-up covers them', async ({ app, page, backend }) => {
  backend.change('customer', { acknowledged_community_guidelines: false });
  await page.clock.install();
  await app.open({
    as: 'customer',
    hints: 'fresh',
    storage: { tooltip_viewed: { WALLET_BALANCE_FTUE: true } },
  });
  const agree = page.getByRole('button', { name: 'I agree' });
  await expect(agree).toBeVisible();
  await expect.poll(() => app.events('card_impression')).not.toEqual([]);
  await page.clock.runFor(10_000);

  await agree.click();
  await Promise.all(
    [/edit your profile details/, /officially certified/].map((hint) =>
      expect(page.getByText(hint).first()).toBeVisible(),
    ),
  );
});

test('a host who takes time over the reminders still gets both hints', async ({ app, page }) => {
  await page.clock.install();
  await app.open({ as: 'host', hints: 'fresh', storage: { tooltip_viewed: { WALLET_BALANCE_FTUE: true } } });
  const agree = page.getByRole('button', { name: 'I agree' });
  await expect(agree).toBeVisible();
  await page.clock.runFor(10_000);

  await agree.click();
  await expect(page.getByRole('tooltip')).toHaveText('Tap here to toggle on/off your availability');
  await page.getByRole('button', { name: 'Close hint' }).click();
  await expect(page.getByText('You can edit your profile details here')).toBeVisible();
});

test('guidelines whose agreement could not be saved return at the next start', async ({
  app,
  page,
  backend,
}) => {
  const agree = page.getByRole('button', { name: 'I agree' });
  const updates = () =>
    backend
      .requests('PATCH /mivo/profile/*/')
      .filter(({ body }) => 'acknowledged_community_guidelines' in body);
  backend.change('customer', { acknowledged_community_guidelines: false });
  await app.open({ as: 'customer' });

  await expect(agree).toBeVisible();
  backend.fail('PATCH /mivo/profile/*/', { status: 400, times: 'always' });
  await agree.click();
  await expect.poll(updates).toMatchObject([{ status: 400 }]);
  await expect(agree).toBeHidden();

  await page.reload();
  await expect(agree).toBeVisible();
});

test('an agreement that finds no server arrives later', async ({ app, page, backend }) => {
  backend.change('customer', { acknowledged_community_guidelines: false });
  await app.open({ as: 'customer' });
  backend.cut('PATCH /mivo/profile/*/', { times: 'always' });
  await page.getByRole('button', { name: 'I agree' }).click();
  await expect.poll(() => backend.requests('PATCH /mivo/profile/*/').length).toBeGreaterThan(3);
  backend.mend();
  await expect.poll(() => backend.person('customer').acknowledged_community_guidelines).toBe(true);
});

test('a host’s first hint waits for the daily reminders, however late her home loads', async ({
  app,
  page,
}) => {
  const hint = page.getByRole('tooltip', { name: 'Your current wallet balance is indicated here' });
  const held: Route[] = [];
  await page.route(/\/HostFeed-\w+\.js/, (route) => void held.push(route));
  await page.clock.install();
  await app.open({ as: 'host', hints: 'fresh' });
  await expect.poll(() => held).toHaveLength(1);
  await page.clock.runFor(5000);
  await expect(hint).toBeHidden();

  await held[0]!.continue();
  await page.getByRole('button', { name: 'I agree' }).click();
  await expect(hint).toBeVisible();
});

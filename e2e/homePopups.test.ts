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
  const dismissSheet = () =>
    page.getByRole('button', { name: 'Dismiss' }).click({ position: { x: 20, y: 20 } });
  backend.change('newCustomer', { gender: 0, languageIds: [1] });
  await app.open({ as: 'newCustomer', hints: 'fresh' });

  await expect(guidelines).toBeVisible();
  await expect(page.getByTestId('host-card').first()).toBeAttached();
  await expect(offer.or(username)).toBeHidden();
  await page.getByRole('button', { name: 'I agree' }).click();

  await expect(offer).toBeVisible();
  await expect(guidelines.or(username)).toBeHidden();
  await dismissSheet();

  await expect(username).toBeVisible();
  await expect(offer.or(profileHint)).toBeHidden();
  await dismissSheet();
  await page
    .getByRole('tooltip', { name: 'Your current wallet balance is indicated here' })
    .getByRole('button')
    .click();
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

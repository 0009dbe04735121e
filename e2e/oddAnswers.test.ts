import { button } from './support/steps';
import { expect, resolves, test } from './support/test';

const always = (body: unknown) => ({ status: 200, body, times: 'always' }) as const;

for (const odd of [[null], {}]) {
  test(`a record stored with the lists ${JSON.stringify(odd)} still starts`, async ({ app, page }) => {
    await app.open({ as: 'customer', storage: { preferred_languages: odd, interests: odd, name: odd } });
    await expect(page.getByTestId('host-card').first()).toBeVisible();
    await page.getByRole('tab', { name: 'Profile' }).click();
    await expect(button(page, 'Edit profile')).toBeVisible();
  });

  test(`the lists ${JSON.stringify(odd)} in answers count as empty`, async ({ app, page, backend }) => {
    backend.changeWorld({ feedBanners: { data: odd as never } });
    backend.fail(
      'GET /mivo/v2/start-up-configuration/',
      always({ is_therapist_enabled: true, feed: { tabs: odd } }),
    );
    backend.fail('GET /mivo/onboarding/interests/', always({ interests: odd }));
    backend.fail('GET /mivo/onboarding/avatars/', always({ avatars: { Male: odd, Female: odd } }));
    backend.fail('GET /mivo/profile/config/', always({ rules: odd, validations: odd }));
    await app.open({ as: 'customer' });
    await expect.poll(() => app.events('viewed_therapist_feature')).toHaveLength(1);
    await expect(page.getByTestId('host-card').first()).toBeVisible();

    await app.navigate('EditProfileScreen');
    await page.getByRole('textbox').first().fill('Ravi');
    await expect(button(page, 'Update')).toBeEnabled();
  });
}

test('what breaks above the screens says so, and trying again starts over', async ({ app, page }) => {
  const toggle = page.getByRole('switch', { name: 'Audio' });
  await app.open({ as: 'host' });
  await expect(toggle).toBeChecked();

  await page.evaluate(() => devTools.setGlobalValues({ user: { preferred_languages: {} } as never }));
  await expect(page.getByRole('heading', { name: 'Something went wrong' })).toBeVisible();
  expect(await app.calls('crashReports.recordError')).not.toEqual([]);

  await button(page, 'Try Again').click();
  await expect(toggle).toBeChecked();
});

test('a card with gaps is filled in or left out, and the feed stays', async ({ app, page, backend }) => {
  const audio = { is_available: true, coins_per_minute: 10 };
  const card = (id: number, name: string, gaps: object) => ({ id, name, is_available: true, ...gaps });
  const results = [
    null,
    card(1, 'Asha', { interests: null, preferred_languages: [null], sessions: { audio, video: null } }),
    card(2, 'Bela', { sessions: null }),
  ];
  backend.fail('GET /mivo/experts/feed/', always({ results, page_size: 20 }));
  await app.open({ as: 'neverRecharged' });

  await expect(page.getByTestId('host-card').getByRole('heading')).toHaveText(['Asha']);
  await expect(page.getByRole('button', { name: /^Audio call with Asha/ })).toBeVisible();
  // New customers are offered every call, but none at a price that we made up.
  await expect(page.getByRole('button', { name: /^Video call/ })).toBeHidden();
});

test('suggested usernames that are no texts are left out', async ({ app, page, backend }) => {
  backend.fail(
    'POST /mivo/onboarding/username_availability/',
    always({ availability: false, suggestions: [{}, null, 'Ravi7'] }),
  );
  await app.open({ as: 'customer' });
  await app.navigate('EditProfileScreen');
  await page.getByRole('textbox', { name: 'Enter your username' }).fill('Ravi');
  await expect(page.getByRole('group', { name: 'Try' }).getByRole('button')).toHaveText(['Ravi7']);
});

test('null in place of the feed is a failure, not a feed without hosts', async ({ app, page, backend }) => {
  backend.fail('GET /mivo/experts/feed/', always(null));
  await app.open({ as: 'customer' });
  await expect(page.getByRole('heading', { name: 'Couldn’t load your buddies' })).toBeVisible();
});

test('a host’s home takes odd figures, and an announcement whose type is a number', async ({
  app,
  page,
  backend,
}) => {
  backend.fail('GET /experts/announcements/v2/', always([null, { id: 1, announcement_type: 3 }]));
  const past_activity = [{ title: {}, approximate_earnings: '36.50', total_calls: { audio: {}, video: 1 } }];
  const tier = { title: {}, audio_price: {}, video_price: 9 };
  backend.fail('GET /mivo/experts/4/', always({ balance: {}, tier, past_activity }));
  await app.open({
    as: 'host',
    answers: { 'remoteConfig.fetchAll': resolves({ tier_incentive_info_enabled: 'true' }) },
  });
  // The dash comes last: until the record is there, today's activity has one too.
  for (const text of ['₹ 36.5', '0 Audio • 1 Video', '₹9/min', '₹ –'])
    await expect(page.getByText(text, { exact: true })).toBeVisible();
  await expect(page.getByRole('button', { name: /^Open announcement/ })).toHaveAccessibleName(
    'Open announcement 3',
  );
});

test('a call’s length that is no text is left out', async ({ app, page, backend }) => {
  const call = { id: 1, booked_at: '2024-03-05T21:05:00Z', duration: { audio: {}, video: '3m' } };
  backend.fail('GET /help-and-support/bookings/customers/', always({ results: [call] }));
  await app.open({ as: 'customer' });
  await app.navigate('CallSupportScreen');
  await expect(page.getByRole('button', { name: /[AP]M • Video 3m$/ })).toBeVisible();
});

import { sendLink } from './support/steps';
import { type App, expect, resolves, test } from './support/test';

const WALLET_LINK = 'mivo://mivo/WalletScreen/offers?source=spring%20sale';
const withAppsFlyer = { 'appsFlyer.isPresent': true };

test.use({ timezoneId: 'Asia/Kolkata' });

async function expectWalletOpened(app: App) {
  await expect.poll(app.routes).toEqual(['HomeScreen', 'WalletScreen']);
  expect(await app.params()).toEqual({ source: 'spring sale' });
}

test('the link that launched the app opens its screen, without AppsFlyer too', async ({ app }) => {
  await app.open({ as: 'customer', answers: { 'links.launchUrl': resolves(WALLET_LINK) } });

  await expectWalletOpened(app);
  expect(await app.events('app_open_from_deep_link')).toMatchObject([
    { properties: { deep_link: WALLET_LINK, source: 'spring sale' } },
  ]);
  expect(await app.calls('appsFlyer.start')).toEqual([]);
});

test('a link cannot speak for our own event properties', async ({ app }) => {
  const link = 'https://go.example.com?pid=poster&user_id=9&category=conversion&recharge_count=7';
  await app.open({ answers: { 'links.launchUrl': resolves(link) } });

  await expect.poll(() => app.events('app_open_from_deep_link')).toHaveLength(1);
  const [{ pid, user_id, category, recharge_count } = {}] =
    await app.eventProperties('app_open_from_deep_link');
  expect([pid, user_id, category, recharge_count]).toEqual(['poster', undefined, undefined, 0]);
});

test('while the app runs, only a link to an open route leads anywhere', async ({ app }) => {
  await app.open({ as: 'customer' });
  await expect.poll(app.routes).toEqual(['HomeScreen']);

  const inVain = [
    'https://go.example.com?pid=poster',
    'mivo://mivo/NoSuchScreen',
    'mivo://mivo/RedirectingToRazorpayScreen?source=link',
    'mivo://mivo/HomeScreen?screen=ConnectingScreenTest',
    'mivo://mivo/ListenerFeedbackScreen?bookingData=9',
  ];
  for (const [sent, link] of inVain.entries()) {
    await app.emit('links.onLink', link);
    await expect.poll(() => app.events('app_open_from_deep_link')).toHaveLength(sent + 1);
    await expect.poll(() => app.page.evaluate(() => devTools.globalContext().triggeredDeeplink)).toBeNull();
  }
  await app.emit('links.onLink', WALLET_LINK);

  await expectWalletOpened(app);
});

test('a stranger’s link shows none of their words, pictures or films', async ({ app, page }) => {
  await app.open({ as: 'customer' });
  await expect.poll(app.routes).toEqual(['HomeScreen']);
  const words = encodeURIComponent('Pay ₹499 to stranger.example');
  for (const link of [
    `OtherIssueScreen?titleData=${words}`,
    `FindRandomTherapist?therapistName=${words}`,
    'CertificatePreview?fileUri=https://stranger.example/picture.png',
    'VideoPlayerScreen?videoData=https://stranger.example/film.mp4',
    `QuickHelpOptionScreen?issueId=401&type=1&description=${words}&title=${words}`,
  ]) {
    await sendLink(app, link);
    const params = await page.evaluate(() =>
      devTools.navigationRef.getRootState()!.routes.map((route) => route.params),
    );
    expect.soft(JSON.stringify(params), link).not.toContain('stranger');
  }
  await expect(page.getByRole('heading', { name: 'How do I make my first call?' })).toBeVisible();
});

test("AppsFlyer's link opens its screen, unless it found none, or the system brings the link too", async ({
  app,
}) => {
  await app.open({ as: 'customer', answers: withAppsFlyer });
  await expect.poll(app.routes).toEqual(['HomeScreen']);

  await app.emit('appsFlyer.onDeepLink', {
    deepLinkStatus: 'NOT_FOUND',
    data: { link: 'mivo://mivo/BlockedScreen' },
  });
  await app.emit('appsFlyer.onDeepLink', {
    deepLinkStatus: 'FOUND',
    isDeferred: false,
    data: { link: 'mivo://mivo/BlockedScreen' },
  });
  await app.emit('appsFlyer.onDeepLink', { deepLinkStatus: 'FOUND', data: { deep_link_value: WALLET_LINK } });

  await expectWalletOpened(app);
  expect(await app.events('app_open_from_deep_link')).toHaveLength(1);
});

test('the first launch credits the install to its campaign; later ones only remember it', async ({
  app,
  page,
  backend,
}) => {
  await app.open({
    answers: {
      ...withAppsFlyer,
      'appsFlyer.getDeviceId': resolves('af-1'),
      'advertising.id': resolves('gaid-1'),
      'permissions.request': resolves('granted'),
      'permissions.status': resolves('granted'),
      'installReferrer.read': resolves({ installReferrer: 'gclid=g1', referrerClickTimestampSeconds: 5 }),
    },
  });
  await expect.poll(() => app.calls('appsFlyer.start')).toHaveLength(1);
  const order = await page.evaluate(() => recorder.calls.map(({ name }) => name));
  expect(order.filter((name) => /^appsFlyer\.(on|start)/.test(name))).toEqual([
    'appsFlyer.onConversionData',
    'appsFlyer.start',
    'appsFlyer.onDeepLink',
  ]);

  await app.emit('appsFlyer.onConversionData', { data: { is_first_launch: 'false', campaign: 'winter' } });
  await expect
    .poll(async () => (await app.storage()).appsflyer_query_params)
    .toEqual({ af_campaign: 'winter' });
  await app.emit('appsFlyer.onConversionData', {
    data: {
      is_first_launch: 'true',
      media_source: 'Facebook Ads',
      campaign: 'spring',
      af_adset: 'set',
      af_sub2: 'click',
    },
  });

  await expect
    .poll(() => backend.requests('POST /ads-attribution/v2/track-install/'))
    .toMatchObject([
      {
        status: 200,
        body: {
          event_name: 'INSTALL',
          device_mmp_id: 'af-1',
          client_ip_address: expect.stringMatching(/^[\d.]+$/),
          ad_source: 'meta',
          ad_group_id: 'set',
          campaign_id: 'spring',
          device: { gaid: 'gaid-1', gaid_limit_ad_tracking: false, os_version: '34' },
          referrer: { gclid: 'g1', click_timestamp_seconds: 5 },
          meta_capi: {
            event_id: (await app.storage()).event_id,
            advertiser_tracking_enabled: 1,
            extinfo: [
              'a2',
              'com.example.mivo',
              '1.0.0',
              '1',
              '34',
              'Browser',
              'en-IN',
              'GMT+5:30',
              '',
              '390',
              '780',
              '1',
              '0',
              '128',
              '64',
              expect.stringMatching(/^Asia\/(Kolkata|Calcutta)$/),
            ],
          },
          user: { user_id: null, fb_clid: 'click' },
        },
      },
    ]);
});

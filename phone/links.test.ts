import { expect, test, type Phone } from './support/test';

const LINK = 'mivo://mivo/ProfileLanguageSettings?source=spring%20sale';

async function expectLinkOpened(phone: Phone) {
  await expect.poll(phone.routes).toEqual(['HomeScreen', 'ProfileLanguageSettings']);
  expect(phone.navigation().getRootState()?.routes[1]?.params).toEqual({ source: 'spring sale' });
}

test('the link that launched the app opens its screen', async ({ phone, os }) => {
  phone.answer(`${os === 'ios' ? 'LinkingManager' : 'IntentAndroid'}.getInitialURL`, async () => LINK);
  phone.open({ as: 'customer' });
  await expectLinkOpened(phone);
});

test('the link behind the install opens its screen, and one that the system brings too opens once', async ({
  phone,
}) => {
  const deliver = (isDeferred: boolean) =>
    phone.emit(
      'onDeepLinking',
      JSON.stringify({ deepLinkStatus: 'FOUND', isDeferred, data: { link: LINK } }),
    );
  phone.open({ as: 'customer' });
  await phone.find('host-card');
  deliver(false);
  deliver(true);
  await expectLinkOpened(phone);
  expect(phone.events('app_open_from_deep_link')).toHaveLength(1);
});

test('a campaign’s push opens its link, also where iOS denies that it could @ios', async ({ phone }) => {
  phone.answer('LinkingManager.canOpenURL', async () => false);
  phone.open({ as: 'customer' });
  await phone.find('host-card');
  const data = { platform: 'ios', payload: { app_extra: { moe_deeplink: LINK } } };
  phone.emit('MoEPushClicked', { payload: JSON.stringify({ accountMeta: { appId: 'local' }, data }) });
  await expect.poll(() => phone.calls('LinkingManager.openURL')).toEqual([[LINK]]);
});

test('AppsFlyer credits the install, and a failed look-up takes nothing away', async ({ phone, backend }) => {
  const deliver = (status: string, data: unknown) =>
    phone.emit('onInstallConversionDataLoaded', JSON.stringify({ status, data }));
  phone.open();
  await phone.find('Login');

  deliver('success', { is_first_launch: true, media_source: 'Facebook Ads', campaign: 'spring' });
  await expect
    .poll(() => backend.requests('POST /ads-attribution/v2/track-install/'))
    .toMatchObject([
      { body: { ad_source: 'meta', campaign_id: 'spring', device: { appsflyer_id: 'af-1' } } },
    ]);

  deliver('failure', 'Launch exception: timeout');
  await phone.settle();
  expect(phone.storage().appsflyer_attribution).toMatchObject({ campaign: 'spring' });
  expect(phone.events('appsflyer_install_attribution')).toHaveLength(1);
});

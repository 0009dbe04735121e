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

test('AppsFlyer’s link opens its screen', async ({ phone }) => {
  phone.open({ as: 'customer' });
  await phone.find('host-card');
  phone.emit('onDeepLinking', JSON.stringify({ deepLinkStatus: 'FOUND', data: { link: LINK } }));
  await expectLinkOpened(phone);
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

import { expect, test, type OpenOptions, type Phone } from './support/test';

const CAMPAIGN = { push_from: 'moengage', gcm_title: 'Priya is online' };

const toMoEngage = (phone: Phone, method: string) =>
  phone.calls(`MoEReactBridge.${method}`).map(([json]) => JSON.parse(json));

test('the launch screen is held before anything is drawn, and let go after', async ({ phone }) => {
  phone.open({ inBackground: true });
  expect(phone.calls('ExpoSplashScreen.preventAutoHideAsync')).toHaveLength(1);
  phone.bringToFront();
  await phone.find('Login');
  expect(phone.calls('ExpoSplashScreen.hide')).not.toEqual([]);
});

test('a customer’s feed and its banners are asked for once, before the app is drawn', async ({
  phone,
  backend,
}) => {
  phone.open({ as: 'customer' });
  await phone.find('host-card');
  await phone.find(/^Banner 1 of/);
  const readsInsets = phone.callNames().indexOf('RNCSafeAreaContext.getConstants'); // as its first view is made
  const early = phone.callNames().slice(0, readsInsets);
  expect(early.filter((name) => name === 'Networking.sendRequest')).toHaveLength(2);
  expect(backend.requests('GET /mivo/experts/feed/')).toHaveLength(1);
  expect(backend.requests('GET /wallets/recharge-packages/offers/')).toHaveLength(1);
});

test('a slow keystore holds up neither the drawing nor, once it answers, the home', async ({
  phone,
  backend,
}) => {
  let answer = (_token: string) => {};
  const token = new Promise<string>((resolve) => (answer = resolve));
  phone.answer('ExpoSecureStore.getValueWithKeyAsync', () => token);
  phone.open({ as: 'customer' });
  await expect.poll(phone.routes).toEqual(['SplashScreen']);
  answer(String(phone.storage().access));
  await phone.find('host-card');
  expect(backend.requests('GET /mivo/experts/feed/')).toHaveLength(1);
});

for (const [where, start, go, field] of [
  ['after the intro', {}, (phone) => phone.press('Login'), /Mobile Number/],
  ['on the first screen', { storage: { initial_route_name: 'LoginScreen' } }, () => {}, /Mobile Number/],
  ['above a home that has just come', { as: 'customer' }, openProfile, 'Enter your username'],
] satisfies [string, OpenOptions, (phone: Phone) => unknown, string | RegExp][]) {
  test(`the keyboard kit is listening, and has warmed the keyboard, before a field ${where} can take the focus`, async ({
    phone,
  }) => {
    phone.open(start);
    await go(phone);
    await phone.find(field);
    expect(phone.views('KeyboardControllerView')).toHaveLength(1);
    expect(phone.calls('KeyboardController.preload')).toHaveLength(1);
  });
}

async function openProfile(phone: Phone) {
  await expect.poll(phone.routes).toEqual(['HomeScreen']);
  phone.navigate('EditProfileScreen');
}

for (const [where, start] of [
  ['at home', { as: 'host' }],
  ['elsewhere', { as: 'host', storage: { initial_route_name: 'EditProfileScreen' } }],
] as const) {
  test(`a host who starts ${where} gets her video client`, async ({ phone, backend }) => {
    phone.open(start);
    await expect.poll(() => backend.requests('POST /users/stream-token/')).not.toEqual([]);
  });
}

test('a campaign’s push reaches MoEngage without a screen, and a call’s doesn’t @android', async ({
  phone,
}) => {
  phone.open({ as: 'customer', inBackground: true });

  phone.receivePush({ sender: 'stream.video', type: 'call.missed', call_cid: 'default:1' });
  phone.receivePush(CAMPAIGN);

  await expect
    .poll(() => toMoEngage(phone, 'passFcmPushPayload'))
    .toMatchObject([{ accountMeta: { appId: 'local' }, data: { payload: CAMPAIGN } }]);
});

test('in front too, and MoEngage hears of a new push token @android', async ({ phone }) => {
  phone.open();
  await phone.find('Login');

  phone.receivePush(CAMPAIGN);
  phone.emit('rnfb_messaging_token_refresh', { token: 'new' });

  await expect.poll(() => toMoEngage(phone, 'passFcmPushPayload')).toHaveLength(1);
  await expect.poll(() => toMoEngage(phone, 'passFcmPushToken')).toMatchObject([{ data: { token: 'new' } }]);
});

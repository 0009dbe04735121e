import { expect, test } from './support/test';

test('a customer signs in, follows the feed, is remembered and logs out', async ({ phone, backend }) => {
  phone.open();
  await phone.find(/Feel good within minutes/);
  await phone.press('Login');
  await phone.type(/Mobile Number/, '9000000002');
  await Promise.all([phone.press('Get OTP'), phone.press('Get OTP')]);
  await phone.type('OTP', '123456');
  await phone.find(/^Priya/);
  await phone.find(/240/);
  expect(backend.requests('POST /login/otp/generate/')).toHaveLength(1); // the server allows only a few
  expect(phone.events('viewed_otp_screen')).toHaveLength(1);

  const offered = () => phone.texts().filter((text) => /^Audio.* with Priya/.test(text));
  await expect.poll(offered).toHaveLength(1);
  await expect.poll(backend.openSockets).toHaveLength(2);
  backend.change('host', { host: { is_busy: true } });
  await expect.poll(offered).toHaveLength(0);

  phone.restart();
  await phone.find(/^Meera/);
  expect(phone.routes()).toEqual(['HomeScreen']);

  await phone.press(/^Profile/);
  await phone.press('Log Out');
  await phone.find(/Are you sure/);
  await phone.press('Log Out');
  await expect.poll(phone.routes).toEqual(['LoginScreen']);
  expect(phone.storage()).not.toHaveProperty('access');
  await expect.poll(backend.openSockets).toEqual([]);
});

test('whoever comes after a logout is nobody’s successor, and finds no pictures or files', async ({
  phone,
  os,
}) => {
  phone.open({ as: 'customer' });
  for (const name of ['ImagePicker', 'DocumentPicker', '2c1f.pdf', '9b0e.pdf.tmp', 'fonts'])
    phone.cache().add(`Library/Caches/${name}`);
  if (os === 'ios') phone.cache().add('tmp/com.example.mivo-Inbox');
  await phone.press(/^Profile/);
  await phone.press('Log Out');
  await phone.find(/Are you sure/);
  await phone.press('Log Out');
  await expect.poll(() => [...phone.cache()]).toEqual(['Library/Caches/fonts']);

  const last = (method: string) => phone.calls(method).at(-1);
  expect(last('NativeRNFBTurboAnalytics.setUserId')).toEqual([null]);
  await expect
    .poll(() => phone.calls('NativeRNFBTurboAnalytics.setUserProperty'))
    .toEqual(expect.arrayContaining(['user_id', 'username', 'mobile_number'].map((name) => [name, null])));
  expect(last('NativeRNFBTurboCrashlytics.setUserId')).toEqual(['']);
  expect(last('FBAppEventsLogger.setUserID')).toEqual([null]);
  expect(last('FBAppEventsLogger.setUserData')).toEqual([
    { phone: '', firstName: '', gender: '', country: '' },
  ]);
  expect(last('RNAppsFlyer.anonymizeUser')?.[0]).toBe(true);
  expect(phone.callNames()).toContain('ExpoImage.clearDiskCache');
});

test('after a logout in a dead spot, the push token is voided as soon as that works, whoever is signed in by then', async ({
  phone,
}) => {
  const voided = () => phone.calls('NativeRNFBTurboMessaging.deleteToken').length;
  const asked = () => phone.calls('NativeRNFBTurboMessaging.getToken').length;
  phone.replace('chatClient', {
    connect: async ({ id }: { id: string }) => ({ id }),
    removePushDevice: () => Promise.reject(new Error('No network')),
  });
  phone.answer('NativeRNFBTurboMessaging.deleteToken', () => Promise.reject(new Error('No network')));
  phone.open({ as: 'customer' });
  await phone.press(/^Profile/);
  await phone.press('Log Out');
  await phone.find(/Are you sure/);
  await phone.press('Log Out');
  await expect.poll(voided).toBe(1);
  await expect.poll(phone.routes).toEqual(['LoginScreen']);

  await phone.type(/Mobile Number/, '9000000003');
  await phone.press('Get OTP');
  await phone.type('OTP', '123456');
  await phone.find('host-card');
  expect(voided()).toBe(2);

  let finish = () => {};
  phone.answer('NativeRNFBTurboMessaging.deleteToken', () => new Promise<void>((done) => (finish = done)));
  phone.restart();
  await expect.poll(voided).toBe(1);
  await phone.press('Chat');
  await phone.settle();
  expect(asked()).toBe(0);
  finish();
  await expect.poll(asked).toBeGreaterThan(0);
  await expect.poll(phone.storage).not.toHaveProperty('left_push_token');
});

test.describe('whoever was leaving when the process ended is out at the next start, also offline', () => {
  for (const [how, left] of Object.entries({
    'after a logout': { initial_route_name: 'LoginScreen' },
    'after a login that was ended from afar': { access: null, refresh: null },
  })) {
    test(how, async ({ phone, backend }) => {
      await backend.close();
      phone.open({ as: 'customer', storage: left });
      await phone.find('Login to get started');
      await expect.poll(phone.storage).not.toHaveProperty('name');
    });
  }
});

test('iPhones’ app switcher shows no guarded screen, nor what lies above it @ios', async ({ phone }) => {
  phone.open({ as: 'customer' });
  await expect.poll(() => phone.calls('ExpoScreenCapture.enableAppSwitcherProtection')).toEqual([[1]]);
  phone.emit('appStateDidChange', { app_state: 'inactive' });
  await phone.find('app-switcher-cover');
  phone.emit('appStateDidChange', { app_state: 'active' });
  await expect.poll(() => phone.shows('app-switcher-cover')).toBe(false);

  phone.navigate('WalletScreen');
  await expect.poll(() => phone.callNames()).toContain('ExpoScreenCapture.disableAppSwitcherProtection');
  phone.emit('appStateDidChange', { app_state: 'inactive' });
  await phone.settle();
  expect(phone.shows('app-switcher-cover')).toBe(false);
});

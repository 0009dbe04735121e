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

test('after "Resend OTP" the code is read from the new SMS, though the old one comes first @android', async ({
  phone,
  backend,
}) => {
  const resent = () => backend.requests('POST /login/otp/resend/').length;
  const heard: number[] = [];
  phone.answer('OtpVerify.getOtp', async () => void heard.push(resent()));
  const receive = (text: string) => phone.emit('com.faizalshap.otpVerify:otpReceived', text);
  phone.open();
  await phone.press('Login');
  await phone.type(/Mobile Number/, '9000000002');
  await phone.press('Get OTP');
  await phone.find('OTP');
  phone.skip(60_000);
  await phone.press('Resend OTP');
  await expect.poll(resent).toBe(1);
  expect(heard).toEqual([0, 0]); // Android hands over one message for each start, and none that came before it

  receive('<#> 654321 is your Mivo code. AbCdEfGhIjK');
  await expect.poll(() => heard.length).toBe(3);
  receive('<#> 123456 is your Mivo code. AbCdEfGhIjK');
  await phone.find(/^Priya/);
});

test('a keystore that fails once shows nobody the login', async ({ phone }) => {
  let reads = 0;
  phone.answer('ExpoSecureStore.getValueWithKeyAsync', async (key) => {
    if (reads++ === 0) throw new Error('The keystore is busy');
    return phone.storage()[key];
  });
  phone.open({ as: 'customer' });
  await expect.poll(phone.routes).toEqual(['HomeScreen']);
});

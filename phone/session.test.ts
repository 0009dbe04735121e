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

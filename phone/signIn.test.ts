import { expect, test } from './support/test';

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

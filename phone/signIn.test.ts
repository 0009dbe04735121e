import { countries } from '@/features/auth/countries';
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

test('whoever has Firebase send a code needs that code, though it remembers the last user', async ({
  phone,
}) => {
  const abroad = { mobile: '9812345678', selectedCountry: countries.find(({ cca2 }) => cca2 === 'NP') };
  const signIns = () => phone.callNames().filter((name) => name.startsWith('NativeRNFBTurboAuth.sign'));
  phone.answer('NativeRNFBTurboAuth.signInWithPhoneNumber', async () => ({ verificationId: 'second' }));
  phone.open();
  await phone.press('Login');
  await phone.find(/Mobile Number/);
  // No control chooses such a country.
  phone.navigate('OtpVerificationScreen', { ...abroad, verificationId: 'first' });
  await phone.find('OTP');
  const user = { uid: 'last', phoneNumber: '+9779800000000' };
  phone.emit('rnfb_auth_state_changed', { appName: '[DEFAULT]', user });
  phone.skip(60_000);
  await phone.press('Resend OTP');

  await expect
    .poll(signIns)
    .toEqual(['NativeRNFBTurboAuth.signOut', 'NativeRNFBTurboAuth.signInWithPhoneNumber']);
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

import { expect, test } from './support/test';

test('the code of a payout is read from its SMS, and the back key leads home at the end @android', async ({
  phone,
  backend,
}) => {
  backend.change('host', { host: { balance: 6000 } });
  phone.open({ as: 'host' });
  await phone.press('Earnings: ₹ 6000');
  await phone.press('Withdraw');
  await phone.type('Enter amount', '2000');
  await Promise.all([phone.press('Withdraw ₹1800.00'), phone.press('Withdraw ₹1800.00')]);
  await phone.find('Auto-fetching OTP...');
  expect(phone.calls('OtpVerify.getOtp')).toHaveLength(1);

  // Android hands over one message for each start.
  const receive = (text: string) => phone.emit('com.faizalshap.otpVerify:otpReceived', text);
  receive('<#> 654321 is your Mivo code. AbCdEfGhIjK');
  await expect.poll(phone.texts).not.toContain('Auto-fetching OTP...');
  phone.skip(60_000);
  await phone.press('Resend OTP');
  await phone.find('Auto-fetching OTP...');
  expect(phone.calls('OtpVerify.getOtp')).toHaveLength(3);
  receive('<#> 123456 is your Mivo code. AbCdEfGhIjK');
  await expect.poll(phone.texts).not.toContain('Auto-fetching OTP...');
  await Promise.all([phone.press('Verify OTP'), phone.press('Verify OTP')]);
  await phone.find('Payment Initiated!');
  expect(backend.requests('POST /payments/payouts/')).toHaveLength(1);
  expect(backend.requests('POST /payouts/*/otp/verify/')).toMatchObject([{ body: { otp: '123456' } }]);

  phone.pressBack();
  await expect.poll(phone.routes).toEqual(['HomeScreen']);
  await phone.find('Earnings: ₹ 4000');
});

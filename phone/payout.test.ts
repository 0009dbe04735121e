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

test('a payout whose answer never comes gives its money back, also after the app’s end', async ({
  phone,
  backend,
}) => {
  const PAY_OUT = 'POST /payments/payouts/';
  const balance = () => backend.person('host').host?.balance;
  backend.change('host', { host: { balance: 6000 } });
  backend.hang(PAY_OUT);
  phone.open({ as: 'host' });
  await phone.press('Earnings: ₹ 6000');
  await phone.press('Withdraw');
  await phone.type('Enter amount', '2000');
  await phone.press('Withdraw ₹1800.00');
  await expect.poll(() => backend.requests(PAY_OUT)).toHaveLength(1);
  phone.skip(30_000);
  await phone.find('No answer yet');

  backend.mend(PAY_OUT); // it is carried out all the same, and waits for a code
  await expect.poll(balance).toBe(4000);
  phone.restart();
  await phone.press('Earnings: ₹ 4000');
  await phone.find('Failed');
  expect(balance()).toBe(6000);
  expect(backend.requests(PAY_OUT)).toHaveLength(1);
});

test('an identity check may take its time', async ({ phone, backend }) => {
  const CHECK = 'POST /payouts/kyc-verification/verify/';
  backend.hang(CHECK);
  backend.fail('GET /payouts/withdraw-screen/', { times: 'always' }); // nothing but the answer tells of its end
  phone.open({ as: 'audioHost' });
  await phone.press(/^Earnings: /);
  await phone.press('Verify');
  await phone.type('PAN Card Number', 'ABCDE1234F');
  await phone.type('UPI ID', 'meera@upi');
  await phone.press('Verify');
  await phone.press('Submit');
  await expect.poll(() => backend.requests(CHECK)).toHaveLength(1);

  phone.skip(29_000);
  backend.mend(CHECK);
  await phone.find('KYC verified');
});

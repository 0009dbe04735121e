import { button, tapTwice } from './support/steps';
import { expect, test, type App } from './support/test';
import { enterCode, fillInIdentity, panField, upiField } from './support/withdrawing';

const VERIFY_UPI = 'POST /experts/fund-accounts/verify_vpa/';
const SUBMIT = 'POST /payouts/kyc-verification/verify/';
const EARNINGS = 'GET /payments/payouts/';
const CHECK_PAN = 'POST /experts/pan-verification/';
const EXHAUSTED = 'Your limit has been exhausted. Please try again later.';

/** As a host whose identity is not verified yet. */
async function openForm(app: App) {
  await app.open({ as: 'audioHost' });
  await app.navigate('HostEarningsScreen');
  await button(app.page, 'Verify').click();
  await expect(upiField(app.page)).toBeVisible();
}

test('a host is refused, tries again, is verified and goes on to one withdrawal screen', async ({
  app,
  page,
  backend,
}) => {
  await openForm(app);
  await panField(page).fill('abcde123');
  await expect(page.getByText('Invalid PAN card format')).toBeVisible();
  await upiField(page).fill('meera@nowhere');
  await button(page, 'Verify').click();
  await expect(page.getByText('Invalid UPI ID. Please try again')).toBeVisible();
  await page.getByRole('radio', { name: '@quickpay' }).click();
  await expect(upiField(page)).toHaveValue('meera@quickpay');
  await expect(page.getByText('Invalid UPI ID. Please try again')).toBeHidden();

  await fillInIdentity(page, 'abcde1234x');
  await expect(page.getByRole('radio', { name: '@upi' })).toBeChecked();
  await tapTwice(button(page, 'Submit'));
  await expect(page.getByText('The name on your PAN card does not match.')).toBeVisible();
  await button(page, 'Try Again (1 Left)').click();
  await expect(upiField(page)).toHaveValue('meera@upi');
  await panField(page).fill('abcde1234f');
  await button(page, 'Submit').click();
  await expect(page.getByText('Your money will go to meera@upi')).toBeVisible();
  await button(page, 'Continue').click();

  const withdrawal = ['HomeScreen', 'HostEarningsScreen', 'EarningWithdrawalScreen'];
  await expect.poll(app.routes).toEqual(withdrawal);
  expect(backend.requests(SUBMIT).map(({ body }) => body)).toEqual([
    { pan_number: 'ABCDE1234X', vpa: 'meera@upi' },
    { pan_number: 'ABCDE1234F', vpa: 'meera@upi' },
  ]);

  // An account is changed by proving it anew. The tax card on record stays.
  await button(page, 'Edit meera@upi').click();
  await expect(panField(page)).not.toBeEditable();
  await expect(page.getByText('PAN Holder Name:')).toBeVisible();
  await expect(button(page, 'Submit')).toBeDisabled();
  await button(page, 'Verify').click();
  backend.lose(SUBMIT);
  await button(page, 'Submit').click();
  await expect(page.getByText('KYC verification successful')).toBeVisible();
  await button(page, 'Continue').click();
  await expect.poll(app.routes).toEqual(withdrawal);
  expect(JSON.stringify(await app.events())).not.toMatch(/ABCDE1234/i);
});

test('the last refusal closes the form; “too many requests” and a lost answer are none', async ({
  app,
  page,
  backend,
}) => {
  await openForm(app);
  await fillInIdentity(page, 'ABCDE1234X');
  backend.fail(SUBMIT, { status: 429 });
  await button(page, 'Submit').click();
  await button(page, 'Try Again (2 Left)').click();
  backend.lose(SUBMIT);
  await button(page, 'Submit').click();
  await expect(page.getByText('No answer came')).toBeVisible();
  expect(backend.person('audioHost').host?.kyc.retriesLeft).toBe(1);
  await button(page, 'Submit').click();

  await expect(page.getByText(EXHAUSTED)).toBeVisible();
  await expect.poll(app.routes).toEqual(['HomeScreen', 'HostEarningsScreen']);
  await expect(button(page, 'Verify')).toBeDisabled();
  expect(backend.requests(SUBMIT)).toHaveLength(3);
});

test('an answer about another text verifies nothing, and one for a closed form only shows on the card', async ({
  app,
  page,
  backend,
}) => {
  await openForm(app);
  await panField(page).fill('ABCDE1234X');
  await upiField(page).fill('meera@upi');
  backend.hang(VERIFY_UPI);
  await button(page, 'Verify').click();
  await upiField(page).fill('somebody@upi');
  backend.mend(VERIFY_UPI);
  await expect(button(page, 'Verify')).toBeVisible();
  await expect(button(page, 'Submit')).toBeDisabled();

  await fillInIdentity(page, 'ABCDE1234X');
  backend.change('audioHost', { host: { kyc: { retriesLeft: 1 } } });
  backend.hang(SUBMIT);
  await button(page, 'Submit').click();
  await expect(page.getByText('Verifying KYC')).toBeVisible();
  await app.pressBack();
  await expect.poll(app.routes).toEqual(['HomeScreen', 'HostEarningsScreen']);
  // On the screen beneath, in the form, and on the return.
  await expect.poll(() => backend.requests(EARNINGS).map(({ status }) => status)).toEqual([200, 200, 200]);
  backend.mend(SUBMIT);
  await expect.poll(() => backend.requests(SUBMIT).map(({ status }) => status)).toEqual([400]);
  await expect(button(page, 'Verify')).toBeDisabled();
  await expect(page.getByText(EXHAUSTED)).toBeHidden();
  expect(await app.routes()).toEqual(['HomeScreen', 'HostEarningsScreen']);
});

test('the check on the earnings screen: refused, then verified; or greyed after the last attempt', async ({
  app,
  page,
  backend,
}) => {
  const nameField = page.getByRole('textbox', { name: 'Enter Full Name' });
  const tryPan = async (pan: string) => {
    await panField(page).last().fill(pan);
    await tapTwice(button(page, 'Submit'));
  };
  backend.change('audioHost', { host: { kyc: { version: 'v1' } } });
  await app.open({ as: 'audioHost' });
  await app.navigate('HostEarningsScreen');
  await expect(page.getByText('Please verify KYC to withdraw')).toBeVisible();

  await button(page, 'Verify').click();
  await expect(page.getByText('No withdrawals yet')).toBeHidden();
  await nameField.fill('Meera');
  await tryPan('ABCDE1234X');
  await button(page, 'Retry (1 attempts left)').click();
  await expect(nameField).toHaveValue('Meera');
  backend.fail(EARNINGS, { status: 400, times: 'always' });
  await tryPan('ABCDE1234Y');
  await expect(button(page, 'Verify')).toBeDisabled();
  await expect(page.getByText('Couldn’t load this')).toBeVisible();

  backend.mend(EARNINGS);
  backend.change('audioHost', { host: { kyc: { retriesLeft: 2 } } });
  await app.pressBack();
  await app.navigate('HostEarningsScreen');
  await button(page, 'Verify').click();
  await nameField.fill('Meera');
  backend.cut(CHECK_PAN);
  await tryPan('ABCDE1234F');
  await expect(page.getByText('No answer came')).toBeVisible();
  backend.fail(EARNINGS, { status: 400, times: 'always' });
  await button(page, 'Submit').click();
  await expect(page.getByText('Couldn’t load this')).toBeVisible();
  await expect(page.getByText(/verify/i)).toBeHidden();
  backend.mend(EARNINGS);
  await app.reconnect(); // a chance at which what has failed is loaded again, without a tap
  await expect(page.getByText('Withdraw', { exact: true })).toBeVisible();
  await expect(page.getByText('No withdrawals yet')).toBeVisible();
  expect(backend.requests(CHECK_PAN)).toHaveLength(4);
  expect(JSON.stringify(await app.events())).not.toMatch(/ABCDE1234/i);
});

test('nobody is asked for KYC before the first answer, nor after a check that has passed unheard', async ({
  app,
  page,
  backend,
}) => {
  const reminder = page.getByText('Please verify KYC to withdraw');
  backend.change('audioHost', { host: { kyc: { version: 'v1' } } });
  backend.hang(EARNINGS);
  await app.open({ as: 'audioHost' });
  await app.navigate('HostEarningsScreen');
  await expect(page.getByText('₹–')).toBeVisible();
  await expect(reminder).toBeHidden();
  backend.mend(EARNINGS);
  await expect(reminder).toBeVisible();

  await button(page, 'Verify').click();
  await page.getByRole('textbox', { name: 'Enter Full Name' }).fill('Meera');
  await panField(page).last().fill('ABCDE1234F');
  backend.lose(CHECK_PAN);
  await button(page, 'Submit').click();
  await expect(page.getByText('Withdraw', { exact: true })).toBeVisible();
  await expect(page.getByText('No withdrawals yet')).toBeVisible();
});

test('a payout goes to the address that was proven a second ago', async ({ app, page, backend }) => {
  const ACCOUNTS = 'GET /payouts/withdraw-screen/';
  const withdraw = page.getByRole('button', { name: 'Withdraw ₹' });
  backend.change('host', { host: { balance: 6000, kyc: { version: 'v2' } } });
  await app.open({ as: 'host' });
  await app.navigate('HostEarningsScreen');
  await button(page, 'Withdraw').click();
  await page.getByRole('textbox', { name: 'Enter amount' }).fill('2000');
  await expect(page.getByText('This payout goes to priya@abcbank')).toBeVisible();
  await button(page, 'Edit priya@abcbank').click();
  await upiField(page).fill('priya@metro');
  await button(page, 'Verify').click();
  await expect(button(page, 'Submit')).toBeEnabled();
  backend.hang(ACCOUNTS, { times: 'always' });
  await button(page, 'Submit').click();
  await button(page, 'Continue').click();

  await expect(withdraw).toBeDisabled();
  await expect(page.getByText('priya@abcbank')).toBeHidden();
  backend.mend(ACCOUNTS);
  await expect(page.getByText('This payout goes to priya@metro')).toBeVisible();
  await withdraw.click();
  await enterCode(page, '123456');
  await expect(page.getByText('Payment of ₹1800 was initiated to')).toContainText('priya@metro');
});

import { BOOKING_STATUS } from '@/constants/enums';
import { answerCall, hangUp, tapCall, untilReachable } from './support/calling';
import { photo, uploadCertificate } from './support/certificates';
import { bubble, openChatTab, send } from './support/chatting';
import { button, chooseFromMenu, confirmLogOut, historyTab, numberField } from './support/steps';
import { expect, test } from './support/test';
import { enterCode, fillInIdentity } from './support/withdrawing';

test('a host goes online, misses a call, takes one, chats, is verified, withdraws, uploads and logs out', async ({
  app,
  page,
  backend,
  openAnother,
}) => {
  const meera = () => backend.person('audioHost').host!;
  const pill = () => button(page, `Earnings: ₹ ${meera().balance}`);
  backend.change('audioHost', { host: { sessions: { audio: { is_available: false } } } });
  await app.open({ as: 'audioHost' });
  await page.getByRole('switch', { name: 'Audio' }).click();
  await expect.poll(() => meera().sessions.audio!.is_available).toBe(true);
  const customer = await openAnother({ as: 'customer', hasClock: true });
  await untilReachable(backend, 'audioHost', 'customer');

  await tapCall(customer, 'Meera');
  await expect(button(page, 'Answer')).toBeVisible();
  await customer.page.clock.fastForward(30_000);
  await expect(historyTab(page)).toContainText('1');
  await expect.poll(customer.routes).toEqual(['HomeScreen', 'FindingRandomHostTest']);
  await button(customer.page, 'Cancel').click();

  const before = meera().balance;
  await tapCall(customer, 'Meera');
  await answerCall(app, customer);
  await expect.poll(() => backend.world.bookings.at(-1)!.status).toBe(BOOKING_STATUS.ONGOING);
  await customer.page.clock.fastForward(60_000);
  await expect.poll(() => meera().balance).toBeGreaterThan(before);
  await hangUp(app);
  await button(customer.page, 'Close').click(); // of the rating
  await expect.poll(() => backend.world.bookings.at(-1)!.status).toBe(BOOKING_STATUS.FINISHED);
  await expect(pill()).toBeVisible();
  const earned = meera().balance - before;
  await expect(page.getByText(`₹ ${earned}`, { exact: true })).toBeVisible();
  await expect(page.getByText('1 Audio • 0 Video')).toBeVisible();

  await historyTab(customer.page).click();
  await chooseFromMenu(customer.page.getByTestId('past-session'), ['Chat', 'Report', 'Block'], 'Chat');
  await send(customer.page, 'Thank you, Meera');
  await openChatTab(app);
  await page.getByTestId('chat-row').click();
  await expect(bubble(page, 'Thank you, Meera')).toBeVisible();
  await send(page, 'Any time, Arjun');
  await expect(bubble(customer.page, 'Any time, Arjun')).toBeVisible();
  await button(page, 'Back').click();

  const calls = page.getByRole('tabpanel').getByTestId('call-log');
  await historyTab(page).click();
  await expect(calls).toHaveText(new RegExp(`^Arjun.*₹\\s+${earned}$`));
  await page.getByRole('tab', { name: /^Missed Calls/ }).click();
  await expect(calls).toHaveText(/^Arjun.*Audio call/);

  await pill().click();
  await expect(page.getByText(`₹${meera().balance}`, { exact: true })).toBeVisible();
  await button(page, 'Verify').click();
  await fillInIdentity(page, 'ABCDE1234F');
  await button(page, 'Submit').click();
  await button(page, 'Continue').click();

  await expect.poll(app.routes).toEqual(['HomeScreen', 'HostEarningsScreen', 'EarningWithdrawalScreen']);
  // The earnings beneath name it too.
  await expect(page.getByText(`₹${meera().balance}`, { exact: true }).last()).toBeVisible();
  await page.getByRole('textbox', { name: 'Enter amount' }).fill('1000');
  await button(page, 'Withdraw ₹900.00').click();
  await enterCode(page, '123456');
  await expect(page.getByText('Payment of ₹900 was initiated to')).toContainText('meera@upi');
  await button(page, 'Go Home').click();
  expect(meera().balance).toBe(before + earned - 1000);
  await expect(pill()).toBeVisible();

  await page.getByRole('tab', { name: 'Profile' }).click();
  await button(page, 'Earnings').click();
  await expect(page.getByTestId('passbook-entry')).toHaveText([
    /^Withdrawn to meera@upi.*- ₹900$/,
    /^TDS withheld.*- ₹100$/,
    new RegExp(`^Audio call with Arjun.*\\+ ₹${earned}$`),
  ]);
  await button(page, 'Back, Earnings').click();

  await page.getByRole('button', { name: /^Certifications/ }).click();
  await uploadCertificate(page, 'gallery', photo);
  await expect(button(page, 'Photo of my diploma, Under review')).toBeVisible();
  await button(page, 'Back, Certifications').click();

  await confirmLogOut(page);
  await expect(numberField(page)).toBeVisible();
  await expect.poll(() => backend.isReachable('audioHost')).toBe(false);
  await expect(button(customer.page, 'Audio call')).toBeDisabled(); // above their chat
});

import { answerCall, hangUp, tapCall, untilReachable } from './support/calling';
import { description } from './support/complaining';
import { send } from './support/conversation';
import { chooseFromMenu, historyTab } from './support/history';
import { payAtGateway, walletButton } from './support/paying';
import { askForCode, button, dismissSheet, sheet, untilSheetIsUp } from './support/steps';
import { expect, test } from './support/test';

test('a customer signs up, buys coins, talks, rates, writes, complains, blocks and leaves for good', async ({
  app,
  page,
  backend,
  openAnother,
}) => {
  const host = await openAnother({ as: 'host' });
  await app.open();
  await button(page, 'Login').click();
  await askForCode(page, '9876543210');
  await page.keyboard.type('123456');
  await page.getByRole('radio', { name: 'Female' }).click();
  await button(page, 'Next').click();
  await page.getByRole('radio', { name: 'English' }).click();
  await button(page, 'Submit').click();

  const id = Number((await app.storage()).id);
  const coins = () => backend.person(id).wallet.balance;
  const expectBalance = () => expect(walletButton(page, coins()).filter({ visible: true })).toBeVisible();

  await button(page, 'I agree').click();
  await button(page, 'Close offer').click();
  await expect(page.getByText('Talk longer')).toBeVisible();
  await dismissSheet(page);
  // Once the server knows that they were seen, they don't open again.
  await expect.poll(() => backend.person(id).offers.pending).toBe(false);
  await page.getByRole('textbox', { name: 'Enter your username' }).fill('Lila22');
  await button(page, 'Submit').click();
  await page
    .getByRole('tooltip', { name: /wallet balance/ })
    .getByRole('button')
    .click();
  // One of the badges in view explains itself, not each.
  await expect(page.getByText(/officially certified/)).toBeVisible();

  // Too few coins for a call: the way to more is one tap long.
  await expectBalance();
  await tapCall(app);
  await untilSheetIsUp(page);
  await button(page, 'Continue').click();
  await payAtGateway(page);
  await expect(page.getByText('100 coins successfully added to your wallet!')).toBeVisible();
  expect(coins()).toBe(100);
  await expectBalance();
  await button(page, 'Back, Wallet').click();

  await untilReachable(backend, id, 'host');
  await tapCall(app);
  await answerCall(host, app);
  await hangUp(app);
  await page.getByRole('radio', { name: '4 stars' }).click();
  await button(page, 'Submit').click();
  expect(coins()).toBeLessThan(100);
  await expectBalance();

  await historyTab(page).click();
  await chooseFromMenu(page.locator('body'), ['Chat', 'Report', 'Block'], 'Chat');
  for (const text of ['Thank you', 'for the talk', 'and for your time']) await send(page, text);
  const before = coins();
  await send(page, 'See you');
  expect(coins()).toBe(before - 5);
  await button(page, 'Back').click();
  await expectBalance();

  await page.getByRole('tab', { name: 'Profile' }).click();
  await button(page, 'Transactions').click();
  await expect(page.getByText('Coins added')).toBeVisible();
  await expect(page.getByText('Audio call with Priya')).toBeVisible();
  await expect(page.getByText('Chat with Priya')).toBeVisible();
  await expectBalance();
  await button(page, 'Back, Transactions').click();

  await button(page, 'Help & Support').click();
  await page.getByRole('button', { name: /^Priya/ }).click();
  await button(page, 'The call was cut off').click();
  await button(page, "No, it didn't help").click();
  await button(page, 'Raise a complaint').click();
  await description(app).fill('It ended in the middle of a sentence');
  await button(page, 'Submit').click();
  await page.getByRole('button', { name: /^Raised Ticket/ }).click();
  await page.getByRole('button', { name: /^The call was cut off/ }).click();
  await expect(page.getByText('It ended in the middle of a sentence')).toBeVisible();
  for (const screen of ['Ticket', 'Raised Tickets', 'Help & Support'])
    await button(page, `Back, ${screen}`).click();

  await historyTab(page).click();
  await chooseFromMenu(page.locator('body'), ['Chat', 'Report', 'Block'], 'Block');
  await page.getByRole('radio', { name: 'Stayed silent' }).click();
  await button(sheet(page), 'Block').click();
  await expect(page.getByText('Priya has been blocked')).toBeVisible();

  await page.getByRole('tab', { name: 'Profile' }).click();
  await button(page, 'Account Settings').click();
  await button(page, 'Delete Account').click();
  await page.getByRole('checkbox', { name: 'I no longer need it' }).click();
  await button(page, 'Delete Account').click();
  await button(page.getByRole('dialog'), 'Delete Account').click();
  await expect.poll(app.routes).toEqual(['LoginScreen']);
  expect(backend.world.signIns.some(({ personId }) => personId === id)).toBe(false);
});

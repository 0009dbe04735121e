import { answerCall, hangUp, tapCall, untilReachable } from './support/calling';
import { complain } from './support/complaining';
import { payAtGateway, walletButton } from './support/paying';
import {
  button,
  chooseFromMenu,
  closeHint,
  dismissSheet,
  historyTab,
  sheet,
  signIn,
  untilSheetIsUp,
} from './support/steps';
import { send } from './support/chatting';
import { expect, test } from './support/test';

const CALL_MENU = ['Chat', 'Report', 'Block'];

test('a customer’s life: the first coins, a call, a chat, a complaint, a block, the deletion', async ({
  app,
  page,
  backend,
  openAnother,
}) => {
  const host = await openAnother({ as: 'host' });
  const profileTab = page.getByRole('tab', { name: 'Profile' });
  const pastCall = page.getByTestId('past-session');

  await test.step('signs up', async () => {
    await app.open();
    await button(page, 'Login').click();
    await signIn(page, '9876543210');
    await page.getByRole('radio', { name: 'Female' }).click();
    await button(page, 'Next').click();
    await page.getByRole('radio', { name: 'English' }).click();
    await button(page, 'Submit').click();
    await button(page, 'I agree').click();
  });

  const id = Number((await app.storage()).id);
  const coins = () => backend.person(id).wallet.balance;
  const expectBalance = () => expect(walletButton(page, coins()).filter({ visible: true })).toBeVisible();

  await test.step('gets past the offers, takes a name and meets each hint once', async () => {
    await button(page, 'Close offer').click();
    await expect(page.getByText('Talk longer')).toBeVisible();
    await dismissSheet(page);
    // Once the server knows that they were seen, they don't open again.
    await expect.poll(() => backend.person(id).offers.pending).toBe(false);
    await page.getByRole('textbox', { name: 'Enter your username' }).fill('Lila22');
    await button(page, 'Submit').click();
    await closeHint(page, /wallet balance/);
    // Two certified hosts are in view.
    await expect(page.getByText(/officially certified/)).toHaveCount(1);
  });

  await test.step('has too few coins for a call, and buys some', async () => {
    await expectBalance();
    await tapCall(app);
    await untilSheetIsUp(page);
    await button(page, 'Continue').click();
    await payAtGateway(page);
    await expect(page.getByText('100 coins successfully added to your wallet!')).toBeVisible();
    expect(coins()).toBe(100);
    await expectBalance();
    await button(page, 'Back, Wallet').click();
  });

  await test.step('calls a host, and rates her', async () => {
    await untilReachable(backend, id, 'host');
    await tapCall(app);
    await answerCall(host, app);
    await closeHint(page, /switch to video call/);
    await hangUp(app);
    await page.getByRole('radio', { name: '4 stars' }).click();
    await button(page, 'Submit').click();
    await expect.poll(coins).toBeLessThan(100);
    await expectBalance();
  });
  const paidForCall = 100 - coins();

  await test.step('finds the call, and writes to her', async () => {
    await historyTab(page).click();
    await chooseFromMenu(pastCall, CALL_MENU, 'Chat');
    for (const free of ['Thank you', 'for the talk', 'and for your time']) await send(page, free);
    await send(page, 'See you');
    expect(coins()).toBe(100 - paidForCall - 5);
    await button(page, 'Back').click();
    await expectBalance();
  });

  await test.step('finds all of it in the passbook', async () => {
    await profileTab.click();
    await button(page, 'Transactions').click();
    await expect(page.getByTestId('passbook-entry')).toHaveText([
      /^Chat with Priya.*- 5$/,
      new RegExp(`^Audio call with Priya.*- ${paidForCall}$`),
      /^Coins added.*ID: 60001.*\+ 100$/,
    ]);
    await expectBalance();
    await button(page, 'Back, Transactions').click();
  });

  await test.step('complains about the call, and finds the ticket', async () => {
    await button(page, 'Help & Support').click();
    await page.getByRole('button', { name: /^Priya/ }).click();
    await complain(app, 'The call was cut off', 'It ended in the middle of a sentence');
    await page.getByRole('button', { name: /^Raised Ticket/ }).click();
    await page.getByRole('button', { name: /^The call was cut off/ }).click();
    await expect(page.getByText('It ended in the middle of a sentence')).toBeVisible();
    for (const screen of ['Ticket', 'Raised Tickets', 'Help & Support'])
      await button(page, `Back, ${screen}`).click();
  });

  await test.step('blocks her', async () => {
    await historyTab(page).click();
    await chooseFromMenu(pastCall, CALL_MENU, 'Block');
    await page.getByRole('radio', { name: 'Stayed silent' }).click();
    await button(sheet(page), 'Block').click();
    await expect(button(pastCall, 'Audio call with Priya')).toBeDisabled();
  });

  await test.step('deletes the account', async () => {
    await profileTab.click();
    await button(page, 'Account Settings').click();
    await button(page, 'Delete Account').click();
    await page.getByRole('checkbox', { name: 'I no longer need it' }).click();
    await button(page, 'Delete Account').click();
    await button(page.getByRole('dialog'), 'Delete Account').click();
    await expect.poll(app.routes).toEqual(['LoginScreen']);
    expect(await app.storage()).not.toHaveProperty('access');
  });
});

import { tapCall } from './support/calling';
import { faultsOf } from './support/faultsOf';
import { packageTile } from './support/paying';
import { askForCode, button, codeField } from './support/steps';
import { rechargeSheet, switchPanel, test } from './support/talking';
import { expect, type App, type Backend } from './support/test';
import { openTherapists, tapStart } from './support/therapy';

/** Goes to a screen, and gives what must show on it. */
type Way = (app: App, backend: Backend, letters: number) => Promise<string | RegExp>;

const screens: Record<string, Way> = {
  async 'a wrong code'(app, _, letters) {
    await app.open({ letters });
    await button(app.page, 'Login').click();
    await askForCode(app.page, '9000000002');
    await codeField(app.page).fill('111111');
    return 'Invalid OTP. Please try again.';
  },
  async 'too few coins'(app, backend, letters) {
    backend.change('customer', { wallet: { balance: 4 } });
    await app.open({ as: 'customer', letters });
    await tapCall(app);
    return 'View more plans';
  },
  async 'the wallet'(app, _, letters) {
    await app.open({ as: 'customer', letters });
    await app.navigate('WalletScreen');
    await packageTile(app.page, 1200).click();
    return 'Extra 100';
  },
  async 'the therapists'(app, _, letters) {
    await openTherapists(app, { letters });
    return 'Counselling Psychologist';
  },
  async 'a therapist'(app, _, letters) {
    await openTherapists(app, { letters });
    await app.page.getByRole('button', { name: /^Dr Sharma/ }).click();
    return 'Languages Spoken';
  },
  async 'a rating'(app, _, letters) {
    await app.open({ as: 'customer', letters });
    await app.navigate('ListenerFeedbackScreen', { bookingData: { id: 1, expert: { name: 'Priya' } } });
    await app.page.getByRole('radio', { name: '2 stars', exact: true }).click();
    return 'Poor sound';
  },
  async 'a taken username'(app, backend, letters) {
    backend.change('inTherapy', {
      startUp: { username_popup_config: { therapist_feed_screen: { enabled: true } } },
    });
    await openTherapists(app, { letters });
    await tapStart(app);
    await app.page.getByRole('textbox', { name: 'Username' }).fill('priya');
    return 'priya37';
  },
  async 'giving up a payout'(app, backend, letters) {
    backend.change('host', { host: { balance: 6000 } });
    await app.open({ as: 'host', letters });
    await app.navigate('HostEarningsScreen');
    await button(app.page, 'Withdraw').click();
    await app.page.getByRole('textbox', { name: 'Enter amount' }).fill('2000');
    await button(app.page, 'Withdraw ₹1800.00').click();
    await button(app.page, 'Close').click();
    return 'Yes, close it';
  },
};

for (const { width, height, letters } of [
  { width: 360, height: 740, letters: 1.6 },
  { width: 320, height: 640, letters: 1.3 },
  { width: 1280, height: 800, letters: 1.3 },
]) {
  test.describe(`with letters ${letters} times as large, ${width} points wide,`, () => {
    test.use({ viewport: { width, height } });

    for (const [name, goTo] of Object.entries(screens)) {
      test(`all can be read and pressed: ${name}`, async ({ app, page, backend }) => {
        await expect(page.getByText(await goTo(app, backend, letters)).first()).toBeVisible();
        await expect.poll(() => faultsOf(page)).toEqual([]);
      });
    }

    test('all can be read and pressed: a call', async ({ app, page, backend, startTalking }) => {
      const host = await startTalking({ canSwitch: true, letters });
      const addCoins = page.getByRole('button', { name: /^Add Coins/ });
      await expect.poll(() => faultsOf(page)).toEqual([]);

      backend.sendGift('customer', 60);
      const gifts = page.getByRole('status');
      await expect(gifts).toHaveText('1You sent a gift box');
      const [message, topBar] = [await gifts.boundingBox(), await addCoins.boundingBox()];
      const isBeside = message!.x + message!.width <= topBar!.x;
      expect(isBeside || message!.y >= topBar!.y + topBar!.height).toBe(true);

      await addCoins.click();
      await expect(rechargeSheet(app)).toContainText('Extra 100');
      await expect.poll(() => faultsOf(page)).toEqual([]);
      await button(page, 'Dismiss').click({ position: { x: 20, y: 20 } });
      await expect(rechargeSheet(app)).toBeHidden();

      await button(host.page, 'Switch to video').click();
      await expect(switchPanel(app)).toBeVisible();
      await expect.poll(() => faultsOf(page)).toEqual([]);
    });
  });
}

import type { Page } from '@playwright/test';
import { button } from './steps';

export const CHECKOUT = 'RedirectingToRazorpayScreen';
export const ORDER = 'POST /payments/orders/order/';
export const VALIDATION = 'POST /payments/orders/validate/';

const CHOICES = {
  paid: 'Pay',
  pending_vbv: 'Pay, and wait for the bank',
  failed: 'Let the payment fail',
  dismissed: 'Close without paying',
};

export const walletButton = (page: Page, coins: number) => button(page, `Wallet: ${coins} coins`);

/** The balance that the app holds, whether a screen shows it or not. */
export const knownBalance = (page: Page) => page.evaluate(() => devTools.globalContext().walletBalance);

/** In the wallet, and in a call's recharge sheet. */
export const packageTile = (page: Page, coins: number) =>
  page.getByRole('radio', { name: new RegExp(`^${coins} coins`) });

/** The page that stands in for the gateways' own. */
export const gatewayPage = (page: Page) => page.getByRole('dialog', { name: /^\w+ payment$/ });

/** Waits for whichever gateway opens, and ends the payment so. */
export const payAtGateway = (page: Page, outcome: keyof typeof CHOICES = 'paid') =>
  button(gatewayPage(page), CHOICES[outcome]).click();

/** From the home through the wallet, up to the button that buys 100 coins for ₹99. */
export async function choosePackage(page: Page) {
  await page.getByRole('button', { name: /^Wallet/ }).click();
  await packageTile(page, 100).click();
  return button(page, 'Add 100 coins');
}

import type { Page } from '@playwright/test';
import { button } from './steps';

export const ORDER = 'POST /payments/orders/order/';
export const VALIDATION = 'POST /payments/orders/validate/';

const CHOICES = {
  paid: 'Pay',
  pending_vbv: 'Pay, and wait for the bank',
  failed: 'Let the payment fail',
  dismissed: 'Close without paying',
};

/** The page that stands in for the gateways' own. */
export const gatewayPage = (page: Page) => page.getByRole('dialog', { name: /^\w+ payment$/ });

/** Waits for whichever gateway opens, and ends the payment so. */
export const payAtGateway = (page: Page, outcome: keyof typeof CHOICES = 'paid') =>
  button(gatewayPage(page), CHOICES[outcome]).click();

/** From the home through the wallet, up to the button that buys 100 coins for ₹99. */
export async function choosePackage(page: Page) {
  await page.getByRole('button', { name: /^Wallet/ }).click();
  await page.getByRole('radio', { name: /^100 coins/ }).click();
  return button(page, 'Add 100 coins');
}

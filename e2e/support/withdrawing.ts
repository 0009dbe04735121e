import { expect, type Page } from '@playwright/test';
import { button, tapTwice } from './steps';

export const panField = (page: Page) => page.getByRole('textbox', { name: 'PAN' });
export const upiField = (page: Page) => page.getByRole('textbox', { name: 'UPI ID' });

/** Up to the button that sends the identity form. */
export async function fillInIdentity(page: Page, pan: string) {
  await panField(page).fill(pan);
  await upiField(page).fill('meera@upi');
  await button(page, 'Verify').click();
  await expect(button(page, 'Submit')).toBeEnabled();
}

/** Confirms a payout. */
export async function enterCode(page: Page, code: string) {
  await expect(page.getByRole('textbox', { name: 'Digit 1' })).toBeFocused();
  await page.keyboard.type(code);
  await tapTwice(button(page, 'Verify OTP')); // one attempt all the same
}

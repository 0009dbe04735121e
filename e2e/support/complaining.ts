import { expect, type FileChooser } from '@playwright/test';
import type { App } from './app';
import { button } from './steps';

type Files = Parameters<FileChooser['setFiles']>[0];

/** Of any form that goes to support. */
export const description = ({ page }: App) => page.getByRole('textbox', { name: /^Describe your issue/ });

/** Adds one picture to the form. */
export async function pickPicture({ page }: App, files: Files) {
  await page
    .getByRole('button', { name: /^(Attach up to|Add an image)/ })
    .first()
    .click();
  const chooser = page.waitForEvent('filechooser');
  await button(page, 'Choose from gallery').click();
  await (await chooser).setFiles(files);
  await expect(page.getByRole('heading', { name: 'Select Images' })).toBeHidden();
}
